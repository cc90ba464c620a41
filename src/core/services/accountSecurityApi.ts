import { deviceOf } from '../deviceOf'
import { apiClient, apiPath } from '../http'
import type { AccountSession, TwoFactorStatus } from '../records'
import { isRecord } from '../shapes'
import { ask, isRefused, loadList, type Refused, refused } from './answers'

export type TwoFactorSetup = { secret: string; otpauthUrl: string }

const ownPath = '/v1/users/me'
const startedAt = new Date().toISOString()

/** Of the only entry while the service doesn't tell who is signed in. */
export const ownSessionId = 'sess_current'

const thisDevice = (): AccountSession => ({
  id: ownSessionId,
  ...deviceOf(globalThis.navigator?.userAgent ?? ''),
  ipAddress: '',
  location: '',
  lastActive: 'Aktif sekarang',
  isCurrent: true,
  createdAt: startedAt,
})

/** An answer without backup codes is no success either. */
async function askForCodes(path: string, data: object): Promise<{ backupCodes: string[] } | Refused> {
  const answer = await ask<{ backupCodes: string[] }>('POST', path, data)
  if (isRefused(answer)) return answer
  return Array.isArray(answer.backupCodes) ? { backupCodes: answer.backupCodes } : refused()
}

/** Everything that keeps the own account safe: devices, the second factor, password, address, and its end. */
export const accountSecurityApi = {
  async getSessions(): Promise<AccountSession[]> {
    const sessions = await loadList<AccountSession>(`${ownPath}/sessions`, undefined, ['deviceName', 'browser', 'lastActive'])
    return sessions ?? [thisDevice()]
  },

  revokeSession: (id: string) => ask('DELETE', apiPath`/v1/users/me/sessions/${id}`),

  revokeAllOtherSessions: () => ask('POST', `${ownPath}/sessions/revoke-others`, {}),

  /** Null when the service doesn't say. */
  async getTwoFactorStatus(): Promise<TwoFactorStatus | null> {
    const answer = await apiClient.get(`${ownPath}/2fa/status`)
    if (!isRecord(answer) || typeof answer.isEnabled !== 'boolean') return null
    const { isEnabled, enabledAt, backupCodesRemaining } = answer
    const count = Number(backupCodesRemaining) || 0
    return {
      isEnabled,
      enabledAt: typeof enabledAt === 'string' ? enabledAt : null,
      hasBackupCodes: count > 0,
      backupCodesRemaining: count,
    }
  },

  async setupTwoFactor(account: string): Promise<TwoFactorSetup | Refused> {
    const answer = await ask<TwoFactorSetup>('POST', `${ownPath}/2fa/setup`, { account: account.replace(/\s/g, '') })
    if (isRefused(answer)) return answer
    const { secret, otpauthUrl } = answer
    return secret && otpauthUrl ? { secret, otpauthUrl } : refused()
  },

  async enableTwoFactor(secret: string, typed: string) {
    const code = typed.replace(/\s/g, '')
    if (!/^\d{6}$/.test(code)) return refused('Kode verifikasi harus berupa 6 digit angka')
    return askForCodes(`${ownPath}/2fa/enable`, { secret, code })
  },

  disableTwoFactor: () => ask('POST', `${ownPath}/2fa/disable`, {}),

  async getBackupCodes(): Promise<{ backupCodes: string[] } | Refused> {
    const answer = await apiClient.get(`${ownPath}/2fa/backup-codes`)
    return isRecord(answer) && Array.isArray(answer.backupCodes) ? { backupCodes: answer.backupCodes.map(String) } : refused()
  },

  regenerateBackupCodes: () => askForCodes(`${ownPath}/2fa/backup-codes/regenerate`, {}),

  async changePassword({ oldPassword, newPassword }: { oldPassword?: string; newPassword: string }) {
    if (newPassword.length < 6) return refused('Password baru minimal harus 6 karakter')
    return ask('POST', `${ownPath}/password`, { oldPassword: oldPassword || undefined, newPassword })
  },

  async updateEmail({ email, password }: { email: string; password?: string }): Promise<{ email: string } | Refused> {
    const address = email.trim().toLowerCase()
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address)) return refused('Format email tidak valid')
    const answer = await ask<{ email: string }>('PATCH', `${ownPath}/email`, { email: address, password: password || undefined })
    return isRefused(answer) ? answer : { email: answer.email || address }
  },

  disableAccount: () => ask('POST', `${ownPath}/disable`, {}),

  deleteAccount: (password?: string) => ask('DELETE', ownPath, password ? { password } : undefined),
}
