/*
 * Joins the categories that the store holds for the open colony with those that its channels name,
 * and gives the dialogs their state and handlers. Changes go to the store, which announces them,
 * and the list is then read again. Each channel carries a copy of its category's id and name, so
 * renaming and deleting have to change the channels as well.
 */
import { type FormEvent, useEffect, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Channel } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { watchLists } from '@/core/services/ownLists'
import { toast } from '@/core/toast'
import { listen } from '@/core/windowEvents'
import { useRequest } from '@/ui/forms/useRequest'
import type { Translate } from '@/ui/translation/translate'
import { type ChannelCategory, channelCategoryStore, getStoredCategories } from './channelCategoryStore'
import { unknownCategories, withNamedCategories } from './namedCategories'

type Input = {
  activeColonyId: string
  channels: Channel[]
  setChannels(change: (channels: Channel[]) => Channel[]): void
  t: Translate
}

/**
 * The colony is kept beside its list, so that a list left over from another colony can be told
 * apart. This reads only what the device holds and sends nothing, which lets it run while
 * rendering.
 */
const read = (colonyId: string) => ({ colonyId, list: getStoredCategories(colonyId) })

/** The categories of the open colony, always those of the colony that is open now. */
function useStoredCategories(colonyId: string): ChannelCategory[] {
  const [stored, setStored] = useState(() => read(colonyId))
  // Set while rendering, so React starts over before painting and the former colony's list is
  // never seen under the new one.
  if (stored.colonyId !== colonyId) setStored(read(colonyId))
  useEffect(() => {
    // Called for its side effect: the first call for a colony asks the service, and the answer
    // arrives through the listeners below.
    if (colonyId !== homeColonyId) channelCategoryStore.getCategories(colonyId)
    const readAgain = () => setStored(read(colonyId))
    const stops = [listen('quorvane_categories_changed', readAgain), watchLists(readAgain)]
    return () => stops.forEach((stop) => void stop())
  }, [colonyId])
  return stored.list
}

/**
 * A channel without a category name gives undefined here, which equals no name, not even an empty
 * one.
 */
const bears = (channel: Channel, name: string): boolean => channel.categoryName?.toUpperCase() === name.toUpperCase()

/** Without its category: by id, by name, or as one of the kind that the category gathers. */
function leave(channel: Channel, { id, name }: ChannelCategory): Channel {
  // A channel of type text in hub_1 that has no category id is gathered by cat_text_hub_1.
  const isGathered = !channel.categoryId && id === `cat_${channel.type}_${channel.colonyId}`
  // An id decides alone; name and kind count only for channels without one.
  const isIn = channel.categoryId ? channel.categoryId === id : bears(channel, name) || isGathered
  return isIn ? { ...channel, categoryId: null, categoryName: null } : channel
}

/** What the dialogs and the list do with the open colony's categories. */
export function useCategories({ activeColonyId, channels, setChannels, t }: Input) {
  const [isCreateCategoryOpen, setIsCreateCategoryOpen] = useState(false)
  const [newCategoryName, setNewCategoryName] = useState('')
  const creating = useRequest({ isOpen: isCreateCategoryOpen })

  const stored = useStoredCategories(activeColonyId)
  // Other colonies' channels have to go first, since withNamedCategories gives the active colony
  // to each category it adds.
  const colonyChannels = channels.filter(({ colonyId }) => colonyId === activeColonyId)
  const categories = withNamedCategories(stored, colonyChannels, activeColonyId)

  // A text compares by value, so new arrays with the same content don't ask the service again, and
  // neither does a category that stays unknown after the answer.
  const unknown = unknownCategories(stored, colonyChannels)
  useEffect(() => {
    if (unknown) void channelCategoryStore.fetchCategoriesRemote(activeColonyId)
  }, [unknown, activeColonyId])

  const handleCreateCategorySubmit = async (event: FormEvent) => {
    event.preventDefault()
    if (!newCategoryName.trim()) return
    const create = () => channelCategoryStore.createCategory(activeColonyId, newCategoryName)
    const category = await creating.ask(create, t('Gagal membuat kategori'))
    if (!category) return
    if (creating.isStillOpen()) setIsCreateCategoryOpen(false)
    setNewCategoryName((latest) => (latest === newCategoryName ? '' : latest)) // else the next one is being named
    toast.success(t('Kategori {{name}} berhasil dibuat!', { name: category.name }))
  }

  const handleUpdateCategory = async (categoryId: string, typed: string): Promise<Reply> => {
    const category = categories.find(({ id }) => id === categoryId)
    if (!category) return {}
    const name = typed.trim().toUpperCase()
    // Only channels that still bear the old name change. If TEKS to OBROLAN is refused, those
    // bearing OBROLAN go back to TEKS, and one that got a third name meanwhile keeps it.
    const rename = (from: string, to: string) =>
      setChannels((latest) =>
        latest.map((channel) => (channel.categoryId === categoryId && bears(channel, from) ? { ...channel, categoryName: to } : channel)),
      )
    rename(category.name, name)
    const answer = await channelCategoryStore.updateCategory({ id: categoryId, colonyId: category.colonyId, name })
    if (isRefused(answer)) rename(name, category.name)
    else toast.success(t('Kategori berhasil diubah menjadi {{name}}', { name }))
    return answer
  }

  const handleDeleteCategory = async (categoryId: string): Promise<Reply> => {
    // A category that has left the list is still deleted by its id, and its channels are found by
    // that id too.
    const category = categories.find(({ id }) => id === categoryId) ?? { id: categoryId, colonyId: activeColonyId, name: '' }
    const refusal = await channelCategoryStore.deleteCategory(categoryId, activeColonyId)
    if (refusal) return refusal
    // Done only after the service has agreed or the change is waiting, so a refusal has nothing to
    // undo in the channels.
    setChannels((latest) => latest.map((channel) => (channel.colonyId === activeColonyId ? leave(channel, category) : channel)))
    toast.success(t('Kategori berhasil dihapus'))
    // The store's null for success would not do here: DeleteCategoryDialog closes only on a truthy
    // answer.
    return category
  }

  // An old problem goes both on opening and on closing, while the typed name stays for the next
  // time.
  const changeOpen = (isOpen: boolean) => {
    creating.setProblem('')
    setIsCreateCategoryOpen(isOpen)
  }

  return {
    categories,
    isCreateCategoryOpen,
    setIsCreateCategoryOpen: changeOpen,
    openCreateCategory: () => changeOpen(true),
    newCategoryName,
    setNewCategoryName,
    newCategoryError: creating.problem,
    isCreatingCategory: creating.isRunning,
    handleCreateCategorySubmit,
    handleUpdateCategory,
    handleDeleteCategory,
  }
}
