type Box = HTMLInputElement | HTMLTextAreaElement

const writes = /^(.|Enter|Backspace|Dead)$/u
const helpsToWrite = /^(Shift|Control|Alt|AltGraph|Meta|CapsLock)$/
const isComposed = /^(Process|Unidentified)$/
const breath = 1500 // milliseconds, between two keys of a sentence
const patience = 5000 // milliseconds, for the answer to a form
const gap = 500 // milliseconds, between two words

/** Where somebody is writing. Missing once they have pressed something else: then the next letter is meant for where it goes. */
let latest: { box: Box; name: string; time: number } | undefined
/** Missing once another key, or a press, has come after it. */
let latestLetter: KeyboardEvent | undefined
const letGo = () => {
  latest = undefined
  latestLetter = undefined
}

/** The form that was sent last, maybe before this file came. It takes some more letters, and goes when the service has answered. */
let sent: { form: EventTarget | null | undefined; time: number } = {
  form: document.activeElement?.closest('form'),
  time: performance.now(),
}

const nameOf = (box: Box) => box.name || box.getAttribute('aria-label') || box.labels?.[0]?.textContent || box.placeholder
const isFading = (element: Element) => element.closest('[role="dialog"][data-state="closed"]') !== null

/** Where its owner's own doing takes it away, what they write next is meant for where that leads. */
const isLeaving = (box: Box, time: number) =>
  isFading(box) || (box.form && box.form === sent.form && !box.enterKeyHint && time - sent.time < patience)

/** Whether others have taken it away in the middle of a sentence. A box that was only drawn anew bears the same name. */
function isCutOff(time: number): boolean {
  if (latest && time - latest.time > breath) latest = undefined
  if (!latest) return false
  const { box, name } = latest
  if (box.isConnected && !isFading(box) && (box.name || name) === name) return false
  return ![...document.querySelectorAll<Box>('input, textarea')].some((other) => name && nameOf(other) === name && !isFading(other))
}

for (const press of ['pointerdown', 'click', 'popstate']) window.addEventListener(press, letGo, true)
window.addEventListener('submit', ({ target, timeStamp }) => (sent = { form: target, time: timeStamp }), true)
window.addEventListener(
  'input',
  (event) => {
    const box = event.target as Box
    const time = event.timeStamp
    if (event instanceof InputEvent && !isLeaving(box, time)) latest = { box, name: nameOf(box), time }
  },
  true,
)

/** What input methods, dictation and phones write can't be held back as keys are. Without a caret it goes nowhere. */
function takeCaret(event: UIEvent): void {
  if (!latest || !isCutOff(event.timeStamp)) return
  event.preventDefault()
  latest.time = event.timeStamp
  const box = event.target as Box
  box.blur()
  getSelection()?.removeAllRanges()
}
window.addEventListener('beforeinput', takeCaret, true)

/**
 * Others may take away the box in which somebody is writing, with its channel, its dialog or its activity. The rest of the sentence
 * is meant for nobody else: it neither goes on in the next box nor presses a button.
 */
window.addEventListener(
  'keydown',
  (event) => {
    const { key, ctrlKey, altKey, metaKey, target, timeStamp } = event
    if (isComposed.test(key)) return takeCaret(event)
    if (helpsToWrite.test(key)) return
    const isWriting = writes.test(key) && (key === 'Backspace' || (ctrlKey === altKey && !metaKey)) // AltGr may be both
    if (!isWriting) letGo()
    else if (isCutOff(timeStamp)) {
      event.preventDefault()
      event.stopImmediatePropagation()
    } else if (key === 'Enter' && !(target as Box).enterKeyHint) letGo() // else it sends or searches, and the box stays
    if (latest) latest.time = timeStamp

    // The focus may have come back to a button just before the next word. A letter that is held down to speak is prevented, and in
    // a closed select one writes the name of a choice.
    const isNextWord = latestLetter && !latestLetter.defaultPrevented && timeStamp - latestLetter.timeStamp < gap
    const presses = key === ' ' && target instanceof HTMLButtonElement && !target.matches('[role="combobox"]')
    if (presses && (isNextWord || isFading(target))) event.preventDefault()
    if (key !== ' ') latestLetter = isWriting && key.length === 1 ? event : undefined
  },
  true,
)
