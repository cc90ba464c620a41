import { isHoldingKey, keybindOf } from '@/calls/keybinds/keybindOf'

function swallow(event: Event): void {
  event.preventDefault()
  event.stopImmediatePropagation()
}

/** Letting go of the space bar would press the focused button. */
function swallowRelease(code: string): void {
  const onUp = (event: KeyboardEvent) => {
    if (event.code !== code) return
    swallow(event)
    window.removeEventListener('keyup', onUp, true)
  }
  window.addEventListener('keyup', onUp, true)
}

/**
 * Takes the next combination, whatever has the focus, and keeps it from doing anything else. The first key that isn't only
 * held ends it; held keys that are let go alone stand for themselves. Answers how to stop without one.
 */
export function recordKeybind(onRecorded: (keybind: string) => void): () => void {
  let heldAlone = ''
  const finish = (keybind: string) => {
    stop()
    onRecorded(keybind)
  }
  const onDown = (event: KeyboardEvent) => {
    swallow(event)
    if (event.repeat) return // the key that pressed the button may still be down
    if (isHoldingKey(event)) {
      heldAlone = keybindOf(event)
      return
    }
    swallowRelease(event.code)
    finish(keybindOf(event))
  }
  const onUp = (event: KeyboardEvent) => {
    if (!heldAlone) return
    swallow(event)
    finish(heldAlone)
  }
  // Before the dialog hears of it: Escape would close it.
  window.addEventListener('keydown', onDown, true)
  window.addEventListener('keyup', onUp, true)
  const stop = () => {
    window.removeEventListener('keydown', onDown, true)
    window.removeEventListener('keyup', onUp, true)
  }
  return stop
}
