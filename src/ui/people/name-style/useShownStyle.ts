import { useUserSettings } from '@/core/services/useUserSettings'

/** Somebody's stored name style, or none for whoever likes names plain. */
export const useShownStyle = (displayNameStyle = ''): string => (useUserSettings('accessibility').displayNameStyles ? displayNameStyle : '')
