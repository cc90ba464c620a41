/*
 * Holds two indexes, the row being dragged and the row under the pointer, and gives each row the
 * props to take part. Dragging over another row moves the mark, a drop hands both indexes to
 * onMove, and a drop or the end of the drag clears them.
 */
import { type DragEvent, useState } from 'react'

export type RowDrag = {
  isDragged: boolean
  isOver: boolean
  draggable: true
  onDragStart(event: DragEvent): void
  onDragOver(event: DragEvent): void
  onDrop(event: DragEvent): void
  onDragEnd(): void
}

/** Rows that change places by being dragged over each other. */
export function useRowDrag(onMove: (from: number, to: number) => void) {
  const [dragged, setDragged] = useState<number | null>(null)
  const [over, setOver] = useState<number | null>(null)
  const end = () => {
    setDragged(null)
    setOver(null)
  }
  const row = (index: number): RowDrag => ({
    isDragged: dragged === index,
    isOver: over === index && dragged !== index,
    draggable: true,
    onDragStart(event) {
      event.dataTransfer.effectAllowed = 'move'
      event.dataTransfer.setData('text/plain', String(index))
      setDragged(index)
    },
    onDragOver(event) {
      // A drag that began elsewhere gets no preventDefault, so this row doesn't offer itself as
      // its target.
      if (dragged === null) return
      event.preventDefault()
      if (over !== index) setOver(index)
    },
    onDrop(event) {
      event.preventDefault()
      if (dragged !== null && dragged !== index) onMove(dragged, index)
      end()
    },
    onDragEnd: end,
  })
  return { row }
}
