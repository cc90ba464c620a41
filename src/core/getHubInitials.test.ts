/*
 * Checks the initials of colony names, by words, by capitals and for blank names.
 */
import { expect, test } from 'vitest'
import { getHubInitials } from './getHubInitials'

// `iPhone` has a single capitalised piece, so its first letter counts.
test.each([
  ['my colony', 'mc'],
  ['Game Night Crew Extra', 'GNC'],
  ['gaming_hub-one', 'gho'],
  ['DevTeam', 'DT'],
  ['ABC', 'ABC'],
  ['iPhone', 'i'],
  ['DM', 'DM'],
  ['   ', 'C'],
  [undefined, 'C'],
])('%s shows %s', (name, initials) => expect(getHubInitials(name)).toBe(initials))
