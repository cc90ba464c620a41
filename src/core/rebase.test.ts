/*
 * Checks how rebase() carries the changes between a base and my version over to what stands now,
 * and how changedIn() picks out the fields that differ.
 */
import { expect, test } from 'vitest'
import { changedIn, rebase } from './rebase'

test.each<[what: string, base: unknown, mine: unknown, now: unknown, result: unknown]>([
  ['nothing of mine', { a: 1 }, { a: 1 }, { a: 2, b: 3 }, { a: 2, b: 3 }],
  ['different keys', { a: 1, b: 1 }, { a: 2, b: 1 }, { a: 1, b: 2 }, { a: 2, b: 2 }],
  ['the same key: the later one wins', { a: 1 }, { a: 2 }, { a: 3 }, { a: 2 }],
  ['a key that is new or gone', { a: 1 }, { b: 1 }, { a: 1, c: 1 }, { b: 1, c: 1 }],
  ['keys further in', { x: { a: 1, b: 1 } }, { x: { a: 2, b: 1 } }, { x: { a: 1, b: 2 } }, { x: { a: 2, b: 2 } }],
  ['the same record added on both sides', {}, { x: { a: ['1'], b: [] } }, { x: { a: ['1'], b: ['2'] } }, { x: { a: ['1'], b: ['2'] } }],
  ['the same record added where null stood', { x: null }, { x: { a: ['1'] } }, { x: { a: ['2'] } }, { x: { a: ['2', '1'] } }],
  ['a record added on one side where null stood', { x: null }, { x: { a: 1 } }, {}, { x: { a: 1 } }],
  ['a record that the other side has removed', { x: { a: 1 }, y: 1 }, { x: { a: 2 }, y: 2 }, {}, { y: 2 }],
  ['words added on both sides', ['a'], ['a', 'b'], ['a', 'c'], ['a', 'c', 'b']],
  ['the same word added on both sides', ['a'], ['a', 'b'], ['a', 'b'], ['a', 'b']],
  ['one removed, one added', ['a', 'b'], ['b'], ['a', 'b', 'c'], ['b', 'c']],
  ['another order, which only one side has changed', ['a', 'b'], ['b', 'a'], ['a', 'b'], ['b', 'a']],
  [
    'entries with an id',
    [{ id: 'r', t: 'a', n: 1 }, { id: 's' }],
    [{ id: 'r', t: 'b', n: 1 }, { id: 's' }],
    [{ id: 'r', t: 'a', n: 2 }],
    [{ id: 'r', t: 'b', n: 2 }],
  ],
])('%s', (_what, base, mine, now, result) => {
  expect(rebase(base, mine, now)).toEqual(result)
})

test('a form sends what was changed in it', () => {
  // The two tag lists are separate arrays with equal content, so they count as unchanged.
  expect(changedIn({ title: 'a', tags: ['x'] }, { title: 'b', tags: ['x'] })).toEqual({ title: 'b' })
})
