/** Safari knows no idle moments; a second from now is one. */
export function whenIdle(job: () => void): void {
  if (typeof window.requestIdleCallback === 'function') window.requestIdleCallback(job, { timeout: 4000 })
  else setTimeout(job, 1000)
}
