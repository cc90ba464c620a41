import { createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'
import { randomText } from './ids'

/** Passwords are kept as salted hashes. */
export function hashPassword(password: string, salt = randomBytes(16).toString('hex')): string {
  return `${salt}:${scryptSync(password, salt, 32).toString('hex')}`
}

export function isPassword(password: string, hash: string): boolean {
  const [salt = ''] = hash.split(':')
  return timingSafeEqual(Buffer.from(hashPassword(password, salt)), Buffer.from(hash))
}

// ---------- One-time codes, as authenticator apps make them (RFC 6238) ----------

const base32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'
const step = 30_000
const readable = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789' // I and O look like digits on paper

export const newTwoFactorSecret = (): string => randomText(16, base32)
export const newBackupCodes = (): string[] => Array.from({ length: 8 }, () => `${randomText(4, readable)}-${randomText(4, readable)}`)

export function oneTimeCode(secret: string, time = Date.now()): string {
  const bits = [...secret].map((letter) => base32.indexOf(letter).toString(2).padStart(5, '0')).join('')
  const key = Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)))
  const counter = Buffer.alloc(8)
  counter.writeBigUInt64BE(BigInt(Math.floor(time / step)))
  const digest = createHmac('sha1', key).update(counter).digest()
  const offset = (digest.at(-1) ?? 0) & 15
  return String((digest.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0')
}

/** Which code of the app this is, or the last of two in a row. Clocks differ: those just before and after the present one count too. */
export function stepOfCode(code: string, secret: string): number | undefined {
  const now = Math.floor(Date.now() / step)
  const at = (count: number) => oneTimeCode(secret, count * step)
  return [now - 1, now, now + 1].find((count) => code === at(count) || code === at(count - 1) + at(count))
}
