import { type PlayerInterface, playerStates } from './EmbeddedPlayer'
import { embedPlayer } from './embedPlayer'
import { correction, lateness } from './keepInStep'
import { now, type Timeline, timelineAt, timeOn } from './Timeline'

/** What a person does in the player's own controls, and what happens to the video. */
export type PlayerEvents = {
  mayControl(): boolean
  onToggle(isPlaying: boolean, time: number): void
  onSeek(time: number): void
  onEnded(): void
  /** The browser wants a press before it plays with sound. */
  onBlocked(isBlocked: boolean): void
  onError(): void
}

const tickEvery = 100
const loadingWindow = 3500
const actionWindow = 1500
const settledAfter = 300
const blockedAfter = 1200
const longestBlink = 150 // a seek may pause for a moment
const smallestJump = 0.8
const seekTakes = 700
/** After any of them a browser lets a page make sounds. */
const gestures = ['click', 'keydown', 'touchend'] as const
const closeEnough = 0.25
/** Of something live the player gives as length how long it has run, which grows: its end is never near. */
const liveGrowsWithin = 3000
/** A player that should play but stays in one of these may be kept from it by the browser. */
const heldBack = new Set<number>([playerStates.unstarted, playerStates.paused, playerStates.cued])

type Moment = { clock: number; state: number; time: number; duration: number }

export type SharedPlayer = ReturnType<typeof createSharedPlayer>

/**
 * One player for all videos of a pane. It is told where the video should be, brings itself there and stays there, and tells
 * what the person does with it. While it settles after an order, nothing that it does counts as the person's.
 */
