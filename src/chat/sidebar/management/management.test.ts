/*
 * Runs the category, settings and marks hooks together on one shared channel list, against a fake
 * service that records what is sent. openList renders them and gives back readers for the names,
 * the channels and the changing requests. The tests then act through the handlers and compare
 * three things: what the list shows, what went to the service, and what a refusal or silence
 * leaves behind.
 */
import { act, renderHook } from '@testing-library/react'
import { type FormEvent, useState } from 'react'
import { beforeEach, expect, test } from 'vitest'
import type { Channel } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { untold, withUnread } from '@/core/unread'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { translatorFor } from '@/ui/translation/translate'
import { useCategories } from '../categories/useCategories'
import { useChannelMarks } from './useChannelMarks'
import { useChannelSettings } from './useChannelSettings'

const t = translatorFor('id')
/**
 * The submit handler gets an event with nothing but preventDefault, so it must not rely on any
 * other part of one.
 */
const submitted = { preventDefault() {} } as FormEvent
const gaming = { categoryId: 'cat_1', categoryName: 'GAMING' }
const channel = (id: string, more: Partial<Channel> = {}): Channel => ({ id, name: id, colonyId: 'hub_1', type: 'text', ...more })

/**
 * The channels live in real state, so a change made by one hook is seen by the others on the next
 * render, which fixed input would not show.
 */
function useList(first: Channel[]) {
  const [channels, setChannels] = useState(first)
  const input = { activeColonyId: 'hub_1', channels, setChannels, t }
  return { channels, ...useCategories(input), ...useChannelSettings(input), ...useChannelMarks(input) }
}

/**
 * The replies of a test are spread last and may therefore replace the default answer for
 * categories.
 */
function openList(first: Channel[], replies: Parameters<typeof fakeService>[0]) {
  const { sent } = fakeService({ 'GET /v1/colony/categories': [{ id: 'cat_1', colonyId: 'hub_1', name: 'GAMING' }], ...replies })
  const { result } = renderHook(() => useList(first), { wrapper: I18nProvider })
  return {
    list: result,
    // These read result.current at the time of the call. Values taken out beforehand would stay
    // those of an older render.
    names: () => result.current.categories.map(({ name }) => name),
    channelOf: (id: string) => result.current.channels.find((one) => one.id === id),
    // Reading requests are left out and the common path is cut off, so a test compares just the
    // changes, in the order they were sent.
    changes: () =>
      sent.filter(({ request }) => !request.startsWith('GET')).map(({ request, body }) => [request.replace('/v1/colony', ''), body]),
  }
}

beforeEach(() => signIn())

test('a category is there with its first channel; renamed and deleted, it takes its channels along', async () => {
  const { list, names, channelOf } = openList([channel('a', gaming), channel('b', { type: 'voice' })], { '*': {} })
  // Checked right after the first render, without waiting for the categories from the service:
  // GAMING is already known from channel a.
  expect(names()).toEqual(['TEXT CHANNELS', 'VOICE CHANNELS', 'GAMING'])

  // The spaces and small letters are deliberate: the name is expected trimmed and in capitals, in
  // the category and on its channel alike.
  await act(() => list.current.handleUpdateCategory('cat_1', ' permainan '))
  expect(names().at(-1)).toBe('PERMAINAN')
  expect(channelOf('a')).toMatchObject({ categoryId: 'cat_1', categoryName: 'PERMAINAN' })

  // The channel itself outlives its category and merely loses its place in it.
  await act(() => list.current.handleDeleteCategory('cat_1'))
  expect(names()).toEqual(['TEXT CHANNELS', 'VOICE CHANNELS'])
  expect(channelOf('a')).toMatchObject({ categoryId: null, categoryName: null })
})

test('a refused category leaves the dialog open with what was typed', async () => {
  const { list, names } = openList([], { 'POST /v1/colony/categories': refuse(403, 'Tidak boleh.') })
  act(() => {
    list.current.openCreateCategory()
    list.current.setNewCategoryName('musik')
  })
  // The submit needs an act of its own, since list.current offers a handler that knows the typed
  // name only after the render that follows the typing.
  await act(() => list.current.handleCreateCategorySubmit(submitted))
  const { isCreateCategoryOpen, newCategoryName, newCategoryError } = list.current
  expect([isCreateCategoryOpen, newCategoryName, newCategoryError]).toEqual([true, 'musik', 'Tidak boleh.'])
  expect(names()).not.toContain('MUSIK')
})

