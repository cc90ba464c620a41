/*
 * Lists a person's linked accounts, each as a row with icon, account name and platform name, or
 * one line of text when there is nothing to list.
 */
import { ExternalLink } from 'lucide-react'
import type { ConnectedAccount } from '@/core/records'
import { useTranslation } from '../editor/texts'

/** The linked accounts that the person lets others see. */
export function ShownConnections({ connections }: { connections: ConnectedAccount[] }) {
  const { t } = useTranslation()
  // Only an explicit false hides an account: one with no value for displayOnProfile passes.
  const shown = connections.filter(({ displayOnProfile }) => displayOnProfile !== false)
  // Tested after the filter, so two accounts that are both hidden give this text too, not an empty
  // list.
  if (shown.length === 0) return <p className="text-sm text-soft">{t('Belum ada akun eksternal yang dihubungkan.')}</p>
  return (
    <ul className="space-y-1">
      {shown.map(({ id, icon, accountName, platformName }) => (
        <li key={id} className="flex items-center gap-3 rounded-lg bg-hover px-2.5 py-1.5">
          <span aria-hidden>{icon || '🔗'}</span>
          <span className="min-w-0 flex-1">
            <span className="block truncate text-sm font-medium">{accountName}</span>
            <span className="block truncate text-xs text-soft">{platformName}</span>
          </span>
          <ExternalLink aria-hidden className="size-3.5 shrink-0 text-soft" />
        </li>
      ))}
    </ul>
  )
}
