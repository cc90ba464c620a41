// The records that the page and the service share. What the service answers is complete; what the page holds may come
// from an older cache or have been made here, so there only the identity is certain: `Known<T, 'id'>`.

export type Known<T, K extends keyof T> = Pick<T, K> & Partial<Omit<T, K>>

export type Colony = Known<Omit<ColonyRecord, 'iconType'>, 'id' | 'name'> & {
  iconType?: 'initials' | 'logo' // logo: the home colony
}

export type Channel = Known<ChannelRecord, 'id' | 'name'> & {
  dmUserId?: string
  avatar?: string | null
  recipientAvatar?: string | null // the other person of a direct conversation
}

/** Not yet taken by the service: `waiting` goes out by itself, `refused` is left to its author. */
export type Delivery = 'waiting' | 'refused'

/** What a record made here bears until the service has taken it. */
export type Unsent = {
  delivery?: Delivery
  authorId?: string // whose session sends it: a bot's answer goes out for the person who asked
  refusal?: string // why the service refused it, in its own words
}

export type Message = Known<MessageRecord, 'id' | 'channelId' | 'senderId' | 'senderName' | 'content' | 'createdAt'> &
  Unsent & { threadId?: string }

export type Thread = Known<ThreadRecord, 'id' | 'channelId' | 'name'> & Unsent

export type ThreadMessage = Known<ThreadMessageRecord, 'id' | 'threadId' | 'senderId' | 'senderName' | 'content' | 'createdAt'> & Unsent

/** Channel id -> its messages, oldest first. */
export type MessagesMap = Record<string, Message[]>

/** The signed-in person: what the token and the service know, and the name and picture as shown. */
export type CurrentUser = Partial<User> & { id: string; email: string; name: string; avatar: string | null }

/** A person in a list: from the directory, or a member of a colony with their standing in it. */
export type Person = Known<Omit<Member, 'username'>, 'id' | 'name'> & {
  username?: string | null
  role?: string
  roleId?: string | null
  joinedAt?: string
}

// ---------- People ----------

export type User = {
  id: string
  email: string
  firstName: string
  lastName: string
  username: string
  imageUrl: string | null
  avatar: string | null // both: the profile's avatarUrl, else the provider's picture
  platformRole: 'ADMIN' | 'MEMBER'
  created: string
  createdAt: string // the same moment
  emailVerified?: boolean // self
  usernameLastChangedAt?: string // self
}

export type Member = {
  // one person in the directory
  id: string
  name: string
  firstName: string
  lastName: string
  username: string
  email: string
  avatar: string | null
  imageUrl: string | null
  platformRole: 'ADMIN' | 'MEMBER'
  status: 'online' | 'idle' | 'dnd' | 'offline' // the profile's customStatus; 'offline' without an open socket
  customStatus: string
  bio: string // customStatus is the profile's statusThought
}

export type ColonyMember = {
  id: string
  name: string
  username: string
  email: string
  avatar: string | null
  role: string
  roleId: string | null // standing; id of the custom role
  status: Member['status']
  joinedAt: string
}

export type Profile = {
  // bio is always there; no displayName, names belong to the User
  bio: string
  pronouns: string
  statusThought: string
  customStatus: 'online' | 'idle' | 'dnd' | 'offline' // the presence chosen
  bannerColor: string
  bannerUrl: string | null
  avatarUrl: string | null
  avatarDecoration: string
  nameplate: string
  profileFrame: string
  profileEffect: string
  theme: string
  displayNameStyle: string
  widgets: Record<string, unknown>
  createdAt: string
  phoneNumber?: string
  recentAvatars?: string[]
  recentBanners?: string[] // self
} // further keys are kept as sent, for self

export type UserSettings = {
  // self; only what was ever saved, {} at first
  privacy?: object
  permissions?: object
  accessibility?: object
  system?: object
  notifications?: object
  appearance?: object
  voiceVideo?: object
  developer?: object
  language?: 'id' | 'en'
}

