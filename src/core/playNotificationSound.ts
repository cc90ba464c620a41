import { playTone, type Tone } from './playTone'

export type NotificationSound = 'message' | 'ring'

const tones: Record<NotificationSound, Tone> = {
  message: { from: 587.33, to: 880, turn: 0.08, volume: 0.12, length: 0.18 },
  ring: { from: 440, to: 880, turn: 0.25, glide: 'exponential', volume: 0.12, length: 0.3 },
}

/** Answers whether this browser could play it. */
export function playNotificationSound(sound: NotificationSound): boolean {
  try {
    playTone(tones[sound])
    return true
  } catch {
    return false
  }
}
