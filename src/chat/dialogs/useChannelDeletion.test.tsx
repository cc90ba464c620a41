/*
 * Checks that a late answer to a deletion doesn't move a reader who has already opened another
 * channel.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import type { ChannelModalsInput } from './ChannelModalsInput'
import { useChannelDeletion } from './useChannelDeletion'

test('whoever has gone to another channel before the deletion is answered stays there', async () => {
  signIn()
  fakeService({ 'DELETE /v1/colony/channels/ch_1': { success: true } })
  let activeId = 'ch_1'
  const input: ChannelModalsInput = {
    activeColonyId: 'hub_1',
    channels: [],
    setChannels: () => {},
    // Accepts a plain id or an updater, as a state setter does; the updater gets the id that is
    // active at that moment.
    showChannel: (next) => {
      activeId = typeof next === 'function' ? next(activeId) : next
    },
    t: (text) => text,
  }
  const { result } = renderHook(() => useChannelDeletion(input), { wrapper: I18nProvider })
  act(() => result.current.handleOpenDeleteChannel({ id: 'ch_1', name: 'umum' }))
  await act(async () => {
    // Not awaited yet, so that the switch to 'ch_2' falls between the request and its answer.
    const deleted = result.current.handleDeleteChannelConfirm()
    activeId = 'ch_2'
    await deleted
  })
  expect(activeId).toBe('ch_2')
})
