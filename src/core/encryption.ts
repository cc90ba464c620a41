import { base64ToBytes, bytesToBase64 } from './base64'
import { settings } from './settings'
import { readItem, writeItem } from './storage'

/** An encrypted text: this prefix, the initialisation vector, ":" and the ciphertext, both in base64. */
export const ENCRYPTED_PREFIX = 'enc:v1:'
const unreadable = '🔒 [Pesan Terenkripsi]'

const keys = new Map<string, Promise<CryptoKey>>()
const plainTexts = new Map<string, string>()

const toBytes = (text: string) => new TextEncoder().encode(text)

/** A page that came over plain HTTP has no `subtle`, unless its address is of this machine. */
export const canEncrypt = (): boolean => typeof window !== 'undefined' && Boolean(globalThis.crypto?.subtle)

export const isEncryptedText = (text: unknown): boolean => typeof text === 'string' && text.startsWith(ENCRYPTED_PREFIX)

export const getCachedPlaintext = (text?: string | null): string | undefined => plainTexts.get(text ?? '')

export const isE2eeEnabled = (): boolean => readItem('quorvane_e2ee_enabled')

export function setE2eeEnabled(isEnabled: boolean): void {
  writeItem('quorvane_e2ee_enabled', isEnabled)
}

async function makeKey(channelId: string): Promise<CryptoKey> {
  if (!settings.e2eeKeySalt) throw new Error('This deployment sets no salt for message keys.')
  const material = await crypto.subtle.importKey('raw', toBytes(channelId), 'PBKDF2', false, ['deriveKey'])
  const derivation = { name: 'PBKDF2', hash: 'SHA-256', iterations: 100_000, salt: toBytes(settings.e2eeKeySalt) }
  return crypto.subtle.deriveKey(derivation, material, { name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
}

/** Costly, so once for each channel, also when a whole screen of messages asks at the same time. */
function deriveChannelKey(channelId: string): Promise<CryptoKey> {
  const known = keys.get(channelId)
  if (known) return known
  const key = makeKey(channelId)
  keys.set(channelId, key)
  key.catch(() => keys.delete(channelId))
  return key
}

/** Never keeps a message from being sent: where nothing can be encrypted, the text comes back as it is. */
export async function encryptMessageText(text: string, channelId: string): Promise<string> {
  if (!text || !canEncrypt()) return text
  try {
    const key = await deriveChannelKey(channelId)
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const cipher = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, toBytes(text))
    const encrypted = `${ENCRYPTED_PREFIX}${bytesToBase64(iv)}:${bytesToBase64(cipher)}`
    plainTexts.set(encrypted, text)
    return encrypted
  } catch (failure) {
    console.warn('[E2EE] Encryption failed, falling back to plaintext:', failure)
    return text
  }
}

export async function decryptMessageText(text: string, channelId: string): Promise<{ text: string; isEncrypted: boolean }> {
  if (!isEncryptedText(text) || !canEncrypt()) return { text, isEncrypted: false }
  const known = getCachedPlaintext(text)
  if (known !== undefined) return { text: known, isEncrypted: true }
  const [iv, cipher] = text.slice(ENCRYPTED_PREFIX.length).split(':')
  if (!iv || !cipher) return { text, isEncrypted: false }
  try {
    const key = await deriveChannelKey(channelId)
    const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: base64ToBytes(iv) }, key, base64ToBytes(cipher))
    const plainText = new TextDecoder().decode(plain)
    plainTexts.set(text, plainText)
    return { text: plainText, isEncrypted: true }
  } catch (failure) {
    console.warn('[E2EE] Decryption failed:', failure)
    return { text: unreadable, isEncrypted: true }
  }
}
