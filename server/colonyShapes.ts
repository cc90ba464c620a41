/*
 * Lays down field by field what a colony's settings may hold, put together from the small readers
 * of ./fields. Most groups are plain objects of readers, so they can serve alone or be wrapped in
 * record() and nested in colonyShape. The founding fields are spread into colonyShape, so whatever
 * is added to them can also be changed later. The constants are built from top to bottom as the
 * module loads: a group has to stand above the one that uses it.
 */
import { address, flag, listOf, name, number, oneOf, optional, orNull, permissions, record, text, texts, within } from './fields'

/** What the settings of a colony may hold. Some arrive both with the colony and by a request of their own. */
export const accessShape = {
  joinMethod: oneOf(['invite_only', 'apply', 'discoverable'], 'invite_only'),
  ageRestricted: flag(),
  rulesEnabled: flag(),
  rules: within(50_000, texts(50)),
  screeningQuestions: listOf(record({ id: name(60), question: text(500), required: flag() }), 20),
}

/**
 * The change method in colonies.ts compares safetySettings as one value: a single flag that
 * differs puts the whole object into the audit entry.
 */
export const safetyShape = {
  raidProtection: record({ captchaOnJoin: flag(), raidAlerts: flag(), autoPauseInvites: flag() }),
  dmSpamProtection: record({
    filterExplicitMedia: flag(),
    blockKnownSpam: flag(),
    rateLimitNewMembers: flag(),
    warnUnverifiedLinks: flag(),
    filterInvites: flag(),
  }),
  autoMod: record({
    blockFlaggedWords: flag(),
    blockSevereProfanity: flag(),
    blockSpamRepeated: flag(),
    blockEveryoneMentions: flag(),
    customBlocklist: within(50_000, texts(500)),
  }),
  permissions: record({ restrictEveryoneMention: flag(), disableUploadsUnverified: flag(), require2faModeration: flag() }),
}

const onboardingOption = record({ id: name(60), label: text(200), channelId: optional(text(60)) })
/**
 * The bound around questions bites before the counts do: 20 questions with 50 options each make
 * 1000 options, which leaves 50 of the 50,000 for each, while a label alone may take 200.
 */
export const onboardingShape = {
  enabled: flag(),
  welcomeMessage: text(2000),
  defaultChannelIds: listOf(text(60), 100),
  rules: within(50_000, texts(50)),
  requireRulesAgreement: flag(),
  questions: within(50_000, listOf(record({ id: name(60), title: text(500), options: listOf(onboardingOption, 50) }), 20)),
}

export const tagShape = { name: text(10), badge: text(60), color: text(60) }

const engagementShape = {
  sendWelcomeMessage: flag(),
  replyWelcomeSticker: flag(),
  sendSetupTips: flag(),
  systemChannelId: text(60),
  activityFeedEnabled: flag(),
  defaultNotifications: oneOf(['all', 'mentions'], 'all'),
  afkChannelId: orNull(text(60)),
  afkTimeout: number(0, 86_400, 300),
  widgetEnabled: flag(),
}
/**
 * A public colony is left out of the directory when enabled is exactly false; one without any
 * communitySettings stays listed.
 */
const communityShape = {
  enabled: flag(),
  rulesChannelId: optional(text(60)),
  communityUpdatesChannelId: optional(text(60)),
  safetyNotificationsChannelId: optional(text(60)),
  primaryLanguage: optional(text(60)),
  description: optional(text(2000)),
}

/**
 * A colony's emoji, stickers and sounds each: 500 with addresses of files have room. All its members read them with each visit.
 */
export const longestExpressions = 100_000
const emoji = record({ id: text(60), name: text(60), code: text(60), url: address, char: text(20) })
/**
 * With 500 emoji, 200 of the 100,000 fall to each. Id, name, code and char at their longest take
 * 60 + 60 + 60 + 20 = 200 before any address, so a list can be too long without being too many.
 */
export const emojisShape = { emojis: within(longestExpressions, listOf(emoji, 500)) }

/** What a colony is founded with. */
export const newColonyShape = {
  name: name(),
  description: text(2000),
  iconUrl: orNull(address),
  initials: text(4),
  color: text(100),
  category: text(60),
  tags: within(5000, texts(30)),
}

/**
 * Openness can arrive here in three fields: isPublic, visibility and the joinMethod in
 * accessSettings. On a change sharedVisibility settles them, and a joinMethod other than 'apply'
 * wins: 'discoverable' with isPublic false ends up public.
 */
export const colonyShape = {
  ...newColonyShape,
  isPublic: flag(),
  visibility: oneOf(['public', 'private'], 'private'),
  defaultPermissions: permissions,
  defaultChannelId: text(60),
  ssoEnabled: flag(true),
  ssoProvider: text(60),
  ssoEnforced: flag(),
  allowedEmailDomains: within(5000, texts(50)),
  serverTag: optional(record(tagShape)),
  onboarding: optional(record(onboardingShape)),
  engagementSettings: optional(record(engagementShape)),
  communitySettings: optional(record(communityShape)),
  accessSettings: record(accessShape),
  safetySettings: record(safetyShape),
}
