/*
 * Shows the composer's current notice and clears it after seven seconds in a visible tab. The time
 * starts afresh when the notice changes and when the tab is shown again.
 */
import { useEffect } from 'react'
import { type LiveValue, useLiveValue } from '@/core/liveValue'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { Notice } from '../sending/composerState'

const readingTime = 7_000
const colours: Record<Notice['tone'], string> = {
  info: 'text-quiet',
  success: 'text-ok-text',
  warning: 'text-warn-text',
  error: 'text-danger-text',
}

/** What became of the last step, under the text that it was about. Nobody reads it while another tab is shown. */
export function ComposerNotice({ notice }: { notice: LiveValue<Notice | null> }) {
  const shown = useLiveValue(notice)
  useEffect(() => {
    if (!shown) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const count = () => {
      clearTimeout(timer)
      // Clears only the notice that this timer was started for; a newer one that has replaced it
      // stays.
      if (!document.hidden) timer = setTimeout(() => notice.write((latest) => (latest === shown ? null : latest)), readingTime)
    }
    count()
    document.addEventListener('visibilitychange', count)
    return () => {
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', count)
    }
  }, [shown, notice])
  // The status element remains without a notice, since screen readers announce changes inside a
  // live region they already know.
  return (
    <div role="status">
      {shown && <p className={mergeClassNames('animate-fade-in px-3.5 pt-0.5 pb-2 text-xs', colours[shown.tone])}>{shown.text}</p>}
    </div>
  )
}
