import type { ChannelNotification } from '@/core/records'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'

type Sounds = Pick<AllUserSettings['notifications'], 'disableAllSounds' | 'soundNewMessage' | 'soundCurrentChannel'>

type Arrival = {
  isOwn: boolean
  /** The person is looking at it. */
  isRead: boolean
  /** It names the person, or everybody. */
  isCall: boolean
  /** Its channel is muted, or the person wants no disturbance. */
  isMuted: boolean
  /** What the person wants to hear of its channel. */
  level?: ChannelNotification['level']
}

export function isMessageHeard({ isOwn, isRead, isCall, isMuted, level }: Arrival, sounds: Sounds): boolean {
  if (isOwn || isMuted || sounds.disableAllSounds) return false
  if (level === 'nothing' || (level === 'mentions' && !isCall)) return false
  return isRead ? sounds.soundCurrentChannel : sounds.soundNewMessage
}
