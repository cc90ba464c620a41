/*
 * Plans the same event four times through a stubbed `fetch` that fails twice and then answers. The
 * `clientId` in the request bodies shows whether a repeated wish is recognised as the same one.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { calendarApi } from './calendarApi'

// A stubbed `fetch` would otherwise stay in place for the tests that follow.
afterEach(() => vi.unstubAllGlobals())

test('an event that is planned again, because its answer was lost, keeps its id; the next one has its own', async () => {
  const ids: string[] = []
  const answers = [() => Promise.reject(new TypeError('Failed to fetch')), () => new Response('{"id": "ev')] // the line breaks before and in the answer
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    // The id is noted before the reply is chosen, so failed requests count too and `ids.length -
    // 1` is the index of the current one.
    ids.push(JSON.parse(body).clientId)
    return answers[ids.length - 1]?.() ?? Response.json({ id: `evt_${ids.length}` })
  })
  const event = {
    title: 'Rapat',
    type: 'meeting',
    startTime: '2030-01-01T10:00:00.000Z',
    colonyId: 'hub',
    hubName: 'Satu',
    status: 'scheduled',
  } as const
  for (const _ of answers) expect(await calendarApi.createCalendarEvent(event)).toMatchObject({ success: false })
  expect(await calendarApi.createCalendarEvent(event)).toMatchObject({ id: 'evt_3' })
  await calendarApi.createCalendarEvent(event)
  // Requests one to three share an id, since neither a broken line nor half a body is an answer.
  // The fourth follows the success of `evt_3` and is a new event.
  expect(ids).toEqual([ids[0], ids[0], ids[0], expect.not.stringMatching(`^${ids[0]}$`)])
})
