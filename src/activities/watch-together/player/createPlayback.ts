import { createSharedPlayer, type PlayerEvents, type SharedPlayer } from './createSharedPlayer'
import { loadPlayerInterface } from './loadPlayerInterface'
import { now, type Timeline, timelineAt, timeOn } from './Timeline'

type PlaybackEvents = PlayerEvents & { onLoading(hasFailed: boolean): void }

/** The video and its timeline, from before there is a player until after it has gone. */
export function createPlayback(first: { videoId: string | null; line: Timeline }, events: PlaybackEvents) {
  let { videoId, line } = first
  let player: SharedPlayer | null = null
  let box: HTMLElement | null = null
  let isLoading = false
  let orderedAt = Number.NEGATIVE_INFINITY

  /** Somebody has decided where the video should be. */
  function order(next: Timeline): void {
    line = next
    orderedAt = now()
  }
  const at = (time: number, isPlaying = line.isPlaying, rate = line.rate): Timeline => timelineAt(time, isPlaying, rate)
  /** Without a player that could tell, it is where the timeline says. */
  const read = () => player?.read() ?? { time: timeOn(line) ?? line.time, duration: 0, isPlaying: false, isInStep: false }
  const position = (): number => read().time
  /** Everybody goes there at once. */
  function follow(next: Timeline): void {
    order(next)
    player?.follow(next)
  }

  async function load(): Promise<void> {
    if (player || isLoading || !box || !videoId) return
    isLoading = true
    events.onLoading(false)
    try {
      const api = await loadPlayerInterface()
      if (box && videoId) player = createSharedPlayer(api, box, { videoId, line }, ownEvents)
    } catch {
      events.onLoading(true)
    }
    isLoading = false
  }

  /** What the person does in the player moves the timeline for everybody who is told of it. */
  const ownEvents: PlayerEvents = {
    ...events,
    onToggle(isPlaying, time) {
      order(at(time, isPlaying))
      events.onToggle(isPlaying, time)
    },
    onSeek(time) {
      if (events.mayControl()) order(at(time))
      events.onSeek(time)
    },
  }

  return {
    line: () => line,
    /** The timeline on which it is there now, all else as it was. */
    at,
    position,
    /** How long ago anybody has played, paused or moved it. */
    sinceOrder: (): number => now() - orderedAt,
    read,
    follow,
    setRate: (rate: number) => follow(at(position(), undefined, rate)),
    /** Where it is elsewhere: no order, only the mark to keep to. */
    keepTo(next: Timeline) {
      line = next
      player?.keepTo(next)
    },
    show(nextId: string, next: Timeline) {
      videoId = nextId
      order(next)
      if (player) player.show(nextId, next)
      else void load()
    },
    /** The player's place in the page; answers how to leave it. */
    enter(place: HTMLElement | null) {
      box = place
      void load()
      return () => {
        player?.destroy()
        player = null
        box = null
      }
    },
    load,
    unlock: () => player?.unlock(),
    order: (...[act]: Parameters<SharedPlayer['order']>) => player?.order(act),
  }
}
