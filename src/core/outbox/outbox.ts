import { type Answer, isRefusal, isSuccess, refusalMessage, storedToken } from '../http'
import type { Unsent } from '../records'
import type { Refused } from '../services/answers'
import { authStore } from '../session/authStore'
import { decodeTokenPayload } from '../session/decodeTokenPayload'
import { hasId } from '../shapes'
import type { Delivered } from '../windowEvents'
import { inTurn } from './inTurn'
import { applyDelivery, isSameRecord, isWaiting, putRecord, type Sendable } from './putRecord'

/**
 * The way out for everything that people write. A record stands in its own list from the first moment, marked as waiting,
 * and leaves that state only by an answer of the service. So a closed page, a second tab or a service that is down loses
 * no word, and since each request names the record's `clientId`, the service stores none twice.
 */
export type Shelf<T extends Sendable> = {
  /** Records of one shelf go out in the order in which they were written. */
  name: string
  isNewestFirst?: boolean
  read(): T[]
  write(change: (list: T[]) => T[]): void
  /** Makes a record ready to travel, where that takes time. */
  seal?(record: T): Promise<T>
  /** Must ask the service at once: between the look at the session and the request nobody else may sign in. */
  post(record: T): Promise<Answer>
  /** Tells the screens what became of a record. */
  tell(change: Delivered<T>): void
}

/** The service refused it. `refused` stays in the list, marked, until somebody takes it back. */
export type NotSent<T> = Refused & { refused?: T }

const shortestPause = 2_000
const longestPause = 60_000
const pauses = new Map<string, { length: number; timer: ReturnType<typeof setTimeout> }>()

/** Whose session the next request belongs to. The token is asked each time: another tab may have changed it. */
function sessionOwner(): string {
  const token = storedToken()
  return token && String(decodeTokenPayload(token)?.id ?? authStore.getUser()?.id ?? '')
}

/** Without the unsent words of whoever used this browser before: these wait for their author. */
export function withoutForeign<T extends Unsent>(list: T[]): T[] {
  const owner = sessionOwner()
  const isForeign = ({ delivery, authorId }: T) => delivery !== undefined && authorId !== owner
  return list.some(isForeign) ? list.filter((record) => !isForeign(record)) : list
}

function nextToSend<T extends Sendable>(shelf: Shelf<T>): T | undefined {
  const waiting = withoutForeign(shelf.read().filter(isWaiting))
  return shelf.isNewestFirst ? waiting.at(-1) : waiting[0]
}

/** What the record is after this answer; nothing when it was stored before and has been deleted since. */
function afterAnswer<T extends Sendable>(record: T, { status, body }: Answer): T | undefined {
  if (isSuccess(status) && hasId<T>(body)) return { ...body, clientId: record.id, replyTo: body.replyTo ?? record.replyTo }
  if (status === 410) return undefined
  const waitsOn = !isRefusal(status) || status === 401 || status === 429 // for the next sign-in, for a quieter moment
  return waitsOn ? record : { ...record, delivery: 'refused', refusal: refusalMessage(body) }
}

/** The answer may be lost, and the record known all the same: the service tells everybody in the channel of it. */
const heardOf = <T extends Sendable>(shelf: Shelf<T>, { id }: T): T | undefined =>
  shelf.read().find(({ clientId, delivery }) => clientId === id && !delivery)

/** Answers whether the record has left the queue. */
async function post<T extends Sendable>(shelf: Shelf<T>, was: T): Promise<boolean> {
  const session = storedToken()
  const ready = shelf.seal ? await shelf.seal(was) : was
  if (storedToken() !== session) return false
  const answered = afterAnswer(was, await shelf.post(ready))
  const now = answered === was ? (heardOf(shelf, was) ?? was) : answered
  if (now === was || storedToken() !== session) return false
  shelf.write((list) => applyDelivery(list, { was, now }, shelf.isNewestFirst))
  shelf.tell({ was, now })
  return !shelf.read().some((one) => one.id === was.id && isWaiting(one))
}

/** Stops at the first record that gets no answer: whatever was written after it waits behind it. */
async function sendInOrder<T extends Sendable>(shelf: Shelf<T>, lastId?: string): Promise<void> {
  for (let next = nextToSend(shelf); next; next = nextToSend(shelf)) {
    if (!(await post(shelf, next))) return tryLater(shelf)
    if (next.id === lastId) break
  }
  clearTimeout(pauses.get(shelf.name)?.timer)
  pauses.delete(shelf.name)
}

function tryLater<T extends Sendable>(shelf: Shelf<T>): void {
  const last = pauses.get(shelf.name)
  clearTimeout(last?.timer)
  const length = last ? Math.min(last.length * 2, longestPause) : shortestPause
  pauses.set(shelf.name, { length, timer: setTimeout(() => sendWaiting(shelf), length) })
}

export async function sendWaiting<T extends Sendable>(shelf: Shelf<T>): Promise<void> {
  if (nextToSend(shelf)) await inTurn(shelf.name, () => sendInOrder(shelf))
}

/** From here on the record is safe. `senderId` counts when the session has just ended. */
export function shelve<T extends Sendable>(shelf: Shelf<T>, record: T, senderId = ''): void {
  const waiting: T = { ...record, delivery: 'waiting', authorId: sessionOwner() || senderId }
  shelf.write((list) => putRecord(list, waiting, shelf.isNewestFirst))
  shelf.tell({ now: waiting })
}

/** Answers the service's record, the waiting one when no answer came, or why the service refused it. */
export async function send<T extends Sendable>(shelf: Shelf<T>, record: T, senderId?: string): Promise<T | NotSent<T>> {
  shelve(shelf, record, senderId)
  await inTurn(shelf.name, () => sendInOrder(shelf, record.id))
  const now = shelf.read().find((one) => isSameRecord(one, record))
  return now && now.delivery !== 'refused' ? now : { success: false, message: now?.refusal ?? '', refused: now }
}

/**
 * Takes an unsent record out of its list, after a request that may be under way. Answers the service's record when it has
 * gone out all the same.
 */
export function takeBack<T extends Sendable>(shelf: Shelf<T>, id: string): Promise<T | undefined> {
  return inTurn(shelf.name, async () => {
    const record = shelf.read().find((one) => one.id === id || one.clientId === id)
    if (!record?.delivery) return record
    shelf.write((list) => list.filter((one) => one !== record))
    shelf.tell({ was: record })
  })
}
