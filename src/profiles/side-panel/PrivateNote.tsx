import { useStored } from '@/core/useStored'
import { Textarea } from '@/ui/Textarea'
import { useTranslation } from '../texts'

/** Kept in this browser, for whoever has written it. Give it a `key`, so that no note follows to the next person. */
export function PrivateNote({ ownId, userId }: { ownId: string; userId: string }) {
  const { t } = useTranslation()
  const [note, setNote] = useStored('quorvane_user_note', `${ownId}_${userId}`)
  return (
    <>
      <Textarea
        rows={2}
        aria-label={t('Catatan Pribadi')}
        placeholder={t('Klik untuk menambahkan catatan pribadi...')}
        value={note}
        onChange={({ target }) => setNote(target.value)}
        className="min-h-14"
      />
      <p className="mt-1 text-xs text-quiet">{t('Hanya Anda yang dapat melihat catatan ini.')}</p>
    </>
  )
}
