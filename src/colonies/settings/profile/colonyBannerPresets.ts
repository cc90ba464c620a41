/*
 * Holds the banners a colony can choose from and finds the one that belongs to a stored colour. A
 * colony stores only the colour text, so that text is what identifies a preset.
 */
import type { KnownText } from '@/core/KnownText'

type BannerPreset = { id: string; name: KnownText; color: string }

/**
 * The tuple type demands exactly three shades. 'dark' becomes `from-[#111214] via-[#1a1b1e]
 * to-[#2b2d31]`. bannerOf compares this text exactly, so after a change of shade or format,
 * colonies with the old text fall back to the default.
 */
const preset = (id: string, name: KnownText, ...[first, second, third]: [string, string, string]): BannerPreset => ({
  id,
  name,
  color: `from-[${first}] via-[${second}] to-[${third}]`,
})

const defaultBanner = preset('dark', 'Dark Noir', '#111214', '#1a1b1e', '#2b2d31')

export const colonyBannerPresets: BannerPreset[] = [
  defaultBanner,
  preset('pink', 'Electric Pink', '#f43f5e', '#e11d48', '#be123c'),
  preset('red', 'Crimson Ember', '#ef4444', '#dc2626', '#b91c1c'),
  preset('orange', 'Sunset Orange', '#f97316', '#ea580c', '#c2410c'),
  preset('yellow', 'Warm Gold', '#eab308', '#ca8a04', '#a16207'),
  preset('purple', 'Mystic Purple', '#a855f7', '#9333ea', '#7e22ce'),
  preset('blue', 'Ocean Sky', '#0ea5e9', '#0284c7', '#0369a1'),
  preset('teal', 'Turquoise Mint', '#14b8a6', '#0d9488', '#0f766e'),
  preset('green', 'Olive Forest', '#84cc16', '#65a30d', '#4d7c0f'),
  preset('gray', 'Monochrome Steel', '#64748b', '#475569', '#334155'),
]

/** The banner that stands for a colony's colour. New colonies have one that is none of them. */
export const bannerOf = (color?: string): BannerPreset => colonyBannerPresets.find((banner) => banner.color === color) ?? defaultBanner
