import type { KnownText } from '@/core/KnownText'
import { createLiveValue } from '@/core/liveValue'
import { readSettings, watchSettings } from '@/core/services/userSettings'
import type { MediaState } from '@/core/socketEvents'
import { hasItem } from '@/core/storage'
import type { VoiceSettings } from '@/core/VoiceSettings'
import { atInputVolume, isTurnedDown } from '../devices/atInputVolume'
import { captureCamera, captureMicrophone, isConnected, stopTracks } from '../devices/capture'
import { type CaptureKind, captureProblem } from '../devices/captureProblem'
import { screenProblem, sharingCancelled } from '../devices/screenProblem'
import { voiceSettings } from '../devices/voiceSettings'
import { ownTalkKey } from '../keybinds/ownTalkKey'
import type { SentTracks } from './connectPeer'
import { isDeafened, isMicrophoneMuted, isMuteKeyHeld, isTalkKeyHeld, setMicrophoneMuted } from './ownSound'
import { watchTalkKey } from './watchTalkKey'

type Source = CaptureKind | 'screen'

export type OwnMediaState = {
  microphone: MediaStream | null
  camera: MediaStream | null
  screen: MediaStream | null
  /** Why something is not on; null once that has been read. */
  problems: Partial<Record<Source, KnownText | null>>
  /** What this person may not send in this call, and the words for it; null while nobody here knows whether they may. */
  denied: Partial<Record<Source, KnownText | null>>
}
/** What is undefined has yet to turn out. */
export type AllowedMedia = Record<Exclude<keyof MediaState, 'isDeafened'>, boolean | undefined>

const nothing: OwnMediaState = { microphone: null, camera: null, screen: null, problems: {}, denied: {} }
const denials = {
  microphone: { flag: 'hasAudio', reason: 'Kamu tidak diizinkan berbicara di saluran ini.' },
  camera: { flag: 'hasVideo', reason: 'Kamu tidak diizinkan menyalakan kamera di saluran ini.' },
  screen: { flag: 'isScreenSharing', reason: 'Kamu tidak diizinkan berbagi layar di saluran ini.' },
} as const
const sources = ['microphone', 'camera', 'screen'] as const
/** So long a press on the camera waits for the word whether it may be on. */
const cameraPatience = 5000

/** What decides how the microphone and the camera are captured. */
const captureKeys = {
  microphone: (settings: VoiceSettings) =>
    [settings.inputDeviceId, settings.echoCancellation, settings.noiseSuppression === 'none', isTurnedDown(settings)].join(),
  camera: ({ cameraDeviceId }: VoiceSettings) => cameraDeviceId,
}

function captureScreen(): Promise<MediaStream> {
  if (!navigator.mediaDevices?.getDisplayMedia) throw new DOMException('No screen capture', 'NotSupportedError')
  return navigator.mediaDevices.getDisplayMedia({ video: { cursor: 'always' } as MediaTrackConstraints, audio: false })
}

