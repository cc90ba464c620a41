import { idNow } from '../givenIds'
import { type Answer, isFinal, isSuccess, refusalMessage, storedToken } from '../http'
import { keepingPage } from '../keepingPage'
import { placeOf } from '../localCache'
import type { Unsent } from '../records'
import type { Refused } from '../services/answers'
import { authStore } from '../session/authStore'
import { decodeTokenPayload } from '../session/decodeTokenPayload'
import { hasId } from '../shapes'
import type { Delivered } from '../windowEvents'
import { inTurn } from './inTurn'
import { applyDelivery, isSameRecord, isWaiting, putRecord, type Sendable } from './putRecord'
import { dropFiles, isUnsentFile, keepFiles, storeFile } from './unsentFiles'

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

const waitingOn = <T extends Sendable>(shelf: Shelf<T>): T[] => withoutForeign(shelf.read().filter(isWaiting))

const holdsFiles = ({ attachments }: Sendable): boolean => attachments?.some(isUnsentFile) ?? false

/** A file is stored before its message takes its turn. Nobody waits for it but who answers that message: the quote would be lost. */
function isReady(record: Sendable, waiting: Sendable[]): boolean {
  if (holdsFiles(record)) return false
  const answered = record.replyTo && waiting.find((one) => one !== record && one.id === record.replyTo?.id)
  return !answered || isReady(answered, waiting)
}

function nextToSend<T extends Sendable>(shelf: Shelf<T>): T | undefined {
  const waiting = waitingOn(shelf)
  const ready = waiting.filter((record) => isReady(record, waiting))
  return shelf.isNewestFirst ? ready.at(-1) : ready[0]
}

/** What the record is after this answer; nothing when it was stored before and has been deleted since. */
function afterAnswer<T extends Sendable>(record: T, { status, body }: Answer): T | undefined {
  if (isSuccess(status) && hasId<T>(body)) return { replyTo: record.replyTo, ...body, clientId: record.id }
  if (status === 410) return undefined
  if (status === 429) return { ...record, refusal: refusalMessage(body) } // goes out by itself, but who knows when
  return isFinal(status) ? { ...record, delivery: 'refused', refusal: refusalMessage(body) } : record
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
    if (!(await post(shelf, next))) return tryLater(shelf.name, () => sendWaiting(shelf))
    if (next.id === lastId) break
  }
  endPause(shelf.name)
}

const filesOf = <T extends Sendable>({ name }: Shelf<T>): string => `${name}_files`

const nextWithFile = <T extends Sendable>(shelf: Shelf<T>): T | undefined => waitingOn(shelf).find(holdsFiles)

/** Stores the first file that a message still holds. Answers whether that is done with. */
async function storeNext<T extends Sendable>(shelf: Shelf<T>, was: T): Promise<boolean> {
  const file = was.attachments?.find(isUnsentFile)
  const stored = file && (await storeFile(file))
  const isStillHeld = waitingOn(shelf).some(({ id, attachments }) => id === was.id && attachments?.some(({ url }) => url === file?.url))
  if (!isStillHeld) return true // taken back, stored by another tab, or somebody else is here
  if (!stored) return false
  const isRefused = 'refusal' in stored
  const attachments = was.attachments?.map((one) => (one === file && !isRefused ? { ...one, url: stored.url } : one))
  const now: T = isRefused ? { ...was, delivery: 'refused', refusal: stored.refusal } : { ...was, attachments }
  shelf.write((list) => putRecord(list, now, shelf.isNewestFirst))
  shelf.tell({ was, now })
  if (!isRefused) dropFiles([file])
  if (!holdsFiles(now)) void inTurn(shelf.name, () => sendInOrder(shelf))
  return !nextWithFile(shelf)?.attachments?.some(({ url }) => url === file.url)
}

/** One file after another, beside the texts. Each message goes out as soon as it has all of its own. */
async function storeInOrder<T extends Sendable>(shelf: Shelf<T>): Promise<void> {
  for (let next = nextWithFile(shelf); next; next = nextWithFile(shelf)) {
    if (!(await storeNext(shelf, next))) return tryLater(filesOf(shelf), () => sendWaiting(shelf))
  }
  endPause(filesOf(shelf))
}

function endPause(name: string): void {
  clearTimeout(pauses.get(name)?.timer)
  pauses.delete(name)
}

function tryLater(name: string, again: () => void): void {
  const last = pauses.get(name)
  clearTimeout(last?.timer)
  const length = last ? Math.min(last.length * 2, longestPause) : shortestPause
  pauses.set(name, { length, timer: setTimeout(again, length) })
}

/** For a request that has just had no answer. */
export const sendLater = <T extends Sendable>(shelf: Shelf<T>): void => tryLater(shelf.name, () => sendWaiting(shelf))

export async function sendWaiting<T extends Sendable>(shelf: Shelf<T>): Promise<void> {
  if (waitingOn(shelf).some(holdsFiles)) void inTurn(filesOf(shelf), () => storeInOrder(shelf))
  if (nextToSend(shelf)) await inTurn(shelf.name, () => sendInOrder(shelf))
}

/** From here on the record is safe. `senderId` counts when the session has just ended. */
export function shelve<T extends Sendable>(shelf: Shelf<T>, record: T, senderId = ''): T {
  const attachments = record.attachments && keepFiles(record.attachments)
  const sent = { ...record, ...(attachments && { attachments }), ...placeOf(record.channelId) }
  const waiting: T = { ...sent, delivery: 'waiting', authorId: sessionOwner() || senderId }
  shelf.write((list) => putRecord(list, waiting, shelf.isNewestFirst))
  shelf.tell({ now: waiting })
  return waiting
}

/** Answers the service's record, the waiting one when no answer came, or why the service refused it. */
export async function send<T extends Sendable>(shelf: Shelf<T>, record: T, senderId?: string): Promise<T | NotSent<T>> {
  shelve(shelf, record, senderId)
  if (waitingOn(shelf).some((one) => one.id === record.id && holdsFiles(one))) await inTurn(filesOf(shelf), () => storeInOrder(shelf))
  await inTurn(shelf.name, () => sendInOrder(shelf, record.id))
  const now = shelf.read().find((one) => isSameRecord(one, record))
  return now && now.delivery !== 'refused' ? now : { success: false, message: now?.refusal ?? '', refused: now }
}

/**
 * Does what changes a record that may be on its way only after the answer, which would undo it: `id` is what the service calls
 * the record by then.
 */
export function afterSending<T extends Sendable, R>(shelf: Shelf<T>, madeId: string, job: (id: string) => Promise<R>): Promise<R> {
  const isOnItsWay = shelf.read().some(({ id, delivery }) => id === madeId && delivery)
  return isOnItsWay ? inTurn(shelf.name, () => job(idNow(madeId))) : job(idNow(madeId))
}

/**
 * Takes an unsent record out of its list, after a request that may be under way. Answers the service's record when it has
 * gone out all the same.
 */
export async function takeBack<T extends Sendable>(shelf: Shelf<T>, id: string): Promise<T | undefined> {
  const find = () => shelf.read().find((one) => one.id === id || one.clientId === id)
  const take = async () => {
    const record = find()
    if (!record?.delivery) return record
    shelf.write((list) => list.filter((one) => one.id !== record.id))
    dropFiles(record.attachments)
    shelf.tell({ was: record })
  }
  return find()?.delivery === 'refused' ? take() : keepingPage(inTurn(shelf.name, take))
}
