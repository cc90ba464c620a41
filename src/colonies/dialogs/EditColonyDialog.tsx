/*
 * Asks for a new name and description of one colony in a dialog. The caller owns both texts, the
 * problem and the progress, so this component has no state: typing goes out through the setters
 * and comes back as props, and submitting goes to handleEditHubSubmit.
 */
import type { FormEvent } from 'react'
import type { Colony } from '@/core/records'
import { Button } from '@/ui/Button'
import { Dialog, DialogBody, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { TextField } from '@/ui/TextField'
import type { Translate } from '@/ui/translation/translate'

type EditColonyDialogProps = {
  /**
   * The dialog is open while this isn't null. Only that is read from it: the fields show
   * editHubName and editHubDesc, which the caller has to fill from the colony.
   */
  colonyToEdit: Colony | null
  onClose(): void
  /**
   * Saving is off while the trimmed name is empty. `required` alone would let a name of three
   * spaces through.
   */
  editHubName: string
  setEditHubName(name: string): void
  editHubDesc: string
  setEditHubDesc(description: string): void
  /**
   * Gets the form's raw event. Nothing here calls preventDefault, so holding back the browser's
   * own submit falls to this handler.
   */
  handleEditHubSubmit(event: FormEvent): void
  changeProblem: string
  isChangingColony: boolean
  t: Translate
}

export function EditColonyDialog({ colonyToEdit, onClose, t, ...fields }: EditColonyDialogProps) {
  // Both directions are reported to onOpenChange, but only closing matters: true ends at the left
  // of `||`, false goes on to onClose.
  return (
    <Dialog open={colonyToEdit !== null} onOpenChange={(isOpen) => isOpen || onClose()}>
      <DialogContent>
        <form onSubmit={fields.handleEditHubSubmit}>
          <DialogHeader>
            <DialogTitle>{t('Ganti Nama Server')}</DialogTitle>
            <DialogDescription>{t('Perbarui nama dan deskripsi server atau workspace ini.')}</DialogDescription>
          </DialogHeader>
          <DialogBody className="mt-4 space-y-4 pb-1">
            <TextField
              label={t('Nama Colony')}
              required
              autoFocus
              maxLength={100}
              placeholder={t('Nama server...')}
              value={fields.editHubName}
              onChange={({ target }) => fields.setEditHubName(target.value)}
            />
            <TextField
              label={t('Deskripsi (Opsional)')}
              maxLength={2000}
              placeholder={t('Deskripsi server...')}
              value={fields.editHubDesc}
              onChange={({ target }) => fields.setEditHubDesc(target.value)}
            />
          </DialogBody>
          <FormProblem text={fields.changeProblem} />
          <DialogFooter className="mt-5">
            <Button type="button" variant="secondary" onClick={onClose}>
              {t('Batal')}
            </Button>
            <Button type="submit" disabled={!fields.editHubName.trim()} loading={fields.isChangingColony}>
              {t('Simpan Perubahan')}
            </Button>
          </DialogFooter>
        </form>
      </DialogContent>
    </Dialog>
  )
}
