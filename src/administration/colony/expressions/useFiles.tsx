/*
 * Gives a component two ways to receive files, a hidden input that `choose` clicks and handlers
 * for a drop zone; both end in `take`, which calls `onFiles`.
 */
import { type ChangeEvent, type DragEvent, useRef, useState } from 'react'

type FilesOptions = { accept: string; label: string; multiple?: boolean; onFiles(files: File[]): void }

/** Lets people choose files, or drop them on whatever takes `dropZone`. `chooser` must stand somewhere on the page. */
export function useFiles({ accept, label, multiple = false, onFiles }: FilesOptions) {
  const field = useRef<HTMLInputElement>(null)
  const [isDragging, setIsDragging] = useState(false)

  const take = (files: FileList | null) => {
    // With `multiple` off, three dropped files become one; an empty or null list never reaches
    // `onFiles`.
    if (files && files.length > 0) onFiles([...files].slice(0, multiple ? undefined : 1))
  }
  return {
    isDragging,
    choose: () => field.current?.click(),
    chooser: (
      <input
        ref={field}
        type="file"
        hidden
        accept={accept}
        multiple={multiple}
        aria-label={label}
        onChange={({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
          take(currentTarget.files)
          currentTarget.value = '' // the same file can be chosen again
        }}
      />
    ),
    dropZone: {
      onDragOver(event: DragEvent) {
        // Browsers refuse a drop unless the default of the drag-over event is cancelled.
        event.preventDefault()
        setIsDragging(true)
      },
      onDragLeave(event: DragEvent) {
        // Moving onto a child of the zone fires a leave too; `relatedTarget` is then inside the
        // zone, and the flag stays on.
        if (!(event.relatedTarget instanceof Node && event.currentTarget.contains(event.relatedTarget))) setIsDragging(false)
      },
      onDrop(event: DragEvent) {
        event.preventDefault()
        setIsDragging(false)
        take(event.dataTransfer.files)
      },
    },
  }
}
