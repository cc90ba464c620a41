/*
 * Supplies a colony's starting safety, tag and access settings, and two-character initials from a
 * name: 'kebun' gives 'KE', a missing name 'CT'. The objects are shared by whoever imports them,
 * so they must be copied, not changed.
 */
import type { AccessSettings, ColonyTag, SafetySettings } from '../../records'

/** For a colony made without the service. Whole characters: an emoji is two code units long. */
export const firstInitials = (name?: string): string => [...(name || 'CT')].slice(0, 2).join('').toUpperCase()

/**
 * A spread copies the outer level alone; copy autoMod as well before changing it, or the default
 * changes for everybody.
 */
export const defaultSafety: SafetySettings = {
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

/** Its letters are for the colony to choose. */
export const defaultTag: ColonyTag = { name: '', badge: 'sword', color: '#14b8a6' }

/**
 * Spreading this keeps the same rules and screeningQuestions arrays, so replace them rather than
 * push to them.
 */
export const defaultAccess: AccessSettings = {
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
