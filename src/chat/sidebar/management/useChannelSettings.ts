import { useEffect, useEffectEvent, useState } from 'react'
import type { Channel } from '@/core/records'
import { isRefused, type Refused } from '@/core/services/answers'
import { channelsApi } from '@/core/services/channelsApi'
import { toast } from '@/core/toast'
import { listen } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'

type Input = {
  channels: Channel[]
  setChannels(change: (channels: Channel[]) => Channel[]): void
  setActiveChannelId?(id: string): void
  t: Translate
}

type SettingName =
  | 'name'
  | 'description'
  | 'type'
  | 'slowmode'
  | 'contentVisibility'
  | 'categoryId'
  | 'categoryName'
  | 'isAnnouncement'
  | 'isPrivate'
  | 'permissionOverwrites'
  | 'defaultAutoArchiveDuration'
  | 'userLimit'
  | 'bitrate'

/** Only the settings that are to change. A category that is named without a value means none. */
type ChannelSettings = { [K in SettingName]?: Channel[K] }

/** JSON drops `undefined`: "no category" travels as null, or the service would keep the old one. */
function travelling(settings: ChannelSettings): ChannelSettings {
  const place = 'categoryId' in settings && { categoryId: settings.categoryId || null, categoryName: settings.categoryName || null }
  return { ...settings, ...place }
}

/** What is changed of channels that exist, beside their name and topic. */
export function useChannelSettings({ channels, setChannels, setActiveChannelId, t }: Input) {
  const [channelForSettings, setChannelForSettings] = useState<Channel | null>(null)
  const [isWebhookDialogOpen, setIsWebhookDialogOpen] = useState(false)

  const openWebhook = useEffectEvent((channelId?: string) => {
    if (channelId) setActiveChannelId?.(channelId)
    setIsWebhookDialogOpen(true)
  })
  useEffect(() => listen('quorvane_open_bot_webhook', (detail) => openWebhook(detail?.channelId)), [])

  // One that was made without a line may get its id from the service just while its settings are open.
  useEffect(
    () =>
      listen('quorvane_channel_delivery', ({ was, now }) => {
        if (was && now) setChannelForSettings((open) => (open?.id === was.id ? now : open))
      }),
    [],
  )

  const show = (channelId: string, changes: Partial<Channel>) =>
    setChannels((latest) => latest.map((channel) => (channel.id === channelId ? { ...channel, ...changes } : channel)))

  const handleUpdateChannelSettings = async (channelId: string, settings: ChannelSettings): Promise<Channel | Refused> => {
    const changes = travelling(settings)
    const answer = await channelsApi.updateChannel(channelId, changes)
    if (isRefused(answer)) return answer
    show(answer.id, changes) // what else the service changes with it, it tells everybody
    setChannelForSettings((open) => (open?.id === channelId ? { ...open, ...changes } : open))
    toast.success(t('Pengaturan channel berhasil disimpan!'))
    return answer
  }

  /** Without a category the channel stands outside of them all. */
  const handleMoveChannelCategory = async (channelId: string, categoryId?: string, categoryName?: string): Promise<Channel | Refused> => {
    const { categoryId: formerId = null, categoryName: formerName = null } = channels.find(({ id }) => id === channelId) ?? {}
    const place = { categoryId: categoryId || null, categoryName: categoryName || null }
    show(channelId, place)
    const answer = await channelsApi.updateChannel(channelId, place)
    if (isRefused(answer)) show(channelId, { categoryId: formerId, categoryName: formerName })
    else toast.success(t('Channel dipindahkan ke {{name}}', { name: place.categoryName ?? t('Tanpa Kategori') }))
    return answer
  }

  return {
    channelForSettings,
    setChannelForSettings,
    isWebhookDialogOpen,
    setIsWebhookDialogOpen,
    handleUpdateChannelSettings,
    handleMoveChannelCategory,
  }
}
