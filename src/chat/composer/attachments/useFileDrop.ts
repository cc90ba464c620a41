import { type ClipboardEvent, type DragEvent, useState } from 'react'

/** Files that are dragged or pasted here; text is left to the browser. */
export function useFileDrop(onFiles: (files: Iterable<File>) => void) {
  const [isDraggedOver, setDraggedOver] = useState(false)

  const take = (event: ClipboardEvent | DragEvent, { files }: DataTransfer) => {
    setDraggedOver(false)
    if (files.length === 0) return
    event.preventDefault()
    event.stopPropagation()
    onFiles(files)
  }

  return {
    isDraggedOver,
    onPaste: (event: ClipboardEvent) => take(event, event.clipboardData),
    area: {
      onDragOver: (event: DragEvent) => {
        if (!event.dataTransfer.types.includes('Files')) return
        event.preventDefault()
        event.stopPropagation()
        setDraggedOver(true)
      },
      onDragLeave: ({ currentTarget, relatedTarget }: DragEvent) => {
        if (!(relatedTarget instanceof Node && currentTarget.contains(relatedTarget))) setDraggedOver(false)
      },
      onDrop: (event: DragEvent) => take(event, event.dataTransfer),
    },
  }
}
