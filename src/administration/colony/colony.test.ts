/*
 * Checks the pure helpers behind the colony's administration pages: audit actions, safety
 * settings, automatic moderation, file names, role names and rank. The tests share only the
 * translator and call the helpers directly, without rendering anything. Several expected values
 * depend on order or on exact defaults, so a change to those tables shows up here.
 */
import { expect, test } from 'vitest'
import type { Person, Role } from '@/core/records'
import { defaultSafety } from '@/core/services/colony/colonyDefaults'
import { translatorFor } from '@/ui/translation/translate'
import { auditFilters, normalizeAuditAction } from './audit-log/auditActions'
import { emojiName, expressionName } from './expressions/expressionFiles'
import { ranksBelow } from './members/standings'
import { freeName } from './roles/roleFields'
import { rulesOn, safetyGroups, safetyOf, toSafetySettings } from './safety/safetyFields'
import { testAutoMod } from './safety/testAutoMod'

/**
 * The moderation test looks for fragments of the translated messages, such as 'kasar', so
 * rewording those texts can fail it.
 */
const t = translatorFor('id')

// Case and endings vary on purpose: 'ROLE_UPDATED' and 'role_deleted' must lose their last
// letters. An unknown action and a missing one both fall back to 'server_update'.
test.each([
  ['MEMBER_ROLE_CHANGE', 'member_role'],
  ['ROLE_UPDATED', 'role_update'],
  ['role_deleted', 'role_delete'],
  ['MEMBER_UNBAN', 'member_unban'],
  ['MEMBER_BAN', 'member_ban'],
  ['INVITE_REVOKE', 'invite_revoke'],
  ['SOUND_CREATE', 'sound_create'],
  ['CHANNEL_UPDATE', 'channel_update'],
  ['TEMPLATE_DELETE', 'server_update'],
  [undefined, 'server_update'],
])('%s is a %s', (action, type) => expect(normalizeAuditAction(action)).toBe(type))

test.each([
  ['MEMBER_ROLE_CHANGE', 'roles'],
  ['ROLE_UPDATED', 'roles'],
  ['CHANNEL_UPDATE', 'channels'],
  ['MEMBER_KICK', 'moderation'],
  ['MESSAGE_DELETE', 'moderation'],
  ['THREAD_DELETE', 'moderation'],
  ['APPLICATION_REJECT', 'moderation'],
  ['HUB_UPDATED', 'server'],
])('%s is found under %s alone', (action, filter) => {
  // The patterns see the normalized type, not the raw action. Exactly two filters must match,
  // 'all' first, so a type claimed by two groups fails.
  const found = auditFilters.filter(({ pattern }) => pattern.test(normalizeAuditAction(action)))
  expect(found.map(({ value }) => value)).toEqual(['all', filter])
})

test('a rule that was never set is as the defaults say, and one that is off or empty stays so', () => {
  // `false` is a choice and must survive, while `null` counts as never set and takes the default.
  // The cast lets the test pass values and gaps that the type forbids.
  const raidProtection = { captchaOnJoin: false, raidAlerts: null } as unknown as typeof defaultSafety.raidProtection
  const autoMod = { ...defaultSafety.autoMod, customBlocklist: [] }
  const fields = safetyOf({ safetySettings: { ...defaultSafety, raidProtection, autoMod } })
  expect(fields).toMatchObject({ captchaOnJoin: false, raidAlerts: true, customBlocklist: [] })
  // Settings that were never stored must make the round trip through the form's fields and come
  // out equal to the defaults.
  expect(toSafetySettings(safetyOf({}))).toEqual(defaultSafety)
  // Counts the rules that are on by default in each group, in the order of `safetyGroups`.
  // Switching a default or moving a rule to another group changes these numbers.
  const counts = safetyGroups.map((group) => rulesOn(group, safetyOf({})).filter(Boolean).length)
  expect(counts).toEqual([2, 5, 2, 1])
})

test('automatic moderation names the first rule that holds a message back', () => {
  // The blank entry is there because every text contains ''. If it were not skipped, the last
  // check could not give an empty answer.
  const rules = { ...safetyOf({}), blockEveryoneMentions: true, blockSevereProfanity: true, customBlocklist: ['', 'airdrop'] }
  // This message breaks two rules and the mention is named. The next one shows that the blocklist
  // comes before profanity, and that 'airdrop' is found inside 'AIRDROPS'.
  expect(testAutoMod('halo @Here, ada AIRDROPS', rules, t)).toContain('@everyone')
  expect(testAutoMod('ada AIRDROPS, anjing', rules, t)).toContain('"airdrop"')
  expect(testAutoMod('dasar Anjing', rules, t)).toContain('kasar')
  expect(testAutoMod('dasar Anjing, @everyone', { ...rules, blockEveryoneMentions: false, blockSevereProfanity: false }, t)).toBe('')
})

test('files give their names to what they become', () => {
  // Two different fallbacks: '###' is a name that loses all its characters and becomes 'emoji',
  // while '.png' has no name before the dot and becomes 'custom_emoji'.
  expect(['My Emoji!.png', '###.gif', '.png'].map(emojiName)).toEqual(['myemoji', 'emoji', 'custom_emoji'])
  // The name ends at the first dot, not the last, so '.final' is dropped too.
  expect(expressionName('Party Time.final.png', 'sticker')).toBe('Party Time')
  expect(expressionName('???.mp3', 'sound')).toBe('sound')
})

test('a new role takes the first name that is free, whatever the size of its letters', () => {
  expect(freeName('new role', [])).toBe('new role')
  // 'New Role' blocks the plain name despite its capitals and 'new role 2' blocks the second,
  // which leaves 3.
  expect(freeName('new role', [{ name: 'New Role' }, { name: 'new role 2' }])).toBe('new role 3')
})

test('nobody is offered to act on somebody of their own rank', () => {
  // Member C gets standing from `roleId` and the administrator permission, not from the text
  // 'Wakil'. That puts C level with the admin B.
  const roles = [{ id: 'r1', permissions: ['administrator'] }] as Role[]
  const members: Person[] = [
    { id: 'a', name: 'A', role: 'owner' },
    { id: 'b', name: 'B', role: 'admin' },
    { id: 'c', name: 'C', role: 'Wakil', roleId: 'r1' },
    { id: 'd', name: 'D', role: 'moderator' },
    { id: 'e', name: 'E' },
  ]
  const belowOf = (id: string) => members.filter(ranksBelow(members, roles, { id, name: '', email: '', avatar: null })).map((one) => one.id)
  // C may act on D and E but not on B, who ranks the same. 'x' isn't a member and so is offered
  // nobody.
  expect([belowOf('a'), belowOf('c'), belowOf('d'), belowOf('x')]).toEqual([['b', 'c', 'd', 'e'], ['d', 'e'], ['e'], []])
})
