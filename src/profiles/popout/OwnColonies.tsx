/*
 * Lists the user's colonies as small labels with initial and name, and sums up the rest in a
 * count. The heading counts all that realColonies returns, not just those drawn.
 */
import { realColonies } from '@/core/realColonies'
import { useWhereabouts } from '@/core/whereabouts'
import { useTranslation } from '../texts'

/**
 * With 8 colonies six are drawn, followed by +2; with exactly 6 there is no such entry.
 */
const shownAtMost = 6

/**
 * The initial is taken by spreading the trimmed name, which splits by code point, so an emoji made
 * of two UTF-16 units is not cut in half.
 */
export function OwnColonies() {
  const { t } = useTranslation()
  const colonies = realColonies(useWhereabouts().colonies)
  // No heading over an empty list.
  if (colonies.length === 0) return null
  return (
    <section className="space-y-1.5">
      <h3 className="text-xs font-medium text-quiet">{t('Colony Anda ({{count}})', { count: colonies.length })}</h3>
      <ul className="flex flex-wrap gap-1.5">
        {colonies.slice(0, shownAtMost).map(({ id, name }) => (
          <li
            key={id}
            title={name}
            className="flex h-6 max-w-full items-center gap-1.5 rounded-full bg-press pr-2.5 pl-1 text-xs font-medium"
          >
            <span aria-hidden className="grid size-4 shrink-0 place-items-center rounded-full bg-press text-3xs font-bold uppercase">
              {[...name.trim()][0]}
            </span>
            <span className="truncate">{name}</span>
          </li>
        ))}
        {colonies.length > shownAtMost && (
          <li className="flex h-6 items-center px-1 text-xs text-quiet">
            {t('+{{count}} lainnya', { count: colonies.length - shownAtMost })}
          </li>
        )}
      </ul>
    </section>
  )
}
