export type NotificationSound = 'message' | 'ring'

/** From the first to the second frequency, gliding or with a step, in so many seconds. */
const tones = {
  message: { from: 587.33, to: 880, turn: 0.08, glides: false, length: 0.18 },
  ring: { from: 440, to: 880, turn: 0.25, glides: true, length: 0.3 },
}

/** Answers whether this browser could play it. */
export function playNotificationSound(sound: NotificationSound): boolean {
  const { from, to, turn, glides, length } = tones[sound]
  try {
    const context = new AudioContext()
    const tone = context.createOscillator()
    const volume = context.createGain()
    const now = context.currentTime
    tone.frequency.setValueAtTime(from, now)
    if (glides) tone.frequency.exponentialRampToValueAtTime(to, now + turn)
    else tone.frequency.setValueAtTime(to, now + turn)
    volume.gain.setValueAtTime(0.12, now)
    volume.gain.linearRampToValueAtTime(0, now + length)
    tone.connect(volume).connect(context.destination)
    tone.onended = () => void context.close()
    tone.start()
    tone.stop(now + length)
    return true
  } catch {
    return false
  }
}
