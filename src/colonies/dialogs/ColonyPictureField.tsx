/*
 * Shows a colony's picture on a button that lets the user choose another, and reports the new url
 * to the caller. The url lives with the caller, while usePicture keeps the progress and the
 * problem of storing it.
 */
import { ImageUp, LoaderCircle } from 'lucide-react'
import { FormProblem } from '@/ui/FormProblem'
import { usePicture } from '@/ui/forms/usePicture'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../texts'

/**
 * An empty url means that there is no picture yet: the button then gets its dashed edge and the
 * upload icon.
 */
type ColonyPictureFieldProps = { url: string; onChange(url: string): void }

export function ColonyPictureField({ url, onChange }: ColonyPictureFieldProps) {
  const { t } = useTranslation()
  // onChange is handed to usePicture and isn't called anywhere else here. Storing is asked about
  // before url when the button's face is chosen, so the spinner also replaces a picture that is
  // already there.
  const { isStoring, problem, choose, chooser } = usePicture({ label: t('Unggah Foto Colony') }, onChange)
  return (
    <div>
      <div className="flex items-center gap-3">
        <Tooltip label={t('Unggah Foto Colony')}>
          <button
            type="button"
            aria-label={t('Unggah Foto Colony')}
            aria-busy={isStoring}
            onClick={choose}
            className={mergeClassNames(
              'grid size-16 shrink-0 place-items-center content-center gap-1 overflow-hidden rounded-tile bg-field text-2xs font-medium text-quiet transition-colors hover:text-foreground',
              !url && 'border border-dashed border-edge hover:bg-hover',
            )}
          >
            {isStoring ? (
              <LoaderCircle aria-hidden className="size-5 animate-spin" />
            ) : url ? (
              <img src={url} alt="" className="size-full object-cover" />
            ) : (
              <>
                <ImageUp aria-hidden className="size-5" strokeWidth={1.75} />
                <span>{t('Unggah')}</span>
              </>
            )}
          </button>
        </Tooltip>
        <p className="text-xs/4.5 text-balance text-quiet">{t('Pilih ikon atau logo untuk colony Anda (opsional)')}</p>
        {chooser}
      </div>
      <FormProblem text={problem} />
    </div>
  )
}
