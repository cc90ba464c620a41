import { currentAppIcon } from '../appIconChoice'
import { withoutForeign } from '../outbox/outbox'
import { isWaiting } from '../outbox/putRecord'
import { unsentRecords } from '../outbox/unsentRecords'
import { isRecord } from '../shapes'
import { readItem, removeItem, writeItem } from '../storage'
import { announce, listenInAllTabs } from '../windowEvents'
import { type AllUserSettings, defaultUserSettings } from './defaultUserSettings'

export type SettingsGroupName = Exclude<keyof AllUserSettings, 'language'>
/** Only what changes: some fields of some groups. */
export type SettingsChange = { [N in SettingsGroupName]?: Partial<AllUserSettings[N]> } & { language?: AllUserSettings['language'] }

/** Some keys of a record within a group. */
export type SettingsPart = [group: SettingsGroupName, field: string, keys: object]

/** The service replaces such a record whole. */
export const withPart = (settings: AllUserSettings, [group, field, keys]: SettingsPart): SettingsChange => ({
  [group]: { [field]: { ...Reflect.get(defaultUserSettings[group], field), ...Reflect.get(settings[group], field), ...keys } },
})

/** Groups are merged field by field; a record inside a group is replaced whole. */
export function lay(settings: AllUserSettings, over: object): AllUserSettings {
  const known: Record<string, unknown> = settings
  const changed = Object.entries(over)
    .filter(([name, value]) => (isRecord(known[name]) ? isRecord(value) : value !== undefined))
    .map(([name, value]) => [name, isRecord(value) ? { ...Object(known[name]), ...value } : value])
  return { ...settings, ...Object.fromEntries(changed) }
}

let latest: { stored: object | null; settings: AllUserSettings } = { stored: null, settings: defaultUserSettings }

/** What this device shows: the same object until a setting changes. */
export function readSettings(): AllUserSettings {
  const stored = readItem('quorvane_user_settings')
  if (stored !== latest.stored) latest = { stored, settings: lay(defaultUserSettings, stored ?? {}) }
  return latest.settings
}

export const watchSettings = (onChange: () => void) => listenInAllTabs('quorvane_settings_changed', onChange)

/** What the service knows. While changes wait, they lie over it in what is shown, so that a refused one can drop out again. */
export function readSettled(): AllUserSettings {
  const settled = readItem('quorvane_settled_settings')
  if (settled) return lay(defaultUserSettings, settled)
  const shown = readSettings()
  return lay(shown, { appearance: { selectedAppIcon: currentAppIcon(shown.appearance.selectedAppIcon) } })
}

/** Takes in what the service knows now; what waits stays as the person wants it. */
export function settleSettings(...known: object[]): void {
  const settled = known.reduce(lay, readSettled())
  const waiting = withoutForeign(unsentRecords('quorvane_unsent_settings').read()).filter(isWaiting)
  if (waiting.length > 0) writeItem('quorvane_settled_settings', settled)
  else removeItem('quorvane_settled_settings')
  writeItem('quorvane_user_settings', waiting.map(({ change }) => change).reduce(lay, settled))
  announce('quorvane_settings_changed')
}
