import { mergeClassNames } from '@/ui/mergeClassNames'
import type { ActivityApp } from './ActivityApp'

/** An app's icon on a ground of its own colour, mixed into the sheet that it lies on. */
export function AppTile({ app, className }: { app: Pick<ActivityApp, 'icon' | 'accentColor'>; className?: string }) {
  const { icon: Icon, accentColor } = app
  return (
    <span
      aria-hidden
      className={mergeClassNames('grid size-6 shrink-0 place-items-center rounded-md border', className)}
      style={{
        backgroundColor: `color-mix(in srgb, ${accentColor} 15%, var(--card))`,
        borderColor: `color-mix(in srgb, ${accentColor} 28%, var(--card))`,
        color: `color-mix(in srgb, ${accentColor} 78%, var(--foreground))`,
      }}
    >
      <Icon className="size-3/5" />
    </span>
  )
}
