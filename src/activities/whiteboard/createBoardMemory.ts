import { hashElementsVersion } from '@excalidraw/excalidraw'
import { type Editor, isShared, mergeElements, readElements } from './boardElements'
import { isAlone, keepBoard, readBoard } from './keptBoards'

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
    /** What has been drawn here in another tab. */
    async takeIn(): Promise<void> {
      if (isAlone(key)) mergeElements(editor, readElements(await readBoard(key)) ?? [])
    },
    /** The editor reports every change, of the view too. */
    notice(): void {
      keeping ??= setTimeout(keep, keepsWithin)
    },
  }
}
