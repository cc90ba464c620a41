/*
 * Supplies the sidebar with the colony's channels in sections and with the actions on that list.
 * Channels and sections are worked out anew from the props at each render; the hook itself keeps
 * only whether muted channels are hidden and the state of the move request. Which sections are
 * collapsed is kept by the caller and changed through its setter.
 */
import { useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import { toast } from '@/core/toast'
import { useRequest } from '@/ui/forms/useRequest'
import { useTranslation } from '../../texts'
import type { ColonyChannelListProps } from './ColonyChannelListProps'
import { isMoved, type Section, sectionsOf, visibleChannels } from './channelSections'

type Input = Pick<
  ColonyChannelListProps,
  'activeColony' | 'channels' | 'categories' | 'collapsedCategories' | 'setCollapsedCategories' | 'onMoveChannelCategory'
>

/** The colony's channels in their sections, and what can be done with the list itself. */
export function useChannelList({ activeColony, collapsedCategories, setCollapsedCategories, onMoveChannelCategory, ...all }: Input) {
  const { t } = useTranslation()
  const [isHidingMuted, setIsHidingMuted] = useState(false)
  const changing = useRequest({ sideBySide: true })

  const colonyId = activeColony?.id ?? homeColonyId
  // Categories also match channels by name, so one of another colony could otherwise draw channels
  // to itself.
  const categories = all.categories.filter((category) => category.colonyId === colonyId)
  const channels = visibleChannels(all.channels, colonyId, isHidingMuted)
  const sections: Section[] = sectionsOf(channels, categories)

  return {
    categories,
    channels,
    sections,
    /** With the muted channels that the list hides. */
    wholeSections: (): Section[] => sectionsOf(visibleChannels(all.channels, colonyId, false), categories),
    isHidingMuted,
    /** Its problem stands above the list. */
    changing,
    // A section without an entry is open.
    isCollapsed: (sectionId: string): boolean => collapsedCategories[sectionId] === true,
    // Starting from the latest record lets two toggles in quick succession both take effect.
    toggleCollapse: (sectionId: string) => setCollapsedCategories((latest) => ({ ...latest, [sectionId]: !latest[sectionId] })),
    // The record is replaced, not merged: it holds just the sections of this list, the bucket
    // included.
    collapseAll: () => setCollapsedCategories(Object.fromEntries(sections.map(({ id }) => [id, true]))),
    toggleMuted() {
      setIsHidingMuted(!isHidingMuted)
      // `isHidingMuted` still has its value from before the switch here, so true means that muted
      // channels appear again.
      toast.info(t(isHidingMuted ? 'Menampilkan channel yang dibisukan' : 'Menyembunyikan channel yang dibisukan'))
    },
    async move(channelId: string, sectionId: string) {
      const channel = channels.find(({ id }) => id === channelId)
      if (!channel || !isMoved(channel, sectionId)) return
      // The bucket is no category: nothing is found, and id and name are passed as undefined.
      const category = categories.find(({ id }) => id === sectionId)
      await changing.ask(() => onMoveChannelCategory(channelId, category?.id, category?.name), t('Gagal memindahkan channel'))
    },
  }
}

export type ChannelList = ReturnType<typeof useChannelList>
