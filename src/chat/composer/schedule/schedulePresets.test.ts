/*
 * Checks the presets from three neighbouring days, so late in the evening that leftover minutes or
 * a wrong day would show.
 */
import { expect, test } from 'vitest'
import { localDateTime } from '../../sending/localDateTime'
import { momentOf, schedulePresets } from './schedulePresets'

/**
 * Month 0 is January. The dates are in local time, like the texts they are compared with.
 */
const [sunday, monday, tuesday] = [4, 5, 6].map((day) => new Date(2026, 0, day, 23, 40))

test.each([
  ['Sunday', sunday, ['2026-01-05T09:00', '2026-01-05T13:00', '2026-01-05T09:00']],
  ['Monday', monday, ['2026-01-06T09:00', '2026-01-06T13:00', '2026-01-12T09:00']],
  ['Tuesday', tuesday, ['2026-01-07T09:00', '2026-01-07T13:00', '2026-01-12T09:00']],
])('on a late %s the presets mean these times on the clocks here', (_, now, times) => {
  expect(schedulePresets.map((preset) => localDateTime(momentOf(preset, now)))).toEqual(times)
})
