import { anyContains } from '@/core/anyContains'
import type { KnownText } from '@/core/KnownText'
import type { Channel } from '@/core/records'
import { rightKeys } from '@/core/rights'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import type { Translate } from '@/ui/translation/translate'
import {
  appChannelPermissions,
  generalChannelPermissions,
  membershipChannelPermissions,
  type PermissionDefinition,
  textChannelPermissions,
  voiceChannelPermissions,
} from './channelPermissions'

export type PermissionGroup<K extends string = string> = { title: KnownText; definitions: readonly PermissionDefinition<K>[] }

export const isAnnouncing = ({ type, isAnnouncement }: Pick<Channel, 'type' | 'isAnnouncement'>): boolean =>
  type === 'announcement' || isAnnouncement === true

function groupOfKind(channel: Channel): PermissionGroup {
  const kind = channel.type ?? resolveChannelKind(channel)
  if (kind === 'voice' || kind === 'stage') {
    const isStage = kind === 'stage'
    const definitions = voiceChannelPermissions
      .filter(({ key }) => isStage || key !== 'REQUEST_TO_SPEAK')
      .map((definition): PermissionDefinition => {
        if (definition.key !== 'MUTE_MEMBERS') return definition
        return isStage ? { ...definition, description: 'Anggota bisa menjadi moderator panggung ini.' } : { ...definition, isKept: true }
      })
    return { title: 'Voice Channel Permissions', definitions }
  }
  return { title: 'Text Channel Permissions', definitions: textChannelPermissions }
}

/** What can be allowed and denied in a channel of this kind. */
export const permissionGroupsOf = (channel: Channel): PermissionGroup[] => [
  { title: 'General Channel Permissions', definitions: generalChannelPermissions },
  { title: 'Membership Permissions', definitions: membershipChannelPermissions },
  groupOfKind(channel),
  { title: 'Apps Permissions', definitions: appChannelPermissions },
]

/** Of roles and of channels: their keys differ in the size of the letters. */
const enforced = new Set<string>(Object.values(rightKeys).flat())

/** Whether the service stores it and doesn't act on it. */
export const isKept = (definition: PermissionDefinition): boolean => definition.isKept || !enforced.has(definition.key)

/** A search finds what is written as well as what is shown, and keys. Groups without a hit go. */
export function findPermissions<K extends string>(groups: PermissionGroup<K>[], search: string, t: Translate): PermissionGroup<K>[] {
  const wanted = search.trim() && search
  if (!wanted) return groups
  const isFound = ({ key, name, description }: PermissionDefinition<K>) =>
    anyContains([name, description, key, t(name), t(description)], wanted)
  return groups
    .map((group) => ({ ...group, definitions: group.definitions.filter(isFound) }))
    .filter(({ definitions }) => definitions.length > 0)
}
