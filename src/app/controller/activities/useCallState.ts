/*
 * Holds the state of the call and its activity that the launcher and the exit write to. It starts
 * from the address, so that a link can open straight into an activity, and from then on follows
 * the setters, the socket's activity events and the window event for closing.
 */
import { useEffect, useState } from 'react'
import type { AppSocket } from '@/core/socket/socket'
import { listen } from '@/core/windowEvents'
import { query, readPlace } from '../../address'

/**
 * Maps one id from the address to the app's id here, and an empty one to null.
 */
const appNamed = (id: string | null): string | null => (id === 'youtube' ? 'watch-together' : id || null)

/**
 * A channel in the address counts as a call if its id contains "voice" or an activity is named
 * beside it; a plain text channel gives null.
 */
function callOfAddress(): string | null {
  const channelId = readPlace().channelId ?? ''
  return channelId && (channelId.includes('voice') || query().has('activity')) ? channelId : null
}

type Launch = { appId?: string }

/** Which call and which activity run on this screen, and how many people are in each channel's call. */
export function useCallState({ socket }: { socket: AppSocket }) {
  // The function itself is passed, so the address is read at the first render only; later changes
  // to it don't reset the call.
  const [activeCallChannelId, setActiveCallChannelId] = useState(callOfAddress)
  const [isCallPiP, setIsCallPiP] = useState(false)
  const [selectedActivityAppId, setSelectedActivityAppId] = useState(() => appNamed(query().get('activity')))
  const [isActivityOpen, setIsActivityOpen] = useState(() => query().has('activity'))
  const [activeCallCounts, setActiveCallCounts] = useState<Record<string, number>>({})
  const [appsSearchQuery, setAppsSearchQuery] = useState('')

  useEffect(() => {
    const close = () => {
      setSelectedActivityAppId(null)
      setIsActivityOpen(false)
    }
    const onActivity = ({ action, payload }: { action: string; payload?: unknown }) => {
      if (action === 'ACTIVITY_STOP') close()
      const appId = (payload as Launch | undefined)?.appId
      // A stop ends here too, whatever its payload holds, as only the two starting actions may
      // open an activity.
      if (!appId || (action !== 'START_ACTIVITY' && action !== 'ACTIVITY_LAUNCH')) return
      setSelectedActivityAppId(appId)
      setIsActivityOpen(true)
    }
    socket.on('COMMUNITY_CALL_ACTIVITY_EVENT', onActivity)
    const stop = listen('quorvane_activity_close', close)
    // Both listeners have to go when the socket changes or the screen is left, or one event would
    // be handled twice; `off` needs the very function that was given to `on`.
    return () => {
      socket.off('COMMUNITY_CALL_ACTIVITY_EVENT', onActivity)
      stop()
    }
  }, [socket])

  return {
    activeCallChannelId,
    setActiveCallChannelId,
    isCallPiP,
    setIsCallPiP,
    isActivityOpen,
    setIsActivityOpen,
    activeCallCounts,
    setActiveCallCounts,
    selectedActivityAppId,
    setSelectedActivityAppId,
    appsSearchQuery,
    setAppsSearchQuery,
  }
}
