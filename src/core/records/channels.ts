import type { Known } from './known'
import type { Unsent } from './messages'

export type Channel = Known<ChannelRecord, 'id' | 'name'> &
  Unsent & {
    clientId?: string
    /** The other person of a direct conversation. */
    recipientAvatar?: string | null
  }

/** What one person has read of a channel. All three are moments or counts of others' messages. */
export type ReadState = {
  /** Not beyond 1,000. */
  unreadCount?: number
  /** Up to when they have read it, else when they joined. */
  readUpTo?: string
  /** When the newest message was written that the count knows. */
  countedUpTo?: string
}

/** `ReadState` is the caller's, and not in broadcasts. */
export type ChannelRecord = ReadState & {
  id: string
  name: string
  description: string
  type: 'text' | 'voice' | 'stage' | 'forum' | 'announcement' | 'kanban'
  /** `CHANNELS`, or `DIRECT MESSAGES` for a conversation. */
  category: string
  /** `quorvane` for a conversation. */
  colonyId: string
  /** The same id. */
  hubId: string
  /** Null, not missing, without a category: only so does it clear the one that the page holds. */
  categoryId: string | null
  /** Likewise. */
  categoryName: string | null
  isPrivate: boolean
  isAnnouncement: boolean
  permissionOverwrites: Overwrite[]
  /** Seconds between two messages of one person. */
  slowmode: number
  contentVisibility: 'default' | 'spoiler' | 'nsfw'
  /** Minutes. */
  defaultAutoArchiveDuration: number
  /** 0: no limit. */
  userLimit: number
  /** Bits per second. */
  bitrate: number
  /** Of the caller; not in broadcasts. */
  isMuted?: boolean
  /** Likewise. */
  notificationLevel?: ChannelNotification['level']
  /** Conversations. */
  isDirectMessage?: true
  /** The other person of a direct conversation, whose name it bears. */
  dmUserId?: string
  /** Likewise: their picture. */
  avatar?: string | null
  /** Group conversations; so are the next two. */
  isGroupDm?: true
  dmUserIds?: string[]
  ownerId?: string
}

/** Who is in a group from now on, and what the group was before. */
export type GroupChange = { id: string; group: Channel; dmUserIds: string[] }

export type Overwrite = {
  /** Of a role or a member, or `@everyone`. */
  id: string
  type: 'role' | 'member'
  name: string
  allow: string[]
  deny: string[]
}

/** Members of the colony. */
export type Category = { id: string; colonyId: string; name: string }

/** On this device only. */
export type CategoryMute = {
  categoryId: string
  /** As it was shown. */
  duration: string
  mutedAt: number
}

/** Self. */
export type ChannelNotification = {
  channelId: string
  userId: string
  level: 'default' | 'all' | 'mentions' | 'nothing'
  isMuted: boolean
  /** The duration chosen, not a moment. */
  mutedUntil: '15m' | '1h' | '3h' | '8h' | '24h' | null
}

export type Stage = {
  status: 'waiting' | 'live'
  topic: string
  /** When the running talk began: it tells one from the next. */
  startedAt?: string
  /** Ids of those who speak: whoever started, moderators, and those who were called up, until they step down. */
  speakers?: string[]
  /** Ids of those who would like to. */
  raisedHands?: string[]
}
