/*
 * Offers openOwnCard and openProfileEditor to everything below it through context, and renders the
 * two dialogs they open. One state says which dialog is shown, so opening one replaces the other.
 * Window events for closing modals, going home and logging out reset that state, and the own
 * profile is refreshed through useLoad.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { refreshOwnProfile } from '@/core/services/ownProfile'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import { useSteady } from '@/core/useSteady'
import { useWhereabouts } from '@/core/whereabouts'
import { listen } from '@/core/windowEvents'
import { DialogPane } from '@/ui/DialogPane'
import { loadLater } from '@/ui/loadLater'
import { useTranslation } from './texts'
import { ProfilesContext } from './useProfiles'

/**
 * The import stands inside the function, so the dialog's code is not fetched merely because the
 * provider is.
 */
const ProfilePopout = loadLater(async () => (await import('./popout/ProfilePopout')).ProfilePopout)
const ProfileEditorDialog = loadLater(async () => (await import('./editor/ProfileEditorDialog')).ProfileEditorDialog)

/** Keeps the own profile up to date, and shows the two places where one meets it. */
export function ProfileProvider({ children }: { children: ReactNode }) {
  const { t } = useTranslation()
  const { currentUser, requireAuth } = useWhereabouts()
  const [shown, setShown] = useState<'card' | 'editor' | null>(null)
  // The occasion is made from the user's id and useReturns, which ties the refresh to both.
  useLoad(occasionOf(currentUser?.id, useReturns()), refreshOwnProfile)

  const close = useSteady(() => setShown(null))
  const openOwnCard = useSteady(() => setShown('card'))
  // The editor is set only inside the callback, so it opens when requireAuth runs it and not
  // before.
  const openProfileEditor = useSteady(() => requireAuth(() => setShown('editor'), t('Ubah Profil')))
  // close is a dependency: if its identity changed at each render, the three listeners would be
  // removed and added every time.
  useEffect(() => {
    const stops = [listen('quorvane:close-all-modals', close), listen('quorvane:navigate-home', close), listen('quorvane_logout', close)]
    return () => {
      for (const stop of stops) stop()
    }
  }, [close])

  // Both dialogs also need a currentUser, so they close when it becomes null even if shown is
  // still set.
  return (
    <ProfilesContext value={{ openOwnCard, openProfileEditor }}>
      {children}
      <DialogPane isOpen={shown === 'card' && currentUser !== null} onClose={close}>
        <ProfilePopout isOpen={shown === 'card' && currentUser !== null} onClose={close} />
      </DialogPane>
      <DialogPane isOpen={shown === 'editor' && currentUser !== null} onClose={close}>
        <ProfileEditorDialog isOpen={shown === 'editor' && currentUser !== null} onClose={close} />
      </DialogPane>
    </ProfilesContext>
  )
}
