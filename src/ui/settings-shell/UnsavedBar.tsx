/*
 * Floats over the lower edge of a form with unsaved changes and offers to save or reset them. It
 * holds no state: the owner mounts it, passes isSaving while a save runs, and gets both presses
 * back through onSave and onReset.
 */
import { useEffect } from 'react'
import { Button } from '../Button'
import { FormProblem } from '../FormProblem'
import { useTranslation } from './texts'

type UnsavedBarProps = { problem: string; isSaving: boolean; onSave(): void; onReset(): void }

export function UnsavedBar({ problem, isSaving, onSave, onReset }: UnsavedBarProps) {
  const { t } = useTranslation()
  // Runs once, on mount, so later moves of the focus do not scroll the page; 'nearest' leaves a
  // field that is already in full view where it is.
  useEffect(() => {
    document.activeElement?.scrollIntoView({ block: 'nearest' }) // the bar would cover the field that brought it up
  }, [])
  return (
    <div className="sticky -bottom-2 z-10 animate-fade-in rounded-xl border border-border bg-popover py-2 pr-2 pl-4 shadow-float">
      <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
        <p role="status" className="text-sm font-semibold">
          {t('Careful — you have unsaved changes!')}
        </p>
        <div className="ml-auto flex gap-2 pointer-coarse:[&>button]:h-11">
          <Button type="button" variant="ghost" disabled={isSaving} onClick={onReset}>
            {t('Reset')}
          </Button>
          <Button type="button" loading={isSaving} onClick={onSave}>
            {t(isSaving ? 'Menyimpan...' : 'Save Changes')}
          </Button>
        </div>
      </div>
      <FormProblem text={problem} />
    </div>
  )
}
