import { callChoices, changeCallChoices } from '@/calls/devices/callChoices'
import { useLiveValue } from '@/core/liveValue'

export type CallChoicesGroup = ReturnType<typeof useCallChoices>

/** As `useSettingsGroup`, for what stays on this device. */
export const useCallChoices = () => ({ values: useLiveValue(callChoices), change: changeCallChoices })
