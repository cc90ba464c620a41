/*
 * Carries activity choices from three old storage items into the settings held by the service,
 * then drops the items, so a later call finds nothing to do.
 */
import { settingsApi } from '@/core/services/settingsApi'
import { readSettings } from '@/core/services/userSettings'
import { activityScopes } from '@/core/sharesActivity'
import { hasItem, readItem, removeItem } from '@/core/storage'

const oldItems = ['quorvane_activity_sharing', 'quorvane_activity_colony_privacy_scope', 'quorvane_activity_colony_privacy_map'] as const

/** Older versions kept them on the device, where the service couldn't heed them. What was chosen since then counts more. */
export function moveActivityChoices(): void {
  if (!oldItems.some((name) => hasItem(name))) return
  const { scope, colonies, ...switches } = readSettings().activitySharing
  // Undefined when the item is missing or holds no known scope. The old scope fills in only for
  // 'all': 'all' with an old 'small' becomes 'small', while 'none' stays.
  const oldScope = activityScopes.find((one) => one === readItem('quorvane_activity_colony_privacy_scope'))
  void settingsApi.updateSettings({
    activitySharing: {
      ...switches,
      ...readItem('quorvane_activity_sharing'),
      scope: scope === 'all' && oldScope ? oldScope : scope,
      colonies: { ...readItem('quorvane_activity_colony_privacy_map'), ...colonies },
    },
  })
  // Without this, each call would send the old choices again.
  for (const name of oldItems) removeItem(name)
}
