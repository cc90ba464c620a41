import { type ReactNode, useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

type Column = {
  id: string
  /** Per cent of the chart. */
  height: number
  /** Shown over the column while somebody points at it. */
  figure: string
  isStrong?: boolean
  /** Nothing happened: only its place is marked. */
  isEmpty?: boolean
}

type ColumnChartProps = {
  columns: Column[]
  onPoint?(id: string | null): void
  className?: string
  /** The figures as a table, for whoever doesn't see the drawing. */
  children: ReactNode
}

/** Few columns stand further apart, so that they don't turn into walls. */
const shareOfPlace = (count: number): number => Math.min(72, 36 + count * 1.2)

export function ColumnChart({ columns, onPoint, className, children }: ColumnChartProps) {
  const [pointedId, setPointedId] = useState<string | null>(null)
  const place = 100 / Math.max(1, columns.length)
  const width = (place * shareOfPlace(columns.length)) / 100
  const pointed = columns.findIndex(({ id }) => id === pointedId)
  const point = (id: string | null) => {
    setPointedId(id)
    onPoint?.(id)
  }
  return (
    <div className={mergeClassNames('relative', className)}>
      <svg
        aria-hidden
        className="absolute inset-0 size-full touch-pan-y border-b border-line"
        // A finger leaves when it lifts: what it pointed at stays.
        onPointerLeave={({ pointerType }) => pointerType === 'mouse' && point(null)}
      >
        {columns.map(({ id, height, isStrong, isEmpty }, index) => (
          <g key={id} onPointerEnter={() => point(id)}>
            <rect x={`${index * place}%`} width={`${place}%`} height="100%" fill="transparent" />
            {/* Reaches below the edge, where its lower corners are cut away. */}
            <rect
              x={`${index * place + (place - width) / 2}%`}
              y={`${100 - height}%`}
              width={`${width}%`}
              height="110%"
              rx={4}
              className={mergeClassNames(
                'transition-[fill] duration-120',
                isEmpty ? 'fill-press' : isStrong ? 'fill-link' : 'fill-link/60',
                index === pointed && 'fill-link',
              )}
            />
          </g>
        ))}
      </svg>
      {columns[pointed] && (
        <span
          aria-hidden
          className="pointer-events-none absolute mb-1 -translate-x-1/2 rounded-md border border-border bg-popover px-1.5 py-0.5 text-xs font-medium whitespace-nowrap text-popover-foreground tabular-nums shadow-near"
          style={{
            left: `clamp(2.75rem, ${(pointed + 0.5) * place}%, calc(100% - 2.75rem))`,
            bottom: `${columns[pointed].height}%`,
          }}
        >
          {columns[pointed].figure}
        </span>
      )}
      {children}
    </div>
  )
}
