import type { RefObject } from 'react'

/** Once the field holds its new text. */
export function placeCaret(field: RefObject<HTMLTextAreaElement | null>, caret: number): void {
  requestAnimationFrame(() => {
    field.current?.focus()
    field.current?.setSelectionRange(caret, caret)
  })
}
