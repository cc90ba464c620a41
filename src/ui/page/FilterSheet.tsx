/*
 * Shows filter controls in a sheet on the right, under a header with the title and the number of
 * filters set. It keeps no state: the caller owns `open` and the count, and hears of changes
 * through `onOpenChange` and `onReset`.
 */
import { ListFilter, RotateCcw } from 'lucide-react'
import type { ReactNode } from 'react'
import { Button } from '../Button'
import { mergeClassNames } from '../mergeClassNames'
import { Sheet, SheetContent, SheetTitle } from '../Sheet'
import { useTranslation } from '../texts'

type FilterSheetProps = {
  open: boolean
  onOpenChange(open: boolean): void
  title: string
  /**
   * At 0, the default, both the number and the reset button are left out; 2 reads "(2)".
   */
  activeFilterCount?: number
  /**
   * Without it the number still shows, but no button does.
   */
  onReset?(): void
  /** The filter controls. */
  children?: ReactNode
  className?: string
  /**
   * Takes the place of the default width as a whole, so the `max-w-[85vw]` that keeps the sheet
   * narrower than a phone's screen goes with it.
   */
  widthClassName?: string
}

export function FilterSheet({
  open,
  onOpenChange,
  title,
  activeFilterCount = 0,
  onReset,
  children,
  className,
  widthClassName = 'w-[270px] max-w-[85vw] sm:w-[280px]',
}: FilterSheetProps) {
  const { t } = useTranslation()
  return (
    <Sheet open={open} onOpenChange={onOpenChange}>
      <SheetContent side="right" className={mergeClassNames('z-170 gap-0 overflow-y-auto bg-card', widthClassName, className)}>
        <header className="flex min-h-14 items-center gap-2 border-b border-line py-2 pr-12 pl-4">
          <ListFilter aria-hidden className="size-3.5 shrink-0 text-link" />
          <SheetTitle className="truncate text-sm">{title}</SheetTitle>
          {activeFilterCount > 0 && <span className="text-xs font-semibold text-link tabular-nums">{`(${activeFilterCount})`}</span>}
          {activeFilterCount > 0 && onReset && (
            <Button type="button" variant="link" size="xs" className="ml-auto" onClick={onReset}>
              <RotateCcw aria-hidden />
              {t('Reset')}
            </Button>
          )}
        </header>
        <div className="p-4">{children}</div>
      </SheetContent>
    </Sheet>
  )
}
