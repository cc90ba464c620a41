/*
 * Two tables of looks for the card, each an id with a label, and for frames the classes that draw
 * the ring.
 */
import type { KnownText } from '@/core/KnownText'

type Look = { id: string; label: KnownText }

/**
 * The ring classes are written out whole because Tailwind finds classes by scanning source text.
 * 'none' has no ring, so a reader must allow for undefined.
 */
export const PROFILE_FRAMES: readonly (Look & { ring?: string })[] = [
  { id: 'none', label: 'Tanpa Frame' },
  { id: 'teal_ring', label: 'Teal Ring', ring: 'ring-4 ring-sidebar-primary ring-offset-2 ring-offset-card' },
  { id: 'gold_bee', label: 'Gold Bee', ring: 'ring-4 ring-amber-400 ring-offset-2 ring-offset-card' },
  { id: 'cyber_matrix', label: 'Cyber Matrix', ring: 'ring-4 ring-cyan-400 ring-offset-2 ring-offset-card animate-pulse' },
  { id: 'sakura_blossom', label: 'Sakura Blossom', ring: 'ring-4 ring-pink-400 ring-offset-2 ring-offset-card' },
  { id: 'dark_void', label: 'Dark Void', ring: 'ring-4 ring-violet-600 ring-offset-2 ring-offset-card' },
]

export const PROFILE_EFFECTS: readonly Look[] = [
  { id: 'none', label: 'Tanpa Efek' },
  { id: 'teal_sparkles', label: 'Teal Sparkles ✨' },
  { id: 'fireflies', label: 'Fireflies 🌟' },
  { id: 'aurora_glow', label: 'Aurora Glow 🌌' },
]
