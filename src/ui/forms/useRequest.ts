import { useRef, useState } from 'react'
import { isRefused, type Refused } from '@/core/services/answers'
import { useTranslation } from '../texts'
import { refusalText } from './refusalText'

/**
 * Asks the service, waits, and says why it refused. One request at a time: a second press while it runs asks nothing,
 * unless requests may run `sideBySide`, as those for the rows of a list. `problem` tells of the last one.
 */
export function useRequest({ sideBySide = false } = {}) {
  const { t } = useTranslation()
  const [running, setRunning] = useState(0)
  const [problem, setProblem] = useState('')
  const runs = useRef(false) // two presses may come before the next render

  /** Null when it has not happened; `failure` stands in for a reason that the service doesn't give. */
  const ask = async <T extends object>(request: () => Promise<T | Refused>, failure?: string): Promise<T | null> => {
    if (runs.current && !sideBySide) return null
    runs.current = true
    setProblem('')
    setRunning((count) => count + 1)
    const answer = await request()
    runs.current = false
    setRunning((count) => count - 1)
    if (!isRefused(answer)) return answer
    setProblem(refusalText(answer, t, failure))
    return null
  }

  return { ask, isRunning: running > 0, problem, setProblem }
}
