import { untilLoaded } from '@/ui/untilLoaded'
import { readPlace } from './address'

/** An address that leads into a channel will need these parts: they come while the lists are still asked for. */
export function loadAhead(): void {
  if (!readPlace().channelId) return
  void untilLoaded(() => import('@/chat/channel-screen/ChannelView'))
  void untilLoaded(() => import('@/chat/sidebar/channels/ColonyChannelList'))
}
