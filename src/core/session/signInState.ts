import { randomCharacters } from '../ids'
import { isRecord, type UnknownRecord } from '../shapes'

const nonceKey = 'quorvane_sign_in_nonce'

/**
 * What travels to the identity provider and back. The nonce shows on return that the sign-in began in this tab: without
 * it, somebody's link could sign a person into another account.
 */
export function makeSignInState(providerName: string): string {
  const nonce = randomCharacters(32)
  sessionStorage.setItem(nonceKey, nonce)
  return JSON.stringify({ providerName, from: window.location.href, didodavevedoLogin: 'true', login: 'true', nonce })
}

function parse(state: string): UnknownRecord {
  try {
    const value: unknown = JSON.parse(state)
    return isRecord(value) ? value : {}
  } catch {
    return {}
  }
}

/** Nothing when this tab has begun no such sign-in. It answers once: a code works once. */
export function takeSignInState(state: string): { providerName: string; from: string } | null {
  const { providerName, from, nonce } = parse(state)
  const expected = sessionStorage.getItem(nonceKey)
  if (!expected || nonce !== expected) return null
  sessionStorage.removeItem(nonceKey)
  return { providerName: String(providerName || 'google'), from: String(from ?? '') }
}
