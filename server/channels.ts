import { isDeepStrictEqual } from 'node:util'
import type { ChannelNotification, ChannelRecord, ReadState } from '@/core/records'
import { alone } from './alone'
import type { Audit } from './audit'
import { homeColony } from './channelRecord'
import type { Live } from './live'
import { grows, requireRoom } from './requireRoom'
import type { Rights } from './rights'
import type { Account, StoredChannel, StoredNotificationLevel } from './store/rows'
import type { Store } from './store/Store'

const mostUnread = 1000

export type Channels = ReturnType<typeof createChannels>

export function createChannels(store: Store, rights: Rights, live: Live, audit: Audit) {
  function readUpToOf({ id, colonyId }: StoredChannel, userId: string): string {
    const mark = store.readMarks.get(`${id}:${userId}`)
    return mark?.readUpTo ?? mark?.readAt ?? rights.membership(userId, colonyId)?.joinedAt ?? ''
  }

  /** What was written by others since this person last read the channel, or joined the colony. */
  function readState(channel: StoredChannel, userId: string): Required<ReadState> {
    const [channelId, readUpTo] = [channel.id, readUpToOf(channel, userId)]
    const since = { key: 'createdAt', value: readUpTo } as const
    const own = store.messages.count({ channelId, senderId: userId }, since)
    const [newest] = store.messages.lastBy('createdAt', { channelId }, 1)
    return {
      unreadCount: store.messages.count({ channelId }, since, mostUnread + own) - own,
      readUpTo,
      countedUpTo: newest?.createdAt ?? '',
    }
  }

  function notificationsOf(channelId: string, userId: string): ChannelNotification {
    const stored = store.channelNotifications.get(`${channelId}:${userId}`)
    const { level = 'default', isMuted = false, mutedUntil = null, endsAt } = stored ?? {}
    const isOver = typeof endsAt === 'string' && Date.parse(endsAt) <= Date.now()
    return { channelId, userId, level, isMuted: isMuted && !isOver, mutedUntil: isOver ? null : mutedUntil }
  }

  /** A timed mute ends by itself, on all pages of its person. */
  const muteEnds = new Map<string, ReturnType<typeof setTimeout>>()
  function awaitMuteEnd({ id, channelId, userId, endsAt }: StoredNotificationLevel): void {
    clearTimeout(muteEnds.get(id))
    muteEnds.delete(id)
    const rest = Date.parse(endsAt ?? '') - Date.now()
    const end = () => {
      muteEnds.delete(id)
      live.send([userId], 'COMMUNITY_CHANNEL_NOTIFICATION', notificationsOf(channelId, userId))
    }
    if (rest > 0) muteEnds.set(id, setTimeout(alone(end), rest + 1).unref())
  }
  const now = new Date().toISOString()
  for (const muted of store.channelNotifications.find({ isMuted: true }, { key: 'endsAt', value: now })) awaitMuteEnd(muted)

  return {
    answer(channel: StoredChannel, userId: string): ChannelRecord {
      const { isMuted, level } = notificationsOf(channel.id, userId)
      return { ...channel, ...readState(channel, userId), isMuted, notificationLevel: level }
    },

    visibleTo(userId: string, colonyId: string): StoredChannel[] {
      if (colonyId === homeColony) return store.groupsOf(userId)
      return store.channels.find({ colonyId }).filter((channel) => rights.may(userId, 'see', channel))
    },

    /** Up to the last message that was on their screen, never beyond now. What was read stays read: pages may tell late, or twice. */
    markRead(channel: StoredChannel, userId: string, lastSeen?: string): void {
      const channelId = channel.id
      const now = Date.now()
      const readAt = new Date(now).toISOString()
      const seen = new Date(Math.min(lastSeen ? Date.parse(lastSeen) : now, now)).toISOString()
      const readUpTo = [readUpToOf(channel, userId), seen].sort().at(-1)
      store.readMarks.put({ id: `${channelId}:${userId}`, channelId, userId, readAt, readUpTo })
      live.send([userId], 'COMMUNITY_CHANNEL_READ', { channelId, ...readState(channel, userId) })
    },

    /** Stores a changed channel, and tells everybody who saw or sees it. */
    change(actor: Account, before: StoredChannel, after: StoredChannel): StoredChannel {
      if (isDeepStrictEqual(before, after)) return before
      const [stillSee = []] = this.changeSight([before], () => void store.channels.put(after))
      if (!after.isGroupDm && grows(before, after)) requireRoom(store.channels.size({ colonyId: after.colonyId }))
      live.send(stillSee, 'COMMUNITY_CHANNEL_UPDATED', after)
      if (!after.isGroupDm) audit(after.colonyId, actor, 'CHANNEL_UPDATE', after.name)
      return after
    },

    /** When the owner leaves, the next person follows; a group that everybody has left goes. */
    changeGroup(actor: Account, channel: StoredChannel, dmUserIds: string[]): StoredChannel {
      const ownerId = dmUserIds.includes(channel.ownerId ?? '') ? channel.ownerId : dmUserIds[0]
      const changed = this.change(actor, store.channels.get(channel.id) ?? channel, { ...channel, dmUserIds, ownerId })
      if (dmUserIds.length === 0) this.remove(changed)
      return changed
    },

    notificationsOf,

    setNotifications(chosen: StoredNotificationLevel): void {
      store.channelNotifications.put(chosen)
      awaitMuteEnd(chosen)
      live.send([chosen.userId], 'COMMUNITY_CHANNEL_NOTIFICATION', notificationsOf(chosen.channelId, chosen.userId))
    },

    /** Removes the channel with everything written in it. What somebody has only noted for it was never there: it is their own. */
    remove(channel: StoredChannel, viewers = rights.viewersOf(channel)): void {
      live.send(viewers, 'COMMUNITY_CHANNEL_DELETED', { id: channel.id })
      live.changeRights([channel.id])
      for (const note of store.events.each({ colonyId: channel.colonyId, type: 'task', channelId: channel.id }))
        store.events.change(note, { colonyId: homeColony, channelId: undefined })
      for (const part of store.partsOfChannel) part.remove({ channelId: channel.id })
      store.notifications.remove({ channelId: channel.id })
      store.channels.remove({ id: channel.id })
    },

    /**
     * Runs a change of rights and tells everybody who gains or loses sight of one of the channels. Answers who saw each
     * channel before and still does. `concerned`: the only ones for whom the change can make a difference.
     */
    changeSight(channels: StoredChannel[], change: () => void, concerned?: string[]): string[][] {
      const colonyId = channels[0]?.colonyId ?? homeColony
      const viewersBefore = rights.viewersIn(colonyId, concerned)
      change()
      const viewersNow = rights.viewersIn(colonyId, concerned)
      return channels.map((channel) => {
        const now = store.channels.get(channel.id)
        const viewers = new Set(now && viewersNow(now))
        const former = new Set(viewersBefore(channel))
        const gained = [...viewers].filter((userId) => !former.has(userId))
        const lost = [...former].filter((userId) => !viewers.has(userId))
        if (now) live.send(gained, 'COMMUNITY_CHANNEL_CREATED', now)
        live.send(lost, 'COMMUNITY_CHANNEL_DELETED', { id: channel.id })
        live.changeRights([channel.id], gained)
        return [...former].filter((userId) => viewers.has(userId))
      })
    },

    isConversation: (channel: StoredChannel): boolean => channel.colonyId === homeColony,
  }
}