test('a moved channel tells the service where it is; "no category" travels as null; a move that was refused or not heard is undone', async () => {
  const { list, channelOf, changes } = openList([channel('a', gaming), channel('b', gaming)], {
    'PUT /v1/colony/channels/a': (body: object) => ({ ...channel('a'), ...body }),
    'PUT /v1/colony/channels/b': refuse(403),
  })
  // Leaving out the category moves the channel out of all of them; both fields must then be sent
  // as null.
  await act(() => list.current.handleMoveChannelCategory('a'))
  expect(channelOf('a')).toMatchObject({ categoryId: null, categoryName: null })
  expect(changes()).toEqual([['PUT /channels/a', { categoryId: null, categoryName: null }]])

  // Channel b starts in GAMING, and its move out is tried twice: once refused, once unanswered.
  // The answer is passed through so that both failures can be told apart.
  const moveBack = () => act(() => list.current.handleMoveChannelCategory('b'))
  expect(isRefused(await moveBack())).toBe(true)
  fakeService() // nobody answers, and nothing would send it later
  expect(await moveBack()).toMatchObject({ success: false, isUnanswered: true })
  // After both failures the channel has its former id and name of the category again.
  expect(channelOf('b')).toMatchObject(gaming)
})

test('settings change what they name and nothing else', async () => {
  const { list, channelOf, changes } = openList([channel('a', { ...gaming, userLimit: 5 })], {
    'PUT /v1/colony/channels/a': (body: object) => ({ ...channel('a'), ...body }),
  })
  // No categoryId is named here, so the body must not mention a category at all.
  await act(() => list.current.handleUpdateChannelSettings('a', { isPrivate: true, permissionOverwrites: [] }))
  // Here the key is present without a value, which has to become null for the id and the name.
  await act(() => list.current.handleUpdateChannelSettings('a', { bitrate: 96_000, categoryId: undefined }))
  expect(changes().map(([, body]) => body)).toEqual([
    { isPrivate: true, permissionOverwrites: [] },
    { bitrate: 96_000, categoryId: null, categoryName: null },
  ])
  // The limit of 5 was never sent and must survive both changes.
  expect(channelOf('a')).toMatchObject({ name: 'a', isPrivate: true, userLimit: 5, bitrate: 96_000, categoryId: null })

  fakeService({ '*': refuse(403, 'Tidak boleh.') })
  expect(await act(() => list.current.handleUpdateChannelSettings('a', { bitrate: 8000 }))).toMatchObject({ message: 'Tidak boleh.' })
  // Settings show after the service has agreed, so the refused 8000 never replaces 96,000.
  expect(channelOf('a')?.bitrate).toBe(96_000)
})

test('what is marked as read or muted shows at once and is told to the service', async () => {
  const { list, channelOf, changes } = openList([channel('a', { unreadCount: 3 }), channel('b')], {
    'PUT /v1/colony/channels/b/notifications': (body: object) => ({ channelId: 'b', ...body }),
    'PUT /v1/colony/channels/c/notifications': refuse(403, 'Tidak boleh.'),
  })
  // Channel b has no unread messages, so nothing is noted for it; that is why untold holds a alone
  // further down.
  await act(async () => list.current.handleMarkChannelsRead(['a', 'b']))
  await act(() => list.current.handleMuteChannels(['b'], true, '1h'))
  // The channel passed in still says 3 unread; the 0 comes from what was noted as seen, not from
  // the list.
  expect(withUnread([channel('a', { unreadCount: 3 })])).toMatchObject([{ unreadCount: 0 }])
  expect(Object.keys(untold.read())).toEqual(['a'])
  expect(channelOf('b')?.isMuted).toBe(true)
  // Marking as read has sent no change of its own up to here; it waits in untold.
  expect(changes().map(([request]) => request)).toEqual(['PUT /channels/b/notifications'])
  // One refusal among several channels is the answer for the whole call, though b was accepted.
  expect(await act(() => list.current.handleMuteChannels(['b', 'c'], true, '1h'))).toMatchObject({ message: 'Tidak boleh.' })
})
