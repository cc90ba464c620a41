/*
 * Shows the open colony's stickers, filtered by the search text, and sends the one that is
 * pressed. The stickers and their loading state come from `media`, while the sticker in the
 * preview is local state, set by pointer or focus. Because arrow keys move the focus through
 * `moveInGrid`, they change the preview too.
 */
import { useState } from 'react'
import { anyContains } from '@/core/anyContains'
import type { ColonySticker } from '@/core/services/colonyExtrasApi'
import { useTranslation } from '../texts'
import { ColonyHeading, NoneHere } from './ColonyHeading'
import type { MediaPanelProps } from './MediaPanelProps'
import { MediaPreview } from './MediaPreview'
import { moveInGrid } from './moveInGrid'

export function StickerTab({ media, activeColony, onSendSticker, onOpenQuickAddSticker }: MediaPanelProps) {
  const { t } = useTranslation()
  // `own` is the unfiltered list; the heading counts it, so the number stays the same during a
  // search.
  const { serverDbStickers: own, isLoadingServerMedia, mediaSearchQuery } = media
  // Undefined until a sticker is first pointed at or focused, and until then the footer shows its
  // hint. Nothing resets it on leaving, so the last sticker stays in the preview, even when a
  // search has filtered it out of the grid.
  const [shown, setShown] = useState<ColonySticker>()
  const found = own.filter(({ name }) => anyContains([name], mediaSearchQuery))
  // Each empty case has its own line. Without a colony, the text says that stickers belong to one.
  // With a colony and no stickers, an invitation to add the first appears, but not while loading,
  // or it would flash up before the answer. With 12 stickers and no match, it says that nothing
  // was found. In the preview, a sticker from a server other than the open colony shows that
  // server's id in place of a name.
  return (
    <>
      <div className="min-h-0 flex-1 overflow-y-auto overscroll-y-contain px-3 py-2">
        {activeColony ? (
          <ColonyHeading colonyName={activeColony.name} kind={t('Stiker')} count={own.length} onAdd={onOpenQuickAddSticker} />
        ) : (
          <NoneHere text={t('Stiker ada di dalam colony.')} />
        )}
        {activeColony && own.length === 0 && !isLoadingServerMedia && (
          <NoneHere text={t('Belum ada stiker di colony ini.')} step={t('Unggah stiker pertamamu!')} onAdd={onOpenQuickAddSticker} />
        )}
        {/* biome-ignore lint/a11y/noStaticElementInteractions: the keys are those of the buttons inside */}
        <div className="grid grid-cols-3 gap-2 py-1" onKeyDown={moveInGrid}>
          {found.map((sticker) => (
            <button
              key={sticker.id}
              type="button"
              onPointerEnter={() => setShown(sticker)}
              onFocus={() => setShown(sticker)}
              onClick={() => onSendSticker(sticker)}
              className="flex min-w-0 flex-col items-center gap-1 rounded-lg p-2 transition-colors hover:bg-press"
            >
              <img src={sticker.url} alt="" loading="lazy" className="aspect-square w-full object-contain" />
              <span className="w-full truncate text-center text-xs text-quiet">{sticker.name}</span>
            </button>
          ))}
        </div>
        {own.length > 0 && found.length === 0 && <NoneHere text={t('Tidak ada hasil ditemukan.')} />}
      </div>
      <MediaPreview hint={t('Arahkan kursor ke stiker untuk melihat detail')}>
        {shown && (
          <>
            <img src={shown.url} alt="" className="size-7 object-contain" />
            <span className="truncate">
              <b className="font-semibold">{shown.name}</b>{' '}
              <span>{`(${shown.server === activeColony?.id ? activeColony.name : shown.server})`}</span>
            </span>
          </>
        )}
      </MediaPreview>
    </>
  )
}
