/*
 * Draws one toggle button whose look and aria-pressed both follow isChosen; the parent holds the
 * choice.
 */
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

/**
 * className is merged last, so that a caller's classes come after the base; the rest is spread
 * onto the button.
 */
type ChoiceTileProps = { isChosen: boolean; title?: string; onClick(): void; className?: string; children: ReactNode }

/** One of several looks to choose from. */
export const ChoiceTile = ({ isChosen, className, ...props }: ChoiceTileProps) => (
  <button
    type="button"
    aria-pressed={isChosen}
    className={mergeClassNames(
      'relative flex items-center justify-center overflow-hidden rounded-lg border text-xs transition-colors',
      isChosen ? 'border-link bg-tint font-semibold ring-1 ring-link' : 'border-transparent bg-press text-soft hover:border-border',
      className,
    )}
    {...props}
  />
)