export type Friend = {
  // always the other person
  id: string
  name: string
  username: string | null
  avatar: string | null
  email: string
  status: Member['status']
  unreadCount?: number // of the conversation with them
}

export type FriendRequest = {
  // name, username and avatar: the other person, in both directions
  id: string
  name: string
  username: string | null
  avatar: string | null
  direction: 'incoming' | 'outgoing'
  status: 'pending'
  createdAt: string
}

export type MessageRequest = {
  id: string
  userId: string
  name: string
  username: string
  avatar: string | null
  date: string // text to show, such as "7 Mei 2026"
  isContact: boolean
  mutualServers: number // friends by now; number of common colonies
  initialMessage: string | null // null when encrypted
  isSpam: boolean
}

export type Notification = {
  id: string
  type: 'mention' | 'reply' | 'activity' | 'other'
  title: string
  summary: string
  actorId: string
  actorName: string
  actorAvatar: string | null
  targetUserIds: string[] // only the caller's own id
  isRead: boolean
  messageId: string | null
  channelId: string | null
  channelName: string | null
  colonyId: string | null
  hubName: string | null
  createdAt: string
}

// ---------- Account ----------

export type AccountSession = {
  // self
  id: string
  deviceName: string
  deviceType: 'desktop' | 'mobile'
  platform: 'windows' | 'macos' | 'ios' | 'android' | 'linux'
  browser: string
  os: string
  ipAddress: string
  location: string
  lastActive: string // lastActive is text to show
  isCurrent: boolean
  createdAt: string // isCurrent: the session of the asking token, exactly one
}

export type TwoFactorStatus = { isEnabled: boolean; enabledAt: string | null; hasBackupCodes: boolean; backupCodesRemaining: number }

export type RegisteredGame = { id: string; name: string; verified: boolean; lastPlayed: string; enabled: boolean; icon: string }

export type ConnectedAccount = {
  // self
  id: string
  platformId: string
  accountName: string
  platformName: string
  icon: string
  displayOnProfile: boolean
  displayStatus: boolean
}

export type AuthorizedApp = {
  // self
  id: string
  name: string
  icon: string
  authorizedDate: string
  aboutInfo: string
  policiesUrl: string
  permissionsCount: number
  permissionsList: string[]
}

// ---------- Colonies ----------

export type ColonyRecord = {
  id: string
  name: string
  description: string
  iconUrl: string | null
  iconType?: 'initials'
  initials: string
  color: string // iconType only without a picture
  category: string
  tags: string[]
  isPublic: boolean
  visibility: 'public' | 'private'
  verified: boolean
  ownerId: string
  ownerName: string
  ownerUsername: string
  ownerAvatar: string | null
  role?: 'owner' | 'admin' | 'member' // of the caller; missing in the directory
  membersCount: number
  onlineCount: number
  unreadCount?: number
  inviteCode?: string // members
  roles: { id: string; name: string; color: string }[]
  defaultPermissions: string[]
  emojis: Emoji[]
  stickers: Sticker[]
  sounds: Sound[]
  installedApps: InstalledApp[]
  serverTag?: ColonyTag
  onboarding?: Onboarding
  engagementSettings?: EngagementSettings
  communitySettings?: CommunitySettings
  ssoEnabled?: boolean
  ssoProvider?: string
  ssoEnforced?: boolean
  defaultChannelId?: string
  accessSettings?: AccessSettings
  safetySettings?: SafetySettings
  templateSettings?: TemplateSettings // admins
  allowedEmailDomains?: string[]
  domainVerified?: boolean
  domainVerificationToken?: string // admins
}

export type Role = { id: string; colonyId: string; name: string; color: string; permissions: string[]; position: number }

export type Invite = {
  id: string
  colonyId: string
  code: string // code: 6 capitals and digits
  inviterName: string
  uses: number
  maxUses: number // maxUses 0: no limit
  expiresAt: string | null
  createdAt: string
}

