/*
 * Checks how people are matched and how the id of a conversation between two of them is built and
 * taken apart. Matching goes by the strongest mark that both records have, and falls back on the
 * name only when one of them has no mark at all.
 */
import { expect, test } from 'vitest'
import { buildDmChannelId, findPerson, peerOfDm, samePerson } from './people'

test.each([
  ['the same id', { id: 'u1', email: 'a@x.io' }, { id: 'u1', email: 'b@x.io' }, true],
  ['two ids, although all else agrees', { id: 'u1', name: 'Ani', email: 'a@x.io' }, { id: 'u2', name: 'Ani', email: 'a@x.io' }, false],
  ['an e-mail where one has no id', { email: 'Ani@x.io' }, { id: 'u1', email: 'ani@x.io' }, true],
  ['a username where nothing better is shared', { id: 'u1', username: 'ani' }, { email: 'a@x.io', username: 'ani' }, true],
  ['a name beside a record that knows no more', { name: 'Ani ' }, { id: 'u1', name: 'ani' }, true],
  ['a name beside marks that cannot be compared', { username: 'ani', name: 'Ani' }, { id: 'u1', name: 'Ani' }, false],
  ['nothing on either side', { id: '', email: '', name: '' }, { id: '', email: '', name: '' }, false],
  ['nobody', { id: 'u1' }, null, false],
])('%s', (_case, a, b, same) => {
  // Both directions are asked, since the answer must not depend on which record comes first.
  expect(samePerson(a, b)).toBe(same)
  expect(samePerson(b, a)).toBe(same)
})

test('a person is found by what is certain, by name only when one bears it', () => {
  const people = [{ name: 'Ani' }, { id: 'u1', name: 'Ani' }, { id: 'u2', name: 'Budi' }]
  // The first record bears the same name, but the shared id "u1" is looked for before any name.
  expect(findPerson(people, { id: 'u1', name: 'Ani' })).toBe(people[1])
  expect(findPerson(people, { name: 'budi' })).toBe(people[2])
  // Two records bear this name, so neither is chosen.
  expect(findPerson(people, { name: 'Ani' })).toBeUndefined()
  expect(findPerson(people, undefined)).toBeUndefined()
})

// Ids are sorted as text, which puts 10 before 9; empty ones are left out.
test.each([
  ['u7', 'u3', 'dm-u3-u7'],
  [10, 9, 'dm-10-9'],
  ['', 'u3', 'dm-u3'],
  [undefined, null, 'dm-chat'],
])('the conversation of %s and %s is %s', (a, b, id) => {
  expect(buildDmChannelId(a, b)).toBe(id)
  expect(buildDmChannelId(b, a)).toBe(id)
})

// An own id may hold hyphens: for "a-b" the start "a-b-" is cut from "a-b-c", which leaves "c".
// With no own id the first piece is taken.
test.each([
  ['dm-u1-u2', 'u1', 'u2'],
  ['dm-u1-u2', 'u2', 'u1'],
  ['dm-a-b-c', 'a-b', 'c'],
  ['dm-c-a-b', 'a-b', 'c'],
  ['dm-u1-u2', undefined, 'u1'],
  ['dm-u2', 'u1', 'u2'],
  ['dm-u1', 'u1', ''],
  ['dm-chat', 'u1', ''],
  ['gdm-1-abcd', 'u1', ''],
  ['ch_u1-u2', 'u1', ''],
])('the other person of %s for %s is "%s"', (channelId, ownId, peer) => expect(peerOfDm(channelId, ownId)).toBe(peer))
