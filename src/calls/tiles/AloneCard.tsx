/*
 * Fills the room beside a person who is alone in a call with an invitation and, where the caller
 * offers it, a way to start an activity. It keeps no state: both buttons call straight back to the
 * caller. In a low tile the pictures, the longer text and the activity button go, which leaves the
 * heading and the invitation.
 */
import { Shapes, UserPlus } from 'lucide-react'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'

/**
 * Without onOpenActivities its button is not rendered at all. The className also has to make the
 * section a container named tile if parts are to hide in a low one; without such a container the
 * query never matches and everything shows.
 */
type AloneCardProps = { onInvite(): void; onOpenActivities?(): void; className?: string }

/** A low tile has room for the heading and the first step. */
const notInLowTile = '[@container_tile_(height<11rem)]:hidden'

/** In the place of the others, while there are none. */
export function AloneCard({ onInvite, onOpenActivities, className }: AloneCardProps) {
  const { t } = useTranslation()
  return (
    <section
      className={mergeClassNames(
        'flex min-h-52 flex-col items-center justify-center gap-1.5 overflow-hidden rounded-xl bg-card p-4 text-center',
        className,
      )}
    >
      <p aria-hidden className={mergeClassNames('mb-1 flex gap-2 text-3xl', notInLowTile)}>
        <span>🐢</span>
        <span>🏆</span>
        <span>💎</span>
      </p>
      <h2 className="text-lg font-bold">{t('Anda satu-satunya di sini')}</h2>
      <p className={mergeClassNames('max-w-96 text-quiet', notInLowTile)}>
        {t('Undang teman atau mulai aktivitas game & streaming bersama untuk meramaikan panggilan ini!')}
      </p>
      <div className="mt-3 flex flex-wrap justify-center gap-2">
        <Button type="button" onClick={onInvite}>
          <UserPlus aria-hidden />
          {t('Undang Teman')}
        </Button>
        {onOpenActivities && (
          <Button type="button" variant="outline" className={notInLowTile} onClick={onOpenActivities}>
            <Shapes aria-hidden />
            {t('Mulai Aktivitas')}
          </Button>
        )}
      </div>
    </section>
  )
}
