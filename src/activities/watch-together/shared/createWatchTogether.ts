import { createLiveValue } from '@/core/liveValue'
import type { UnknownRecord } from '@/core/shapes'
import type { CallParticipant } from '@/core/socketEvents'
import type { Translate } from '@/core/Translate'
import { flagIn, numberIn, textIn } from '../../payloadFields'
import type { SendActivityEvent } from '../../useActivityEvents'
import { createPlayback } from '../player/createPlayback'
import type { Timeline } from '../player/Timeline'
import { following } from '../playlist/playlistOrder'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { closedActivityChannels, watchTogetherSnapshots } from '../watchTogetherSnapshots'
import { videosIn } from './videosIn'
import { isHost, mayEdit, type Watcher, type WatchTogetherState } from './WatchTogetherState'

const answerWithin = 1500
const othersAnswerAfter = 400
const mostQuestions = 6
const heartbeatEvery = 1000
const announceStartAfter = 1500

/** What changes around the pane while it stands. */
export type WatchWorld = {
  me: Watcher
  participants: CallParticipant[]
  send: SendActivityEvent
  tell(text: string): void
  t: Translate
}

type From = { userId?: string }
type Preferences = Record<'quality' | 'speed' | 'captions', string | number>
export type WatchTogether = ReturnType<typeof createWatchTogether>

/**
 * What a channel watches together. Everybody holds a copy of it and of the video's timeline; actions change all copies, and
 * the host's mark keeps the timelines equal. Whoever comes asks first, and until then changes nothing for the others.
 */
