/** The streaming site's mark, in its own colours. */
export function TwitchIcon({ className = 'size-4' }: { className?: string }) {
  // Later shapes cover earlier ones: the white face lies on the purple body, and the two bars show
  // only because they come last.
  return (
    <svg viewBox="0 0 24 24" aria-hidden="true" className={className}>
      <path d="M5 1.5 2 5v14.5h5.5v3l3-3h4L21.5 13V1.5z" fill="#9146ff" />
      <path d="M19.5 12 16 15.5h-4L9 18.3v-2.8H5.5V3.5h14z" fill="#fff" />
      <path d="M10.5 6.5h1.800v5h-1.800zM15 6.5h1.800v5H15z" fill="#9146ff" />
    </svg>
  )
}
