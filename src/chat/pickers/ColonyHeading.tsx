/*
 * Supplies the heading of a colony's own items and the line that stands in for an empty grid. Both
 * take an optional `onAdd` and show a button only when it is given, so a caller without a way to
 * add leaves it out.
 */
import { Plus } from 'lucide-react'
import { Button } from '@/ui/Button'
import { useTranslation } from '../texts'

/**
 * Shared so that headings without a colony look the same.
 */
export const headingClasses = 'flex min-h-7 items-center gap-2 text-xs font-semibold text-quiet'

/**
 * `kind` comes translated, and `count` is printed as given: 'Kustom' and 3 read '— Kustom (3)'.
 */
type ColonyHeadingProps = { colonyName: string; kind: string; count: number; onAdd?(): void }

/** Above what the colony itself has. */
export function ColonyHeading({ colonyName, kind, count, onAdd }: ColonyHeadingProps) {
  const { t } = useTranslation()
  return (
    <h3 className={headingClasses}>
      <span className="truncate">{colonyName}</span>
      <span className="-ml-1 mr-auto shrink-0">{`— ${kind} (${count})`}</span>
      {onAdd && (
        <Button type="button" variant="basic" size="xs" onClick={onAdd}>
          <Plus aria-hidden /> {t('Tambah')}
        </Button>
      )}
    </h3>
  )
}

/**
 * `step` is the button's text and appears only together with `onAdd`; alone it has no effect.
 */
type NoneHereProps = { text: string; step?: string; onAdd?(): void }

/** In place of an empty grid, with the way to fill it where there is one. */
export function NoneHere({ text, step, onAdd }: NoneHereProps) {
  return (
    <p className="py-2 text-sm text-quiet">
      {text}{' '}
      {onAdd && (
        <button type="button" onClick={onAdd} className="font-medium text-link hover:underline">
          {step}
        </button>
      )}
    </p>
  )
}
