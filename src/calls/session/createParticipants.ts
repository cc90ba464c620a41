import { createLiveValue, type LiveValue } from '@/core/liveValue'
import type { AppSocket } from '@/core/socket/socket'
import type { CallParticipant, MediaState } from '@/core/socketEvents'
import { connectPeer, type PeerConnection, type Reach, type SentMedia } from './connectPeer'
import type { SpeakingMeter } from './speakingMeter'

/** Somebody else in the call. Sound and picture are null until the first of them arrives. */
export type Participant = CallParticipant & { sound: MediaStream | null; picture: MediaStream | null; reach: Reach }

type Input = {
  socket: AppSocket
  channelId: string
  ownUserId: string
  isJoined: LiveValue<boolean>
  meter: SpeakingMeter
  /** One's own sound and picture, as each of so many people gets them. */
  mediaFor(peopleCount: number): SentMedia
}
type ToldMedia = Partial<MediaState> & { mediaState?: Partial<MediaState> }

/** Of whom nothing else is told, camera and microphone are on. */
const mediaOf = ({ hasVideo = true, hasAudio = true, isScreenSharing = false, mediaState }: ToldMedia): MediaState => ({
  hasVideo,
  hasAudio,
  isScreenSharing,
  ...mediaState,
})

/** The others in a call, and the connection to each of them. */
export function createParticipants({ socket, channelId, ownUserId, isJoined, meter, mediaFor }: Input) {
  const participants = createLiveValue<Participant[]>([])
  const connections = new Map<string, PeerConnection>()

  /** A browser that makes no connections lists people all the same. */
  const find = (socketId: string) => participants.read().find((one) => one.socketId === socketId)
  const change = (socketId: string, changes: Partial<Participant>) =>
    participants.write((latest) => latest.map((one) => (one.socketId === socketId ? { ...one, ...changes } : one)))

  function connect(socketId: string): void {
    const way = {
      isPolite: (socket.id ?? '') < socketId,
      // What a way from before a lost connection still has to say would spoil the new one.
      send(signal: unknown) {
        if (isJoined.read() && connections.get(socketId) === connection)
          socket.emit('COMMUNITY_CALL_SIGNAL', { channelId, targetSocketId: socketId, fromSocketId: socket.id, signal })
      },
      onTrack(track: MediaStreamTrack) {
        if (track.kind === 'audio') meter.listenTo(socketId, track)
        change(socketId, { [track.kind === 'audio' ? 'sound' : 'picture']: new MediaStream([track]) })
      },
      onReach: (reach: Reach) => change(socketId, { reach }),
    }
    const connection = connectPeer(way, mediaFor(connections.size))
    connections.set(socketId, connection)
  }

  /** Lists somebody, then connects: a track must find its person. Other pages of one's own are left out. */
  function welcome(newcomer: CallParticipant): void {
    const person = { ...newcomer, mediaState: mediaOf(newcomer) }
    const { socketId } = person
    if (socketId === socket.id || person.userId === ownUserId) return
    if (find(socketId)) {
      change(socketId, person)
      return
    }
    const canConnect = 'RTCPeerConnection' in window
    const reach = canConnect ? 'connecting' : 'unreachable'
    participants.write((latest) => [...latest, { ...person, sound: null, picture: null, reach }])
    if (canConnect) connect(socketId)
  }

  function dismiss(socketId: string): void {
    connections.get(socketId)?.close()
    connections.delete(socketId)
    meter.forget(socketId)
    participants.write((latest) => latest.filter((one) => one.socketId !== socketId))
  }

  return {
    participants,
    welcome,
    dismiss,
    dismissAll(): void {
      for (const { socketId } of participants.read()) dismiss(socketId)
    },
    /** A signal may arrive before the word that its sender has joined. */
    hear(socketId: string, userId: string, signal: unknown): void {
      if (!find(socketId)) welcome({ socketId, userId, userName: '', userAvatar: null, mediaState: mediaOf({}) })
      connections.get(socketId)?.hear(signal)
    },
    changeMedia(socketId: string, flags: Partial<MediaState>): void {
      const person = find(socketId)
      if (person) change(socketId, { mediaState: { ...person.mediaState, ...flags } })
    },
    /** Gives everybody what one shows and says by now. */
    sendMedia(): void {
      const media = mediaFor(connections.size)
      for (const connection of connections.values()) connection.send(media)
    },
    renewConnections(): void {
      for (const connection of connections.values()) connection.renew()
    },
  }
}
