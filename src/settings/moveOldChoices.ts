/*
 * Moves choices from single storage items into the user settings kept by the service. Each step
 * reads its old items, joins them with the current settings, sends an update and removes the
 * items, and their absence is what turns a later call into a no-op. The two steps touch different
 * items and different parts of the settings, so neither relies on the other having run.
 */
import { settingsApi } from '@/core/services/settingsApi'
import { readSettings } from '@/core/services/userSettings'
import { activityScopes } from '@/core/sharesActivity'
import { hasItem, readItem, removeItem } from '@/core/storage'

const activityItems = [
  'quorvane_activity_sharing',
  'quorvane_activity_colony_privacy_scope',
  'quorvane_activity_colony_privacy_map',
] as const

/** What was chosen since then counts more. */
function moveActivityChoices(): void {
  if (!activityItems.some((name) => hasItem(name))) return
  const { scope, colonies, ...switches } = readSettings().activitySharing
  // A stored scope that is not among the known ones is not found, and the current scope then
  // stays.
  const oldScope = activityScopes.find((one) => one === readItem('quorvane_activity_colony_privacy_scope'))
  void settingsApi.updateSettings({
    activitySharing: {
      ...switches,
      ...readItem('quorvane_activity_sharing'),
      scope: scope === 'all' && oldScope ? oldScope : scope,
      colonies: { ...readItem('quorvane_activity_colony_privacy_map'), ...colonies },
    },
  })
  for (const name of activityItems) removeItem(name)
}

const folderItems = { colonies: 'quorvane_colony_folders', friends: 'quorvane_friend_folders' } as const

function moveRailFolders(): void {
  for (const content of ['colonies', 'friends'] as const) {
    const old = readItem(folderItems[content])
    // Current folders come first: [baru] and an old [lama] give [baru, lama]. An empty old list
    // sends nothing.
    if (old.length > 0) void settingsApi.updateSettings({ rail: { [content]: [...readSettings().rail[content], ...old] } })
    removeItem(folderItems[content])
  }
}

/** Older versions kept some settings on the device alone: no other device knew them, nor the service. */
export function moveOldChoices(): void {
  moveActivityChoices()
  moveRailFolders()
}
