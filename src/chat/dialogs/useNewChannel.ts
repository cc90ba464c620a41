import { type FormEvent, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Category } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import type { ChannelKind } from '@/core/services/resolveChannelKind'
import { given } from '@/core/shapes'
import { toast } from '@/core/toast'
import { finishChannelName } from './normalizeChannelName'
import type { ChannelModalsInput } from './useChannelModals'

type Input = ChannelModalsInput & { categories: Category[] }

export function useNewChannel({ activeColonyId, categories, setChannels, setActiveChannelId, t }: Input) {
  const [isCreateChannelOpen, setIsCreateChannelOpen] = useState(false)
  const [newChannelName, setNewChannelName] = useState('')
  const [newChannelCategory, setNewChannelCategory] = useState('CHANNELS')
  const [newChannelType, setNewChannelType] = useState<ChannelKind>('text')
  const [newChannelIsPrivate, setNewChannelIsPrivate] = useState(false)
  const [targetCategoryId, setTargetCategoryId] = useState('')
  const [newChannelError, setNewChannelError] = useState('')
  const [isCreatingChannel, setIsCreatingChannel] = useState(false)

  const forget = () => {
    setNewChannelName('')
    setNewChannelType('text')
    setNewChannelIsPrivate(false)
    setTargetCategoryId('')
  }

  const handleCreateChannelSubmit = async (event: FormEvent) => {
    event.preventDefault()
    const name = finishChannelName(newChannelName, newChannelType)
    if (!name || isCreatingChannel) return
    setIsCreatingChannel(true)
    const answer = await channelsApi.createChannel({
      name,
      description: '',
      category: newChannelCategory,
      colonyId: activeColonyId === 'direct-messages' ? homeColonyId : activeColonyId,
      type: newChannelType,
      isAnnouncement: newChannelType === 'announcement',
      isPrivate: newChannelIsPrivate,
      ...given({ categoryId: targetCategoryId || undefined, categoryName: categories.find(({ id }) => id === targetCategoryId)?.name }),
    })
    setIsCreatingChannel(false)
    if ('success' in answer) return setNewChannelError(answer.message || t('Gagal membuat channel'))
    setChannels((channels) => (channels.some(({ id }) => id === answer.id) ? channels : [...channels, answer]))
    setActiveChannelId(answer.id)
    setIsCreateChannelOpen(false)
    setNewChannelError('')
    forget()
    toast.success(t('Channel {{name}} berhasil dibuat!', { name: answer.name }))
  }

  const changeOpen = (isOpen: boolean) => {
    setNewChannelError('')
    setIsCreateChannelOpen(isOpen)
  }

  return {
    isCreateChannelOpen,
    setIsCreateChannelOpen: changeOpen,
    /** Opens the dialog for a place in the channel list. */
    openCreateChannel: (category: string, kind: ChannelKind = 'text', categoryId = '') => {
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
    newChannelError,
    isCreatingChannel,
    handleCreateChannelSubmit,
  }
}
