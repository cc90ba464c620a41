/*
 * Explains in a dialog the three states a permission can have in a channel, and which rule wins
 * when several apply. It is fixed text with no tie to the actual rules: the parent keeps the open
 * state, and both the button and the dialog itself just call onClose.
 */
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { useTranslation } from '../texts'

/**
 * Each title and text is a key that t turns into the shown wording, so rewording one here means
 * changing its key among the texts too. The title is also the React key and has to be unique. The
 * order is that of the buttons in PermissionStateToggle: deny, neutral, allow.
 */
const steps: { title: KnownText; text: KnownText }[] = [
  { title: 'Tolak (Deny / ✕)', text: 'Secara eksplisit menolak hak akses bagi peran atau anggota ini di channel ini.' },
  { title: 'Netral (Inherit / /)', text: 'Mengikuti @everyone di channel ini, lalu izin colony.' },
  { title: 'Izinkan (Allow / ✓)', text: 'Memberikan izin langsung di channel ini, mengabaikan batasan colony umum.' },
]

export function PermissionHelpDialog({ isOpen, onClose }: { isOpen: boolean; onClose(): void }) {
  const { t } = useTranslation()
  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>{t('Bagaimana Cara Kerja Izin Channel?')}</DialogTitle>
          <DialogDescription>{t('Setiap izin di channel ini punya tiga pilihan:')}</DialogDescription>
        </DialogHeader>
        <ol className="mt-4 list-decimal space-y-3 pl-5 text-sm marker:text-quiet">
          {steps.map(({ title, text }) => (
            <li key={title}>
              <p className="font-semibold">{t(title)}</p>
              <p className="text-quiet">{t(text)}</p>
            </li>
          ))}
        </ol>
        <p className="mt-4 rounded-lg bg-hover px-3 py-2 text-xs/4.5 text-quiet">
          {t(
            'Izin pada tingkat anggota memiliki prioritas tertinggi, diikuti oleh peran kustom, dan terakhir @everyone. Pemilik dan admin selalu boleh semuanya.',
          )}
        </p>
        <DialogFooter>
          <Button type="button" onClick={onClose}>
            {t('Mengerti')}
          </Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
