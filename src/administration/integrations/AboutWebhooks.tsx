/*
 * Shows a dialog that explains webhooks, with an introduction, two short notes and a button to
 * close it. It keeps no state: the parent decides through isOpen whether it is shown.
 */
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { useTranslation } from '../texts'

/**
 * Kept as translation keys and translated at render, since t comes from a hook and is not
 * available out here. The title is also the React key of its note, so no two may be the same.
 */
const notes: { title: KnownText; text: KnownText }[] = [
  { title: 'URL Webhook Khusus', text: 'Setiap webhook memiliki endpoint HTTP POST unik dengan token aman.' },
  { title: 'Kustomisasi Tampilan', text: 'Anda dapat menentukan nama dan avatar khusus untuk setiap webhook bot.' },
]

/**
 * onClose serves both the button and the dialog's own wish to close. The dialog disappears only
 * when the parent then sets isOpen to false.
 */
export function AboutWebhooks({ isOpen, onClose }: { isOpen: boolean; onClose(): void }) {
  const { t } = useTranslation()
  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>{t('Tentang Integrasi & Webhook')}</DialogTitle>
          <DialogDescription>
            {t(
              'Webhook adalah cara paling sederhana dan cepat untuk menghubungkan sistem otomasi dari luar, seperti penyimpanan kode, layanan otomasi, atau bot buatan sendiri. Pesannya tampil rapi di channel tanpa perlu bot penuh.',
            )}
          </DialogDescription>
        </DialogHeader>
        <div className="mt-4 space-y-2">
          {notes.map(({ title, text }) => (
            <div key={title} className="rounded-xl border border-line px-3 py-2.5">
              <p className="text-sm font-semibold">{t(title)}</p>
              <p className="mt-0.5 text-xs/4.5 text-quiet">{t(text)}</p>
            </div>
          ))}
        </div>
        <DialogFooter>
          <Button type="button" onClick={onClose}>
            {t('Tutup')}
          </Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
