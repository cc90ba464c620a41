/*
 * Puts raw replies behind a fake service and checks what colonyExtrasApi makes of them: a sparse
 * and a nested invitation, a sound's volume, and a refused acceptance. The invitation case signs
 * in first, because loadServerInvitations answers with an empty list when no token is stored.
 */
import { expect, test } from 'vitest'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { colonyExtrasApi } from './colonyExtrasApi'

test.each([
  [{ id: 'i1' }, { serverId: 'i1', serverName: 'Server', inviterName: 'Pengguna Quorvane', serverIconUrl: null }],
  [
    { id: 'i1', hub: { id: 'hub_kebun', name: 'Kebun', membersCount: 4 }, from: { firstName: 'Reza', imageUrl: '/reza.png' } },
    { serverId: 'hub_kebun', serverName: 'Kebun', membersCount: 4, inviterName: 'Reza', inviterAvatar: '/reza.png' },
  ],
])('the invitation %j reads as %j', async (entry, invitation) => {
  signIn()
  fakeService({ 'GET /v1/colony/server-invitations': { invitations: [entry] } })
  expect(await colonyExtrasApi.loadServerInvitations()).toMatchObject([invitation])
})

// The text '0.5' becomes the number 0.5. A volume of 0 and a missing one are both falsy after the
// conversion, so they end as 1.
test.each([
  ['0.5', 0.5],
  [0, 1],
  [undefined, 1],
])('a sound of volume %j plays at %d', async (volume, played) => {
  fakeService({ 'GET /v1/colony/colonies/hub_kebun/sounds': [{ id: 's1', name: 'Ting', soundUrl: '/ting.mp3', volume }] })
  expect(await colonyExtrasApi.getServerSounds('hub_kebun')).toMatchObject([{ emoji: '🔊', url: '/ting.mp3', volume: played }])
})

test('whoever is refused by a colony has not joined it', async () => {
  fakeService({ '*': refuse(403, 'Kamu diblokir.') })
  expect(await colonyExtrasApi.acceptServerInvitation('i1')).toEqual({ success: false, message: 'Kamu diblokir.' })
})
