/*
 * Feeds made-up key events to watchKeybinds and compares what it tells, in order, with the
 * expected list. toldBy sets up a watcher for one run, sends the presses to a target and takes the
 * watcher down again. The tables cover held keys, combinations and lost key releases, and the
 * later tests cover typing, menus, resting keybinds and the defaults.
 */
import { expect, test } from 'vitest'
import { areKeybindsResting, watchKeybinds } from './watchKeybinds'

type Press = [type: 'keydown' | 'keyup' | 'blur', key: string, held?: KeyboardEventInit]

/**
 * These cover the kinds the watcher treats differently: a lasting action on a letter, a lasting
 * one on holding keys alone, a plain press, a single holding key, and a combination with a letter.
 */
const chosen = {
  'Push to Talk': 'V',
  'Push to Mute': 'Ctrl + Shift',
  'Toggle Mute': 'M',
  'Toggle Deafen': 'Alt',
  'Navigate to Call': 'Ctrl + K',
}
const keybinds = Object.entries(chosen).map(([action, keybind]) => ({ action, keybind, enabled: true }))
const field = document.createElement('input')
const menu = document.createElement('div')
menu.setAttribute('role', 'menu')
// The watcher listens on window, so both elements must be in the document for their events to
// bubble up to it.
document.body.append(field, menu)

/** Everything that is told while these keys are pressed. */
function toldBy(presses: Press[], target: EventTarget = document.body, own = keybinds): string[] {
  const told: string[] = []
  // The switched-off camera keybind shares M with Toggle Mute, so a run that presses M also shows
  // that a disabled keybind stays silent.
  const stop = watchKeybinds(
    () => [...own, { action: 'Toggle Camera', keybind: 'M', enabled: false }],
    (action, isOn) => told.push(`${action} ${isOn ? 'on' : 'off'}`),
  )
  // The key doubles as the code, so a keyup matches its keydown only when both are spelled alike.
  for (const [type, key, held] of presses) target.dispatchEvent(new KeyboardEvent(type, { key, code: key, bubbles: true, ...held }))
  // Stopping ends whatever is still held and tells it, so this has to come before the return. That
  // is why "another key ends nothing" still closes with "Push to Talk off", though V is never let
  // go.
  stop()
  return told
}

// Rows hold a title, the presses and what must be told. In the first row about Cmd, Shift with
// Ctrl starts Push to Mute; the Meta release matches neither key, so "Stay Muted on" comes before
// "Push to Mute off", and the later release of Control finds nothing left to end.
test.each<[string, Press[], string[]]>([
  [
    'a key that is held lasts, however often it repeats',
    [
      ['keydown', 'v'],
      ['keydown', 'v', { repeat: true }],
      ['keyup', 'v'],
    ],
    ['Push to Talk on', 'Push to Talk off'],
  ],
  [
    'another key ends nothing',
    [
      ['keydown', 'v'],
      ['keyup', 'Shift'],
      ['keyup', 'x'],
    ],
    ['Push to Talk on', 'Push to Talk off'],
  ],
  [
    'a combination ends with any of its keys',
    [
      ['keydown', 'Shift', { ctrlKey: true, shiftKey: true }],
      ['keyup', 'Control'],
      ['keydown', 'm'],
    ],
    ['Push to Mute on', 'Push to Mute off', 'Toggle Mute on'],
  ],
  [
    'letting go of Cmd opens no microphone',
    [
      ['keydown', 'Shift', { ctrlKey: true, shiftKey: true }],
      ['keyup', 'Meta'],
      ['keydown', 'm'],
      ['keyup', 'Control'],
    ],
    ['Push to Mute on', 'Stay Muted on', 'Push to Mute off', 'Toggle Mute on'],
  ],
  [
    'letting go of Cmd lets go of the key to speak by',
    [
      ['keydown', 'v'],
      ['keydown', 'Meta', { metaKey: true }],
      ['keyup', 'Meta'],
      ['keydown', 'v'],
      ['keyup', 'v'],
    ],
    ['Push to Talk on', 'Push to Talk off', 'Push to Talk on', 'Push to Talk off'],
  ],
  [
    'a press happens once, and only where it is switched on',
    [
      ['keydown', 'm'],
      ['keydown', 'm', { repeat: true }],
      ['keyup', 'm'],
    ],
    ['Toggle Mute on'],
  ],
  [
    'Alt alone counts once it is let go',
    [
      ['keydown', 'Alt', { altKey: true }],
      ['keyup', 'Alt'],
    ],
    ['Toggle Deafen on'],
  ],
  [
    'and not on the way back from another window',
    [
      ['keydown', 'Alt', { altKey: true }],
      ['blur', ''],
      ['keyup', 'Alt'],
    ],
    [],
  ],
  [
    'and not as a part of something else',
    [
      ['keydown', 'Alt', { altKey: true }],
      ['keydown', 'Tab', { altKey: true }],
      ['keyup', 'Alt'],
    ],
    [],
  ],
])('%s', (_what, presses, told) => expect(toldBy(presses)).toEqual(told))

test('letters write where one types and choose in menus, and nothing happens where keybinds are chosen', () => {
  const both: Press[] = [
    ['keydown', 'm'],
    ['keydown', 'k', { ctrlKey: true }],
  ]
  // A bare M is a letter and stays with the field or the menu, whereas Ctrl + K is not held back
  // there.
  for (const place of [field, menu]) expect(toldBy(both, place)).toEqual(['Navigate to Call on'])
  areKeybindsResting.write(true)
  expect(toldBy(both)).toEqual([])
  // The value is shared by the whole module, so leaving it on would silence the cases below.
  areKeybindsResting.write(false)
})

const sameKeys = { keybind: 'Ctrl + Shift + M', enabled: true }
// An own keybind on these keys displaces the default only if it is enabled and does something
// else. With the same action both match, and the watcher's Set reduces them to one.
test.each([
  ['mutes in every call', [], ['Toggle Mute on']],
  ['mutes once for whoever has chosen the same keys for it', [{ ...sameKeys, action: 'Toggle Mute' }], ['Toggle Mute on']],
  ['does what somebody has chosen it for, and only that', [{ ...sameKeys, action: 'Toggle Camera' }], ['Toggle Camera on']],
  ['mutes again once that is turned off', [{ ...sameKeys, action: 'Toggle Camera', enabled: false }], ['Toggle Mute on']],
])('Ctrl + Shift + M %s', (_what, own, told) => {
  // The presses go to the text field, which shows that the combination also works while somebody
  // types.
  expect(toldBy([['keydown', 'M', { ctrlKey: true, shiftKey: true }]], field, own)).toEqual(told)
})
