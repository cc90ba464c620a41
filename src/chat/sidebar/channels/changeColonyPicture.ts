import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import { uploadFile } from '@/core/uploadFile'
import type { Translate } from '@/ui/translation/translate'

const largest = 5 * 1024 * 1024

/** Answers why the picture could not be taken; the empty text when it was. */
export async function changeColonyPicture(colonyId: string, file: File, t: Translate): Promise<string> {
  if (file.size > largest) return t('Ukuran file maksimal 5 MB.')
  const { url } = await uploadFile(file)
  const answer = url ? await coloniesApi.updateColony(colonyId, { iconUrl: url }) : { success: false, message: '' }
  if ('success' in answer) return answer.message || t('Foto colony tidak dapat diubah')
  toast.success(t('Foto colony berhasil diperbarui! 🖼️'))
  return ''
}
