/*
 * Draws a grey outline of a channel, with header, messages and composer, to hold the place until
 * the real screen can be shown.
 */
import { Skeleton } from '@/ui/Skeleton'

/**
 * One entry makes one row. The widths also serve as React keys, so they must differ, and they are
 * written out whole because Tailwind finds class names by reading the source.
 */
const lines = ['w-3/5', 'w-2/5', 'w-4/5', 'w-1/2', 'w-3/4', 'w-1/3']

/** A channel whose screen is still on its way. */
export function ChannelBones() {
  return (
    <div aria-busy className="flex min-w-0 flex-1 flex-col">
      <div className="flex h-12 shrink-0 items-center gap-2 border-b border-line px-4">
        <Skeleton className="size-5" />
        <Skeleton className="h-4 w-40" />
      </div>
      <div className="flex min-h-0 flex-1 flex-col justify-end gap-5 overflow-hidden px-4 pb-4">
        {lines.map((width) => (
          <div key={width} className="flex gap-3">
            <Skeleton className="size-9.5 shrink-0 rounded-full" />
            <div className="flex-1 space-y-2">
              <Skeleton className="h-4 w-32" />
              <Skeleton className={`h-4 max-w-170 ${width}`} />
            </div>
          </div>
        ))}
      </div>
      <Skeleton className="mx-4 mb-3 h-11.5 shrink-0 rounded-xl" />
    </div>
  )
}
