import { type ChangeEvent, useRef } from 'react'
import type { Refused } from '@/core/services/answers'
import { uploadFile } from '@/core/uploadFile'
import type { Translate } from '@/ui/translation/translate'
import { useRequest } from './dialogs/useRequest'

const largest = 5 * 1024 * 1024

async function upload(file: File): Promise<{ url: string } | Refused> {
  const { url, isRemote } = await uploadFile(file)
  return isRemote ? { url } : { success: false, message: '' }
}

/**
 * Lets a person choose a colony's picture. The service keeps it at once, so that the colony's record holds only its address.
 * `chooser` must stand somewhere on the page.
 */
export function useColonyPicture(onChange: (url: string) => void, t: Translate) {
  const field = useRef<HTMLInputElement>(null)
  const uploading = useRequest()

  const take = async ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    const file = currentTarget.files?.[0]
    currentTarget.value = '' // the same picture can be chosen again
    if (!file) return
    if (file.size > largest) return uploading.setProblem(t('Ukuran file maksimal 5 MB.'))
    const kept = await uploading.ask(() => upload(file), t('Foto tidak dapat diunggah. Coba lagi.'))
    if (kept) onChange(kept.url)
  }

  return {
    isUploading: uploading.isRunning,
    problem: uploading.problem,
    choose: () => field.current?.click(),
    chooser: <input ref={field} type="file" accept="image/*" hidden aria-label={t('Unggah Foto Colony')} onChange={take} />,
  }
}
