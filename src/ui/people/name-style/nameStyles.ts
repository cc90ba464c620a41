/*
 * Holds the fonts, effects and colours a name style can be made of, and loads the style sheet for
 * the faces. A stored style refers to fonts and effects by `id`, so changing one sends the names
 * that use it back to the fallback.
 */
import './nameFonts.css'

const font = (id: string, name: string, faces: string, sample = 'Gg') => ({
  id,
  name,
  fontFamily: `${faces}, "Noto Color Emoji"`,
  sample,
})

/** Where a face isn't installed and doesn't come with the page, the one after it stands in. */
export const NAME_STYLE_FONTS = [
  font('sans', 'Modern Sans', '"Figtree Variable", sans-serif'),
  font('serif', 'Classic Serif', 'Georgia, serif'),
  font('mono', 'Terminal Mono', '"Share Tech Mono", monospace'),
  font('gothic', 'Blackletter Gothic', '"UnifrakturMaguntia", serif'),
  font('pixel', 'Retro 8-Bit', '"Press Start 2P", monospace'),
  font('cursive', 'Elegant Script', '"Dancing Script", cursive'),
  font('bubble', 'Chubby Bubble', '"Fredoka", cursive'),
  font('cyber', 'Cyberpunk', '"Courier New", monospace'),
  font('roman', 'Imperial Roman', '"Cinzel", serif'),
  font('arcade', 'Arcade Pixel', '"VT323", monospace'),
  font('heavy', 'Bold Impact', 'Impact, sans-serif'),
  font('tech', 'Futuristic Tube', '"JetBrains Mono Variable", monospace'),
]

/**
 * Kept out of the list above, whose first entry is the fallback for unknown ids.
 */
export const LIMITED_NAME_STYLE_FONT = font('limited', 'Impact', '"Impact", "Share Tech Mono", sans-serif', 'WOW')

/**
 * `solid` has no drawing function in `displayNameStyle.ts` and so adds nothing; `toon` and `gummy`
 * have one only for cards.
 */
export const NAME_STYLE_EFFECTS = [
  { id: 'solid', label: 'Solid' },
  { id: 'gradient', label: 'Gradient' },
  { id: 'neon', label: 'Neon' },
  { id: 'toon', label: 'Toon' },
  { id: 'pop', label: 'Pop' },
  { id: 'gummy', label: 'Gummy' },
  { id: 'prism', label: 'Prism' },
] as const

export const NAME_STYLE_COLORS = ['#5865F2', '#23a55a', '#00a8fc', '#eb459e', '#f23f43', '#f26522', '#fee75c', '#ffffff'] as const
