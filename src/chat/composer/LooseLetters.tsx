import { type RefObject, useEffect, useEffectEvent } from 'react'
import { useWhereabouts } from '@/core/whereabouts'
import { isTyping } from '@/ui/isTyping'
import type { ComposerState } from '../sending/composerState'
import { headingId } from '../sidebar/channels/headingId'
import { writeAt } from './placeCaret'

/** All that one can see, and the blank. */
const letter = /^([^\s\p{C}]| )$/u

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

/** Whoever has pressed something since their text was gone has the focus there, and not where `keepFocus` puts it. */
const isLeftAlone = (target: EventTarget | null): target is HTMLElement =>
  target instanceof HTMLElement && (target === document.body || 'caught' in target.dataset)

type LooseLettersProps = {
  composer: ComposerState
  field: RefObject<HTMLTextAreaElement | null>
  onWrite(text: string, caret: number): void
}

/**
 * Whoever has chosen a channel begins to write: a letter that nothing else wants goes into the text, which takes the focus with
 * it. A blank presses the button that has the focus, but on the row of the open channel it goes on with a half-written text. No keypress
 * comes of a key that one of the own keybinds has taken. Where a channel is gone, nobody writes on before they have seen in which
 * one they are; where their thread is, before they have pressed something. It is no part of the row of the text: that would render
 * with each arrival.
 */
export function LooseLetters({ composer, field, onWrite }: LooseLettersProps) {
  const { currentUser, activeChannel } = useWhereabouts()
  const { inputText, notice } = composer

  const onPress = useEffectEvent((event: KeyboardEvent) => {
    const { key, target, ctrlKey, altKey, metaKey, defaultPrevented } = event
    if (!letter.test(key) || ctrlKey || altKey || metaKey || defaultPrevented || takesLetters(target)) return
    if (!currentUser || !activeChannel || !field.current || document.querySelector(above)) return
    const row = document.getElementById(headingId(activeChannel.id))
    if (key === ' ' && !(inputText.read() && (target === row || target === document.body))) return
    if (isLeftAlone(target) && (notice.read()?.isOfLoss || target.dataset.caught === 'writer')) return
    event.preventDefault()
    const text = inputText.read() + key
    writeAt(field, inputText, text)
    onWrite(text, text.length)
  })
  useEffect(() => {
    const listener = (event: KeyboardEvent) => onPress(event)
    window.addEventListener('keypress', listener)
    return () => window.removeEventListener('keypress', listener)
  }, [])
  return null
}
