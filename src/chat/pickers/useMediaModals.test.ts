/*
 * Checks that a failed reload leaves the emoji already loaded in place.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { fakeService } from '@/core/testing/fakeService'
import { useMediaModals } from './useMediaModals'

const path = 'GET /v1/colony/colonies/hub_kebun'

test('a colony’s emoji stay in the picker when it opens without a connection', async () => {
  fakeService({ [`${path}/emojis`]: [{ id: 'e1', name: 'daun', code: ':daun:', url: '🌿' }], [`${path}/stickers`]: [] })
  const { result } = renderHook(() => useMediaModals({ activeColony: { id: 'hub_kebun', name: 'Kebun' } }))
  // The first load must have arrived, or there would be nothing to keep.
  await waitFor(() => expect(result.current.serverDbEmojis).toHaveLength(1))
  // No path has a reply from here on. Opening changes the load key from 'hub_kebun false' to
  // 'hub_kebun true', which starts the second read.
  fakeService({})
  await act(async () => result.current.setIsMediaPickerOpen(true))
  expect(result.current.serverDbEmojis).toMatchObject([{ name: 'daun' }])
})
