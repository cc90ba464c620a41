import { mergeAnswer } from '../mergeAnswer'
import { type Shelf, withoutForeign } from './outbox'
import { inOrder, type Sendable } from './putRecord'

/**
 * Puts the list that the service answers onto the shelf, which stood at `before` when it was asked. What arrived since,
 * and what is still unsent, stays; a record whose answer was lost turns out to have gone out.
 */
export function receiveList<T extends Sendable>(shelf: Shelf<T>, before: T[], answer: T[]): T[] {
  const now = shelf.read()
  const { answered, added } = mergeAnswer(before, now, answer)
  const arranged = shelf.isNewestFirst ? [...added, ...answered] : [...answered, ...added]
  if (added.length > 0 && !shelf.isNewestFirst) arranged.sort(inOrder)
  const isNews = arranged.length !== now.length || arranged.some((record, at) => record !== now[at])
  if (isNews) shelf.write(() => arranged)
  for (const was of now.filter(({ delivery }) => delivery)) {
    const found = answer.find(({ clientId }) => clientId === was.id)
    if (found) shelf.tell({ was, now: found })
  }
  return withoutForeign(shelf.read())
}
