import type { Sound } from '@/core/records'
import { playTone, soundEffects, type Tone } from '@/core/soundEffects'

const sound = (id: string, name: string, emoji: string): Sound => ({ id, name, emoji, url: '', soundType: 'default', volume: 1 })

/** Every colony has them. */
export const builtInSounds: Sound[] = [
  sound('def_airhorn', 'Airhorn', '🎺'),
  sound('def_quack', 'Quack', '🦆'),
  sound('def_tada', 'Tada 🎉', '🎉'),
  sound('def_bonk', 'Bonk', '💥'),
  sound('def_ding', 'Bell Ding', '🔔'),
]

const unknown: Tone = { wave: 'square', notes: [440], volume: 0.2, length: 0.3 }
const glow = 600

/** Plays a sound on this device. `onEnd` is called once, also when it can't be played. */
export function playSound({ id, url, volume }: Sound, onEnd: () => void): void {
  if (url) {
    const player = new Audio(url)
    player.volume = Math.min(1, Math.max(0, volume))
    player.onended = onEnd
    player.play().catch(onEnd)
    return
  }
  playTone(Object.entries(soundEffects).find(([name]) => id.includes(name))?.[1] ?? unknown)
  setTimeout(onEnd, glow)
}
