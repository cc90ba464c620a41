import { uploadColonyPicture } from '@/colonies/uploadColonyPicture'
import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'

/** Answers why the picture could not be taken; the empty text when it was. */
export async function changeColonyPicture(colonyId: string, file: File, t: Translate): Promise<string> {
  const picture = await uploadColonyPicture(file, t)
  if ('success' in picture) return picture.message
  const answer = await coloniesApi.updateColony(colonyId, { iconUrl: picture.url })
  if ('success' in answer) return answer.message || t('Foto colony tidak dapat diubah')
  toast.success(t('Foto colony berhasil diperbarui! 🖼️'))
  return ''
}
