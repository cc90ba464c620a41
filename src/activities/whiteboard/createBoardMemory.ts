import { hashElementsVersion } from '@excalidraw/excalidraw'
import { type Editor, isShared, mergeElements, readElements } from './boardElements'
import { keepBoard, readBoard } from './keptBoards'

const othersAnswerWithin = 1500
const connectsWithin = 10_000
const keepsWithin = 500 // a page that closes has no time left for it

type BoardMemoryOptions = {
  editor: Editor
  key: string
  /** Nothing stands here yet, so others may have to say what does. */
  isNew: boolean
  isAlone: boolean
}

/**
 * Keeps the drawing for when everybody has gone. Whoever opens a board that nobody else has open goes on where they were; with
 * others there, only what belongs to the same drawing comes back, such as strokes from after they had left.
 */
export function createBoardMemory({ editor, key, isNew, isAlone }: BoardMemoryOptions) {
  const all = () => editor.getSceneElementsIncludingDeleted()
  let kept = hashElementsVersion(all())
  let keeping: ReturnType<typeof setTimeout> | undefined
  let isReady = !isNew // before that, nothing takes the place of what was kept
  let hasHeard = false
  let beginning: ReturnType<typeof setTimeout> | undefined
  beginIn(isAlone ? 0 : connectsWithin)

  function beginIn(pause: number): void {
    clearTimeout(beginning)
    if (!isReady) beginning = setTimeout(() => void begin(), pause)
  }

  async function begin(): Promise<void> {
    const elements = readElements(await readBoard(key)) ?? []
    if (isReady) return
    isReady = true
    const ids = new Set(all().map(({ id }) => id))
    if (!hasHeard || elements.some(({ id }) => ids.has(id))) mergeElements(editor, elements)
    later()
  }

  function keep(): void {
    clearTimeout(keeping)
    keeping = undefined
    const version = hashElementsVersion(all())
    if (!isReady || version === kept) return
    kept = version
    keepBoard(key, all().filter(isShared))
  }

  function later(): void {
    keeping ??= setTimeout(keep, keepsWithin)
  }

  return {
    /** The editor reports every change, of the view too. */
    notice: later,
    /** The others have just been asked what stands here. */
    ask(): void {
      if (!isAlone) beginIn(othersAnswerWithin)
    },
    /** Somebody else has the board open. */
    hear(): void {
      hasHeard = true
    },
    /** What was here before counts no more. */
    clear(): void {
      isReady = true
      kept = Number.NaN
      keep()
    },
    keep,
    stop(): void {
      clearTimeout(beginning)
      keep()
    },
  }
}
