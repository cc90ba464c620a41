/*
 * Shows a button and, once it is pressed, a progress display driven by a timer. A single value
 * controls both: null means idle, and a number is the percentage shown.
 */
import { useEffect, useState } from 'react'
import { Button } from '@/ui/Button'
import { SettingRow } from '@/ui/settings-shell/SettingRow'
import { useTranslation } from './texts'

/**
 * The pause between two steps in milliseconds, and how far each step goes.
 */
const step = { every: 300, percent: 10 }

export function PerformanceTrace() {
  const { t } = useTranslation()
  const [progress, setProgress] = useState<number | null>(null)
  // Each render with a new number sets one timeout, which sets the next number and so starts the
  // effect again. Pressing the button gives 0, then 10, 20 and so on. At 90 the sum is 100, which
  // isn't below 100, so progress returns to null and the chain ends. The cleanup cancels a pending
  // step when the component goes away.
  useEffect(() => {
    if (progress === null) return
    const timer = setTimeout(() => setProgress(progress + step.percent < 100 ? progress + step.percent : null), step.every)
    return () => clearTimeout(timer)
  }, [progress])

  return (
    <>
      <SettingRow
        label={t('Capture Performance Trace')}
        hint={t('Record 30 seconds of performance data and save it to a file you can attach to a support ticket.')}
      >
        <Button variant="secondary" size="sm" className="pointer-coarse:h-11" disabled={progress !== null} onClick={() => setProgress(0)}>
          {t(progress === null ? 'Capture' : 'Capturing...')}
        </Button>
      </SettingRow>
      {progress !== null && (
        <div className="py-2 text-xs text-quiet">
          <p className="flex justify-between gap-4 tabular-nums">
            {t('Merekam trace data...')} <span>{`${progress}%`}</span>
          </p>
          <progress aria-label={t('Merekam trace data...')} max={100} value={progress} className="sr-only" />
          <div className="mt-1.5 h-1 overflow-hidden rounded-full bg-press">
            <div className="h-full bg-fill transition-[width]" style={{ width: `${progress}%` }} />
          </div>
        </div>
      )}
    </>
  )
}