export function createSharedPlayer(
  api: PlayerInterface,
  box: HTMLElement,
  first: { videoId: string; line: Timeline },
  events: PlayerEvents,
) {
  let { videoId, line } = first
  let isReady = false
  let settlesUntil = now() + loadingWindow
  let blockedFrom = now() + blockedAfter
  let isMutedHere = false
  let isAside = false // this person's copy goes its own way
  let oddSince: number | null = null
  let last = { time: 0, clock: now() }
  let hasEnded = false
  let length = { duration: 0, since: now() }
  /** Until then a jump is an order's doing, not the person's. */
  let jumpsCountFrom = Number.POSITIVE_INFINITY
  let lastSeek = 0
  let lead = 0 // how late the player is after a seek
  let isMeasuring = false
  let rate = 1

  const player = embedPlayer(
    api,
    box,
    { videoId, time: timeOn(line) ?? line.time },
    {
      onReady() {
        isReady = true
        if (videoId !== first.videoId) return load() // somebody has chosen another one meanwhile
        follow(line)
        settle(loadingWindow)
      },
      onStateChange: () => tick(),
      onError: () => events.onError(),
    },
  )

  function settle(window: number): void {
    settlesUntil = now() + window
    oddSince = null
    isAside = false
  }

  function seek(time: number): void {
    lastSeek = now()
    last = { time, clock: lastSeek }
    jumpsCountFrom = lastSeek + seekTakes
    player.order((it) => it.seekTo(Math.max(0, time), true))
  }

  function play(): void {
    blockedFrom = now() + blockedAfter
    const refused = () => playMuted()
    player.order((it) => Promise.resolve(it.playVideo()).catch(refused))
  }

  function load(): void {
    player.order((it) => it.loadVideoById({ videoId, startSeconds: timeOn(line) ?? line.time }))
    rate = 1 // as every video begins; keeping in step makes it the others'
    play()
    // One that is to stand still plays first, and however late it does: that is not the person's doing.
    settle(line.isPlaying ? loadingWindow : Number.POSITIVE_INFINITY)
  }

  function playMuted(): void {
    isMutedHere = true
    events.onBlocked(true)
    for (const name of gestures) window.addEventListener(name, unlock, { once: true })
    player.order((it) => it.mute())
    player.order((it) => it.playVideo())
  }

  function setRate(next: number): void {
    if (next === rate) return
    rate = next
    player.order((it) => it.setPlaybackRate(next))
  }

  function unlock(): void {
    for (const name of gestures) window.removeEventListener(name, unlock)
    if (!isMutedHere) return
    isMutedHere = false
    player.order((it) => it.unMute())
    events.onBlocked(false)
    if (line.isPlaying) follow(line)
  }

  /** Somebody has decided where the video should be: go there at once. */
  function follow(next: Timeline): void {
    line = next
    if (!isReady) return
    settle(actionWindow)
    setRate(line.rate)
    const wanted = timeOn(line)
    if (line.isPlaying) {
      if (wanted !== undefined && Math.abs(wanted - player.position()) > closeEnough) {
        seek(wanted + lead)
        isMeasuring = true
      }
      play()
    } else {
      player.order((it) => it.pauseVideo())
      if (wanted !== undefined && Math.abs(wanted - player.position()) > 0.05) seek(wanted)
    }
  }

  function stayInStep(time: number): void {
    const wanted = timeOn(line)
    if (wanted === undefined || !line.isPlaying) return
    const drift = wanted - time
    if (isMeasuring) lead = lateness(lead, drift)
    isMeasuring = false
    const next = correction(drift, { rate, usualRate: line.rate, sinceSeek: now() - lastSeek })
    if (next === 'seek') {
      settle(actionWindow)
      seek(wanted + lead)
      isMeasuring = true
    } else setRate(next)
  }

  /** Whether the video is elsewhere than playing alone would have taken it. */
  function hasJumped({ time, clock, duration }: Moment): boolean {
    const played = Math.max(0, (clock - last.clock) / 1000) * rate
    const isElsewhere = time - last.time - played > smallestJump || last.time - time > smallestJump
    return isElsewhere && last.time > 0 && duration > 0
  }

  function notePlaying({ time, clock, duration }: Moment): void {
    events.onBlocked(false)
    if (duration - time > 2) hasEnded = false
    jumpsCountFrom = Math.min(jumpsCountFrom, clock + settledAfter)
  }

  /** On its way to where an order has sent it. */
  function waitForOrder({ state, clock }: Moment): void {
    const isPlaying = state === playerStates.playing
    const isThere = line.isPlaying ? isPlaying : state === playerStates.paused
    if (isThere) settlesUntil = Math.min(settlesUntil, clock + settledAfter)
    if (isPlaying && !line.isPlaying) player.order((it) => it.pauseVideo())
    if (line.isPlaying && heldBack.has(state) && clock > blockedFrom && !isMutedHere) playMuted()
  }

  /** The person has played or paused it: for everybody, or for themselves alone. */
  function noteToggle({ time, state, clock }: Moment): void {
    const isPlaying = state === playerStates.playing
    const isOdd = line.isPlaying ? state === playerStates.paused : isPlaying
    if (!isOdd) {
      oddSince = null
      isAside = false
    } else if (!isAside) {
      oddSince ??= clock
      if (clock - oddSince < longestBlink) return
      oddSince = null
      isAside = !events.mayControl()
      if (isAside) return
      line = timelineAt(time, isPlaying, line.rate)
      events.onToggle(isPlaying, time)
    }
  }

  /** Until then the player tells of the video before. */
  const isLoaded = (): boolean => isReady && (player.videoId() || videoId) === videoId

  function tick() {
    if (!isLoaded()) return
    const moment: Moment = { clock: now(), state: player.state(), time: player.position(), duration: player.duration() }
    const { clock, state, time, duration } = moment
    const isJump = hasJumped(moment)
    last = { time, clock }
    if (duration !== length.duration) length = { duration, since: clock }

    if (state === playerStates.playing) notePlaying(moment)
    if (isJump && clock > jumpsCountFrom && document.visibilityState === 'visible') {
      if (events.mayControl()) line = timelineAt(time, line.isPlaying, line.rate)
      return events.onSeek(time)
    }
    if (clock < settlesUntil) return waitForOrder(moment)

    const isAtEnd = state === playerStates.ended || (time >= duration - 0.5 && clock - length.since > liveGrowsWithin)
    if (!hasEnded && duration > 2 && time > 0 && isAtEnd) {
      hasEnded = true
      return events.onEnded()
    }
    if (hasEnded) return
    noteToggle(moment)
    if (state === playerStates.playing && !isAside) stayInStep(time)
  }
  const timer = setInterval(tick, tickEvery)

  return {
    follow,
    /** Where the host is: no order, only the mark to keep to. */
    keepTo(next: Timeline) {
      const isElsewhere = !next.isPlaying && Math.abs(next.time - line.time) > closeEnough
      if (next.isPlaying === line.isPlaying && !isElsewhere) line = next
      else follow(next)
    },
    show(nextId: string, next: Timeline) {
      videoId = nextId
      line = next
      hasEnded = false
      isMeasuring = false
      last = { time: 0, clock: now() }
      jumpsCountFrom = Number.POSITIVE_INFINITY
      if (isReady) load()
    },
    /** Where the player is, and whether it is where it should be. Nothing while the video still loads. */
    read() {
      if (!isLoaded()) return
      const time = player.position()
      const wanted = timeOn(line)
      const isPlaying = player.state() === playerStates.playing
      const isInStep = now() > settlesUntil && !isAside && (wanted === undefined || Math.abs(wanted - time) < closeEnough)
      return { time, duration: player.duration(), isPlaying, isInStep }
    },
    line: () => line,
    unlock,
    order: player.order,
    destroy() {
      clearInterval(timer)
      for (const name of gestures) window.removeEventListener(name, unlock)
      player.destroy()
    },
  }
}
