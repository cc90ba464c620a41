import { createLiveValue } from '@/core/liveValue'
import { isRecord } from '@/core/shapes'
import type { AppSocket } from '@/core/socket/socket'
import type { CallParticipant, MediaState, ServerToClientEvents } from '@/core/socketEvents'
import { connectPeer, type PeerConnection, type Reach, type SentMedia } from './connectPeer'
import { holdCall } from './holdCall'
import { createOwnMedia } from './ownMedia'
import { createSpeakingMeter } from './speakingMeter'

/** Somebody else in the call. Sound and picture are null until the first of them arrives. */
export type Participant = CallParticipant & { sound: MediaStream | null; picture: MediaStream | null; reach: Reach }

export type CallEnd = 'refused' | 'putOut' | 'elsewhere'
export type CallSession = ReturnType<typeof createCallSession>

type Input = {
  socket: AppSocket
  channelId: string
  user: { id: string; name: string; avatar: string | null }
  /** In a text channel only an activity runs: nobody speaks there. */
  hasMicrophone: boolean
  /** The service doesn't let this person in, or no longer; or they go on in another tab. */
  onEnd(end: CallEnd): void
}
type Name = keyof ServerToClientEvents

/** The id by which the meter knows the own voice. */
export const ownVoice = 'own'
const limits = {
  hasVideo: { most: 25, problem: 'Batas kapasitas kamera saluran tercapai (Maksimal 25 kamera aktif).' },
  isScreenSharing: { most: 50, problem: 'Batas berbagi layar tercapai (Maksimal 50 penonton/stream aktif).' },
} as const

type ToldMedia = Partial<MediaState> & { mediaState?: Partial<MediaState> }
/** Of whom nothing else is told, camera and microphone are on. */
const mediaOf = ({ hasVideo = true, hasAudio = true, isScreenSharing = false, mediaState }: ToldMedia): MediaState => ({
  hasVideo,
  hasAudio,
  isScreenSharing,
  ...mediaState,
})

/** How soon a lost connection to the service is tried again: in a call somebody waits in silence. */
const inCall = { reconnectionDelay: 200, reconnectionDelayMax: 500, timeout: 4000 }

