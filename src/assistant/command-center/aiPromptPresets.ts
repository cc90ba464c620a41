/*
 * Holds the presets of the start screen as plain data, with the icon for those that have none.
 * StartScreen maps over the list in the order given here, and PromptPresetCard draws each entry.
 */
import { Calculator, Gamepad2, type LucideIcon, Palette, Video } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { Hue } from '../TintedIcon'

export type PromptPreset = {
  /**
   * Serves as the React key of the card, so it must be unique in the list.
   */
  id: string
  title: KnownText
  category?: KnownText
  description: KnownText
  /**
   * Indonesian and typed as a plain string, unlike the KnownText fields, which are translated when
   * shown.
   */
  prompt: string
  icon?: LucideIcon
  hue?: Hue
}

export const defaultPresetIcon = Calculator

/**
 * A new entry needs no other change to appear as a card, but its title should make sense as a
 * prompt too, since it is sent in other languages.
 */
export const aiPromptPresets: PromptPreset[] = [
  {
    id: 'calculator',
    title: 'Buat Kalkulator',
    category: 'Artifact',
    description: 'Menghasilkan aplikasi kalkulator web interaktif di panel Artifacts.',
    prompt: 'Buatkan aplikasi kalkulator web interaktif lengkap dengan riwayat perhitungan',
    hue: 'blue',
  },
  {
    id: 'mini-game',
    title: 'Buat Mini Game',
    category: 'Artifact',
    description: 'Membuat game arcade canvas retro yang bisa langsung dimainkan.',
    prompt: 'Buatkan mini game arcade retro di canvas HTML5 yang bisa langsung dimainkan',
    icon: Gamepad2,
    hue: 'amber',
  },
  {
    id: 'whiteboard',
    title: 'Buka Velbrook Whiteboard',
    category: 'Aplikasi',
    description: 'Membuka kanvas untuk diagram & sketsa.',
    prompt: 'Buka Velbrook Whiteboard',
    icon: Palette,
    hue: 'green',
  },
  {
    id: 'watch-together',
    title: 'YouTube Watch Together',
    category: 'Aktivitas',
    description: 'Menonton video YouTube.',
    prompt: 'Buka YouTube Watch Together',
    icon: Video,
    hue: 'rose',
  },
]
