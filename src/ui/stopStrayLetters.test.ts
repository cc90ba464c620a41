/*
 * Types with simulated keys, takes the box away halfway, and checks where the remaining letters
 * end up. The module listens on window from its import on and remembers the latest box, letter and
 * sent form across tests; the click before each test clears the box and the letter. The order
 * within a test matters: letters first, so that there is a sentence to cut off, then the change,
 * then the focus elsewhere.
 */
import userEvent from '@testing-library/user-event'
import { beforeEach, expect, test, vi } from 'vitest'
import './stopStrayLetters'

const find = <T extends HTMLElement>(selector: string) => document.querySelector(selector) as T
const thread = '<section role="dialog" data-state="open"><textarea id="thread" aria-label="#rute" enterkeyhint="send"></textarea></section>'
const channel = '<textarea id="channel" name="channel-1" aria-label="#umum" enterkeyhint="send"></textarea>'

beforeEach(() => document.body.click()) // nobody is in the middle of a sentence

/** Others do this in the middle of a sentence: the focus then goes elsewhere by itself. */
const ways: [string, string, () => void][] = [
  ['the box is gone', '#thread', () => find('section').remove()],
  ['its dialog fades away', '#thread', () => (find('section').dataset.state = 'closed')],
  ['another channel, called alike, has taken its place', '#channel', () => (find<HTMLTextAreaElement>('#channel').name = 'channel-2')],
]

test.each(ways)('the rest of a sentence goes nowhere when %s', async (_, box, takeAway) => {
  document.body.innerHTML = `${thread}${channel}<button>Kirim</button>`
  const press = vi.fn()
  find('button').onclick = press
  const user = userEvent.setup()
  find(box).focus()
  await user.keyboard('Hanya ')
  takeAway()
  const next = find<HTMLTextAreaElement>('#channel')
  // In the third way this is the very box that was written in, and it still holds 'Hanya '.
  const before = next.value
  next.focus()
  // Each kind of key must be held back: letters, Control with Backspace, and Control with Alt,
  // which counts as AltGr and so as writing. Each one held back also renews the time, so the pause
  // of 1500 ms never begins.
  await user.keyboard('Un{Control>}{Backspace}{Alt>}@{/Alt}{/Control}tuk kita{Backspace}')
  const composed = new InputEvent('beforeinput', { data: '우', bubbles: true, cancelable: true })
  expect(next.dispatchEvent(composed)).toBe(false)
  expect(document.activeElement).toBe(document.body)
  next.focus()
  await user.keyboard('{Process}') // an input method has taken the key
  expect(document.activeElement).toBe(document.body)
  find('button').focus()
  await user.keyboard(' {Enter}')
  expect(press).not.toHaveBeenCalled()
  next.focus()
  await user.keyboard('{Escape}Halo') // they have seen it
  expect(next.value).toBe(`${before}Halo`)
})

test('a blank presses no button that has the focus only since the latest letter, nor one that fades away', async () => {
  document.body.innerHTML =
    '<section role="dialog" data-state="closed"><button>Batal</button></section><button id="new">Buat Channel</button>'
  const press = vi.fn()
  document.body.onclick = press
  const user = userEvent.setup()
  find('section button').focus()
  await user.keyboard(' ')
  await user.keyboard('a')
  find('#new').focus()
  // Both blanks come within 500 ms of the 'a'. A blank doesn't replace the remembered letter, so
  // the second is measured from the 'a' as well.
  await user.keyboard('  ')
  expect(press).not.toHaveBeenCalled()
  await user.keyboard('{Escape} ')
  expect(press).toHaveBeenCalledOnce()
})

const later = () => {
  // Just over the 1500 ms after which a sentence counts as finished. Later events all bear this
  // one time.
  const time = new Event('now').timeStamp + 1600
  vi.spyOn(Event.prototype, 'timeStamp', 'get').mockReturnValue(time)
}

test.each<[string, () => void, string]>([
  ['the box is drawn anew', () => (find('section').outerHTML = thread), '#thread'],
  ['they have pressed another box', () => find('#channel').click(), '#channel'],
  ['they have rested', later, '#channel'],
])('no letter is lost once %s', async (_, change, next) => {
  document.body.innerHTML = thread + channel
  const user = userEvent.setup()
  find('#thread').focus()
  await user.keyboard('Ha')
  change()
  // With its old box still on the page no sentence would be cut off, and the letters would get
  // through whatever `change` did.
  if (next === '#channel') find('section').remove()
  find(next).focus()
  await user.keyboard('lo')
  expect(find<HTMLTextAreaElement>(next).value).toMatch(/lo$/)
})

test('what Enter leads to is written in at once, also when that takes its time', async () => {
  document.body.innerHTML = `<section role="dialog" data-state="open"><form><input></form></section>${channel}`
  const user = userEvent.setup()
  find('input').focus()
  // Enter in a box without `enterkeyhint` ends the sentence. The H still lands in the form just
  // sent, and within 5000 ms of that it doesn't start a new one; otherwise 'lo' would be held back
  // when the dialog closes.
  await user.keyboard('umum{Enter}H')
  find('section').dataset.state = 'closed'
  await user.keyboard('a')
  find('#channel').focus()
  await user.keyboard('lo')
  expect(find<HTMLTextAreaElement>('#channel').value).toBe('lo')
})
