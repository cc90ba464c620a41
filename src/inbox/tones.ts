/** A tinted ground with its text, for small marks that tell kinds apart. */
export const tones = {
  blue: 'bg-tint text-link',
  amber: 'bg-warn-tint text-warn-text',
  purple: 'bg-purple-500/18 text-[color-mix(in_oklab,var(--color-purple-500)_50%,var(--foreground))]',
  green: 'bg-ok-tint text-ok-text',
  red: 'bg-danger-tint text-danger-text',
  grey: 'bg-press text-quiet',
}
