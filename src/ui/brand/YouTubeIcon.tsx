/** The video site's badge, in its own colours. */
export function YouTubeIcon({ className = 'size-4' }: { className?: string }) {
  return (
    <svg viewBox="0 0 24 24" aria-hidden="true" className={className}>
      <rect x="1" y="4.5" width="22" height="15" rx="4.5" fill="#f00" />
      <path d="M9.8 8.6v6.8l5.9-3.4z" fill="#fff" />
    </svg>
  )
}
