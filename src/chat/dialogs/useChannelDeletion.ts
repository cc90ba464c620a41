/*
 * Holds the channel that waits for confirmation and deletes it once confirmed. Nothing changes on
 * screen before the service agrees; a failure leaves the list and the dialog as they are, with the
 * problem to show.
 */
import { useState } from 'react'
import type { Channel } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { removeItem } from '@/core/storage'
import { announce } from '@/core/windowEvents'
import { useRequest } from '@/ui/forms/useRequest'
import type { ChannelModalsInput } from './ChannelModalsInput'

export function useChannelDeletion({ setChannels, showChannel, t }: ChannelModalsInput) {
  const [channelToDelete, setChannelToDelete] = useState<Channel | null>(null)
  const deleting = useRequest({ isOpen: channelToDelete !== null })

  const handleOpenDeleteChannel = (channel: Channel, event?: { stopPropagation(): void }) => {
    event?.stopPropagation()
    deleting.setProblem('')
    setChannelToDelete(channel)
  }

  const handleDeleteChannelConfirm = async () => {
    if (!channelToDelete) return
    const deleted = await deleting.ask(() => channelsApi.deleteChannel(channelToDelete.id), t('Gagal menghapus channel'))
    if (!deleted) return
    const { id: channelId } = deleted
    setChannels((channels) => channels.filter(({ id }) => id !== channelId))
    // Uses an updater because the reader may have moved on during the request: the view is emptied
    // only if the deleted channel is still the active one.
    showChannel((activeId) => (activeId === channelId ? '' : activeId))
    // The dialog may have been closed while the request ran, so its state is cleared only if it is
    // still open.
    if (deleting.isStillOpen()) setChannelToDelete(null)
    removeItem('quorvane_kanban', channelId)
    announce('quorvane_channel_deleted', { channelId })
  }

  return {
    channelToDelete,
    setChannelToDelete,
    deleteChannelError: deleting.problem,
    isDeletingChannel: deleting.isRunning,
    handleOpenDeleteChannel,
    handleDeleteChannelConfirm,
  }
}
