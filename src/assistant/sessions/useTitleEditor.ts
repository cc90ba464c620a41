import { type KeyboardEvent, useEffect, useRef, useState } from 'react'
import { isComposing } from '@/ui/isComposing'

/**
 * Editing a conversation's name in place. A blank name changes nothing, nor does the one that it has. Whatever carries `anchor`
 * gets the focus back afterwards.
 */
export function useTitleEditor(title: string, onRename?: (title: string) => void) {
  const [draft, setDraft] = useState<string | null>(null)
  const cancel = () => setDraft(null)
  const isEditing = draft !== null

  const anchor = useRef<HTMLButtonElement>(null)
  const wasEditing = useRef(false)
  useEffect(() => {
    if (wasEditing.current && !isEditing) anchor.current?.focus()
    wasEditing.current = isEditing
  }, [isEditing])

  const save = () => {
    const name = draft?.trim()
    if (name && name !== title) onRename?.(name)
    cancel()
  }

  const onKeyDown = (event: KeyboardEvent) => {
    if (isComposing(event) || (event.key !== 'Enter' && event.key !== 'Escape')) return
    event.preventDefault()
    event.stopPropagation()
    if (event.key === 'Enter') save()
    else cancel()
  }

  return {
    isEditing,
    anchor,
    edit: () => setDraft(title),
    save,
    cancel,
    field: { value: draft ?? '', onChange: (event: { target: { value: string } }) => setDraft(event.target.value), onKeyDown },
  }
}
