/*
 * Fetches a pairing code and shows it both as a QR code and as text to copy. One state value
 * decides the view: null gives the problem text in place of everything else, a code gives the
 * image, the text and the copy button, and until then a skeleton holds the place.
 */
import { QRCodeSVG } from 'qrcode.react'
import { useState } from 'react'
import { familyApi } from '@/core/services/familyApi'
import { useLoad } from '@/core/useLoad'
import { CopyIconButton } from '@/ui/CopyIconButton'
import { Dialog, DialogContent, DialogDescription, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { Skeleton } from '@/ui/Skeleton'
import { useTranslation } from './texts'

export function PairingCodeDialog({ onClose }: { onClose(): void }) {
  const { t } = useTranslation()
  /** Null when the service has none to give. */
  const [code, setCode] = useState<string | null>('')
  // Null is stored like a code, since it is what leads to the problem text below.
  useLoad('code', async () => setCode(await familyApi.getPairingCode()))
  // The dialog is open for as long as it is mounted; onClose makes FamilyLinks unmount it. The
  // white box measures 208 pixels at the usual root size, less 8 of padding on either side, which
  // leaves the 192 that the QR code takes; change these sizes together.
  return (
    <Dialog open onOpenChange={onClose}>
      <DialogContent size="sm">
        <DialogHeader>
          <DialogTitle>{t('QR Code Pairing Keluarga')}</DialogTitle>
          <DialogDescription>{t('Pindai dengan aplikasi Quorvane di ponsel orang tua untuk menghubungkan akun.')}</DialogDescription>
        </DialogHeader>
        {code === null ? (
          <FormProblem text={t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.')} />
        ) : (
          <div className="mt-5 flex flex-col items-center gap-4">
            {/* Scanners need dark squares on white, with a white margin, in every theme. */}
            <span className="grid size-52 place-items-center rounded-xl bg-white p-2">
              {code ? (
                <QRCodeSVG value={code} size={192} marginSize={1} title={t('QR Code Pairing Keluarga')} />
              ) : (
                <Skeleton className="size-40" />
              )}
            </span>
            <p className="flex h-8 items-center gap-1 font-mono text-lg tracking-wider">
              <span>{code}</span>
              {code && <CopyIconButton text={code} label={t('Salin kode')} />}
            </p>
          </div>
        )}
      </DialogContent>
    </Dialog>
  )
}
