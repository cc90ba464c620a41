import { useEffect } from 'react'

function pressEscape(): void {
  const press = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true })
  const target = document.activeElement ?? document.body
  target.dispatchEvent(press)
}

/** Stands in whatever lies over the page: a phone's back gesture then closes that, as Escape does, and doesn't leave the page. */
export function BackGesture() {
  useEffect(() => {
    if (!('CloseWatcher' in window) || !window.matchMedia('(pointer: coarse)').matches) return
    let watcher: CloseWatcher
    const watch = () => {
      watcher = new CloseWatcher()
      watcher.onclose = () => {
        pressEscape()
        watch() // a panel may stay open, to ask about what isn't saved
      }
    }
    watch()
    return () => watcher.destroy()
  }, [])
  return null
}
