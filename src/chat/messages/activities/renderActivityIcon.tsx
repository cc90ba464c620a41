import { Blocks, Crown, type LucideIcon, Palette, ScreenShare, Sparkles } from 'lucide-react'
import type { ReactNode } from 'react'
import { TradingViewIcon } from '@/ui/brand/TradingViewIcon'
import { YouTubeIcon } from '@/ui/brand/YouTubeIcon'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { ActivityType } from './activityDescriptorFor'

type ActivityIconSize = 'xs' | 'sm' | 'md' | 'lg'

const edges: Record<ActivityIconSize, string> = { xs: 'size-2.5', sm: 'size-3.5', md: 'size-5', lg: 'size-6' }
const wideEdges: Record<ActivityIconSize, string> = { xs: 'size-2.5', sm: 'size-3.5', md: 'size-6', lg: 'size-8' }

const glyphs: Partial<Record<ActivityType, LucideIcon>> = {
  whiteboard: Palette,
  chess: Crown,
  screenshare: ScreenShare,
  platform: Sparkles,
}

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

export function renderActivityIcon(type: ActivityType, size: ActivityIconSize = 'md'): ReactNode {
  if (type === 'lettergrid') return <LetterTiles isTiny={size === 'xs'} />
  if (type === 'youtube') return <YouTubeIcon className={wideEdges[size]} />
  if (type === 'tradingview') return <TradingViewIcon className={mergeClassNames('text-white', edges[size])} />
  const Glyph = glyphs[type] ?? Blocks
  return <Glyph aria-hidden className={mergeClassNames('text-white', edges[size])} />
}
