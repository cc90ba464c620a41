/*
 * Follows the person's games, linked accounts and outside apps through the calls of gamesAppsApi,
 * looking both at what is sent and at the list kept on the device. Changes to games and accounts
 * show before the service answers, wait when it is silent and are undone when it refuses. Access
 * of outside apps is the opposite case: it changes on the device after the service has agreed.
 */
import { beforeEach, expect, test } from 'vitest'
import { sendAllWaiting } from '../outbox/startOutbox'
import type { ConnectedAccount } from '../records'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { gamesAppsApi } from './gamesAppsApi'
import { readOwnList } from './ownLists'

const steam: ConnectedAccount = {
  id: 'conn_1',
  platformId: 'steam',
  accountName: 'Ayu',
  platformName: 'Steam',
  icon: '⚙️',
  displayOnProfile: true,
  displayStatus: true,
}
/**
 * The id is taken off because addConnection makes its own.
 */
const { id: _, ...account } = { ...steam, platformId: 'x', platformName: 'X' }
const platforms = () => readOwnList('connections').map(({ platformId }) => platformId)

beforeEach(() => signIn())

test('a change shows at once, is sent once, and a list that comes meanwhile doesn’t undo it', async () => {
  // The GET below answers with this same array and the POST adds to it, so a later load sees what
  // was stored.
  const stored = [steam]
  const { sent } = fakeService({
    'GET /v1/community/connections': () => stored,
    'POST /v1/community/connections': (body: ConnectedAccount) => {
      stored.push(body)
      return body
    },
    'PUT /v1/community/connections/conn_1': { ...steam, displayStatus: false },
  })
  await gamesAppsApi.getUserConnections()
  // Not awaited on purpose: the next two checks must see the changes before any answer has come.
  const changes = [gamesAppsApi.addConnection(account), gamesAppsApi.toggleConnectionField('conn_1', 'displayStatus', false)]
  // The new account stands in front while it is on its way. After the reload below the service's
  // order holds, with 'steam' first.
  expect(platforms()).toEqual(['x', 'steam'])
  expect(readOwnList('connections').at(-1)?.displayStatus).toBe(false)
  await Promise.all(changes)
  expect((await gamesAppsApi.getUserConnections()).map(({ platformId }) => platformId)).toEqual(['steam', 'x'])
  expect(sent.filter(({ request }) => !request.startsWith('GET')).map(({ request }) => request)).toEqual([
    'POST /v1/community/connections',
    'PUT /v1/community/connections/conn_1',
  ])
})

test('without an answer a change waits, and goes out when the service is back', async () => {
  fakeService()
  // Nobody answers, yet the record comes back and not a refusal: an unanswered change counts as
  // kept.
  const game = await gamesAppsApi.addGame('Catur')
  expect(game).toMatchObject({ name: 'Catur', icon: '🎮', enabled: true, id: expect.stringMatching(/^game_/) })
  expect(readOwnList('games')).toEqual([game])
  const { sent } = fakeService({ 'POST /v1/community/games': (body: unknown) => body })
  sendAllWaiting()
  // The waiting change is sent in the background, so the test has to poll for it.
  await expect.poll(() => sent.length).toBe(1)
  // The id made on the device goes out with the record, which is why the list still holds one game
  // and not two.
  expect(sent[0]?.body).toEqual(game)
  expect(readOwnList('games')).toEqual([game])
})

test('a list that the service can’t store holds up no other', async () => {
  // Only games have a reply here. The account's change stays unanswered, and the game must go out
  // all the same.
  const { sent } = fakeService({ 'POST /v1/community/games': (body: unknown) => body })
  await gamesAppsApi.addConnection(account)
  await gamesAppsApi.addGame('Catur')
  expect(sent.map(({ request }) => request)).toEqual(['POST /v1/community/connections', 'POST /v1/community/games'])
})

test('what the service refuses is put back, and it says why', async () => {
  fakeService({ 'GET /v1/community/connections': [steam], 'DELETE /v1/community/connections/conn_1': refuse(403, 'Tidak boleh.') })
  await gamesAppsApi.getUserConnections()
  expect(await gamesAppsApi.removeConnection('conn_1')).toMatchObject({ success: false, message: 'Tidak boleh.' })
  expect(readOwnList('connections')).toEqual([steam])
})

test('an empty list is an answer, a missing one is none', async () => {
  const { replies } = fakeService({ 'GET /v1/community/connections': [steam] })
  await gamesAppsApi.getUserConnections()
  // Without this reply the next load gets no list, and the stored one has to stay. The empty list
  // set afterwards is an answer and clears it.
  delete replies['GET /v1/community/connections']
  expect(await gamesAppsApi.getUserConnections()).toEqual([steam])
  replies['GET /v1/community/connections'] = []
  expect(await gamesAppsApi.getUserConnections()).toEqual([])
})

test('an outside app keeps its card until the service has taken its access away', async () => {
  const app = { id: 'app_1', name: 'Kalender', permissionsList: [] }
  const { replies } = fakeService({ 'GET /v1/community/apps': [app] })
  await gamesAppsApi.getAuthorizedApps()
  expect(await gamesAppsApi.deauthorizeApp('app_1')).toMatchObject({ success: false, isUnanswered: true })
  // With the list no longer answered, the next read comes from storage and shows that the failed
  // removal left the app there.
  delete replies['GET /v1/community/apps']
  expect(await gamesAppsApi.getAuthorizedApps()).toEqual([app])
  replies['DELETE /v1/community/apps/app_1'] = { success: true }
  expect(await gamesAppsApi.deauthorizeApp('app_1')).toEqual({ success: true })
  expect(await gamesAppsApi.getAuthorizedApps()).toEqual([])
})
