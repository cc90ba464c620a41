/*
 * Shows the colony's own emojis and the standard ones in two grids, both narrowed by the search
 * text that comes in with `media`. Pointing at an emoji or focusing it puts it in the preview
 * below, and a click hands it to the caller and closes the panel. Both grids share the same two
 * handlers, so the preview and the choice work alike in either.
 */
import { useState } from 'react'
import { anyContains } from '@/core/anyContains'
import { type StandardEmoji, standardEmojis } from '@/core/expressions/standardEmojis'
import type { ColonyEmoji } from '@/core/services/colonyExtrasApi'
import { useTranslation } from '../texts'
import { ColonyHeading, headingClasses, NoneHere } from './ColonyHeading'
import { EmojiGlyph } from './EmojiGlyph'
import type { MediaPanelProps } from './MediaPanelProps'
import { MediaPreview } from './MediaPreview'
import { moveInGrid } from './moveInGrid'

/**
 * Both kinds go through the same filter, grid and preview, so code here may use only what the two
 * have in common.
 */
type AnyEmoji = StandardEmoji | ColonyEmoji

export function EmojiTab({ media, activeColony, onSelectEmoji, onOpenQuickAddEmoji, onClose }: MediaPanelProps) {
  const { t } = useTranslation()
  // `own` stays unfiltered: the heading's count and the hint that the colony has no emojis use it,
  // so a search without a hit changes neither. The hint also waits for loading to end, as the list
  // may be empty until then.
  const { serverDbEmojis: own, isLoadingServerMedia, mediaSearchQuery } = media
  // Nothing resets this when the pointer leaves, so the last emoji stays in the preview; the hint
  // shows only before the first one.
  const [shown, setShown] = useState<AnyEmoji>()
  // Only the name is searched, not the code that the tooltip and the preview show.
  const isWanted = ({ name }: AnyEmoji) => anyContains([name], mediaSearchQuery)
  // The emoji is handed over before the panel closes, and one choice ends the visit.
  const pick = (emoji: AnyEmoji) => {
    onSelectEmoji(emoji)
    onClose()
  }
  const grid = { onPick: pick, onShow: setShown }
  // Filtered apart to keep the two grids separate; their lengths are added below, so the line for
  // no results appears only when both are empty.
  const [foundOwn, foundStandard] = [own.filter(isWanted), standardEmojis.filter(isWanted)]
  return (
    <>
      <div className="min-h-0 flex-1 overflow-y-auto overscroll-y-contain px-3 py-2">
        {activeColony && <ColonyHeading colonyName={activeColony.name} kind={t('Kustom')} count={own.length} onAdd={onOpenQuickAddEmoji} />}
        {activeColony && own.length === 0 && !isLoadingServerMedia && (
          <NoneHere text={t('Belum ada emoji kustom di colony ini.')} step={t('Klik untuk menambahkan!')} onAdd={onOpenQuickAddEmoji} />
        )}
        <EmojiGrid emojis={foundOwn} {...grid} />
        <h3 className={headingClasses}>{t('Standard Emojis')}</h3>
        <EmojiGrid emojis={foundStandard} {...grid} />
        {foundOwn.length + foundStandard.length === 0 && <NoneHere text={t('Tidak ada hasil ditemukan.')} />}
      </div>
      <MediaPreview hint={t('Arahkan kursor ke emoji untuk melihat preview')}>
        {shown && (
          <>
            <span className="text-2xl/7">
              <EmojiGlyph {...shown} />
            </span>
            <span className="truncate">
              <b className="font-semibold">{shown.code}</b>{' '}
              <span>{`(${shown.server === activeColony?.id ? activeColony.name : shown.server})`}</span>
            </span>
          </>
        )}
      </MediaPreview>
    </>
  )
}

type EmojiGridProps = { emojis: readonly AnyEmoji[]; onPick(emoji: AnyEmoji): void; onShow(emoji: AnyEmoji): void }

/**
 * Key presses bubble from the focused button to the grid, where one handler serves them all. Focus
 * shows the preview just as the pointer does, so moving by keyboard updates it too.
 */
function EmojiGrid({ emojis, onPick, onShow }: EmojiGridProps) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys are those of the buttons inside
    <div className="grid grid-cols-8 pb-2" onKeyDown={moveInGrid}>
      {emojis.map((emoji) => (
        <button
          key={emoji.id}
          type="button"
          title={emoji.code}
          aria-label={emoji.name}
          onPointerEnter={() => onShow(emoji)}
          onFocus={() => onShow(emoji)}
          onClick={() => onPick(emoji)}
          className="grid aspect-square place-items-center rounded-lg text-2xl/none transition-colors hover:bg-press"
        >
          <EmojiGlyph url={emoji.url} name={emoji.name} />
        </button>
      ))}
    </div>
  )
}
