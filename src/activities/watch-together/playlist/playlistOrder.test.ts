/*
 * Checks the playlist's ordering with one-letter ids, so that a whole list reads as a word.
 */
import { expect, test } from 'vitest'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { following, moved, movedNext } from './playlistOrder'

const list = (ids: string) => [...ids].map((id) => ({ id }) as WatchTogetherVideo)
const ids = (playlist: WatchTogetherVideo[]) => playlist.map(({ id }) => id).join('')

// In the first row A leaves its place and lands right behind the playing B. When the active video
// isn't listed, the entry comes second.
test.each([
  ['ABCD', 0, 'B', 'BACD'],
  ['ABCD', 3, 'B', 'ABDC'],
  ['ABCD', 2, 'B', 'ABCD'],
  ['ABCD', 1, 'B', 'ABCD'],
  ['ABC', 0, 'X', 'BAC'],
])('in %s, entry %i after %s gives %s', (playlist, from, active, expected) => {
  expect(ids(movedNext(list(playlist), from, active))).toBe(expected)
})

test('a dragged entry lands where it was dropped', () => {
  expect(ids(moved(list('ABCD'), 0, 2))).toBe('BCAD')
  expect(ids(moved(list('ABCD'), 3, 0))).toBe('DABC')
})

// After the last entry nothing follows; an unlisted video is followed by the first.
test.each([
  ['ABC', 'A', 'B'],
  ['ABC', 'C', undefined],
  ['ABC', 'X', 'A'],
  ['', 'A', undefined],
])('after %s, %s is followed by %s', (playlist, active, next) => {
  expect(following(list(playlist), active)?.id).toBe(next)
})
