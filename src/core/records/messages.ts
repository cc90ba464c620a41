import type { Known } from './known'
import type { Notification } from './people'

/** Not yet taken by the service: `waiting` goes out by itself, `refused` is left to its author. */
export type Delivery = 'waiting' | 'refused'

/** What a record made here bears until the service has taken it. */
export type Unsent = {
  delivery?: Delivery
  /** Whose session sends it: a bot's answer goes out for the person who asked. */
  authorId?: string
  /** Why the service refused it, or makes it wait, in its own words. */
  refusal?: string
}

export type Message = Known<MessageRecord, 'id' | 'channelId' | 'senderId' | 'senderName' | 'content' | 'createdAt'> &
  Unsent & { threadId?: string }

export type Thread = Known<ThreadRecord, 'id' | 'channelId' | 'name'> & Unsent

export type ThreadMessage = Known<ThreadMessageRecord, 'id' | 'threadId' | 'senderId' | 'senderName' | 'content' | 'createdAt'> &
  Unsent & {
    /** While it is unsent: where it was written. */
    thread?: Thread
  }

/** What somebody has done with a message, as it waits on this device. Done twice it is as done once. */
export type MessageChange = {
  /** Of the change itself. */
  id: string
  messageId: string
  channelId?: string
  /** A whole thread is deleted. */
  threadId?: string
  action: 'delete' | 'react' | 'vote' | 'pin' | 'mention'
  userId?: string
  userName?: string
  emoji?: string
  /** Whether the reaction, or the pin, stands from then on. */
  isOn?: boolean
  answerIds?: (string | number)[]
  /** What those get whom the message mentions. */
  notice?: Partial<Notification>
}

/** Channel id -> its messages, oldest first. */
export type MessagesMap = Record<string, Message[]>

export type MessageRecord = {
  id: string
  channelId: string
  /** The id that its sender's page had given it. */
  clientId?: string
  senderId: string
  senderName: string
  senderUsername: string | null
  senderEmail: string
  senderAvatar: string | null
  /** The standing in the colony, `member` in conversations, or `bot`. */
  senderRole: string
  content: string
  attachments: Attachment[]
  poll: Poll | null
  replyTo: ReplyPreview | null
  /** Emoji -> the ids of those who chose it. */
  reactions: Record<string, string[]>
  isPinned: boolean
  pinnedAt: string | null
  /** A name. */
  pinnedBy: string | null
  createdAt: string
}

export type Attachment = {
  type: 'image' | 'video' | 'audio' | 'file' | 'voice-note' | 'sticker' | 'gif' | 'poll' | 'activity' | 'template'
  url: string
  name: string
  /** As people read it, such as "1.2 MB". */
  size?: string
  duration?: number
  isSpoiler?: boolean
  /** The same poll as the message's. */
  pollData?: Poll
  activityData?: {
    appId: string
    name: string
    developer: string
    description: string
    icon: string
    iconBg: string
    bannerGradient: string
    startedBy: string
    startedById: string
    startedByAvatar: string | null
    channelId: string
    channelName: string
  }
  /** `price` is an amount, such as "Rp 50.000"; what is free has none. */
  templateData?: { name: string; price?: string; description: string; pieceCount: number }
}

export type Poll = {
  question: string
  answers: PollAnswer[]
  allowMultiselect: boolean
  durationHours: number
  expiresAt: string
  closed?: boolean
}

export type PollAnswer = {
  id: number
  text: string
  emoji?: string
  /** Ids of people. */
  votes: string[]
}

export type ReplyPreview = {
  id: string
  senderId: string
  senderName: string
  senderUsername: string | null
  senderAvatar: string | null
  content: string
}

export type ThreadRecord = {
  id: string
  channelId: string
  /** The id that its creator's page had given it. */
  clientId?: string
  name: string
  creatorId: string
  creatorName: string
  creatorAvatar: string | null
  messageCount: number
  lastMessageAt: string
  createdAt: string
  /** Of the channel: it was begun on that one, whoever wrote it, and shows it as long as it exists. */
  messageId?: string
  /** What it began with was deleted: the first message is an answer to it. */
  isStartDeleted?: true
}

export type ThreadMessageRecord = Omit<MessageRecord, 'poll' | 'isPinned' | 'pinnedAt' | 'pinnedBy'> & { threadId: string }
