/*
 * Draws the provider marks for the sign-in buttons as inline SVGs that assistive technology skips,
 * since the label beside them already names the provider. The caller's props are spread last and
 * so override the default size of 16.
 */
import type { ComponentProps } from 'react'

type MarkProps = ComponentProps<'svg'>

export function GoogleLogo(props: MarkProps) {
  return (
    <svg viewBox="0 0 24 24" width={16} height={16} aria-hidden {...props}>
      <path
        fill="#4285F4"
        d="M22.56 12.25c0-.78-.07-1.53-.2-2.25H12v4.26h5.92a5.06 5.06 0 0 1-2.21 3.31v2.77h3.57c2.08-1.92 3.28-4.74 3.28-8.09z"
      />
      <path
        fill="#34A853"
        d="M12 23c2.97 0 5.46-.98 7.28-2.66l-3.57-2.77c-.98.66-2.23 1.06-3.71 1.06-2.86 0-5.29-1.93-6.16-4.53H2.18v2.84A11 11 0 0 0 12 23z"
      />
      <path fill="#FBBC05" d="M5.84 14.1a6.6 6.6 0 0 1 0-4.2V7.06H2.18a11 11 0 0 0 0 9.88l3.66-2.84z" />
      <path
        fill="#EA4335"
        d="M12 5.38c1.62 0 3.06.56 4.21 1.64l3.15-3.15A10.96 10.96 0 0 0 12 1 11 11 0 0 0 2.18 7.06L5.84 9.9C6.71 7.3 9.14 5.38 12 5.38z"
      />
    </svg>
  )
}

/**
 * Four squares of 10 start at 1 and 12 in a box of 23, which leaves 1 unit around and between
 * them: 1 + 10 = 11, then 12 + 10 = 22.
 */
export function MicrosoftLogo(props: MarkProps) {
  return (
    <svg viewBox="0 0 23 23" width={16} height={16} aria-hidden {...props}>
      <path fill="#F25022" d="M1 1h10v10H1z" />
      <path fill="#7FBA00" d="M12 1h10v10H12z" />
      <path fill="#00A4EF" d="M1 12h10v10H1z" />
      <path fill="#FFB900" d="M12 12h10v10H12z" />
    </svg>
  )
}

/**
 * A stroke of 6 centred on radius 9 covers radii 6 to 12, so the ring just touches the edge of the
 * box. It is drawn in currentColor, so a text colour class on the svg tints it.
 */
export function OktaGlyph(props: MarkProps) {
  return (
    <svg viewBox="0 0 24 24" width={16} height={16} aria-hidden {...props}>
      <circle cx="12" cy="12" r="9" fill="none" stroke="currentColor" strokeWidth="6" />
    </svg>
  )
}
