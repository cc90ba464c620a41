/** The charting service's glyph, in the colour of the text around it. */
export function TradingViewIcon({ className = 'size-4' }: { className?: string }) {
  return (
    <svg viewBox="0 0 24 24" aria-hidden="true" className={className} fill="currentColor">
      <path d="M2 6.5h8.5v11H6.2v-6.7H2z" />
      <circle cx="13.6" cy="8.7" r="2.2" />
      <path d="M17.4 6.5H22l-4.5 11h-4.7z" />
    </svg>
  )
}
