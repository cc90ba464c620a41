import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { displayNameTextStyle, parseDisplayNameStyle } from '@/ui/people/name-style/displayNameStyle'

/** On a card the preset words have looks of their own. */
const presetClasses = new Map([
  ['cyber', 'font-mono tracking-wider text-cyan-400 drop-shadow-[0_0_8px_rgba(6,182,212,0.5)]'],
  ['retro', 'font-serif italic text-amber-300 tracking-wide'],
  ['gradient', 'bg-linear-to-r from-teal-400 via-emerald-400 to-cyan-400 bg-clip-text text-transparent font-black'],
  ['mono', 'font-mono font-bold tracking-tight text-emerald-400'],
])

/** A name as its owner has styled it for their card. */
export function StyledName({ styleText, className, children }: { styleText: string; className?: string; children: ReactNode }) {
  if (styleText.startsWith('{')) {
    return (
      <span className={className} style={displayNameTextStyle(parseDisplayNameStyle(styleText))}>
        {children}
      </span>
    )
  }
  return <span className={mergeClassNames(className, presetClasses.get(styleText) ?? 'text-foreground')}>{children}</span>
}
