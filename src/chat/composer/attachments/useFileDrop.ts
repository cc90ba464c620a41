import { type ClipboardEvent, type DragEvent, useEffect, useState } from 'react'

const holdsFiles = ({ types }: DataTransfer): boolean => types.includes('Files')

/** A file that misses its place would open in the place of the page, and take along what is being written. */
function refuseFile(event: globalThis.DragEvent): void {
  if (event.defaultPrevented || !event.dataTransfer || !holdsFiles(event.dataTransfer)) return
  event.preventDefault()
  event.dataTransfer.dropEffect = 'none'
}

/** Copied cells bring a picture of themselves along. A copied picture may bring its address, but no formatted words. */
function isPictureOfText(data: DataTransfer): boolean {
  if (data.files.length === 0 || data.getData('text/plain') === '') return false
  return new DOMParser().parseFromString(data.getData('text/html'), 'text/html').body.textContent.trim() !== ''
}

/** Files that are dragged or pasted into `area`; text is left to the browser. */
export function useFileDrop(onFiles: (files: Iterable<File>) => void) {
  const [isDraggedOver, setDraggedOver] = useState(false)

  useEffect(() => {
    window.addEventListener('dragover', refuseFile)
    window.addEventListener('drop', refuseFile)
    return () => {
      window.removeEventListener('dragover', refuseFile)
      window.removeEventListener('drop', refuseFile)
    }
  }, [])

  const take = (event: ClipboardEvent | DragEvent, { files }: DataTransfer) => {
    setDraggedOver(false)
    if (files.length === 0) return
    event.preventDefault()
    event.stopPropagation()
    onFiles(files)
  }

  return {
    isDraggedOver,
    area: {
      onPaste: (event: ClipboardEvent) => isPictureOfText(event.clipboardData) || take(event, event.clipboardData),
      onDragOver: (event: DragEvent) => {
        if (!holdsFiles(event.dataTransfer)) return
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
