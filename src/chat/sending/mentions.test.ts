/*
 * Runs texts against one small conversation and compares the ids they call, in order. The people
 * are chosen so that each one tries a different way of being named, and the writer is a member
 * too.
 */
import { expect, test } from 'vitest'
import type { Person } from '@/core/records'
import { collectMentionTargets } from './collectMentionTargets'

const user = { id: 'ayu', name: 'Ayu Lestari', email: 'ayu@q.test', username: 'ayulestari', avatar: null }
const sender = { user, senderId: 'ayu', senderName: 'Ayu Lestari' }
const members: Person[] = [
  { id: 'ayu', name: 'Ayu Lestari', username: 'ayulestari', role: 'admin', status: 'online' },
  { id: 'jose', name: 'José', status: 'idle' },
  { id: 'ani', name: 'Ani', username: '@ani', role: 'Medis', status: 'offline' },
  { id: 'dimas', name: 'Dimas  Pratama', username: 'dimas.p', roleId: 'r1', status: 'dnd' },
  { id: 'bayu', name: 'Bayu (Semarang)', email: 'bayu@q.test', status: 'offline' },
]
const friends = [{ id: 'sari', name: 'Sari', username: 'sari_a', avatar: null, email: '', status: 'online' as const }]
const roles = [{ id: 'r1', name: '@Medis', color: '' }]

test.each([
  ['Halo @José!', ['jose']],
  ['@jos sudah di sana', []],
  ['@ani dan @anindya', ['ani']],
  ['@aniê', []],
  ['@dimas.p', ['dimas']],
  ['@dimasxp', []],
  ['@dimas pratama, jadi?', ['dimas']],
  ['@Bayu (Semarang) atau @bayu(semarang)', ['bayu']],
  ['kata @sari_a dan @ayulestari', ['sari']],
  ['@medis tolong', ['ani', 'dimas']],
  ['@EVERYONE', ['jose', 'ani', 'dimas', 'bayu']],
  ['@here', ['jose']],
  ['@hereford', []],
  ['tanpa siapa-siapa', []],
])('"%s" calls %j', (text, called) => {
  expect(collectMentionTargets(text, { members, friends, roles }, sender)).toEqual(called)
})
