import type { LucideIcon } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { formatUnreadCount } from '@/ui/unreadCount'
import { useTranslation } from '../texts'

/** Somebody waits for an answer there. Nothing at 0. `label` says what is counted. */
export function CountBadge({ count, label }: { count: number | undefined; label: KnownText }) {
  const { t } = useTranslation()
  const text = formatUnreadCount(count)
  return (
    text && (
      <span
        role="img"
        aria-label={t(label, { count: text })}
        className="min-w-4 rounded-full bg-alert px-1.25 text-center text-2xs font-bold text-white tabular-nums"
      >
        {text}
      </span>
    )
  )
}

export function UnreadDot({ label }: { label: string }) {
  return <span role="img" aria-label={label} title={label} className="mr-1.25 size-1.5 rounded-full bg-foreground" />
}

type LiveBadgeProps = { text: string; label?: string; title?: string; icon?: LucideIcon; tone?: 'live' | 'quiet' | 'full' }

const tones = { live: 'bg-ok-tint text-ok-text', quiet: 'bg-press text-quiet', full: 'bg-danger-tint text-danger-text' }

/** People are in there now; `quiet`: nobody is, `full`: there is no room for more. `label` is for a number. Its dot pulses a few times and then rests: an endless animation keeps the page awake. */
export function LiveBadge({ text, label = text, title, icon: Icon, tone = 'live' }: LiveBadgeProps) {
  return (
    <span
      role="img"
      aria-label={label}
      title={title}
      className={mergeClassNames(
        'inline-flex h-4.5 shrink-0 items-center gap-1.25 rounded-full px-1.75 text-2xs font-semibold tabular-nums',
        tones[tone],
      )}
    >
      {Icon ? (
        <Icon aria-hidden className="size-2.75" strokeWidth={2.25} />
      ) : (
        tone === 'live' && <span className="size-1.5 animate-pulse rounded-full bg-ok [animation-iteration-count:5]" />
      )}
      <span>{text}</span>
    </span>
  )
}
