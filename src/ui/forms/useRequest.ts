import { useRef, useState } from 'react'
import type { Refused } from '@/core/services/answers'

const isRefused = (answer: object): answer is Refused => 'success' in answer && answer.success === false

/** One request at a time: a second press while it runs asks nothing. `problem` says why the last one was refused. */
export function useRequest() {
  const [isRunning, setIsRunning] = useState(false)
  const [problem, setProblem] = useState('')
  const runs = useRef(false) // two presses may come before the next render

  /** Null when the service refuses, for which `failure` stands in when it gives no reason. */
  const ask = async <T extends object>(request: () => Promise<T | Refused>, failure: string): Promise<T | null> => {
    if (runs.current) return null
    runs.current = true
    setProblem('')
    setIsRunning(true)
    const answer = await request()
    runs.current = false
    setIsRunning(false)
    if (!isRefused(answer)) return answer
    setProblem(answer.message || failure)
    return null
  }

  return { ask, isRunning, problem, setProblem }
}