export type Ban = {
  // who may ban
  id: string
  colonyId: string
  userId: string
  userName: string
  userEmail: string
  reason: string
  bannedByName: string
  createdAt: string
}

export type AuditLogEntry = {
  // admins; hubId equals colonyId
  id: string
  colonyId: string
  hubId: string
  action: string
  actorName: string
  actorAvatar: string | null
  targetName: string
  details: object | null
  createdAt: string
}

export type SafetyIncident = {
  // admins
  id: string
  colonyId: string
  action: 'AUTOMOD_BLOCK'
  actorName: 'AutoMod'
  targetName: string
  details: { matchedKeyword: string; channelId: string; timestamp: string }
  createdAt: string
}

export type ServerInvitation = {
  // an invitation to the caller
  id: string
  serverId: string
  serverName: string
  serverDescription: string
  serverIconUrl: string | null
  inviterName: string
  inviterUsername: string
  inviterAvatar: string | null
  membersCount: number
  createdAt: string
}

export type Application = {
  // who may kick
  id: string
  userId: string
  userName: string
  userAvatar: string | null
  answers: Record<string, string>
  status: 'pending' | 'approved' | 'rejected'
  createdAt: string
}

export type Webhook = {
  // who may manage webhooks
  id: string
  colonyId: string
  channelId: string
  channelName: string
  name: string
  avatarUrl: string | null
  token: string
  url: string
  createdAt: string // url: <origin>/api/v1/community/webhook?channelId=<id>&token=<token>
}

export type AccessSettings = {
  // admins
  joinMethod: 'invite_only' | 'apply' | 'discoverable'
  ageRestricted: boolean
  rulesEnabled: boolean
  rules: string[]
  screeningQuestions: { id: string; question: string; required: boolean }[]
}

export type SafetySettings = {
  // admins
  raidProtection: { captchaOnJoin: boolean; raidAlerts: boolean; autoPauseInvites: boolean }
  dmSpamProtection: {
    filterExplicitMedia: boolean
    blockKnownSpam: boolean
    rateLimitNewMembers: boolean
    warnUnverifiedLinks: boolean
    filterInvites: boolean
  }
  autoMod: {
    blockFlaggedWords: boolean
    blockSevereProfanity: boolean
    blockSpamRepeated: boolean
    blockEveryoneMentions: boolean
    customBlocklist: string[]
  }
  permissions: { restrictEveryoneMention: boolean; disableUploadsUnverified: boolean; require2faModeration: boolean }
}

export type PauseState = {
  isPaused: boolean
  pauseDuration: '1 hour' | '2 hours' | '4 hours' | '6 hours' | '12 hours' | '24 hours'
  pauseDMs: boolean
}

export type Onboarding = {
  enabled: boolean
  welcomeMessage: string
  defaultChannelIds: string[]
  rules: string[]
  requireRulesAgreement: boolean
  questions: { id: string; title: string; options: { id: string; label: string; channelId?: string }[] }[]
}

export type EngagementSettings = {
  sendWelcomeMessage: boolean
  replyWelcomeSticker: boolean
  sendSetupTips: boolean
  systemChannelId: string
  activityFeedEnabled: boolean
  defaultNotifications: 'all' | 'mentions'
  afkChannelId: string | null
  afkTimeout: number
  widgetEnabled: boolean
}

export type CommunitySettings = {
  enabled: boolean
  rulesChannelId?: string
  communityUpdatesChannelId?: string
  safetyNotificationsChannelId?: string
  primaryLanguage?: string
  description?: string
}

export type RailFolder = { id: string; name: string; itemIds: string[]; expanded: boolean } // on this device only; itemIds: colonies, or people

export type ColonyTag = { name: string; badge: string; color: string }

export type TemplateSettings = { name: string; description: string; code: string; lastSyncedAt: string }

