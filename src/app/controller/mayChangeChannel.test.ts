/*
 * Runs mayChangeChannel through one table, in which each row changes a single thing about a plain
 * member of a colony.
 */
import { expect, test } from 'vitest'
import type { Channel, Colony, Person } from '@/core/records'
import { mayChangeChannel } from './mayChangeChannel'

/**
 * The role 'member' matters: any other, or none, gets true before permissions are looked at.
 */
const colony: Colony = { id: 'hub_1', name: 'Klub', role: 'member' }
const channel: Channel = { id: 'ch_1', name: 'umum' }
const person: Person = { id: 'usr_1', name: 'Bima', roleId: null }
/**
 * `as const` makes the lists readonly, so the row that uses this copies them into new arrays.
 */
const allow = { id: 'usr_1', type: 'member', name: 'Bima', allow: ['MANAGE_CHANNELS'], deny: [] } as const

// The first two rows reach the end of the function and find no permission; a missing record counts
// like one without a role. The next three return early. The last two get true from the colony's
// defaults, written in lower case, and from the channel's overwrites, in upper case.
test.each<[string, Channel, Colony, Person | undefined, boolean]>([
  ['a plain member', channel, colony, person, false],
  ['a member whose record has not come yet', channel, colony, undefined, false],
  ['an admin', channel, { ...colony, role: 'admin' }, person, true],
  ['somebody whose standing is unknown', channel, { ...colony, role: undefined }, person, true],
  ['a member with a role', channel, colony, { ...person, roleId: 'role_1' }, true],
  ['a member of a colony where everybody may', channel, { ...colony, defaultPermissions: ['manage_channels'] }, person, true],
  [
    'a member whom this channel allows it',
    { ...channel, permissionOverwrites: [{ ...allow, allow: [...allow.allow], deny: [] }] },
    colony,
    person,
    true,
  ],
])('%s', (_who, where, of, own, isOffered) => expect(mayChangeChannel(where, of, own)).toBe(isOffered))
