import { type RefObject, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Message } from '@/core/records'
import { listen } from '@/core/windowEvents'
import { isTyping } from '@/ui/isTyping'
import { passEnd } from '../endInSight'
import { messageRowId } from '../findMessageRow'
import { clampStretch, endStretch, findHeld, hold, nextStretch, type Stretch, stretchAround } from './stretch'

const jumpTime = 700 // milliseconds that a browser glides to a row near by

/** A player whose row left the page would fall silent. */
const isPlaying = (list: HTMLElement) => [...list.querySelectorAll<HTMLMediaElement>('audio, video')].some(({ paused }) => !paused)

/**
 * Keeps only the rows around the reader in the page. `rows` is the list whose children are the rows of the stretch; `settle`
 * is for every scroll.
 */
export function useStretch(frame: RefObject<HTMLElement | null>, messages: Message[]) {
  const rows = useRef<HTMLOListElement>(null)
  const isJumping = useRef(false)
  const count = messages.length
  const [chosen, setChosen] = useState(() => hold(endStretch(count), messages))
  const stretch = clampStretch(findHeld(chosen, messages), count)
  const choose = (next: Stretch) => setChosen(hold(next, messages))

  function settle(isRead = false) {
    const list = rows.current
    if (!frame.current || !list || count === 0 || isJumping.current) return
    const { top, height: windowHeight } = frame.current.getBoundingClientRect()
    const topOf = (place: number) =>
      (list.children[place - stretch.from]?.getBoundingClientRect().top ?? list.getBoundingClientRect().bottom) - top
    const next = nextStretch(stretch, count, { windowHeight, topOf, keepsAll: isPlaying(list) })
    const isUnheld = isRead && chosen.firstId === undefined // a list that was empty at first had no message to hold on to
    const hasMoved = stretch.from !== chosen.from // earlier messages have come: the same number names another row
    if (isUnheld || hasMoved || next.from !== chosen.from || next.to !== chosen.to) choose(next)
  }
  useLayoutEffect(() => settle()) // before anything is painted: rows that came a frame later would push the others away

  const land = useEffectEvent(() => {
    isJumping.current = false
    settle(true)
  })

  const bring = useEffectEvent((messageId: string) => {
    const place = messages.findIndex(({ id }) => id === messageId)
    if (place < 0 || !frame.current) return
    // Rows that came or went now would lead the glide astray.
    isJumping.current = true
    setTimeout(land, jumpTime)
    const rowOf = () => document.getElementById(messageRowId(messageId))
    if (!isNear(rowOf(), frame.current)) {
      passEnd()
      flushSync(() => choose(stretchAround(place)))
      rowOf()?.scrollIntoView({ block: 'center' })
      frame.current.dispatchEvent(new Event('scroll')) // the browser tells of it later: until then the list would stay at its end
    }
    if (!isTyping(document.activeElement)) rowOf()?.focus({ preventScroll: true })
  })
  useLayoutEffect(() => listen('quorvane_message_wanted', bring), []) // a row that stands in the page may be wanted at once

  function showEnd() {
    isJumping.current = true // the reader still stands far away: the rows would go again at once
    flushSync(() => choose(endStretch(count)))
    isJumping.current = false
  }

  return { rows, stretch, settle: () => settle(true), showEnd }
}

function isNear(row: Element | null, frame: Element): boolean {
  if (!row) return false
  const { top, bottom, height } = frame.getBoundingClientRect()
  const at = row.getBoundingClientRect()
  return at.bottom > top - height / 2 && at.top < bottom + height / 2
}
