/*
 * Two plain constants, one for how people get into a colony and one for its safety switches, laid
 * out with the same keys that accessShape and safetyShape read; each is a single object shared by
 * whoever imports it, so copy it before altering anything.
 */
import type { AccessSettings, SafetySettings } from '@/core/records'

/** What a new colony starts with, as the settings screens show it. */
export const startingAccess: AccessSettings = {
  joinMethod: 'invite_only',
  ageRestricted: false,
  rulesEnabled: true,
  rules: [
    'Be civil and respectful to all members.',
    'No spamming, advertising, or self-promotion without permission.',
    'Keep discussions in relevant channels.',
  ],
  screeningQuestions: [{ id: 'q1', question: 'Mengapa kamu tertarik bergabung dengan colony ini?', required: true }],
}

/**
 * Every switch stands here, also those that are off, in the same four groups as in safetyShape: a
 * key added here needs its place there too.
 */
export const startingSafety: SafetySettings = {
  raidProtection: { captchaOnJoin: true, raidAlerts: true, autoPauseInvites: false },
  dmSpamProtection: {
    filterExplicitMedia: true,
    blockKnownSpam: true,
    rateLimitNewMembers: true,
    warnUnverifiedLinks: true,
    filterInvites: true,
  },
  autoMod: {
    blockFlaggedWords: true,
    blockSevereProfanity: false,
    blockSpamRepeated: false,
    blockEveryoneMentions: false,
    customBlocklist: ['free premium', 'crypto-airdrop', 'steam-gift-card'],
  },
  permissions: { restrictEveryoneMention: true, disableUploadsUnverified: false, require2faModeration: false },
}
