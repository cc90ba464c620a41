/*
 * Pins down the edges of the identity helpers: what a suggested username keeps, when a username
 * may change again, and how much a mask shows.
 */
import { expect, test } from 'vitest'
import { maskEmail, maskPhone, mayChangeUsername, usernameFrom } from './identity'

test.each([
  ['Ayu.Lestari+kerja@contoh.id', 'ayu_lestari_kerja'],
  ['..+@contoh.id', ''],
  ['', ''],
  [`${'a'.repeat(40)}@contoh.id`, 'a'.repeat(32)],
])('somebody with the address %s and no username goes by "%s"', (email, username) => expect(usernameFrom(email)).toBe(username))

test('a username rests for 14 days after a change', () => {
  const now = Date.parse('2026-03-20T12:00:00Z')
  // Fourteen days after this change is one second past now; the next case ends exactly now and is
  // allowed.
  expect(mayChangeUsername('2026-03-06T12:00:01Z', now)).toBe(false)
  expect(mayChangeUsername('2026-03-06T12:00:00Z', now)).toBe(true)
  // A missing or unreadable date doesn't block a change.
  expect([mayChangeUsername(undefined, now), mayChangeUsername('kemarin', now)]).toEqual([true, true])
})

test('an address and a number show only enough to be known by', () => {
  expect(['nadia@contoh.id', 'n@contoh.id', 'nadia', ''].map(maskEmail)).toEqual([
    'na••••••••••@contoh.id',
    'n••••••••••@contoh.id',
    'nadia',
    '',
  ])
  expect(['1234', '12345'].map(maskPhone)).toEqual(['1234', '••••••••••••2345'])
})
