import type { AllUserSettings } from '@/core/services/defaultUserSettings'

type Sounds = Pick<AllUserSettings['notifications'], 'disableAllSounds' | 'soundNewMessage' | 'soundCurrentChannel'>

type Arrival = {
  isOwn: boolean
  /** The person is looking at it. */
  isRead: boolean
  /** Its channel is muted, or the person wants no disturbance. */
  isMuted: boolean
}

export function isMessageHeard({ isOwn, isRead, isMuted }: Arrival, sounds: Sounds): boolean {
  if (isOwn || isMuted || sounds.disableAllSounds) return false
  return isRead ? sounds.soundCurrentChannel : sounds.soundNewMessage
}
