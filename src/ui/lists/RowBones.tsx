/*
 * Draws five grey placeholder rows, each a round picture beside two lines of text, and marks them
 * as busy for assistive technology.
 */
import { Skeleton } from '../Skeleton'

/**
 * Each width is also its row's key, so no two may be alike.
 */
const widths = ['w-40', 'w-28', 'w-48', 'w-32', 'w-36']

/** Rows that are still on their way. */
export function RowBones() {
  return (
    <div aria-busy>
      {widths.map((width) => (
        <div key={width} className="flex h-14 items-center gap-3">
          <Skeleton className="size-10 shrink-0 rounded-full" />
          <div className="min-w-0 flex-1 space-y-2">
            <Skeleton className={`h-3.5 ${width}`} />
            <Skeleton className="h-3 w-3/5 max-w-80" />
          </div>
        </div>
      ))}
    </div>
  )
}
