import { type DragEvent, useEffect, useState } from 'react'

/** Dragging a channel onto a section: which channel is on its way, and over which section it is. */
export function useChannelDrag(onDrop: (channelId: string, sectionId: string) => void) {
  const [draggedId, setDraggedId] = useState('')
  const [targetId, setTargetId] = useState('')

  // Whatever became of the drag: it may have ended outside the window, or its row may be gone.
  useEffect(() => {
    const end = () => {
      setDraggedId('')
      setTargetId('')
    }
    window.addEventListener('dragend', end)
    window.addEventListener('mouseup', end)
    return () => {
      window.removeEventListener('dragend', end)
      window.removeEventListener('mouseup', end)
    }
  }, [])

  const startDrag = (event: DragEvent, channelId: string) => {
    event.stopPropagation()
    event.dataTransfer.setData('text/plain', channelId)
    event.dataTransfer.effectAllowed = 'move'
    setTimeout(() => setDraggedId(channelId)) // the list changes with it: within this event, that would end the drag
  }

  const accept = (event: DragEvent, sectionId: string) => {
    if (!draggedId) return // files and texts have nothing to do here
    event.preventDefault()
    event.dataTransfer.dropEffect = 'move'
    setTargetId(sectionId)
  }

  const dropArea = (sectionId: string) => ({
    onDragEnter: (event: DragEvent) => accept(event, sectionId),
    onDragOver: (event: DragEvent) => accept(event, sectionId),
    onDragLeave({ currentTarget, relatedTarget }: DragEvent) {
      const isInside = relatedTarget instanceof Node && currentTarget.contains(relatedTarget)
      if (!isInside) setTargetId((latest) => (latest === sectionId ? '' : latest))
    },
    onDrop(event: DragEvent) {
      event.preventDefault()
      event.stopPropagation()
      setDraggedId('')
      setTargetId('')
      const channelId = event.dataTransfer.getData('text/plain')
      if (channelId) onDrop(channelId, sectionId)
    },
  })

  return { draggedId, targetId, startDrag, dropArea }
}

export type ChannelDrag = ReturnType<typeof useChannelDrag>
export type DropArea = ReturnType<ChannelDrag['dropArea']>