export type Emoji = { id: string; name: string; code: string; url: string; char: string } // a character emoji: url and char are the character; a picture: char is ''

export type Sticker = { id: string; name: string; url: string; tags: string[] }

export type Sound = { id: string; name: string; emoji: string; url: string; soundType: string; volume: number }

export type InstalledApp = {
  id: string
  name: string
  icon: string
  description: string
  category: string
  verified: boolean
  enabled: boolean
  slashCommands: string[]
  allowedChannels: string[] // empty: every channel
}

export type ColonyStats = {
  totalMessages: number
  totalChannels: number
  totalMembers: number
  totalBots: number
  botMessages: number
  channelActivity: { channelId: string; channelName: string; messageCount: number }[] // most messages first
}

export type ColonyInsights = {
  // trends and shares are texts such as "12%"
  hubId: string
  timeRangeDays: number
  peakHoursSummary: string
  overview: {
    totalMembers: number
    communicators: number
    communicatorsTrend: string
    memberRetention: string
    memberRetentionTrend: string
    welcomeCompletion: string
    welcomeCompletionTrend: string
    announcementViews: number
    announcementViewsTrend: string
    engagementScore: number
  } // score 0 to 100
  dailyActivity: { date: string; messages: number; activeMembers: number; voiceMinutes: number }[] // oldest first
  hourlyDistribution: { hour: number; hourLabel: string; count: number }[]
  channelBreakdown: { channelId: string; channelName: string; channelType: string; messageCount: number; percent: number }[]
}

// ---------- Channels and messages ----------

export type ChannelRecord = {
  id: string
  name: string
  description: string
  type: 'text' | 'voice' | 'stage' | 'forum' | 'announcement' | 'kanban'
  category: string // 'CHANNELS', or 'DIRECT MESSAGES' for a group conversation
  colonyId: string
  hubId: string // the same id; 'quorvane' for a group conversation
  categoryId: string | null
  categoryName: string | null // null clears them when the client merges the record
  isPrivate: boolean
  isAnnouncement: boolean
  permissionOverwrites: Overwrite[]
  slowmode: number
  contentVisibility: 'default' | 'spoiler' | 'nsfw'
  defaultAutoArchiveDuration: number // seconds; minutes
  userLimit: number
  bitrate: number // 0: no limit; bits per second
  unreadCount?: number // of the caller; not in broadcasts
  isMuted?: boolean // likewise
  isDirectMessage?: true
  isGroupDm?: true
  dmUserIds?: string[]
  ownerId?: string // group conversations
}

export type Overwrite = { id: string; type: 'role' | 'member'; name: string; allow: string[]; deny: string[] } // id: a role, a member or '@everyone'

export type Category = { id: string; colonyId: string; name: string }

export type CategoryMute = { categoryId: string; duration: string; mutedAt: number } // duration: as it was shown

export type ChannelNotification = {
  // self
  channelId: string
  userId: string
  level: 'default' | 'all' | 'mentions' | 'nothing'
  isMuted: boolean
  mutedUntil: '15m' | '1h' | '3h' | '8h' | '24h' | null // the duration chosen, not a moment
}

export type MessageRecord = {
  id: string
  channelId: string
  clientId?: string
  senderId: string
  senderName: string
  senderUsername: string | null
  senderEmail: string
  senderAvatar: string | null
  senderRole: string // standing in the colony, 'member' in conversations, 'bot'
  content: string
  attachments: Attachment[]
  poll: Poll | null
  replyTo: ReplyPreview | null
  reactions: Record<string, string[]> // emoji to user ids
  isPinned: boolean
  pinnedAt: string | null
  pinnedBy: string | null // pinnedBy: a name
  createdAt: string
}

