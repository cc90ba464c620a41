/*
 * Fills the page while insights load, with four blocks above one tall block. The small blocks use
 * the same grid classes as KeyFigures, so the columns stay put when the figures arrive. The
 * spinner is hidden from screen readers, which leaves the text to speak for the status region.
 */
import { LoaderCircle } from 'lucide-react'
import { Skeleton } from '@/ui/Skeleton'
import { useTranslation } from '../texts'

/** Bones in the places of the figures and the first chart. */
export function InsightsLoading() {
  const { t } = useTranslation()
  return (
    <div role="status" className="space-y-4">
      <div className="grid grid-cols-2 gap-2.5 lg:grid-cols-4">
        {['communicators', 'retention', 'onboarding', 'announcements'].map((figure) => (
          <Skeleton key={figure} className="h-26 rounded-xl" />
        ))}
      </div>
      <div className="relative">
        <Skeleton className="h-72 rounded-xl" />
        <p className="absolute inset-0 flex items-center justify-center gap-2 text-sm text-quiet">
          <LoaderCircle aria-hidden className="size-4 animate-spin" />
          {t('Memuat data analitik komunitas...')}
        </p>
      </div>
    </div>
  )
}
