import { hashElementsVersion } from '@excalidraw/excalidraw'
import { type Editor, isShared } from './boardElements'
import { keepBoard } from './keptBoards'

const keepsWithin = 500 // a page that closes has no time left for it

/** Keeps the drawing for when everybody has gone: whoever comes back goes on where they were. */
export function createBoardMemory(editor: Editor, key: string) {
  const all = () => editor.getSceneElementsIncludingDeleted()
  let kept = hashElementsVersion(all())
  let keeping: ReturnType<typeof setTimeout> | undefined

  function keep(): void {
    clearTimeout(keeping)
    keeping = undefined
    const version = hashElementsVersion(all())
    if (version === kept) return
    kept = version
    keepBoard(key, all().filter(isShared))
  }

  return {
    keep,
    /** The editor reports every change, of the view too. */
    notice(): void {
      keeping ??= setTimeout(keep, keepsWithin)
    },
  }
}
