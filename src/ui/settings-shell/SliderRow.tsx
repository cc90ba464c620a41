import { useEffect, useEffectEvent, useId, useState } from 'react'
import { mergeClassNames } from '../mergeClassNames'
import { Slider } from '../Slider'
import { describedBy, SettingNotes, type SettingRowProps } from './SettingRow'

type SliderRowProps = SettingRowProps & {
  value: number
  min: number
  max: number
  step?: number
  /** Captions below the track, at their values. */
  marks?: readonly { value: number; label: string }[]
  /** The value of somebody who never moved it: its caption stands out. */
  usual?: number
  /** How the value reads, such as "80%". */
  format?(value: number): string
  /** At every step, for previews. */
  onChange?(value: number): void
  /** Once it has rested for a moment: time to save. */
  onSettle(value: number): void
}

const restAfter = 300

/** Shows where the thumb is while it moves, and `value` from then on. */
export function SliderRow({
  label,
  hint,
  isKept,
  problem,
  value,
  min,
  max,
  marks = [],
  usual,
  format = String,
  onChange,
  onSettle,
  ...slider
}: SliderRowProps) {
  const id = useId()
  const [moving, setMoving] = useState<number | null>(null)
  const shown = moving ?? value

  const settle = useEffectEvent(() => {
    if (moving === null) return
    setMoving(null)
    if (moving !== value) onSettle(moving)
  })
  useEffect(() => {
    if (moving === null) return
    const timer = setTimeout(() => settle(), restAfter)
    return () => clearTimeout(timer)
  }, [moving])
  useEffect(() => () => settle(), []) // whoever leaves right after the last step has chosen all the same

  const move = (next: number) => {
    setMoving(next)
    onChange?.(next)
  }

  return (
    <div data-slot="setting" className="py-2">
      <div className="flex items-baseline justify-between gap-4 text-xs">
        <span id={id} className="min-w-0 font-semibold">
          {label}
        </span>
        <span className="shrink-0 text-quiet tabular-nums">{format(shown)}</span>
      </div>
      <Slider
        {...slider}
        className="mt-1.5 pointer-coarse:-mt-2"
        aria-labelledby={id}
        aria-describedby={describedBy(id, { hint, isKept, problem })}
        value={shown}
        valueText={format(shown)}
        min={min}
        max={max}
        onChange={move}
      />
      {marks.length > 0 && (
        <div aria-hidden className="@container relative mt-1 h-4 text-2xs text-quiet tabular-nums">
          {marks.map((mark) => {
            const place = ((mark.value - min) / (max - min)) * 100
            return (
              <span
                key={mark.value}
                className={mergeClassNames(
                  'absolute whitespace-nowrap',
                  mark.value === usual && 'font-semibold text-foreground',
                  place > 0 && place < 100 && '@max-[15rem]:hidden', // large letters on a small screen
                )}
                style={{ left: `${place}%`, translate: `-${place}%` }}
              >
                {mark.label}
              </span>
            )
          })}
        </div>
      )}
      <SettingNotes id={id} hint={hint} isKept={isKept} problem={problem} />
    </div>
  )
}
