/*
 * Simulates the video site's player inside the page and lets a test read and work it from outside.
 * `servePlayer` answers the request for the player's script with the source of `playerScript`, and
 * the newest player puts itself on `window` as `testPlayer`. The readers and controls at the end
 * go through that object. Nothing ticks: a position is worked out from the last known time, the
 * clock at that moment and the speed, so these have to be renewed together whenever the state or
 * the speed changes.
 */
import type { Page } from '@playwright/test'

type Player = { position(): number; speed(): number; state(): number; press(action: 'play' | 'pause'): void; drag(time: number): void }
/** `live`: videos that are on the air, which stand at their end and grow. */
type Options = { delay: number; lengths: Record<string, number>; live: string[] }

/** Stands in for the video site's player. It keeps time, loads for a while, and tells what it does, as the real one does. */
function playerScript({ delay, lengths, live }: Options): void {
  const wait = (time: number, act: () => void) => setTimeout(act, time)

  class FakePlayer implements Player {
    private id: string
    private time: number
    private clock = performance.now()
    private rate = 1
    private now = -1
    private loading = 0
    private frame = document.createElement('iframe')

    constructor(
      target: HTMLElement,
      private options: { videoId: string; playerVars: { start?: number }; events: { onReady(): void; onStateChange(event: object): void } },
    ) {
      this.id = options.videoId
      this.time = options.playerVars.start ?? 0
      this.frame.title = 'player'
      this.frame.srcdoc = '<body style="background:#234">'
      target.replaceWith(this.frame)
      wait(delay, () => options.events.onReady())
      Object.assign(window, { testPlayer: this })
    }

    private become(state: number): void {
      // The position has to be taken before the state and the clock change, as it is reckoned from
      // both. At 10 seconds, 3 seconds later and at double speed, it gives 16.
      this.time = this.position()
      this.clock = performance.now()
      if (state === this.now) return
      this.now = state
      this.options.events.onStateChange({ data: state })
    }
    private load(time: number, pause: number, next: number): void {
      this.become(3)
      this.time = time
      this.clock = performance.now()
      // Each load takes a number, and its timer acts only if no later load or pause has raised the
      // count. Otherwise an overtaken load would still start the video.
      const load = ++this.loading
      wait(pause, () => load === this.loading && this.become(next))
    }
    private start = performance.now()
    private length = () => (live.includes(this.id) ? 5000 + (performance.now() - this.start) / 1000 : (lengths[this.id] ?? 600))

    position(): number {
      const run = this.now === 1 ? ((performance.now() - this.clock) / 1000) * this.rate : 0
      return Math.min(this.length(), this.time + run)
    }
    speed = () => this.rate
    state = () => this.now
    press = (action: 'play' | 'pause') => (action === 'play' ? this.playVideo() : this.pauseVideo())
    drag = (time: number) => this.seekTo(time)

    playVideo(): void {
      // A load under way isn't started again. Going on after a pause takes 40 milliseconds instead
      // of the full delay.
      if (this.now !== 1 && this.now !== 3) this.load(this.position(), this.now === 2 ? 40 : delay, 1)
    }
    pauseVideo(): void {
      this.loading += 1
      this.become(2)
    }
    seekTo(time: number): void {
      // A jump takes a third of the delay, 300 milliseconds for 900, and a paused video stays
      // paused after it.
      this.load(time, delay / 3, this.now === 2 ? 2 : 1)
    }
    loadVideoById({ videoId, startSeconds }: { videoId: string; startSeconds: number }): void {
      wait(100, () => {
        this.id = videoId
        this.rate = 1
        this.load(startSeconds, delay, 1)
      })
    }
    getCurrentTime = () => this.position()
    getDuration = () => this.length()
    /**
     * The end is found only by asking: no event is sent for it, and a live video never reports it.
     */
    getPlayerState = () => (this.position() >= this.length() && !live.includes(this.id) ? 0 : this.now)
    getVideoData = () => ({ video_id: this.id })
    setPlaybackRate(rate: number): void {
      // The time so far is settled at the old speed first. Otherwise 10 seconds played at 1x would
      // turn into 20 on a change to 2x.
      this.time = this.position()
      this.clock = performance.now()
      this.rate = rate
    }
    mute(): void {}
    unMute(): void {}
    destroy(): void {
      this.frame.remove()
    }
  }
  Object.assign(window, { YT: { Player: FakePlayer } })
}

/** Serves the player at the site's own address. `delay`: how long it takes to load, in milliseconds. */
export async function servePlayer(page: Page, options: Partial<Options> = {}): Promise<void> {
  // The function travels as source text, so it can't use anything else from this module, and its
  // options go along as JSON.
  const body = `(${playerScript})(${JSON.stringify({ delay: 400, lengths: {}, live: [], ...options })})`
  await page.route('**/iframe_api', (route) => route.fulfill({ contentType: 'text/javascript', body }))
  await page.route(/noembed|piped|ytimg/, (route) => route.abort())
}

/** Where somebody's video is, and when that was; null while there is none. */
const read = (page: Page) =>
  page.evaluate(() => {
    const { testPlayer } = window as unknown as { testPlayer?: Player & { getVideoData(): { video_id: string } } }
    if (!testPlayer) return null
    const { video_id: videoId } = testPlayer.getVideoData()
    return { videoId, time: testPlayer.position(), rate: testPlayer.speed(), isPlaying: testPlayer.state() === 1, clock: Date.now() }
  })

/** How many seconds two people are apart; infinite while they don't watch the same. */
export async function distance(one: Page, other: Page): Promise<number> {
  const [a, b] = await Promise.all([read(one), read(other)])
  if (!a || !b || a.videoId !== b.videoId || a.isPlaying !== b.isPlaying) return Number.POSITIVE_INFINITY
  // Allows for the two readings not being taken at once. With 50 read a quarter of a second before
  // 50.5, the distance is 0.25.
  const between = a.isPlaying ? (b.clock - a.clock) / 1000 : 0
  return Math.abs(a.time + between - b.time)
}

/** The video that somebody sees, and how fast it plays. */
export const seen = async (page: Page): Promise<string> => {
  // Without a player this gives a text that matches no expected value, so polling goes on.
  const { videoId, rate } = (await read(page)) ?? {}
  return `${videoId} ${rate}x`
}

export const timeOf = async (page: Page): Promise<number> => (await read(page))?.time ?? -1

/** Uses the player's own controls. */
export const press = (page: Page, action: 'play' | 'pause') =>
  page.evaluate((action) => (window as unknown as { testPlayer: Player }).testPlayer.press(action), action)
/**
 * Fails while there is no player, so a test has to wait for one first.
 */
export const drag = (page: Page, time: number) =>
  page.evaluate((time) => (window as unknown as { testPlayer: Player }).testPlayer.drag(time), time)
