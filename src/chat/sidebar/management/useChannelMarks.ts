/*
 * Notes channels as read and sends mute wishes to the service, while the muted flag in the list is
 * set by a window event and not by the handler that asks for it.
 */
import { useEffect, useEffectEvent } from 'react'
import type { Channel, ChannelNotification } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { channelsApi } from '@/core/services/channelsApi'
import { noteSeen } from '@/core/unread'
import { listen } from '@/core/windowEvents'

type Input = { channels: Channel[]; setChannels(change: (channels: Channel[]) => Channel[]): void }

/** What a person has read and muted: both show in the channel list at once. */
export function useChannelMarks({ channels, setChannels }: Input) {
  // The listener below is registered once; as an effect event this still uses the setChannels of
  // the latest render.
  const onMuted = useEffectEvent(({ channelId, isMuted }: { channelId: string; isMuted: boolean }) =>
    setChannels((latest) => latest.map((channel) => (channel.id === channelId ? { ...channel, isMuted } : channel))),
  )
  useEffect(() => listen('quorvane_channel_muted', (detail) => onMuted(detail)), [])

  const handleMarkChannelsRead = (ids: string[]) => {
    // Channels with no unread count are passed over, so nothing needless is noted.
    for (const { id, unreadCount } of channels) if (unreadCount && ids.includes(id)) noteSeen(id)
  }

  const handleMuteChannels = async (ids: string[], isMuted: boolean, mutedUntil: ChannelNotification['mutedUntil']): Promise<Reply> => {
    // All requests go out together. The first refusal in the order of ids is returned, and the
    // channels that were accepted stay changed.
    const answers = await Promise.all(ids.map((id) => channelsApi.updateChannelNotification(id, { isMuted, mutedUntil })))
    return answers.find(isRefused) ?? answers
  }

  return { handleMarkChannelsRead, handleMuteChannels }
}
