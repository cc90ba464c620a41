import { useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Colony } from '@/core/records'
import { type ColonyEmoji, type ColonySticker, colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { useLoad } from '@/core/useLoad'

export type MediaTab = 'emojis' | 'stickers' | 'gifs'
export type MediaModals = ReturnType<typeof useMediaModals>

type Expressions = { emojis: ColonyEmoji[]; stickers: ColonySticker[] }
const none: Expressions = { emojis: [], stickers: [] }

/** What the media picker shows, and the expressions of the open colony, which are read again whenever it opens or closes. */
export function useMediaModals({ activeColony }: { activeColony?: Colony }) {
  const [isMediaPickerOpen, setIsMediaPickerOpen] = useState(false)
  const [activeMediaTab, setActiveMediaTab] = useState<MediaTab>('emojis')
  const [mediaSearchQuery, setMediaSearchQuery] = useState('')
  const [selectedGifCategory, setSelectedGifCategory] = useState<string | null>(null)
  const [expressions, setExpressions] = useState<Record<string, Expressions>>({})
  const [isQuickAddEmojiOpen, setIsQuickAddEmojiOpen] = useState(false)
  const [isQuickAddStickerOpen, setIsQuickAddStickerOpen] = useState(false)
  const colonyId = activeColony && activeColony.id !== homeColonyId ? activeColony.id : ''

  // What others have added meanwhile is there when the picker opens; without an answer the picker keeps what it has.
  useLoad(colonyId && `${colonyId} ${isMediaPickerOpen}`, async (isCurrent) => {
    const [emojis, stickers] = await Promise.all([colonyExtrasApi.getServerEmojis(colonyId), colonyExtrasApi.getServerStickers(colonyId)])
    if (isCurrent() && emojis && stickers) setExpressions({ [colonyId]: { emojis, stickers } })
  })

  const { emojis, stickers } = expressions[colonyId] ?? none
  const add = (ownerId: string, own: Partial<Expressions>) =>
    setExpressions((latest) => {
      const { emojis, stickers } = latest[ownerId] ?? none
      return { ...latest, [ownerId]: { emojis: [...emojis, ...(own.emojis ?? [])], stickers: [...stickers, ...(own.stickers ?? [])] } }
    })
  /** The picker makes room for the dialog. */
  const makeRoom = (open: (isOpen: boolean) => void) => (isOpen: boolean) => {
    if (isOpen) setIsMediaPickerOpen(false)
    open(isOpen)
  }
  return {
    isMediaPickerOpen,
    setIsMediaPickerOpen,
    activeMediaTab,
    setActiveMediaTab,
    mediaSearchQuery,
    setMediaSearchQuery,
    selectedGifCategory,
    setSelectedGifCategory,
    isQuickAddEmojiOpen,
    setIsQuickAddEmojiOpen: makeRoom(setIsQuickAddEmojiOpen),
    isQuickAddStickerOpen,
    setIsQuickAddStickerOpen: makeRoom(setIsQuickAddStickerOpen),
    showNewEmoji: (emoji: ColonyEmoji) => add(emoji.server, { emojis: [emoji] }),
    showNewSticker: (sticker: ColonySticker) => add(sticker.server, { stickers: [sticker] }),
    serverDbEmojis: emojis,
    serverDbStickers: stickers,
    /** Nothing is known of the colony's own yet. */
    isLoadingServerMedia: colonyId !== '' && !expressions[colonyId],
  }
}
