import { createLiveValue } from '@/core/liveValue'
import { isTyping } from '@/ui/isTyping'
import { defaultKeybindsBeside, type Keybind } from './defaultKeybinds'
import { isHoldingKey, keybindOf } from './keybindOf'

/** Where somebody chooses their keybinds, none does anything. */
export const areKeybindsResting = createLiveValue<boolean>(false)

/** They last as long as the key is down; all others happen once. */
const lastingActions = ['Push to Talk', 'Push to Mute']
const isLasting = (action: string): boolean => lastingActions.includes(action)

const namesOfHeld: Record<string, string> = { Control: 'Ctrl', Alt: 'Alt', Shift: 'Shift', Meta: 'META' }

/** Menus and choices jump to a letter. */
const takesLetters = (target: EventTarget | null): boolean =>
  isTyping(target) || (target instanceof Element && target.closest('[role="menu"], [role="listbox"], [role="combobox"]') !== null)
const isLetter = ({ key, ctrlKey, altKey, target }: KeyboardEvent): boolean =>
  key.length === 1 && !ctrlKey && !altKey && takesLetters(target)

/** Tells which action begins, and of a lasting one also that it ends. */
export function watchKeybinds(keybinds: () => Keybind[], tell: (action: string, isOn: boolean) => void): () => void {
  /** The key that is down -> the combination and what lasts with it. */
  const down = new Map<string, { keybind: string; actions: string[] }>()
  let heldAlone = ''

  const actionsOf = (pressed: string) => {
    const own = keybinds()
    const pressedOf = (all: readonly Keybind[]) =>
      all.flatMap(({ action, keybind, enabled }) => (enabled && keybind === pressed ? action : []))
    return [...new Set([...pressedOf(own), ...pressedOf(defaultKeybindsBeside(own))])]
  }

  function end(code: string): void {
    for (const action of down.get(code)?.actions ?? []) tell(action, false)
    down.delete(code)
  }
  const endAll = () => {
    heldAlone = ''
    for (const code of [...down.keys()]) end(code)
  }

  function onDown(event: KeyboardEvent): void {
    if (down.has(event.code)) event.preventDefault() // it repeats
    if (event.repeat || areKeybindsResting.read() || isLetter(event)) return
    const keybind = keybindOf(event)
    heldAlone = isHoldingKey(event) ? keybind : ''
    const actions = actionsOf(keybind).filter((action) => isLasting(action) || !heldAlone)
    if (actions.length === 0) return
    if (!heldAlone) event.preventDefault()
    down.set(event.code, { keybind, actions: actions.filter(isLasting) })
    for (const action of actions) tell(action, true)
  }

  function onUp(event: KeyboardEvent): void {
    if (down.has(event.code)) event.preventDefault() // letting go of the space bar would press the focused button
    const part = namesOfHeld[event.key]
    for (const [code, { keybind, actions }] of [...down]) {
      const isOfHeld = part && keybind.split(' + ').includes(part)
      const isMeant = code === event.code || isOfHeld
      const isUntold = event.key === 'Meta' && !isMeant // a Mac tells of no key that is let go while Cmd is down
      if (isUntold && actions.includes('Push to Mute')) tell('Stay Muted', true) // it may be down still
      if (isMeant || isUntold) end(code)
    }
    // Held keys that are let go alone stand for themselves.
    if (heldAlone && !areKeybindsResting.read()) for (const action of actionsOf(heldAlone)) if (!isLasting(action)) tell(action, true)
    heldAlone = ''
  }

  window.addEventListener('keydown', onDown)
  window.addEventListener('keyup', onUp)
  window.addEventListener('blur', endAll)
  return () => {
    endAll()
    window.removeEventListener('keydown', onDown)
    window.removeEventListener('keyup', onUp)
    window.removeEventListener('blur', endAll)
  }
}
