/*
 * Draws a button for each entry of `PRESENCE_OPTIONS` and marks the one whose id equals the
 * person's own presence. It holds no state itself: a click hands the id to `choosePresence`, and
 * the mark follows whatever `useOwnPresence` returns. A presence that is not among the options
 * leaves every button unmarked.
 */
import { choosePresence, useOwnPresence } from '@/core/services/ownProfile'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { PRESENCE_OPTIONS } from './presenceOptions'

export function PresencePicker() {
  const { t } = useTranslation()
  const presence = useOwnPresence()
  return (
    <div className="grid grid-cols-2 gap-1.5">
      {PRESENCE_OPTIONS.map(({ id, label, desc, dotColor }) => (
        <button
          key={id}
          type="button"
          aria-pressed={id === presence}
          title={t(desc)}
          onClick={() => choosePresence(id)}
          className={mergeClassNames(
            'flex h-8 items-center gap-2 rounded-lg border px-2.5 text-sm transition-colors pointer-coarse:h-11',
            id === presence ? 'border-link/70 bg-tint font-semibold' : 'border-transparent bg-press text-soft hover:text-foreground',
          )}
        >
          <span className={mergeClassNames('size-2.5 rounded-full', dotColor)} />
          {t(label)}
        </button>
      ))}
    </div>
  )
}
