/*
 * Checks the general scope, the edge at 200 members, missing counts and the choice for a single
 * colony, in that order.
 */
import { expect, test } from 'vitest'
import type { Colony } from '@/core/records'
import { sharesActivity } from './sharesActivity'

/**
 * The cast allows a colony with just the fields that the decision reads.
 */
const colony = (membersCount?: number, onlineCount?: number) => ({ id: 'c1', name: 'Pendaki', membersCount, onlineCount }) as Colony

test.each([
  ['all', colony(500), {}, true],
  ['none', colony(1), {}, false],
  ['small', colony(200), {}, true],
  ['small', colony(201), {}, false],
  ['small', colony(0, 300), {}, false],
  ['small', colony(), {}, true],
  ['none', colony(500), { c1: true }, true],
  ['all', colony(5), { c1: false }, false],
] as const)('with "%s", %o and the choices %o', (scope, where, choices, isShared) =>
  expect(sharesActivity(where, scope, choices)).toBe(isShared),
)
