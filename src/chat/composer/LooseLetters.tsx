import { type RefObject, useEffect, useEffectEvent } from 'react'
import { useWhereabouts } from '@/core/whereabouts'
import { isTyping } from '@/ui/isTyping'
import { type ComposerState, isEmpty } from '../sending/composerState'
import { writeAt } from './placeCaret'
import { useTranslation } from './texts'

/** All that one can see: a blank presses the button that has the focus. */
const letter = /^[^\s\p{C}]$/u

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

type LooseLettersProps = {
  composer: ComposerState
  field: RefObject<HTMLTextAreaElement | null>
  onWrite(text: string, caret: number): void
}

/**
 * Whoever has chosen a channel begins to write: a letter that nothing else wants goes into the text, which takes the focus with
 * it. No keypress comes of a key that one of the own keybinds has taken. Where a channel is gone, nobody writes on before they
 * have seen in which one they are, and with which text. It is no part of the row of the text: that would render with each arrival.
 */
export function LooseLetters({ composer, field, onWrite }: LooseLettersProps) {
  const { t } = useTranslation()
  const { currentUser, activeChannel, isOnlyShown } = useWhereabouts()
  const { inputText, notice, stray } = composer
  const isStray = () => stray === inputText.read() && !isEmpty(composer)

  const onPress = useEffectEvent((event: KeyboardEvent) => {
    const { key, target, ctrlKey, altKey, metaKey, defaultPrevented } = event
    if (!letter.test(key) || ctrlKey || altKey || metaKey || defaultPrevented || takesLetters(target)) return
    if (!currentUser || !activeChannel || !field.current || document.querySelector(above)) return
    if (notice.read()?.isOfLoss && (isOnlyShown || isStray())) return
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

  const tellOfStray = useEffectEvent(() => {
    const text = t('Teks ini berasal dari channel yang sudah tidak ada.')
    if (isStray()) notice.write((latest) => latest ?? { tone: 'warning', text, isOfLoss: true })
    return () => notice.write((latest) => (latest?.text === text ? null : latest)) // of other texts it isn't true
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is said again wherever one comes upon it.
  useEffect(() => tellOfStray(), [composer])
  return null
}
