/*
 * Checks that a presence noted while a list of people is loading wins over the status in that
 * list.
 */
import { expect, test } from 'vitest'
import { fakeService } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { friendsApi } from './friendsApi'
import { membersApi } from './membersApi'
import { notePresence } from './presences'

test.each([
  ['friends', friendsApi.loadFriends],
  ['people', membersApi.getMembers],
  ['members', () => membersApi.getColonyMembers('hub_kebun')],
])('what is told of a friend holds over a list of %s that is on its way, but not over the next one', async (_, load) => {
  signIn()
  fakeService({ '*': [{ id: 'eko', name: 'Eko', status: 'online' }] })
  // notePresence stores a new object each time and laterPresences compares by identity, so even
  // 'online', the service's own word here, counts as news.
  for (const status of ['dnd', 'online', 'idle'] as const) {
    const list = load()
    notePresence('eko', 'offline')
    notePresence('eko', status)
    expect(await list).toMatchObject([{ id: 'eko', status }])
  }
  // Nothing is noted after this load began, so the 'idle' told before it gives way.
  expect(await load()).toMatchObject([{ id: 'eko', status: 'online' }])
})
