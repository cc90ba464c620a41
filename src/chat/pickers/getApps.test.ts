/*
 * Checks how `getApps` lays catalogue entries over the known activities, and what it returns
 * without any entries.
 */
import { expect, test } from 'vitest'
import { activityPickerApps } from '@/core/expressions/activityPickerApps'
import { fakeService } from '@/core/testing/fakeService'
import { getApps } from './getApps'

const path = 'GET /v1/community/activities/catalog'

test('what the service says of an activity counts, and the rest is known here', async () => {
  // 'chess' lacks a description and takes the known one; 'baru' is unknown here and falls back to
  // the general defaults.
  fakeService({ [path]: [{ id: 'chess', title: 'Catur Malam' }, { id: 'baru' }] })
  const known = activityPickerApps.find(({ id }) => id === 'chess')
  expect(await getApps()).toMatchObject([
    { id: 'chess', title: 'Catur Malam', description: known?.description },
    { id: 'baru', title: 'Community App', description: '' },
  ])
})

// One run sets no reply at all, the other an empty list. `toBe` asks for the very same array, not
// a copy.
test.each([[{}], [{ [path]: [] }]])('without a catalogue the known activities are offered', async (replies) => {
  fakeService(replies)
  expect(await getApps()).toBe(activityPickerApps)
})
