/*
 * Joins two versions of a board and expects own elements first, then those newer in the other tab;
 * an erased one stays in the list, marked `isDeleted`.
 */
import { expect, test } from 'vitest'
import { joinBoards } from './keptBoards'

test('a tab keeps what another one has drawn, and brings nothing back that was erased there', () => {
  const own = [
    { id: 'mine', version: 1 },
    { id: 'moved here', version: 3 },
    { id: 'erased there', version: 1 },
  ]
  const theirs = [
    { id: 'theirs', version: 1 },
    { id: 'moved here', version: 2 },
    { id: 'erased there', version: 2, isDeleted: true },
  ]
  expect(joinBoards(own, theirs)).toEqual([own[0], own[1], theirs[0], theirs[2]])
})
