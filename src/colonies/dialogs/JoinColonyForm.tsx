/*
 * Takes an invite or template code and asks the caller to join with it. The code, the problem and
 * the progress belong to the caller, so they can outlast this form when the other tab is shown.
 */
import type { FormEvent, RefObject } from 'react'
import { Button } from '@/ui/Button'
import { DialogBody, DialogFooter } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '../texts'

/**
 * CreateColonyDialog builds its own props from this type, leaving out firstField and onClose,
 * which it supplies itself. A field added here is therefore demanded from its caller too.
 */
export type JoinColonyFormProps = {
  joinInviteCode: string
  setJoinInviteCode(code: string): void
  /**
   * Empty when all is well. Any other text is shown below the field and also marks the field as
   * invalid.
   */
  joinProblem: string
  isJoiningColony: boolean
  handleJoinColony(): void
  /**
   * Filled with the code field, so that the dialog can focus and select it. NewColonyForm gets the
   * same ref for its name field.
   */
  firstField: RefObject<HTMLInputElement | null>
  onClose(): void
}

export function JoinColonyForm({ joinInviteCode, setJoinInviteCode, joinProblem, isJoiningColony, ...props }: JoinColonyFormProps) {
  const { handleJoinColony, onClose } = props
  const { t } = useTranslation()
  // handleJoinColony takes no event, so the browser's own submit, which would reload the page, has
  // to be stopped here.
  const join = (event: FormEvent) => {
    event.preventDefault()
    handleJoinColony()
  }
  return (
    <form onSubmit={join} className="flex min-h-0 flex-col">
      <DialogBody className="pb-1">
        <TextField
          label={t('Kode Undangan atau Blueprint Template')}
          ref={props.firstField}
          autoComplete="off"
          placeholder={t('contoh: K7XQ2M atau tpl-k9x2m1...')}
          aria-invalid={joinProblem !== ''}
          value={joinInviteCode}
          onChange={({ target }) => setJoinInviteCode(target.value)}
        />
        <p className={TYPOGRAPHY.LABEL_HINT}>
          {t('Tempel link undangan anggota atau kode template (tpl-...) untuk menduplikasi blueprint channel & peran komunitas.')}
        </p>
      </DialogBody>
      <FormProblem text={joinProblem} />
      <DialogFooter className="mt-5">
        <Button type="button" variant="secondary" onClick={onClose}>
          {t('Batal')}
        </Button>
        <Button type="submit" disabled={!joinInviteCode.trim()} loading={isJoiningColony}>
          {t(isJoiningColony ? 'Bergabung...' : 'Gabung Colony')}
        </Button>
      </DialogFooter>
    </form>
  )
}
