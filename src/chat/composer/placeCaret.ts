import type { RefObject } from 'react'
import { flushSync } from 'react-dom'
import type { LiveValue } from '@/core/liveValue'

type Field = RefObject<HTMLTextAreaElement | null>

/** On a phone the focus would bring up one that covers half of what there is to read. */
export const hasKeyboard = () => !window.matchMedia('(pointer: coarse)').matches

export function placeCaret({ current: field }: Field, caret = field?.value.length ?? 0): void {
  field?.focus()
  field?.setSelectionRange(caret, caret)
}

/** The caret must stand there before the next key: whoever types fast doesn't wait for a frame. */
export function writeAt(field: Field, inputText: LiveValue<string>, text: string, caret = text.length): void {
  flushSync(() => inputText.write(text))
  placeCaret(field, caret)
}
