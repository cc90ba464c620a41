import { useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { unsentListChanges } from '@/core/outbox/listChangeShelf'
import type { Assignment, ListChange, Unsent } from '@/core/records'
import { waitingChanges } from '@/core/services/listChanges'
import { watchLists, withListChange } from '@/core/services/ownLists'
import { listen } from '@/core/windowEvents'

export type Card = Assignment & Unsent

type Input = {
  /** As the service has them. */
  cards: Assignment[]
  setCards(change: (cards: Assignment[]) => Assignment[]): void
  /** Whether a new card belongs into this list. */
  takesIn(card: Partial<Assignment>): boolean
}

/** The cards of a list, and over them what the service has yet to hear. What it has taken moves into the list itself. */
export function useUnsentCards({ cards, setCards, takesIn }: Input): Card[] {
  const unsent = useSyncExternalStore(watchLists, unsentListChanges)
  const isForHere = ({ method, fields }: ListChange) => method !== 'POST' || takesIn(fields)
  const onTaken = useEffectEvent((change: ListChange) => {
    if (isForHere(change)) setCards((latest) => withListChange(latest, change))
  })
  useEffect(() => listen('quorvane_card_changed', (change) => onTaken(change)), [])

  const waiting = waitingChanges('cards', unsent).filter(isForHere)
  /** The service may have a new card although its answer was lost. */
  const idHere = (recordId: string) => cards.find(({ clientId }) => clientId === recordId)?.id ?? recordId
  const asWaiting = ({ recordId, fields, ...change }: ListChange): ListChange => ({
    ...change,
    recordId: idHere(recordId),
    fields: { ...fields, delivery: 'waiting' },
  })
  return waiting.map(asWaiting).reduce(withListChange<Card>, cards)
}
