import type { Overwrite } from '@/core/records'
import type { StoredChannel } from './store/rows'

/** Everybody's private space; direct and group conversations belong to it. */
export const homeColony = 'quorvane'

/** The other one in a conversation of two; nobody elsewhere. */
export const peerIn = ({ id, dmUserIds = [] }: StoredChannel, userId: string): string =>
  (id.startsWith('dm-') && dmUserIds.find((one) => one !== userId)) || ''

export function newChannel(id: string, colonyId: string): StoredChannel {
  return {
    id,
    name: '',
    description: '',
    type: 'text',
    category: 'CHANNELS',
    colonyId,
    hubId: colonyId,
    categoryId: null,
    categoryName: null,
    isPrivate: false,
    isAnnouncement: false,
    permissionOverwrites: [],
    slowmode: 0,
    contentVisibility: 'default',
    defaultAutoArchiveDuration: 4320,
    userLimit: 0,
    bitrate: 64_000,
  }
}

/** The first of its members owns it. */
export const newGroup = (id: string, named: Pick<StoredChannel, 'name' | 'description'>, dmUserIds: string[]): StoredChannel => ({
  ...newChannel(id, homeColony),
  ...named,
  category: 'DIRECT MESSAGES',
  isDirectMessage: true,
  isGroupDm: true,
  isPrivate: true,
  dmUserIds,
  ownerId: dmUserIds[0],
  founderId: dmUserIds[0],
})

export const announces = ({ isAnnouncement, type }: StoredChannel): boolean => isAnnouncement || type === 'announcement'

/** For a channel that stops being an announcement channel: everybody may write in it again. */
export function withVoices(channel: StoredChannel): StoredChannel {
  const open = (entry: Overwrite) => ({ ...entry, deny: entry.deny.filter((key) => key !== 'SEND_MESSAGES') })
  return { ...channel, permissionOverwrites: channel.permissionOverwrites.map((entry) => (entry.id === '@everyone' ? open(entry) : entry)) }
}

/**
 * A private channel and one whose overwrites deny everybody the sight are one thing: whatever was given last counts.
 * In an announcement channel people don't write unless an overwrite says otherwise.
 */
export function settled(channel: StoredChannel, given: { isPrivate?: boolean; permissionOverwrites?: Overwrite[] }): StoredChannel {
  const everyone = channel.permissionOverwrites.find((entry) => entry.id === '@everyone')
  const isPrivate = given.isPrivate ?? (given.permissionOverwrites ? (everyone?.deny.includes('VIEW_CHANNEL') ?? false) : channel.isPrivate)
  const isQuiet = announces(channel) && !everyone?.allow.includes('SEND_MESSAGES') && !everyone?.deny.includes('SEND_MESSAGES')
  const isAlike = (everyone?.deny.includes('VIEW_CHANNEL') ?? false) === isPrivate
  if (isAlike && !isQuiet) return { ...channel, isPrivate }

  const { allow, deny } = everyone ?? { allow: [], deny: [] }
  const others = (keys: string[]) => keys.filter((key) => key !== 'VIEW_CHANNEL')
  const changed: Overwrite = {
    id: '@everyone',
    type: 'role',
    name: '@everyone',
    allow: isPrivate ? others(allow) : allow,
    deny: [...others(deny), ...(isPrivate ? ['VIEW_CHANNEL'] : []), ...(isQuiet ? ['SEND_MESSAGES'] : [])],
  }
  return { ...channel, isPrivate, permissionOverwrites: [...channel.permissionOverwrites.filter((entry) => entry !== everyone), changed] }
}
