import { useEffect, useEffectEvent } from 'react'

function pressEscape(): void {
  const press = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true })
  const target = document.activeElement ?? document.body
  target.dispatchEvent(press)
}

/**
 * Stands in whatever lies over the page: a phone's back gesture then closes that and doesn't leave the page. What doesn't
 * hear Escape names its own way to close.
 */
export function BackGesture({ onBack = pressEscape }: { onBack?(): void }) {
  const goBack = useEffectEvent(onBack)
  useEffect(() => {
    if (!('CloseWatcher' in window) || !window.matchMedia('(pointer: coarse)').matches) return
    let watcher: CloseWatcher
    const watch = () => {
      watcher = new CloseWatcher()
      watcher.onclose = () => {
        goBack()
        watch() // a panel may stay open, to ask about what isn't saved
      }
    }
    watch()
    return () => watcher.destroy()
  }, [])
  return null
}
