/*
 * Stores a picture file, then makes its URL the icon of the colony. A refusal of either step goes
 * back to the caller, and only success shows a toast.
 */
import type { Colony } from '@/core/records'
import { isRefused, type Refused } from '@/core/services/answers'
import { colonyRecords } from '@/core/services/colony/colonyRecords'
import { toast } from '@/core/toast'
import { storePicture } from '@/ui/forms/storePicture'
import type { Translate } from '@/ui/translation/translate'

export async function changeColonyPicture(colonyId: string, file: File, t: Translate): Promise<Colony | Refused> {
  const picture = await storePicture(file)
  // Without a stored picture there is no URL, so the colony isn't touched.
  if (isRefused(picture)) return picture
  const answer = await colonyRecords.updateColony(colonyId, { iconUrl: picture.url })
  if (!isRefused(answer)) toast.success(t('Foto colony berhasil diperbarui! 🖼️'))
  return answer
}
