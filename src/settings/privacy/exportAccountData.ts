/*
 * Fetches five account resources at once, merges them into one JSON document and starts its
 * download. It is all or nothing: one unsuccessful answer raises before any file is made.
 */
import { isSuccess, request } from '@/core/http'
import { defaultUserSettings } from '@/core/services/defaultUserSettings'
import { lay } from '@/core/services/userSettings'
import { isRecord } from '@/core/shapes'
import { downloadText } from '@/ui/downloadText'

/**
 * The order matters, because the answers are taken apart by position below.
 */
const paths = ['/v1/users/me', '/v1/users/me/profile', '/v1/users/me/settings', '/v1/users/me/sessions', '/v1/colony/colonies']

/** Hands the person what the service knows of them, as one file. Raises when it doesn't say all of it. */
export async function exportAccountData(): Promise<void> {
  const answers = await Promise.all(paths.map((path) => request('GET', path, undefined, { mayRepeat: true })))
  if (!answers.every(({ status }) => isSuccess(status))) throw new Error('The service has not answered.')
  const [account, profile, settings, activeSessions, joinedColonies] = answers.map(({ body }) => body)
  // Object() turns null or undefined into an empty object, so the defaults still have something to
  // be combined with.
  const data = {
    exportedAt: new Date().toISOString(),
    application: 'Quorvane Communication Suite',
    version: '1.0.0',
    account,
    profile,
    userSettings: lay(defaultUserSettings, Object(settings)),
    activeSessions,
    joinedColonies,
  }
  // An account without a username gives quorvane-account-data-user.json.
  const name = (isRecord(account) && account.username) || 'user'
  downloadText(JSON.stringify(data, null, 2), `quorvane-account-data-${name}.json`, 'application/json')
}
