import { useState } from 'react'
import type { Channel } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { removeItem } from '@/core/storage'
import { announce } from '@/core/windowEvents'
import type { ChannelModalsInput } from './useChannelModals'

export function useChannelDeletion({ setChannels, activeChannelId, setActiveChannelId, t }: ChannelModalsInput) {
  const [channelToDelete, setChannelToDelete] = useState<Channel | null>(null)
  const [deleteChannelError, setDeleteChannelError] = useState('')
  const [isDeletingChannel, setIsDeletingChannel] = useState(false)

  const handleOpenDeleteChannel = (channel: Channel, event?: { stopPropagation(): void }) => {
    event?.stopPropagation()
    setDeleteChannelError('')
    setChannelToDelete(channel)
  }

  const handleDeleteChannelConfirm = async () => {
    if (!channelToDelete) return
    const { id: channelId } = channelToDelete
    setIsDeletingChannel(true)
    const answer = await channelsApi.deleteChannel(channelId)
    setIsDeletingChannel(false)
    if (!answer.success) return setDeleteChannelError(answer.message || t('Gagal menghapus channel'))
    setChannels((channels) => channels.filter(({ id }) => id !== channelId))
    if (activeChannelId === channelId) setActiveChannelId('')
    setChannelToDelete(null)
    removeItem('quorvane_kanban', channelId)
    announce('quorvane_channel_deleted', { channelId })
  }

  return {
    channelToDelete,
    setChannelToDelete,
    deleteChannelError,
    isDeletingChannel,
    handleOpenDeleteChannel,
    handleDeleteChannelConfirm,
  }
}
