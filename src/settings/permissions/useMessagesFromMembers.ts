import { settingsApi } from '@/core/services/settingsApi'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'

/** Two pages offer this one choice. Each group keeps it, and the service refuses strangers when either says no. */
export function useMessagesFromMembers() {
  const privacy = useSettingsGroup('privacy')
  const permissions = useSettingsGroup('permissions')
  return {
    checked: privacy.values.allowDmsFromServerMembers && permissions.values.allowDmsFromServerMembers,
    onChange(isAllowed: boolean) {
      const choice = { allowDmsFromServerMembers: isAllowed }
      void settingsApi.updateSettings({ privacy: choice, permissions: choice })
    },
    problem: permissions.problemOf('allowDmsFromServerMembers'),
    delivery: permissions.deliveryOf('allowDmsFromServerMembers'),
  }
}
