/*
 * Covers the rules of writing that need no browser: which action a key means, where a mention
 * begins and ends, what a pick makes of the text, and whom a query suggests. In the mention tests
 * a "|" in the text marks the caret and is taken out before the call.
 */
import { expect, test } from 'vitest'
import { keyAction } from './composerKeys'
import { buildMentionSuggestions } from './mentions/buildMentionSuggestions'
import { findMentionQuery, insertMention, startMention } from './mentions/mentionText'

const plain = { hasMentions: false, isCommand: false }
const mentioning = { hasMentions: true, isCommand: false }
const commanding = { hasMentions: false, isCommand: true }

// The menus change what a key means: Enter sends even with a command but picks while mentions are
// listed, and Tab does nothing special for commands. With both menus open the mentions come first.
test.each([
  ['Enter', plain, 'send'],
  ['Enter', commanding, 'send'],
  ['Enter', mentioning, 'pickMention'],
  ['Tab', mentioning, 'pickMention'],
  ['Tab', commanding, undefined],
  ['ArrowDown', { hasMentions: true, isCommand: true }, 'nextMention'],
  ['ArrowDown', commanding, 'nextCommand'],
  ['ArrowUp', plain, undefined],
  ['Escape', commanding, 'closeCommands'],
  ['a', mentioning, undefined],
])('%s with %j means %s', (key, menus, action) => {
  expect(keyAction({ key, shiftKey: false, isComposing: false }, menus)).toBe(action)
})

// While an input method is composing, Enter belongs to it and must neither send nor pick.
test('Shift+Enter breaks the line, and an input method keeps its keys', () => {
  for (const menus of [plain, mentioning, commanding]) {
    expect(keyAction({ key: 'Enter', shiftKey: true, isComposing: false }, menus)).toBeUndefined()
    expect(keyAction({ key: 'Enter', shiftKey: false, isComposing: true }, menus)).toBeUndefined()
  }
})

// The caret stands at the "|".
test.each([
  ['@|', ''],
  ['halo @na|dia', 'na'],
  ['halo\n@tovik ag|', 'tovik ag'],
  ['surel ayu@na|', undefined],
  ['@nadia.p|', undefined],
  [`@${'a'.repeat(30)}|`, 'a'.repeat(30)],
  [`@${'a'.repeat(31)}|`, undefined],
])('in "%s" the mention is "%s"', (marked, query) => {
  expect(findMentionQuery(marked.replace('|', ''), marked.indexOf('|'))?.query).toBe(query)
})

test.each([
  ['halo\t@na|d jadi?', 'halo\t@nadia_p |d jadi?'],
  ['halo|', 'halo @nadia_p |'],
  ['|', '@nadia_p |'],
])('a pick turns "%s" into "%s"', (before, after) => {
  const { text, caret } = insertMention(before.replace('|', ''), before.indexOf('|'), '@nadia_p')
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`).toBe(after)
})

// A blank is added only where the text has none at its end, and an empty text gets none.
test('a mention begins apart from the text', () => {
  expect(['', 'halo', 'halo '].map(startMention)).toEqual(['@', 'halo @', 'halo @'])
})

// The members differ in what they can be called by: a username, the part of an address before the
// "@", or else the name in small letters without blanks.
test('people, everybody where one may, and roles are suggested in this order, by name or by how they are called', () => {
  const members = [
    { id: '1', name: 'Nadia Prameswari', username: 'nadia_p' },
    { id: '2', name: 'Kirana Dewi', email: 'kira.d@q.test' },
    { id: '3', name: 'Oren Si Kucing' },
  ]
  const labels = (query: string, mayCallEverybody = true) =>
    buildMentionSuggestions(query, members, [{ id: 'r', name: 'Medis', color: '' }], mayCallEverybody).map(({ value }) => value)
  expect(labels('')).toEqual(['@tovik', '@nadia_p', '@kira.d', '@orensikucing', '@everyone', '@here', '@Medis'])
  expect(labels('', false)).toEqual(['@tovik', '@nadia_p', '@kira.d', '@orensikucing', '@Medis'])
  // A blank at the end of the query doesn't spoil the match.
  expect(labels('tovik agent ')).toEqual(['@tovik'])
  // "me" is found inside "Prameswari" as well as at the start of "Medis", whatever the case.
  expect(labels('me')).toEqual(['@nadia_p', '@Medis'])
})
