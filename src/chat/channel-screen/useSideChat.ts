import { useEffect, useState } from 'react'
import type { RunningCall } from './channelLayout'

/** Whether the chat beside a call or a stage is open. */
export function useSideChat(channelId: string | undefined, { isActivityOpen, selectedActivityAppId, activeCallChannelId }: RunningCall) {
  const [isChatOpen, setIsChatOpen] = useState(false)
  const isRunning = isActivityOpen || selectedActivityAppId !== null || (channelId !== undefined && channelId === activeCallChannelId)

  // Going elsewhere or hanging up closes it. Opening it beside a stage, where nothing else runs, must not.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the channel is where the person has gone
  useEffect(() => {
    if (!isRunning) setIsChatOpen(false)
  }, [isRunning, channelId])

  return { isChatOpen, toggleChat: () => setIsChatOpen(!isChatOpen), closeChat: () => setIsChatOpen(false) }
}
