import { createLiveValue } from '@/core/liveValue'
import type { CallParticipant } from '@/core/socketEvents'
import type { Translate } from '@/core/Translate'
import { createTimers } from '../../createTimers'
import type { SendActivityEvent } from '../../useActivityEvents'
import { createPlayback } from '../player/createPlayback'
import type { Timeline } from '../player/Timeline'
import { following } from '../playlist/playlistOrder'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { watchTogetherSnapshots } from '../watchTogetherSnapshots'
import { mostVideos } from './videosIn'
import { isHost, mayEdit, type VideoChange, type Watcher, type WatchTogetherState } from './WatchTogetherState'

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

type Preferences = Record<'speed' | 'captions', string | number>
export type WatchTogether = ReturnType<typeof createWatchTogether>

/**
 * What a channel watches together. Everybody holds a copy of it and of the video's timeline; actions change all copies
 * (`hearWatchers`), and the host's mark keeps the timelines equal.
 */
export function createWatchTogether(channelId: string, me: Watcher, linkedVideoId: string | null) {
  const snapshot = watchTogetherSnapshots.get(channelId)
  const state = createLiveValue<WatchTogetherState>({
    activeVideoId: snapshot?.videoId ?? linkedVideoId,
    ytPlaylist: snapshot?.playlist ?? [],
    hostUserId: snapshot?.hostUserId ?? '',
    hostUserName: snapshot?.hostUserName ?? '',
    hostUserAvatar: snapshot?.hostUserAvatar ?? null,
    allowEveryoneEdit: snapshot?.allowEveryoneEdit ?? true,
    isExpandedVideo: false,
    needsUserGesture: false,
    hasPlayerFailed: false,
  })
  let world: WatchWorld = { me, participants: [], send: () => false, tell: () => {}, t: (text) => text }
  const line: Timeline = { time: snapshot?.currentTime ?? 0, at: null, isPlaying: snapshot?.isPlaying ?? true, rate: 1 }
  let preferences: Preferences = { speed: 1, captions: 'off' }
  /** `isNew`: asked, and nobody has answered yet, so that what stands here counts for nobody else. `since`: when it first did. */
  const age = { isNew: true, since: 0 }
  const timers = createTimers()

  const change = (changes: Partial<WatchTogetherState>) => state.write((now) => ({ ...now, ...changes }))
  const isMeHost = () => isHost(state.read(), world.me.id)
  const canEdit = () => mayEdit(state.read(), world.me.id)
  const refuse = (text: Parameters<Translate>[0]) => world.tell(world.t(text))

  /** From now on what stands here counts. Whoever is the first to do anything is the host. */
  function settle(): void {
    const { id, name, avatar } = world.me
    if (state.read().hostUserId === '') change({ hostUserId: id, hostUserName: name, hostUserAvatar: avatar })
    age.isNew = false
    age.since ||= Date.now() + Math.random()
  }
  function act(action: string, payload: object): boolean {
    settle()
    return world.send(action, payload)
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
  const fromStart = (): Timeline => ({ time: 0, at: null, isPlaying: true, rate: playback.line().rate })

  /** The host's mark, by which the others keep in step. */
  function beat(): void {
    if (age.isNew || !isMeHost()) return
    const { rate, isPlaying: isWanted } = playback.line()
    const { time, isPlaying, isInStep } = playback.read()
    if (isPlaying !== isWanted || !isInStep || time <= 0) return
    playback.keepTo(playback.at(time))
    world.send('YOUTUBE_TIME_SYNC', { ...timing(time), isPlaying, rate })
  }

  /** Added while there was no connection. */
  let unheard: WatchTogetherVideo[] = []

  function share(next: WatchTogetherVideo[]): void {
    const playlist = next.slice(-mostVideos)
    const known = state.read().ytPlaylist
    change({ ytPlaylist: playlist })
    const isHeard = act('YOUTUBE_UPDATE_PLAYLIST', { playlist })
    unheard = isHeard ? [] : playlist.filter((video) => unheard.includes(video) || !known.includes(video))
  }

  /** The only way in which a video starts for everybody. `isNext`: the playlist has moved on by itself. */
  function startForAll(videoId: string, isNext = false): void {
    show(videoId, fromStart())
    act('YOUTUBE_CHANGE_VIDEO', { videoId, isPlaying: true, isNext } satisfies VideoChange)
    // Loading takes everybody another while: once it runs here, the others come to where it is.
    const announceStart = () => {
      const { isPlaying: isWanted, at } = playback.line()
      if (state.read().activeVideoId !== videoId || !isWanted || at !== null) return
      const { time, isPlaying } = playback.read()
      if (!isPlaying) return timers.later('start', 200, announceStart)
      playback.keepTo(playback.at(time))
      act('YOUTUBE_PLAY', timing(time))
    }
    timers.later('start', announceStartAfter, announceStart)
  }

  function playVideoForAll(video: WatchTogetherVideo) {
    if (!canEdit()) return refuse('Hanya host yang dapat mengganti video saat ini.')
    const { ytPlaylist } = state.read()
    const isListed = ytPlaylist.some(({ id }) => id === video.id)
    change({ isExpandedVideo: false })
    // First the list: the host may answer a new video with what it has, and that must hold this one.
    share(isListed ? ytPlaylist : [...ytPlaylist, { ...video, addedBy: world.me.name }])
    startForAll(video.id)
  }

  function onVideoEnded() {
    const { ytPlaylist, activeVideoId } = state.read()
    if (!canEdit() && world.participants.length > 1) return
    const next = following(ytPlaylist, activeVideoId)
    if (!next) return
    world.tell(world.t('Memutar video berikutnya di playlist: {{title}}', { title: next.title }))
    startForAll(next.id, true)
  }

  function keepSnapshot() {
    const { activeVideoId, ytPlaylist: playlist, hostUserId, hostUserName, hostUserAvatar, allowEveryoneEdit } = state.read()
    if (!activeVideoId) return
    const host = { hostUserId, hostUserName, hostUserAvatar, allowEveryoneEdit }
    const { isPlaying } = playback.line()
    watchTogetherSnapshots.leave(channelId, { videoId: activeVideoId, currentTime: playback.position(), isPlaying, playlist, ...host })
  }

  return {
    state,
    age,
    settle,
    timers,
    world: () => world,
    meet(next: WatchWorld) {
      world = next
    },
    /** While the pane stands. */
    begin() {
      const heart = setInterval(beat, heartbeatEvery)
      return () => {
        clearInterval(heart)
        timers.stop()
      }
    },
    /** The player's place, which it leaves with the pane. */
    enter(place: HTMLElement | null) {
      watchTogetherSnapshots.enter(channelId)
      const leave = playback.enter(place)
      return () => {
        keepSnapshot()
        leave()
      }
    },
    change,
    show,
    fromStart,
    share,
    /** Once the others' list has been taken over. */
    shareUnheard() {
      const { ytPlaylist } = state.read()
      const late = unheard.filter(({ id }) => !ytPlaylist.some((video) => video.id === id))
      if (late.length > 0 && canEdit()) share([...ytPlaylist, ...late])
      unheard = []
    },
    startForAll,
    playVideoForAll,
    canEdit,
    isMeHost,
    refuse,
    act,
    playback,
    /** What this person has chosen in the player; the speed is everybody's. */
    preferences: (): Preferences => ({ ...preferences, speed: playback.line().rate }),
    prefer(name: keyof Preferences, value: string | number) {
      preferences = { ...preferences, [name]: value }
    },
    seekTo(time: number) {
      const target = Math.min(Math.max(0, time), playback.read().duration || 999_999)
      playback.follow(playback.at(target))
      act('YOUTUBE_SEEK', { ...timing(target), isPlaying: playback.line().isPlaying })
    },
    /** Answers whether this person may: the speed is everybody's. */
    setRate(rate: number): boolean {
      if (!canEdit()) {
        refuse('Hanya host yang dapat mengubah kecepatan.')
        return false
      }
      playback.setRate(rate)
      act('YOUTUBE_RATE_CHANGE', { rate, senderId: world.me.id })
      return true
    },
  }
}
