/*
 * Plays one of two notification tones and turns a failure into false instead of throwing.
 */
import { playSignal, type Signal } from './playSignal'

export type NotificationSound = 'message' | 'ring'

/**
 * "message" has no glide, so it jumps to 880 hertz after 0.08 seconds; "ring" slides there.
 */
const signals: Record<NotificationSound, Signal> = {
  message: { from: 587.33, to: 880, turn: 0.08, volume: 0.12, length: 0.18 },
  ring: { from: 440, to: 880, turn: 0.25, glide: 'exponential', volume: 0.12, length: 0.3 },
}

/** Answers whether this browser could play it. */
export function playNotificationSound(sound: NotificationSound): boolean {
  try {
    playSignal(signals[sound])
    return true
  } catch {
    return false
  }
}
