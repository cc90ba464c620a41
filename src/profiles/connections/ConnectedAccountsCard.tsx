import { Plus } from 'lucide-react'
import { CONNECTION_PLATFORMS } from '@/core/connectionPlatforms'
import type { ConnectedAccount } from '@/core/records'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../editor/texts'
import { widgetGround } from '../widgets/WidgetCard'

type ConnectedAccountsCardProps = { userConnections: ConnectedAccount[]; onOpenConnectModal(platformId?: string): void }

export function ConnectedAccountsCard({ userConnections, onOpenConnectModal }: ConnectedAccountsCardProps) {
  const { t } = useTranslation()
  const linked = new Set(userConnections.map(({ platformId }) => platformId))
  return (
    <section className={widgetGround}>
      <div className="flex items-start gap-3">
        <div className="min-w-0 flex-1">
          <h4 className="text-sm font-semibold">{t('Akun & Layanan Terhubung')}</h4>
          <p className="text-xs text-quiet">{t('Tautkan profil Anda di Steam, GitHub, Spotify, Twitch, dan lainnya.')}</p>
        </div>
        <Button type="button" variant="secondary" size="sm" className="bg-press" onClick={() => onOpenConnectModal()}>
          <Plus aria-hidden />
          {t('Hubungkan')}
        </Button>
      </div>
      <ul className="mt-3 flex flex-wrap gap-2">
        {CONNECTION_PLATFORMS.slice(0, 10).map(({ id, name, icon }) => {
          const label = linked.has(id) ? t('{{name}} (Terhubung)', { name }) : t('Hubungkan {{name}}', { name })
          return (
            <li key={id}>
              <button
                type="button"
                title={label}
                aria-label={label}
                onClick={() => onOpenConnectModal(id)}
                className={mergeClassNames(
                  'relative grid size-10 place-items-center rounded-lg border bg-press text-lg hover:bg-raised-hover pointer-coarse:size-11',
                  linked.has(id) ? 'border-ok' : 'border-transparent',
                )}
              >
                <span aria-hidden>{icon}</span>
                {linked.has(id) && <span className="absolute -top-1 -right-1 size-2.5 rounded-full bg-ok ring-2 ring-background" />}
              </button>
            </li>
          )
        })}
      </ul>
    </section>
  )
}
