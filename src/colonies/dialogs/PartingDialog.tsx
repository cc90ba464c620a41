import type { KnownText } from '@/core/KnownText'
import type { Colony } from '@/core/records'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import type { Translate } from '@/ui/translation/translate'

type PartingDialogProps = {
  /** The dialog is open while there is one. */
  colony: Colony | null
  title: string
  /** With the colony's name as `{{name}}`. */
  question: KnownText
  confirmLabel: string
  partingProblem: string
  isParting: boolean
  onConfirm(): void
  onClose(): void
  t: Translate
}

/** Asks before a colony is deleted or left. */
export function PartingDialog({ colony, question, partingProblem, isParting, t, ...props }: PartingDialogProps) {
  return (
    <ConfirmDialog
      {...props}
      open={colony !== null}
      description={t(question, { name: colony?.name })}
      cancelLabel={t('Batal')}
      isLoading={isParting}
    >
      {partingProblem && <FormProblem text={partingProblem} />}
    </ConfirmDialog>
  )
}
