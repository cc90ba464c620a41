import { type DragEvent, useState } from 'react'
import type { Assignment } from '@/core/records'
import type { ColumnId } from '@/inbox/tasks/kanbanColumns'

/** A card on its way to another column, and the column that it would land in. */
export function useCardDrag(onMove: (card: Assignment, columnId: ColumnId) => void) {
  const [card, setCard] = useState<Assignment | null>(null)
  const [target, setTarget] = useState<ColumnId | null>(null)
  const end = () => {
    setCard(null)
    setTarget(null)
  }

  const cardProps = (dragged: Assignment) => ({
    isDragged: dragged.id === card?.id,
    onDragStart({ dataTransfer }: DragEvent) {
      dataTransfer.effectAllowed = 'move'
      dataTransfer.setData('text/plain', dragged.title)
      // Empty columns come into view now. Browsers end a drag when the page changes in the same moment.
      setTimeout(() => setCard(dragged))
    },
    onDragEnd: end,
  })

  const columnProps = (columnId: ColumnId) => ({
    isTarget: columnId === target && columnId !== card?.columnId,
    onDragOver(event: DragEvent) {
      if (!card) return
      event.preventDefault()
      setTarget(columnId)
    },
    onDrop(event: DragEvent) {
      if (!card) return
      event.preventDefault()
      if (card.columnId !== columnId) onMove(card, columnId)
      end()
    },
  })

  return { isDragging: card !== null, cardProps, columnProps }
}
