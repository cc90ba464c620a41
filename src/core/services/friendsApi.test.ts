/*
 * Checks how friends and requests are read from differently shaped entries, when nothing may be
 * asked at all, and which people a search finds. Each test starts signed in, and those about a
 * missing session or user take that away again.
 */
import { beforeEach, expect, test } from 'vitest'
import { fakeService } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { friendsApi } from './friendsApi'
import { searchUsers } from './searchUsers'

beforeEach(() => signIn())

/**
 * The username 'rezak1' comes from this mail address: the part before the @, in lower case and
 * without its '.' and '+'.
 */
const reza = { id: 'reza', firstName: 'Reza', lastName: 'Kurnia', email: 'Reza.K+1@kebun.test', imageUrl: '/reza.png', status: 'idle' }
const asFriend = {
  id: 'reza',
  name: 'Reza Kurnia',
  username: 'rezak1',
  email: reza.email,
  avatar: '/reza.png',
  status: 'idle',
}

test.each([
  ['alone', reza],
  ['under "friend"', { id: 'friendship_1', friend: reza }],
  ['under "user"', { id: 'friendship_1', name: '', user: reza }],
])('a friend is the same person whether the record stands %s', async (_where, entry) => {
  fakeService({ 'GET /v1/community/friends?userId=ayu': [entry] })
  expect(await friendsApi.getFriends()).toEqual([asFriend])
})

test('a request that tells no name still has one', async () => {
  fakeService({ 'GET /v1/community/friends/requests': [{ id: 'request_1' }] })
  const [request] = (await friendsApi.loadFriendRequests()) ?? []
  expect(request).toMatchObject({ name: 'Pengguna Quorvane', username: null, direction: 'incoming', status: 'pending' })
})

test.each([
  ['nobody is signed in', () => localStorage.removeItem('token'), undefined],
  ['the user is not known', () => localStorage.removeItem('quorvane_current_user'), undefined],
  ['the user is "me"', () => undefined, 'me'],
])('nothing is asked while %s', async (_when, arrange, userId) => {
  // Has to run after the sign-in of beforeEach and before the call. The "me" case changes nothing
  // in storage, since there the argument itself stops the request.
  arrange()
  const { sent } = fakeService()
  expect(await friendsApi.getFriends(userId)).toEqual([])
  expect(sent).toEqual([])
})

// Spaces around the query, its @ and its capitals don't count. 'usr_sari1' hits an id and 'dewi' a
// last name, while 'kebun.test' occurs just in the mail addresses and finds nobody.
test.each([
  [' @REZA ', ['reza']],
  ['usr_sari1', ['usr_sari1']],
  ['dewi', ['usr_sari1']],
  ['kebun.test', []],
])('searching for %j finds %j', async (query, ids) => {
  const sari = { id: 'usr_sari1', name: 'Shown only without a full name', firstName: 'Sari', lastName: 'Dewi', email: 's@kebun.test' }
  // The empty directory is what sends the search on to the list of users.
  fakeService({ 'GET /v1/community/members': [], 'GET /v1/users?limit=100': { data: [reza, sari] } })
  expect((await searchUsers(query))?.map(({ id }) => id)).toEqual(ids)
})

test('searching for "@" alone asks nothing, and silence is no answer', async () => {
  const { sent } = fakeService()
  expect(await searchUsers(' @ ')).toEqual([])
  expect(sent).toEqual([])
  expect(await searchUsers('reza')).toBeNull()
})
