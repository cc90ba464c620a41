import type { UnknownRecord } from '@/core/shapes'
import { flagIn, numberIn, textIn } from '../../payloadFields'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import type { WatchTogether } from './createWatchTogether'
import { mostVideos, videosIn } from './videosIn'
import { mayEdit } from './WatchTogetherState'

const answerWithin = 1500
const othersAnswerAfter = 400
const mostQuestions = 6
const longestName = 100
/** A mark of the host that comes so soon after an order may have been on its way before the host heard of that. */
const orderTravels = 1500

type From = { userId?: string }

/** As a player offers it: what others send may be anything, and every later video goes on at it. */
function rateIn(payload: UnknownRecord): number | undefined {
  const rate = numberIn(payload, 'rate')
  return rate === undefined ? undefined : Math.min(2, Math.max(0.25, rate))
}

/** Those of the videos that a list doesn't have. */
function without(list: WatchTogetherVideo[], videos: WatchTogetherVideo[]): WatchTogetherVideo[] {
  const ids = new Set(list.map(({ id }) => id))
  return videos.filter(({ id }) => !ids.has(id))
}

/** Whoever has put a video into the playlist may take it out, also once that is locked. */
const isOneLess = (next: WatchTogetherVideo[], known: WatchTogetherVideo[]): boolean =>
  next.length === known.length - 1 && without(known, next).length === 0

