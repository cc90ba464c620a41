type Box = HTMLInputElement | HTMLTextAreaElement

const writes = /^(.|Enter|Backspace|Dead)$/u
const helpsToWrite = /^(Shift|Control|Alt|AltGraph|Meta|CapsLock|Process|Unidentified)$/
const breath = 1500 // milliseconds, between two keys of a sentence

/** Where somebody is writing. Missing once they have pressed something else: then the next letter is meant for where it goes. */
let latest: { box: Box; name: string; time: number } | undefined
/** Where they have pressed Enter, maybe before this file came. What that leads to may take its time: the next letters still go here. */
let left: EventTarget | null = document.activeElement

/** What goes away after a press of one's own isn't taken away by others. */
function act(at: EventTarget | null = null): void {
  latest = undefined
  left = at
}

const nameOf = (box: Box) => box.name || box.getAttribute('aria-label') || box.labels?.[0]?.textContent || box.placeholder
const isFading = (box: Box) => box.closest('[role="dialog"][data-state="closed"]') !== null

/** A box that was only drawn anew bears the same name. */
function isGone({ box, name }: { box: Box; name: string }): boolean {
  if (box.isConnected && !isFading(box) && (box.name || name) === name) return false
  return ![...document.querySelectorAll<Box>('input, textarea')].some((other) => name && nameOf(other) === name && !isFading(other))
}

window.addEventListener('pointerdown', () => act(), true)
for (const press of ['click', 'popstate']) window.addEventListener(press, () => act(left), true) // Enter presses the button of its form, too
window.addEventListener(
  'input',
  (event) => {
    const box = event.target as Box
    const isLeft = isFading(box) || (box === left && box instanceof HTMLInputElement) // of several lines, Enter only begins the next
    if (event instanceof InputEvent && !isLeft) latest = { box, name: nameOf(box), time: event.timeStamp }
  },
  true,
)

/**
 * Others may take away the box in which somebody is writing, with its channel, its dialog or its activity. The rest of the sentence
 * is meant for nobody else: it neither goes on in the next box nor presses a button.
 */
window.addEventListener(
  'keydown',
  (event) => {
    const { key, ctrlKey, altKey, metaKey, repeat, target, timeStamp } = event
    if (helpsToWrite.test(key)) return
    const isWriting = writes.test(key) && !ctrlKey && !altKey && !metaKey
    if (latest && timeStamp - latest.time > breath) latest = undefined
    if (!isWriting) act()
    else if (latest && isGone(latest)) {
      event.preventDefault()
      event.stopImmediatePropagation()
    } else if (key === 'Enter' && !(target as Box).enterKeyHint) act(target) // else it sends or searches, and the box stays
    if (latest && !repeat) latest.time = timeStamp // a key that is held may be the one to speak by
  },
  true,
)
