/*
 * Shows a card of platforms where accounts can be linked, marking those that have one. It opens
 * nothing itself: the header button and the tiles both report through onOpenConnectModal, the
 * button without a platform and a tile with its id.
 */
import { Plus } from 'lucide-react'
import { CONNECTION_PLATFORMS } from '@/core/connectionPlatforms'
import type { ConnectedAccount } from '@/core/records'
import { Button } from '@/ui/Button'
import { useTranslation } from '../editor/texts'
import { widgetGround } from '../widgets/WidgetCard'
import { PlatformTiles } from './PlatformTiles'

type ConnectedAccountsCardProps = { userConnections: ConnectedAccount[]; onOpenConnectModal(platformId?: string): void }

export function ConnectedAccountsCard({ userConnections, onOpenConnectModal }: ConnectedAccountsCardProps) {
  const { t } = useTranslation()
  // A set holds each platform once, so two accounts on one platform still mark a single tile.
  const linked = new Set(userConnections.map(({ platformId }) => platformId))
  // Given to PlatformTiles for free and linked tiles alike, so a platform that has an account can
  // be chosen again.
  const open = ({ id }: { id: string }) => onOpenConnectModal(id)
  return (
    <section className={widgetGround}>
      <div className="flex items-start gap-3">
        <div className="min-w-0 flex-1">
          <h4 className="text-sm font-semibold">{t('Akun & Layanan Terhubung')}</h4>
          <p className="text-xs text-quiet">{t('Tautkan profil Anda di Steam, GitHub, Spotify, Twitch, dan lainnya.')}</p>
          <p className="mt-0.5 text-xs text-warn-text">{t('Orang lain belum dapat melihat akun ini.')}</p>
        </div>
        <Button type="button" variant="secondary" size="sm" className="bg-press" onClick={() => onOpenConnectModal()}>
          <Plus aria-hidden />
          {t('Hubungkan')}
        </Button>
      </div>
      <div className="mt-2">
        <PlatformTiles platforms={CONNECTION_PLATFORMS.slice(0, 10)} linked={linked} onChoose={open} onChooseLinked={open} />
      </div>
    </section>
  )
}
