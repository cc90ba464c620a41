import { mergeAnswer } from '../mergeAnswer'
import { type Shelf, withoutForeign } from './outbox'
import { inOrder, type Sendable } from './putRecord'

/**
 * Puts the list that the service answers onto the shelf, which stood at `before` when it was asked. What arrived since,
 * and what is still unsent, stays; a record whose answer was lost turns out to have gone out. Of a part of a list the answer
 * says nothing about what is outside of it.
 */
export function receiveList<T extends Sendable>(
  shelf: Shelf<T>,
  before: T[],
  answer: T[],
  isOutside: (record: T) => boolean = () => false,
): T[] {
  const now = shelf.read()
  const isAsked = (record: T) => record.delivery !== undefined || !isOutside(record)
  const outside = now.filter((record) => !isAsked(record))
  const { answered, added } = mergeAnswer(before.filter(isAsked), now.filter(isAsked), answer)
  const arranged = shelf.isNewestFirst ? [...added, ...answered, ...outside] : [...outside, ...answered, ...added]
  if (added.length + outside.length > 0 && !shelf.isNewestFirst) arranged.sort(inOrder)
  const isNews = arranged.length !== now.length || arranged.some((record, at) => record !== now[at])
  if (isNews) shelf.write(() => arranged)
  for (const was of now.filter(({ delivery }) => delivery)) {
    const found = answer.find(({ clientId }) => clientId === was.id)
    if (found) shelf.tell({ was, now: found })
  }
  return withoutForeign(shelf.read())
}
