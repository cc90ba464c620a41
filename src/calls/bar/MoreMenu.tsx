/*
 * Draws the ellipsis button and the menu that it opens upwards. The caller owns the list: each
 * item becomes one row, in the order given, and its callback runs when that row is picked. The
 * component keeps no state of its own, so a changed tag or dot has to come in through the props.
 */
import { Ellipsis, type LucideIcon } from 'lucide-react'
import { Fragment } from 'react'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuSeparator, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'

export type MoreItem = {
  icon?: LucideIcon
  /**
   * Also the React key of its row, so two items of one menu must not share a label.
   */
  label: string
  hint?: string
  /** Says that it is on. */
  tag?: string
  /**
   * It is taken off its item before it reaches the row, so it must not rely on `this`.
   */
  onSelect(): void
  /** Begins another group. */
  isFirst?: boolean
  className?: string
}

/** What the bar has no room for, or what is seldom needed. */
export function MoreMenu({ items, dotClass }: { items: MoreItem[]; dotClass?: string }) {
  const { t } = useTranslation()
  // Leaving out `dotClass` is what hides the dot; a class that is given is merged with the usual
  // `bg-ok`.
  return (
    <DropdownMenu>
      <DropdownMenuTrigger asChild>
        <button
          type="button"
          aria-label={t('Opsi Lainnya')}
          title={t('Opsi Lainnya')}
          className="relative grid h-9 w-10 touch-target place-items-center rounded-lg hover:bg-press aria-expanded:bg-press"
        >
          <Ellipsis aria-hidden className="size-5" strokeWidth={1.75} />
          {dotClass !== undefined && (
            <span aria-hidden className={mergeClassNames('absolute top-1.5 right-1.5 size-2 rounded-full bg-ok', dotClass)} />
          )}
        </button>
      </DropdownMenuTrigger>
      <DropdownMenuContent side="top" align="center" sideOffset={12} className="w-64">
        {items.map(({ icon: Icon, label, hint, tag, isFirst, onSelect, className }) => (
          <Fragment key={label}>
            {isFirst && <DropdownMenuSeparator />}
            <DropdownMenuItem onSelect={onSelect} className={className}>
              {Icon && <Icon aria-hidden />}
              <span className="min-w-0 flex-1">
                {label}
                {hint && <span className="block text-xs font-normal opacity-80">{hint}</span>}
              </span>
              {tag && <span className="text-xs font-semibold">{tag}</span>}
            </DropdownMenuItem>
          </Fragment>
        ))}
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
