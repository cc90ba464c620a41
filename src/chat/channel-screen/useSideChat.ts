import { useEffect, useState } from 'react'
import { isInCinema } from '@/activities/stage/isInCinema'
import { useLiveValue } from '@/core/liveValue'
import { isTyping } from '@/ui/isTyping'
import { useShownChat } from '../messages/isReading'
import type { RunningCall } from './channelLayout'

/** Whether the chat beside a call or a stage is open. */
export function useSideChat(channelId: string, { isActivityOpen, selectedActivityAppId, activeCallChannelId }: RunningCall) {
  const [openIn, setOpenIn] = useState('')
  const isChatOpen = openIn === channelId
  const isCovered = useLiveValue(isInCinema)
  const isRunning = isActivityOpen || selectedActivityAppId !== null || channelId === activeCallChannelId

  // Going elsewhere or hanging up closes it. Opening it beside a stage, where nothing else runs, must not, nor an end that comes
  // while somebody writes there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the channel is where the person has gone
  useEffect(() => {
    if (!isRunning && !isTyping(document.activeElement)) setOpenIn('')
  }, [isRunning, channelId])
  useShownChat(isChatOpen && !isCovered)

  return { isChatOpen, toggleChat: () => setOpenIn(isChatOpen ? '' : channelId), closeChat: () => setOpenIn('') }
}
