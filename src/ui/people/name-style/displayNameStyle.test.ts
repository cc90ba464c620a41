/*
 * Checks how stored name styles are read, written back and turned into CSS, both for a card and
 * for a line of text.
 */
import { expect, test } from 'vitest'
import { displayNameTextStyle, parseDisplayNameStyle, serializeDisplayNameStyle, styleInLine } from './displayNameStyle'

const plain = { fontId: 'sans', effectId: 'solid', color: '#ffffff' }

// Words of presets are matched by case, broken JSON gives the plain style, and an empty or
// non-string field falls back alone, without spoiling its neighbours.
test.each([
  ['', plain],
  ['default', plain],
  ['Cyber', plain],
  ['{kaputt', plain],
  ['{"fontId":"mono","color":"","effectId":7}', { ...plain, fontId: 'mono' }],
  ['cyber', { fontId: 'cyber', effectId: 'neon', color: '#06b6d4' }],
])('the stored style %j', (text, style) => expect(parseDisplayNameStyle(text)).toEqual(style))

test('a style comes back as it was stored; unknown parts fall back', () => {
  const style = { fontId: 'limited', effectId: 'prism', color: '#eb459e' }
  expect(parseDisplayNameStyle(serializeDisplayNameStyle(style))).toEqual(style)
  // An address in place of a hex colour must never reach the CSS. `color` is then undefined, which
  // `toEqual` passes over.
  expect(displayNameTextStyle({ fontId: 'x', effectId: 'y', color: 'url(https://contoh.id/intip)' }, 'Ayu')).toEqual({
    fontFamily: '"Figtree Variable", sans-serif, "Noto Color Emoji"',
    lineHeight: 0,
  })
})

test.each([
  ['default', undefined],
  [serializeDisplayNameStyle(plain), undefined],
  ['{"fontId":"pixel"}', { fontFamily: '"Press Start 2P", monospace, "Noto Color Emoji"' }],
  ['mono', { color: expect.stringContaining('#10b981') }],
])('in a line of text %s is drawn so', (text, style) => expect(styleInLine(text, 'Ayu')).toEqual(style && expect.objectContaining(style)))

// The 2 is there on purpose: Unicode counts digits as `Emoji`, but not among the two properties
// that `blend` asks for.
test.each([
  ['Ayu 2 さくら', 'transparent'],
  ['🦊 Ayu', undefined],
  ['Ayu 🇮🇩', undefined],
])('a gradient shines through the letters of %s: %s', (name, fill) => expect(styleInLine('gradient', name)?.WebkitTextFillColor).toBe(fill))
