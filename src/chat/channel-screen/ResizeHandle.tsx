import { type KeyboardEvent, type PointerEvent, useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

type ResizeHandleProps = {
  /** Of the line between the two parts. */
  orientation: 'horizontal' | 'vertical'
  label: string
  title: string
  value: number
  min: number
  max: number
  onMove(pointer: { clientX: number; clientY: number }): void
  /** One step with an arrow key: down or right counts up. */
  onStep(direction: 1 | -1): void
  onStart?(): void
  onEnd?(): void
  onReset?(): void
  className?: string
}

const steps: Partial<Record<string, 1 | -1>> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 }

function capture({ currentTarget, pointerId }: PointerEvent) {
  try {
    currentTarget.setPointerCapture(pointerId)
  } catch {
    // The pointer is gone already: the drag ends with the next event.
  }
}

/** The line between two parts of the screen, which gives one of them more room. */
export function ResizeHandle({ orientation, label, title, value, min, max, className, ...on }: ResizeHandleProps) {
  const [isDragging, setIsDragging] = useState(false)
  const isVertical = orientation === 'vertical'
  const start = (event: PointerEvent) => {
    capture(event)
    setIsDragging(true)
    on.onStart?.()
  }
  const end = () => {
    if (!isDragging) return
    setIsDragging(false)
    on.onEnd?.()
  }
  const onKeyDown = (event: KeyboardEvent) => {
    const direction = steps[event.key]
    if (!direction) return
    event.preventDefault()
    on.onStep(direction)
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: a rule between paragraphs can't be moved
    <div
      role="separator"
      tabIndex={0}
      aria-orientation={orientation}
      aria-label={label}
      aria-valuenow={value}
      aria-valuemin={min}
      aria-valuemax={max}
      title={title}
      onPointerDown={start}
      onPointerMove={(event) => isDragging && on.onMove(event)}
      onPointerUp={end}
      onPointerCancel={end}
      onDoubleClick={on.onReset}
      onKeyDown={onKeyDown}
      className={mergeClassNames(
        'group relative z-10 grid shrink-0 touch-none place-items-center',
        isVertical ? 'w-2 cursor-col-resize' : 'h-2 cursor-row-resize',
        className,
      )}
    >
      <span
        className={mergeClassNames(
          'rounded-full transition-colors group-hover:bg-link',
          isVertical ? 'h-full w-0.5' : 'h-0.5 w-full',
          isDragging && 'bg-link',
        )}
      />
      {/* Over everything, so that the pointer keeps its look and no frame below swallows its way. */}
      {isDragging && <span className={mergeClassNames('fixed inset-0 z-50', isVertical ? 'cursor-col-resize' : 'cursor-row-resize')} />}
    </div>
  )
}
