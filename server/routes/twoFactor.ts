/*
 * Switches two-step login on and off for the signed-in account and hands out its backup codes.
 * Setup only puts a secret aside as pending; enabling makes it the active one once a code proves
 * that the app has it. The handlers share one row of secrets per account, read by `secretsOf` and
 * changed by `keep`.
 */
import type { TwoFactorStatus } from '@/core/records'
import { isDevelopmentAccount } from '../accounts'
import { complete, name, text } from '../fields'
import { Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import { newBackupCodes, newTwoFactorSecret, stepOfCode } from '../secrets'
import type { Account, Secrets } from '../store/rows'

export function twoFactorRoutes({ routes, store }: Service): void {
  const secretsOf = (me: Account): Secrets => store.secrets.get(me.id) ?? { id: me.id }
  // The merge is shallow: keys that aren't named stay, and one given as undefined overwrites.
  // Whoever changes a part of `twoFactor` must spread the rest.
  const keep = (me: Account, changes: Partial<Secrets>): void => void store.secrets.put({ ...secretsOf(me), ...changes })

  routes.get('/v1/users/me/2fa/status', ({ me }): TwoFactorStatus => {
    const { twoFactor } = secretsOf(me)
    const backupCodesRemaining = twoFactor?.backupCodes.length ?? 0
    const enabledAt = twoFactor?.enabledAt ?? null
    return { isEnabled: twoFactor !== undefined, enabledAt, hasBackupCodes: backupCodesRemaining > 0, backupCodesRemaining }
  })

  /** The only answer that ever holds the secret. */
  routes.post('/v1/users/me/2fa/setup', ({ me, body }) => {
    if (isDevelopmentAccount(me.id)) throw new Refusal(422, 'Akun pengembangan masuk tanpa kode.')
    const { account } = complete(body, { account: text(200) })
    const secret = newTwoFactorSecret()
    // An active `twoFactor` stays in force meanwhile. Another setup replaces the pending secret.
    keep(me, { pendingTwoFactor: secret })
    const query = new URLSearchParams({ secret, issuer: 'Quorvane', algorithm: 'SHA1', digits: '6', period: '30' })
    return { secret, otpauthUrl: `otpauth://totp/Quorvane:${encodeURIComponent(account || me.email)}?${query}` }
  })

  routes.post('/v1/users/me/2fa/enable', ({ me, body }) => {
    // The default applies when nothing is pending, as after a success. A repeated request is then
    // checked against the active secret.
    const { twoFactor, pendingTwoFactor: secret = twoFactor?.secret } = secretsOf(me) // the first answer may have been lost
    const { code } = complete(body, { code: name(20) })
    // Apps often show a code as `123 456`, so spaces are dropped. Without a secret `step` is falsy
    // too and meets the same refusal.
    const step = secret && stepOfCode(code.replace(/\s/g, ''), secret)
    if (!step) throw new Refusal(422, 'Kode ini salah. Periksa jam di perangkatmu.')
    const backupCodes = newBackupCodes()
    // Never goes back: with 100 stored, a code of step 99 leaves 100.
    const lastStep = Math.max(step, twoFactor?.lastStep ?? 0)
    keep(me, { pendingTwoFactor: undefined, twoFactor: { secret, enabledAt: new Date().toISOString(), backupCodes, lastStep } })
    return { success: true, backupCodes }
  })

  routes.post('/v1/users/me/2fa/disable', ({ me }) => {
    keep(me, { twoFactor: undefined })
    return ok
  })

  routes.get('/v1/users/me/2fa/backup-codes', ({ me }) => ({ backupCodes: secretsOf(me).twoFactor?.backupCodes ?? [] }))

  routes.post('/v1/users/me/2fa/backup-codes/regenerate', ({ me }) => {
    const { twoFactor } = secretsOf(me)
    if (!twoFactor) throw new Refusal(422, 'Verifikasi dua langkah belum aktif.')
    const backupCodes = newBackupCodes()
    // Only the codes are exchanged; the secret and `lastStep` go on, so the app needn't be set up
    // again.
    keep(me, { twoFactor: { ...twoFactor, backupCodes } })
    return { backupCodes }
  })
}
