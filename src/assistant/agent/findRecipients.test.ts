/*
 * Checks whom findRecipients picks from one list of friends and others, and in which order.
 */
import { expect, test } from 'vitest'
import type { Reachable } from './agentContext'
import { findRecipients } from './findRecipients'

const friend = (id: string, name: string, username: string): Reachable => ({ id, name, username, isFriend: true })
const other = (id: string, name: string, username: string): Reachable => ({ id, name, username })

/**
 * The entries collide on purpose: "budi" is a friend's name and another's username. Nine climbers
 * exceed the limit of six, so "pendaki" finds nobody.
 */
const people = [
  friend('f1', 'Budi', 'budi_santoso'),
  friend('f2', 'Sari Ayu', 'sari_a'),
  friend('f3', 'Ayu', 'ayu_k'),
  other('o1', 'Orang Lain', 'budi'),
  other('o2', 'Sari', 'sari'),
  other('o3', 'Bagas Putra', 'bagas'),
  ...Array.from({ length: 9 }, (_, place) => other(`p${place}`, `Pendaki ${place}`, `pendaki_${place}`)),
]

// "sari" fits o2 exactly, but no friend exactly; the friend f2 holds it and so comes first.
test.each([
  ['Budi', ['f1'], 'a friend, whoever has chosen that name as username'],
  ['@budi', ['o1'], 'the one username'],
  ['ayu', ['f3'], 'who is called exactly so'],
  ['sari', ['f2', 'o2'], 'a friend who may be meant, and somebody who is called exactly so'],
  ['bagas p', ['o3'], 'the only one whose name holds it'],
  ['F2', ['f2'], 'an id'],
  ['pendaki', [], 'half the world'],
  ['Yoga', [], 'nobody'],
  [' @ ', [], 'nobody'],
])('"%s" may mean %j: %s', (text, ids) => expect(findRecipients(people, text).map(({ id }) => id)).toEqual(ids))
