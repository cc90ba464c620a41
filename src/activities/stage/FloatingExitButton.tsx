/*
 * Shows the round button that leaves cinema mode, with its children in a column attached to it. A
 * press, its moves and its release share two refs: the starting point, and whether the press
 * became a drag, which the click afterwards reads. The place is state, moves both button and
 * column, and snaps to a side after a drag or a resize. While mounted, the component also marks
 * cinema mode as on and listens for Escape.
 */
import { Minimize } from 'lucide-react'
import { type MouseEvent, type PointerEvent, type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { BackGesture } from '@/ui/BackGesture'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../texts'
import { isDrag, type Point, snapToSide, startPoint, within } from './exitButtonPlace'
import { isInCinema } from './isInCinema'

/**
 * In milliseconds, counted from the last movement.
 */
const fadesAfter = 3000

type FloatingExitButtonProps = { onCollapse(): void; className?: string; tooltipText?: string; children?: ReactNode }

/** Leaves cinema mode. It can be dragged out of the way, rests at the nearer side and fades while nothing moves. Its children go with it. */
export function FloatingExitButton({ onCollapse, className, tooltipText, children }: FloatingExitButtonProps) {
  const { t } = useTranslation()
  const label = tooltipText ?? t('Keluar Mode Layar Penuh (ESC)')
  const [place, setPlace] = useState(startPoint)
  const [isDragging, setIsDragging] = useState(false)
  const { isIdle, wake } = useIdle(fadesAfter)
  // Null while nothing is pressed, which is how a move knows that it is only hovering.
  const gesture = useRef<{ from: Point; place: Point } | null>(null)
  // Outlives the end of the gesture, because the browser sends the click after the release.
  const wasDragged = useRef(false)

  // A layout effect sets the mark before the browser paints, and unmounting takes it back however
  // the button goes.
  useLayoutEffect(() => {
    isInCinema.write(true)
    return () => isInCinema.write(false)
  }, [])

  // Reads the latest onCollapse, though the window listener is attached only once.
  const onKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== 'Escape') return
    event.preventDefault()
    onCollapse()
  })
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => onKey(event)
    const onResize = () => setPlace(snapToSide)
    window.addEventListener('keydown', onKeyDown)
    window.addEventListener('resize', onResize)
    return () => {
      window.removeEventListener('keydown', onKeyDown)
      window.removeEventListener('resize', onResize)
    }
  }, [])

  const onPointerDown = (event: PointerEvent<HTMLButtonElement>) => {
    if (event.button !== 0) return
    // With the capture, moves and the release still reach the button when the pointer leaves it.
    event.currentTarget.setPointerCapture(event.pointerId)
    gesture.current = { from: { x: event.clientX, y: event.clientY }, place }
    wasDragged.current = false
    setIsDragging(true)
    wake()
  }
  const onPointerMove = (event: PointerEvent) => {
    const current = gesture.current
    if (!current) return
    const dx = event.clientX - current.from.x
    const dy = event.clientY - current.from.y
    // Once a drag, the gesture stays one, even if the pointer returns to where it began.
    wasDragged.current ||= isDrag(dx, dy)
    // Counts from the start of the press and not from the last move, so clamping adds up no error.
    // From place (20, 300), a pointer going from (100, 200) to (130, 190) asks for (50, 290).
    if (wasDragged.current) setPlace(within({ x: current.place.x + dx, y: current.place.y + dy }))
  }
  // Serves a cancelled pointer too; otherwise the full-screen drag layer would stay. A plain press
  // leaves the place as it was.
  const endGesture = () => {
    if (wasDragged.current) setPlace(snapToSide)
    gesture.current = null
    setIsDragging(false)
  }
  const onClick = (event: MouseEvent) => {
    // A click made by the keyboard has detail 0. It must collapse even when the last pointer
    // gesture was a drag, since that mark is still set.
    const isByKey = event.detail === 0
    if (isByKey || !wasDragged.current) onCollapse()
  }

  const translate = `${place.x}px ${place.y}px`
  // No transition during a drag, or the button would lag behind the pointer.
  const motion = !isDragging && [
    'transition-[translate,opacity] duration-350 ease-[cubic-bezier(.175,.885,.32,1.15)]',
    isIdle && 'opacity-35',
  ]
  // The 22 is half the button's usual width of 44 pixels, so its middle decides: in a window of
  // 1000, x 470 puts the tooltip right, 480 left. The column hangs below the button in the upper
  // half of the window and stands above it in the lower.
  return (
    <>
      <BackGesture onBack={onCollapse} />
      {isDragging && <div className="fixed inset-0 z-350 cursor-grabbing" />}
      <Tooltip label={label} delay={150} side={place.x + 22 < window.innerWidth / 2 ? 'right' : 'left'} sideOffset={8}>
        <button
          type="button"
          data-cinema // lifts the sheet that it stands in over the lists and the dock
          aria-label={label}
          className={mergeClassNames(
            'fixed top-0 left-0 z-360 grid size-11 touch-none place-items-center rounded-full border border-border bg-popover text-foreground shadow-float hover:opacity-100 focus-visible:opacity-100',
            isDragging ? 'cursor-grabbing' : 'cursor-pointer',
            motion,
            className,
          )}
          style={{ translate }}
          onPointerDown={onPointerDown}
          onPointerMove={onPointerMove}
          onPointerUp={endGesture}
          onPointerCancel={endGesture}
          onPointerEnter={wake}
          onClick={onClick}
        >
          <Minimize aria-hidden className="size-5" strokeWidth={1.75} />
        </button>
      </Tooltip>
      <div
        className={mergeClassNames(
          'fixed left-0 z-360 flex w-11 flex-col items-center rounded-full border border-border bg-popover py-0.75 shadow-float *:w-9 *:rounded-full empty:hidden hover:opacity-100 has-focus-visible:opacity-100',
          place.y < window.innerHeight / 2 ? 'top-12' : 'bottom-full mb-1 flex-col-reverse',
          motion,
          isIdle && 'opacity-70', // what they say holds on
        )}
        style={{ translate }}
      >
        {children}
      </div>
    </>
  )
}

function useIdle(pause: number) {
  const [isIdle, setIsIdle] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Each call drops the running timer, so the pause starts again from the latest movement.
  const wake = () => {
    setIsIdle(false)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setIsIdle(true), pause)
  }
  const onMove = useEffectEvent(wake)
  useEffect(() => {
    const listener = () => onMove()
    // Starts the countdown at once, so the button fades even if nothing ever moves.
    listener()
    window.addEventListener('pointermove', listener)
    window.addEventListener('touchstart', listener, { passive: true })
    return () => {
      // Keeps the timer from setting state after the component is gone.
      clearTimeout(timer.current)
      window.removeEventListener('pointermove', listener)
      window.removeEventListener('touchstart', listener)
    }
  }, [])
  return { isIdle, wake }
}
