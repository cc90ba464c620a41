import { createLiveValue, type LiveValue, useLiveValue } from '@/core/liveValue'
import { useOwnProfile } from '@/core/services/ownProfile'
import { nameInMail } from '@/core/services/personFields'
import { defaultProfile } from '@/core/services/profileApi'
import { useWhereabouts } from '@/core/whereabouts'
import type { Reach } from '../session/connectPeer'
import { type CallSession, ownVoice } from '../session/createCallSession'
import { isDeafened, isMicrophoneMuted } from '../session/ownSound'
import { useTranslation } from '../texts'

/** Somebody as the tiles show them. */
export type CallPerson = {
  key: string
  userId: string
  name: string
  imageUrl?: string | null
  /** The one that they chose for themselves. */
  color?: string
  isOwn: boolean
  isMuted: boolean
  /** They hear nobody. */
  isDeafened: boolean
  /** The picture of the camera, while it is on. */
  camera: MediaStream | null
  screen: MediaStream | null
  isSharing: boolean
  /** Changes many times a second: only the ring listens. */
  voice: LiveValue<boolean>
  reach: Reach
}

const silence = createLiveValue<boolean>(false)

const isShown = (stream: MediaStream | null): boolean => stream?.getVideoTracks().some(({ readyState }) => readyState === 'live') ?? false

/** Who has chosen no colour has the one of their initials. */
const chosen = (color?: string) => (color === defaultProfile.bannerColor ? undefined : color)

/** Who is there with two devices is one person. */
export const headcount = (people: CallPerson[]): number => new Set(people.map(({ userId }) => userId)).size

/** Everybody in the call, oneself first. */
export function useCallPeople(session: CallSession): [own: CallPerson, ...others: CallPerson[]] {
  const { t } = useTranslation()
  const profile = useOwnProfile()
  const { currentUser } = useWhereabouts()
  const participants = useLiveValue(session.participants)
  const { microphone, camera, screen } = useLiveValue(session.media)
  const isMuted = useLiveValue(isMicrophoneMuted)
  const names = [currentUser?.firstName, currentUser?.lastName].filter(Boolean).join(' ').trim()
  const own: CallPerson = {
    key: ownVoice,
    userId: currentUser?.id ?? '',
    name: names || nameInMail(currentUser?.email) || t('Pengguna Quorvane'),
    imageUrl: currentUser?.imageUrl ?? currentUser?.avatar,
    color: chosen(profile?.bannerColor),
    isOwn: true,
    isMuted: isMuted || !microphone,
    isDeafened: useLiveValue(isDeafened),
    camera,
    screen,
    isSharing: screen !== null,
    voice: session.isSpeaking(ownVoice),
    reach: 'connected',
  }
  const others = participants.map(({ socketId, userId, userName, userAvatar, userColor, mediaState, picture, reach }) => ({
    key: socketId,
    userId,
    name: userName || t('Rekan Panggilan'),
    imageUrl: userAvatar,
    color: chosen(userColor),
    isOwn: false,
    isMuted: !mediaState.hasAudio,
    isDeafened: mediaState.isDeafened === true,
    camera: mediaState.hasVideo && !mediaState.isScreenSharing && isShown(picture) ? picture : null,
    screen: mediaState.isScreenSharing ? picture : null,
    isSharing: mediaState.isScreenSharing,
    voice: mediaState.hasAudio ? session.isSpeaking(socketId) : silence,
    reach,
  }))
  return [own, ...others]
}
