/*
 * Pairs the id of each app icon with a name, and finds an option by its id.
 */
import { retiredAppIcon } from '@/core/appIconChoice'

export type AppIconOption = { id: string; name: string }

const defaultOption: AppIconOption = { id: 'default', name: 'Default Quorvane' }

/**
 * Each id here but `default` is also a key in `appIconStyles`: a new icon needs an entry in both,
 * and the test that counts 23 drawings has to follow.
 */
export const appIconOptions: readonly AppIconOption[] = [
  defaultOption,
  { id: 'classic', name: 'Classic Cyan' },
  { id: retiredAppIcon, name: 'Solid Indigo' },
  { id: 'monochrome', name: 'Clean Minimalist' },
  { id: 'stealth', name: 'Stealth Obsidian' },
  { id: 'crt', name: 'CRT Retro Glitch' },
  { id: 'manga', name: 'Manga Speed Lines' },
  { id: 'camo', name: 'Tactical Camo' },
  { id: 'sakura', name: 'Sakura Blossom' },
  { id: 'sunset_palms', name: 'Sunset Palms' },
  { id: 'synthwave', name: '80s Synthwave' },
  { id: 'cyberpunk', name: 'Hazard Stripes' },
  { id: 'galaxy', name: 'Galaxy Nebula' },
  { id: 'holo', name: 'Holographic Chrome' },
  { id: 'gamer', name: 'Neon Gamer Headset' },
  { id: 'matrix', name: 'Matrix Digital Rain' },
  { id: 'magma', name: 'Molten Magma' },
  { id: 'swirl', name: 'Psychedelic Swirl' },
  { id: 'pride', name: 'Rainbow Pride' },
  { id: 'cotton_candy', name: 'Cotton Candy Dream' },
  { id: 'pirate', name: 'Pirate Deck' },
  { id: 'gold', name: 'Gold Prestige 👑' },
  { id: 'demon', name: 'Crimson Demon 👑' },
]

/**
 * Ids are compared to the letter, so `Gold` is not `gold` and gives the default option. The answer
 * is never undefined.
 */
export const getAppIconOption = (id: string): AppIconOption => appIconOptions.find((option) => option.id === id) ?? defaultOption
