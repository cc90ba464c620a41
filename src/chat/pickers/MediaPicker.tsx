/*
 * Joins the state in `media`, the owner's say over opening, and the gif search. A button sets the
 * tab first and then asks `onOpenChange` to open; the popover follows `media.isMediaPickerOpen`,
 * so it stays shut if the owner refuses. The search runs here and not in the gif tab, which keeps
 * its last finds while the panel is closed or on another tab. The home colony is handed to the
 * panel as no colony, since it has no expressions of its own to show.
 */
import { Smile, Sticker as StickerIcon } from 'lucide-react'
import { type ReactNode, Suspense } from 'react'
import type { KnownText } from '@/core/KnownText'
import { homeColonyId } from '@/core/localCache'
import { Button } from '@/ui/Button'
import { loadLater } from '@/ui/loadLater'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Popover, PopoverAnchor, PopoverContent } from '@/ui/Popover'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { useTranslation } from '../texts'
import { LoadingPanel } from './LoadingPanel'
import type { MediaPickerProps } from './MediaPickerProps'
import { useGifSearch } from './useGifSearch'
import type { MediaTab } from './useMediaModals'

/**
 * Loaded through a dynamic import; until it arrives, the `Suspense` below shows the skeleton.
 */
const MediaPanel = loadLater(async () => (await import('./MediaPanel')).MediaPanel)

const panelNames: Record<MediaTab, KnownText> = { gifs: 'GIFs', stickers: 'Stickers', emojis: 'Pilih emoji' }

const triggers = '[data-media-triggers]'
/**
 * `closest` also catches a press on the icon inside a button. The `instanceof` test turns away
 * null and targets that are not elements.
 */
const isOnTrigger = (target: EventTarget | null): boolean => target instanceof Element && target.closest(triggers) !== null

/** The buttons beside the text box, and the panel that they open above them. */
export function MediaPicker({
  media,
  onOpenChange,
  hideGifsAndStickers = false,
  activeColony,
  onClosed,
  className,
  ...panel
}: MediaPickerProps) {
  const { t } = useTranslation()
  const { isMediaPickerOpen: isOpen, activeMediaTab, mediaSearchQuery, selectedGifCategory } = media
  const { isDesktop } = useDeviceMode()
  // Keeps the service from being asked while the panel is closed or another tab is stored as
  // active.
  const isSearchingGifs = isOpen && activeMediaTab === 'gifs'
  // A category is itself the search term and goes before the text: 'trending' with an empty text
  // searches for "trending". The text is used when the category is null.
  const gifSearch = useGifSearch(selectedGifCategory ?? mediaSearchQuery, isSearchingGifs)

  // Acts as a switch for the tab that is already showing and as a change of tab otherwise. Open on
  // 'emojis', a press on the sticker button keeps the panel open and moves it to 'stickers', with
  // the search text emptied; a second press closes it. For gifs the category is dropped too, so
  // the tab starts at its overview.
  const openAt = (tab: MediaTab) => {
    if (isOpen && tab === activeMediaTab) return onOpenChange(false)
    media.setActiveMediaTab(tab)
    media.setMediaSearchQuery('')
    if (tab === 'gifs') media.setSelectedGifCategory(null)
    onOpenChange(true)
  }
  // `aria-expanded` is true just for the button whose tab is open, and the pressed look in the
  // classes hangs on it.
  const trigger = (tab: MediaTab, title: string, children: ReactNode) => (
    <Button
      type="button"
      variant="ghost"
      size="icon-sm"
      title={title}
      aria-label={title}
      aria-expanded={isOpen && tab === activeMediaTab}
      onClick={() => openAt(tab)}
      className={mergeClassNames('text-quiet hover:text-foreground aria-expanded:bg-press aria-expanded:text-foreground', className)}
    >
      {children}
    </Button>
  )

  // Several buttons share one popover, so they sit in an anchor and not in a popover trigger. The
  // popover then takes a press on them as one outside itself: without `preventDefault` in
  // `onInteractOutside` it would close first, and the click that follows would open it again.
  return (
    <Popover open={isOpen} onOpenChange={onOpenChange}>
      <PopoverAnchor asChild>
        <div className="flex shrink-0 items-center gap-0.5" data-media-triggers>
          {isDesktop && !hideGifsAndStickers && (
            <>
              {trigger('gifs', t('Buka pemilih GIF'), <span className="text-2xs font-bold tracking-wide">GIF</span>)}
              {trigger('stickers', t('Buka pemilih stiker'), <StickerIcon aria-hidden className="size-4.75" strokeWidth={1.75} />)}
            </>
          )}
          {trigger('emojis', t('Pilih emoji'), <Smile aria-hidden className="size-4.75" strokeWidth={1.75} />)}
        </div>
      </PopoverAnchor>
      <PopoverContent
        side="top"
        align="end"
        sideOffset={12}
        aria-label={t(panelNames[activeMediaTab])}
        className="flex h-[min(480px,var(--radix-popover-content-available-height))] w-122.5 max-w-[96vw] flex-col overflow-hidden p-0"
        // A press on the buttons below is theirs: it closes the panel or changes its tab.
        onInteractOutside={(event) => isOnTrigger(event.target) && event.preventDefault()}
        onCloseAutoFocus={(event) => {
          // Stops the popover from placing the focus itself; `onClosed` decides where it goes.
          event.preventDefault()
          const { activeElement } = document
          // Focus on the body means that it was lost with the panel, and focus on a trigger is
          // left over from the press that closed it; both call `onClosed`. Focus in another field
          // means that the person has moved on, and it must not be pulled back.
          const hasGoneOn = activeElement !== document.body && !isOnTrigger(activeElement)
          if (!hasGoneOn) onClosed()
        }}
      >
        <Suspense fallback={<LoadingPanel />}>
          <MediaPanel
            {...panel}
            {...gifSearch}
            media={media}
            activeColony={activeColony?.id === homeColonyId ? undefined : activeColony}
            hideGifsAndStickers={hideGifsAndStickers}
            onClose={() => onOpenChange(false)}
          />
        </Suspense>
      </PopoverContent>
    </Popover>
  )
}
