/*
 * Pins down how stored text becomes a style, how a style survives storing and reading, and which
 * CSS comes out when its ids are unknown.
 */
import { expect, test } from 'vitest'
import { displayNameTextStyle, parseDisplayNameStyle, serializeDisplayNameStyle } from './displayNameStyle'

/**
 * What each unreadable or unknown text must come back as.
 */
const plain = { fontId: 'sans', effectId: 'solid', color: '#ffffff' }

// Preset words are case-sensitive, hence 'Cyber' is plain. In the JSON row each bad field falls
// back alone and the good fontId stays.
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
  // Unknown ids are replaced, while the color goes through as given.
  expect(displayNameTextStyle({ fontId: 'x', effectId: 'y', color: 'red' })).toEqual({
    fontFamily: '"Figtree Variable", sans-serif, "Noto Color Emoji"',
    color: 'red',
    textShadow: '0 1px 2px rgba(0,0,0,0.5)',
  })
})
