import { useEffect, useState } from 'react'
import type { Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useLoad } from '@/core/useLoad'
import { listen } from '@/core/windowEvents'
import { useArrival } from '@/ui/lists/useArrival'

/**
 * The public colonies. They are asked for again on every `occasion`, and whenever the stored colonies have changed. Only an
 * occasion also asks for one's own: that stores them, and so announces a change.
 */
export function useDirectory(occasion: string) {
  const [colonies, setColonies] = useState<Colony[]>([])
  const [rounds, setRounds] = useState(0)
  const { arrival, onAsk, onAnswer } = useArrival(occasion)
  const refetch = () => setRounds((count) => count + 1)

  useEffect(() => listen('quorvane_colonies_changed', () => setRounds((count) => count + 1)), [])
  useLoad(occasion, async () => {
    await coloniesApi.getColonies()
    refetch()
  })
  useLoad(occasion && rounds > 0 ? `${rounds}` : '', async (isCurrent) => {
    onAsk()
    const answer = await coloniesApi.loadDiscoverColonies()
    if (!isCurrent()) return
    onAnswer(answer !== null)
    if (answer) setColonies(answer)
  })

  return { colonies, arrival, refetch }
}

export type Directory = ReturnType<typeof useDirectory>
