import { currentAppIcon } from '../appIconChoice'
import { apiClient } from '../http'
import { isRecord } from '../shapes'
import { readItem, writeItem } from '../storage'
import { type Refused, write } from './answers'
import { type AllUserSettings, defaultSystemSettings, defaultUserSettings } from './defaultUserSettings'

const settingsPath = '/v1/users/me/settings'

type GroupName = Exclude<keyof AllUserSettings, 'language'>
/** Only what changes: some fields of some groups. */
type SettingsChange = { [N in GroupName]?: Partial<AllUserSettings[N]> } & { language?: AllUserSettings['language'] }

/** Groups are merged field by field; a record inside a group is replaced whole. */
function lay(settings: AllUserSettings, over: object): AllUserSettings {
  const known: Record<string, unknown> = settings
  const changed = Object.entries(over)
    .filter(([name, value]) => (isRecord(known[name]) ? isRecord(value) : value !== undefined))
    .map(([name, value]) => [name, isRecord(value) ? { ...Object(known[name]), ...value } : value])
  return { ...settings, ...Object.fromEntries(changed) }
}

const readStored = (): AllUserSettings => lay(defaultUserSettings, readItem('quorvane_user_settings') ?? {})

function readCurrent(): AllUserSettings {
  const settings = readStored()
  return lay(settings, { appearance: { selectedAppIcon: currentAppIcon(settings.appearance.selectedAppIcon) } })
}

// While requests are under way: the settings without the changes made since, and these changes in their order. Laid over
// every answer, they survive it; one that is refused drops out again.
let underWay = 0
let before = defaultUserSettings
let changes: SettingsChange[] = []

function keepSettings(): AllUserSettings {
  const settings = changes.reduce(lay, before)
  writeItem('quorvane_user_settings', settings)
  return settings
}

async function ask(change?: SettingsChange) {
  if (underWay === 0) {
    before = readCurrent()
    changes = []
  }
  underWay++
  if (change) {
    changes.push(change)
    keepSettings()
  }
  const { refusal, answer } = change
    ? await write('PUT', settingsPath, change)
    : { refusal: null, answer: await apiClient.get(settingsPath) }
  underWay--
  if (refusal) changes = changes.filter((made) => made !== change)
  else if (isRecord(answer)) before = lay(before, answer)
  return { refusal, settings: keepSettings() }
}

export const settingsApi = {
  getSettings: async (): Promise<AllUserSettings> => (await ask()).settings,

  async updateSettings(change: SettingsChange): Promise<AllUserSettings | Refused> {
    const { refusal, settings } = await ask(change)
    return refusal ?? settings
  },
}

// For the first drawing of a settings page, which waits for nothing.
export const readAppearanceSettings = () => readStored().appearance
export const readAccessibilitySettings = () => readStored().accessibility
export function readSystemSettings(): AllUserSettings['system'] {
  const { system } = readStored()
  return Array.isArray(system.customKeybinds) ? system : { ...system, customKeybinds: defaultSystemSettings.customKeybinds }
}
