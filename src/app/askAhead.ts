import { apiPath, request, shareAnswers } from '@/core/http'
import { homeColonyId } from '@/core/localCache'
import { readStoredUser } from '@/core/services/storedUser'
import { readSessionUser } from '@/core/session/sessionUser'
import { readPlace } from './address'

/**
 * The page's first script, and a small one: while the browser still reads the others, it asks for what a channel's address needs.
 * The services ask the same in the same words a moment later, and get these answers.
 */
export const endSharing = shareAnswers()

const ask = (path: string, params: Record<string, unknown>) => void request('GET', path, undefined, { params })

const { colonyId = homeColonyId, channelId } = readPlace()
const isHome = colonyId === homeColonyId
const user = readSessionUser()

if (user && (channelId || !isHome)) {
  if (channelId) ask(apiPath`/v1/colony/channels/${channelId}/messages`, { limit: 100 })
  ask('/v1/colony/channels', isHome ? {} : { colonyId })
  ask('/v1/colony/colonies', { userId: user.id, email: readStoredUser()?.email })
  void import('@/chat/channel-screen/ChannelView')
  void (isHome ? import('@/chat/sidebar/home/HomeSidebar') : import('@/chat/sidebar/channels/ColonyChannelList'))
}
