import { type LiveValue, useLiveValue } from '@/core/liveValue'

type SensitivityBarProps = { level: LiveValue<number>; threshold: number }

/** What a microphone test hears, and from where on it would be sent. */
export function SensitivityBar({ level, threshold }: SensitivityBarProps) {
  const heard = useLiveValue(level)
  return (
    <div aria-hidden className="relative my-2 h-1.5 rounded-full bg-press">
      <span className="absolute inset-y-0 left-0 rounded-full bg-ok" style={{ width: `${heard}%` }} />
      <span
        className="absolute top-1/2 h-4 w-2 -translate-1/2 rounded-full border border-edge bg-white shadow-near"
        style={{ left: `${threshold || 50}%` }}
      />
    </div>
  )
}
