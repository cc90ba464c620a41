import { stepOfCode } from './secrets'
import type { Store } from './store/Store'

const minute = 60_000

/**
 * Answers nothing when the code is right, else for how many minutes no six digits count. These can be guessed: after five
 * wrong codes there is a wait, which grows, in whichever browser. What can't be guessed, a backup code or two of the app's
 * codes in a row, counts at any time: so nobody locks the owner out.
 */
export function checkSecondFactor(store: Store, userId: string, typed: string): { waits: number } | undefined {
  const secrets = store.secrets.get(userId)
  const twoFactor = secrets?.twoFactor
  if (!twoFactor) return undefined
  const { secret, backupCodes, lastStep = 0, wrongCodes = 0, waitsUntil = 0 } = twoFactor
  const keep = (changes: Partial<typeof twoFactor>) => void store.secrets.put({ ...secrets, twoFactor: { ...twoFactor, ...changes } })

  const now = Date.now()
  const code = typed.toUpperCase().replace(/[^A-Z\d]/g, '')
  const unused = backupCodes.filter((one) => one.replace('-', '') !== code)
  const step = stepOfCode(code, secret) ?? 0
  const isInTime = waitsUntil <= now || code.length > 6
  if (unused.length < backupCodes.length || (step > lastStep && isInTime)) {
    keep({ backupCodes: unused, lastStep: Math.max(step, lastStep), wrongCodes: 0, waitsUntil: 0 })
    return undefined
  }
  if (waitsUntil > now) return { waits: Math.ceil((waitsUntil - now) / minute) }

  const waits = Math.floor(Math.min(2 ** (wrongCodes - 4), 60))
  keep({ wrongCodes: wrongCodes + 1, waitsUntil: now + waits * minute })
  return { waits }
}
