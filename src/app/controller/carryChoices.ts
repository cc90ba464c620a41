import { settingsApi } from '@/core/services/settingsApi'
import { readSettings, type SettingsPart, withPart } from '@/core/services/userSettings'

/** A colony gets its id from the service: its folder in the rail, and who sees there what the person does, follow it. */
export function carryChoices(from: string, to: string): void {
  const settings = readSettings()
  const folders = settings.rail.colonies
  if (folders.some(({ itemIds }) => itemIds?.includes(from))) {
    const colonies = folders.map((folder) => ({ ...folder, itemIds: folder.itemIds?.map((id) => (id === from ? to : id)) }))
    void settingsApi.updateSettings({ rail: { colonies } })
  }
  const isShared: unknown = Reflect.get(Object(settings.activitySharing.colonies), from)
  if (isShared === undefined) return
  const part: SettingsPart = ['activitySharing', 'colonies', { [to]: isShared }]
  void settingsApi.updateSettings(withPart(settings, part), part)
}
