import { type Answer, apiClient, isFailure, isSilence, isSuccess, refusalMessage, request } from '../http'
import { makeId } from '../ids'
import { addMissing, type MendedField } from '../mendFields'
import { hasId, isRecord, type UnknownRecord } from '../shapes'

/**
 * Every change answers its record, or this: it has not happened. `message` says why in the service's language (it may be
 * empty, and is translated where it is shown, `values` filled in). `isUnanswered`: nobody refused it, the service was
 * silent.
 */
export type Refused = UnknownRecord & {
  id?: undefined
  success: false
  message: string
  values?: Record<string, string | number>
  isUnanswered?: boolean
}

/** What an action answers that has no record to give. */
export type Reply = object | Refused

export const refused = (message = '', values?: Refused['values']): Refused => ({ success: false, message, ...(values && { values }) })

/** Nobody has answered. */
export const unanswered: Refused = { ...refused(), isUnanswered: true }

export const isRefused = (answer: unknown): answer is Refused => isRecord(answer) && answer.success === false

type WriteMethod = 'POST' | 'PUT' | 'PATCH' | 'DELETE'

const whyNot = ({ status, body }: Answer): Refused => (isSilence(status) ? unanswered : refused(refusalMessage(body)))

/** A record as the service has it now, for a change that is about to be laid over it. */
export async function loadLatest<T>(path: string, isWhole: (answer: unknown) => answer is T): Promise<T | Refused> {
  const answer = await request('GET', path, undefined, { mayRepeat: true })
  return isSuccess(answer.status) && isWhole(answer.body) ? answer.body : whyNot(answer)
}

type WriteOptions = {
  /** Finds the statuses with which a change has failed for good, though this device keeps it and sends it later. */
  keptUnless?: (status: number) => boolean
  /** Whether a second copy does no harm. Only then is there an end to the waiting. */
  mayRepeat?: boolean
}

/**
 * Asks for a change. With a `refusal` nothing may change on this device, and whoever asked says why: silence is a failure
 * too, since nothing sends the change later. Only whoever keeps it here says so with `keptUnless`, and goes on with the
 * empty record when no answer came.
 */
export async function write(method: WriteMethod, path: string, data?: unknown, options: WriteOptions = {}) {
  const { keptUnless, mayRepeat = keptUnless !== undefined || method !== 'POST' } = options
  const { status, body } = await request(method, path, data, { mayRepeat })
  const hasFailed = keptUnless ?? isFailure
  const refusal = hasFailed(status) ? whyNot({ status, body }) : null
  const answer: unknown = isSuccess(status) ? body : {}
  return { refusal, answer }
}

/** The ids of records that are to be made, until the service answers, by the words in which they were asked for. */
const wanted = new Map<string, { clientId: string; askedAt: number }>()
const longestWish = 10 * 60_000

/**
 * Makes a record that nothing sends later. The service may have it though no answer came: whoever asks again in the same words
 * soon gets no second one; hours later they want another. `wish` says the same each time where the record cannot, as it names a moment.
 */
export async function create<T extends { id: string }>(path: string, record: object, wish = record): Promise<T | Refused> {
  const words = path + JSON.stringify(wish)
  const earlier = wanted.get(words)
  const clientId = earlier && Date.now() - earlier.askedAt < longestWish ? earlier.clientId : makeId('new')
  wanted.set(words, { clientId, askedAt: Date.now() })
  const { refusal, answer } = await write('POST', path, { ...record, clientId })
  const reply = refusal ?? (hasId<T>(answer) ? answer : unanswered)
  if (!(isRefused(reply) && reply.isUnanswered)) wanted.delete(words)
  return reply
}

const isPartial = <T>(answer: unknown): answer is Partial<T> => isRecord(answer)

/** The answer as it came, else the empty record. */
export const recordIn = <T>(answer: unknown): Partial<T> => (isPartial<T>(answer) ? answer : {})

/** A record of the service is taken for whole when it has this key. */
export const holds = <T>(answer: unknown, key: keyof T & string): answer is T => isRecord(answer) && (answer[key] ?? null) !== null

/** For writes that only pass on what the service says, the refusal included. */
export async function ask<T = object>(method: WriteMethod, path: string, data?: unknown) {
  const { refusal, answer } = await write(method, path, data)
  return refusal ?? recordIn<T & { success: true; message: string }>(answer)
}

/** For a change that counts only once the service has said `success`. */
export async function demand<T = object>(method: WriteMethod, path: string, data?: unknown) {
  const answer = await ask<T>(method, path, data)
  return isRefused(answer) || answer.success ? answer : refused(answer.message)
}

/**
 * The records of a list. One that nobody can name is passed over: it doesn't take the others along. Null when this is no
 * list, which is not the same as an empty one.
 */
export const recordsOf = <T>(list: unknown): T[] | null =>
  Array.isArray(list) ? list.filter((entry: unknown): entry is T => hasId(entry)) : null

/** Null when no list came. No record lacks one of the fields that are `needed`. */
export async function loadList<T extends object>(
  path: string,
  params?: Record<string, unknown>,
  needed: (keyof T & MendedField)[] = [],
): Promise<T[] | null> {
  const records = recordsOf<T>(await apiClient.get(path, { params }))
  return records && addMissing(records, needed)
}

/** The list in an answer: the answer itself, or what stands under the first of these keys that holds one. Null when none does. */
export function listIn<T>(answer: unknown, ...keys: string[]): T[] | null {
  const lists = isRecord(answer) ? keys.map((key) => answer[key]) : [answer]
  return recordsOf(lists.find(Array.isArray))
}
