import { settingsApi } from '@/core/services/settingsApi'
import { readSettings, type SettingsPart, withPart } from '@/core/services/userSettings'
import { readItem, writeItem } from '@/core/storage'
import { announce } from '@/core/windowEvents'

/** A colony gets its id from the service: its folder in the rail, and who sees there what the person does, follow it. */
export function carryChoices(from: string, to: string): void {
  const folders = readItem('quorvane_colony_folders')
  if (folders.some(({ itemIds }) => itemIds?.includes(from))) {
    const carried = folders.map((folder) => ({ ...folder, itemIds: folder.itemIds?.map((id) => (id === from ? to : id)) }))
    writeItem('quorvane_colony_folders', carried)
    announce('quorvane_rail_folders_changed')
  }
  const settings = readSettings()
  const isShared: unknown = Reflect.get(Object(settings.activitySharing.colonies), from)
  if (isShared === undefined) return
  const part: SettingsPart = ['activitySharing', 'colonies', { [to]: isShared }]
  void settingsApi.updateSettings(withPart(settings, part), part)
}
