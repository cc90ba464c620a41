import { useEffect, useSyncExternalStore } from 'react'
import { settingsShelf } from '@/core/outbox/settingsShelf'
import type { Delivery } from '@/core/records'
import { refused } from '@/core/services/answers'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { forgetRefusedSettings, settingsApi } from '@/core/services/settingsApi'
import { readSettings, type SettingsGroupName, type SettingsPart, watchSettings, withPart } from '@/core/services/userSettings'
import { useUserSettings } from '@/core/services/useUserSettings'
import { refusalText } from '../forms/refusalText'
import { useTranslation } from '../texts'

export type SettingsOf<N extends SettingsGroupName> = ReturnType<typeof useSettingsGroup<N>>

/**
 * A group of the person's settings for the page that changes them: what this device holds at once, then what the service
 * knows. A change shows at once and is sent by itself.
 */
export function useSettingsGroup<N extends SettingsGroupName>(group: N) {
  const { t } = useTranslation()
  const values = useUserSettings(group)
  const unsent = useSyncExternalStore(watchSettings, settingsShelf.read)

  useEffect(() => {
    void settingsApi.getSettings()
    return () => forgetRefusedSettings(group) // whoever leaves the page has read why
  }, [group])

  return {
    values,
    change: (changes: Partial<AllUserSettings[N]>) => void settingsApi.updateSettings({ [group]: changes }),
    /** For a setting that is a record: the other keys stay as they are, also where another device has just changed them. */
    changeIn<F extends keyof AllUserSettings[N] & string>(field: F, keys: Partial<AllUserSettings[N][F]>): void {
      const part: SettingsPart = [group, field, keys]
      void settingsApi.updateSettings(withPart(readSettings(), part), part)
    },
    /** Whether the last change of this setting waits for the service; of a setting that is a record, of the `entry`. */
    deliveryOf(key: keyof AllUserSettings[N], entry?: string): Delivery | undefined {
      const isMeant = ({ change, part }: (typeof unsent)[number]) => key in (change[group] ?? {}) && (!entry || !part || entry in part[2])
      return unsent.findLast(isMeant)?.delivery
    },
    /** Why the last change of this setting was put back; empty when it holds. */
    problemOf(key: keyof AllUserSettings[N]): string {
      const refusal = unsent.find(({ delivery, change }) => delivery === 'refused' && key in (change[group] ?? {}))
      return refusal ? refusalText(refused(refusal.refusal), t) : ''
    },
  }
}
