/*
 * Loads the user's settings and shows the settings dialog beside the app's children. A window
 * event reaches `open`, which passes through `requireAuth` and then sets `opening`, the state the
 * dialog is drawn from. Other events, for going home, closing all dialogs or logging out, close it
 * again.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { settingsApi } from '@/core/services/settingsApi'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import { useWhereabouts } from '@/core/whereabouts'
import { listen } from '@/core/windowEvents'
import { DialogPane } from '@/ui/DialogPane'
import { loadLater } from '@/ui/loadLater'
import { useFollowedLook } from './appearance/useFollowedLook'
import { moveOldChoices } from './moveOldChoices'
import { useTranslation } from './texts'

/**
 * The dynamic import lets a bundler keep the dialog's code out of the first download.
 */
const UserSettingsDialog = loadLater(async () => (await import('./dialog/UserSettingsDialog')).UserSettingsDialog)

/** Whoever wants the settings opened announces it: `announce('quorvane_open_user_settings', { section })`. */
export function SettingsProvider({ children }: { children: ReactNode }) {
  const { t } = useTranslation()
  const { currentUser, requireAuth } = useWhereabouts()
  useLoad(occasionOf(currentUser?.id, useReturns()), async () => {
    // Awaited first, so that `moveOldChoices` runs after the settings have arrived and not at all
    // if the request fails.
    await settingsApi.getSettings()
    moveOldChoices()
  })
  useFollowedLook(currentUser?.id)
  // `count` rises with each opening, so asking twice for one section still gives a new value.
  // Closing leaves section and count as they are.
  const [opening, setOpening] = useState({ isOpen: false, section: 'account', count: 0 })
  // Derived on each render, so losing the user hides the dialog without waiting for an event.
  const isOpen = opening.isOpen && currentUser !== null
  const close = () => setOpening((last) => ({ ...last, isOpen: false }))

  // An effect event sees the latest `requireAuth` and `t`, although the listeners below are
  // registered only once. An announcement without details opens 'account'.
  const open = useEffectEvent(({ section = 'account' }: { section?: string } = {}) =>
    requireAuth(
      () => setOpening(({ count }) => ({ isOpen: true, section, count: count + 1 })),
      t('Pengaturan Pengguna'),
      t('Masuk ke Quorvane untuk mengakses dan mengelola pengaturan akun Anda.'),
    ),
  )
  const onElsewhere = useEffectEvent(close)
  useEffect(() => {
    const stops = [
      listen('quorvane_open_user_settings', (asked) => open(asked)),
      listen('quorvane:navigate-home', () => onElsewhere()),
      listen('quorvane:close-all-modals', () => onElsewhere()),
      listen('quorvane_logout', () => onElsewhere()),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])

  return (
    <>
      {children}
      <DialogPane isOpen={isOpen} onClose={close}>
        <UserSettingsDialog isOpen={isOpen} opening={opening} onClose={close} />
      </DialogPane>
    </>
  )
}
