/** Where the video should be. Everybody holds the same one, and each player is kept on it. */
export type Timeline = {
  /** Seconds into the video. */
  time: number
  /** The clock when it was there. Null: it begins whenever the player does. */
  at: number | null
  isPlaying: boolean
  /** Of playing: 1 is as it was filmed. */
  rate: number
}

export const now = (): number => performance.now()

export const timelineAt = (time: number, isPlaying = true, rate = 1): Timeline => ({ time, at: now(), isPlaying, rate })

/** Undefined while nobody can say. */
export function timeOn({ time, at, isPlaying, rate }: Timeline, clock = now()): number | undefined {
  if (!isPlaying) return time
  return at === null ? undefined : time + ((clock - at) / 1000) * rate
}
