import { expect, test } from 'vitest'
import { readItem, writeItem } from '@/core/storage'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { carryChoices } from './carryChoices'

test('what was chosen for a colony before the service knew it holds under its lasting id', async () => {
  signIn()
  const folder = { id: 'f', name: 'Hobi', itemIds: ['hub_a', 'hub_made'], expanded: true }
  writeItem('quorvane_colony_folders', [folder])
  writeItem('quorvane_user_settings', { activitySharing: { colonies: { hub_a: true, hub_made: false } } })
  const { sent } = fakeService({ '*': {} })
  carryChoices('hub_made', 'hub_b')
  carryChoices('hub_other', 'hub_c')
  expect(readItem('quorvane_colony_folders')).toEqual([{ ...folder, itemIds: ['hub_a', 'hub_b'] }])
  await expect
    .poll(() => sent.filter(({ request }) => request.startsWith('PUT')))
    .toMatchObject([{ body: { activitySharing: { colonies: { hub_b: false } } } }])
})
