/*
 * Checks that saving a rename sends the name alone and takes over a topic changed elsewhere in the
 * meantime.
 */
import { act, renderHook } from '@testing-library/react'
import type { FormEvent } from 'react'
import { expect, test } from 'vitest'
import type { Channel } from '@/core/records'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { useChannelEdit } from './useChannelEdit'

test('a channel that is renamed keeps the topic that somebody else has written meanwhile', async () => {
  signIn()
  // The form opens with this stale copy, whose topic is 'Lama', while list and service already
  // have 'Baru'.
  const opened: Channel = { id: 'ch_1', colonyId: 'hub_1', name: 'umum', type: 'text', description: 'Lama' }
  const now = { ...opened, description: 'Baru' }
  // Answers with the current channel plus whatever was sent. Had the form sent its old topic
  // along, 'Baru' would be overwritten and both expectations below would fail.
  const { sent } = fakeService({ 'PUT /v1/colony/channels/ch_1': (changes: object) => ({ ...now, ...changes }) })
  let channels = [now]
  const setChannels = (change: (latest: Channel[]) => Channel[]) => {
    channels = change(channels) as typeof channels
  }
  const input = { setChannels, t: (text: string) => text } as unknown as Parameters<typeof useChannelEdit>[0]
  const { result } = renderHook(() => useChannelEdit(input), { wrapper: I18nProvider })
  act(() => result.current.handleOpenEditChannel(opened))
  act(() => result.current.setEditChannelName('taman'))
  await act(() => result.current.handleEditChannelSubmit({ preventDefault() {} } as FormEvent))
  expect(sent.at(-1)?.body).toEqual({ name: 'taman' })
  expect(channels).toMatchObject([{ name: 'taman', description: 'Baru' }])
})
