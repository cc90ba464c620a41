/*
 * Sends made-up key events to the window to show that a missing keyup does not leave the talk key
 * held.
 */
import { expect, test } from 'vitest'
import { watchTalkKey } from './watchTalkKey'

test('a key to speak by that is let go while Cmd is down is not held for ever', () => {
  const told: boolean[] = []
  const stop = watchTalkKey(
    () => 'KeyV',
    (isHeld) => told.push(isHeld),
  )
  const press = (type: string, key: string, code: string) => window.dispatchEvent(new KeyboardEvent(type, { key, code }))
  press('keydown', 'v', 'KeyV')
  press('keydown', 'Meta', 'MetaLeft')
  expect(told).toEqual([true])
  // KeyV gets no keyup here; the one of Meta has to report false.
  press('keyup', 'Meta', 'MetaLeft')
  expect(told).toEqual([true, false])
  stop()
})
