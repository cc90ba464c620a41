/*
 * Wraps fields in a form with one save button and a place for the problem. A submit runs onSave
 * through useRequest, which supplies the running state and the problem shown below. The fields'
 * values belong to the caller, so a failed save leaves them as typed.
 */
import type { FormEvent, ReactNode } from 'react'
import type { Reply } from '@/core/services/answers'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { useTranslation } from './texts'

type SaveFormProps = {
  /**
   * Expected to resolve with a Reply even for a refusal; asReply adapts changes that reject
   * instead.
   */
  onSave(): Promise<Reply>
  onSaved(): void
  /** Stands in for a reason that the service doesn't give. */
  failure: string
  saveLabel?: string
  disabled?: boolean
  /** Beside the only field. */
  isInline?: boolean
  hint?: string
  children: ReactNode
}

/** Stays open, with what was typed, until the service has taken it. */
export function SaveForm({ onSave, onSaved, failure, saveLabel, disabled, isInline, hint, children }: SaveFormProps) {
  const { t } = useTranslation()
  const saving = useRequest()
  const submit = async (event: FormEvent) => {
    event.preventDefault()
    // Checks disabled again for submits that don't come from the button. onSaved runs only after
    // ask has resolved to something truthy, so callers may close the form in it.
    if (!disabled && (await saving.ask(onSave, failure))) onSaved()
  }
  return (
    <form className="max-w-96" onSubmit={submit}>
      <div className={isInline ? 'flex items-start gap-2' : 'space-y-3'}>
        {children}
        <Button type="submit" disabled={disabled} loading={saving.isRunning} className="pointer-coarse:h-11">
          {saving.isRunning ? t('Menyimpan...') : (saveLabel ?? t('Simpan'))}
        </Button>
      </div>
      {hint && <p className="mt-1.5 text-xs/4.5 text-quiet">{hint}</p>}
      <FormProblem isPlain text={saving.problem} className="mt-1.5" />
    </form>
  )
}
