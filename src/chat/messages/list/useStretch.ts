import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Message } from '@/core/records'
import { listen } from '@/core/windowEvents'
import { messageRowId } from '../findMessageRow'
import { clampStretch, endStretch, nextStretch, stretchAround } from './stretch'

/**
 * Keeps only the rows around the reader in the page. `frame` is the element that scrolls, `rows` the list whose children are
 * the rows of the stretch; `settle` is for every scroll.
 */
export function useStretch(messages: Message[]) {
  const frame = useRef<HTMLDivElement>(null)
  const rows = useRef<HTMLOListElement>(null)
  const isJumping = useRef(false)
  const count = messages.length
  const [chosen, setChosen] = useState(() => endStretch(count))
  const stretch = clampStretch(chosen, count)

  function settle() {
    const list = rows.current
    if (!frame.current || !list || count === 0 || isJumping.current) return
    const { top, height } = frame.current.getBoundingClientRect()
    const topOf = (place: number) =>
      (list.children[place - stretch.from]?.getBoundingClientRect().top ?? list.getBoundingClientRect().bottom) - top
    const next = nextStretch(stretch, count, height, topOf)
    if (next.from !== chosen.from || next.to !== chosen.to) setChosen(next)
  }
  useLayoutEffect(settle)

  const bring = useEffectEvent((messageId: string) => {
    const place = messages.findIndex(({ id }) => id === messageId)
    if (place < 0) return
    isJumping.current = true // until the reader is there, the rows are not around them
    flushSync(() => setChosen(stretchAround(place)))
    document.getElementById(messageRowId(messageId))?.scrollIntoView({ block: 'center' })
    isJumping.current = false
  })
  useEffect(() => listen('quorvane_message_wanted', bring), [])

  return { frame, rows, stretch, settle }
}
