/*
 * Checks the colour conversions, the reading of stored themes and the picker as somebody would use
 * it. The first two call plain functions; the picker is rendered with a small parent that holds
 * its colour.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, expect, test } from 'vitest'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { hexToHsv, hsvToHex, hsvToRgb } from './colors'
import { customTheme, themeColors, themeGround } from './profileTheme'
import { ThemeColorPicker } from './ThemeColorPicker'

// Unmounts what a test has rendered, so that the next one finds an empty document.
afterEach(cleanup)

// The rows cover the three pure channels, both ends of grey, a hue that rounds up to 360, and text
// that can't be read, which gives the fixed stand-by colour.
test.each([
  ['#ff0000', [0, 1, 1]],
  ['#00ff00', [120, 1, 1]],
  ['#0000ff', [240, 1, 1]],
  ['#000000', [0, 0, 0]],
  ['#ffffff', [0, 0, 1]],
  ['#ff0001', [360, 1, 1]],
  ['#zzzzzz', [240, 0.7, 0.7]],
  ['', [240, 0.7, 0.7]],
])('%s is %j', (color, hsv) => expect(hexToHsv(color)).toEqual(hsv))

test('colours go there and back', () => {
  expect(hexToHsv('#abc')).toEqual(hexToHsv('#aabbcc'))
  // Rounding may shift a channel slightly, so only the # and the first three digits are compared:
  // all of red and the upper digit of green.
  for (const color of ['#3b37af', '#ad3e3a', '#050a0f', '#fee75c']) expect(hsvToHex(hexToHsv(color)).slice(0, 4)).toBe(color.slice(0, 4))
  expect(hsvToRgb(360, 1, 1)).toEqual([255, 0, 0])
  // Without saturation the hue has no effect, and 127.5 is rounded up to 128.
  expect(hsvToRgb(77, 0, 0.5)).toEqual([128, 128, 128])
})

// Each colour falls back by itself: a missing or unreadable accent becomes the usual one while the
// primary stays. A theme without the custom prefix gives no ground at all.
test('a theme holds two colours, of which either may be missing', () => {
  expect(themeColors(customTheme({ primary: '#111111', accent: '#222222' }))).toEqual({ primary: '#111111', accent: '#222222' })
  expect(themeColors('custom:#111111')).toEqual({ primary: '#111111', accent: '#ad3e3a' })
  expect(themeColors('custom:#111111,url(https://contoh.id/intip)')).toEqual({ primary: '#111111', accent: '#ad3e3a' })
  expect(['teal', 'linear-gradient(red, url(https://contoh.id/intip))'].map(themeGround)).toEqual([undefined, undefined])
  expect(themeGround('custom:#111111,#222222')).toMatch(/#111111.*#222222/)
})

/**
 * Hands the chosen colour back as a real parent does. With a fixed colour the picker's kept choice
 * would no longer match, and the hue would be lost.
 */
function Picker() {
  const [color, setColor] = useState('#3366cc')
  return <ThemeColorPicker title="Warna" color={color} onChange={setColor} onClose={() => {}} />
}

test('the hue outlives a way through black', () => {
  render(<Picker />, { wrapper: I18nProvider })
  const square = screen.getByRole('slider', { name: 'Kepekatan dan kecerahan' })
  const hue = screen.getByRole<HTMLInputElement>('slider', { name: 'Rona' })
  const before = hue.value
  // The start colour has the value 0.8, so forty presses reach black; the other twenty show that
  // it stays there.
  for (let at = 0; at < 60; at++) fireEvent.keyDown(square, { key: 'ArrowDown' })
  const field = screen.getByRole<HTMLInputElement>('textbox')
  expect([field.value, hue.value]).toEqual(['#000000', before])
  // At black the colour text does not change with the hue, so the slider can move only through the
  // kept choice.
  fireEvent.change(hue, { target: { value: '360' } })
  expect(hue.value).toBe('360')

  // Five digits are no colour yet: leaving the field keeps them as typed.
  fireEvent.change(field, { target: { value: '3b37a' } })
  fireEvent.blur(field)
  expect(field.value).toBe('3b37a')
  fireEvent.change(field, { target: { value: ' 3b37af ' } })
  fireEvent.blur(field)
  expect(field.value).toBe('#3b37af')
})
