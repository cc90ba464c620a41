import { alone } from './alone'
import type { Files } from './files'

const [firstAfter, nextAfter, pause] = [60_000, 6 * 60 * 60_000, 10]

/**
 * Lets files that nobody uses go while the service runs, one small step at a time; at once after an account has gone, from the
 * beginning: whoever names the same file may have been looked at already. Answers how to stop it.
 */
export function sweepFiles(files: Files): () => void {
  let sweep = files.sweep()
  let timer = setTimeout(step, firstAfter)
  files.onForgotten(() => {
    clearTimeout(timer)
    sweep = files.sweep()
    timer = setTimeout(step, pause)
  })

  function step(): void {
    const began = performance.now()
    let isOver = true // also when it fails: the next sweep begins anew
    alone(() => {
      isOver = sweep.next().done ?? false
    })()
    if (isOver) sweep = files.sweep()
    const took = performance.now() - began
    timer = setTimeout(step, isOver ? nextAfter : Math.max(pause, took)) // others have half of the time, however busy the machine is
  }

  return () => clearTimeout(timer)
}
