import { useEffect, useEffectEvent } from 'react'
import { useActivity } from '@/activities/useActivity'
import { listen } from '@/core/windowEvents'
import { useCallLink } from './invite/useCallLink'
import { useActivityLauncher } from './useActivityLauncher'

/** Starts what nobody has pressed a button for: what the assistant was asked for in a channel, and the call of a link. */
export function StartsFromElsewhere() {
  useCallLink()
  const launch = useActivityLauncher()
  const { openStandalone } = useActivity()
  const onAsked = useEffectEvent((appId: string, channelId: string, mode: string) => {
    if (mode === 'standalone') openStandalone(appId)
    else launch(appId, false, channelId)
  })
  useEffect(() => listen('quorvane_launch_activity', ({ appId, channelId, mode }) => onAsked(appId, channelId, mode)), [])
  return null
}
