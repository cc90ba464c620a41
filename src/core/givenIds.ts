import { readItem, writeItem } from './storage'
import { type Delivered, listen } from './windowEvents'

/** What the service calls the records that were made here. What was opened before goes on naming them as it did. */
const givenIds = new Map<string, string>()
const madeIds = new Map<string, string>()

export function noteGivenId(made: string, given: string): void {
  givenIds.set(made, given)
  madeIds.set(given, made)
}

export const idNow = (id: string): string => givenIds.get(id) ?? id

/**
 * Stays the same when the service gives the record its id: what is keyed by it goes on as it was. Of channels this also holds in
 * a tab that was closed meanwhile.
 */
export const lastingId = (id: string): string => madeIds.get(id) ?? (readItem('quorvane_made_id', id) || id)

if (typeof window !== 'undefined') {
  const note = ({ was, now }: Delivered<{ id: string }>) => was && now && was.id !== now.id && noteGivenId(was.id, now.id)
  listen('quorvane_colony_delivery', note)
  listen('quorvane_message_delivery', note)
  listen('quorvane_channel_delivery', (change) => {
    note(change)
    const { id = '' } = change.now ?? {}
    if (lastingId(id) !== id) writeItem('quorvane_made_id', lastingId(id), id)
  })
}
