/*
 * Checks the device choices and the level meter as plain functions, without rendering. The tables
 * give input and expected result side by side.
 */
import { expect, test } from 'vitest'
import { deviceOptions, shownDevice } from './deviceOptions'
import { litSegments, segmentColor, segments } from './levelSegments'

const names = { standard: 'Standard', unnamed: (place: number, id: string) => `Mic ${place} (${id})` }
const device = (deviceId: string, label = '') => ({ deviceId, label })

test.each([
  ['before the browser has answered', [], ['default: Standard']],
  ['without permission', [device('')], ['default: Standard']],
  ['a browser that lists its default', [device('default', 'Headset'), device('a', 'Headset')], ['default: Standard', 'a: Headset']],
  ['one that does not', [device('3f9a27', 'HD'), device('3f9a2b81')], ['default: Standard', '3f9a27: HD', '3f9a2b81: Mic 2 (3f9a2)']],
])('devices to choose from: %s', (_, devices, shown) => {
  // In the last row the second device has no label, so its place, 2, and the first five characters
  // of its id make up the name.
  const options = deviceOptions(devices, names)
  expect(options.map(({ value, label }) => `${value}: ${label}`)).toEqual(shown)
  expect(shownDevice('unplugged', options)).toBe('default')
})

test.each([
  [0, 1],
  [50, 25],
  [100, 48],
])('a level of %i lights %i segments', (level, lit) => {
  // Level 50 lights places 0 to 24, as 24 / 48 is exactly 50 percent: 25 segments.
  expect(litSegments(level)).toBe(lit)
})

test('the meter goes from green over amber to red', () => {
  const colors = segments.map(segmentColor)
  // Places 0 to 24, 25 to 36 and 37 to 47.
  expect(['bg-ok', 'bg-warn', 'bg-danger'].map((color) => colors.filter((one) => one === color).length)).toEqual([25, 12, 11])
})
