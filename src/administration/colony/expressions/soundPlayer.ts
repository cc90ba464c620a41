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

/** Tries it silently. Only what the browser doesn't know counts as unplayable: it may have other reasons not to begin. */
export async function canPlay(file: File): Promise<boolean> {
  const address = URL.createObjectURL(file)
  const player = new Audio(address)
  player.muted = true
  try {
    await player.play()
    return true
  } catch (problem) {
    return !(problem instanceof DOMException && problem.name === 'NotSupportedError')
  } finally {
    player.pause()
    URL.revokeObjectURL(address)
  }
}
