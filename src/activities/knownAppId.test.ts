/*
 * Checks aliases, built-in, installed and listed ids, and that unknown or empty ones give
 * undefined.
 */
import { expect, test } from 'vitest'
import type { Colony } from '@/core/records'
import { knownAppId } from './knownAppId'

/**
 * The second colony has no `installedApps`, so the lookup must cope with the missing list.
 */
const colonies = [{ id: 'hub_1', installedApps: [{ id: 'cuaca' }] }, { id: 'hub_2' }] as unknown as Colony[]

test.each([
  ['chess', 'chess'],
  ['quorvane-chess', 'chess'],
  ['flow', 'quorvane-flow'],
  ['farm-merge', 'farm-merge'],
  ['cuaca', 'cuaca'],
  ['kuis', 'kuis'],
  ['youtube-watch', undefined],
  ['', undefined],
])('"%s" means %s', (asked, appId) => expect(knownAppId(asked, colonies, ['kuis'])).toBe(appId))
