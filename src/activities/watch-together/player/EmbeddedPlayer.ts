/** What the video site's script offers of a player, as far as it is used here. */
export type EmbeddedPlayer = {
  playVideo(): unknown
  pauseVideo(): void
  mute(): void
  unMute(): void
  /**
   * With `allowSeekAhead` the player may fetch a part of the video that it has not loaded yet.
   */
  seekTo(seconds: number, allowSeekAhead: boolean): void
  loadVideoById(video: { videoId: string; startSeconds: number }): void
  /**
   * Callers have to expect undefined, here and from `getDuration`.
   */
  getCurrentTime(): number | undefined
  getDuration(): number | undefined
  getPlayerState(): number
  getVideoData(): { video_id?: string } | undefined
  setPlaybackRate(rate: number): void
  loadModule(name: string): void
  unloadModule(name: string): void
  setOption(module: string, option: string, value: unknown): void
  destroy(): void
}

/**
 * What `getPlayerState` answers is compared with these. `ended` is 0 and thus falsy, so use `===`
 * and no test for truth.
 */
export const playerStates = { unstarted: -1, ended: 0, playing: 1, paused: 2, buffering: 3, cued: 5 } as const

type PlayerOptions = {
  width: string
  height: string
  videoId: string
  playerVars: Record<string, string | number>
  /**
   * Typed without arguments: a handler asks the player itself for its state.
   */
  events: { onReady(): void; onStateChange(): void; onError(): void }
}

export type PlayerInterface = { Player: new (target: HTMLElement, options: PlayerOptions) => EmbeddedPlayer }
