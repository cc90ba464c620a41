import { playCallSoundPreview } from '@/core/playCallSoundPreview'
import { readSettings } from '@/core/services/userSettings'
import { callChoices } from '../devices/callChoices'

/** What happens in a call is heard, unless somebody has switched that sound off. */
export function playCallSound(moment: string): void {
  if (readSettings().notifications.disableAllSounds || callChoices.read().silentSounds.includes(moment)) return
  playCallSoundPreview(moment)
}
