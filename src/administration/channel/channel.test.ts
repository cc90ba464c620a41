/*
 * Checks the pure rules behind the channel settings without rendering anything: which changes an
 * edited overview yields, how the frame names a channel, and how overwrites turn into rules and
 * back. The cases share one plain text channel and lay over it only what each of them is about.
 * Several expectations compare order or object identity on purpose, so equal content alone doesn't
 * satisfy them.
 */
import { expect, test } from 'vitest'
import type { Channel, Overwrite } from '@/core/records'
import { withPermission } from '../permissions/permissionState'
import { channelLooks } from './channelLooks'
import { changesOf, finished, type OverviewFields, overviewOf } from './overview/overviewFields'
import { everyone, isHidden, rulesOf, settledRule, withSight } from './permissions/overwriteRules'

const channel: Channel = { id: 'ch_1', name: 'umum', colonyId: 'hub_1', type: 'text' }
const categories = [{ id: 'cat_1', colonyId: 'hub_1', name: 'OBROLAN' }]

// Each row gives a title, what is stored beyond the plain channel, what is edited in the form, and
// the changes expected. A text channel's name is trimmed, lowercased and hyphenated, while a voice
// channel keeps its capitals and the inner blanks.
test.each<[string, Partial<Channel>, Partial<OverviewFields>, Partial<Channel>]>([
  ['nothing', {}, {}, {}],
  ['blanks around what is there', {}, { name: ' umum ', topic: '  ' }, {}],
  ['a name of several words', {}, { name: '  Ruang  Tenang ' }, { name: 'ruang-tenang' }],
  [
    'the name of a channel that becomes a voice channel',
    {},
    { name: ' Ruang  Tenang ', channelType: 'voice' },
    { name: 'Ruang  Tenang', type: 'voice', isAnnouncement: false },
  ],
  ['a category', {}, { categoryId: 'cat_1' }, { categoryId: 'cat_1', categoryName: 'OBROLAN' }],
  ['no category any more', { categoryId: 'cat_1' }, { categoryId: '' }, { categoryId: '', categoryName: undefined }],
  ['announcements, whatever the kind', {}, { isAnnouncement: true }, { isAnnouncement: true }],
])('%s', (_what, stored, edits, changes) => {
  // The edits are laid over the stored fields, tidied by finished and only then compared, which is
  // why ' umum ' counts as no change from 'umum'.
  const before = overviewOf({ ...channel, ...stored })
  expect(changesOf(finished({ ...before, ...edits }), before, categories)).toEqual(changes)
})

test('the frame names a channel by its kind, and marks what announces', () => {
  // Object.values follows the order in which channelLooks writes its keys: kind, label, title.
  // Reordering them there breaks these expectations.
  const looks = (more: Partial<Channel>) => Object.values(channelLooks({ ...channel, ...more }))
  expect(looks({ type: 'voice', isAnnouncement: true })).toEqual(['voice', 'Voice channels', '📢 umum'])
  // A stage gives way to the announcement kind, whereas the voice channel above keeps its kind and
  // only gets the mark.
  expect(looks({ type: 'stage', isAnnouncement: true })[0]).toBe('announcement')
  expect(looks({})).toEqual(['text', 'Text channels', '# umum'])
})

const everyoneIn = (more: Partial<Channel>, ...overwrites: Overwrite[]) => {
  // A missing rule reads here as one that neither allows nor denies.
  const { allow, deny } = rulesOf({ ...channel, ...more }, overwrites)[everyone] ?? { allow: [], deny: [] }
  return [allow, deny]
}
const rule = (id: string, allow: string[], deny: string[]): Overwrite => ({ id, type: 'role', name: id, allow, deny })

test('everybody has a rule, and no voice in an announcement channel unless it says otherwise', () => {
  expect(everyoneIn({})).toEqual([[], []])
  expect(everyoneIn({ isPrivate: true })).toEqual([[], ['VIEW_CHANNEL']])
  // Arrays are compared in order, so the denied sight has to come before the denied sending.
  expect(everyoneIn({ isAnnouncement: true, isPrivate: true })).toEqual([[], ['VIEW_CHANNEL', 'SEND_MESSAGES']])
  expect(everyoneIn({ type: 'announcement' }, rule(everyone, [], []))).toEqual([[], ['SEND_MESSAGES']])
  // An explicit allowance keeps the channel's default denial from being added.
  expect(everyoneIn({ type: 'announcement' }, rule(everyone, ['SEND_MESSAGES'], []))).toEqual([['SEND_MESSAGES'], []])
  // The role is handed in first, yet the rule for everyone has to be listed first.
  const listed = rulesOf(channel, [rule('role_1', [], []), rule(everyone, [], [])])
  expect(Object.keys(listed)).toEqual([everyone, 'role_1'])
})

test('a channel is private while everybody is denied the sight, and a step back changes nothing', () => {
  const stored = rulesOf(channel, [rule(everyone, ['VIEW_CHANNEL', 'CONNECT'], [])])
  const open = stored[everyone] as Overwrite
  const hidden = withSight(open, true)
  expect([isHidden(stored), isHidden({ [everyone]: hidden })]).toEqual([false, true])
  // toBe asks for the very same object: after hiding and showing again, settledRule must return
  // the stored rule itself and not an equal copy.
  expect(settledRule(withSight(hidden, false, open), open)).toBe(open)
  // With a stored rule that doesn't allow the sight, showing the channel only lifts the denial and
  // adds no VIEW_CHANNEL to allow.
  expect(withSight(hidden, false, hidden)).toMatchObject({ allow: ['CONNECT'], deny: [] }) // as the colony says
  expect(settledRule(withPermission(open, 'CONNECT', 'deny'), open)).not.toBe(open)
})
