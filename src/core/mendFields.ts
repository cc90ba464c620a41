import type * as Records from './records'
import type { AnyRecord } from './records/AnyRecord'
import { hasId, isRecord, type UnknownRecord } from './shapes'

type Mend<V> = (value: unknown) => V

const isText = (value: unknown): value is string => typeof value === 'string'

/** The same list when nothing is wrong in it. */
function only<T>(list: unknown, isSound: (entry: unknown) => entry is T): T[] {
  if (!Array.isArray(list)) return []
  return list.every(isSound) ? list : list.filter(isSound)
}

const text: Mend<string> = (value) => (isText(value) ? value : '')
const textOrNull: Mend<string | null> = (value) => (isText(value) ? value : null)
const number: Mend<number> = (value) => Number(value) || 0
const numberOrText: Mend<number | string> = (value) => (isText(value) ? value : number(value))
const texts: Mend<string[]> = (value) => only(value, isText)
const records: Mend<object[]> = (value) => mendFields(only(value, isRecord))
/** Of a poll: whoever counts the votes expects a list. */
const answers: Mend<object[]> = (value) => records(value).map((answer) => ('votes' in answer ? answer : { ...answer, votes: [] }))
const record: Mend<object | null> = (value) => (isRecord(value) ? mendFields(value) : null)
const recordWithId: Mend<object | null> = (value) => (hasId(value) ? mendFields(value) : null)

/** For a record whose field `own` means something else in other records, and so is mended by itself. */
const recordWith =
  (own: string, mend: Mend<unknown>): Mend<object | null> =>
  (value) =>
    isRecord(value) ? { ...mendFields(value), [own]: mend(value[own]) } : null

const reactions: Mend<object> = (value) => {
  if (!isRecord(value)) return {}
  for (const emoji in value) value[emoji] = texts(value[emoji])
  return value
}

type Names<T> = T extends T ? keyof T : never
type Value<T, K> = T extends T ? (K extends keyof T ? T[K] : never) : never
/** The fields that hold a `V` in every record that has them. */
type FieldOf<V> = { [K in Names<AnyRecord>]: [Exclude<Value<AnyRecord, K>, undefined>] extends [V] ? K : never }[Names<AnyRecord>]
/** Whoever reads them lays the usual values under what is missing. */
type Settings =
  | Records.AccessSettings
  | Records.SafetySettings['autoMod']
  | Records.PauseState
  | Records.Onboarding
  | Records.EngagementSettings
  | Records.CommunitySettings
  | Records.UserSettings
/** Not mended here: a missing value says something, or whoever reads the field mends it. */
type LeftAlone =
  'id' | 'clientId' | 'delivery' | 'authorId' | 'refusal' | 'joinedAt' | 'claimedAt' | 'token' | 'options' | 'toolCalls' | 'artifacts'
/** Every other text, number and list must have its place in the table. When a field of yours isn't among them, its record is missing in `AnyRecord`. */
export type MendedField = Exclude<FieldOf<string | number | string[] | null> | FieldOf<object[]>, LeftAlone | Names<Settings>>

const all = <V, K extends FieldOf<V>>(mend: Mend<V>, ...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, mend])) as Record<K, Mend<V>>

/**
 * A name means the same in every record. When this doesn't compile, a record has a field that is missing here (give it a
 * place), or one whose name stands for another type elsewhere (choose another name).
 */
