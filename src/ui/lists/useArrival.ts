import { useEffect, useState } from 'react'
import { listen } from '@/core/windowEvents'

/** What the service keeps for a person may be on its way, not have come, or be here. Only then an empty list says something. */
export type Arrival = 'underway' | 'failed' | 'here'

/** How many there are, as far as that is known. */
export const knownCount = ({ length }: unknown[], arrival: Arrival): number | undefined =>
  length > 0 || arrival === 'here' ? length : undefined

/** Follows the first load of a list; what has come once stays, whatever the later ones bring. Without a `cause` nothing is awaited. */
export function useArrival(cause: string) {
  const [arrival, setArrival] = useState<Arrival>('underway')
  useEffect(() => listen('quorvane_logout', () => setArrival('underway')), [])
  return {
    arrival: cause ? arrival : 'here',
    onAsk: () => setArrival((latest) => (latest === 'failed' ? 'underway' : latest)),
    onAnswer: (hasCome: boolean) => setArrival((latest) => (hasCome || latest === 'here' ? 'here' : 'failed')),
  } as const
}
