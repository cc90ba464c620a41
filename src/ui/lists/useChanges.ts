import { useState } from 'react'
import { isRefused, type Reply } from '@/core/services/answers'

/**
 * For lists that are changed on the screen first. Until the service has answered, `occasion` is empty: a list that was
 * asked for earlier would bring back what has just been dealt with. After the answer the lists are loaded anew.
 */
export function useChanges(cause: string) {
  const [underWay, setUnderWay] = useState(0)
  const [rounds, setRounds] = useState(0)
  const refetch = () => setRounds((count) => count + 1)

  /** What was changed is undone when the service refuses. */
  const ask = async (change: Promise<Reply>, undo: () => void): Promise<Reply> => {
    setUnderWay((count) => count + 1)
    const reply = await change
    if (isRefused(reply)) undo()
    setUnderWay((count) => count - 1)
    refetch()
    return reply
  }

  return { occasion: cause && underWay === 0 ? `${cause} ${rounds}` : '', ask, refetch }
}
