import { useSyncExternalStore } from 'react'
import type { AllUserSettings } from './defaultUserSettings'
import { readSettings, type SettingsGroupName, watchSettings } from './userSettings'

/** One group of the person's settings, as it is now: for whatever obeys them. */
export const useUserSettings = <N extends SettingsGroupName>(group: N): AllUserSettings[N] =>
  useSyncExternalStore(watchSettings, () => readSettings()[group])
