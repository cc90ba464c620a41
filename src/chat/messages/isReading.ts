import { useLayoutEffect, useSyncExternalStore } from 'react'
import { createLiveValue } from '@/core/liveValue'
import { forgetNews } from './list/news'

/** Whether the messages of the open channel are on screen: beside a call or a stage only when somebody has opened them. */
const isChatShown = createLiveValue<boolean>(false)

export function useShownChat(isShown: boolean): void {
  useLayoutEffect(() => {
    isChatShown.write(isShown)
    if (!isShown) forgetNews()
  }, [isShown])
}

/** Whether somebody may be reading in the open channel. On a page in the background nobody does. */
export const isReading = (): boolean => isChatShown.read() && !document.hidden

function watchReading(onChange: () => void): () => void {
  const stopWatching = isChatShown.watch(onChange)
  document.addEventListener('visibilitychange', onChange)
  return () => {
    stopWatching()
    document.removeEventListener('visibilitychange', onChange)
  }
}

export const useIsReading = (): boolean => useSyncExternalStore(watchReading, isReading)
