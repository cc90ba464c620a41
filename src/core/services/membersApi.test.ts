/*
 * Checks how membersApi fills the gaps in what the service tells of a person, and where it looks
 * when the directory is empty.
 */
import { expect, test } from 'vitest'
import { fakeService } from '../testing/fakeService'
import { membersApi } from './membersApi'

// A given name wins over first and last name, and a missing status reads as 'online'. Without any
// name the part of the mail address before the @ serves, and the platform role 'OWNER' becomes
// 'admin'.
test.each([
  [
    { name: 'Ayu', firstName: 'Ayu', lastName: 'Lestari' },
    { name: 'Ayu', username: null, avatar: null, status: 'online' },
  ],
  [{ email: 'Ayu.L+1@kebun.test' }, { name: 'Ayu.L+1', username: 'ayul1' }],
  [
    { imageUrl: '/ayu.png', status: 'dnd' },
    { name: 'Pengguna Quorvane', username: null, avatar: '/ayu.png', status: 'dnd' },
  ],
  [{ platformRole: 'OWNER' }, { role: 'admin' }],
])('%j is shown as %j', async (entry, person) => {
  fakeService({ 'GET /v1/colony/members': { members: [{ id: 'ayu', ...entry }] } })
  // The role 'member' is expected unless the case names another, since person is spread after it.
  expect(await membersApi.getMembers()).toMatchObject([{ id: 'ayu', role: 'member', ...person }])
})

test('an empty directory leads to the list of users', async () => {
  fakeService({ 'GET /v1/colony/members': [], 'GET /v1/users?limit=100': { data: [{ id: 'ayu', firstName: 'Ayu', lastName: 'Lestari' }] } })
  expect(await membersApi.getMembers()).toMatchObject([{ id: 'ayu', name: 'Ayu Lestari' }])
  // With neither list answered the result is empty, not null.
  fakeService()
  expect(await membersApi.getMembers()).toEqual([])
})

test('a colony’s member whom the service doesn’t name can be listed all the same', async () => {
  fakeService({ 'GET /v1/colony/colonies/hub_1/members': [{ id: 'ayu', name: null, role: 'owner' }] })
  expect(await membersApi.getColonyMembers('hub_1')).toEqual([{ id: 'ayu', name: 'Pengguna Quorvane', role: 'owner' }])
})
