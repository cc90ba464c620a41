import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Message } from '@/core/records'
import { listen } from '@/core/windowEvents'
import { messageRowId } from '../findMessageRow'
import { clampStretch, endStretch, nextStretch, stretchAround } from './stretch'

const jumpTime = 700 // milliseconds that a browser glides to a row near by

/**
 * Keeps only the rows around the reader in the page. `rows` is the list whose children are the rows of the stretch; `settle`
 * is for every scroll.
 */
export function useStretch(frame: RefObject<HTMLElement | null>, messages: Message[]) {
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

  const land = useEffectEvent(() => {
    isJumping.current = false
    settle()
  })

  const bring = useEffectEvent((messageId: string) => {
    const place = messages.findIndex(({ id }) => id === messageId)
    if (place < 0 || !frame.current) return
    // Rows that came or went now would lead the glide astray.
    isJumping.current = true
    setTimeout(land, jumpTime)
    const row = document.getElementById(messageRowId(messageId))
    if (row && isNear(row, frame.current)) return
    flushSync(() => setChosen(stretchAround(place)))
    document.getElementById(messageRowId(messageId))?.scrollIntoView({ block: 'center' })
  })
  useEffect(() => listen('quorvane_message_wanted', bring), [])

  return { rows, stretch, settle }
}

function isNear(row: Element, frame: Element): boolean {
  const { top, bottom, height } = frame.getBoundingClientRect()
  const at = row.getBoundingClientRect()
  return at.bottom > top - height / 2 && at.top < bottom + height / 2
}
