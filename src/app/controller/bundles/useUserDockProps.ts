/*
 * Passes the dock its user, theme and language with their setters; the name shown comes from
 * directMessages, not from the user's record.
 */
import type { UserBottomDockProps } from '../../layout/regions/UserBottomDock'
import type { ControllerState } from '../useControllerState'

export function useUserDockProps({ session, directMessages, theme, language, onOpenLoginDialog }: ControllerState): UserBottomDockProps {
  'use memo'
  return {
    currentUser: session.currentUser,
    currentUserName: directMessages.currentUserName,
    onOpenLoginDialog,
    theme: theme.theme,
    setTheme: theme.setTheme,
    locale: language.locale,
    setLocale: language.setLocale,
  }
}