/** One person's part in the call of one channel, from joining to leaving. It lives outside of every view. */
export function createCallSession({ socket, channelId, user, hasMicrophone, onEnd }: Input) {
  const participants = createLiveValue<Participant[]>([])
  const isJoined = createLiveValue<boolean>(false)
  const connections = new Map<string, PeerConnection>()
  const meter = createSpeakingMeter()
  const startedAt = Date.now()
  let isEnded = false
  let hadVideo = false
  let joinedAs: string | undefined
  let told: MediaState = { hasVideo: false, hasAudio: false, isScreenSharing: false }

  const media = createOwnMedia(publish)

  /** Everybody gets a picture of their own: the more people, the smaller it is shown and sent. All together cost as much as one. */
  const sentMedia = (): SentMedia => ({
    ...media.tracks(),
    scale: media.state.read().screen ? 1 : Math.sqrt(Math.max(1, connections.size)),
  })

  /** The one way on which a change of one's own media reaches the others. */
  function publish(): void {
    const sent = sentMedia()
    const { audio } = sent
    for (const connection of connections.values()) connection.send(sent)
    if (audio) meter.listenTo(ownVoice, audio)
    else meter.forget(ownVoice)
    const flags = media.flags()
    hadVideo ||= flags.hasVideo
    if (!isJoined.read()) return // the others hear of it once one is in
    const changed = Object.entries(flags).filter(([name, isOn]) => told[name as keyof MediaState] !== isOn)
    told = flags
    if (changed.length > 0) socket.emit('COMMUNITY_CALL_TOGGLE_MEDIA', { channelId, ...Object.fromEntries(changed) })
  }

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
    const connection = connectPeer(way, sentMedia())
    connections.set(socketId, connection)
  }

  /** With a connection or, in a browser that makes none, without. */
  const isListed = (socketId: string) => participants.read().some((one) => one.socketId === socketId)

  /** Lists somebody, then connects: a track must find its person. Other pages of one's own are left out. */
  function welcome(newcomer: CallParticipant): void {
    const person = { ...newcomer, mediaState: mediaOf(newcomer) }
    const { socketId } = person
    if (socketId === socket.id || person.userId === user.id) return
    if (isListed(socketId)) {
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

  /** After a lost connection the service and the others know this page by another id: everything begins anew. */
  function join(): void {
    const { id } = socket
    told = media.flags()
    isJoined.write(false)
    const formerSocketId = joinedAs
    joinedAs = id
    socket.emit('COMMUNITY_CALL_JOIN', { channelId, user, ...told, mediaState: told, formerSocketId }, (answer) => {
      if (isEnded || socket.id !== id) return
      if (!answer.success) return onEnd('refused')
      for (const { socketId } of participants.read()) dismiss(socketId)
      isJoined.write(true)
      for (const person of answer.participants) welcome(person)
      publish()
    })
  }

  // Signals come in order and none may wait for the next drawing, so these listen to the socket itself.
  const handlers: Partial<{ [N in Name]: (payload: Parameters<ServerToClientEvents[N]>[0]) => void }> = {
    COMMUNITY_CALL_USER_JOINED(newcomer) {
      welcome(newcomer)
      publish()
    },
    COMMUNITY_CALL_USER_LEFT({ socketId }) {
      if (socketId === socket.id) return onEnd('putOut')
      dismiss(socketId)
      publish()
    },
    COMMUNITY_CALL_SIGNAL({ channelId: sentTo, fromSocketId, fromUserId = 'unknown', signal }) {
      if (!fromSocketId || fromSocketId === socket.id || (sentTo && sentTo !== channelId) || !isJoined.read()) return
      const stranger = { socketId: fromSocketId, userId: fromUserId, userName: '', userAvatar: null, mediaState: mediaOf({}) }
      if (!isListed(fromSocketId)) welcome(stranger)
      connections.get(fromSocketId)?.hear(signal)
    },
    COMMUNITY_CALL_PEER_MEDIA_UPDATED({ socketId, ...flags }) {
      const person = participants.read().find((one) => one.socketId === socketId)
      if (person) change(socketId, { mediaState: { ...person.mediaState, ...flags } })
    },
  }
  const listeners = Object.entries(handlers).map(([name, handle]) => {
    const listener = (payload: unknown) => isRecord(payload) && (handle as (payload: unknown) => void)(payload)
    return [name as Name, listener] as const
  })
  for (const [name, listener] of listeners) socket.on(name, listener)
  socket.on('connect', join)

  const renew = () => {
    if (!socket.connected) return // joining again makes new ways anyhow
    for (const connection of connections.values()) connection.renew()
  }
  window.addEventListener('online', renew)

  const { io } = socket
  const usual = { reconnectionDelay: io.reconnectionDelay(), reconnectionDelayMax: io.reconnectionDelayMax(), timeout: io.timeout() }
  const setDelays = ({ reconnectionDelay, reconnectionDelayMax, timeout }: typeof usual) => {
    io.reconnectionDelay(reconnectionDelay)
    io.reconnectionDelayMax(reconnectionDelayMax)
    io.timeout(timeout)
  }
  setDelays(inCall)
  if (socket.connected) join()
  if (hasMicrophone) void media.start('microphone')
  const letGo = hasMicrophone ? holdCall(channelId, () => isEnded || onEnd('elsewhere')) : undefined

  /** Turns the camera or a share on or off. */
  function toggle(source: 'camera' | 'screen', flag: keyof typeof limits): void {
    const others = participants.read().filter(({ mediaState }) => mediaState[flag]).length
    if (media.state.read()[source]) media.stop(source)
    else if (others < limits[flag].most) void media.start(source)
    else media.explain(source, limits[flag].problem)
  }

  return {
    channelId,
    hasMicrophone,
    startedAt,
    participants,
    isJoined,
    media: media.state,
    isSpeaking: meter.isSpeaking,
    hadVideo: () => hadVideo,
    toggleCamera: () => toggle('camera', 'hasVideo'),
    toggleScreenShare: () => toggle('screen', 'isScreenSharing'),
    retryMicrophone: () => media.start('microphone'),
    /** Says why a device is not on; without a problem there is none any more. */
    explain: media.explain,
    /** Leaves the room and lets go of every device. */
    end(): void {
      if (isEnded) return
      isEnded = true
      letGo?.()
      setDelays(usual)
      for (const [name, listener] of listeners) socket.off(name, listener)
      socket.off('connect', join)
      window.removeEventListener('online', renew)
      if (socket.connected) {
        socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId })
        socket.emit('COMMUNITY_CALL_LEAVE', { channelId })
      }
      for (const { socketId } of participants.read()) dismiss(socketId)
      media.end()
      meter.close()
    },
  }
}
