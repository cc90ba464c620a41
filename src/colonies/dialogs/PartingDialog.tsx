import type { KnownText } from '@/core/KnownText'
import type { Colony } from '@/core/records'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useTranslation } from '../texts'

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
}

/** Asks before a colony is deleted or left. */
export function PartingDialog({ colony, question, partingProblem, isParting, ...props }: PartingDialogProps) {
  const { t } = useTranslation()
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
