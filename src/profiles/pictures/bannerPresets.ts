/*
 * Lists the preset pictures by category, with each address built from the picture's id. The order
 * matters: PictureSources picks its collage by position.
 */
import type { KnownText } from '@/core/KnownText'

type Preset = { id: string; title: string; url: string }
/**
 * The id is also part of the file name: 'cb1' becomes /art/banner-cb1.svg, so renaming one means
 * renaming the other.
 */
const preset = (id: string, title: string): Preset => ({ id, title, url: `/art/banner-${id}.svg` })

/** Drawn for this place, and served by us. */
export const BANNER_PRESETS: readonly { category: KnownText; items: readonly Preset[] }[] = [
  {
    category: 'Cyberpunk & Sci-Fi',
    items: [preset('cb1', 'Cyber Rain City'), preset('cb2', 'Neon Highway'), preset('cb3', 'Glitch Synthwave')],
  },
  {
    category: 'Anime & Gaming',
    items: [preset('an1', 'Pixel Lofi Room'), preset('an2', 'Sunset Chill Rooftop'), preset('an3', 'Neon Arcade Player')],
  },
  {
    category: 'Memes & Cats',
    items: [preset('mc1', 'Tactical Helmet Cat'), preset('mc2', 'Laser Eyes Vibe'), preset('mc3', 'Coffee Chill Frog')],
  },
]
