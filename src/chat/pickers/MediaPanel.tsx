/*
 * Lays out the opened picker: tab list and search field on top, the places column at the side, and
 * the body of the current tab beside it. The tab and the search text are kept in `media`, outside
 * this component, so they survive a change of body. Props go on to the body as they came, while
 * the column and the field are also told which tab really shows.
 */
import type { KnownText } from '@/core/KnownText'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { useTranslation } from '../texts'
import { EmojiTab } from './EmojiTab'
import { GifTab } from './GifTab'
import type { MediaPanelProps } from './MediaPanelProps'
import { MediaPlaces } from './MediaPlaces'
import { MediaSearchField } from './MediaSearchField'
import { StickerTab } from './StickerTab'
import type { MediaTab } from './useMediaModals'

/**
 * The order here is the order of the triggers on screen.
 */
const tabs: { id: MediaTab; name: KnownText }[] = [
  { id: 'gifs', name: 'GIFs' },
  { id: 'stickers', name: 'Stickers' },
  { id: 'emojis', name: 'Emoji' },
]

/**
 * Keyed by tab id, so a new `MediaTab` needs an entry here and in `tabs`.
 */
const bodies = { emojis: EmojiTab, stickers: StickerTab, gifs: GifTab }

export function MediaPanel(props: MediaPanelProps) {
  const { t } = useTranslation()
  const { media, hideGifsAndStickers } = props
  // Forces the emoji body without writing to `media`, so with a stored tab of 'gifs' the panel
  // still shows 'emojis'. Use `tab` below, not `media.activeMediaTab`.
  const tab = hideGifsAndStickers ? 'emojis' : media.activeMediaTab
  const Body = bodies[tab]
  // The tabs report a plain string; looking it up narrows it to a `MediaTab`, and an unknown name
  // changes nothing.
  const change = (name: string) => {
    const chosen = tabs.find(({ id }) => id === name)
    if (chosen) media.setActiveMediaTab(chosen.id)
  }
  // A single content area takes the current tab as its value. Changing tabs swaps the body
  // component, which drops its local state, such as the sticker last previewed.
  return (
    <Tabs value={tab} onValueChange={change} className="min-h-0 flex-1">
      <header className="flex shrink-0 flex-col gap-2 border-b border-line p-2">
        {hideGifsAndStickers ? (
          <p className="px-1 text-sm font-semibold">{t('Pilih Emoji')}</p>
        ) : (
          <TabsList className="w-full">
            {tabs.map(({ id, name }) => (
              <TabsTrigger key={id} value={id} className="flex-1">
                {t(name)}
              </TabsTrigger>
            ))}
          </TabsList>
        )}
        <MediaSearchField media={media} tab={tab} />
      </header>
      <TabsContent value={tab} tabIndex={-1} className="mt-0 flex min-h-0 flex-1">
        <MediaPlaces {...props} tab={tab} />
        <div className="flex min-w-0 flex-1 flex-col">
          <Body {...props} />
        </div>
      </TabsContent>
    </Tabs>
  )
}
