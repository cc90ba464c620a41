/*
 * Sets down how `mergeFriends` makes one list of friends, direct conversations and the directory:
 * the id decides who is who, a conversation can add its other person, and entries that name nobody
 * are dropped. The helpers fill in the required fields, so each test writes only what matters to
 * it.
 */
import { expect, test } from 'vitest'
import type { Channel, CurrentUser, Friend, Person } from '@/core/records'
import { mergeFriends } from './mergeFriends'

const ani: CurrentUser = { id: '1', name: 'Ani', email: 'ani@quorvane.test', avatar: null }
/**
 * The `idle` default differs from the `offline` of somebody known only from a conversation, so the
 * status shows where an entry came from.
 */
const friend = (id: string, name: string, more: Partial<Friend> = {}): Friend => ({
  id,
  name,
  username: null,
  avatar: null,
  email: '',
  status: 'idle',
  ...more,
})
const talk = (id: string, name: string, more: Partial<Channel> = {}): Channel => ({ id, name, category: 'DIRECT MESSAGES', ...more })

const merge = (friends: Friend[], dmChannels: Channel[], people: Person[] = [], currentUser: CurrentUser | null = ani) =>
  mergeFriends({ friends, dmChannels, people, currentUser })
const brief = (merged: Friend[]) => merged.map(({ id, name, status }) => [id, name, status])

test('a friend keeps their own name and presence, and takes everything else from the directory', () => {
  const known = { id: '2', name: 'Budi S.', username: 'budi', avatar: '/budi.png', email: 'budi@quorvane.test', status: 'online' } as const
  // `Budi` and `idle` stay, while the username `old` gives way to `budi`.
  expect(merge([friend('2', 'Budi', { username: 'old' })], [], [known])).toEqual([{ ...known, name: 'Budi', status: 'idle' }])
})

test('namesakes stay two people, also the one who bears one’s own name', () => {
  const people: Person[] = [{ id: '7', name: 'Budi', username: 'other' }]
  // ANI has id 3 and the current user id 1, so the shared name does not drop her.
  expect(brief(merge([friend('2', 'Budi'), friend('3', 'ANI')], [], people))).toEqual([
    ['2', 'Budi', 'idle'],
    ['3', 'ANI', 'idle'],
  ])
})

test('whoever one writes with is listed too, by the whole id and only once', () => {
  const people: Person[] = [
    { id: '2', name: 'Dua', status: 'offline' },
    { id: '12', name: 'Dua Belas', status: 'dnd' },
  ]
  // `dm-1-12` must lead to 12, not to 2, and takes the directory's name instead of `Lama`. Citra
  // is a friend already and is not repeated. `dm-5` names just one id and still counts. The group,
  // the bare title `Direct Message` and the id `u1` add nobody.
  const talks = [
    talk('dm-1-12', 'Lama'),
    talk('dm-1-4', 'Citra', { dmUserId: '4' }),
    talk('dm-5', 'Dewi Ayu!'),
    talk('gdm-1-2', 'Dapur'),
    talk('dm-1-6', 'Direct Message'),
    talk('dm-1-u1', 'Seseorang'),
  ]
  const merged = merge([friend('4', 'Citra')], talks, people)
  expect(brief(merged)).toEqual([
    ['4', 'Citra', 'idle'],
    ['12', 'Dua Belas', 'dnd'],
    ['5', 'Dewi Ayu!', 'offline'],
  ])
  // No username is made out of the name of a conversation.
  expect(merged.at(-1)?.username).toBeNull()
})

test('nobody is made up', () => {
  // Dropped for the id `u1`, for two names that stand for no one in particular, one with a space
  // before it, and for being oneself.
  const unnamed = [friend('u1', 'Budi'), friend('8', ' Pengguna Quorvane'), friend('9', 'Teman'), friend('1', 'Ani')]
  expect(merge(unnamed, [])).toEqual([])
  expect(merge([friend('2', 'Budi')], [talk('dm-1-4', 'Citra')], [], null)).toEqual([])
  // With empty ids the same email makes them one: the later name wins, in the earlier place.
  const twice = [friend('', 'Budi', { email: 'b@x.io' }), friend('2', 'Citra'), friend('', 'Budi Baru', { email: 'b@x.io' })]
  expect(merge(twice, []).map(({ name }) => name)).toEqual(['Budi Baru', 'Citra'])
})
