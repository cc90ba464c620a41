/*
 * Lets a moderator pause invites and direct messages for a chosen time. The dialog frame holds no
 * state; Choices records edits as a partial set of changes and lays them over the current pause
 * for display. On submit only real differences go to save, and the dialog closes if that succeeds.
 */
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { changedIn } from '@/core/rebase'
import type { PauseState } from '@/core/records'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import type { InvitePause } from './useInvitePause'

/**
 * The value is what gets stored and the label is what gets translated, so they stay separate
 * although their texts are the same now.
 */
const durations: { value: PauseState['pauseDuration']; label: KnownText }[] = [
  { value: '1 hour', label: '1 hour' },
  { value: '2 hours', label: '2 hours' },
  { value: '4 hours', label: '4 hours' },
  { value: '6 hours', label: '6 hours' },
  { value: '12 hours', label: '12 hours' },
  { value: '24 hours', label: '24 hours' },
]

/**
 * The pause, its saving state and its problem come from the parent through invitePause, so they
 * don't depend on this dialog being open.
 */
type PauseDialogProps = { invitePause: InvitePause; isOpen: boolean; onClose(): void }

/** Keeps new people out for a while, and strangers from writing to each other. */
export function PauseDialog({ invitePause, isOpen, onClose }: PauseDialogProps) {
  const { t } = useTranslation()
  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>{t('Security Actions')}</DialogTitle>
        </DialogHeader>
        <Choices invitePause={invitePause} onClose={onClose} />
      </DialogContent>
    </Dialog>
  )
}

/** Every opening begins with what holds, and hands over only what is changed in it. */
function Choices({ invitePause, onClose }: Omit<PauseDialogProps, 'isOpen'>) {
  // The edits are kept in this inner component, not in PauseDialog, so that they go when the
  // dialog's content is taken down.
  const { t } = useTranslation()
  const { pause, save, isSaving, problem } = invitePause
  // Holds just the touched fields. If the pause changes while the dialog is open, the untouched
  // ones follow it.
  const [changes, setChanges] = useState<Partial<PauseState>>({})
  const chosen = { ...pause, ...changes }
  const change = (next: Partial<PauseState>) => setChanges({ ...changes, ...next })
  const submit = async () => {
    // Compares with the pause instead of sending changes as they are: a switch turned on and off
    // again is still in changes, but no longer differs. A failed save keeps the dialog and the
    // choices, with the problem shown below them.
    if (await save(changedIn(pause, chosen))) onClose()
  }
  // The end time belongs to the stored duration, so the hint goes as soon as another one is
  // chosen: with 2 hours stored, picking 4 hours hides it and going back to 2 hours shows it
  // again.
  return (
    <>
      <div className="mt-3">
        <SelectRow
          label={t('Lama jeda')}
          hint={
            pause.endsAt &&
            chosen.pauseDuration === pause.pauseDuration &&
            t('Berlaku sampai {{time}}', { time: showDate(pause.endsAt, 'D MMM, HH:mm', t) })
          }
          options={durations.map(({ value, label }) => ({ value, label: t(label) }))}
          value={chosen.pauseDuration}
          onChange={(pauseDuration) => change({ pauseDuration })}
        />
        <SwitchRow
          label={t('Pause Invites')}
          hint={t('Untuk sementara tidak ada anggota baru yang bisa bergabung lewat tautan undangan.')}
          checked={chosen.isPaused}
          onChange={(isPaused) => change({ isPaused })}
        />
        <SwitchRow
          label={t('Pause DMs')}
          hint={t(
            'Untuk sementara anggota tidak bisa saling mengirim pesan langsung, kecuali teman. Moderator bisa menulis kepada mereka, tetapi tidak bisa dibalas.',
          )}
          checked={chosen.pauseDMs}
          onChange={(pauseDMs) => change({ pauseDMs })}
        />
      </div>
      <FormProblem text={problem} />
      <DialogFooter>
        <Button type="button" variant="secondary" onClick={onClose}>
          {t('Cancel')}
        </Button>
        <Button type="button" loading={isSaving} onClick={submit}>
          {t('Simpan')}
        </Button>
      </DialogFooter>
    </>
  )
}
