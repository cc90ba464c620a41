import { useEffect, useEffectEvent } from 'react'
import type { Channel, ChannelNotification } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { listen } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'

type Input = { channels: Channel[]; setChannels(change: (channels: Channel[]) => Channel[]): void; t: Translate }

/** What a person has read and muted: both show in the channel list at once. */
export function useChannelMarks({ channels, setChannels, t }: Input) {
  const mark = (ids: string[], marks: Pick<Channel, 'unreadCount' | 'isMuted'>) =>
    setChannels((latest) => latest.map((channel) => (ids.includes(channel.id) ? { ...channel, ...marks } : channel)))

  const onMuted = useEffectEvent(({ channelId, isMuted }: { channelId: string; isMuted: boolean }) => mark([channelId], { isMuted }))
  useEffect(() => listen('quorvane_channel_muted', (detail) => onMuted(detail)), [])

  const handleMarkChannelsRead = (ids: string[]) => {
    const unread = channels.filter(({ id, unreadCount }) => unreadCount && ids.includes(id))
    mark(ids, { unreadCount: 0 })
    for (const { id } of unread) void channelsApi.markChannelRead(id)
  }

  /** Answers why the service has refused it, if it has. */
  const handleMuteChannels = async (ids: string[], mutedUntil: ChannelNotification['mutedUntil']): Promise<string> => {
    const answers = await Promise.all(ids.map((id) => channelsApi.updateChannelNotification(id, { isMuted: true, mutedUntil })))
    const refusal = answers.find((answer) => 'success' in answer)
    return refusal ? refusal.message || t('Permintaan ini ditolak.') : ''
  }

  return { handleMarkChannelsRead, handleMuteChannels }
}
