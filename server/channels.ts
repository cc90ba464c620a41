import { isDeepStrictEqual } from 'node:util'
import type { ChannelNotification, ChannelRecord } from '@/core/records'
import type { Audit } from './audit'
import { homeColony } from './channelRecord'
import type { Live } from './live'
import type { Rights } from './rights'
import type { Account, StoredChannel } from './store/rows'
import type { Store } from './store/Store'

export type Channels = ReturnType<typeof createChannels>

export function createChannels(store: Store, rights: Rights, live: Live, audit: Audit) {
  /** What was written by others since this person last read the channel, or joined the colony. */
  function unreadCount(channel: StoredChannel, userId: string): number {
    const readAt = store.readMarks.get(`${channel.id}:${userId}`)?.readAt ?? rights.membership(userId, channel.colonyId)?.joinedAt ?? ''
    const since = { key: 'createdAt', value: readAt } as const
    return store.messages.count({ channelId: channel.id }, since) - store.messages.count({ channelId: channel.id, senderId: userId }, since)
  }

  return {
    unreadCount,
    answer(channel: StoredChannel, userId: string): ChannelRecord {
      return { ...channel, unreadCount: unreadCount(channel, userId), isMuted: this.notificationsOf(channel.id, userId).isMuted }
    },

    visibleTo(userId: string, colonyId: string): StoredChannel[] {
      return store.channels.find({ colonyId }).filter((channel) => rights.may(userId, 'see', channel))
    },

    markRead(channel: StoredChannel, userId: string): void {
      store.readMarks.put({ id: `${channel.id}:${userId}`, channelId: channel.id, userId, readAt: new Date().toISOString() })
    },

    /** Stores a changed channel, and tells everybody who saw or sees it. */
    change(actor: Account, before: StoredChannel, after: StoredChannel): StoredChannel {
      if (isDeepStrictEqual(before, after)) return before
      const [stillSee = []] = this.changeSight([before], () => void store.channels.put(after))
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

    /** A timed mute ends by itself. */
    notificationsOf(channelId: string, userId: string): ChannelNotification {
      const stored = store.channelNotifications.get(`${channelId}:${userId}`)
      const { level = 'default', isMuted = false, mutedUntil = null, endsAt } = stored ?? {}
      const isOver = typeof endsAt === 'string' && Date.parse(endsAt) <= Date.now()
      return { channelId, userId, level, isMuted: isMuted && !isOver, mutedUntil: isOver ? null : mutedUntil }
    },

    /** Removes the channel with everything written in it. */
    remove(channel: StoredChannel): void {
      const viewers = rights.viewersOf(channel)
      live.send(viewers, 'COMMUNITY_CHANNEL_DELETED', { id: channel.id })
      live.changeRights([channel.id])
      for (const part of store.partsOfChannel) part.remove({ channelId: channel.id })
      store.notifications.remove({ channelId: channel.id })
      store.channels.remove({ id: channel.id })
    },

    /**
     * Runs a change of rights and tells everybody who gains or loses sight of one of the channels. Answers who saw each
     * channel before and still does.
     */
    changeSight(channels: StoredChannel[], change: () => void): string[][] {
      const before = channels.map((channel) => rights.viewersOf(channel))
      change()
      return channels.map((channel, index) => {
        const now = store.channels.get(channel.id)
        const viewers = now ? rights.viewersOf(now) : []
        const former = before[index] ?? []
        const gained = viewers.filter((userId) => !former.includes(userId))
        const lost = former.filter((userId) => !viewers.includes(userId))
        if (now) live.send(gained, 'COMMUNITY_CHANNEL_CREATED', now)
        live.send(lost, 'COMMUNITY_CHANNEL_DELETED', { id: channel.id })
        live.changeRights([channel.id])
        return former.filter((userId) => viewers.includes(userId))
      })
    },

    isConversation: (channel: StoredChannel): boolean => channel.colonyId === homeColony,
  }
}
