import { base64ToBytes } from '../base64'
import { isRecord, type UnknownRecord } from '../shapes'

/** What a session token says about its owner, or nothing when the text is no JSON Web Token. It proves nothing here. */
export function decodeTokenPayload(token: string): UnknownRecord | null {
  const parts = token.replace(/^Bearer /, '').split('.')
  if (parts.length !== 3 || !parts[1]) return null
  try {
    const bytes = base64ToBytes(parts[1].replaceAll('-', '+').replaceAll('_', '/'))
    const payload: unknown = JSON.parse(new TextDecoder().decode(bytes))
    return isRecord(payload) ? payload : null
  } catch {
    return null
  }
}
