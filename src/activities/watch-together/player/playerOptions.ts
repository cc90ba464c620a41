/*
 * Choices of speed and captions, each a label to show with its value.
 */
import type { KnownText } from '@/core/KnownText'

/**
 * A speed like `1.25x` fits by its pattern; other labels must be known texts.
 */
type Option<V> = { label: KnownText | `${number}x`; value: V }

/**
 * Both ends match the limits within which `correction` keeps its rates.
 */
export const playbackSpeedOptions: Option<number>[] = [
  { label: '0.25x', value: 0.25 },
  { label: '0.5x', value: 0.5 },
  { label: '0.75x', value: 0.75 },
  { label: 'Normal (1x)', value: 1 },
  { label: '1.25x', value: 1.25 },
  { label: '1.5x', value: 1.5 },
  { label: '1.75x', value: 1.75 },
  { label: '2x', value: 2 },
]

/** Languages, or none. */
export const captionOptions: Option<string>[] = [
  { label: 'Tidak aktif', value: 'off' },
  { label: 'Bahasa Indonesia', value: 'id' },
  { label: 'English', value: 'en' },
]