export function createWatchTogether(channelId: string, me: Watcher, linkedVideoId: string | null) {
  const snapshot = watchTogetherSnapshots.get(channelId)
  const state = createLiveValue<WatchTogetherState>({
    activeVideoId: snapshot?.videoId ?? linkedVideoId,
    ytPlaylist: snapshot?.playlist ?? [],
    hostUserId: snapshot?.hostUserId ?? me.id,
    hostUserName: snapshot?.hostUserName ?? me.name,
    hostUserAvatar: snapshot?.hostUserAvatar ?? me.avatar,
    allowEveryoneEdit: snapshot?.allowEveryoneEdit ?? true,
    isExpandedVideo: false,
    needsUserGesture: false,
    hasPlayerFailed: false,
  })
  let world: WatchWorld = { me, participants: [], send: () => false, tell: () => {}, t: (text) => text }
  const line: Timeline = { time: snapshot?.currentTime ?? 0, at: null, isPlaying: snapshot?.isPlaying ?? true, rate: 1 }
  let preferences: Preferences = { quality: 'hd1080', speed: 1, captions: 'off' }
  let isClosed = false
  /** Asked, and nobody has answered yet: what stands here counts for nobody else. */
  let isNew = true
  /** Host for want of another: two who come at the same moment both are. */
  let isHostBySilence = false
  let questions = 0
  const timers = new Map<string, ReturnType<typeof setTimeout>>()

  function later(name: string, wait: number, act: () => void): void {
    clearTimeout(timers.get(name))
    timers.set(name, setTimeout(act, wait))
  }
  const change = (changes: Partial<WatchTogetherState>) => state.write((now) => ({ ...now, ...changes }))
  const isMeHost = () => isHost(state.read(), world.me.id)
  const canEdit = () => mayEdit(state.read(), world.me.id)

  function act(action: string, payload: object): void {
    isNew = false
    world.send(action, payload)
  }
  const timing = (time: number) => ({ videoId: state.read().activeVideoId, currentTime: time, senderId: world.me.id })

  const playback = createPlayback(
    { videoId: state.read().activeVideoId, line },
    {
      mayControl: canEdit,
      onToggle(isPlaying, time) {
        if (isPlaying) act('YOUTUBE_PLAY', timing(time))
        else if (time > 0.5) act('YOUTUBE_PAUSE', timing(time))
      },
      onSeek(time) {
        if (canEdit()) act('YOUTUBE_SEEK', { ...timing(time), isPlaying: playback.line().isPlaying })
        else refuse('Hanya host yang dapat mengubah timestamp.')
      },
      onBlocked(needsUserGesture) {
        if (state.read().needsUserGesture !== needsUserGesture) change({ needsUserGesture })
      },
      onEnded: () => onVideoEnded(),
      onLoading: (hasPlayerFailed) => change({ hasPlayerFailed }),
      onError: () => refuse('Video ini tidak dapat diputar di sini. Pilih video lain.'),
    },
  )

  /** Another video, for this person. */
  function show(videoId: string, next: Timeline): void {
    change({ activeVideoId: videoId })
    playback.show(videoId, next)
  }
  const setOwnRate = (rate: number) => playback.follow(playback.at(playback.position(), undefined, rate))
  const fromStart = (): Timeline => ({ time: 0, at: null, isPlaying: true, rate: playback.line().rate })

  /** The host's mark, by which the others keep in step. */
  function beat(): void {
    if (isNew || !isMeHost() || !playback.line().isPlaying) return
    const { time, isPlaying, isInStep } = playback.read()
    if (!isPlaying || !isInStep || time <= 0) return
    playback.keepTo(playback.at(time))
    world.send('YOUTUBE_TIME_SYNC', { ...timing(time), isPlaying: true, rate: playback.line().rate })
  }

  // ---------- For everybody ----------

  const refuse = (text: Parameters<Translate>[0]) => world.tell(world.t(text))

  function share(playlist: WatchTogetherVideo[]): void {
    change({ ytPlaylist: playlist })
    act('YOUTUBE_UPDATE_PLAYLIST', { playlist })
  }

  /** The only way in which a video starts for everybody. */
  function startForAll(videoId: string): void {
    show(videoId, fromStart())
    act('YOUTUBE_CHANGE_VIDEO', { videoId, isPlaying: true })
    // Loading takes everybody another while: once it runs here, the others come to where it is.
    const announceStart = () => {
      const { isPlaying: isWanted, at } = playback.line()
      if (state.read().activeVideoId !== videoId || !isWanted || at !== null) return
      const { time, isPlaying } = playback.read()
      if (!isPlaying) return later('start', 200, announceStart)
      playback.keepTo(playback.at(time))
      act('YOUTUBE_PLAY', timing(time))
    }
    later('start', announceStartAfter, announceStart)
  }

  function playVideoForAll(video: WatchTogetherVideo) {
    if (!canEdit()) return refuse('Hanya host yang dapat mengganti video saat ini.')
    const { ytPlaylist } = state.read()
    const isListed = ytPlaylist.some(({ id }) => id === video.id)
    change({ isExpandedVideo: false })
    startForAll(video.id)
    share(isListed ? ytPlaylist : [...ytPlaylist, { ...video, addedBy: world.me.name }])
  }

  function onVideoEnded() {
    const { ytPlaylist, activeVideoId } = state.read()
    if (!canEdit() && world.participants.length > 1) return
    const next = following(ytPlaylist, activeVideoId)
    if (!next) return
    world.tell(world.t('Memutar video berikutnya di playlist: {{title}}', { title: next.title }))
    startForAll(next.id)
  }

  // ---------- What others do ----------

  const fromEditor = ({ userId }: From) => !userId || mayEdit(state.read(), userId)
  const fromHost = ({ userId }: From) => !userId || userId === state.read().hostUserId
  const isOwn = (payload: UnknownRecord) => payload.senderId === world.me.id

  function takeState(payload: UnknownRecord): void {
    const { activeVideoId, ...known } = state.read()
    change({
      ytPlaylist: videosIn(payload.playlist) ?? known.ytPlaylist,
      hostUserId: textIn(payload, 'hostUserId') ?? known.hostUserId,
      hostUserName: textIn(payload, 'hostUserName') ?? known.hostUserName,
      hostUserAvatar: 'hostUserAvatar' in payload ? (textIn(payload, 'hostUserAvatar') ?? null) : known.hostUserAvatar,
      allowEveryoneEdit: flagIn(payload, 'allowEveryoneEdit') ?? known.allowEveryoneEdit,
    })
    const videoId = textIn(payload, 'videoId')
    if (!videoId) return
    const next = playback.at(numberIn(payload, 'currentTime') ?? 0, flagIn(payload, 'isPlaying') ?? true, numberIn(payload, 'rate'))
    if (videoId === activeVideoId) playback.follow(next)
    else show(videoId, next)
  }

  function answer() {
    const { activeVideoId, ytPlaylist, hostUserId, hostUserName, hostUserAvatar, allowEveryoneEdit } = state.read()
    if (!activeVideoId || isNew) return
    world.send('YOUTUBE_SYNC_STATE', {
      videoId: activeVideoId,
      playlist: ytPlaylist,
      hostUserId,
      hostUserName,
      hostUserAvatar,
      allowEveryoneEdit,
      currentTime: playback.position(),
      isPlaying: playback.line().isPlaying,
      rate: playback.line().rate,
    })
  }

  const hear: Record<string, (payload: UnknownRecord, from: From) => void> = {
    YOUTUBE_CHANGE_VIDEO(payload, from) {
      const videoId = textIn(payload, 'videoId')
      if (!videoId || !fromEditor(from) || videoId === state.read().activeVideoId) return
      change({ isExpandedVideo: false })
      show(videoId, fromStart())
      if (isNew) ask() // whoever has started it is the host
    },
    YOUTUBE_PLAY(payload, from) {
      if (!isOwn(payload) && fromEditor(from)) playback.follow(playback.at(numberIn(payload, 'currentTime') ?? playback.position(), true))
    },
    YOUTUBE_PAUSE(payload, from) {
      if (!isOwn(payload) && fromEditor(from)) playback.follow(playback.at(numberIn(payload, 'currentTime') ?? playback.position(), false))
    },
    YOUTUBE_SEEK(payload, from) {
      const time = numberIn(payload, 'currentTime')
      if (time === undefined || isOwn(payload) || !fromEditor(from)) return
      playback.follow(playback.at(time, flagIn(payload, 'isPlaying')))
    },
    YOUTUBE_TIME_SYNC(payload, from) {
      const time = numberIn(payload, 'currentTime')
      const isAboutThis = (textIn(payload, 'videoId') ?? state.read().activeVideoId) === state.read().activeVideoId
      if (time === undefined || isOwn(payload) || !fromHost(from) || !isAboutThis) return
      playback.keepTo(playback.at(time, true, numberIn(payload, 'rate')))
    },
    YOUTUBE_RATE_CHANGE(payload, from) {
      const rate = numberIn(payload, 'rate')
      if (rate && !isOwn(payload) && fromEditor(from)) setOwnRate(Math.min(2, Math.max(0.25, rate)))
    },
    YOUTUBE_UPDATE_PLAYLIST(payload) {
      const playlist = videosIn(payload.playlist)
      if (playlist) change({ ytPlaylist: playlist })
    },
    YOUTUBE_CHANGE_HOST(payload) {
      const { hostUserId, hostUserName } = state.read()
      const name = textIn(payload, 'hostUserName')
      change({
        hostUserId: textIn(payload, 'hostUserId') ?? hostUserId,
        hostUserName: name ?? hostUserName,
        hostUserAvatar: textIn(payload, 'hostUserAvatar') ?? null,
      })
      world.tell(world.t('{{name}} sekarang menjadi host Watch Together', { name: name ?? world.t('Seseorang') }))
    },
    YOUTUBE_TOGGLE_EDIT_PERMISSION(payload, from) {
      const allowEveryoneEdit = flagIn(payload, 'allowEveryoneEdit')
      if (allowEveryoneEdit === undefined || !fromHost(from)) return
      change({ allowEveryoneEdit })
      refuse(allowEveryoneEdit ? 'Izin edit dibuka untuk semua peserta' : 'Izin edit playlist dikunci hanya untuk host')
    },
    YOUTUBE_SYNC_STATE(payload, from) {
      clearTimeout(timers.get('answer')) // one answer is enough
      const isRival = isHostBySilence && isMeHost() && payload.hostUserId === from.userId
      const yields = isRival && (from.userId ?? '') < world.me.id
      const isMeantForOthers = !fromHost(from) || payload.videoId === state.read().activeVideoId
      if (!isNew && !yields && isMeantForOthers) return
      isNew = false
      isHostBySilence = false
      takeState(payload)
    },
    YOUTUBE_QUERY_STATE() {
      if (isMeHost()) answer()
      else later('answer', othersAnswerAfter, answer)
    },
    ACTIVITY_STOP: () => close(channelId),
  }

  /** Asks the others what they watch. Without an answer, what stands here counts. */
  function ask(): void {
    isNew = true
    questions += 1
    world.send('YOUTUBE_QUERY_STATE')
    later('question', answerWithin, () => {
      if (!isNew) return
      if (state.read().activeVideoId) {
        isNew = false
        isHostBySilence = isMeHost()
        answer()
      } else if (questions < mostQuestions) ask()
    })
  }

  function close(closedId?: string): void {
    if (closedId && closedId !== channelId) return
    isClosed = true
    watchTogetherSnapshots.delete(channelId)
  }

  function keepSnapshot() {
    const { activeVideoId: videoId, ytPlaylist: playlist, hostUserId, hostUserName, hostUserAvatar, allowEveryoneEdit } = state.read()
    const wasClosed = closedActivityChannels.delete(channelId) || isClosed
    if (wasClosed || !videoId) return void watchTogetherSnapshots.delete(channelId)
    const { time: currentTime, duration } = playback.read()
    const { isPlaying } = playback.line()
    const host = { hostUserId, hostUserName, hostUserAvatar, allowEveryoneEdit }
    watchTogetherSnapshots.set(channelId, { videoId, currentTime, duration, isPlaying, playlist, ...host })
  }

  return {
    state,
    hear,
    close,
    /** After every lost connection too. */
    ask() {
      questions = 0
      ask()
    },
    meet(next: WatchWorld) {
      const hasOthers = next.participants.length !== world.participants.length && next.participants.length > 0
      world = next
      if (hasOthers && isMeHost()) answer()
    },
    /** While the pane stands. */
    begin() {
      closedActivityChannels.delete(channelId) // a mark of the last time, which must not cost this one its snapshot
      const heart = setInterval(beat, heartbeatEvery)
      return () => {
        clearInterval(heart)
        for (const timer of timers.values()) clearTimeout(timer)
      }
    },
    /** The player's place, which it leaves with the pane. */
    enter(place: HTMLElement | null) {
      const leave = playback.enter(place)
      return () => {
        keepSnapshot()
        leave()
      }
    },
    change,
    share,
    startForAll,
    playVideoForAll,
    canEdit,
    isMeHost,
    refuse,
    act,
    /** What this person has chosen in the player; the speed is everybody's. */
    preferences: (): Preferences => ({ ...preferences, speed: playback.line().rate }),
    prefer(name: keyof Preferences, value: string | number) {
      preferences = { ...preferences, [name]: value }
    },
    world: () => world,
    playback,
    seekTo(time: number) {
      const target = Math.min(Math.max(0, time), playback.read().duration || 999_999)
      playback.follow(playback.at(target))
      act('YOUTUBE_SEEK', { ...timing(target), isPlaying: playback.line().isPlaying })
    },
    setRate(rate: number) {
      setOwnRate(rate)
      if (canEdit()) act('YOUTUBE_RATE_CHANGE', { rate, senderId: world.me.id })
    },
  }
}
