import type { Channel, Colony, Person } from '@/core/records'

/**
 * Whether somebody is offered the settings of a channel: a plain member would only be refused. Whoever has a role of the
 * colony's own may try, as only the service knows all that it allows.
 */
export function mayChangeChannel(channel: Channel | undefined, colony: Colony | undefined, own: Person | undefined): boolean {
  if (colony?.role !== 'member' || own?.roleId) return true
  const isAllowedHere = channel?.permissionOverwrites?.some(({ allow }) => allow.includes('MANAGE_CHANNELS')) ?? false
  return isAllowedHere || (colony.defaultPermissions?.includes('manage_channels') ?? false)
}
