import type {
  AiSession,
  Application,
  Assignment,
  CalendarEvent,
  CallLogEntry,
  Category,
  ChannelNotification,
  ChannelRecord,
  ColonyRecord,
  ConnectedAccount,
  Invite,
  Member,
  MessageRecord,
  Notification,
  PauseState,
  Profile,
  Quest,
  ReadState,
  RegisteredGame,
  ReplyPreview,
  Role,
  Stage,
  ThreadMessageRecord,
  ThreadRecord,
  User,
  UserSettings,
  Webhook,
} from '@/core/records'

/** What is stored where it differs from what is answered: names, pictures, counts and standings are added on the way out. */

export type Account = Pick<User, 'id' | 'email' | 'firstName' | 'lastName' | 'username' | 'platformRole' | 'createdAt'> & {
  picture: string | null // the identity provider's
  emailVerified: boolean
  usernameLastChangedAt?: string
  state?: 'disabled' | 'deleted'
  isResident?: true // somebody of the demo community: shown as present without a socket
}

export type StoredProfile = Profile & { id: string }
/** As what friends see somebody who is here. */
export type SeenPresence = Pick<Member, 'id' | 'status'>
export type StoredSettings = UserSettings & { id: string }
/** Never part of an answer but the one that issues them. */
export type Secrets = {
  id: string
  passwordHash?: string
  pairingCode?: string
  pendingTwoFactor?: string
  twoFactor?: {
    secret: string
    enabledAt: string
    backupCodes: string[]
    /** Which of the app's codes was taken last: none of them serves twice. */
    lastStep?: number
    /** How many in a row, and when the next short one counts. */
    wrongCodes?: number
    waitsUntil?: number
  }
}
export type Session = { id: string; userId: string; userAgent: string; ipAddress: string; createdAt: string; lastActive: string }

type Computed = 'iconType' | 'ownerName' | 'ownerUsername' | 'ownerAvatar' | 'role' | 'membersCount' | 'onlineCount' | 'roles'
export type StoredColony = Omit<ColonyRecord, Computed> & Required<Pick<ColonyRecord, 'inviteCode' | 'accessSettings' | 'safetySettings'>>

/** `role` is the built-in standing; somebody with a custom role is a `member` with its id. */
export type Membership = {
  id: string
  colonyId: string
  userId: string
  role: string
  roleId: string | null
  joinedAt: string
  onboardedAt?: string
  answers?: Record<string, string>
}
/** Somebody was a member and is so no longer: their mail domain alone doesn't bring them back. */
export type Departure = { id: string; colonyId: string; wasKicked: boolean }
/** `founderId`: who has made this group, whoever owns it by now. */
export type StoredChannel = Omit<ChannelRecord, keyof ReadState> & { founderId?: string }
/** The latest of somebody's deleted messages in a channel with slow mode, which still counts there. */
export type DeletedWriting = { id: string; channelId: string; createdAt: string }
/** When somebody last looked into a channel, and up to when they have read it; one without the latter is read up to then. */
export type ReadMark = { id: string; channelId: string; userId: string; readAt: string; readUpTo?: string }

/** One that runs, by its channel's id. */
export type StoredStage = Stage & { id: string; channelId: string }
export type StoredNotificationLevel = ChannelNotification & { id: string; endsAt?: string | null }
export type StoredInvite = Omit<Invite, 'inviterName'> & { createdBy: string }
export type Pause = Omit<PauseState, 'endsAt'> & { id: string; since: string }
export type StoredApplication = Omit<Application, 'userName' | 'userAvatar'> & { colonyId: string }

/** Two people of whom one has written to the other directly. */
export type Conversation = { id: string; first: string; second: string; lastMessageAt?: string }
export type Friendship = { id: string; first: string; second: string }
export type StoredFriendRequest = { id: string; from: string; to: string; createdAt: string }
export type Block = { id: string; userId: string; targetUserId: string }
/** It stays after it was answered, so that the same sender doesn't make a second one. */
export type StoredMessageRequest = StoredFriendRequest & { initialMessage: string; state: 'open' | 'spam' | 'accepted' | 'ignored' }
export type StoredNotification = Omit<Notification, 'actorName' | 'actorAvatar' | 'targetUserIds'> & { userId: string }

/** How long people were in the colony's calls on one day. */
export type TalkTime = { id: string; colonyId: string; date: string; seconds: number }
export type StoredWebhook = Omit<Webhook, 'channelName' | 'url'>
export type StoredServerInvitation = { id: string; colonyId: string; userId: string; inviterId: string; createdAt: string }
/** What a colony was made of when it was last copied; its id is the colony's. */
export type Template = {
  id: string
  name: string
  description: string
  code: string
  defaultPermissions: string[]
  roles: Role[]
  categories: Category[]
  channels: StoredChannel[]
}

type Sender = 'senderName' | 'senderUsername' | 'senderEmail' | 'senderAvatar' | 'senderRole'
/** Its writer is looked up for each answer. */
export type StoredQuote = Pick<ReplyPreview, 'id' | 'senderId' | 'content'>
/** `postedBy` is the person who acted; only a bot brings a name of its own. `greets`: the newcomer whom it names. */
type Posted = {
  postedBy: string
  bot?: { name: string; username: string | null; email: string; avatar: string | null }
  greets?: string
  replyTo: StoredQuote | null
}
/** `pinnedBy` is an id. */
export type StoredMessage = Omit<MessageRecord, Sender | 'replyTo'> & Posted
export type StoredThread = Omit<ThreadRecord, 'creatorName' | 'creatorAvatar'>
export type StoredThreadMessage = Omit<ThreadMessageRecord, Sender | 'replyTo'> & Posted
/** An id from somebody's page whose message or conversation with the assistant is gone: a repeat must not bring it back. */
export type SpentClientId = { id: string }
/** What somebody made under a `clientId`. */
export type MadeRecord = { id: string; madeId: string }

export type StoredEvent = Omit<CalendarEvent, 'attendees'> & { creatorId: string; attendeeIds: string[] }
/** `givenBy`: who has made it somebody's task. */
export type StoredAssignment = Omit<Assignment, 'assigneeName' | 'assigneeAvatar' | 'channelName' | 'hubName' | 'isReadOnly'> & {
  givenBy?: string
}

export type StoredCallLog = CallLogEntry & { userId: string }

type Own<T> = T & { userId: string }
export type StoredGame = Own<RegisteredGame>
export type StoredConnection = Own<ConnectedAccount>
export type StoredAiSession = Own<AiSession>
/** `earned`: the Dew that the quest gave when it was claimed. */
export type QuestProgress = Pick<Quest, 'status' | 'progress' | 'claimedAt'> & {
  id: string
  questId: string
  userId: string
  earned: number
  /** As it was when its reward was claimed. */
  quest?: StoredQuest
}
export type StoredQuest = Omit<Quest, 'status' | 'progress' | 'claimedAt'>
