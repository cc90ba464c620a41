/** Admins. */
export type AccessSettings = {
  joinMethod: 'invite_only' | 'apply' | 'discoverable'
  ageRestricted: boolean
  rulesEnabled: boolean
  rules: string[]
  screeningQuestions: { id: string; question: string; required: boolean }[]
}

/** Admins. */
export type SafetySettings = {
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

/** Admins. */
export type TemplateSettings = { name: string; description: string; code: string; lastSyncedAt: string }

/** Members of the colony. */
export type PauseState = {
  /** Nobody can join. */
  isPaused: boolean
  pauseDuration: '1 hour' | '2 hours' | '4 hours' | '6 hours' | '12 hours' | '24 hours'
  /** Members who are no friends can't write to each other directly. */
  pauseDMs: boolean
  /** When both are over; only while one of them runs. */
  endsAt?: string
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
  /** Seconds. */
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

export type ColonyTag = { name: string; badge: string; color: string }
