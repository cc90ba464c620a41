import type { KnownText } from '@/core/KnownText'

/** The tiles, as the setting names them, and which of the page's themes each one chooses. */
export const baseThemes = [
  { id: 'light', label: 'Light', theme: 'light', ground: '#ffffff' },
  { id: 'dark', label: 'Dark', theme: 'dark', ground: '#111214' },
  { id: 'midnight', label: 'Midnight', theme: 'midnight', ground: '#313338' },
  { id: 'navy', label: 'Darker', theme: 'dark', ground: '#000000' },
  { id: 'system', label: 'Sync', theme: 'system', ground: '#232428' },
] as const satisfies { id: string; label: KnownText; theme: string; ground: string }[]

/** Two tiles choose the same theme: the setting tells which of them was pressed. */
export function tileOf(theme: string, setting: string): string {
  const tiles = baseThemes.filter((tile) => tile.theme === theme)
  return (tiles.find(({ id }) => id === setting) ?? tiles[0])?.id ?? ''
}
