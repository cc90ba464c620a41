import { useState } from 'react'
import type { Channel } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'

type Input = { channels: Channel[]; setChannels(change: (channels: Channel[]) => Channel[]): void; t: Translate }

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
export function useChannelSettings({ channels, setChannels, t }: Input) {
  const [channelForSettings, setChannelForSettings] = useState<Channel | null>(null)
  const [isWebhookDialogOpen, setIsWebhookDialogOpen] = useState(false)

  const show = (channelId: string, changes: Partial<Channel>) =>
    setChannels((latest) => latest.map((channel) => (channel.id === channelId ? { ...channel, ...changes } : channel)))

  /** Raises when the service refuses: the open dialog then says so. */
  const handleUpdateChannelSettings = async (channelId: string, settings: ChannelSettings): Promise<void> => {
    const changes = travelling(settings)
    const answer = await channelsApi.updateChannel(channelId, changes)
    if ('success' in answer) {
      toast.error(t('Gagal menyimpan perubahan channel'))
      throw new Error(answer.message || t('Gagal menyimpan perubahan channel'))
    }
    show(channelId, changes) // what else the service changes with it, it tells everybody
    setChannelForSettings((open) => (open?.id === channelId ? { ...open, ...changes } : open))
    toast.success(t('Pengaturan channel berhasil disimpan!'))
  }

  /** Without a category the channel stands outside of them all. Answers why the service has refused it, if it has. */
  const handleMoveChannelCategory = async (channelId: string, categoryId?: string, categoryName?: string): Promise<string> => {
    const { categoryId: formerId = null, categoryName: formerName = null } = channels.find(({ id }) => id === channelId) ?? {}
    const place = { categoryId: categoryId || null, categoryName: categoryName || null }
    show(channelId, place)
    const answer = await channelsApi.updateChannel(channelId, place)
    if ('success' in answer) {
      show(channelId, { categoryId: formerId, categoryName: formerName })
      return answer.message || t('Gagal memindahkan channel')
    }
    toast.success(t('Channel dipindahkan ke {{name}}', { name: place.categoryName ?? t('Tanpa Kategori') }))
    return ''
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
