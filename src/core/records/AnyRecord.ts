/*
 * Builds one union of object types purely at compile time, so nothing here exists at runtime. The
 * hand-kept list and the first parameter of each socket event handler are joined, then taken apart
 * recursively, so that object types nested in fields and arrays become members of the union too.
 */
import type { ServerToClientEvents } from '../socketEvents'
import type * as Records from '.'

/** Every record, with all that lies within it, and what the socket brings. */
export type AnyRecord = Within<Listed | Parameters<ServerToClientEvents[keyof ServerToClientEvents]>[0]>

/**
 * Distributes over unions, so each member is judged alone: an array gives way to its entries,
 * while strings, numbers, null and undefined become `never` and vanish. From `{ a: { b: string }[]
 * }` come the outer type and `{ b: string }`. A type with a string index is dropped together with
 * its values, so a record found only inside such a map must be listed by itself.
 */
type Within<T> = T extends (infer Entry)[]
  ? Within<Entry>
  : T extends object
    ? IsMap<T> extends true
      ? never
      : T | Within<T[keyof T]>
    : never
/** Its keys are ids and the like, not names of fields. */
type IsMap<T> = string extends keyof T ? true : false

/**
 * Naming a type that is also reached through another does no harm, as a union merges identical
 * members.
 */
type Listed =
  // People
  | Records.CurrentUser
  | Records.Person
  | Records.User
  | Records.Member
  | Records.ColonyMember
  | Records.Profile
  | Records.Finery
  | Records.Friend
  | Records.FriendRequest
  | Records.MessageRequest
  | Records.Notification

  // Account
  | Records.UserSettings
  | Records.AccountSession
  | Records.TwoFactorStatus
  | Records.RegisteredGame
  | Records.ConnectedAccount
  | Records.AuthorizedApp
  | Records.FamilyLink
  | Records.ListChange

  // Colonies
  | Records.Colony
  | Records.ColonyRecord
  | Records.Role
  | Records.Invite
  | Records.ServerInvitation
  | Records.Application
  | Records.Ban
  | Records.AuditLogEntry
  | Records.SafetyIncident
  | Records.Webhook
  | Records.RailFolder
  | Records.AccessSettings
  | Records.SafetySettings
  | Records.TemplateSettings
  | Records.PauseState
  | Records.Onboarding
  | Records.EngagementSettings
  | Records.CommunitySettings
  | Records.ColonyTag
  | Records.Emoji
  | Records.Sticker
  | Records.Sound
  | Records.InstalledApp
  | Records.ColonyStats
  | Records.ColonyInsights

  // Channels and messages
  | Records.Channel
  | Records.ChannelRecord
  | Records.ReadState
  | Records.GroupChange
  | Records.Overwrite
  | Records.Category
  | Records.CategoryMute
  | Records.ChannelNotification
  | Records.Stage
  | Records.Unsent
  | Records.Message
  | Records.MessageRecord
  | Records.MessageChange
  | Records.Attachment
  | Records.Poll
  | Records.PollAnswer
  | Records.ReplyPreview
  | Records.Thread
  | Records.ThreadRecord
  | Records.ThreadMessage
  | Records.ThreadMessageRecord

  // Planning, apps and the assistant
  | Records.CalendarEvent
  | Records.Assignment
  | Records.CallLogEntry
  | Records.AppCatalogEntry
  | Records.Quest
  | Records.Video
  | Records.Gif
  | Records.AiSession
  | Records.AiMessage