/** What the others in the channel do and ask. Whoever comes asks first, and until then changes nothing for them. */
export function hearWatchers(watch: WatchTogether) {
  const { state, age, timers, change, show, playback, isMeHost } = watch
  let questions = 0

  const fromEditor = ({ userId }: From) => !userId || mayEdit(state.read(), userId)
  const fromHost = ({ userId }: From) => !userId || userId === state.read().hostUserId

  /** Asks the others what they watch. Without an answer, what stands here counts. */
  function question(): void {
    age.isNew = true
    questions += 1
    watch.world().send('YOUTUBE_QUERY_STATE')
    timers.later('question', answerWithin, () => {
      if (!age.isNew) return
      if (state.read().activeVideoId) {
        watch.settle()
        answer()
      } else if (questions < mostQuestions) question()
    })
  }

  const answer = () => timers.answer('state', sendState)
  function sendState() {
    const { activeVideoId, ytPlaylist, hostUserId, hostUserName, hostUserAvatar, allowEveryoneEdit } = state.read()
    if (age.isNew) return
    watch.world().send('YOUTUBE_SYNC_STATE', {
      since: age.since,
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

  /** The host does; the others only when the host doesn't. */
  function respond(): void {
    if (isMeHost()) answer()
    else timers.later('answer', othersAnswerAfter, answer)
  }

  /** By the name that the call knows them by: an event may claim any other. */
  function hostNameIn(payload: UnknownRecord): string | undefined {
    const { me, participants } = watch.world()
    const hostId = textIn(payload, 'hostUserId')
    if (hostId === me.id) return me.name
    const host = participants.find(({ userId, socketId }) => userId === hostId || socketId === hostId)
    return host?.userName ?? textIn(payload, 'hostUserName')?.slice(0, longestName)
  }

  function takeState(payload: UnknownRecord): void {
    const { activeVideoId, ...known } = state.read()
    change({
      ytPlaylist: videosIn(payload.playlist) ?? known.ytPlaylist,
      hostUserId: textIn(payload, 'hostUserId') ?? known.hostUserId,
      hostUserName: hostNameIn(payload) ?? known.hostUserName,
      hostUserAvatar: 'hostUserAvatar' in payload ? (textIn(payload, 'hostUserAvatar') ?? null) : known.hostUserAvatar,
      allowEveryoneEdit: flagIn(payload, 'allowEveryoneEdit') ?? known.allowEveryoneEdit,
    })
    const videoId = textIn(payload, 'videoId')
    if (!videoId) return
    const next = playback.at(numberIn(payload, 'currentTime') ?? 0, flagIn(payload, 'isPlaying') ?? true, rateIn(payload))
    if (videoId === activeVideoId) playback.follow(next)
    else show(videoId, next)
  }

  /** Plays or pauses, where the sender is. */
  const toggled = (isPlaying: boolean) => (payload: UnknownRecord, from: From) => {
    if (fromEditor(from)) playback.follow(playback.at(numberIn(payload, 'currentTime') ?? playback.position(), isPlaying))
  }

  const hear: Record<string, (payload: UnknownRecord, from: From) => void> = {
    YOUTUBE_CHANGE_VIDEO(payload, from) {
      const videoId = textIn(payload, 'videoId')
      if (!videoId || !fromEditor(from) || videoId === state.read().activeVideoId) return
      if (!flagIn(payload, 'isNext')) change({ isExpandedVideo: false })
      show(videoId, watch.fromStart())
      if (age.isNew) return question() // whoever has started it is the host
      if (isMeHost()) answer() // two who choose at once each get the other's: what the host has counts
    },
    YOUTUBE_PLAY: toggled(true),
    YOUTUBE_PAUSE: toggled(false),
    YOUTUBE_SEEK(payload, from) {
      const time = numberIn(payload, 'currentTime')
      if (time !== undefined && fromEditor(from)) playback.follow(playback.at(time, flagIn(payload, 'isPlaying')))
    },
    YOUTUBE_TIME_SYNC(payload, from) {
      const time = numberIn(payload, 'currentTime')
      const isAboutThis = (textIn(payload, 'videoId') ?? state.read().activeVideoId) === state.read().activeVideoId
      if (time === undefined || !fromHost(from) || !isAboutThis || playback.sinceOrder() < orderTravels) return
      playback.keepTo(playback.at(time, flagIn(payload, 'isPlaying') ?? true, rateIn(payload)))
    },
    YOUTUBE_RATE_CHANGE(payload, from) {
      const rate = rateIn(payload)
      if (rate && fromEditor(from)) playback.setRate(rate)
    },
    YOUTUBE_UPDATE_PLAYLIST(payload, from) {
      const playlist = videosIn(payload.playlist)
      const known = state.read().ytPlaylist
      if (!playlist || !(fromEditor(from) || isOneLess(playlist, known))) return
      // Who adds a video takes none out: one that is missing then was added by somebody else at the same time.
      const missing = without(playlist, known)
      const isMerged = isMeHost() && missing.length > 0 && without(known, playlist).length > 0
      change({ ytPlaylist: isMerged ? [...playlist, ...missing].slice(-mostVideos) : playlist })
      if (isMerged) timers.answer('playlist', () => watch.share(state.read().ytPlaylist))
    },
    YOUTUBE_CHANGE_HOST(payload) {
      const { hostUserId, hostUserName } = state.read()
      const { t, tell } = watch.world()
      const name = hostNameIn(payload)
      change({
        hostUserId: textIn(payload, 'hostUserId') ?? hostUserId,
        hostUserName: name ?? hostUserName,
        hostUserAvatar: textIn(payload, 'hostUserAvatar') ?? null,
      })
      tell(t('{{name}} sekarang menjadi host Watch Together', { name: name ?? t('Seseorang') }))
    },
    YOUTUBE_TOGGLE_EDIT_PERMISSION(payload, from) {
      const allowEveryoneEdit = flagIn(payload, 'allowEveryoneEdit')
      if (age.isNew) return question() // whoever locks it before there is a video is the host
      if (allowEveryoneEdit === undefined || !fromHost(from)) return
      change({ allowEveryoneEdit })
      watch.refuse(allowEveryoneEdit ? 'Izin edit dibuka untuk semua peserta' : 'Izin edit playlist dikunci hanya untuk host')
    },
    YOUTUBE_SYNC_STATE(payload, from) {
      timers.cancel('answer') // one answer is enough
      const since = numberIn(payload, 'since') ?? age.since
      if (!age.isNew) {
        // Two who have not found each other each began something: what is older stays, and they learn of it.
        if (since > age.since) return respond()
        if (since === age.since && (!fromHost(from) || payload.videoId === state.read().activeVideoId)) return
      }
      Object.assign(age, { isNew: false, since })
      takeState(payload)
      watch.shareUnheard()
    },
    YOUTUBE_QUERY_STATE: respond,
  }

  /** At first, and after every lost connection. */
  function ask(): void {
    questions = 0
    question()
  }

  return {
    hear,
    ask,
    /** Others have come or gone. */
    greet() {
      if (isMeHost()) answer()
    },
  }
}
