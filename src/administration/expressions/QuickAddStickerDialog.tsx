/*
 * Collects a name and an image address for a new sticker, shows a preview while the address loads,
 * and sends both to the colony. After success the parent gets the new sticker and the form is
 * emptied, unless it was changed in the meantime.
 */
import { useState } from 'react'
import type { Colony } from '@/core/records'
import { isRefused, refused } from '@/core/services/answers'
import { type ColonySticker, colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { SaveDialog, TitleField } from '@/ui/forms/SaveDialog'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '../texts'

type QuickAddStickerDialogProps = {
  open: boolean
  onClose(): void
  activeColony: Colony | undefined
  onAdded(sticker: ColonySticker): void
}

const blank = { name: '', url: '' }

/** Adds a sticker from where people write. What was filled in stays until it is saved. */
export default function QuickAddStickerDialog({ open, onClose, activeColony: colony, onAdded }: QuickAddStickerDialogProps) {
  const { t } = useTranslation()
  const [fields, setFields] = useState(blank)
  // Remembers the address that failed rather than a flag. A different address is therefore tried
  // at once, with nothing to reset, while the failed one stays hidden.
  const [brokenUrl, setBrokenUrl] = useState('')
  // Trimmed once for the preview, the comparison with brokenUrl and the request, so spaces around
  // an address make no difference to any of them.
  const url = fields.url.trim()

  const save = async () => {
    // Without a colony the request is skipped and answer is undefined, which the return below
    // turns into a refusal.
    const answer = colony && (await colonyExtrasApi.addServerSticker(colony.id, { name: fields.name.trim(), url }))
    if (answer && !isRefused(answer)) {
      onAdded(answer)
      // Each keystroke makes a new fields object, so identity shows whether the form is still the
      // one that was sent.
      setFields((latest) => (latest === fields ? blank : latest)) // else the next one is being written
    }
    return answer ?? refused()
  }

  return (
    <SaveDialog
      open={open}
      onClose={onClose}
      onSave={save}
      failure={t('Gagal menambahkan stiker colony')}
      title={`🏷️ ${t('Tambah Stiker Kustom ke Colony')}`}
      description={t('Semua anggota {{name}} dapat mengirimnya.', {
        name: colony?.name ?? '',
      })}
      confirmLabel={t('Simpan Stiker')}
    >
      <TitleField
        label={t('Nama Stiker')}
        maxLength={100}
        placeholder={t('contoh: Happy Bear Wave')}
        value={fields.name}
        onChange={({ target }) => setFields({ ...fields, name: target.value })}
      />
      <TitleField
        label={t('URL Gambar Stiker (PNG/WebP/GIF)')}
        maxLength={2000}
        placeholder={t('https://... (URL gambar stiker transparan)')}
        value={fields.url}
        onChange={({ target }) => setFields({ ...fields, url: target.value })}
      />
      {url && url !== brokenUrl && (
        <div>
          <p className={TYPOGRAPHY.LABEL_INPUT}>{t('Preview Stiker:')}</p>
          <img src={url} alt="" className="size-20 object-contain" onError={() => setBrokenUrl(url)} />
        </div>
      )}
    </SaveDialog>
  )
}
