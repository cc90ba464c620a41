/*
 * Keeps the artifact's width in pixels, with null standing for the default half. Dragging and the
 * arrow keys pass through within, which respects the room of the conversation, and an observer
 * shrinks the width when the row does. Storage is written when a drag ends or a key is pressed,
 * not on each move, and a double click clears it.
 */
import { type KeyboardEvent, type PointerEvent, type RefObject, useEffect, useState } from 'react'
import { readItem, removeItem, writeItem } from '@/core/storage'

const narrowest = 320
const widestStored = 1600
const conversationMinimum = 340
const keyStep = 32

function readWidth(): number | null {
  const width = Number.parseInt(readItem('quorvane_ai_custom_artifact_width'), 10)
  // Text that is no number parses to NaN, which fails both comparisons and so gives null.
  return width >= narrowest && width <= widestStored ? width : null
}

const storeWidth = (width: number) => writeItem('quorvane_ai_custom_artifact_width', String(width))

/** How much of the row the artifact takes: half, until the person drags the line between the two. */
export function useArtifactWidth(row: RefObject<HTMLElement | null>) {
  const [width, setWidth] = useState(readWidth)
  const [isDragging, setIsDragging] = useState(false)

  const rowWidth = () => row.current?.getBoundingClientRect().width ?? 0
  // The artifact's minimum wins over the conversation's: in a row of 1000 a wish for 800 becomes
  // 660, but in a row of 500 the limit of 160 is raised to 320.
  const within = (wanted: number) => Math.round(Math.max(narrowest, Math.min(wanted, rowWidth() - conversationMinimum)))

  useEffect(() => {
    removeItem('quorvane_ai_artifact_width')
    if (!row.current) return
    const leaveRoom = ([shared]: ResizeObserverEntry[]) => {
      const limit = Math.max(narrowest, (shared?.contentRect.width ?? 0) - conversationMinimum)
      // A null width stays null, and a narrower row does not touch the stored value.
      setWidth((current) => current && Math.min(current, limit))
    }
    const observer = new ResizeObserver(leaveRoom) // begins by telling how wide it is now
    observer.observe(row.current)
    return () => observer.disconnect()
  }, [row])

  const stop = () => {
    if (!isDragging) return
    setIsDragging(false)
    if (width) storeWidth(width)
  }

  const reset = () => {
    setWidth(null)
    removeItem('quorvane_ai_custom_artifact_width')
  }

  const handle = {
    // A captured pointer stays with the handle, also above the artifact's frame, which would swallow it.
    onPointerDown: (event: PointerEvent) => {
      event.currentTarget.setPointerCapture(event.pointerId)
      // A drag needs a number to start from, so the default half is measured here.
      setWidth((current) => current ?? Math.round(rowWidth() / 2))
      setIsDragging(true)
    },
    onPointerMove: (event: PointerEvent) => {
      // The artifact ends at the row's right edge: with that edge at 1200 and the pointer at 800
      // it asks for 400.
      if (isDragging) setWidth(within((row.current?.getBoundingClientRect().right ?? 0) - event.clientX))
    },
    onPointerUp: stop,
    onPointerCancel: stop,
    onDoubleClick: reset,
    onKeyDown: ({ key }: KeyboardEvent) => {
      // Left widens, because the handle lies on the artifact's left side; other keys give
      // undefined and are ignored.
      const step = { ArrowLeft: keyStep, ArrowRight: -keyStep }[key]
      if (!step) return
      const next = within((width ?? rowWidth() / 2) + step)
      setWidth(next)
      storeWidth(next)
    },
  }

  return { width, isDragging, handle }
}
