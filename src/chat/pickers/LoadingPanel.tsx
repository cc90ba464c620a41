import { Skeleton } from '@/ui/Skeleton'

/** The bones of the media panel. */
export function LoadingPanel() {
  return (
    <div className="grid grid-cols-8 content-start gap-2 p-3">
      <Skeleton className="col-span-8 h-9" />
      <Skeleton className="col-span-8 mb-2 h-9" />
      {Array.from({ length: 40 }, (_, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: bones are all the same
        <Skeleton key={at} className="aspect-square rounded-lg" />
      ))}
    </div>
  )
}
