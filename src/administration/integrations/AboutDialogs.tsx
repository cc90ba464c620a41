/*
 * Explains webhooks in a dialog made of an introduction, a list of short notes and one button to
 * close it. AboutWebhooks supplies the texts, and About supplies the layout and knows nothing of
 * the subject.
 */
import type { ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { useTranslation } from '../texts'

/**
 * The parent owns the open state; the dialog only reports that it wants to close.
 */
type AboutProps = { isOpen: boolean; onClose(): void }
/**
 * Holds translation keys, not finished text, so the notes can be constants outside any component.
 */
type Note = { title: KnownText; text: KnownText }

/**
 * Titles have to differ within a list, because About uses them as React keys.
 */
const webhookNotes: Note[] = [
  { title: 'URL Webhook Khusus', text: 'Setiap webhook memiliki endpoint HTTP POST unik dengan token aman.' },
  { title: 'Kustomisasi Tampilan', text: 'Anda dapat menentukan nama dan avatar khusus untuk setiap webhook bot.' },
]
/**
 * Title, answer and introduction are translated here, whereas the notes are passed on as keys and
 * translated in About.
 */
export function AboutWebhooks(props: AboutProps) {
  const { t } = useTranslation()
  return (
    <About {...props} title={t('Tentang Integrasi & Webhook')} notes={webhookNotes} answer={t('Tutup')}>
      {t(
        'Webhook adalah cara paling sederhana dan cepat untuk menghubungkan sistem otomasi dari luar, seperti penyimpanan kode, layanan otomasi, atau bot buatan sendiri. Pesannya tampil rapi di channel tanpa perlu bot penuh.',
      )}
    </About>
  )
}

/**
 * The children become the dialog's description, so they should stay plain text or inline content.
 */
function About({
  isOpen,
  onClose,
  title,
  notes,
  answer,
  children,
}: AboutProps & { title: string; notes: Note[]; answer: string; children: ReactNode }) {
  const { t } = useTranslation()
  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>{title}</DialogTitle>
          <DialogDescription>{children}</DialogDescription>
        </DialogHeader>
        <div className="mt-4 space-y-2">
          {notes.map((note) => (
            <div key={note.title} className="rounded-xl border border-line px-3 py-2.5">
              <p className="text-sm font-semibold">{t(note.title)}</p>
              <p className="mt-0.5 text-xs/4.5 text-quiet">{t(note.text)}</p>
            </div>
          ))}
        </div>
        <DialogFooter>
          <Button type="button" onClick={onClose}>
            {answer}
          </Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
