const longestFrame = 50 // a hidden page has no frames

const waiting: (() => void)[] = []
let isPausing = false
let isPaused = false

function atNextFrame(job: () => void): void {
  const frame = requestAnimationFrame(run)
  const timer = setTimeout(run, longestFrame)
  function run() {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
    job()
  }
}

function goOn(): void {
  isPaused = false
  for (let job = waiting.shift(); job; job = waiting.shift()) inFrames(job)
}

function pause(): void {
  isPausing = false
  isPaused = true
  atNextFrame(() => atNextFrame(goOn))
}

/**
 * Runs a job at once, and whatever comes right after it together two frames later, in its order. So a hundred events a second
 * make thirty drawings: nobody sees the difference, and every other frame is free for keys and clicks.
 */
export function inFrames(job: () => void): void {
  if (isPaused) return void waiting.push(job)
  if (!isPausing) queueMicrotask(pause)
  isPausing = true
  job()
}
