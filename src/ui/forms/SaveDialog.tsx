import { type ComponentProps, type FormEvent, useState } from 'react'
import type { Reply } from '@/core/services/answers'
import { DialogShell } from '../DialogShell'
import { FormProblem } from '../FormProblem'
import { TextField } from '../TextField'
import { useRefusal } from './useRefusal'

type SaveDialogProps = Pick<ComponentProps<typeof DialogShell>, 'title' | 'description' | 'confirmLabel' | 'children'> & {
  open?: boolean
  onClose(): void
  onSave(): Promise<Reply>
}

/** A form that closes once everything in it is saved, and else says why it isn't. */
export function SaveDialog({ open = true, onClose, onSave, children, ...shell }: SaveDialogProps) {
  const [isSaving, setIsSaving] = useState(false)
  const { refusal, watch } = useRefusal()
  const submit = async (event: FormEvent) => {
    event.preventDefault()
    if (isSaving) return
    setIsSaving(true)
    const isSaved = await watch(onSave())
    setIsSaving(false)
    if (isSaved) onClose()
  }
  return (
    <DialogShell {...shell} open={open} onOpenChange={onClose} onSubmit={submit} isLoading={isSaving} bodyClassName="space-y-4">
      {children}
      <FormProblem text={refusal} />
    </DialogShell>
  )
}

/** Blanks alone are no title. */
export const TitleField = (props: ComponentProps<typeof TextField>) => <TextField required pattern=".*\S.*" maxLength={200} {...props} />
