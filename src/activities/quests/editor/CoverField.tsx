/*
 * Lets the user choose, replace or remove a cover picture. The chosen file stays with the parent,
 * which passes it back as `file`; nothing is uploaded here. A chosen file is previewed through a
 * temporary address and takes precedence over the stored `url`.
 */
import { ImagePlus } from 'lucide-react'
import { type ChangeEvent, useEffect, useId, useRef, useState } from 'react'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useTranslation } from '../texts'

type CoverFieldProps = {
  /** The stored picture. */
  url: string
  /** One that was chosen and is stored with the rest. */
  file: File | null
  /**
   * Called only with files whose type begins with `image/`.
   */
  onChoose(file: File): void
  onRemove(): void
}

/**
 * Gives an address under which the browser can show the file, or an empty string while there is
 * none.
 */
function usePreview(file: File | null): string {
  const [address, setAddress] = useState('')
  useEffect(() => {
    if (!file) return
    const created = URL.createObjectURL(file)
    setAddress(created)
    // An object address keeps the file in memory until it is revoked. This runs when the file
    // changes and on unmount; clearing the state too keeps the picture from pointing at a revoked
    // address.
    return () => {
      URL.revokeObjectURL(created)
      setAddress('')
    }
  }, [file])
  return address
}

export function CoverField({ url, file, onChoose, onRemove }: CoverFieldProps) {
  const { t } = useTranslation()
  const label = useId()
  const chooser = useRef<HTMLInputElement>(null)
  const [problem, setProblem] = useState('')
  // The address is set in an effect, so the first render after a choice still shows `url`, or the
  // empty field when there is none.
  const preview = usePreview(file) || url
  // The input itself is hidden; both the empty field and the change button open it this way.
  const choose = () => chooser.current?.click()
  const take = ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    // Has to be read before the value is cleared, which empties the list of files. It is undefined
    // when nothing was picked.
    const chosen = currentTarget.files?.[0]
    currentTarget.value = '' // the same picture can be chosen again
    if (!chosen) return
    // `accept` is only a hint to the file dialog, so other files can still arrive. One that is
    // refused shows the problem and leaves the earlier choice in place; the next picture clears
    // the message.
    const isPicture = chosen.type.startsWith('image/')
    setProblem(isPicture ? '' : t('Hanya file gambar (JPG, PNG, WebP, GIF) yang diperbolehkan'))
    if (isPicture) onChoose(chosen)
  }
  return (
    <div>
      <p id={label} className="mb-1 text-xs font-semibold">
        {t('Gambar sampul')}
      </p>
      <input ref={chooser} type="file" accept="image/*" hidden aria-labelledby={label} onChange={take} />
      {preview ? (
        <div className="overflow-hidden rounded-lg border border-border">
          <div className="relative">
            <img src={preview} alt="" className="aspect-video w-full object-cover" />
            <div className="absolute right-2 bottom-2 flex gap-2">
              <Button type="button" variant="secondary" size="sm" onClick={choose}>
                {t('Ganti Gambar')}
              </Button>
              <Button type="button" variant="destructive" size="sm" onClick={onRemove}>
                {t('Hapus')}
              </Button>
            </div>
          </div>
          <p className="flex justify-between gap-3 px-3 py-2 text-xs text-quiet">
            <span className="truncate">{file?.name ?? t('Gambar tersimpan')}</span>
            <span className="shrink-0">{t(file ? 'Tersimpan saat Anda menyimpan' : 'Tersimpan')}</span>
          </p>
        </div>
      ) : (
        <button
          type="button"
          onClick={choose}
          className="flex w-full flex-col items-center gap-1 rounded-lg border border-dashed border-edge px-4 py-6 text-center transition-colors hover:bg-hover"
        >
          <ImagePlus aria-hidden className="size-6 text-quiet" strokeWidth={1.75} />
          <span className="text-sm font-medium">{t('Klik untuk upload file gambar cover')}</span>
          <span className="text-xs text-quiet">{t('JPG, PNG, WebP, atau GIF. Tersimpan saat Anda menyimpan.')}</span>
        </button>
      )}
      <FormProblem isPlain text={problem} className="mt-2" />
    </div>
  )
}
