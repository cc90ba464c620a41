import { useEffect, useState } from 'react'
import { mergeAnswer } from '@/core/mergeAnswer'
import { useLoad } from '@/core/useLoad'
import { listen } from '@/core/windowEvents'
import { useArrival } from './useArrival'
import { useChanges } from './useChanges'

type Listed = { id: string }

/** The same list when the answer says nothing new: nobody who shows it is drawn again. */
function withAnswer<T extends Listed>(before: T[], now: T[], answer: T[]): T[] {
  const { added, answered } = mergeAnswer(before, now, answer)
  const next = [...added, ...answered]
  return next.length === now.length && next.every((record, place) => record === now[place]) ? now : next
}

/**
 * A list that the service keeps for the signed-in person, loaded for every new `cause`; while that is empty, nothing is
 * asked for. A failed load leaves the list as it stands, and what has changed here since it was asked for stays changed.
 */
export function useServiceList<T extends Listed>(cause: string, load: () => Promise<T[] | null>) {
  const [list, setList] = useState<T[]>([])
  const { occasion, ask, refetch } = useChanges(cause)
  const { arrival, onAsk, onAnswer } = useArrival(cause)

  useLoad(occasion, async (isCurrent) => {
    const before = list
    onAsk()
    const answer = await load()
    if (!isCurrent()) return
    onAnswer(answer !== null)
    if (answer) setList((now) => withAnswer(before, now, answer))
  })

  useEffect(() => listen('quorvane_logout', () => setList([])), [])

  return { list, setList, arrival, ask, refetch }
}
