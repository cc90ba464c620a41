/*
 * What `useChannelModals` needs from its caller to read, change and show channels.
 */
import type { Channel } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'

export type ChannelModalsInput = {
  activeColonyId: string
  channels: Channel[]
  setChannels(change: (channels: Channel[]) => Channel[]): void
  /**
   * The function form picks the next id from the active one.
   */
  showChannel(next: string | ((activeId: string) => string)): void
  t: Translate
}
