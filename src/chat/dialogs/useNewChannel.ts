/*
 * Holds the fields of the dialog that creates a channel, and sends them. Opening goes through
 * `openCreateChannel` or the wrapped setter, and both clear the last error. Submitting builds the
 * request from the fields, waits for the answer through `useRequest`, adds the channel to the list
 * and shows it, unless the dialog was closed in the meantime. The fields are kept here, so closing
 * the dialog does not empty them.
 */
import { type FormEvent, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import { finishChannelName } from '@/core/normalizeChannelName'
import type { Category, Overwrite } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import type { ChannelKind } from '@/core/services/resolveChannelKind'
import { given } from '@/core/shapes'
import { toast } from '@/core/toast'
import { announce } from '@/core/windowEvents'
import { useRequest } from '@/ui/forms/useRequest'
import type { ChannelModalsInput } from './ChannelModalsInput'

type Input = ChannelModalsInput & { categories: Category[] }

export function useNewChannel({ activeColonyId, categories, setChannels, showChannel, t }: Input) {
  const [isCreateChannelOpen, setIsCreateChannelOpen] = useState(false)
  const [newChannelName, setNewChannelName] = useState('')
  const [newChannelCategory, setNewChannelCategory] = useState('CHANNELS')
  const [newChannelType, setNewChannelType] = useState<ChannelKind>('text')
  const [newChannelIsPrivate, setNewChannelIsPrivate] = useState(false)
  const [targetCategoryId, setTargetCategoryId] = useState('')
  const creating = useRequest({ isOpen: isCreateChannelOpen })

  // `newChannelCategory` keeps its value; `openCreateChannel` sets it anew.
  const forget = () => {
    setNewChannelName('')
    setNewChannelType('text')
    setNewChannelIsPrivate(false)
    setTargetCategoryId('')
  }

  const handleCreateChannelSubmit = async (event: FormEvent, permissionOverwrites: Overwrite[] = []) => {
    event.preventDefault()
    // A name that comes out empty ends the submit silently, before a request is made.
    const name = finishChannelName(newChannelName, newChannelType)
    if (!name) return
    // While 'direct-messages' is active, the channel goes to `homeColonyId`. An empty
    // `targetCategoryId` becomes undefined, and so does the name of a category that is not in
    // `categories`.
    const fields = {
      name,
      description: '',
      category: newChannelCategory,
      colonyId: activeColonyId === 'direct-messages' ? homeColonyId : activeColonyId,
      type: newChannelType,
      isAnnouncement: newChannelType === 'announcement',
      isPrivate: newChannelIsPrivate,
      permissionOverwrites,
      ...given({ categoryId: targetCategoryId || undefined, categoryName: categories.find(({ id }) => id === targetCategoryId)?.name }),
    }
    // Without a channel in the answer nothing below runs, so the dialog keeps its fields for
    // another try.
    const channel = await creating.ask(() => channelsApi.createChannel(fields), t('Gagal membuat channel'))
    if (!channel) return
    // The channel may already be in the list when the answer comes. The same array is then handed
    // back, so it never stands there twice.
    setChannels((channels) => (channels.some(({ id }) => id === channel.id) ? channels : [...channels, channel]))
    toast.success(t('Channel {{name}} berhasil dibuat!', { name: channel.name }))
    // Whoever has closed the dialog has gone on, and may be naming the next channel.
    if (!creating.isStillOpen()) return setNewChannelName((latest) => (latest === newChannelName ? '' : latest))
    showChannel(channel.id)
    announce('quorvane_close_mobile_channels') // it would lie over the new channel
    setIsCreateChannelOpen(false)
    forget()
  }

  // Clears the error on opening and on closing alike, so that an earlier refusal does not greet
  // the next try.
  const changeOpen = (isOpen: boolean) => {
    creating.setProblem('')
    setIsCreateChannelOpen(isOpen)
  }

  return {
    isCreateChannelOpen,
    setIsCreateChannelOpen: changeOpen,
    /** Opens the dialog for a place in the channel list. */
    openCreateChannel: (category: string, kind: ChannelKind = 'text', categoryId = '') => {
      // The place and kind are replaced before the dialog opens, while a name or privacy choice
      // left from an unfinished try stays.
      setNewChannelCategory(category)
      setNewChannelType(kind)
      setTargetCategoryId(categoryId)
      changeOpen(true)
    },
    newChannelName,
    setNewChannelName,
    newChannelCategory,
    setNewChannelCategory,
    newChannelType,
    setNewChannelType,
    newChannelIsPrivate,
    setNewChannelIsPrivate,
    targetCategoryId,
    setTargetCategoryId,
    newChannelError: creating.problem,
    isCreatingChannel: creating.isRunning,
    handleCreateChannelSubmit,
  }
}
