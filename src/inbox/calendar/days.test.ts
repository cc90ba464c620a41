// @vitest-environment node
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { CalendarEvent } from '@/core/records'
import { localMoment, localStart, withPlannedHour } from '@/ui/eventStart'
import { translatorFor } from '@/ui/translation/translate'
import { calendarDays, stepMonth } from './calendarDays'
import { eventsFrom, eventsOfDay, listPlanned } from './plannedEvents'
import { proposedStart } from './proposedStart'

// Each test sets TZ for itself; without this the zone would leak into the tests after it.
afterEach(() => vi.unstubAllEnvs())

// The last one skips midnight itself when its summer begins, on 6 September 2026.
const zones = ['Asia/Jakarta', 'America/Los_Angeles', 'Pacific/Kiritimati', 'America/Santiago']

// Dates without an offset have to come out alike wherever the clock stands, so the same
// expectations run in each zone.
describe.each(zones)('in %s', (zone) => {
  beforeEach(() => vi.stubEnv('TZ', zone))

  // March 2026 begins on a Sunday, so six days lead it in: 6 + 31 = 37 days touch six weeks, or 42
  // cells. February 2027 begins on a Monday and fills exactly four.
  test.each([
    ['2026-03', '2026-02-23', '2026-04-05', 42],
    ['2026-09', '2026-08-31', '2026-10-04', 35],
    ['2026-12', '2026-11-30', '2027-01-03', 35],
    ['2027-02', '2027-02-01', '2027-02-28', 28],
    ['2028-02', '2028-01-31', '2028-03-05', 35],
  ])('the weeks of %s go from %s to %s', (month, first, last, count) => {
    const days = calendarDays(month).map(({ dateStr }) => dateStr)
    // The size of the set reveals a day that appears twice, which a change of the clocks could
    // cause if days were counted as 24 hours.
    expect([days[0], days.at(-1), days.length, new Set(days).size]).toEqual([first, last, count, count])
    // Days that fill up the first and last week must not be marked as belonging to the month.
    expect(
      calendarDays(month)
        .filter(({ isCurrentMonth }) => isCurrentMonth)
        .every(({ dateStr }) => dateStr.startsWith(month)),
    ).toBe(true)
  })

  test('a year has twelve months in either direction', () => {
    // The array just supplies twelve rounds; the month is carried along as the accumulator,
    // starting from 2026-01.
    const walk = (step: -1 | 1) => Array.from({ length: 12 }).reduce<string>((month) => stepMonth(month, step), '2026-01')
    expect([walk(1), walk(-1)]).toEqual(['2027-01', '2025-01'])
  })

  // On 8 March 2026 the clocks in Los Angeles jump from 02:00 to 03:00, so 02:30 does not exist
  // there. It still has to be read as written, which a detour through a Date would not give.
  test.each(['2026-12-19T23:30:00', '2026-03-31T00:00:00', '2026-03-08T02:30:00'])('%s stays at its written day and time', (text) => {
    expect(localMoment(text)).toEqual({ day: text.slice(0, 10), time: text.slice(11, 16) })
  })
})

// With a Z or an offset the text names a moment and is converted: 02:00 at +07:00 is 19:00 UTC on
// the day before, and thus 11:00 in Los Angeles.
test.each([
  ['Asia/Jakarta', '2026-12-24T19:00:00.000Z', '2026-12-25', '02:00'],
  ['America/Los_Angeles', '2026-12-24T07:59:00Z', '2026-12-23', '23:59'],
  ['America/Los_Angeles', '2026-12-25T02:00:00+07:00', '2026-12-24', '11:00'],
])('a clock in %s shows %s on %s at %s', (zone, text, day, time) => {
  vi.stubEnv('TZ', zone)
  expect(localMoment(text)).toEqual({ day, time })
})

/**
 * The text has no offset, so the zone beside it says whose 20:00 is meant.
 */
