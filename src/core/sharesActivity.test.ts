/*
 * Checks the limit of 200 members from both sides, a colony's own choice overriding either scope,
 * and sharing when scope and choices are unusable.
 */
import { expect, test } from 'vitest'
import { sharesActivity } from './sharesActivity'

test.each([
  ['all', 500, {}, true],
  ['none', 1, {}, false],
  ['small', 200, {}, true],
  ['small', 201, {}, false],
  ['none', 500, { c1: true }, true],
  ['all', 5, { c1: false }, false],
  [undefined, 5, 'damaged', true],
])('with "%s", %i members and the choices %o', (scope, membersCount, colonies, isShared) =>
  expect(sharesActivity({ id: 'c1', membersCount }, { scope, colonies })).toBe(isShared),
)
