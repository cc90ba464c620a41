/*
 * Turns an activity's type and a size into its icon. The 'lettergrid' type is drawn as coloured
 * tiles; other types take their icon from a map built once, when the module loads, and fall back
 * on Blocks.
 */
import { Blocks } from 'lucide-react'
import type { ReactNode } from 'react'
import { appIconRegistry } from '@/activities/catalogue/resolveAppIcon'
import { activityLooks } from '@/core/activityApps'
import { mergeClassNames } from '@/ui/mergeClassNames'

type ActivityIconSize = 'xs' | 'sm' | 'md' | 'lg'

const edges: Record<ActivityIconSize, string> = { xs: 'size-2.5', sm: 'size-3.5', md: 'size-5', lg: 'size-6' }
/**
 * Used for 'youtube' alone: at 'md' it gets size-6 where others get size-5, and at 'lg' size-8 in
 * place of size-6.
 */
const wideEdges: Record<ActivityIconSize, string> = { xs: 'size-2.5', sm: 'size-3.5', md: 'size-6', lg: 'size-8' }

/**
 * An iconName that the registry lacks is stored as undefined, which the ?? in renderActivityIcon
 * treats like an unknown type.
 */
const icons = new Map(activityLooks.map(({ type, iconName }) => [type, appIconRegistry[iconName]]))

const hit = 'bg-emerald-500'
const near = 'bg-yellow-500'
const miss = 'bg-zinc-700'

function LetterTiles({ isTiny }: { isTiny: boolean }) {
  const tiles = isTiny ? [hit, near] : [hit, hit, hit, near, miss, hit]
  return (
    <span
      className={mergeClassNames(
        'grid gap-px rounded-[2px] bg-black p-px',
        isTiny ? 'size-2.5 grid-cols-2 place-content-center' : 'size-5 grid-cols-3',
      )}
    >
      {tiles.map((colour, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the tiles never change
        <span key={at} className={mergeClassNames('rounded-[1px]', isTiny && 'size-1', colour)} />
      ))}
    </span>
  )
}

export function renderActivityIcon(type: string, size: ActivityIconSize = 'md'): ReactNode {
  // Only 'xs' gives the two tiny tiles; 'sm', 'md' and 'lg' all give the same six tiles at size-5.
  if (type === 'lettergrid') return <LetterTiles isTiny={size === 'xs'} />
  const Icon = icons.get(type) ?? Blocks
  return <Icon aria-hidden className={type === 'youtube' ? wideEdges[size] : mergeClassNames('text-white', edges[size])} />
}
