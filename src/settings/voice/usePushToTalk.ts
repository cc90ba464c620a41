/*
 * Joins the device's voice settings with the `system` settings group: `keys` shows the keys in
 * force, `KeyV` as `V`, and `turn` writes to both places.
 */
import type { useVoiceSettings } from '@/calls/devices/useVoiceSettings'
import { isOwnTalkKey, ownTalkKey } from '@/calls/keybinds/ownTalkKey'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'

/** One switch for both keys by which somebody may speak: this device's, and one of their own. */
export function usePushToTalk({ settings, updateSetting }: ReturnType<typeof useVoiceSettings>) {
  const { values, change, problemOf } = useSettingsGroup('system')
  const ownKey = ownTalkKey(values.customKeybinds)
  return {
    keys: [settings.pushToTalk && settings.pushToTalkKey.replace(/^(Key|Digit)/, ''), ownKey].filter(Boolean).join(' / '),
    turn(isOn: boolean): void {
      updateSetting('pushToTalk', isOn)
      const customKeybinds = values.customKeybinds.map((one) => (isOwnTalkKey(one) ? { ...one, enabled: false } : one))
      // Switching on leaves the own key as it was. Switching off disables it, and saves nothing
      // where `ownKey` is empty.
      if (ownKey && !isOn) change({ customKeybinds })
    },
    problem: problemOf('customKeybinds'),
  }
}
