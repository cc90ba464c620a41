import { type FormEvent, useState } from 'react'
import type { Channel } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { type ChannelKind, resolveChannelKind } from '@/core/services/resolveChannelKind'
import { toast } from '@/core/toast'
import type { ChannelModalsInput } from './useChannelModals'

export function useChannelEdit({ setChannels, t }: ChannelModalsInput) {
  const [channelToEdit, setChannelToEdit] = useState<Channel | null>(null)
  const [editChannelName, setEditChannelName] = useState('')
  const [editChannelDesc, setEditChannelDesc] = useState('')
  const [editChannelType, setEditChannelType] = useState<ChannelKind>('text')
  const [editChannelError, setEditChannelError] = useState('')
  const [isSavingChannel, setIsSavingChannel] = useState(false)

  const handleOpenEditChannel = (channel: Channel, event?: { stopPropagation(): void }) => {
    event?.stopPropagation()
    setEditChannelName(channel.name)
    setEditChannelDesc(channel.description ?? '')
    setEditChannelType(resolveChannelKind(channel))
    setEditChannelError('')
    setChannelToEdit(channel)
  }

  const handleEditChannelSubmit = async (event: FormEvent) => {
    event.preventDefault()
    const name = editChannelName.trim()
    if (!channelToEdit || !name || isSavingChannel) return
    setIsSavingChannel(true)
    const { id } = channelToEdit
    const answer = await channelsApi.updateChannel(id, { name, description: editChannelDesc.trim(), type: editChannelType })
    setIsSavingChannel(false)
    if ('success' in answer) return setEditChannelError(answer.message || t('Gagal menyimpan perubahan channel'))
    setChannels((channels) => channels.map((channel) => (channel.id === id ? { ...channel, ...answer, type: editChannelType } : channel)))
    setChannelToEdit(null)
    toast.success(t('Channel berhasil diperbarui!'))
  }

  return {
    channelToEdit,
    setChannelToEdit,
    editChannelName,
    setEditChannelName,
    editChannelDesc,
    setEditChannelDesc,
    editChannelType,
    setEditChannelType,
    editChannelError,
    isSavingChannel,
    handleOpenEditChannel,
    handleEditChannelSubmit,
  }
}
