import { request } from '../http'
import { loadStoredChannels, loadStoredColonies, saveStoredChannels, saveStoredColonies } from '../localCache'
import type { Colony } from '../records'
import { isRecord } from '../shapes'
import { announce, type Delivered } from '../windowEvents'
import { channelShelf } from './channelShelf'
import { carryListChanges, sendListChanges } from './listChangeShelf'
import { tellOtherTabs } from './otherTabs'
import { type Shelf, sendLater, sendWaiting, shelve } from './outbox'

/** The service gives a colony an id of its own: its channels follow it there. */
function carryChannels({ was, now }: Delivered<Colony>): void {
  if (!was || !now || now.delivery) return
  carryListChanges(was.id, now.id)
  const move = (id?: string | null) => id?.replace(was.id, now.id)
  saveStoredChannels(
    loadStoredChannels().map((channel) =>
      channel.colonyId === was.id ? { ...channel, colonyId: now.id, hubId: now.id, categoryId: move(channel.categoryId) } : channel,
    ),
  )
}

/**
 * Colonies that were founded or joined while the service was silent. They stand in the list of all colonies, with the
 * request that is still to be answered.
 */
export const colonyShelf: Shelf<Colony> = {
  name: 'colonies',
  read: loadStoredColonies,
  write: (change) => saveStoredColonies(change(loadStoredColonies())),
  post: async ({ id: clientId, entrance = '', entranceBody }) => {
    const { status, body } = await request('POST', entrance, { ...entranceBody, clientId }, { mayRepeat: true })
    if (status === 404 || status === 410) return { status: 403, body } // no such invite, or no longer: what was written there stays
    return { status, body: isRecord(body) && isRecord(body.colony) ? body.colony : body }
  },
  tell: (change) => {
    carryChannels(change)
    announce('quorvane_colony_delivery', change)
    if (change.now && !change.now.delivery) tellOtherTabs({ event: 'quorvane_colony_delivery', detail: change })
    void sendWaiting(channelShelf)
    sendListChanges()
  },
}

/** Without an answer: what asked for it is repeated until there is one. */
export function enterLater(colony: Colony, entrance: string, entranceBody: object): Colony {
  const waiting = shelve(colonyShelf, { ...colony, entrance, entranceBody: { ...entranceBody } })
  sendLater(colonyShelf)
  return waiting
}
