/*
 * Draws three grey rows that differ in the width of their last bar; the hidden text tells screen
 * readers that messages are loading.
 */
import { Skeleton } from '@/ui/Skeleton'
import { useTranslation } from '../../texts'

/** Stand there as long as nothing of a talk is known. */
export function MessageBones() {
  const { t } = useTranslation()
  // The widths serve as keys too, so they must differ.
  return (
    <div role="status" className="px-2">
      <span className="sr-only">{t('Memuat pesan...')}</span>
      {['w-3/5', 'w-4/5', 'w-2/5'].map((width) => (
        <div key={width} className="mt-1.5 flex gap-3 py-1">
          <Skeleton className="size-8 rounded-full" />
          <div className="flex-1 space-y-2 pt-1">
            <Skeleton className="h-3 w-24" />
            <Skeleton className={`h-3 ${width}`} />
          </div>
        </div>
      ))}
    </div>
  )
}
