import { ColonyChannelList, HomeSidebar } from '@/chat/sidebar/ChannelsSidebar'
import { homeColonyId } from '@/core/localCache'
import { knowsMessagesOf } from '@/core/messageCache'
import { channelsApi } from '@/core/services/channelsApi'
import { colonyRecords } from '@/core/services/colony/colonyRecords'
import { messagesApi } from '@/core/services/messagesApi'
import { readSessionUser } from '@/core/session/sessionUser'
import { readPlace } from './address'
import { homeViews } from './home/HomeViewRouter'
import { ChannelView } from './layout/regions/MainContent'

/** The lists without which a channel can't be shown. Whoever asks for them once the page stands gets the same answers. */
function loadLists(colonyId: string, channelId: string): Promise<unknown>[] {
  const user = readSessionUser()
  if (!user) return []
  const messages = channelId ? [messagesApi.getMessages(channelId)] : []
  return [...messages, channelsApi.getChannels(colonyId === homeColonyId ? undefined : colonyId), colonyRecords.loadColonies(user.id)]
}

/** Asks for all that the address needs, at once and side by side. Answers when there is enough to draw. */
export async function loadAhead(): Promise<void> {
  const { homeView, colonyId = homeColonyId, channelId = '' } = readPlace()
  const isHome = colonyId === homeColonyId
  if (isHome && !channelId) {
    const view = homeViews[homeView ?? 'ai']
    if (view.load) await Promise.all([view.load(), HomeSidebar.load()]) // the assistant comes with the page
    return
  }
  const isKnown = knowsMessagesOf(channelId) // this device can show it without the service
  const lists = loadLists(colonyId, channelId)
  await Promise.all([ChannelView.load(), (isHome ? HomeSidebar : ColonyChannelList).load(), ...(isKnown ? [] : lists)])
}
