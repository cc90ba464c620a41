/*
 * Picks what a colony's tile shows, in a fixed order: the app's logo, then the colony's own
 * picture, then initials.
 */
import { useState } from 'react'
import { getHubInitials } from '@/core/getHubInitials'
import type { Colony } from '@/core/records'
import { AppLogo } from '../brand/AppLogo'
import { mergeClassNames } from '../mergeClassNames'

type HubIconProps = { hub: Pick<Colony, 'id' | 'name' | 'initials' | 'iconType' | 'iconUrl'>; className?: string; isActive?: boolean }

/**
 * The pattern matches anywhere in the address, so "logo.png?v=2" counts too. A missing address is
 * tested as an empty string.
 */
const showsLogo = ({ id, iconType, iconUrl }: HubIconProps['hub']) =>
  id === 'quorvane' || iconType === 'logo' || /logo\.(png|svg)/.test(iconUrl ?? '')

/** What stands in a colony's tile; the caller gives the tile. */
export function HubIcon({ hub, className, isActive = false }: HubIconProps) {
  // Keeps the address that failed, not just a flag: when the colony gets another picture, the two
  // differ and the new one is shown without a reset.
  const [failedUrl, setFailedUrl] = useState<string>()

  if (showsLogo(hub)) return <AppLogo size={24} className={className} />
  if (hub.iconUrl) {
    const { iconUrl } = hub
    return (
      <img
        src={iconUrl}
        alt={hub.name}
        draggable={false}
        hidden={failedUrl === iconUrl}
        className={mergeClassNames('size-full rounded-tile object-cover text-transparent', className)}
        onError={() => setFailedUrl(iconUrl)}
      />
    )
  }

  // The name comes first, and the stored initials serve only when it is empty. Three letters or
  // more get the smaller type to fit the tile.
  const initials = getHubInitials(hub.name || hub.initials)
  return (
    <span
      className={mergeClassNames(
        'grid size-full place-items-center select-none',
        isActive ? 'text-link' : 'text-foreground',
        initials.length >= 3 ? 'text-xs font-medium' : 'text-sm font-semibold',
        className,
      )}
    >
      {initials}
    </span>
  )
}
