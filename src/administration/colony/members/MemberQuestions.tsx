/*
 * Shows the dialog that belongs to whatever was pressed in the member list, or none while nothing
 * is asked. The caller owns the question: it sets asked, runs the confirmed action and clears
 * asked through onClose. Pruning and nicknames end in a notice that nothing has changed, while a
 * kick or a handover of the colony goes back through onConfirm with its member.
 */
import type { Person } from '@/core/records'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { standingName } from '../../standingName'
import { useTranslation } from '../texts'

/** What somebody has pressed, and must confirm or hear more of. */
export type Asked = { what: 'prune' | 'nickname' } | { what: 'owner' | 'kick'; member: Person }

/**
 * The texts in problem and the state in isRunning reach only the kick and handover dialog, as the
 * other two start nothing.
 */
type MemberQuestionsProps = { asked: Asked | null; problem: string; isRunning: boolean; onConfirm(asked: Asked): void; onClose(): void }

export function MemberQuestions({ asked, problem, isRunning, onConfirm, onClose }: MemberQuestionsProps) {
  const { t } = useTranslation()
  // The first two dialogs stay mounted and open by their flag. The third exists only while asked
  // carries a member, because its title and texts need that name; the 'member' in asked test also
  // tells TypeScript which half of the union it has.
  return (
    <>
      <ConfirmDialog
        open={asked?.what === 'prune'}
        onClose={onClose}
        title={t('Prune Inactive Members')}
        description={t('Anggota yang tidak terlihat selama 7 atau 30 hari dan tidak punya peran akan dikeluarkan dari colony.')}
        cancelLabel={t('Tutup')}
      >
        <NotPossibleYet />
      </ConfirmDialog>
      <ConfirmDialog
        open={asked?.what === 'nickname'}
        onClose={onClose}
        variant="default"
        title={t('Change Nickname')}
        description={t('Nama panggilan adalah nama yang hanya berlaku di colony ini.')}
        cancelLabel={t('Tutup')}
      >
        <NotPossibleYet />
      </ConfirmDialog>
      {asked && 'member' in asked && (
        <ConfirmDialog
          open
          onClose={onClose}
          title={t(asked.what === 'kick' ? 'Keluarkan {{name}}?' : 'Serahkan colony kepada {{name}}?', { name: asked.member.name })}
          description={
            asked.what === 'kick'
              ? t('Orang ini bisa kembali dengan undangan.')
              : t('{{name}} menjadi pemilik dan Anda menjadi {{role}}. Hanya pemilik baru yang bisa mengembalikannya.', {
                  name: asked.member.name,
                  role: standingName('admin', t),
                })
          }
          confirmLabel={t(asked.what === 'kick' ? 'Keluarkan' : 'Serahkan')}
          isLoading={isRunning}
          onConfirm={() => onConfirm(asked)}
        >
          <FormProblem text={problem} />
        </ConfirmDialog>
      )}
    </>
  )
}

/**
 * Stands in both dialogs that pass no onConfirm, and as a status it is announced to screen
 * readers.
 */
function NotPossibleYet() {
  const { t } = useTranslation()
  return (
    <p role="status" className="rounded-lg bg-warn-tint px-3 py-2 text-sm text-warn-text">
      {t('Layanan belum bisa melakukan ini. Tidak ada yang berubah.')}
    </p>
  )
}
