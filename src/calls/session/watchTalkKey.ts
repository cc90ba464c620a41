import { isTyping } from '@/ui/isTyping'

/** Says whether the key is held down. While somebody types it is a letter like others. */
export function watchTalkKey(keyCode: () => string | null, onChange: (isHeld: boolean) => void): () => void {
  let isHeld = false
  const change = (next: boolean) => {
    if (next !== isHeld) onChange(next)
    isHeld = next
  }
  const onKey = (event: KeyboardEvent) => {
    if (event.type === 'keyup' && event.key === 'Meta') change(false) // a Mac tells of no key that is let go while Cmd is down
    if (event.code !== keyCode() || (!isHeld && isTyping(event.target))) return
    event.preventDefault() // the space bar would press the button that has the focus
    change(event.type === 'keydown')
  }
  const release = () => change(false)
  window.addEventListener('keydown', onKey)
  window.addEventListener('keyup', onKey)
  window.addEventListener('blur', release)
  return () => {
    window.removeEventListener('keydown', onKey)
    window.removeEventListener('keyup', onKey)
    window.removeEventListener('blur', release)
  }
}
