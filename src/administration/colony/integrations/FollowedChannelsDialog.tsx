/*
 * Explains in two fixed paragraphs how announcement channels are followed; it holds no state and
 * calls no service, so the parent decides through `isOpen` when it shows, and both the button and
 * the dialog's own closing end in `onClose`.
 */
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { useTranslation } from '../texts'

export function FollowedChannelsDialog({ isOpen, onClose }: { isOpen: boolean; onClose(): void }) {
  const { t } = useTranslation()
  return (
    <DialogShell
      open={isOpen}
      onOpenChange={onClose}
      title={t('Channels Followed')}
      bodyClassName="space-y-3 text-sm text-soft"
      footer={
        <Button type="button" onClick={onClose}>
          {t('Mengerti')}
        </Button>
      }
    >
      <p>{t('Dengan mengikuti channel pengumuman colony lain, kabar terbarunya otomatis masuk ke channel Anda sendiri.')}</p>
      <p>{t('Untuk mengikutinya, buka channel pengumuman di colony Quorvane mana pun, lalu klik tombol "Follow".')}</p>
    </DialogShell>
  )
}