const fields: Record<MendedField, Mend<unknown>> = {
  // People
  ...all(text, 'name', 'firstName', 'lastName', 'email', 'role', 'status', 'customStatus', 'activity', 'bio', 'pronouns', 'statusThought'),
  ...all(text, 'bannerColor', 'avatarDecoration', 'nameplate', 'profileFrame', 'profileEffect', 'displayNameStyle', 'theme'),
  ...all(text, 'platformRole', 'created', 'usernameLastChangedAt', 'phoneNumber', 'direction'),
  ...all(textOrNull, 'username', 'avatar', 'imageUrl', 'avatarUrl', 'bannerUrl', 'roleId', 'initialMessage'),
  ...all(texts, 'recentAvatars', 'recentBanners'),
  ...all(text, 'userId', 'userName', 'userColor', 'userEmail', 'date', 'reason', 'bannedByName'),
  ...all(number, 'mutualServers'),

  // Account
  ...all(text, 'deviceName', 'deviceType', 'platform', 'browser', 'os', 'ipAddress', 'location', 'lastActive'),
  ...all(text, 'platformId', 'platformName', 'accountName', 'authorizedDate', 'aboutInfo', 'policiesUrl', 'list', 'recordId', 'method'),
  ...all(text, 'pairedAt'),
  ...all(textOrNull, 'enabledAt'),
  ...all(texts, 'permissionsList'),
  ...all(number, 'backupCodesRemaining', 'permissionsCount'),

  // Colonies
  ...all(text, 'description', 'category', 'color', 'initials', 'visibility', 'inviteCode', 'code', 'char', 'emoji', 'icon', 'soundType'),
  ...all(text, 'ownerId', 'ownerName', 'ownerUsername', 'inviterName', 'inviterUsername', 'serverId', 'serverName', 'serverDescription'),
  ...all(textOrNull, 'iconUrl', 'ownerAvatar', 'inviterAvatar', 'serverIconUrl', 'expiresAt'),
  ...all(texts, 'tags', 'defaultPermissions', 'slashCommands', 'allowedChannels', 'blockedPhrases'),
  ...all(records, 'roles', 'emojis', 'stickers', 'sounds', 'installedApps'),
  ...all(record, 'serverTag', 'onboarding', 'accessSettings', 'safetySettings', 'engagementSettings', 'communitySettings'),
  ...all(text, 'iconType', 'defaultChannelId', 'ssoProvider', 'domainVerificationToken', 'lastSyncedAt', 'label'),
  ...all(textOrNull, 'userAvatar'),
  ...all(text, 'entrance'),
  ...all(record, 'entranceBody'),
  ...all(texts, 'allowedEmailDomains', 'verifiedDomains', 'itemIds', 'clearedIds'),
  ...all(number, 'position'),
  ...all(number, 'membersCount', 'onlineCount', 'uses', 'maxUses', 'volume'),

  // Figures of a colony
  ...all(text, 'peakHoursSummary', 'communicatorsTrend', 'memberRetention', 'memberRetentionTrend', 'hourLabel', 'channelType'),
  ...all(text, 'welcomeCompletion', 'welcomeCompletionTrend', 'announcementViewsTrend'),
  ...all(number, 'totalMessages', 'totalChannels', 'totalMembers', 'totalBots', 'botMessages', 'timeRangeDays', 'communicators'),
  ...all(number, 'announcementViews', 'engagementScore', 'activeMembers', 'voiceMinutes', 'hour', 'count', 'percent'),
  ...all(records, 'channelActivity', 'dailyActivity', 'hourlyDistribution', 'channelBreakdown'),

  // Channels and messages
  ...all(text, 'type', 'hubId', 'dmUserId', 'contentVisibility', 'threadId', 'creatorId', 'creatorName', 'lastMessageAt'),
  ...all(text, 'readUpTo', 'countedUpTo'),
  ...all(textOrNull, 'channelId', 'channelName', 'colonyId', 'hubName', 'categoryId', 'categoryName', 'recipientAvatar', 'creatorAvatar'),
  ...all(texts, 'dmUserIds', 'allow', 'deny', 'votes', 'speakers', 'raisedHands'),
  ...all(number, 'unreadCount', 'messageCount', 'slowmode', 'userLimit', 'bitrate', 'defaultAutoArchiveDuration', 'durationHours'),
  ...all(text, 'senderId', 'senderName', 'senderEmail', 'senderRole', 'content', 'createdAt', 'url', 'size', 'question', 'text'),
  ...all(textOrNull, 'senderUsername', 'senderAvatar', 'pinnedAt', 'pinnedBy', 'startedByAvatar'),
  ...all(text, 'appId', 'iconBg', 'bannerGradient', 'startedBy', 'startedById'),
  ...all(text, 'level', 'notificationLevel', 'topic', 'price'),
  ...all(textOrNull, 'mutedUntil'),
  ...all(number, 'mutedAt', 'pieceCount'),
  ...all(records, 'attachments', 'permissionOverwrites'),
  ...all(recordWithId, 'replyTo'),
  ...all(record, 'templateData', 'group'),
  ...all(recordWith('developer', text), 'activityData'),
  ...all(recordWith('answers', answers), 'poll', 'pollData'),
  ...all(reactions, 'reactions'),

  // Planning, calls and news
  ...all(text, 'title', 'summary', 'startTime', 'timestamp', 'columnId', 'priority', 'assigneeId', 'assigneeName', 'peerId', 'peerName'),
  ...all(textOrNull, 'assigneeAvatar', 'peerAvatar', 'hubIcon', 'dueDate', 'completedAt', 'messageId', 'actorAvatar'),
  ...all(text, 'actorId', 'actorName', 'action', 'targetName', 'timeZone', 'startedAt'),
  ...all(numberOrText, 'duration'),
  ...all(texts, 'targetUserIds'),
  ...all(records, 'attendees'),

  // What only events bring
  ...all(text, 'socketId', 'fromSocketId', 'targetSocketId', 'fromUserId', 'matchedKeyword'),
  ...all(number, 'participantCount'),

  // Apps, quests and the assistant
  ...all(text, 'tagline', 'overviewLong', 'howToPlay', 'badge', 'serverCount', 'iconName', 'iconColor', 'accentColor', 'buttonClass'),
  ...all(text, 'bannerTitle', 'subtitle', 'promoter', 'coverUrl', 'rewardIcon', 'unit', 'actionLabel', 'endsAt'),
  ...all(text, 'channel', 'thumbnail', 'previewUrl', 'views', 'uploadedAt', 'updatedAt'),
  ...all(textOrNull, 'bannerImage'),
  ...all(texts, 'supportedLanguages', 'screenshots'),
  ...all(number, 'rewardDew', 'target', 'progress'),
}
const menders = new Map<string, Mend<unknown>>(Object.entries(fields))

function mendRecord(record: UnknownRecord): void {
  for (const name in record) {
    const mend = menders.get(name)
    if (mend) record[name] = mend(record[name])
  }
}

/**
 * Gives every field that holds something of a wrong type the empty value of its own type: no screen has to expect an object
 * for a name. It changes the value itself, so it is only for what has just been parsed.
 */
export function mendFields<T>(value: T): T {
  if (Array.isArray(value)) for (const entry of value) mendFields(entry)
  else if (isRecord(value)) mendRecord(value)
  return value
}

/** Adds the empty value where one of these fields is missing. */
export function addMissing<T extends object>(records: T[], names: (keyof T & MendedField)[]): T[] {
  for (const record of records) {
    for (const name of names) if (!(name in record)) Object.assign(record, { [name]: menders.get(name)?.(undefined) })
  }
  return records
}
