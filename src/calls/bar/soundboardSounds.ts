/*
 * Lists what the soundboard offers, in the order in which the buttons appear.
 */
import type { KnownText } from '@/core/KnownText'

type SoundboardSound = { id: string; name: KnownText; emoji: string; desc: KnownText }

/**
 * `playSoundboardSound` finds the sound by `id`: `applause` has a branch of its own, and an id
 * without a tone sounds like the chime.
 */
export const soundboardSounds: SoundboardSound[] = [
  { id: 'airhorn', name: 'Airhorn', emoji: '📢', desc: 'Hype horn' },
  { id: 'quack', name: 'Bebek Quack', emoji: '🦆', desc: 'Konyol' },
  { id: 'tada', name: 'Ta-da!', emoji: '🎉', desc: 'Perayaan' },
  { id: 'bonk', name: 'Bonk', emoji: '🔨', desc: 'Pukulan kartun' },
  { id: 'applause', name: 'Tepuk Tangan', emoji: '👏', desc: 'Sorak tepuk' },
  { id: 'cricket', name: 'Jangkrik', emoji: '🦗', desc: 'Hening' },
  { id: 'chime', name: 'Denting', emoji: '🔔', desc: 'Notifikasi' },
]
