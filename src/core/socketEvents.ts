import type {
  AuditLogEntry,
  Channel,
  ChannelNotification,
  ColonyMember,
  ColonyRecord,
  Member,
  Message,
  Poll,
  Profile,
  ReadState,
  SafetySettings,
  Thread,
  UserSettings,
} from './records'

/** Everything that travels over the socket: name -> payload. The service builds on the same tables. */

export type MediaState = {
  hasVideo: boolean
  hasAudio: boolean
  isScreenSharing: boolean
  /** They hear nobody. */
  isDeafened?: boolean
}
export type CallParticipant = {
  socketId: string
  userId: string
  userName: string
  userAvatar: string | null
  /** The ground behind the face. */
  userColor?: string
  mediaState: MediaState
}
export type CallState = { channelId: string; active: boolean; participantCount: number }
/** What has changed of a colony, among what its members see without asking for it. */
export type ColonyNews = Partial<Pick<ColonyRecord, 'emojis' | 'roles' | 'defaultPermissions' | 'inviteCode'>>
type SafetyAlert = {
  hubId: string
  type: 'AUTOMOD_BLOCK'
  senderName: string
  matchedKeyword: string
  channelId: string
  timestamp: string
}
type CallSignal = { channelId: string; targetSocketId: string; signal: unknown; fromSocketId?: string; fromUserId?: string }
type ActivityEvent = { channelId: string; action: string; payload?: unknown; fromSocketId?: string; fromUserId?: string }
export type StageEvent = {
  channelId: string
  action: 'STAGE_START' | 'STAGE_HAND_RAISE' | 'STAGE_SPEAKER_DEMOTE' | 'STAGE_SPEAKER_PROMOTE' | 'STAGE_TOPIC_CHANGE' | 'STAGE_END'
  topic?: string
  startedBy?: string
  /** Of whom the action speaks; whoever has ended a stage. One that ends by itself names nobody. */
  userId?: string
  isHandRaised?: boolean
}
type DeletedMessage = {
  id: string
  channelId: string
  /** All that this person has written there is gone. */
  senderId?: string
  authorId?: string
  createdAt?: string
  /** It stood in this thread, which is now as it says. */
  thread?: Thread
}
type Payload<T> = (payload: T) => void

export type ServerToClientEvents = {
  COMMUNITY_CHAT_MESSAGE: Payload<Message>
  COMMUNITY_FRIENDS_CHANGED: Payload<Record<string, never>>
  COMMUNITY_FRIEND_PRESENCE: Payload<{ userId: string; status: Member['status'] }>
  COMMUNITY_MESSAGE_DELETED: Payload<DeletedMessage>
  /** Something new stands among the receiver's notifications. `channelId`: where they are called. */
  COMMUNITY_NOTIFICATION: Payload<{ channelId?: string }>
  COMMUNITY_THREAD_DELETED: Payload<{ id: string; channelId: string }>
  COMMUNITY_REACTION_UPDATED: Payload<{ id: string; channelId: string; reactions: Record<string, string[]>; poll?: Poll }>
  COMMUNITY_MESSAGE_PINNED: Payload<Message>
  COMMUNITY_MESSAGE_UNPINNED: Payload<{ id: string; channelId: string }>
  COMMUNITY_CHANNEL_CREATED: Payload<Channel>
  COMMUNITY_CHANNEL_UPDATED: Payload<Channel>
  COMMUNITY_CHANNEL_DELETED: Payload<{ id: string }>
  COMMUNITY_CHANNEL_READ: Payload<{ channelId: string } & ReadState>
  COMMUNITY_CHANNEL_NOTIFICATION: Payload<ChannelNotification>
  /** What the person has chosen on any device. */
  COMMUNITY_OWN_CHOICE: Payload<{ settings?: UserSettings } & Partial<Pick<Profile, 'customStatus'>>>
  COMMUNITY_COLONY_DELETED: Payload<{ colonyId: string }>
  COMMUNITY_COLONY_DISCOVER_UPDATED: Payload<Record<string, never>>
  COMMUNITY_CALL_STATE: Payload<CallState>
  COMMUNITY_CALL_USER_JOINED: Payload<{ channelId: string } & CallParticipant>
  COMMUNITY_CALL_USER_LEFT: Payload<{ channelId: string; socketId: string }>
  COMMUNITY_CALL_PEER_MEDIA_UPDATED: Payload<{ channelId: string; socketId: string } & Partial<MediaState>>
  COMMUNITY_AUDIT_LOG_ENTRY: Payload<AuditLogEntry>
  COMMUNITY_USER_BANNED: Payload<{ hubId: string; userId: string }>
  COMMUNITY_USER_UNBANNED: Payload<{ hubId: string; userId: string }>
  COMMUNITY_SAFETY_ALERT: Payload<SafetyAlert>
  COMMUNITY_SAFETY_UPDATED: Payload<{ hubId: string; safetySettings: SafetySettings }>
  COMMUNITY_BLOCKED_PHRASES: Payload<{ colonyId: string; blockedPhrases: string[] }>
  COMMUNITY_COLONY_UPDATED: Payload<{ colonyId: string } & ColonyNews>
  COMMUNITY_MEMBER_UPDATED: Payload<{ colonyId: string; userId: string } & Pick<ColonyMember, 'role' | 'roleId'>>
  COMMUNITY_CALL_SIGNAL: Payload<CallSignal>
  COMMUNITY_CALL_ACTIVITY_EVENT: Payload<ActivityEvent>
  COMMUNITY_STAGE_EVENT: Payload<StageEvent>
}

type CallJoin = Partial<MediaState> & {
  channelId: string
  mediaState: MediaState
  user?: { id: string; name?: string; avatar?: string | null }
  /** The socket id that this page had in the call before its connection broke. */
  formerSocketId?: string | undefined
}
export type JoinAnswer = { success: true; participants: CallParticipant[] } | { success: false }

export type ClientToServerEvents = {
  COMMUNITY_CALL_JOIN: (payload: CallJoin, answer: Payload<JoinAnswer>) => void
  COMMUNITY_CALL_TOGGLE_MEDIA: Payload<{ channelId: string } & Partial<MediaState>>
  COMMUNITY_CALL_LEAVE: Payload<{ channelId: string }>
  COMMUNITY_VOICE_CALL_LEAVE: Payload<{ channelId: string }>
  COMMUNITY_CALL_SIGNAL: Payload<CallSignal>
  COMMUNITY_CALL_ACTIVITY_EVENT: Payload<ActivityEvent>
  COMMUNITY_STAGE_EVENT: Payload<StageEvent>
}
