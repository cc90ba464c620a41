/*
 * Lists the colonies a person belongs to under a heading with their count. With none, an empty
 * state offers two ways on: creating a colony or exploring public ones. Everything comes from the
 * parent, and each click goes back to it through a callback, so no state is held here.
 */
import { Compass, Hexagon, Plus } from 'lucide-react'
import type { Colony } from '@/core/records'
import { Button } from '@/ui/Button'
import { EmptyPicture } from '@/ui/page/EmptyPicture'
import { EmptyState } from '@/ui/page/EmptyState'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { useTranslation } from '../texts'
import { CardGrid } from './CardGrid'
import { ColonyCard } from './ColonyCard'

type JoinedColoniesProps = {
  /**
   * Shown in the order given, and keyed by id, so the ids must be unique within the list.
   */
  colonies: Colony[]
  /**
   * Handed to the cards as it is, as their onOpen.
   */
  onSelectColony(colonyId: string): void
  onOpenCreateColony(): void
  /**
   * Offered in the empty state alone; once there is a colony, neither this nor onOpenCreateColony
   * can be reached from here.
   */
  onExplore(): void
}

export function JoinedColonies({ colonies, onSelectColony, onOpenCreateColony, onExplore }: JoinedColoniesProps) {
  const { t } = useTranslation()
  return (
    <>
      <SectionHeader icon={Hexagon} title={t('Daftar Komunitas yang Anda Ikuti')} count={colonies.length} />
      {colonies.length === 0 && (
        <EmptyState
          media={<EmptyPicture src="/tovik-colony-empty.png" />}
          title={t('Belum Bergabung dengan Colony')}
          description={t(
            'Anda belum memiliki atau bergabung dengan colony komunitas. Buat colony baru atau jelajahi komunitas publik yang tersedia!',
          )}
          action={
            <>
              <Button type="button" onClick={onOpenCreateColony}>
                <Plus aria-hidden />
                {t('Buat Colony')}
              </Button>
              <Button type="button" variant="secondary" onClick={onExplore}>
                <Compass aria-hidden />
                {t('Jelajahi Komunitas')}
              </Button>
            </>
          }
        />
      )}
      <CardGrid>
        {colonies.map((colony) => (
          <ColonyCard key={colony.id} colony={colony} isJoined onOpen={onSelectColony} />
        ))}
      </CardGrid>
    </>
  )
}
