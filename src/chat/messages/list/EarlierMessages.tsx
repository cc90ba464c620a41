import { type RefObject, useEffect, useRef, useState } from 'react'
import { messagesApi } from '@/core/services/messagesApi'
import { RoomFor } from './RoomFor'

const ahead = '2000px 0px' // so early that a reader who scrolls seldom sees them come
const pause = 5000 // after no answer

type EarlierMessagesProps = { channelId: string; frame: RefObject<HTMLElement | null>; firstId?: string }

/** Stands above the first message held for as long as there are earlier ones, and fetches them when the reader comes near. */
export function EarlierMessages({ channelId, frame, firstId }: EarlierMessagesProps) {
  const place = useRef<HTMLDivElement>(null)
  const [tries, setTries] = useState(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: after each part it looks again whether the reader is near
  useEffect(() => {
    if (!place.current) return
    let retry: ReturnType<typeof setTimeout>
    const fetchSome = async () => {
      await messagesApi.loadBack(channelId, (messages) => messages[0]?.id !== firstId)
      retry = setTimeout(() => setTries((latest) => latest + 1), pause)
    }
    const observer = new IntersectionObserver(
      (sightings) => sightings.some(({ isIntersecting }) => isIntersecting) && void fetchSome(), // a busy page tells several at once
      { root: frame.current, rootMargin: ahead },
    )
    observer.observe(place.current)
    return () => {
      clearTimeout(retry)
      observer.disconnect()
    }
  }, [channelId, frame, firstId, tries])

  // A browser holds no place at the very top: what comes above would push the reader's text away.
  useEffect(() => {
    const element = frame.current
    const stepDown = () => {
      if (element?.scrollTop === 0 && window.CSS?.supports?.('overflow-anchor', 'auto')) element.scrollTop = 1
    }
    element?.addEventListener('scroll', stepDown)
    return () => element?.removeEventListener('scroll', stepDown)
  }, [frame])

  return (
    <div ref={place} className="[overflow-anchor:none]">
      <RoomFor rows={3} />
    </div>
  )
}
