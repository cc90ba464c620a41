import type { CurrentUser } from '@/core/records'
import type { AppSocket } from '@/core/socket/socket'
import type { JoinAnswer, MediaState } from '@/core/socketEvents'

export type Caller = { socket: AppSocket; channelId: string; user: Pick<CurrentUser, 'id' | 'name' | 'imageUrl'> }
type Arrival = { mediaState: MediaState; formerSocketId?: string | undefined }
type OnAnswer = (answer: JoinAnswer) => void

export const silent: MediaState = { hasVideo: false, hasAudio: false, isScreenSharing: false }

/** Where somebody who is in a call wants to go, until that place has answered. */
let wanted: { place: string; takeBack(): void } | undefined

/** They have changed their mind, or hung up. */
export function goNowhere(): void {
  wanted?.takeBack()
  wanted = undefined
}

export function emitJoin({ socket, channelId, user }: Caller, arrival: Arrival, onAnswer: OnAnswer): void {
  const { id, name, imageUrl: avatar = null } = user
  socket.emit('COMMUNITY_CALL_JOIN', { channelId, user: { id, name, avatar }, ...arrival.mediaState, ...arrival }, onAnswer)
}

/** Whoever is in a call stays there until the next one has let them in. */
export function askToJoin(caller: Caller, onAnswer: OnAnswer): void {
  const { socket, channelId } = caller
  const place = `${socket.id} ${channelId}`
  if (wanted?.place === place) return
  goNowhere()
  const wish = { place, takeBack: () => void socket.emit('COMMUNITY_CALL_LEAVE', { channelId }) }
  wanted = wish
  emitJoin(caller, { mediaState: silent }, (answer) => {
    if (wanted !== wish) return
    wanted = undefined
    onAnswer(answer)
  })
}
