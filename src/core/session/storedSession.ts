import type { CurrentUser } from '../records'
import { isRecord, type UnknownRecord } from '../shapes'
import { removeItem, writeItem } from '../storage'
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

  if (authStore.getUser()?.id !== user.id) {
    // What is of whoever was here before. What is unsent stays: it goes out only for the person who wrote it.
    removeItem('quorvane_colony_channels_v3')
    removeItem('quorvane_colony_dm_channels_v3')
    removeItem('quorvane_user_profile')
    removeItem('quorvane_user_settings')
    removeItem('quorvane_settled_settings')
  }
  const isStored = writeItem('token', token) && writeItem('ap_token', token) && writeItem('quorvane_current_user', user)
  if (typeof projectId === 'string' && projectId) writeItem('projectId', projectId)
  tellStorage()
  return isStored ? user : null
}

/** Forgets the session and nothing else: the rest of what this device holds waits for the next sign-in. */
export function dropSession(): void {
  removeItem('token')
  removeItem('ap_token')
  removeItem('quorvane_current_user')
  tellStorage()
}
