import { apiClient, isRefusal, isSuccess, type Nothing, refusalMessage, request } from '../http'
import { addMissing } from '../mendFields'
import { hasId, isRecord } from '../shapes'

/** What a write answers when the service refuses it: no record, only the sentence that says why (it may be empty). */
export type Refused = Nothing & { success: false; message: string }

/** What an action answers that has no record to give. */
export type Reply = { success?: boolean; message?: string }

type WriteMethod = 'POST' | 'PUT' | 'DELETE'

/**
 * Asks for a change. With a `refusal` nothing may change on this device. Else `answer` is what the service said, or the
 * empty record when no answer came: then the work goes on here.
 */
export async function write(method: WriteMethod, path: string, data?: unknown, isRefused = isRefusal) {
  const { status, body } = await request(method, path, data, { mayRepeat: method !== 'POST' })
  const refusal: Refused | null = isRefused(status) ? { success: false, message: refusalMessage(body) } : null
  const answer: unknown = isSuccess(status) ? body : {}
  return { refusal, answer }
}

const isPartial = <T>(answer: unknown): answer is Partial<T> => isRecord(answer)

/** The answer as it came, else the empty record. */
export const recordIn = <T>(answer: unknown): Partial<T> => (isPartial<T>(answer) ? answer : {})

/** A record of the service is taken for whole when it has this key. */
export const holds = <T>(answer: unknown, key: keyof T & string): answer is T => isRecord(answer) && (answer[key] ?? null) !== null

/** For writes that only pass on what the service says, the refusal included; the empty record when no answer came. */
export async function send<T = Reply>(method: WriteMethod, path: string, data?: unknown, isRefused = isRefusal) {
  const { refusal, answer } = await write(method, path, data, isRefused)
  return recordIn<T & Reply>(refusal ?? answer)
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
  needed: (keyof T & string)[] = [],
): Promise<T[] | null> {
  const records = recordsOf<T>(await apiClient.get(path, { params }))
  return records && addMissing(records, needed)
}

/** The list in an answer: the answer itself, or what stands under the first of these keys that holds one. */
export function listIn<T>(answer: unknown, ...keys: string[]): T[] {
  const lists = isRecord(answer) ? keys.map((key) => answer[key]) : [answer]
  return recordsOf(lists.find(Array.isArray)) ?? []
}
