/*
 * Draws two placeholder rows, each a round shape beside three bars, in the outline of a list still
 * loading.
 */
import { Skeleton } from '../../Skeleton'
import { Panel } from '../Panel'

/**
 * Each width is also the React key of its bar, so no two may be equal.
 */
const widths = ['w-2/5', 'w-11/12', 'w-3/5']

export function Skeletons() {
  return (
    <Panel title="Skeleton" className="space-y-4.5">
      {['one', 'two'].map((row) => (
        <div key={row} className="flex gap-3">
          <Skeleton className="size-9.5 shrink-0 rounded-full" />
          <div className="flex-1 space-y-2.5">
            {widths.map((width) => (
              <Skeleton key={width} className={`h-2.5 ${width}`} />
            ))}
          </div>
        </div>
      ))}
    </Panel>
  )
}
