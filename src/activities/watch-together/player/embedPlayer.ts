import { type EmbeddedPlayer, type PlayerInterface, playerStates } from './EmbeddedPlayer'

type Start = { videoId: string; time: number }
type Events = { onReady(): void; onStateChange(): void; onError(): void }

/** The video site's player in the page. One that is not ready, or already gone, must not take the pane along. */
export function embedPlayer({ Player }: PlayerInterface, box: HTMLElement, { videoId, time }: Start, events: Events) {
  // The player replaces its target by a frame, so React must not own that element.
  const target = document.createElement('div')
  target.id = 'yt-watch-together-player-frame'
  box.append(target)

  const player: EmbeddedPlayer = new Player(target, {
    width: '100%',
    height: '100%',
    videoId,
    playerVars: {
      autoplay: 1,
      controls: 1,
      rel: 0,
      enablejsapi: 1,
      playsinline: 1,
      start: Math.floor(time),
      origin: window.location.origin,
    },
    events,
  })

  function ask<T>(read: (player: EmbeddedPlayer) => T | undefined, otherwise: T): T {
    try {
      return read(player) ?? otherwise
    } catch {
      return otherwise
    }
  }
  const order = (act: (player: EmbeddedPlayer) => unknown) => void ask(act, undefined)

  return {
    order,
    position: (): number => ask((it) => it.getCurrentTime(), 0) || 0,
    duration: (): number => ask((it) => it.getDuration(), 0) || 0,
    state: (): number => ask((it) => it.getPlayerState(), playerStates.unstarted),
    /** Empty while it doesn't say. */
    videoId: (): string => ask((it) => it.getVideoData()?.video_id, ''),
    destroy() {
      order((it) => it.destroy())
      box.replaceChildren()
    },
  }
}
