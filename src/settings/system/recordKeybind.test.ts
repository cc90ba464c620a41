/*
 * Checks recordKeybind by dispatching synthetic key events on the body: which combination it
 * reports, that it reports just once, and what other listeners get to hear.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { recordKeybind } from './recordKeybind'

type Press = [type: 'keydown' | 'keyup', key: string, held?: KeyboardEventInit]

/**
 * dispatchEvent returns false when a listener prevented the default, so the result tells for each
 * event whether the recorder swallowed it.
 */
function press(presses: Press[]): boolean[] {
  return presses.map(([type, key, held]) =>
    document.body.dispatchEvent(new KeyboardEvent(type, { key, bubbles: true, cancelable: true, ...held })),
  )
}

afterEach(() => void press([['keyup', 'of whatever is still down']]))

// A modifier alone counts once it is released, while another key counts when pressed. Meta is
// dropped beside another key, and stray releases and repeats are ignored.
test.each<[string, Press[]]>([
  [
    'Ctrl + Shift + K',
    [
      ['keydown', 'Control', { ctrlKey: true }],
      ['keydown', 'Shift', { ctrlKey: true, shiftKey: true }],
      ['keydown', 'K', { ctrlKey: true, shiftKey: true }],
    ],
  ],
  [
    'Alt',
    [
      ['keydown', 'Alt', { altKey: true }],
      ['keyup', 'Alt'],
    ],
  ],
  [
    'Ctrl + Shift',
    [
      ['keydown', 'Control', { ctrlKey: true }],
      ['keydown', 'Shift', { ctrlKey: true, shiftKey: true }],
      ['keyup', 'Shift', { ctrlKey: true }],
    ],
  ],
  [
    'META',
    [
      ['keydown', 'Meta', { metaKey: true }],
      ['keyup', 'Meta'],
    ],
  ],
  [
    'K',
    [
      ['keydown', 'Meta', { metaKey: true }],
      ['keydown', 'k', { metaKey: true }],
    ],
  ],
  ['F5', [['keydown', 'F5']]],
  [
    'ESCAPE',
    [
      ['keyup', 'Enter'],
      ['keydown', 'Enter', { repeat: true }],
      ['keydown', 'Escape'],
    ],
  ],
])('%s', (keybind, presses) => {
  const onRecorded = vi.fn()
  recordKeybind(onRecorded)
  press(presses)
  // One more key after the combination shows that recording has ended: a second call would break
  // the comparison.
  press([['keydown', 'z']])
  expect(onRecorded.mock.calls).toEqual([[keybind]])
})

test('nobody else hears the recorded key, and everybody the next one', () => {
  const onKey = vi.fn()
  // Added before the recorder and in the capture phase, so it stays silent only if the event is
  // stopped before it reaches the document.
  document.addEventListener('keydown', onKey, true)
  recordKeybind(() => undefined)
  expect(
    press([
      ['keydown', 'Escape'],
      ['keyup', 'Escape'],
    ]),
  ).toEqual([false, false])
  expect(onKey).not.toHaveBeenCalled()
  expect(
    press([
      ['keydown', 'Escape'],
      ['keyup', 'Escape'],
    ]),
  ).toEqual([true, true])
  // Once, because the listener hears keydown and not keyup.
  expect(onKey).toHaveBeenCalledOnce()
})

test('stopping leaves the next key alone', () => {
  const onRecorded = vi.fn()
  recordKeybind(onRecorded)()
  expect(press([['keydown', 'a']])).toEqual([true])
  expect(onRecorded).not.toHaveBeenCalled()
})
