/*
 * Shows gifs to send in two views: category tiles while neither a category nor a search text is
 * set, and a grid of gifs otherwise. The choice lives in `media`, so a press on a tile writes the
 * category there, the picker above searches for it, and the finds come back as `gifs`. Our own
 * gifs stand in when `gifs` is empty, which is also the case while a first search is still
 * running. A press on a gif hands it to `onSendGif`.
 */
import { LoaderCircle } from 'lucide-react'
import { anyContains } from '@/core/anyContains'
import { fallbackGifs, gifCategories } from '@/core/expressions/gifs'
import type { Gif } from '@/core/records'
import { settings } from '@/core/settings'
import { Button } from '@/ui/Button'
import { useTranslation } from '../texts'
import { headingClasses, NoneHere } from './ColonyHeading'
import type { MediaPanelProps } from './MediaPanelProps'
import { MediaPreview } from './MediaPreview'
import { moveInGrid } from './moveInGrid'

/** When no source has any, our own. */
function gifsFor({ gifs, media }: Pick<MediaPanelProps, 'gifs' | 'media'>): readonly Gif[] {
  // Finds go before our own gifs without a look at the term they belong to, since the search keeps
  // its earlier finds until the next answer.
  if (gifs.length > 0) return gifs
  const { selectedGifCategory, mediaSearchQuery } = media
  // 'trending' stands for the whole list here and is not compared with the gifs' own categories.
  if (selectedGifCategory === 'trending') return fallbackGifs
  if (selectedGifCategory) return fallbackGifs.filter(({ category }) => category === selectedGifCategory)
  // Reached with no category set, so the typed text decides; it may match a gif's title or its
  // category.
  return fallbackGifs.filter(({ title, category }) => anyContains([title, category], mediaSearchQuery))
}

export function GifTab({ media, gifs, isSearching, onSendGif }: MediaPanelProps) {
  const { t } = useTranslation()
  const { selectedGifCategory: category, setSelectedGifCategory, mediaSearchQuery } = media
  // The text is compared untrimmed: a query of two blanks leaves the overview, though the search
  // trims it to nothing and returns no gifs.
  const isOverview = category === null && mediaSearchQuery === ''
  // Left empty in the overview, where the category tiles take the grid; the line for no results
  // therefore tests `isOverview` as well as the length.
  const found = isOverview ? [] : gifsFor({ gifs, media })
  return (
    <>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the keys are those of the buttons inside */}
      <div className="min-h-0 flex-1 overflow-y-auto overscroll-y-contain px-3 py-2" onKeyDown={moveInGrid}>
        {(category || isSearching) && (
          <h3 className={headingClasses}>
            {category && <span>{`#${category}`}</span>}
            {isSearching && <LoaderCircle aria-label={t('Mencari')} className="size-3.5 animate-spin" />}
          </h3>
        )}
        <div className="grid grid-cols-2 gap-2 py-1">
          {isOverview
            ? gifCategories.map(({ id, name, coverUrl }) => (
                <CategoryTile key={id} name={t(name)} coverUrl={coverUrl} onClick={() => setSelectedGifCategory(id)} />
              ))
            : found.map((gif) => <GifTile key={gif.id} gif={gif} onClick={() => onSendGif(gif)} />)}
        </div>
        {!isOverview && !isSearching && found.length === 0 && <NoneHere text={t('Tidak ada hasil ditemukan.')} />}
      </div>
      <MediaPreview hint="">
        <span className="flex-1 truncate">
          {t('Ditenagai oleh')} <b className="font-semibold">{settings.gifService}</b>
        </span>
        {category && (
          <Button type="button" variant="ghost" size="xs" onClick={() => setSelectedGifCategory(null)}>
            {t('Kembali ke semua kategori')}
          </Button>
        )}
      </MediaPreview>
    </>
  )
}

/**
 * Shared by both kinds of tile so that rows keep one height. The negative offset draws the focus
 * outline inside the tile, where the edge of the scrolling area can't cut it off.
 */
const tile = 'relative h-24 overflow-hidden rounded-lg bg-press outline-offset-[-2px]'

/**
 * The visible name also names the button for screen readers, so the cover has an empty alt text
 * and isn't read out as well.
 */
function CategoryTile({ name, coverUrl, onClick }: { name: string; coverUrl: string; onClick(): void }) {
  return (
    <button type="button" onClick={onClick} className={tile}>
      <img src={coverUrl} alt="" loading="lazy" className="size-full object-cover" />
      <span className="absolute inset-x-0 bottom-0 truncate bg-black/60 px-2 py-1 text-sm font-semibold text-white">{name}</span>
    </button>
  )
}

/**
 * No text is visible here, so the title names the button through `aria-label` and shows on hover;
 * the image stays silent.
 */
function GifTile({ gif: { url, title }, onClick }: { gif: Gif; onClick(): void }) {
  return (
    <button type="button" title={title} aria-label={title} onClick={onClick} className={tile}>
      <img src={url} alt="" loading="lazy" className="size-full object-cover" />
    </button>
  )
}
