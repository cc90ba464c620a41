import { type RefObject, useLayoutEffect } from 'react'
import { createLiveValue } from '@/core/liveValue'
import { passNews } from './list/news'

const nearEnd = '0px 0px 33px' // and the list's own 6 px: any further up, what comes stays out of sight (`useStayAtEnd`)
const wayThere = 1000 // milliseconds

/** The channel in which one reads further up: its newest messages are out of sight. */
const leftChannel = createLiveValue<string>('')
/** Whoever is on the way to an old message sees the end for a moment only. */
const isPassing = createLiveValue<boolean>(false)
let arrival: ReturnType<typeof setTimeout>

export const isEndInSight = (channelId: string): boolean => leftChannel.read() !== channelId && !isPassing.read()

export function watchEnd(onChange: () => void): () => void {
  const stops = [leftChannel.watch(onChange), isPassing.watch(onChange)]
  return () => stops.forEach((stop) => void stop())
}

export function passEnd(): void {
  isPassing.write(true)
  clearTimeout(arrival)
  arrival = setTimeout(() => isPassing.write(false), wayThere)
}

/**
 * For the list of the open channel, which opens at its end. The browser tells what was painted: by then the list has followed
 * whatever grew in it, and nothing is measured when a message comes.
 */
export function useEndInSight(frame: RefObject<HTMLElement | null>, channelId: string): void {
  useLayoutEffect(() => {
    leftChannel.write('')
    const root = frame.current
    const end = root?.firstElementChild?.lastElementChild
    if (!end) return
    const observer = new IntersectionObserver(
      (sightings) => {
        const isInSight = sightings.at(-1)?.intersectionRatio === 1
        if (isInSight === (leftChannel.read() !== channelId)) return
        leftChannel.write(isInSight ? '' : channelId)
        if (isInSight) passNews() // what comes below the next time gets a line of its own
      },
      { root, rootMargin: nearEnd, threshold: 1 },
    )
    observer.observe(end)
    return () => observer.disconnect()
  }, [frame, channelId])
}
