/*
 * Edits the search text in `media`, which the tabs read to filter what they show. The placeholder
 * follows the tab and, for gifs, the chosen category. At the right end sits one button at most:
 * clear while there is text, or back to all categories while there is none and a category is open.
 */
import { X } from 'lucide-react'
import { useRef } from 'react'
import type { KnownText } from '@/core/KnownText'
import { settings } from '@/core/settings'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { useTranslation } from '../texts'
import type { MediaModals, MediaTab } from './useMediaModals'

/**
 * Just the gif hint has a place for `service`; the same values are passed for the other tabs,
 * whose texts don't use them.
 */
const hints: Record<MediaTab, KnownText> = {
  emojis: 'Cari emoji...',
  stickers: 'Cari stiker...',
  gifs: 'Cari GIF di {{service}}...',
}

/** One text for all tabs. */
export function MediaSearchField({ media, tab }: { media: MediaModals; tab: MediaTab }) {
  const { t } = useTranslation()
  const { mediaSearchQuery: text, setMediaSearchQuery, selectedGifCategory: category, setSelectedGifCategory } = media
  // Used for `autoFocus`: on a touch device, focus on opening would commonly bring up the
  // on-screen keyboard over the panel.
  const { isDesktop } = useDeviceMode()
  // The category stays set when another tab is chosen, so the tab has to be tested as well.
  const isInCategory = tab === 'gifs' && category !== null
  const hint = isInCategory ? t('Cari di #{{category}}...', { category }) : t(hints[tab], { service: settings.gifService })
  const field = useRef<HTMLInputElement>(null)
  // Emptying the text removes the clear button that was just pressed, and the focus with it, so
  // the focus goes back to the field.
  const clear = () => {
    setMediaSearchQuery('')
    field.current?.focus()
  }
  return (
    <div className="relative">
      <Input
        ref={field}
        autoFocus={isDesktop}
        value={text}
        placeholder={hint}
        aria-label={hint}
        className="pr-20"
        onChange={(event) => setMediaSearchQuery(event.target.value)}
      />
      <span className="absolute inset-y-0 right-1 flex items-center">
        {text && <IconButton icon={X} label={t('Hapus pencarian')} size="icon-xs" onClick={clear} />}
        {isInCategory && !text && (
          <Button
            type="button"
            variant="ghost"
            size="xs"
            title={t('Kembali ke semua kategori')}
            onClick={() => setSelectedGifCategory(null)}
          >
            ← {t('Semua')}
          </Button>
        )}
      </span>
    </div>
  )
}
