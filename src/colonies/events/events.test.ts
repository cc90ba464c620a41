/*
 * Tests the plain functions behind event planning: the preset start of a draft, what plan makes of
 * it, the time label and which events count as a colony's. Wherever a time is checked, the clock
 * is passed in as a fixed date, so the result doesn't depend on when the tests run.
 */
import { expect, test } from 'vitest'
import type { Channel } from '@/core/records'
import './texts'
import { translatorFor } from '@/ui/translation/translate'
import { eventTimeLabel, isEventOf } from './colonyEvents'
import { newDraft, plan } from './eventDraft'

const voice: Channel[] = [{ id: 'ch_v', name: 'Api Unggun', type: 'voice' }]
const en = translatorFor('en')

test('shortly before midnight the next full hour is tomorrow', () => {
  // Month 11 is December, as months count from 0. 23:20 plus an hour is 00:20 on 1 January, cut
  // back to 00:00.
  expect(newDraft(voice, new Date(2026, 11, 31, 23, 20))).toMatchObject({ date: '2027-01-01', time: '00:00', voiceChannelId: 'ch_v' })
})

test('a planned event starts as clocks here show it; without voice channels it takes place elsewhere', () => {
  const draft = { ...newDraft(voice, new Date(2026, 0, 5, 9, 59)), topic: ' Rapat ', description: ' ' }
  expect(plan(draft, voice)).toEqual({
    title: 'Rapat',
    description: undefined,
    type: 'meeting',
    startTime: '2026-01-05T10:00:00',
    channelId: 'ch_v',
    channelName: 'Api Unggun',
    status: 'scheduled',
  })
  // The order of the spreads matters: newDraft([]) replaces the place with external and clears the
  // location, so 'Taman' has to come after it.
  expect(plan({ ...draft, ...newDraft([]), location: 'Taman' }, [])).toMatchObject({ type: 'activity', channelName: 'Taman' })
})

test.each([
  ['2026-01-05T10:00:30', 'Starting in 0m'],
  ['2026-01-05T10:59:00', 'Starting in 59m'],
  ['2026-01-05T09:59:00', 'Today at 9:59 AM'],
  ['2026-01-05T12:00:00', 'Today at 12:00 PM'],
  ['2026-05-05T15:00:00', 'May 5, 2026 at 3:00 PM'],
])('%s reads "%s"', (startTime, label) => expect(eventTimeLabel({ startTime }, new Date(2026, 0, 5, 10), en)).toBe(label))

test('what others have planned in another time zone is soon, or over, when it is so here', () => {
  const at = (startTime: string) => eventTimeLabel({ startTime, timeZone: 'Asia/Jakarta' }, new Date('2026-01-05T10:00:00+09:00'), en)
  // 08:30 in Jakarta, at UTC+7, is 10:30 at +09:00: half an hour ahead, though the written hour is
  // earlier than 10:00.
  expect(at('2026-01-05T08:30:00')).toBe('Starting in 30m')
  // Day and hour depend on the zone of the machine that runs the test, so the pattern leaves them
  // open.
  expect(at('2026-06-05T20:00:00')).toMatch(/^Jun \d, 2026 at \d+:00 [AP]M \(?(8:00 PM )?WIB\)?$/)
})

test('an older event belongs to the colony that it names, and a task to none', () => {
  const colony = { id: 'hub_1', name: 'Pendaki' }
  expect(isEventOf({ type: 'meeting', colonyId: '', hubName: 'PENDAKI' }, colony)).toBe(true)
  // With a colonyId set, the ids alone decide, and the names aren't compared.
  expect(isEventOf({ type: 'meeting', colonyId: 'hub_2', hubName: '' }, { id: 'hub_1', name: '' })).toBe(false)
  expect(isEventOf({ type: 'task', colonyId: 'hub_1', hubName: 'Pendaki' }, colony)).toBe(false)
})
