/*
 * Runs `listPosts` over three posts with a table of searches, orders and expected names.
 */
import { expect, test } from 'vitest'
import type { Thread } from '@/core/records'
import type { ForumSort } from '../threads/threadTexts'
import { listPosts } from './forumPosts'

/**
 * Both times are given as a two-digit day of the same month, and the name doubles as the id.
 */
const post = (name: string, creatorName: string, createdAt: string, lastMessageAt: string): Thread => ({
  id: name,
  channelId: 'tanya',
  name,
  creatorName,
  createdAt: `2026-05-${createdAt}T10:00:00Z`,
  lastMessageAt: `2026-05-${lastMessageAt}T10:00:00Z`,
})
/**
 * By creation the order is Air (03), Tali sepatu (02), Sepatu (01); by last message it is Sepatu
 * (09), Air (04), Tali sepatu (02).
 */
const posts = [post('Sepatu', 'Nadia', '01', '09'), post('Air', 'Dimas', '03', '04'), post('Tali sepatu', 'Dimas', '02', '02')]

test.each<[string, ForumSort, string[]]>([
  ['', 'newest', ['Air', 'Tali sepatu', 'Sepatu']],
  ['  ', 'active', ['Sepatu', 'Air', 'Tali sepatu']],
  [' SEPATU ', 'newest', ['Tali sepatu', 'Sepatu']],
  ['dimas', 'active', ['Air', 'Tali sepatu']],
  ['tenda', 'newest', []],
])('a search for "%s", the %s first', (query, sort, names) => expect(listPosts(posts, query, sort).map(({ name }) => name)).toEqual(names))
