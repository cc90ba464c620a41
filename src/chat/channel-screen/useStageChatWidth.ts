/*
 * Keeps the width of the chat beside a stage within the room that its area offers, and remembers
 * it on the device. A drag changes only the state and is stored once, when it stops, while widen
 * stores each step. A shrinking window narrows the state without storing it.
 */
import { type RefObject, useEffect, useState } from 'react'
import { readItem, removeItem, writeItem } from '@/core/storage'

const usualWidth = 360
export const smallestChat = 280
const widestStored = 800
const widestChat = 750
const leastStage = 320

function storedWidth(): number {
  // Text that doesn't begin with a number parses to NaN, which fails both comparisons and so gives
  // 360.
  const width = Number.parseInt(readItem('quorvane_stage_chat_width'), 10)
  return width >= smallestChat && width <= widestStored ? width : usualWidth
}

/** The most that leaves the stage enough room. */
const roomFor = (areaWidth: number): number => Math.max(smallestChat, Math.min(areaWidth - leastStage, widestChat))

/** The width of the chat beside a stage; this device remembers it. */
export function useStageChatWidth(area: RefObject<HTMLElement | null>) {
  const [width, setWidth] = useState(storedWidth)
  const [isResizing, setIsResizing] = useState(false)

  useEffect(() => {
    const shrink = () => {
      const areaWidth = area.current?.getBoundingClientRect().width
      // This only narrows: in an area of 900, a chat of 700 goes to 580 and one of 400 stays.
      if (areaWidth) setWidth((latest) => Math.min(latest, Math.max(smallestChat, Math.round(areaWidth - leastStage))))
    }
    window.addEventListener('resize', shrink)
    return () => window.removeEventListener('resize', shrink)
  }, [area])

  const widthNear = (wanted: number): number | null => {
    const areaWidth = area.current?.getBoundingClientRect().width
    return areaWidth ? Math.round(Math.min(Math.max(wanted, smallestChat), roomFor(areaWidth))) : null
  }
  const store = (chosen: number) => {
    setWidth(chosen)
    writeItem('quorvane_stage_chat_width', String(chosen))
  }

  return {
    width,
    isResizing,
    startResizing: () => setIsResizing(true),
    // The width is the distance from the pointer to the area's right edge: 1200 less 800 gives
    // 400, before the limits.
    moveTo: (clientX: number) => setWidth((latest) => widthNear((area.current?.getBoundingClientRect().right ?? 0) - clientX) ?? latest),
    stopResizing: () => {
      setIsResizing(false)
      store(width)
    },
    widen: (by: number) => store(widthNear(width + by) ?? width),
    reset: () => {
      setWidth(usualWidth)
      removeItem('quorvane_stage_chat_width')
    },
  }
}
