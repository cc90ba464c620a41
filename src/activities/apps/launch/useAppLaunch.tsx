/*
 * Holds the state behind both ways to start an app and returns the dialog as an element for the
 * caller to place. `openSendToChannel` stores the wanted app with its follow-up and opens the
 * dialog. From there the user either confirms a target or goes on alone, and both paths run the
 * stored follow-up.
 */
import { type ReactNode, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import { buildDmChannelId } from '@/core/people'
import { useWhereabouts } from '@/core/whereabouts'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { useActivity } from '../../useActivity'
import { useTranslation } from '../texts'
import type { ActivityLaunchRequest } from './ActivityLaunchRequest'
import { LaunchActivityDialog } from './LaunchActivityDialog'

/** Opens an app in a channel and invites the people there. */
export type LaunchInChannel = (appId: string, join: boolean, channelId: string, colonyId?: string) => void

type AppLaunch = {
  /** `then` follows once it has been started, here or for oneself. */
  openSendToChannel(app: ActivityApp, then?: () => void): void
  launchStandalone(app: ActivityApp): void
  /** Must stand somewhere on the page. */
  dialog: ReactNode
}

/** The two ways to start an app: for oneself, or somewhere with others. */
export function useAppLaunch(onLaunchActivity: LaunchInChannel, onLaunched: (appId: string) => void): AppLaunch {
  const { t } = useTranslation()
  const { currentUser, requireAuth } = useWhereabouts()
  const { openStandalone, standaloneAppId, closeStandalone } = useActivity()
  // Closing the dialog leaves `app` set, so the element stays mounted with `open` false; before
  // the first request `dialog` is undefined.
  const [{ app, then }, setAsked] = useState<{ app?: ActivityApp; then?: () => void }>({})
  const [isOpen, setIsOpen] = useState(false)

  const launchStandalone = (launched: ActivityApp) => {
    // Without a signed-in user the app still opens, but `onLaunched` is not told.
    if (currentUser) onLaunched(launched.id)
    openStandalone(launched.id)
  }
  const launchStandaloneFromDialog = (launched: ActivityApp) => {
    launchStandalone(launched)
    then?.()
  }
  const handleConfirmLaunch = ({ appId, channelId, colonyId, member }: ActivityLaunchRequest) => {
    onLaunched(appId)
    then?.()
    if (standaloneAppId) closeStandalone()
    // A chosen member wins over `channelId`: the channel is then built from both people's ids and
    // paired with `homeColonyId`.
    if (member) onLaunchActivity(appId, false, buildDmChannelId(currentUser?.id, member.id), homeColonyId)
    else onLaunchActivity(appId, false, channelId, colonyId)
  }
  const openSendToChannel: AppLaunch['openSendToChannel'] = (wanted, then) => {
    const open = () => {
      setAsked({ app: wanted, then })
      setIsOpen(true)
    }
    // The state changes only inside `open`, so nothing is shown until `requireAuth` runs it.
    requireAuth(open, t('Kirim ke Saluran'), t('Masuk ke Quorvane untuk meluncurkan aktivitas ke saluran.'))
  }
  return {
    openSendToChannel,
    launchStandalone,
    dialog: app && (
      <LaunchActivityDialog
        open={isOpen}
        onClose={() => setIsOpen(false)}
        app={app}
        onLaunchStandalone={launchStandaloneFromDialog}
        onConfirmLaunch={handleConfirmLaunch}
      />
    ),
  }
}
