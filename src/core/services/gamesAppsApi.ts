/*
 * Keeps the signed-in person's games and linked accounts in step with the service, and manages the
 * outside apps that have access. For the first two, load refreshes the stored list, changes go
 * through changeList, and callers get what is stored, so an unanswered request still yields a
 * list. Outside apps skip that path: their list is written when it comes, and one is removed after
 * the service has confirmed it.
 */
import { apiPath, request, storedToken } from '../http'
import { makeId } from '../ids'
import { addMissing, type MendedField } from '../mendFields'
import { inTurn } from '../outbox/inTurn'
import { listChangeShelf, listPaths } from '../outbox/listChangeShelf'
import type { AuthorizedApp, ConnectedAccount, ListChange, RegisteredGame } from '../records'
import { readItem, writeItem } from '../storage'
import { ask, isRefused, loadList, type Refused, recordsOf } from './answers'
import { changeList } from './listChanges'
import { type OwnListName, type OwnLists, readOwnList, settleOwnList } from './ownLists'

/**
 * Success widens to boolean in this type, so callers tell a refusal apart with isRefused and not
 * by that field.
 */
const done = { success: true }

/** Never asked while a change is on its way: the answer would not know of it yet. */
function load<N extends OwnListName>(name: N, needed: (keyof OwnLists[N][number] & MendedField)[]): Promise<void> {
  // Waits its turn under the name of the list's own shelf, so that loads and changes of one list
  // don't overlap.
  return inTurn(listChangeShelf(name).name, async () => {
    // Remembered before the request, because someone else may have signed in by the time the
    // answer comes. Such a list is dropped, or it would land among another person's data.
    const session = storedToken()
    const { body } = await request('GET', listPaths[name], undefined, { mayRepeat: true })
    const list = recordsOf<OwnLists[N][number]>(body)
    if (list && storedToken() === session) settleOwnList(name, addMissing(list, needed) as OwnLists[N])
  })
}

/**
 * Answers with the record made here, id included, whether the service has confirmed it or the
 * change still waits. Only a refusal takes its place.
 */
async function add<T extends { id: string }>(list: ListChange['list'], record: T): Promise<T | Refused> {
  const answer = await changeList({ list, recordId: record.id, method: 'POST', fields: record })
  return isRefused(answer) ? answer : record
}

/** The signed-in person's registered apps, linked accounts, and the outside apps that may use the account. */
export const gamesAppsApi = {
  async getRegisteredGames(): Promise<RegisteredGame[]> {
    await load('games', ['name', 'icon'])
    return readOwnList('games')
  },

  addGame: (name: string, icon = '🎮') => add<RegisteredGame>('games', { id: makeId('game'), name, enabled: true, icon }),

  toggleGameOverlay: (id: string, enabled: boolean) => changeList({ list: 'games', recordId: id, method: 'PUT', fields: { enabled } }),

  removeGame: (id: string) => changeList({ list: 'games', recordId: id, method: 'DELETE', fields: {} }),

  async getUserConnections(): Promise<ConnectedAccount[]> {
    await load('connections', ['platformId', 'platformName', 'accountName', 'icon'])
    return readOwnList('connections')
  },

  addConnection: (account: Omit<ConnectedAccount, 'id'>) => add<ConnectedAccount>('connections', { ...account, id: makeId('conn') }),

  // Sends the one field that changed: for displayStatus and false, the fields are { displayStatus:
  // false }.
  toggleConnectionField: (id: string, field: 'displayOnProfile' | 'displayStatus', value: boolean) =>
    changeList({ list: 'connections', recordId: id, method: 'PUT', fields: { [field]: value } }),

  removeConnection: (id: string) => changeList({ list: 'connections', recordId: id, method: 'DELETE', fields: {} }),

  async getAuthorizedApps(): Promise<AuthorizedApp[]> {
    const list = await loadList<AuthorizedApp>('/v1/community/apps', undefined, ['name', 'permissionsList'])
    // An empty list is truthy and gets written, so it clears the stored apps. Null leaves them and
    // leads to the stored list below.
    if (list) writeItem('quorvane_authorized_apps', list)
    return list ?? readItem('quorvane_authorized_apps')
  },

  /** Holds only once the service has said so: until then the app still has its access. */
  async deauthorizeApp(id: string): Promise<typeof done | Refused> {
    const answer = await ask('DELETE', apiPath`/v1/community/apps/${id}`)
    if (isRefused(answer)) return answer
    writeItem(
      'quorvane_authorized_apps',
      readItem('quorvane_authorized_apps').filter((app) => app.id !== id),
    )
    return done
  },
}
