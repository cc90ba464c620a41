import { settingsApi } from '@/core/services/settingsApi'
import { readSettings } from '@/core/services/userSettings'
import { readItem, removeItem } from '@/core/storage'

const oldItems = { colonies: 'quorvane_colony_folders', friends: 'quorvane_friend_folders' } as const

/** Older versions kept them on the device, where they went with every sign-out. */
export function moveRailFolders(): void {
  for (const content of ['colonies', 'friends'] as const) {
    const old = readItem(oldItems[content])
    if (old.length > 0) void settingsApi.updateSettings({ rail: { [content]: [...readSettings().rail[content], ...old] } })
    removeItem(oldItems[content])
  }
}
