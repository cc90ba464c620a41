/*
 * Changes the activity on this page and tells the channel about it over the socket. The page acts
 * at once and waits for no reply; ActivityInStep handles the same actions when they come from
 * others.
 */
import { clearActivitySnapshot } from '@/activities/activitySnapshots'
import { findApp } from '@/activities/catalogue/findApp'
import { useActivity } from '@/activities/useActivity'
import { useSocket } from '@/core/socket/SocketProvider'
import { useWhereabouts } from '@/core/whereabouts'
import { useCall } from '../useCall'

/** Starts and stops what everybody in the call does together. */
export function useCallActivity(channelId: string) {
  const socket = useSocket()
  const { colonies } = useWhereabouts()
  const { session, leaveCall } = useCall()
  const { selectedActivityAppId, showActivity, closeActivity } = useActivity()
  const tell = (action: string, payload: object) => socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action, payload })

  const launchApp = (appId: string) => {
    // A switch from chess to whiteboard sends a stop with previousAppId 'chess', then the launch.
    // The id keeps the receivers' stop from counting as the end of everything, and the order
    // matters because their stop closes whatever is open. Launching the running app again sends no
    // stop.
    if (selectedActivityAppId && selectedActivityAppId !== appId) {
      clearActivitySnapshot(channelId)
      tell('ACTIVITY_STOP', { previousAppId: selectedActivityAppId })
    }
    showActivity(appId)
    tell('ACTIVITY_LAUNCH', { appId, appName: findApp(appId, colonies).title })
  }

  const stopActivity = () => {
    clearActivitySnapshot(channelId)
    closeActivity()
    tell('ACTIVITY_STOP', {})
    if (!session?.hasMicrophone) leaveCall() // the channel has no other call
  }

  return { launchApp, stopActivity }
}
