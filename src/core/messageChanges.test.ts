/*
 * Checks that a sender's new avatar reaches their earlier messages, but neither other senders' nor
 * bot messages under the same id.
 */
import { expect, test } from 'vitest'
import { withLookOf } from './messageChanges'
import type { Message } from './records'

const from = (senderId: string, look: Partial<Message> = {}): Message => ({
  id: senderId,
  channelId: 'c',
  senderId,
  senderName: 'Ayu',
  senderAvatar: '/old.png',
  senderRole: 'member',
  content: '',
  createdAt: '',
  ...look,
})

test('a new face stands beside earlier messages too, but not beside what bots said under one id', () => {
  const before = [from('ayu'), from('bima'), from('ayu', { senderRole: 'bot' })]
  expect(withLookOf(from('ayu', { senderAvatar: '/new.png' }), before).map(({ senderAvatar }) => senderAvatar)).toEqual([
    '/new.png',
    '/old.png',
    '/old.png',
  ])
  // Compared with toBe: when nothing needs rewriting, the very same list must come back, and also
  // when a bot writes.
  expect(withLookOf(from('ayu'), before)).toBe(before)
  expect(withLookOf(from('ayu', { senderRole: 'bot', senderAvatar: '/other.png' }), before)).toBe(before)
})
