import { createLiveValue } from '@/core/liveValue'
import { isRecord } from '@/core/shapes'
import type { JoinAnswer, MediaState, ServerToClientEvents } from '@/core/socketEvents'
import { type StageEnd, stageOf } from '../stage/stageOf'
import { type Caller, emitJoin, goNowhere, silent } from './askToJoin'
import type { SentMedia } from './connectPeer'
import { createParticipants } from './createParticipants'
import { type CallElsewhere, holdCall, isBroughtBack } from './holdCall'
import { noticeAbsence } from './noticeAbsence'
import { type AllowedMedia, createOwnMedia } from './ownMedia'
import { muteForThisCall, setMicrophoneMuted } from './ownSound'
import { reconnectSooner } from './reconnectSooner'
import { createSpeakingMeter } from './speakingMeter'

export { askToJoin, goNowhere } from './askToJoin' // which load with it

export type CallEnd = 'refused' | 'putOut' | 'elsewhere' | StageEnd
export type CallSession = ReturnType<typeof createCallSession>

type Input = Caller & {
  /** In a text channel only an activity runs: nobody speaks there. */
  hasMicrophone: boolean
  /** Whoever comes to one is silent until they speak up. */
  isStage?: boolean
  /** What this person may send, as far as that is known here: the service has the last word. */
  allowed?: AllowedMedia | undefined
  /** What the service has answered, when it was asked before there was a session. */
  answer?: JoinAnswer | undefined
  /** The service doesn't let this person in, or no longer; they go on in another tab, in this call or another; the stage is over. */
  onEnd(end: CallEnd, continuedIn?: CallElsewhere): void
}
type Name = keyof ServerToClientEvents

/** The id by which the meter knows the own voice. */
export const ownVoice = 'own'
const limits = {
  camera: { flag: 'hasVideo', most: 25, problem: 'Batas kapasitas kamera saluran tercapai (Maksimal 25 kamera aktif).' },
  stageCamera: {
    flag: 'hasVideo',
    most: 5,
    problem: 'Batas pembicara video di Stage tercapai (Maksimal 5 pembicara dengan video)',
  },
  screen: { flag: 'isScreenSharing', most: 50, problem: 'Batas berbagi layar tercapai (Maksimal 50 penonton/stream aktif).' },
} as const

