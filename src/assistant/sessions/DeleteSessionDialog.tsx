/*
 * Asks for confirmation before a conversation is deleted, and is open exactly while it is given a
 * session.
 */
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { useLastShown } from '@/ui/useLastShown'
import { useTranslation } from '../texts'
import { type AiSession, shownTitle } from './aiSession'

type DeleteSessionDialogProps = { session: AiSession | null; onClose(): void; onConfirm(): void }

export function DeleteSessionDialog({ session, onClose, onConfirm }: DeleteSessionDialogProps) {
  const { t } = useTranslation()
  // `session` is null once the dialog closes. Read directly, the title would then switch to the
  // default one.
  const title = shownTitle(useLastShown(session)?.title, t)
  return (
    <ConfirmDialog
      open={session !== null}
      onClose={onClose}
      title={t('Hapus Percakapan')}
      description={t('“{{title}}” akan dihapus untuk selamanya.', { title })}
      onConfirm={onConfirm}
    />
  )
}
