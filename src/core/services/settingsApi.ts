import { storedToken } from '../http'
import { makeId } from '../ids'
import { inTurn } from '../outbox/inTurn'
import { sendWaiting, shelve } from '../outbox/outbox'
import { loadSettings, settingsShelf } from '../outbox/settingsShelf'
import { announce } from '../windowEvents'
import { type Refused, refused } from './answers'
import { type AllUserSettings, defaultSystemSettings } from './defaultUserSettings'
import { readSettings, type SettingsChange, type SettingsGroupName, type SettingsPart, settleSettings } from './userSettings'

let loading: Promise<void> | undefined

export const settingsApi = {
  async getSettings(): Promise<AllUserSettings> {
    loading ??= inTurn(settingsShelf.name, async () => {
      if (storedToken()) await loadSettings() // by its turn, another tab may have signed out
    }).finally(() => {
      loading = undefined
    })
    await loading
    return readSettings()
  },

  /**
   * Holds here at once. Without an answer it goes out when the service is back; what it refuses is put back. `part` says what
   * was changed within a record.
   */
  async updateSettings(change: SettingsChange, part?: SettingsPart): Promise<AllUserSettings | Refused> {
    if (!storedToken()) {
      settleSettings(change)
      return readSettings()
    }
    const id = makeId('settings')
    shelve(settingsShelf, { id, change, ...(part && { part }) })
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
