/*
 * Draws one session as a list item, with an icon for its platform, its name and a line of details.
 * The caller supplies what differs between lists: a badge beside the name and children, such as a
 * button, at the end.
 */
import { Globe, type LucideIcon, Monitor, Smartphone } from 'lucide-react'
import type { ReactNode } from 'react'
import type { AccountSession } from '@/core/records'
import { showLastActive } from './showLastActive'
import { useTranslation } from './texts'

/**
 * Partial on purpose of the type: a platform without an entry falls back to the Monitor icon
 * below.
 */
const icons: { [platform in AccountSession['platform']]?: LucideIcon } = { android: Smartphone, ios: Smartphone, browser: Globe }

type DeviceRowProps = { session: AccountSession; badge?: ReactNode; children?: ReactNode }

export function DeviceRow({
  session: { platform, deviceName, browser, location, ipAddress, lastActive },
  badge,
  children,
}: DeviceRowProps) {
  const { t } = useTranslation()
  const Icon = icons[platform] ?? Monitor
  // Missing parts are filtered out before joining, so a session without an address shows no empty
  // brackets and one without a location no leading space.
  const place = [location, ipAddress && `(${ipAddress})`].filter(Boolean).join(' ')
  return (
    <li className="flex items-center gap-3 py-2.5">
      <span className="grid size-10 shrink-0 place-items-center rounded-full bg-muted">
        <Icon aria-hidden className="size-5 text-quiet" strokeWidth={1.75} />
      </span>
      <div className="min-w-0 flex-1">
        <p className="flex flex-wrap items-center gap-x-2 text-sm font-medium">
          {deviceName} {badge}
        </p>
        <p className="text-xs/4.5 text-quiet">{[browser, place, showLastActive(lastActive, t)].filter(Boolean).join(' · ')}</p>
      </div>
      {children}
    </li>
  )
}
