import type { Channel } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'
import { useChannelDeletion } from './useChannelDeletion'
import { useChannelEdit } from './useChannelEdit'
import { useNewChannel } from './useNewChannel'

export type ChannelModalsInput = {
  activeColonyId: string
  setChannels(change: (channels: Channel[]) => Channel[]): void
  activeChannelId: string
  setActiveChannelId(id: string): void
  t: Translate
}

/** What the dialogs that create, change and delete channels hold and do. */
export function useChannelModals(input: ChannelModalsInput) {
  const edit = useChannelEdit(input)
  const deletion = useChannelDeletion(input)
  return { ...useNewChannel(input), ...edit, ...deletion }
}
