/*
 * Checks that carryChoices moves the choices made under a colony's first id to its lasting one, by
 * looking at what is sent to the service.
 */
import { expect, test } from 'vitest'
import { writeItem } from '@/core/storage'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { carryChoices } from './carryChoices'

test('what was chosen for a colony before the service knew it holds under its lasting id', async () => {
  signIn()
  const folder = { id: 'f', name: 'Hobi', itemIds: ['hub_a', 'hub_made'], expanded: true }
  // hub_made is set to false on purpose: a refusal to share has to be carried over as well, and a
  // mere test for truth would lose it.
  writeItem('quorvane_user_settings', {
    activitySharing: { colonies: { hub_a: true, hub_made: false } },
    rail: { colonies: [folder] },
  })
  const { sent } = fakeService({ '*': {} })
  carryChoices('hub_made', 'hub_b')
  // This colony is in no folder and has no sharing choice, so it must send nothing; a third PUT
  // would break the match, which compares the array's length.
  carryChoices('hub_other', 'hub_c')
  // carryChoices doesn't wait for its requests, hence the polling.
  await expect
    .poll(() => sent.filter(({ request }) => request.startsWith('PUT')))
    .toMatchObject([
      { body: { rail: { colonies: [{ ...folder, itemIds: ['hub_a', 'hub_b'] }] } } },
      { body: { activitySharing: { colonies: { hub_b: false } } } },
    ])
})
