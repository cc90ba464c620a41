import { storedToken } from '../http'
import type { CurrentUser } from '../records'
import { isRecord, type UnknownRecord } from '../shapes'
import { leaveOnlyUnsent, readItem, removeItem, writeItem } from '../storage'
import { authStore } from './authStore'
import { decodeTokenPayload } from './decodeTokenPayload'
import { makeUser, pickPicture } from './sessionUser'

/** Tells the socket that the stored session has changed; the browser itself tells only the other tabs. */
const tellStorage = () => window.dispatchEvent(new Event('storage'))

/**
 * Stores the session that the service has opened and answers its user. Nothing when the answer holds no session, or when
 * this device can't keep it.
 */
export function openSession(answer: unknown): CurrentUser | null {
  if (!isRecord(answer)) return null
  const { token, projectId, ...fields } = answer
  if (typeof token !== 'string' || token === '') return null
  const payload: UnknownRecord = decodeTokenPayload(token) ?? {}
  const user = makeUser(payload, fields, pickPicture([fields.imageUrl, fields.avatar, payload.imageUrl]))

  const formerId = lastUserId()
  if (formerId !== user.id) forgetPerson(formerId)
  const isStored = writeItem('token', token) && writeItem('ap_token', token) && writeItem('quorvane_current_user', user)
  if (typeof projectId === 'string' && projectId) writeItem('projectId', projectId)
  tellStorage()
  return isStored ? user : null
}

/** Whoever is signed in, or was until their session ended. */
export const lastUserId = (): string =>
  String(authStore.getUser()?.id ?? decodeTokenPayload(storedToken())?.id ?? '') || readItem('quorvane_last_user_id')

function forgetPerson(id: string): void {
  try {
    leaveOnlyUnsent()
    if (id) sessionStorage.clear() // what they were writing in this tab; before a first sign-in the words are the newcomer's own
  } catch {
    // A store that this browser forbids holds nothing of the person.
  }
}

/** Forgets the session and nothing else: whoever signs in again as themselves finds what is theirs. */
export function dropSession(): void {
  const userId = lastUserId()
  if (userId) writeItem('quorvane_last_user_id', userId)
  removeItem('token')
  removeItem('ap_token')
  removeItem('quorvane_current_user')
  tellStorage()
}
