/*
 * Draws the dialog with one name field that creating and renaming a category share. It holds no
 * state: the name, the problem and the saving flag come in as props, and typing, submitting and
 * closing go out through callbacks. The submit button belongs to the form, so a click and the
 * Enter key both end in onSubmit, where the owner has to prevent the page's own submit.
 */
import type { FormEvent } from 'react'
import { Button } from '@/ui/Button'
import { Dialog, DialogBody, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../../texts'

type CategoryFormProps = {
  open: boolean
  title: string
  description: string
  placeholder?: string
  submitLabel: string
  name: string
  /**
   * Gets the text as typed. Capitals are only a matter of style here: "gaming" looks like GAMING
   * and arrives as "gaming", so whoever saves it has to change it.
   */
  onNameChange(name: string): void
  problem: string
  isSaving: boolean
  onSubmit(event: FormEvent<HTMLFormElement>): void
  onClose(): void
}

/** The name of a category, which is written in capitals. */
export function CategoryForm({ open, name, problem, isSaving, onNameChange, onSubmit, onClose, ...texts }: CategoryFormProps) {
  const { t } = useTranslation()
  return (
    <Dialog open={open} onOpenChange={(isOpen) => isOpen || onClose()}>
      <DialogContent size="sm">
        <form onSubmit={onSubmit}>
          <DialogHeader>
            <DialogTitle>{texts.title}</DialogTitle>
            <DialogDescription>{texts.description}</DialogDescription>
          </DialogHeader>
          <DialogBody className="mt-4 pb-1">
            <TextField
              label={t('Nama kategori')}
              required
              maxLength={100}
              autoComplete="off"
              className="uppercase placeholder:normal-case"
              placeholder={texts.placeholder}
              value={name}
              onChange={(event) => onNameChange(event.target.value)}
            />
          </DialogBody>
          <FormProblem text={problem} />
          <DialogFooter>
            <Button type="button" variant="secondary" onClick={onClose}>
              {t('Batal')}
            </Button>
            <Button type="submit" disabled={!name.trim()} loading={isSaving}>
              {texts.submitLabel}
            </Button>
          </DialogFooter>
        </form>
      </DialogContent>
    </Dialog>
  )
}
