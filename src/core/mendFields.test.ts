/*
 * Holds `mendFields` to its promises: sound values keep their identity, a wrong type becomes the
 * empty value of its field, and unlisted fields stay untouched. The last test reads the record
 * sources as text, because a record missing from the list can't be noticed by the types.
 */
import { expect, test } from 'vitest'
import { mendFields } from './mendFields'

const message = {
  id: 'm1',
  content: 'Halo',
  senderAvatar: null,
  attachments: [{ type: 'image', url: '/a.png', name: 'a' }],
  poll: { question: 'Kapan?', answers: [{ id: 1, text: 'Besok', votes: ['u1'] }] },
  reactions: { '👍': ['u1'] },
  replyTo: null,
}

test('a sound record stays as it is', () => {
  // Taken before the mending, which works in place: a list that was replaced would then show as
  // another object.
  const { attachments, reactions } = message
  const mended = mendFields([message])
  expect(mended).toEqual([structuredClone(message)])
  expect(mended[0]).toBe(message)
  expect(mended[0]?.attachments).toBe(attachments)
  expect(mended[0]?.reactions).toBe(reactions)
})

// A count goes through `Number`, so '0.5' becomes 0.5 and an object becomes 0. In lists a null
// entry is dropped, while a record stays and is mended inside.
test.each([
  ['a name', { name: {} }, { name: '' }],
  ['a picture', { avatar: 7 }, { avatar: null }],
  ['a count', { unreadCount: {}, volume: '0.5' }, { unreadCount: 0, volume: 0.5 }],
  ['the people of a group', { dmUserIds: {} }, { dmUserIds: [] }],
  ['one of them', { dmUserIds: ['u1', null, 7] }, { dmUserIds: ['u1'] }],
  ['attachments', { attachments: [null, { name: [] }] }, { attachments: [{ name: '' }] }],
  ['a poll', { poll: { answers: 'x' }, pollData: 7 }, { poll: { answers: [] }, pollData: null }],
  ['an answer without votes', { poll: { answers: [{ id: 1 }] } }, { poll: { answers: [{ id: 1, votes: [] }] } }],
  ['reactions', { reactions: { '👍': {} } }, { reactions: { '👍': [] } }],
  ['an answered message', { replyTo: {} }, { replyTo: null }],
])('%s of a wrong type becomes an empty one', (_what, record, mended) => {
  expect(mendFields({ id: 'x', ...record })).toEqual({ id: 'x', ...mended })
})

test('what means something else elsewhere, and what nobody lists, is left alone', () => {
  // Mending goes down only through fields of the table, so the wrong `name` inside `toolCalls` and
  // `widgets` is never reached.
  const record = { id: 'x', permissions: { requireCaptcha: true }, toolCalls: [{ name: {} }], widgets: { name: {} } }
  expect(mendFields(structuredClone(record))).toEqual(record)
})

/** The types see only the records of this list: one that is missing there would be mended by the fields of others. */
test('every record is checked against the table of fields', () => {
  const { './records/AnyRecord.ts': list = '', ...areas } = import.meta.glob<string>('./records/*.ts', {
    query: '?raw',
    import: 'default',
    eager: true,
  })
  // Finds types with a body of fields; a plain union of texts doesn't match and needs no entry.
  const named = (text: string) => Array.from(text.matchAll(/^export type (\w+) = (?:\{|Known<|Omit<|Partial<)/gm), ([, name]) => name)
  const records = Object.values(areas).flatMap(named)
  // Guards the pattern: if it found nothing, the list of missing records would be empty and the
  // test would pass.
  expect(records).toContain('Quest')
  // The line break ends the name, so `Quest` isn't taken as listed because a longer name begins
  // with it.
  const missing = records.filter((name) => !list.includes(`| Records.${name}\n`))
  expect(missing, 'add these to records/AnyRecord.ts').toEqual([])
})