export type Attachment = {
  type: 'image' | 'video' | 'audio' | 'file' | 'voice-note' | 'sticker' | 'gif' | 'poll' | 'activity' | 'template'
  url: string
  name: string
  size?: string
  duration?: number
  isSpoiler?: boolean
  pollData?: Poll // the same poll as the message's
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
  templateData?: { name: string; price?: string; description: string; pieceCount: number }
}

export type Poll = {
  question: string
  answers: { id: number; text: string; emoji?: string; votes: string[] }[] // votes: user ids
  allowMultiselect: boolean
  durationHours: number
  expiresAt: string
  closed?: boolean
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
  clientId?: string
  name: string
  creatorId: string
  creatorName: string
  creatorAvatar: string | null
  messageCount: number
  lastMessageAt: string
  createdAt: string
}

export type ThreadMessageRecord = Omit<MessageRecord, 'poll' | 'isPinned' | 'pinnedAt' | 'pinnedBy'> & { threadId: string }

export type Stage = { status: 'waiting' | 'live'; topic: string }

// ---------- Planning and calls ----------

export type CalendarEvent = {
  id: string
  title: string
  description?: string
  type: 'meeting' | 'task' | 'activity'
  startTime: string // local, without zone: 2026-03-31T23:30:00
  colonyId: string
  hubName: string
  channelId?: string
  channelName?: string // channelName may be any place
  status: 'scheduled'
  attendees: { id: string; name: string; avatar: string | null }[]
}

export type Assignment = {
  // a card of a kanban channel
  id: string
  title: string
  description: string
  columnId: 'todo' | 'in_progress' | 'review' | 'done'
  priority: 'low' | 'medium' | 'high' | 'urgent'
  dueDate: string | null
  tags: string[] // dueDate: YYYY-MM-DD
  assigneeId: string
  assigneeName: string
  assigneeAvatar: string | null
  channelId: string
  channelName: string
  colonyId: string
  hubName: string
  createdAt: string
  completedAt: string | null
}

export type CallLogEntry = {
  // self
  id: string
  type: 'outgoing' | 'incoming' | 'missed'
  isVideo: boolean
  timestamp: string
  peerId: string
  peerName: string
  peerAvatar: string | null // the other person, or the colony's channel
  isDm?: boolean
  channelId?: string
  duration?: string // duration: "1:15" or "Ongoing"
  colonyId?: string
  hubName?: string
  hubIcon?: string | null
}

// ---------- Apps, quests, assistant ----------

export type AppCatalogEntry = {
  // only id is needed; the client fills gaps from its built-in entries
  id: string
  title?: string
  bannerTitle?: string
  developer?: string
  category?: 'productivity' | 'entertainment' | 'game'
  tagline?: string
  description?: string
  overviewLong?: string
  howToPlay?: string
  badge?: string
  serverCount?: string
  iconName?: string
  iconBg?: string
  iconColor?: string
  bannerGradient?: string
  bannerImage?: string | null
  accentColor?: string
  buttonClass?: string
  supportedLanguages?: string[]
  screenshots?: string[]
  isPromoted?: boolean
}

export type Quest = {
  id: string
  title: string
  subtitle: string
  category: 'game' | 'activity' | 'social' | 'profile'
  promoter: string
  coverUrl: string
  badge: string
  rewardDew: number
  rewardIcon: string
  target: number
  unit: string
  actionLabel: string
  appId: string
  endsAt: string
  status: 'available' | 'in_progress' | 'completed' | 'claimed'
  progress: number
  claimedAt?: string // of the caller
}

export type AiSession = { id: string; title: string; createdAt: string; updatedAt: string; isPinned: boolean; messages: AiMessage[] } // self

export type AiMessage = {
  // stored as sent
  id: string
  role: 'user' | 'assistant'
  content: string
  createdAt: string
  toolCalls?: object[]
  artifacts?: object[]
}

export type Video = { id: string; title: string; channel: string; thumbnail: string; duration: string; views: string; uploadedAt: string }

export type Gif = { id: string; title: string; url: string; previewUrl: string; category: string }
