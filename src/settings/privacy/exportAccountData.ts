import { apiClient } from '@/core/http'
import { accountSecurityApi } from '@/core/services/accountSecurityApi'
import { nameInMail } from '@/core/services/personFields'
import { profileApi } from '@/core/services/profileApi'
import { settingsApi } from '@/core/services/settingsApi'
import { isRecord } from '@/core/shapes'
import { readItem } from '@/core/storage'
import { downloadText } from '@/ui/downloadText'

/** Hands the person what is known of them, as one file. Without the service it holds what this device knows. */
export async function exportAccountData(): Promise<void> {
  const [profile, userSettings, activeSessions, answer, colonies] = await Promise.all([
    profileApi.getProfile(),
    settingsApi.getSettings(),
    accountSecurityApi.getSessions(),
    apiClient.get('/v1/users/me'),
    apiClient.get('/v1/colony/colonies'),
  ])
  const account = isRecord(answer) && (answer.id || answer.email) ? answer : readItem('quorvane_current_user')
  const data = {
    exportedAt: new Date().toISOString(),
    application: 'Quorvane Communication Suite',
    version: '1.0.0',
    account,
    profile,
    userSettings,
    activeSessions,
    joinedColonies: Array.isArray(colonies) ? colonies : [],
  }
  const name = account?.username || nameInMail(account?.email) || 'user'
  downloadText(JSON.stringify(data, null, 2), `quorvane-account-data-${name}.json`, 'application/json')
}
