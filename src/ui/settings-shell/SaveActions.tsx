/*
 * Offers saving and cancelling in a bar and shows there why a save was refused; the save itself
 * runs at the owner, who feeds its progress and outcome back through the props.
 */
import { Button } from '../Button'
import { FormProblem } from '../FormProblem'
import { useTranslation } from '../texts'
import { StickyBar } from './StickyBar'

type SaveActionsProps = {
  /** Why the last save was refused. */
  problem: string
  /**
   * While true, cancelling is disabled too, so a form can't be abandoned from here halfway through
   * a save.
   */
  isSaving: boolean
  onSave(): void
  onCancel(): void
}

/** Stays in view below a long form. */
export function SaveActions({ problem, isSaving, onSave, onCancel }: SaveActionsProps) {
  const { t } = useTranslation()
  return (
    <StickyBar>
      <div className="flex flex-wrap gap-2 pointer-coarse:[&>button]:h-11">
        <Button type="button" loading={isSaving} onClick={onSave}>
          {t(isSaving ? 'Menyimpan...' : 'Simpan Perubahan')}
        </Button>
        <Button type="button" variant="secondary" disabled={isSaving} onClick={onCancel}>
          {t('Batal')}
        </Button>
      </div>
      <FormProblem text={problem} />
    </StickyBar>
  )
}
