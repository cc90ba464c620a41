/*
 * Checks the permission groups, their search and the three states of a permission with plain data,
 * without rendering anything. Two helpers build a small channel, run it through
 * `permissionGroupsOf` and `findPermissions`, and reduce the result to keys. The expected counts
 * depend on the lists in `channelPermissions` and on the rights listed as enforced, so a change to
 * either has to be followed here.
 */
import { expect, test } from 'vitest'
import type { Channel } from '@/core/records'
import { translatorFor } from '@/ui/translation/translate'
import { rolePermissionGroups } from '../colony/roles/rolePermissions'
import { findPermissions, isKept, permissionGroupsOf } from './permissionGroups'
import { permissionState, withPermission } from './permissionState'

/**
 * The channel has only an id and a name unless a test adds more. Without a type, the kind comes
 * from `resolveChannelKind`, which the tests below expect to end in the text group.
 */
const groupsOf = (channel: Partial<Channel>, search = '') =>
  findPermissions(permissionGroupsOf({ id: 'ch_1', name: 'umum', ...channel }), search, translatorFor('en'))
/**
 * Flattened in the order of the groups, so the expectations also fix the order in which rows
 * appear.
 */
const keysOf = (channel: Partial<Channel>, search?: string): string[] =>
  groupsOf(channel, search).flatMap(({ definitions }) => definitions.map(({ key }) => key))

// The sums are general + membership + kind + apps: 4 + 1 + 18 + 3 = 26 for the text kinds, 4 + 1 +
// 8 + 3 = 16 for voice and 4 + 1 + 9 + 3 = 17 for a stage, which alone keeps REQUEST_TO_SPEAK.
test.each<[NonNullable<Channel['type']>, number, boolean]>([
  ['text', 26, false],
  ['announcement', 26, false],
  ['forum', 26, false],
  ['kanban', 26, false],
  ['voice', 16, false],
  ['stage', 17, true],
])('a %s channel offers %i permissions', (type, count, asksToSpeak) => {
  const keys = keysOf({ type })
  // The set's size is compared along with the length, so a key listed in two groups fails even
  // when the total happens to be right.
  expect([new Set(keys).size, keys.length, keys.includes('REQUEST_TO_SPEAK')]).toEqual([count, count, asksToSpeak])
})

test('a search finds names, descriptions, keys and what the reader sees', () => {
  // USE_VAD has the word in its description alone, the others in their keys and names too.
  expect(keysOf({ type: 'stage' }, 'speak')).toEqual(['SPEAK', 'USE_VAD', 'PRIORITY_SPEAKER', 'REQUEST_TO_SPEAK'])
  // Groups without a hit are removed, so the result is an empty list and not four empty groups.
  expect(groupsOf({}, 'speak')).toEqual([])
  // The underscore occurs in the keys and not in the names, so these hits come from the keys. The
  // small letters show that case is ignored.
  expect(keysOf({}, 'manage_')).toEqual(['MANAGE_CHANNELS', 'MANAGE_PERMISSIONS', 'MANAGE_WEBHOOKS', 'MANAGE_MESSAGES', 'MANAGE_THREADS'])
  // A search of blanks counts as no search and leaves all 26.
  expect(keysOf({}, '  ')).toHaveLength(26)
  // The words stand only in the Indonesian name, so this hit needs the translator; the other three
  // groups drop out.
  const inIndonesian = findPermissions(permissionGroupsOf({ id: 'ch_1', name: 'umum' }), 'kirim pesan suara', translatorFor('id'))
  expect(inIndonesian.map(({ definitions }) => definitions.map(({ key }) => key))).toEqual([['SEND_VOICE_MESSAGES']])
})

test('of each group those are named that nothing acts on', () => {
  const keptOf = (groups: typeof rolePermissionGroups) => groups.map(({ definitions }) => definitions.filter(isKept).map(({ key }) => key))
  // Role keys are written in small letters, channel keys in capitals. A right that the service
  // starts to enforce has to leave these lists.
  expect(keptOf(rolePermissionGroups)).toEqual([
    ['view_audit_log', 'view_server_insights'],
    ['change_nickname', 'manage_nicknames', 'timeout_members'],
    ['send_messages_in_threads', 'create_public_threads', 'embed_links', 'pin_messages'],
  ])
  // One number per group, in the order general, membership, kind, apps. Of the 18 text permissions
  // 12 are kept, so 6 are acted on.
  expect(keptOf(groupsOf({ type: 'text' })).map(({ length }) => length)).toEqual([0, 1, 12, 3])
  expect(keptOf(groupsOf({ type: 'stage' })).map(({ length }) => length)).toEqual([0, 1, 5, 3])
  // Index 2 is the group that depends on the kind. `groupOfKind` marks this key as kept for voice
  // channels.
  expect(keptOf(groupsOf({ type: 'voice' }))[2]).toContain('MUTE_MEMBERS')
})

test('a permission is allowed, denied or neither', () => {
  // SPEAK stands in both lists on purpose, which `withPermission` itself doesn't produce. `as
  // const` keeps 'role' a literal, as an overwrite's type asks for.
  const start = { id: '@everyone', type: 'role' as const, name: '@everyone', allow: ['SPEAK', 'CONNECT'], deny: ['SPEAK'] }
  // `allow` is looked at first, so it wins over `deny`.
  expect(permissionState(start, 'SPEAK')).toBe('allow')
  // The key is taken out of both lists before it is added to one, so the double entry is gone:
  // CONNECT stays allowed and SPEAK is only denied.
  const denied = withPermission(start, 'SPEAK', 'deny')
  expect([denied.allow, denied.deny, permissionState(denied, 'SPEAK')]).toEqual([['CONNECT'], ['SPEAK'], 'deny'])
  // Inheriting has no list of its own: the key is in neither.
  expect(permissionState(withPermission(denied, 'SPEAK', 'inherit'), 'SPEAK')).toBe('inherit')
})
