/*
 * Checks how the other person of a direct conversation is worked out from friends, people,
 * messages and the channel's title. Each case hands `peerIn` just the sources it is about, and the
 * rest stay empty, so the result shows which source was used.
 */
import { expect, test } from 'vitest'
import type { CurrentUser, Friend, Message, Person } from '@/core/records'
import { resolveDmPeer } from './resolveDmPeer'

/**
 * Name and picture matter below: a title or a sender's picture equal to these must not be taken
 * for the peer's.
 */
const me: CurrentUser = { id: 'u1', email: 'ayu@contoh.id', name: 'Ayu Lestari', username: 'ayu', avatar: '/ayu.svg' }
const person = (id: string, name: string, more: Partial<Person> = {}): Person => ({ id, name, ...more })
const friend = (id: string, name: string, username: string | null = null): Friend => ({
  id,
  name,
  username,
  avatar: `/${id}.svg`,
  email: '',
  status: 'online',
})
const message = (senderId: string, senderName: string, senderAvatar: string | null): Message => ({
  id: `m-${senderId}`,
  channelId: 'dm-u1-u7',
  senderId,
  senderName,
  senderAvatar,
  content: 'Halo',
  createdAt: '2026-05-01T10:00:00Z',
})

type Known = { friends?: Friend[]; people?: Person[]; messages?: Message[]; channel?: { id?: string; name: string; dmUserId?: string } }
/**
 * The channel is spread after the default id, so a case can replace the id; otherwise the peer
 * comes from 'dm-u1-u7' read by 'u1', which is 'u7'.
 */
const peerIn = ({ friends = [], people = [], messages = [], channel = { name: '' } }: Known) =>
  resolveDmPeer({ channel: { id: 'dm-u1-u7', ...channel }, currentUser: me, friends, people, messages })

// Both usernames are null, so a comparison of usernames would make the two people equal. In the
// second half nobody has the id 'x', so the name falls back to the title.
test('people without a username or an id are not mistaken for each other', () => {
  const people = [person('u3', 'Tanpa Nama Pengguna', { username: null }), person('u7', 'Bima', { username: null })]
  expect(peerIn({ people })).toMatchObject({ id: 'u7', name: 'Bima' })
  expect(peerIn({ people, channel: { id: 'dm-x', name: 'Cahya' } })).toMatchObject({ id: 'x', name: 'Cahya' })
})

// Both friends fit the title 'Bima' and the wrong one stands first; only the id 'u7' picks the
// second.
test('a namesake is not the peer', () => {
  const friends = [friend('u9', 'Bima', 'bima9'), friend('u7', 'Bima', 'bima7')]
  expect(peerIn({ friends, channel: { name: '@Bima' } })).toEqual({ id: 'u7', name: 'Bima', username: 'bima7', avatar: '/u7.svg' })
})

// The title is the reader's own name and so is dropped. The first message is the reader's, and the
// name comes from the second, whose picture equals the reader's and is refused.
test('what the peer has written tells who it is; my own picture is never theirs', () => {
  const messages = [message('u1', 'Ayu Lestari', '/ayu.svg'), message('u7', 'Bima', '/ayu.svg')]
  expect(peerIn({ messages, channel: { name: 'Ayu Lestari' } })).toEqual({
    id: 'u7',
    name: 'Bima',
    username: '',
    avatar: undefined,
  })
})

// The first three titles are generic in any case of letters and give the standard name. The last
// loses its '# ' and serves as a name, but not as a username.
test.each([
  ['', 'Direct Message'],
  ['Direct Message', 'Direct Message'],
  ['Pesan Langsung', 'Direct Message'],
  ['# Bima S.', 'Bima S.'],
])('a conversation called "%s" with somebody unknown guesses no username', (title, name) =>
  expect(peerIn({ channel: { name: title } })).toMatchObject({ id: 'u7', name, username: '' }),
)
