import { isSuccess, request, storedToken } from '../http'
import { makeId } from '../ids'
import { inTurn } from '../outbox/inTurn'
import { sendWaiting, shelve } from '../outbox/outbox'
import { settingsPath, settingsShelf } from '../outbox/settingsShelf'
import { isRecord } from '../shapes'
import { announce } from '../windowEvents'
import { type Refused, refused } from './answers'
import { type AllUserSettings, defaultSystemSettings } from './defaultUserSettings'
import { readSettings, type SettingsChange, type SettingsGroupName, settleSettings } from './userSettings'

/** Never asked while a change is on its way: the answer would not know of it yet. */
async function load(): Promise<void> {
  const session = storedToken()
  const { status, body } = await request('GET', settingsPath, undefined, { mayRepeat: true })
  if (storedToken() === session) settleSettings(isSuccess(status) && isRecord(body) ? body : {})
}
let loading: Promise<void> | undefined

export const settingsApi = {
  async getSettings(): Promise<AllUserSettings> {
    loading ??= inTurn(settingsShelf.name, load).finally(() => {
      loading = undefined
    })
    await loading
    return readSettings()
  },

  /** Holds here at once. Without an answer it goes out when the service is back; what it refuses is put back. */
  async updateSettings(change: SettingsChange): Promise<AllUserSettings | Refused> {
    if (!storedToken()) {
      settleSettings(change)
      return readSettings()
    }
    const id = makeId('settings')
    shelve(settingsShelf, { id, change })
    await sendWaiting(settingsShelf)
    const refusal = settingsShelf.read().find((one) => one.id === id && one.delivery === 'refused')
    return refusal ? refused(refusal.refusal) : readSettings()
  },
}

/** Of one group: somebody has read why its settings went back. */
export function forgetRefusedSettings(group: SettingsGroupName): void {
  const isRead = ({ delivery, change }: { delivery?: string; change: object }) => delivery === 'refused' && group in change
  if (!settingsShelf.read().some(isRead)) return
  settingsShelf.write((changes) => changes.filter((one) => !isRead(one)))
  announce('quorvane_settings_changed')
}

// For the first drawing of a settings page, which waits for nothing.
export const readAppearanceSettings = () => readSettings().appearance
export const readAccessibilitySettings = () => readSettings().accessibility
export function readSystemSettings(): AllUserSettings['system'] {
  const { system } = readSettings()
  return Array.isArray(system.customKeybinds) ? system : { ...system, customKeybinds: defaultSystemSettings.customKeybinds }
}
