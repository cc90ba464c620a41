import type { ComponentProps, FormEvent } from 'react'
import type { Reply } from '@/core/services/answers'
import { DialogShell } from '../DialogShell'
import { FormProblem } from '../FormProblem'
import { TextField } from '../TextField'
import { useRequest } from './useRequest'

type SaveDialogProps = Pick<
  ComponentProps<typeof DialogShell>,
  'title' | 'description' | 'confirmLabel' | 'confirmVariant' | 'children'
> & {
  open?: boolean
  onClose(): void
  onSave(): Promise<Reply>
  /** Stands in for a reason that the service doesn't give. */
  failure?: string
}

/** A form that closes once everything in it is saved, and else says why it isn't. */
export function SaveDialog({ open = true, onClose, onSave, failure, children, ...shell }: SaveDialogProps) {
  const saving = useRequest({ isOpen: open })
  const close = () => {
    saving.setProblem('') // the dialog may stay mounted for another opening
    onClose()
  }
  const submit = async (event: FormEvent) => {
    event.preventDefault()
    if ((await saving.ask(onSave, failure)) && saving.isStillOpen()) onClose()
  }
  return (
    <DialogShell {...shell} open={open} onOpenChange={close} onSubmit={submit} isLoading={saving.isRunning} bodyClassName="space-y-4">
      {children}
      <FormProblem text={saving.problem} />
    </DialogShell>
  )
}

/** Blanks alone are no title. */
export const TitleField = (props: ComponentProps<typeof TextField>) => <TextField required pattern=".*\S.*" maxLength={200} {...props} />
