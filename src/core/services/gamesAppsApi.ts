import { apiPath, isFailure, storedToken } from '../http'
import { makeId } from '../ids'
import { inTurn } from '../outbox/inTurn'
import { sendWaiting, shelve } from '../outbox/outbox'
import { ownListPaths, ownListShelf } from '../outbox/ownListShelf'
import type { AuthorizedApp, ConnectedAccount, OwnListChange, RegisteredGame, Unsent } from '../records'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'
import { isRefused, loadList, type Refused, refused, send } from './answers'
import { readOwnList, settleOwnList } from './ownLists'

const done = { success: true }

/** Never asked while a change is on its way: the answer would not know of it yet. */
function load<T extends object>(path: string, needed: (keyof T & string)[], settle: (list: T[]) => void): Promise<void> {
  return inTurn(ownListShelf.name, async () => {
    const session = storedToken()
    const list = await loadList<T>(path, undefined, needed)
    if (list && storedToken() === session) settle(list)
  })
}

const forget = (isForgotten: (change: Unsent & OwnListChange) => boolean): void => {
  if (!ownListShelf.read().some(isForgotten)) return
  ownListShelf.write((changes) => changes.filter((one) => !isForgotten(one)))
  announce('quorvane_own_lists_changed')
}

/** Somebody has read why they went back. */
export const forgetRefusedChanges = (list: OwnListChange['list']): void =>
  forget((change) => change.list === list && change.delivery === 'refused')

/** Shows at once (`useOwnList`). Without an answer it goes out when the service is back; what it refuses is put back. */
async function change(change: Omit<OwnListChange, 'id'>): Promise<typeof done | Refused> {
  const id = makeId('change')
  shelve(ownListShelf, { ...change, id })
  await sendWaiting(ownListShelf)
  const refusal = ownListShelf.read().find((one) => one.id === id && one.delivery === 'refused')
  if (!refusal) return done
  forget((one) => one.id === id)
  return refused(refusal.refusal)
}

async function add<T extends { id: string }>(list: OwnListChange['list'], record: T): Promise<T | Refused> {
  const answer = await change({ list, recordId: record.id, method: 'POST', fields: record })
  return isRefused(answer) ? answer : record
}

/** The signed-in person's registered apps, linked accounts, and the outside apps that may use the account. */
export const gamesAppsApi = {
  async getRegisteredGames(): Promise<RegisteredGame[]> {
    await load<RegisteredGame>(ownListPaths.games, ['name', 'icon', 'lastPlayed'], (list) => settleOwnList('games', list))
    return readOwnList('games')
  },

  addGame: (name: string, icon = '🎮', verified = false) =>
    add<RegisteredGame>('games', { id: makeId('game'), name, verified, lastPlayed: 'Baru saja', enabled: true, icon }),

  toggleGameOverlay: (id: string, enabled: boolean) => change({ list: 'games', recordId: id, method: 'PUT', fields: { enabled } }),

  removeGame: (id: string) => change({ list: 'games', recordId: id, method: 'DELETE', fields: {} }),

  async getUserConnections(): Promise<ConnectedAccount[]> {
    const needed = ['platformId', 'platformName', 'accountName', 'icon'] as const
    await load<ConnectedAccount>(ownListPaths.connections, [...needed], (list) => settleOwnList('connections', list))
    return readOwnList('connections')
  },

  addConnection: (account: Omit<ConnectedAccount, 'id'>) => add<ConnectedAccount>('connections', { ...account, id: makeId('conn') }),

  toggleConnectionField: (id: string, field: 'displayOnProfile' | 'displayStatus', value: boolean) =>
    change({ list: 'connections', recordId: id, method: 'PUT', fields: { [field]: value } }),

  removeConnection: (id: string) => change({ list: 'connections', recordId: id, method: 'DELETE', fields: {} }),

  async getAuthorizedApps(): Promise<AuthorizedApp[]> {
    const list = await loadList<AuthorizedApp>('/v1/community/apps', undefined, ['name', 'permissionsList'])
    if (list) writeItem('quorvane_authorized_apps', list)
    return list ?? readItem('quorvane_authorized_apps')
  },

  /** Holds only once the service has said so: until then the app still has its access. */
  async deauthorizeApp(id: string): Promise<typeof done | Refused> {
    const answer = await send('DELETE', apiPath`/v1/community/apps/${id}`, undefined, isFailure)
    if (isRefused(answer)) return answer
    writeItem(
      'quorvane_authorized_apps',
      readItem('quorvane_authorized_apps').filter((app) => app.id !== id),
    )
    return done
  },
}
