import { ColonyChannelList, HomeSidebar } from '@/chat/sidebar/ChannelsSidebar'
import { homeColonyId } from '@/core/localCache'
import { channelsApi } from '@/core/services/channelsApi'
import { coloniesApi } from '@/core/services/coloniesApi'
import { messagesApi } from '@/core/services/messagesApi'
import { readSessionUser } from '@/core/session/sessionUser'
import { readPlace } from './address'
import { homeViews } from './home/HomeViewRouter'
import { ChannelView } from './layout/regions/MainContent'

/**
 * What the address needs is asked for at once and side by side: its lists and messages, and the parts that show them. Whoever asks for
 * the same when the page is drawn gets these answers. Answers when the parts are here.
 */
export async function loadAhead(): Promise<void> {
  const { homeView, colonyId = homeColonyId, channelId = '' } = readPlace()
  const isHome = colonyId === homeColonyId
  const user = readSessionUser()
  if (user && !(isHome && !channelId)) {
    if (channelId) void messagesApi.getMessages(channelId)
    void channelsApi.getChannels(isHome ? undefined : colonyId)
    void coloniesApi.loadColonies(user.id)
  }
  const view = isHome && !channelId ? homeViews[homeView ?? 'ai'] : ChannelView
  const list = isHome ? HomeSidebar : ColonyChannelList
  await Promise.all([view, list].map((part) => part.load?.()))
}
