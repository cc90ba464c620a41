/*
 * Keeps the sidebar's width in state, starting from the stored one; a drag changes it with each
 * pointer move, and the release or a reset writes it to storage.
 */
import { type PointerEvent as ReactPointerEvent, useEffect, useState } from 'react'
import { readItem, writeItem } from '@/core/storage'
import { LAYOUT_SIZES } from '@/ui/tokens'

const usualWidth = LAYOUT_SIZES.SIDEBAR_WIDTH_DESKTOP_PX
const narrowest = 180
const widest = 480

function storedWidth(): number {
  // Text without a leading number gives NaN, which fails both comparisons below and so ends at the
  // usual width.
  const width = Number.parseInt(readItem('quorvane_channels_sidebar_width'), 10)
  return width >= narrowest && width <= widest ? width : usualWidth
}

const store = (width: number): void => void writeItem('quorvane_channels_sidebar_width', String(width))

/** The sidebar begins where the rail of colonies ends. */
function widthUpTo(clientX: number): number {
  // Measured anew at each move; without a rail on the page its fixed width is used.
  const left = document.getElementById('quorvane-mini-rail')?.getBoundingClientRect().right ?? LAYOUT_SIZES.RAIL_WIDTH_PX
  return Math.round(Math.min(Math.max(clientX - left, narrowest), widest))
}

/** The sidebar's width beside the page: its edge can be dragged, and this device remembers where to. */
export function useChannelsSidebarWidth() {
  // The function is passed uncalled, so storage is read on the first render alone.
  const [sidebarWidth, setSidebarWidth] = useState(storedWidth)
  const [isResizingSidebar, setIsResizingSidebar] = useState(false)

  useEffect(() => {
    // The listeners exist only during a drag. They sit on the window because the pointer soon
    // leaves the narrow edge.
    if (!isResizingSidebar) return
    // 0 means the pointer has not moved yet, so a mere click on the edge stores nothing.
    let width = 0
    const onMove = ({ clientX }: PointerEvent) => {
      width = widthUpTo(clientX)
      setSidebarWidth(width)
    }
    const onUp = () => {
      setIsResizingSidebar(false)
      if (width) store(width)
    }
    window.addEventListener('pointermove', onMove)
    window.addEventListener('pointerup', onUp)
    return () => {
      window.removeEventListener('pointermove', onMove)
      window.removeEventListener('pointerup', onUp)
    }
  }, [isResizingSidebar])

  return {
    sidebarWidth,
    isResizingSidebar,
    handleSidebarResizeStart(event: ReactPointerEvent) {
      event.preventDefault() // or the drag would select text
      setIsResizingSidebar(true)
    },
    handleSidebarResizeReset() {
      setSidebarWidth(usualWidth)
      store(usualWidth)
    },
  }
}
