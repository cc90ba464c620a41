/*
 * Decides whether a text is short enough and whether enough time has passed since earlier sends.
 * Checking adds no send; only recordSend does, so a caller checks first and records once it goes
 * ahead. The times live in the module, shared by its callers until the page is loaded anew.
 */
import { showNumber } from '@/ui/translation/dates'
import { type Translate, translatorFor } from '@/ui/translation/translate'

export const messageLimit = 2_000

const shortestGap = 300
const stretch = 5_000
const sendsInStretch = 5

let lastSendAt = 0
let recentSends: number[] = []

const inIndonesian = translatorFor('id')

type RateCheck = { allowed: true } | { allowed: false; reason: string }

/** One limit for everything that a person sends, in whichever channel. */
export function checkSendRateLimit(t: Translate = inIndonesian): RateCheck {
  const now = Date.now()
  if (now - lastSendAt < shortestGap) return { allowed: false, reason: t('Harap tunggu sesaat sebelum mengirim pesan berikutnya.') }
  recentSends = recentSends.filter((sentAt) => now - sentAt <= stretch)
  const [oldest] = recentSends
  if (oldest === undefined || recentSends.length < sendsInStretch) return { allowed: true }
  // With the oldest send 2,000 ms back, 3,000 ms remain: 3 seconds. At exactly 5,000 ms, which
  // still counts, 0 remain and the floor of 1 applies.
  const seconds = Math.max(1, Math.ceil((stretch - (now - oldest)) / 1_000))
  const reason = t('Terlalu cepat mengirim pesan! Tunggu {{seconds}} detik (maksimal 5 pesan per 5 detik).', { seconds })
  return { allowed: false, reason }
}

/** To be noted before the message is built: a send that fails later counts as well. */
export function recordSend(): void {
  lastSendAt = Date.now()
  recentSends.push(lastSendAt)
}

export function validateMessageLength(text: string, t: Translate = inIndonesian): { valid: true } | { valid: false; error: string } {
  // Counts UTF-16 units, so one emoji can take two or more.
  if (text.length <= messageLimit) return { valid: true }
  const values = { count: showNumber(text.length, t), limit: showNumber(messageLimit, t) }
  return { valid: false, error: t('Pesan terlalu panjang ({{count}} karakter). Maksimal {{limit}} karakter.', values) }
}
