/*
 * Holds the form that edits a conversation's name, description and kind. Opening copies the
 * channel into separate form fields and keeps the channel itself as the base for comparison.
 * Submitting sends just the differences, then merges the answer into the list. useChannelModals
 * opens this form for conversations that are not of the 'colony' kind.
 */
import { type FormEvent, useState } from 'react'
import { changedIn } from '@/core/rebase'
import type { Channel } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { type ChannelKind, resolveChannelKind } from '@/core/services/resolveChannelKind'
import { toast } from '@/core/toast'
import { useRequest } from '@/ui/forms/useRequest'
import type { ChannelModalsInput } from './ChannelModalsInput'

/** What the form can change. */
const fieldsOf = (channel: Channel) => ({
  name: channel.name,
  description: channel.description ?? '',
  type: resolveChannelKind(channel),
})

export function useChannelEdit({ setChannels, t }: ChannelModalsInput) {
  const [channelToEdit, setChannelToEdit] = useState<Channel | null>(null)
  const [editChannelName, setEditChannelName] = useState('')
  const [editChannelDesc, setEditChannelDesc] = useState('')
  const [editChannelType, setEditChannelType] = useState<ChannelKind>('text')
  const saving = useRequest({ isOpen: channelToEdit !== null })

  const handleOpenEditChannel = (channel: Channel, event?: { stopPropagation(): void }) => {
    event?.stopPropagation()
    const { name, description, type } = fieldsOf(channel)
    setEditChannelName(name)
    setEditChannelDesc(description)
    setEditChannelType(type)
    saving.setProblem('')
    setChannelToEdit(channel)
  }

  const handleEditChannelSubmit = async (event: FormEvent) => {
    event.preventDefault()
    const name = editChannelName.trim()
    // A name of spaces alone trims to nothing and ends the submission without a request.
    if (!channelToEdit || !name) return
    // Compares with the channel as it was opened, so a field that the reader left alone can't
    // overwrite someone else's newer value. Renaming 'umum' to 'taman' gives { name: 'taman' }. A
    // missing description counts as '' on both sides and is no change.
    const changes = changedIn(fieldsOf(channelToEdit), { name, description: editChannelDesc.trim(), type: editChannelType })
    const changed = await saving.ask(() => channelsApi.updateChannel(channelToEdit.id, changes), t('Gagal menyimpan perubahan channel'))
    if (!changed) return
    // Merges into the latest list, not the one from before the request, and keeps those fields of
    // the channel that the answer doesn't carry.
    setChannels((channels) => channels.map((channel) => (channel.id === changed.id ? { ...channel, ...changed } : channel)))
    if (saving.isStillOpen()) setChannelToEdit(null)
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
    editChannelError: saving.problem,
    isSavingChannel: saving.isRunning,
    handleOpenEditChannel,
    handleEditChannelSubmit,
  }
}
