type Box = HTMLInputElement | HTMLTextAreaElement

const writes = /^(.|Enter|Backspace|Dead)$/u
const helpsToWrite = /^(Shift|Control|Alt|AltGraph|Meta|CapsLock|Process|Unidentified)$/
const breath = 1500 // milliseconds, between two keys of a sentence

/** Where somebody is writing. Missing once they have pressed something else: then the next letter is meant for where it goes. */
let latest: { box: Box; name: string; time: number } | undefined
const letGo = () => {
  latest = undefined
}

const nameOf = (box: Box) => box.name || box.getAttribute('aria-label') || box.labels?.[0]?.textContent || box.placeholder
const isFading = (box: Box) => box.closest('[role="dialog"][data-state="closed"]') !== null

/** A box that was only drawn anew bears the same name. */
function isGone({ box, name }: { box: Box; name: string }): boolean {
  if (box.isConnected && !isFading(box) && (box.name || name) === name) return false
  return ![...document.querySelectorAll<Box>('input, textarea')].some((other) => name && nameOf(other) === name && !isFading(other))
}

for (const press of ['pointerdown', 'click', 'popstate']) window.addEventListener(press, letGo, true)
window.addEventListener(
  'input',
  (event) => {
    const box = event.target as Box
    if (event instanceof InputEvent && !isFading(box)) latest = { box, name: nameOf(box), time: event.timeStamp }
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
    const { key, ctrlKey, altKey, metaKey, target, timeStamp } = event
    if (!latest || helpsToWrite.test(key)) return
    if (!writes.test(key) || ctrlKey || altKey || metaKey || timeStamp - latest.time > breath) return letGo()
    if (isGone(latest)) {
      event.preventDefault()
      event.stopImmediatePropagation()
    } else if (key === 'Enter' && (target as Box).enterKeyHint !== 'send') return letGo() // it may lead on
    latest.time = timeStamp
  },
  true,
)