/** One's own microphone, camera and screen in a call. `onChange` hears of everything that the others must get. */
export function createOwnMedia(onChange: () => void) {
  const state = createLiveValue<OwnMediaState>(nothing)
  /** What the browser is still asked for -> whether it is still wanted. */
  const asking = new Map<Source, boolean>()
  let isEnded = false
  let used = voiceSettings.read()
  let usedMicrophoneId: string | undefined
  let cameraAskedAt = 0

  const captures = {
    async microphone() {
      const stream = await captureMicrophone()
      usedMicrophoneId = stream.getAudioTracks()[0]?.getSettings().deviceId
      return atInputVolume(stream)
    },
    camera: captureCamera,
    screen: captureScreen,
  }

  const change = (changes: Partial<OwnMediaState>) => state.write((latest) => ({ ...latest, ...changes }))
  const explain = (source: Source, problem?: KnownText | null) => change({ problems: { ...state.read().problems, [source]: problem } })

  /** Whoever may have a key of their own is silent until their settings have come to this device. */
  const speaksByKey = () =>
    voiceSettings.read().pushToTalk || !hasItem('quorvane_user_settings') || ownTalkKey(readSettings().system.customKeybinds) !== undefined

  /** Silence is sent while muted: the way back is immediate. */
  function applyMute(): void {
    const isSilenced = isMicrophoneMuted.read() || isMuteKeyHeld.read()
    const isOpen = !isSilenced && (isTalkKeyHeld.read() || !speaksByKey())
    for (const track of state.read().microphone?.getAudioTracks() ?? []) track.enabled = isOpen
  }

  /** What is still being opened doesn't come on afterwards. */
  function stop(source: Source): void {
    if (asking.has(source)) asking.set(source, false)
    if (source === 'camera') cameraAskedAt = 0
    stopTracks(state.read()[source])
    change({ [source]: null })
    onChange()
  }

  const isCameraAwaited = () => Date.now() - cameraAskedAt < cameraPatience

  /**
   * A second press while the browser still asks only counts for what was stopped meanwhile. While nobody here knows yet whether the
   * camera may be on, it takes the first one back.
   */
  async function start(source: Source): Promise<void> {
    if (isEnded) return
    if (asking.has(source)) {
      asking.set(source, true)
      return explain(source)
    }
    const denial = state.read().denied[source]
    if (source === 'camera') cameraAskedAt = denial === null && !isCameraAwaited() ? Date.now() : 0
    if (denial !== undefined) return explain(source, denial)
    asking.set(source, true)
    explain(source)
    try {
      const stream = await captures[source]()
      if (isEnded || !asking.get(source)) return stopTracks(stream)
      stopTracks(state.read()[source])
      change({ [source]: stream })
      for (const track of stream.getTracks()) track.addEventListener('ended', () => onLost(source, stream))
      applyMute()
      if (state.read().denied[source]) refuse({ [denials[source].flag]: false }) // since the browser has asked
    } catch (failure) {
      console.warn(`No ${source}:`, failure)
      if (isEnded || !asking.get(source)) return
      const problem = source === 'screen' ? screenProblem(failure) : captureProblem(failure, source)
      explain(source, problem)
      if (problem === sharingCancelled) setTimeout(() => state.read().problems[source] === problem && explain(source), 4000)
    } finally {
      asking.delete(source)
    }
    if (!isEnded) onChange()
  }

  /** Turns off what may not be sent, and says so. */
  function refuse(refused: Partial<AllowedMedia>): void {
    for (const source of sources) {
      const { flag, reason } = denials[source]
      if (refused[flag] !== false || !state.read()[source]) continue
      stop(source)
      explain(source, reason)
    }
  }

  /** Whoever was denied something is so until they may: not knowing it for a moment changes nothing. */
  function denialOf(source: Source, { [denials[source].flag]: isAllowed }: AllowedMedia): KnownText | null | undefined {
    if (isAllowed) return undefined
    return isAllowed === false ? denials[source].reason : (state.read().denied[source] ?? null)
  }

  /** Whoever has waited for the word whether they may speak is heard at once; whoever was denied it is silent until they press. */
  function giveBack(source: Source, denial: KnownText | null | undefined): void {
    if (source === 'microphone' && denial !== null && !isMicrophoneMuted.read()) setMicrophoneMuted(true)
    if (source === 'microphone' || (source === 'camera' && isCameraAwaited())) void start(source)
    else explain(source)
  }

  /** What the service lets this person send or no longer; of a channel in another colony than the open one, only it knows. */
  function hearRights(flags: Partial<AllowedMedia>): void {
    refuse(flags)
    for (const source of sources) {
      const { problems, denied } = state.read()
      if (!flags[denials[source].flag] || problems[source] === undefined) continue
      change({ denied: { ...denied, [source]: undefined } })
      giveBack(source, denied[source])
    }
  }

  /** What the channel lets this person send. */
  function allow(allowed: AllowedMedia): void {
    const { denied: before, problems } = state.read()
    const denied: OwnMediaState['denied'] = Object.fromEntries(sources.map((source) => [source, denialOf(source, allowed)]))
    change({ denied })
    refuse(allowed)
    for (const source of sources) {
      if (before[source] === undefined || before[source] === denied[source] || problems[source] === undefined) continue
      if (denied[source] === undefined) giveBack(source, before[source])
      else explain(source, denied[source])
    }
  }

  function onLost(source: Source, stream: MediaStream): void {
    if (isEnded || state.read()[source] !== stream) return
    stop(source) // for a share the browser's own control does this
    if (source === 'microphone') void start(source) // another one may be there
    if (source === 'camera') explain(source, 'Kamera terputus.')
  }

  function onMute(): void {
    if (!isMicrophoneMuted.read() && state.read().problems.microphone !== undefined) void start('microphone')
    applyMute()
    onChange()
  }

  function onSettings(): void {
    const next = voiceSettings.read()
    for (const source of ['microphone', 'camera'] as const) {
      if (state.read()[source] && captureKeys[source](next) !== captureKeys[source](used)) void start(source)
    }
    used = next
    applyMute()
  }

  /** One that was missing may be there now, also the chosen one whose place another has taken. */
  async function onDevices(): Promise<void> {
    const { microphone, problems } = state.read()
    const { inputDeviceId } = voiceSettings.read()
    const isMissing = problems.microphone !== undefined
    const isBack = microphone ? usedMicrophoneId !== inputDeviceId && (await isConnected(inputDeviceId)) : isMissing
    if (isBack) await start('microphone')
  }
  const talkKey = () => (voiceSettings.read().pushToTalk ? voiceSettings.read().pushToTalkKey : null)
  const stopWatching = [
    isMicrophoneMuted.watch(onMute),
    isDeafened.watch(onChange),
    voiceSettings.watch(onSettings),
    watchSettings(applyMute),
    isTalkKeyHeld.watch(applyMute),
    isMuteKeyHeld.watch(applyMute),
    watchTalkKey(talkKey, isTalkKeyHeld.write),
  ]
  navigator.mediaDevices?.addEventListener?.('devicechange', onDevices)

  return {
    state,
    start,
    stop,
    explain,
    allow,
    hearRights,
    tracks(): SentTracks {
      const { microphone, camera, screen } = state.read()
      return { audio: microphone?.getAudioTracks()[0] ?? null, video: (screen ?? camera)?.getVideoTracks()[0] ?? null }
    },
    flags(): MediaState {
      const { microphone, camera, screen } = state.read()
      const hasAudio = microphone !== null && !isMicrophoneMuted.read()
      return { hasVideo: camera !== null, hasAudio, isScreenSharing: screen !== null, isDeafened: isDeafened.read() }
    },
    end(): void {
      isEnded = true
      for (const stopOne of stopWatching) stopOne()
      isTalkKeyHeld.write(false) // nobody hears any more that it is let go
      navigator.mediaDevices?.removeEventListener?.('devicechange', onDevices)
      const { microphone, camera, screen } = state.read()
      for (const stream of [microphone, camera, screen]) stopTracks(stream)
      state.write(nothing)
    },
  }
}
