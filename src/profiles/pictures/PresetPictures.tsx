/*
 * Shows the preset pictures by category, narrowed down by a search field. Pressing one hands its
 * address to onChoose; storing it and closing the dialog are the caller's business. Avatars and
 * banners are offered the same pictures, and the mode only changes their shape.
 */
import { useState } from 'react'
import { anyContains } from '@/core/anyContains'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SearchInput } from '@/ui/SearchInput'
import { useTranslation } from '../editor/texts'
import { BANNER_PRESETS } from './bannerPresets'
import type { PictureMode } from './useRecentPictures'

/**
 * Preset pictures go the same way as recent ones: the caller gets a plain address and need not
 * know where it came from.
 */
export function PresetPictures({ mode, onChoose }: { mode: PictureMode; onChoose(address: string): void }) {
  const { t } = useTranslation()
  // Matched against the titles, not against the category names. A category whose pictures are all
  // filtered out keeps its heading. The text lives only as long as this component, so going back
  // to the sources and returning starts with an empty search.
  const [search, setSearch] = useState('')
  return (
    <>
      <SearchInput value={search} onChange={setSearch} placeholder={t('Cari GIF anime, lofi, gaming...')} />
      <div className="max-h-64 space-y-4 overflow-y-auto">
        {BANNER_PRESETS.map(({ category, items }) => (
          <section key={category}>
            <h3 className="text-2xs font-bold tracking-wide text-quiet uppercase">{t(category)}</h3>
            <div className="mt-2 grid grid-cols-3 gap-2.5">
              {items
                .filter(({ title }) => anyContains([title], search))
                .map(({ id, title, url }) => (
                  <button
                    key={id}
                    type="button"
                    title={title}
                    onClick={() => onChoose(url)}
                    className={mergeClassNames(
                      'group relative overflow-hidden -outline-offset-2',
                      mode === 'avatar' ? 'mx-auto aspect-square w-20 rounded-full' : 'aspect-video rounded-lg',
                    )}
                  >
                    <img src={url} alt={title} loading="lazy" className="size-full object-cover" />
                    <span
                      aria-hidden
                      className="absolute inset-0 grid place-items-center bg-black/60 p-1 text-center text-2xs/3.5 font-medium text-white opacity-0 group-hover:opacity-100"
                    >
                      {title}
                    </span>
                  </button>
                ))}
            </div>
          </section>
        ))}
      </div>
    </>
  )
}
