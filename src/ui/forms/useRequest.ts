import { useRef, useState } from 'react'
import { keepingPage } from '@/core/keepingPage'
import { isRefused, type Refused } from '@/core/services/answers'
import { announce } from '@/core/windowEvents'
import { useTranslation } from '../texts'
import { refusalText } from './refusalText'
import { useOpening } from './useOpening'

/**
 * Asks the service, waits, and says why it refused. One request at a time: a second press while it runs asks nothing,
 * unless requests may run `sideBySide`, as those for the rows of a list. `problem` and `isStillOpen`
 * tell of the last one.
 *
 * What closes, empties or leads on after an answer asks `isStillOpen` at once: by then the person may have closed the form,
 * and be in the next one. A hook that outlives its form says when that `isOpen`. Why it was refused then stands by the composer.
 */
export function useRequest({ sideBySide = false, isOpen = true } = {}) {
  const { t } = useTranslation()
  const [running, setRunning] = useState(0)
  const [problem, setProblem] = useState('')
  const runs = useRef(false) // two presses may come before the next render
  const noteOpening = useOpening(isOpen)
  const isStillOpen = useRef<() => boolean>(() => false) // of the last request

  /** Null when it has not happened; `failure` stands in for a reason that the service doesn't give. */
  const ask = async <T extends object>(request: () => Promise<T | Refused>, failure?: string): Promise<T | null> => {
    if (runs.current && !sideBySide) return null
    runs.current = true
    const isSeen = noteOpening()
    isStillOpen.current = isSeen
    setProblem('')
    setRunning((count) => count + 1)
    const answer = await keepingPage(request())
    runs.current = false
    setRunning((count) => count - 1)
    if (!isRefused(answer)) return answer
    setProblem(refusalText(answer, t, failure))
    const what = failure?.replace(/\.?$/, ':')
    if (!isSeen()) announce('quorvane_refused_unseen', [what, refusalText(answer, t)].filter(Boolean).join(' '))
    return null
  }

  return { ask, isRunning: running > 0, problem, setProblem, isStillOpen: () => isStillOpen.current() }
}
