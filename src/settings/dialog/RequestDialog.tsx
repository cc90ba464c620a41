import type { Reply } from '@/core/services/answers'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'

type RequestDialogProps = {
  title: string
  question?: string
  confirmLabel: string
  /** Stands in for a reason that the service doesn't give. */
  failure: string
  onConfirm(): Promise<Reply>
  /** The service has done it. */
  onDone?(): void
  onClose(): void
}

/** Asks the person, then the service; stays open to say why it was refused. */
export function RequestDialog({ title, question, confirmLabel, failure, onConfirm, onDone, onClose }: RequestDialogProps) {
  const request = useRequest()
  const confirm = async () => {
    if (!(await request.ask(onConfirm, failure))) return
    onDone?.()
    if (request.isStillOpen()) onClose()
  }
  return (
    <ConfirmDialog
      open
      onClose={onClose}
      title={title}
      description={question}
      confirmLabel={confirmLabel}
      isLoading={request.isRunning}
      onConfirm={confirm}
    >
      <FormProblem text={request.problem} />
    </ConfirmDialog>
  )
}
