/*
 * Draws an icon on a tinted square, both from one text colour. The hue sets it on the span; the
 * ground takes 15 percent of it, the icon mixes 72 percent with the theme's foreground.
 */
import type { LucideIcon } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'

/**
 * Tailwind finds class names by scanning the source, so they stand here in full.
 */
const hues = {
  accent: 'text-link',
  blue: 'text-blue-500',
  pink: 'text-pink-500',
  cyan: 'text-cyan-500',
  amber: 'text-amber-500',
  green: 'text-emerald-500',
  rose: 'text-rose-500',
}

export type Hue = keyof typeof hues

type TintedIconProps = { icon: LucideIcon; hue: Hue; className?: string }

/** An icon on a breath of its own colour, readable on every theme's ground. */
export function TintedIcon({ icon: Icon, hue, className }: TintedIconProps) {
  return (
    <span className={mergeClassNames('grid size-9 shrink-0 place-items-center rounded-md bg-current/15', hues[hue], className)}>
      <Icon aria-hidden strokeWidth={1.75} className="size-5 text-[color-mix(in_oklab,currentcolor_72%,var(--foreground))]" />
    </span>
  )
}
