import { ImageUp, LoaderCircle } from 'lucide-react'
import { type ChangeEvent, useRef } from 'react'
import type { Refused } from '@/core/services/answers'
import { uploadFile } from '@/core/uploadFile'
import { FormProblem } from '@/ui/FormProblem'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import type { Translate } from '@/ui/translation/translate'
import { useRequest } from './useRequest'

type ColonyPictureFieldProps = { url: string; onChange(url: string): void; t: Translate }

const largest = 5 * 1024 * 1024

async function upload(file: File): Promise<{ url: string } | Refused> {
  const { url, isRemote } = await uploadFile(file)
  return isRemote ? { url } : { success: false, message: '' }
}

/** The service keeps the chosen picture at once: the colony's record holds only its address. */
export function ColonyPictureField({ url, onChange, t }: ColonyPictureFieldProps) {
  const chooser = useRef<HTMLInputElement>(null)
  const uploading = useRequest()

  const take = async ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    const file = currentTarget.files?.[0]
    currentTarget.value = '' // the same picture can be chosen again
    if (!file) return
    if (file.size > largest) return uploading.setProblem(t('Ukuran file maksimal 5 MB.'))
    const kept = await uploading.ask(() => upload(file), t('Foto tidak dapat diunggah. Coba lagi.'))
    if (kept) onChange(kept.url)
  }

  return (
    <div>
      <div className="flex items-center gap-3">
        <Tooltip label={t('Unggah Foto Colony')}>
          <button
            type="button"
            aria-label={t('Unggah Foto Colony')}
            aria-busy={uploading.isRunning}
            onClick={() => chooser.current?.click()}
            className={mergeClassNames(
              'grid size-16 shrink-0 place-items-center content-center gap-1 overflow-hidden rounded-tile bg-field text-2xs font-medium text-quiet transition-colors hover:text-foreground',
              !url && 'border border-dashed border-edge hover:bg-hover',
            )}
          >
            {uploading.isRunning ? (
              <LoaderCircle aria-hidden className="size-5 animate-spin" />
            ) : url ? (
              <img src={url} alt="" className="size-full object-cover" />
            ) : (
              <>
                <ImageUp aria-hidden className="size-5" strokeWidth={1.75} />
                {t('Unggah')}
              </>
            )}
          </button>
        </Tooltip>
        <p className="text-xs/4.5 text-balance text-quiet">{t('Pilih ikon atau logo untuk server Anda (opsional)')}</p>
        <input ref={chooser} type="file" accept="image/*" hidden aria-label={t('Unggah Foto Colony')} onChange={take} />
      </div>
      <FormProblem text={uploading.problem} />
    </div>
  )
}
