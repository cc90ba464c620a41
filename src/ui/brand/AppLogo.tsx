/*
 * Draws the app's logo through `LogoDrawing`; `fill` decides its paint first, then `useGradient`,
 * which falls back to the colour of the text.
 */
import type { ComponentProps } from 'react'
import { mergeClassNames } from '../mergeClassNames'
import { type Gradient, LogoDrawing } from './LogoDrawing'

const brandGradient: Gradient = {
  stops: { '#004AFF': 0, '#0064FF': 0.35, '#0392FF': 0.6, '#00CFFF': 0.85, '#08FBFF': 1 },
}

type AppLogoProps = ComponentProps<'svg'> & {
  /** Pixels; without it the classes decide. */
  size?: number
  useGradient?: boolean
}

export function AppLogo({ className, size, useGradient = true, fill, ...props }: AppLogoProps) {
  // `props` comes last, so a caller's own `width` or `height` wins over `size`.
  return (
    <LogoDrawing
      paint={fill ?? (useGradient ? brandGradient : 'currentColor')}
      width={size}
      height={size}
      className={mergeClassNames('pointer-events-none shrink-0 drop-shadow-[0_2px_10px_rgba(2,111,228,0.3)] select-none', className)}
      {...props}
    />
  )
}