/** One person's part in the call of one channel, from joining to leaving. It lives outside of every view. */
export function createCallSession({ socket, channelId, user, hasMicrophone, isStage, allowed, answer, onEnd }: Input) {
  const isJoined = createLiveValue<boolean>(false)
  const meter = createSpeakingMeter()
  const startedAt = Date.now()
  let isUnasked = isBroughtBack()
  let isEnded = false
  let hadVideo = false
  let metAt: number | undefined
  let joinedAs: string | undefined
  let letGo: (() => void) | undefined
  let told = silent

  if (isStage) muteForThisCall()
  const media = createOwnMedia(publish)
  if (allowed) media.allow(allowed)

  /** Everybody gets a picture of their own: the more people, the smaller it is shown and sent. All together cost as much as one. */
  const mediaFor = (peopleCount: number): SentMedia => ({
    ...media.tracks(),
    scale: media.state.read().screen ? 1 : Math.sqrt(Math.max(1, peopleCount)),
  })
  const others = createParticipants({ socket, channelId, ownUserId: user.id, isJoined, meter, mediaFor })

  /** Nobody is heard or seen unasked. */
  function goQuiet(): void {
    if (isStage) muteForThisCall()
    else if (hasMicrophone) setMicrophoneMuted(true)
    for (const source of ['camera', 'screen'] as const) media.stop(source)
  }
  const stage = isStage ? stageOf(socket, channelId) : undefined
  const leaveStage = stage?.join({ userId: user.id, onSilenced: goQuiet, onOver: onEnd })
  // The service may be away while people talk on.
  const absence = noticeAbsence(() => socket.connected || others.participants.read().some(({ reach }) => reach === 'connected'), goQuiet)

  /** The one way on which a change of one's own media reaches the others. */
  function publish(): void {
    others.sendMedia()
    const { audio } = media.tracks()
    if (audio) meter.listenTo(ownVoice, audio)
    else meter.forget(ownVoice)
    const flags = media.flags()
    hadVideo ||= flags.hasVideo
    if (!isJoined.read()) return // the others hear of it once one is in
    if (others.participants.read().length > 0) metAt ??= Date.now()
    const changed = Object.entries(flags).filter(([name, isOn]) => told[name as keyof MediaState] !== isOn)
    told = flags
    if (changed.length > 0) socket.emit('COMMUNITY_CALL_TOGGLE_MEDIA', { channelId, ...Object.fromEntries(changed) })
  }

  /** After a lost connection the service and the others know this page by another id: everything begins anew. */
  function join(): void {
    const { id } = socket
    isJoined.write(false)
    absence.look() // the timer may be late
    told = media.flags()
    emitJoin({ socket, channelId, user }, { mediaState: told, formerSocketId: joinedAs }, (answer) => {
      if (!isEnded && socket.id === id) hearAnswer(answer)
    })
    joinedAs = id
  }

  function hearAnswer(answer: JoinAnswer) {
    void stage?.ask()
    if (!answer.success) return onEnd('refused')
    if (isUnasked) goQuiet() // not before: it mutes every tab, also one that talks elsewhere
    isUnasked = false
    if (hasMicrophone) letGo ??= holdCall(channelId, (continuedIn) => isEnded || onEnd('elsewhere', continuedIn))
    others.dismissAll()
    isJoined.write(true)
    for (const person of answer.participants) others.welcome(person)
    publish()
  }

  // Signals come in order and none may wait for the next drawing, so these listen to the socket itself.
  const handlers: Partial<{ [N in Name]: (payload: Parameters<ServerToClientEvents[N]>[0]) => void }> = {
    COMMUNITY_CALL_USER_JOINED(newcomer) {
      others.welcome(newcomer)
      publish()
    },
    COMMUNITY_CALL_USER_LEFT({ socketId }) {
      if (socketId === socket.id) return onEnd('putOut')
      others.dismiss(socketId)
      publish()
    },
    COMMUNITY_CALL_SIGNAL({ fromSocketId, fromUserId = 'unknown', signal }) {
      if (!fromSocketId || fromSocketId === socket.id || !isJoined.read()) return
      others.hear(fromSocketId, fromUserId, signal)
    },
    COMMUNITY_CALL_PEER_MEDIA_UPDATED({ socketId, ...flags }) {
      if (socketId !== socket.id) return others.changeMedia(socketId, flags)
      if (isStage && flags.hasAudio === false) muteForThisCall() // whoever is called up much later speaks when they choose to
      media.hearRights(flags)
    },
  }
  const listeners = Object.entries(handlers).map(([name, handle]) => {
    const listener = (payload: unknown) => {
      if (!isRecord(payload)) return
      const { channelId: place = channelId, ...news } = payload
      if (place === channelId) (handle as (news: unknown) => void)(news) // whoever changes calls hears of both for a moment
    }
    return [name as Name, listener] as const
  })
  for (const [name, listener] of listeners) socket.on(name, listener)
  socket.on('connect', join)

  const renew = () => {
    if (socket.connected) others.renewConnections() // else joining again makes new ones anyhow
  }
  window.addEventListener('online', renew)

  const reconnectAsUsual = reconnectSooner(socket)
  if (answer) {
    joinedAs = socket.id
    hearAnswer(answer)
  } else if (socket.connected) join()
  if (hasMicrophone) void media.start('microphone')

  /** Turns the camera or a share on or off. Whoever listens on a stage has no camera, neither by a key nor by trying it again. */
  function toggle(source: 'camera' | 'screen'): void {
    const isListener = stage && !stage.state.read()?.speakers?.includes(user.id)
    const { flag, most, problem } = limits[isStage && source === 'camera' ? 'stageCamera' : source]
    const inUse = others.participants.read().filter(({ mediaState }) => mediaState[flag]).length
    if (media.state.read()[source]) media.stop(source)
    else if (source === 'camera' && isListener) media.explain(source, null)
    else if (inUse < most) void media.start(source)
    else media.explain(source, problem)
  }

  return {
    channelId,
    hasMicrophone,
    stage: stage?.state,
    startedAt,
    participants: others.participants,
    isJoined,
    media: media.state,
    isSpeaking: meter.isSpeaking,
    hadVideo: () => hadVideo,
    /** Since when there was somebody to talk to. */
    metAt: () => metAt,
    /** Known once the service has said who is there, and while one hears of those who come. */
    isAlone: () => socket.connected && isJoined.read() && others.participants.read().length === 0,
    toggleCamera: () => toggle('camera'),
    toggleScreenShare: () => toggle('screen'),
    retryMicrophone: () => media.start('microphone'),
    /** What this person may send from now on. */
    allow: media.allow,
    /** Somebody has read why a device is not on. */
    forgetProblem: (source: 'microphone' | 'camera' | 'screen') => media.explain(source, null),
    /**
     * Leaves the room and lets go of every device. `reason`: it has ended by itself, and whoever has pressed another call still
     * gets there.
     */
    end(reason?: CallEnd): void {
      if (isEnded) return
      isEnded = true
      if (!reason || reason === 'elsewhere') goNowhere()
      letGo?.()
      leaveStage?.()
      absence.end()
      reconnectAsUsual()
      for (const [name, listener] of listeners) socket.off(name, listener)
      socket.off('connect', join)
      window.removeEventListener('online', renew)
      if (socket.connected) {
        socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId })
        socket.emit('COMMUNITY_CALL_LEAVE', { channelId })
      }
      others.dismissAll()
      media.end()
      meter.close()
    },
  }
}
