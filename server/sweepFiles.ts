import { alone } from './alone'
import type { Files } from './files'

const [firstAfter, nextAfter, pause] = [60_000, 6 * 60 * 60_000, 10]

/** Lets files that nobody uses go while the service runs, one small step at a time. Answers how to stop it. */
export function sweepFiles(files: Files): () => void {
  let sweep = files.sweep()
  let timer = setTimeout(step, firstAfter)

  function step(): void {
    let isOver = true // also when it fails: the next sweep begins anew
    alone(() => {
      isOver = sweep.next().done ?? false
    })()
    if (isOver) sweep = files.sweep()
    timer = setTimeout(step, isOver ? nextAfter : pause)
  }

  return () => clearTimeout(timer)
}
