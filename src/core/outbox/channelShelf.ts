import { request } from '../http'
import { loadStoredChannels, loadStoredColonies, saveStoredChannels } from '../localCache'
import type { Channel } from '../records'
import { announce } from '../windowEvents'
import { carryWords } from './carryWords'
import { tellOtherTabs } from './otherTabs'
import type { Shelf } from './outbox'

/** Channels of colonies that the service doesn't know yet. What is written in one goes out after it. */
export const channelShelf: Shelf<Channel> = {
  name: 'channels',
  read: loadStoredChannels,
  write: (change) => saveStoredChannels(change(loadStoredChannels())),
  post: async ({ delivery, authorId, refusal, id: clientId, ...channel }) => {
    const colony = loadStoredColonies().find(({ id }) => id === channel.colonyId)
    if (colony?.delivery === 'refused') return { status: 403, body: { message: colony.refusal } }
    if (colony?.delivery) return { status: 0, body: {} }
    const answer = await request('POST', '/v1/colony/channels', { ...channel, clientId }, { mayRepeat: true })
    return answer.status === 410 ? { ...answer, status: 403 } : answer // deleted since: what was written there stays
  },
  tell: (change) => {
    carryWords(change)
    announce('quorvane_channel_delivery', change)
    if (change.now && !change.now.delivery) tellOtherTabs({ event: 'quorvane_channel_delivery', detail: change })
  },
}
