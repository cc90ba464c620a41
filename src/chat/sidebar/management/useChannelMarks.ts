import { useEffect, useEffectEvent } from 'react'
import type { Channel, ChannelNotification } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { channelsApi } from '@/core/services/channelsApi'
import { listen } from '@/core/windowEvents'

type Input = { channels: Channel[]; setChannels(change: (channels: Channel[]) => Channel[]): void }

/** What a person has read and muted: both show in the channel list at once. */
export function useChannelMarks({ channels, setChannels }: Input) {
  const mark = (ids: string[], marks: Pick<Channel, 'unreadCount' | 'isMuted'>) =>
    setChannels((latest) => latest.map((channel) => (ids.includes(channel.id) ? { ...channel, ...marks } : channel)))

  const onMuted = useEffectEvent(({ channelId, isMuted }: { channelId: string; isMuted: boolean }) => mark([channelId], { isMuted }))
  useEffect(() => listen('quorvane_channel_muted', (detail) => onMuted(detail)), [])

  const handleMarkChannelsRead = (ids: string[]) => {
    const unread = channels.filter(({ id, unreadCount }) => unreadCount && ids.includes(id))
    mark(ids, { unreadCount: 0 })
    for (const { id } of unread) void channelsApi.markChannelRead(id)
  }

  const handleMuteChannels = async (ids: string[], mutedUntil: ChannelNotification['mutedUntil']): Promise<Reply> => {
    const answers = await Promise.all(ids.map((id) => channelsApi.updateChannelNotification(id, { isMuted: true, mutedUntil })))
    return answers.find(isRefused) ?? answers
  }

  return { handleMarkChannelsRead, handleMuteChannels }
}
