import { storedToken } from '../http'
import type { CurrentUser } from '../records'
import { settings } from '../settings'
import type { UnknownRecord } from '../shapes'
import { readItem } from '../storage'
import { decodeTokenPayload } from './decodeTokenPayload'

const firstText = (...values: unknown[]): string => values.find((value): value is string => typeof value === 'string' && value !== '') ?? ''

const stockPhotos = ['53994a69daeb', settings.stockPhotoDomain].filter(Boolean)
const brandPictures = ['logo.png', 'logo.svg', 'brand-assets']

/** The first picture address there is, unless it is known to show nobody's face. */
export function pickPicture(candidates: unknown[], isChecked = false): string | null {
  const address = firstText(...candidates)
  const placeholders = isChecked ? [...stockPhotos, ...brandPictures] : stockPhotos
  return placeholders.some((text) => address.includes(text)) ? null : address || null
}

/** What the token says, what the service says over it, and the name and picture to show. */
export function makeUser(payload: UnknownRecord, answer: UnknownRecord, avatar: string | null, displayName?: unknown): CurrentUser {
  const known = { ...payload, ...answer }
  const fullName = [known.firstName, known.lastName].filter(Boolean).join(' ').trim()
  return {
    ...known,
    id: firstText(answer.id, payload.id),
    email: firstText(answer.email, payload.email),
    name: firstText(displayName, fullName, known.username, known.email),
    avatar,
    imageUrl: avatar,
  }
}

export const isGuestToken = (token: string): boolean => token.startsWith('guest_jwt_')
/** No service has issued such a token. */
export const isMockToken = (token: string): boolean => token.startsWith('mock_jwt_')

/** Who is signed in according to this device. The service has the last word: see `restoreSession`. */
export function readSessionUser(): CurrentUser | null {
  const token = storedToken()
  if (!token || isMockToken(token)) return null
  const stored = readItem('quorvane_current_user')
  const known = firstText(stored?.id, stored?.email) ? stored : decodeTokenPayload(token)
  if (!known?.id && !known?.email) return null
  return makeUser({}, known, firstText(known.avatar, known.imageUrl) || null, known.name)
}
