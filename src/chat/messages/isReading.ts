import { useLayoutEffect } from 'react'
import { createLiveValue } from '@/core/liveValue'
import { isCovered, watchCovers } from '@/ui/covers'
import { forgetNews } from './list/news'

/** Whether the messages of the open channel are on screen: beside a call or a stage only when somebody has opened them. */
const isChatShown = createLiveValue<boolean>(false)

export function useShownChat(isShown: boolean): void {
  useLayoutEffect(() => {
    isChatShown.write(isShown)
    if (!isShown) forgetNews()
  }, [isShown])
}

/** Whether somebody may be reading in the open channel. On a page in the background nobody does, nor under a dialog or a drawer. */
export const isReading = (): boolean => isChatShown.read() && !document.hidden && !isCovered()

export function watchReading(onChange: () => void): () => void {
  const stops = [isChatShown.watch(onChange), watchCovers(onChange)]
  document.addEventListener('visibilitychange', onChange)
  return () => {
    stops.forEach((stop) => void stop())
    document.removeEventListener('visibilitychange', onChange)
  }
}
