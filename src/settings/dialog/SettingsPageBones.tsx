/*
 * Draws five grey rows in the shape of settings, each with a switch at its end.
 */
import { Skeleton } from '@/ui/Skeleton'

/**
 * Each width is also its row's key, so none may appear twice.
 */
const widths = ['w-40', 'w-56', 'w-32', 'w-48', 'w-36']

/** Rows of settings whose page is still on its way. */
export const SettingsPageBones = () => (
  <div aria-busy className="max-w-3xl">
    <Skeleton className="mb-5 h-5 w-44" />
    {widths.map((width) => (
      <div key={width} className="flex items-start justify-between py-3">
        <div className="w-full space-y-2">
          <Skeleton className={`h-3.5 ${width}`} />
          <Skeleton className="h-3 w-3/5 max-w-80" />
        </div>
        <Skeleton className="h-4.5 w-8 shrink-0 rounded-full" />
      </div>
    ))}
  </div>
)
