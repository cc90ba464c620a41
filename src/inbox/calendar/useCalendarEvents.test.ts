/*
 * Runs the calendar hook against a faked service and checks the list that it shows. The tests
 * cover changes made during a load, a failed load, refused changes and events that name their
 * colony by another field. Replies are looked up by method and path, and a test may swap one
 * between two steps.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import type { CalendarEvent } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { announce } from '@/core/windowEvents'
import { useCalendarEvents } from './useCalendarEvents'

const list = 'GET /v1/community/calendar/events'
/**
 * The title repeats the id, so a list of titles tells which events are there.
 */
const event = (id: string, channelId?: string): CalendarEvent => ({
  ...{ id, title: id, type: 'meeting', startTime: '2026-12-25T20:00:00', channelId },
  ...{ colonyId: 'c', hubName: 'C', status: 'scheduled', attendees: [] },
})
/**
 * A new `look` is a new occasion for the hook and so starts another load. The translator hands
 * texts back as they are.
 */
const open = () => renderHook(({ look }) => useCalendarEvents(look, (text) => text), { initialProps: { look: 'pertama' } })
const shown = ({ current }: { current: ReturnType<typeof useCalendarEvents> }) => current.events.map(({ title }) => title)

beforeEach(() => signIn())

// The second load is held open while a channel goes and an event is made. Its late answer still
// has "api" and lacks "baru", yet the list must end as "baru", "rapat".
test('what happens while the list is on its way is not undone by it; a failed load leaves the list alone', async () => {
  const { replies } = fakeService({ [list]: [event('api', 'ch_api'), event('rapat')] })
  const { result, rerender } = open()
  await waitFor(() => expect(shown(result)).toEqual(['api', 'rapat']))

  // Does nothing until the held request puts its resolver here.
  let answer: (events: CalendarEvent[]) => void = () => {}
  replies[list] = () => new Promise((resolve) => (answer = resolve))
  replies['POST /v1/community/calendar/events'] = event('baru')
  rerender({ look: 'kedua' })
  await act(async () => announce('quorvane_channel_deleted', { channelId: 'ch_api' }))
  await act(async () => void (await result.current.handleCreateEvent(event(''))))
  await act(async () => answer([event('api', 'ch_api'), event('rapat')]))
  expect(shown(result)).toEqual(['baru', 'rapat'])

  // An object where a list is expected stands for the failed load.
  replies[list] = { message: 'Sebentar lagi.' }
  await act(async () => rerender({ look: 'ketiga' }))
  expect(shown(result)).toEqual(['baru', 'rapat'])
})

test('what the service refuses stays as it was, and the reason is told', async () => {
  const path = '/v1/community/calendar/events/rapat'
  fakeService({
    [list]: [event('rapat')],
    [`PUT ${path}`]: refuse(403, 'Bukan milikmu.'),
    [`DELETE ${path}`]: refuse(403, 'Bukan milikmu.'),
  })
  const { result } = open()
  await waitFor(() => expect(shown(result)).toEqual(['rapat']))
  await act(async () =>
    expect(await result.current.handleUpdateEvent('rapat', { title: 'lain' })).toMatchObject({ message: 'Bukan milikmu.' }),
  )
  // Deleting takes the event out before the service answers, so the check below also proves that a
  // refusal brings it back.
  await act(async () => expect(await result.current.handleDeleteEvent('rapat')).toMatchObject({ message: 'Bukan milikmu.' }))
  expect(shown(result)).toEqual(['rapat'])
})

test('an event that names its colony in another way leads there too', async () => {
  fakeService({ [list]: [{ ...event('rapat'), colonyId: undefined, hubId: 'dapur' }] })
  const { result } = open()
  await waitFor(() => expect(result.current.events).toMatchObject([{ colonyId: 'dapur' }]))
})
