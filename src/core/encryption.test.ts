/*
 * Exercises message encryption against the real WebCrypto of Node, from the encrypted text's
 * length and layout to what comes back when nothing can be read. `reload` imports the module anew
 * under a chosen salt, so its maps of keys and plain texts start empty. Tests encrypt, reload and
 * then decrypt, which proves that the text came from the ciphertext and not from memory.
 */
import { webcrypto } from 'node:crypto'
import { beforeEach, expect, test, vi } from 'vitest'
import { settings } from './settings'

/**
 * Reassigned by each `reload`; a static import would go on pointing at the first copy and its
 * maps.
 */
let e2ee: typeof import('./encryption')

/** A page load: the keys and plain texts of the one before are gone. */
async function reload(salt = 'some-words-for-a-test') {
  // Both steps must come before the import: the reset makes the module run again, and `doMock`
  // isn't hoisted, so it can use `salt` and affects only imports after it.
  vi.resetModules()
  vi.doMock('./settings', () => ({ settings: { ...settings, e2eeKeySalt: salt } }))
  e2ee = await import('./encryption')
}

beforeEach(async () => {
  localStorage.clear()
  // The same object that the key test spies on, so its count sees the module's own calls.
  vi.stubGlobal('crypto', webcrypto)
  vi.spyOn(console, 'warn').mockReturnValue()
  await reload()
})

test.each([['Halo 👋 apa kabar?'], ['x'.repeat(300_000)]])('a text is read again after a reload', async (text) => {
  const encrypted = await e2ee.encryptMessageText(text, 'dm-a-b')
  // Prefix, 12 bytes of vector as 16 characters, ":", then the text with its 16-byte GCM tag in
  // base64. The greeting has 20 bytes: 7 + 16 + 1 + 48 = 72.
  expect(encrypted).toHaveLength(7 + 16 + 1 + 4 * Math.ceil((Buffer.byteLength(text) + 16) / 3))
  expect(await e2ee.encryptMessageText(text, 'dm-a-b')).not.toBe(encrypted)
  expect(e2ee.getCachedPlaintext(encrypted)).toBe(text)

  await reload()
  expect(e2ee.getCachedPlaintext(encrypted)).toBeUndefined()
  expect(await e2ee.decryptMessageText(encrypted, 'dm-a-b')).toEqual({ text, isEncrypted: true })
})

// Pins salt, channel, derivation and layout together: a change to one of them would leave messages
// already stored unreadable.
test('the stored form stays readable', async () => {
  const stored = 'enc:v1:AAECAwQFBgcICQoL:65N4V0XtKwrHTYOPRnUZxIwzHxI='
  expect(await e2ee.decryptMessageText(stored, 'ch_1')).toEqual({ text: 'Halo', isEncrypted: true })
})

test('another channel or another salt reads nothing, and the next try may succeed', async () => {
  const encrypted = await e2ee.encryptMessageText('rahasia', 'ch_1')
  const hidden = { text: '🔒 [Pesan Terenkripsi]', isEncrypted: true }
  await reload('other-words')
  expect(await e2ee.decryptMessageText(encrypted, 'ch_1')).toEqual(hidden)
  await reload()
  // The wrong channel goes first: once read, the text would come from the cache, which is keyed by
  // the encrypted text alone.
  expect(await e2ee.decryptMessageText(encrypted, 'ch_2')).toEqual(hidden)
  expect(await e2ee.decryptMessageText(encrypted, 'ch_1')).toEqual({ text: 'rahasia', isEncrypted: true })
})

// The three decryptions start together, so the second and third must find the promise of the first
// key, not a finished key.
test('a screen full of messages derives one key', async () => {
  const texts = await Promise.all(['a', 'b', 'c'].map((text) => e2ee.encryptMessageText(text, 'ch_1')))
  await reload()
  const derive = vi.spyOn(webcrypto.subtle, 'deriveKey')
  const shown = await Promise.all(texts.map((text) => e2ee.decryptMessageText(text, 'ch_1')))
  expect(shown.map(({ text }) => text)).toEqual(['a', 'b', 'c'])
  expect(derive).toHaveBeenCalledTimes(1)
})

// Without a salt `makeKey` throws, and the encryption catches that and hands the text back.
test('without a salt a text is sent as it is', async () => {
  await reload('')
  expect(await e2ee.encryptMessageText('halo', 'ch_1')).toBe('halo')
})

test.each(['halo', 'enc:v1:', 'enc:v1:only-one-part', ''])('"%s" is no encrypted text', async (text) => {
  expect(await e2ee.decryptMessageText(text, 'ch_1')).toEqual({ text, isEncrypted: false })
})

test.each([
  ['false', false],
  ['FALSE', true],
  ['0', true],
])('the switch holding %s is %s', (stored, isOn) => {
  localStorage.setItem('quorvane_e2ee_enabled', stored)
  expect(e2ee.isE2eeEnabled()).toBe(isOn)
})
