import { afterEach, expect, test, vi } from 'vitest'
import { calendarApi } from './calendarApi'

afterEach(() => vi.unstubAllGlobals())

test('an event that is planned again, because its answer was lost, keeps its id; the next one has its own', async () => {
  const ids: string[] = []
  let isDown = true
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    ids.push(JSON.parse(body).clientId)
    if (isDown) throw new TypeError('Failed to fetch')
    return Response.json({ id: `evt_${ids.length}` })
  })
  const event = {
    title: 'Rapat',
    type: 'meeting',
    startTime: '2030-01-01T10:00:00.000Z',
    colonyId: 'hub',
    hubName: 'Satu',
    status: 'scheduled',
  } as const
  expect(await calendarApi.createCalendarEvent(event)).toMatchObject({ success: false })
  isDown = false
  expect(await calendarApi.createCalendarEvent(event)).toMatchObject({ id: 'evt_2' })
  await calendarApi.createCalendarEvent(event)
  expect(ids[1]).toBe(ids[0])
  expect(ids[2]).not.toBe(ids[0])
})