const planned = { startTime: '2026-12-25T20:00:00', timeZone: 'Asia/Jakarta' }
// The planned hour follows in brackets just where it differs from the reader's. A zone that does
// not exist leaves the time as written and without a name; a missing one is read as the reader's
// own.
test.each([
  ['Asia/Jakarta', planned, '2026-12-25', '20:00', '20:00 WIB'],
  ['Asia/Bangkok', planned, '2026-12-25', '20:00', '20:00 WIB'],
  ['Asia/Jayapura', planned, '2026-12-25', '22:00', '22:00 (20:00 WIB)'],
  ['America/Los_Angeles', { ...planned, startTime: '2026-12-25T08:00:00' }, '2026-12-24', '17:00', '17:00 (08:00 WIB)'],
  ['Asia/Jakarta', { startTime: '2026-07-01T21:30:00', timeZone: 'Europe/Berlin' }, '2026-07-02', '02:30', '02:30 (21:30 GMT+2)'],
  ['Asia/Jayapura', { ...planned, timeZone: 'Mars/Olympus' }, '2026-12-25', '20:00', '20:00'],
  ['Asia/Jakarta', { ...planned, timeZone: undefined }, '2026-12-25', '20:00', '20:00 WIB'],
])('somebody in %s reads %j on %s at %s', (zone, event, day, time, shown) => {
  vi.stubEnv('TZ', zone)
  expect(localStart(event)).toEqual({ day, time })
  // The time passed in is the reader's, already checked in the line above; the function adds the
  // name or the planned hour to it.
  expect(withPlannedHour(time, event, translatorFor('id'))).toBe(shown)
})

// For today the next full hour is offered: 14:20 gives 15:00, and 23:20 gives midnight of the
// following day. For another day it is 14:00, however late it is now.
test.each([
  ['2026-12-31', 13, '2026-12-31', '14:00'],
  ['2026-12-31', 14, '2026-12-31', '15:00'],
  ['2026-12-31', 23, '2027-01-01', '00:00'],
  ['2027-01-02', 23, '2027-01-02', '14:00'],
])('who plans something for %s on New Year’s Eve, after %i o’clock, is offered %s at %s', (chosen, hour, day, time) => {
  // Months count from zero here, so 11 is December.
  expect(proposedStart(chosen, new Date(2026, 11, 31, hour, 20))).toEqual({ day, time })
})

test('plans stand in the order of their time; activities only among all of them; what is over is not to come', () => {
  vi.stubEnv('TZ', 'Asia/Jakarta')
  const event = (title: string, type: CalendarEvent['type'], startTime: string): CalendarEvent => ({
    ...{ id: title, title, type, startTime },
    ...{ colonyId: 'c', hubName: 'C', status: 'scheduled', attendees: [] },
  })
  // Out of order on purpose. Seen from Jakarta, 01:00 in Jayapura is 23:00 on the 24th, and 19:00
  // UTC is 02:00 on the 25th. The oldest start lies within a day of the earliest moment a Date can
  // hold, where a careless shift between zones would leave the range.
  const events = [
    event('malam', 'meeting', '2026-12-25T21:00:00'),
    event('kemarin', 'task', '2026-12-24T23:59:00'),
    event('dini hari', 'task', '2026-12-24T19:00:00.000Z'),
    event('lari', 'activity', '2026-12-25T05:30:00'),
    { ...event('dari Papua', 'activity', '2026-12-25T01:00:00'), timeZone: 'Asia/Jayapura' },
    { ...event('awal zaman', 'activity', '-271821-04-21T00:00'), timeZone: 'Asia/Jakarta' },
  ]
  const titles = (list: CalendarEvent[]) => list.map(({ title }) => title)
  // Sorting by the written text would fail here: 2026-12-24T19:00 in UTC would come before 23:59
  // of the same date, although it is the later moment.
  expect(titles(listPlanned(events, 'all'))).toEqual(['awal zaman', 'dari Papua', 'kemarin', 'dini hari', 'lari', 'malam'])
  expect(titles(listPlanned(events, 'task'))).toEqual(['kemarin', 'dini hari'])
  // These two just pick out and keep the order they are given, so the sorting has to come from
  // listPlanned. The event from Jayapura is missing because it falls on the 24th in Jakarta.
  expect(titles(eventsOfDay(events, '2026-12-25'))).toEqual(['malam', 'dini hari', 'lari'])
  expect(titles(eventsFrom(events, '2026-12-25'))).toEqual(['malam', 'dini hari', 'lari'])
})
