/*
 * Offers the video backgrounds as a grid of tiles. A fixed table describes them, each render turns
 * it into options with translated titles and small drawn previews, and ChoiceTiles reports the id
 * that was picked. Nothing is stored here: the chosen id comes in from the parent and goes back
 * out through onChoose.
 */
import { Ban, ImagePlus, type LucideIcon, Play, UserRound } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { ChoiceTiles } from '@/ui/settings-shell/ChoiceTiles'
import { Tag } from '@/ui/Tag'
import { useTranslation } from './texts'

/**
 * The two flags are either true or left out, and here they only add a play mark or a NEW tag to
 * the preview.
 */
type Background = { id: string; label: KnownText; look: string; icon?: LucideIcon; isVideo?: true; isNew?: true }

/**
 * The ids are what the parent receives and passes back as chosen, so renaming one would leave an
 * already stored choice without a matching tile. The gradient classes are written out in full
 * because Tailwind finds class names by scanning the source, and names put together at run time
 * would get no styles. The order here is the order of the options.
 */
const backgrounds: Background[] = [
  { id: 'none', label: 'None', icon: Ban, look: 'from-zinc-900 to-zinc-900' },
  { id: 'blur', label: 'Blur', icon: UserRound, look: 'from-zinc-500 to-zinc-700' },
  { id: 'custom', label: 'Custom', icon: ImagePlus, look: 'from-purple-600 to-indigo-700' },
  { id: 'lilac-nebula', label: 'Lilac Planet', isVideo: true, look: 'from-violet-400 via-purple-500 to-indigo-800' },
  { id: 'cosmic-world', label: 'Cosmic World', isVideo: true, isNew: true, look: 'from-indigo-700 via-purple-500 to-pink-400' },
  { id: 'hacker-terminal', label: 'Hacker Grid', isVideo: true, look: 'from-emerald-400 via-green-700 to-teal-950' },
  { id: 'lofi-room', label: 'Lofi Room', isVideo: true, look: 'from-blue-400 via-indigo-600 to-slate-800' },
  { id: 'neon-cityscape', label: 'Neon Skyline', isVideo: true, look: 'from-purple-700 via-fuchsia-500 to-indigo-700' },
  { id: 'sunny-cafe', label: 'Sunny Cafe', look: 'from-amber-300 via-orange-400 to-yellow-600' },
  { id: 'tropical-beach', label: 'Tropical Beach', look: 'from-cyan-300 via-teal-400 to-blue-500' },
  { id: 'synthwave', label: 'Retro Wave', look: 'from-pink-500 via-purple-600 to-indigo-800' },
]

type VideoBackgroundsProps = { chosen: string; onChoose(id: string): void }

export function VideoBackgrounds({ chosen, onChoose }: VideoBackgroundsProps) {
  const { t } = useTranslation()
  // A tile's icon is left out while that tile is chosen: with blur chosen, none and custom show
  // their icons and blur only its gradient.
  const options = backgrounds.map(({ id, label, icon: Icon, look, isVideo, isNew }) => ({
    value: id,
    title: t(label),
    preview: (
      <span className={mergeClassNames('relative grid size-full place-items-center bg-linear-to-br text-white', look)}>
        {Icon && id !== chosen && <Icon aria-hidden className="size-5" />}
        {isVideo && <Play aria-hidden className="absolute top-1.5 right-1.5 size-3 fill-current" />}
        {isNew && <Tag className="absolute top-1 left-1 bg-fill text-white">{t('NEW')}</Tag>}
      </span>
    ),
  }))
  return (
    <ChoiceTiles
      label={t('Video Background')}
      options={options}
      value={chosen}
      onChange={onChoose}
      className="grid-cols-[repeat(auto-fill,minmax(5rem,1fr))]"
    />
  )
}
