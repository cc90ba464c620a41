import { type ChangeEvent, useRef } from 'react'
import { useRequest } from '@/ui/forms/useRequest'
import type { Translate } from '@/ui/translation/translate'
import { uploadColonyPicture } from './uploadColonyPicture'

/** Lets a person choose a colony's picture. `chooser` must stand somewhere on the page. */
export function useColonyPicture(onChange: (url: string) => void, t: Translate) {
  const field = useRef<HTMLInputElement>(null)
  const uploading = useRequest()

  const take = async ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    const file = currentTarget.files?.[0]
    currentTarget.value = '' // the same picture can be chosen again
    const kept = file && (await uploading.ask(() => uploadColonyPicture(file, t), ''))
    if (kept) onChange(kept.url)
  }

  return {
    isUploading: uploading.isRunning,
    problem: uploading.problem,
    choose: () => field.current?.click(),
    chooser: <input ref={field} type="file" accept="image/*" hidden aria-label={t('Unggah Foto Colony')} onChange={take} />,
  }
}
