/*
 * Brings the session on this device in line with the service: the token names the user, two
 * requests fetch their record and profile, and `makeUser` lays the record over the token's
 * payload. The result is shown, then stored, then used for joining by mail domain. Without a
 * usable token nobody is shown; a later early return leaves the shown user alone.
 */
import { apiClient, apiPath, storedToken } from '../http'
import { isRecord, type UnknownRecord } from '../shapes'
import { readItem, writeItem } from '../storage'
import { decodeTokenPayload } from './decodeTokenPayload'
import { hasJoinedByDomain, joinByDomain } from './joinByDomain'
import type { SessionPage } from './SessionPage'
import { isGuestToken, isMockToken, makeUser, pickPicture } from './sessionUser'
import { dropSession } from './storedSession'

const recordOf = (answer: unknown): UnknownRecord => (isRecord(answer) ? answer : {})

/** Checks the stored session with the service. Without an answer the user stays as this device knows them. */
export async function restoreSession(page: SessionPage): Promise<void> {
  const token = storedToken()
  if (isGuestToken(token)) {
    dropSession()
    page.openPrompt()
  }
  if (!token || isGuestToken(token) || isMockToken(token)) return page.showUser(null)
  const payload = decodeTokenPayload(token)
  if (!payload?.id) return
  // Read before the requests, so that the comparison after them covers the whole wait.
  const known = readItem('quorvane_current_user')

  const [userAnswer, profileAnswer] = await Promise.all([
    apiClient.get(apiPath`/v1/users/${String(payload.id)}`),
    apiClient.get('/v1/users/me/profile'),
  ])
  const [answer, profile] = [recordOf(userAnswer), recordOf(profileAnswer)]
  // A sign-out, another sign-in or a change of the own record may have come first.
  const isLatest = storedToken() === token && readItem('quorvane_current_user') === known
  if (!isLatest || (!answer.id && !answer.email)) return

  const pictures = [profile.avatarUrl, profile.avatar, answer.imageUrl, answer.avatar, payload.imageUrl]
  // An `avatarUrl` of '' means no picture, so older addresses must not stand in for it; when it is
  // undefined, the next in `pictures` counts.
  const user = makeUser(payload, answer, pickPicture(profile.avatarUrl === '' ? [] : pictures, true), profile.displayName)
  page.showUser(user)
  writeItem('quorvane_current_user', user)
  if (!hasJoinedByDomain(user)) void joinByDomain(user, page.t, 'Domain Auto-Capture: Anda tergabung ke Colony: {{colonies}} 👑')
}
