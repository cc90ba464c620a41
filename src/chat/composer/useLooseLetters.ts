import { type RefObject, useEffect, useEffectEvent } from 'react'
import { isTyping } from '@/ui/isTyping'
import type { ComposerState } from '../sending/composerState'
import { writeAt } from './placeCaret'

const letter = /^[\p{L}\p{N}]$/u

/**
 * What takes letters itself wherever the focus is, or lies over the text. One that fades away no longer does; the whiteboard's
 * tools are no dialog, whatever they call themselves.
 */
const above = [
  ':is([role="dialog"], [role="alertdialog"], [role="menu"], [role="listbox"]):not([data-state="closed"], .excalidraw *)',
  '[data-cinema]',
  'video:fullscreen',
].join()

/** Choices jump to a letter, the whiteboard changes its tool. */
const takesLetters = (target: EventTarget | null) =>
  isTyping(target) || (target instanceof Element && target.closest('[role="combobox"], .excalidraw') !== null)

/**
 * Whoever has chosen a channel begins to write: a letter that nothing else wants goes into the text, which takes the focus with
 * it. No keypress comes of a key that one of the own keybinds has taken.
 */
export function useLooseLetters(field: RefObject<HTMLTextAreaElement | null>, { inputText, notice }: ComposerState, mayWrite: boolean) {
  const onPress = useEffectEvent((event: KeyboardEvent) => {
    const { key, target, ctrlKey, altKey, metaKey, defaultPrevented } = event
    if (!letter.test(key) || ctrlKey || altKey || metaKey || defaultPrevented || takesLetters(target)) return
    if (!mayWrite || !field.current || notice.read()?.isOfLoss || document.querySelector(above)) return
    event.preventDefault()
    writeAt(field, inputText, inputText.read() + key)
  })
  useEffect(() => {
    const listener = (event: KeyboardEvent) => onPress(event)
    window.addEventListener('keypress', listener)
    return () => window.removeEventListener('keypress', listener)
  }, [])
}
