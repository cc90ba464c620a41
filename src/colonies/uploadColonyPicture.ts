import type { Refused } from '@/core/services/answers'
import { uploadFile } from '@/core/uploadFile'
import type { Translate } from '@/ui/translation/translate'

const largest = 5 * 1024 * 1024

const refused = (message: string): Refused => ({ success: false, message })

/** The service keeps the picture at once, so that the colony's record holds only its address. */
export async function uploadColonyPicture(file: File, t: Translate): Promise<{ url: string } | Refused> {
  if (file.size > largest) return refused(t('Ukuran file maksimal 5 MB.'))
  const { url, isRemote } = await uploadFile(file)
  return isRemote ? { url } : refused(t('Foto tidak dapat diunggah. Coba lagi.'))
}
