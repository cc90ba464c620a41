/*
 * Offers the ways to a new picture: two large tiles for uploading and for the presets, and below
 * them a row of places for recent pictures. A filled place chooses its picture again, a free one
 * starts an upload just as the first tile does. It keeps no state; every press goes to the parent
 * through a callback, and the parent stores the picture and passes down the new list.
 */
import { Check, ImagePlus, Upload, UserRoundPlus } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../editor/texts'
import { BANNER_PRESETS } from './bannerPresets'
import type { PictureMode } from './useRecentPictures'

type PictureSourcesProps = {
  mode: PictureMode
  /**
   * Addresses by place, the first one leftmost. They also serve as React keys, so none may occur
   * twice.
   */
  recent: string[]
  /**
   * How many places are drawn, filled or free. The hint texts spell out the number 6 themselves
   * and must be changed along with it.
   */
  slots: number
  /**
   * Compared with the recent addresses as plain text, so the same picture under another address is
   * not marked.
   */
  currentUrl?: string | null
  onChoose(address: string): void
  onUpload(): void
  onShowPresets(): void
}

/**
 * Four pictures for the two-by-two ground of the preset tile, filled row by row: cb1 and mc1
 * above, an1 and mc2 below. They are picked by position, so reordering the presets changes the
 * collage. A position that no longer exists gives undefined and is skipped when drawing.
 */
const collage = [BANNER_PRESETS[0]?.items[0], BANNER_PRESETS[2]?.items[0], BANNER_PRESETS[1]?.items[0], BANNER_PRESETS[2]?.items[1]]

export function PictureSources({ mode, recent, slots, currentUrl, onChoose, onUpload, onShowPresets }: PictureSourcesProps) {
  const { t } = useTranslation()
  const isAvatar = mode === 'avatar'
  const SlotIcon = isAvatar ? UserRoundPlus : ImagePlus
  // Shared by filled and free places, so that both have the same size and shape: round for
  // avatars, square with soft corners for banners.
  const slotClass = mergeClassNames('relative aspect-square w-full overflow-hidden', isAvatar ? 'rounded-full' : 'rounded-lg')
  return (
    <>
      <div className="grid grid-cols-2 gap-3">
        <button type="button" onClick={onUpload} className={tile}>
          <Upload aria-hidden className="size-6 text-quiet" strokeWidth={1.75} />
          {t('Upload Image')}
        </button>
        <button type="button" onClick={onShowPresets} className={tile}>
          <span aria-hidden className="absolute inset-0 grid grid-cols-2 grid-rows-2 opacity-50">
            {collage.map((item) => item && <img key={item.id} src={item.url} alt="" className="size-full object-cover" />)}
          </span>
          <span className="absolute inset-0 bg-black/45" />
          <span className="absolute top-2 right-2 rounded-sm bg-black/70 px-1.5 text-3xs font-bold tracking-wide text-white">GIF</span>
          <span className="relative text-white">{t('Choose GIF')}</span>
        </button>
      </div>
      <section>
        <h3 className="text-sm font-semibold">{t(isAvatar ? 'Recent Avatars' : 'Recent Banners')}</h3>
        <p className="text-xs text-quiet">
          {t(isAvatar ? 'Access your 6 most recent avatar uploads.' : 'Access your 6 most recent banner uploads.')}
        </p>
        <ul className="mt-3 grid grid-cols-6 gap-2.5">
          {Array.from({ length: slots }, (_, at) => {
            // Undefined past the end of the list. With 2 recent pictures and 6 slots, places 0 and
            // 1 show pictures and places 2 to 5 become upload buttons keyed 'free 2' to 'free 5'.
            const url = recent[at]
            // The first test matters when there is no current picture: a free place and a missing
            // currentUrl are both undefined and would otherwise count as equal.
            const isInUse = url !== undefined && url === currentUrl
            return (
              <li key={url ?? `free ${at}`}>
                {url ? (
                  <button
                    type="button"
                    title={t('Pilih item ini')}
                    aria-pressed={isInUse}
                    onClick={() => onChoose(url)}
                    className={mergeClassNames(slotClass, isInUse && 'ring-2 ring-link ring-offset-2 ring-offset-card')}
                  >
                    <img src={url} alt={`Recent ${at}`} className="size-full object-cover" />
                    {isInUse && (
                      <span className="absolute inset-0 grid place-items-center bg-black/45 text-white">
                        <Check aria-hidden className="size-4" />
                      </span>
                    )}
                  </button>
                ) : (
                  <button
                    type="button"
                    title={t('Unggah ke slot ini')}
                    aria-label={t('Unggah ke slot ini')}
                    onClick={onUpload}
                    className={mergeClassNames(
                      slotClass,
                      'grid place-items-center border border-dashed border-border text-quiet hover:text-foreground',
                    )}
                  >
                    <SlotIcon aria-hidden className="size-4" strokeWidth={1.75} />
                  </button>
                )}
              </li>
            )
          })}
        </ul>
      </section>
    </>
  )
}

/**
 * Declared below its use, which works because it is read only when the component renders, after
 * the module has run. The relative position holds the absolute layers of the preset tile, and
 * overflow-hidden clips them to its corners.
 */
const tile =
  'relative flex h-32 flex-col items-center justify-center gap-2 overflow-hidden rounded-xl bg-press text-sm font-semibold hover:bg-raised-hover'
