import type { UnknownRecord } from '../shapes'
import type {
  AccessSettings,
  ColonyTag,
  CommunitySettings,
  EngagementSettings,
  Onboarding,
  SafetySettings,
  TemplateSettings,
} from './colonySettings'
import type { Emoji, InstalledApp, Sound, Sticker } from './expressions'
import type { Known } from './known'
import type { Unsent } from './messages'

export type Colony = Known<Omit<ColonyRecord, 'iconType'>, 'id' | 'name'> &
  Unsent & {
    clientId?: string
    /** What still has to be asked, and where, until this person has founded or joined it. */
    entrance?: string
    entranceBody?: UnknownRecord
    /** `logo`: the home colony. */
    iconType?: 'initials' | 'logo'
  }

export type ColonyRecord = {
  id: string
  name: string
  description: string
  iconUrl: string | null
  /** Only without a picture. */
  iconType?: 'initials'
  initials: string
  color: string
  category: string
  tags: string[]
  isPublic: boolean
  /** The same as `isPublic`. */
  visibility: 'public' | 'private'
  verified: boolean
  ownerId: string
  ownerName: string
  ownerUsername: string
  ownerAvatar: string | null
  membersCount: number
  onlineCount: number
  roles: { id: string; name: string; color: string }[]
  /** What every member may do. */
  defaultPermissions: string[]
  defaultChannelId?: string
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

  /** Members: the caller's standing. */
  role?: 'owner' | 'admin' | 'member'
  /** Members who may invite. */
  inviteCode?: string
  /** Members: what the word filter holds back. Their pages look for it in what they encrypt. */
  blockedPhrases?: string[]

  /** Admins. */
  accessSettings?: AccessSettings
  /** Admins. */
  safetySettings?: SafetySettings
  /** Admins. */
  templateSettings?: TemplateSettings
  /** Admins. */
  allowedEmailDomains?: string[]
  /** Admins: those of which the colony has proven that they are its own, also when they are no longer allowed. */
  verifiedDomains?: string[]
  /** Admins: whether there is any. */
  domainVerified?: boolean
  /** Admins. */
  domainVerificationToken?: string
}

/** Members of the colony. */
export type Role = { id: string; colonyId: string; name: string; color: string; permissions: string[]; position: number }

/** Whoever made it, and those who may manage the colony. */
export type Invite = {
  id: string
  colonyId: string
  /** Six capitals and digits. */
  code: string
  inviterName: string
  uses: number
  /** 0: no limit. */
  maxUses: number
  expiresAt: string | null
  createdAt: string
}

/** An invitation to one person; nobody else gets it. */
export type ServerInvitation = {
  id: string
  /** The colony's id. */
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

/** Those who may kick. */
export type Application = {
  id: string
  userId: string
  userName: string
  userAvatar: string | null
  /** The question's id -> what was written. */
  answers: Record<string, string>
  status: 'pending' | 'approved' | 'rejected'
  createdAt: string
}

/** Those who may ban. */
export type Ban = {
  id: string
  colonyId: string
  userId: string
  userName: string
  username?: string
  userEmail: string
  reason: string
  bannedByName: string
  createdAt: string
}

/** Admins. */
export type AuditLogEntry = {
  id: string
  colonyId: string
  /** The same id. */
  hubId: string
  action: string
  /** Missing in entries of older data. */
  actorId?: string
  actorName: string
  actorAvatar: string | null
  targetName: string
  details: object | null
  createdAt: string
}

/** Admins: a message that automatic moderation has held back. */
export type SafetyIncident = {
  id: string
  colonyId: string
  action: 'AUTOMOD_BLOCK'
  actorName: 'AutoMod'
  targetName: string
  details: { matchedKeyword: string; channelId: string; timestamp: string }
  createdAt: string
}

/** Those who may manage webhooks. */
export type Webhook = {
  id: string
  colonyId: string
  channelId: string
  channelName: string
  name: string
  avatarUrl: string | null
  /** Whoever has it can write in the channel. */
  token: string
  /** `<origin>/api/v1/community/webhook?channelId=<id>&token=<token>` */
  url: string
  createdAt: string
}

export type RailFolder = {
  id: string
  name: string
  /** Colonies, or people. */
  itemIds: string[]
  expanded: boolean
}
