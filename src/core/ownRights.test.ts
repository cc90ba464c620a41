/*
 * Puts questions to ownRightsIn() from a table: each row changes something about a plain member,
 * names a right and a place, and says whether it is granted. The rows cover the colony's default
 * permissions, roles, a channel's own rules, admins and moderators, and conversations. Many titles
 * carry on the sentence of the row before, so a row that is moved may lose its meaning.
 */
import { expect, test } from 'vitest'
import { ownRightsIn } from './ownRights'
import type { Channel, Colony, CurrentUser, Person } from './records'
import type { Right } from './rights'

const currentUser: CurrentUser = { id: 'bima', name: 'Bima', email: 'bima@quorvane.test', avatar: null }
const colony: Colony = { id: 'hub_1', name: 'Klub', role: 'member' }
/**
 * It has no rules of its own, which ownRightsIn() passes on as an empty list.
 */
const channel: Channel = { id: 'ch_1', name: 'umum', colonyId: 'hub_1' }
/**
 * "Pemandu" is neither admin nor moderator, so the standing stays "member" and the roleId counts.
 * With a built-in role the roleId would be set to null.
 */
const guide: Person = { id: 'bima', name: 'Bima', role: 'Pemandu', roleId: 'role_1' }

/**
 * The type is "role" even where the id is a person's: rows with "bima" still expect the rule to
 * reach that person, so here the id tells whom it is for.
 */
const rule = (id: string, allow: string[], deny: string[] = []) => ({ id, type: 'role' as const, name: id, allow, deny })
const ruled = (...permissionOverwrites: ReturnType<typeof rule>[]): Channel => ({ ...channel, permissionOverwrites })
/**
 * Rows combine this with narrower rules: allowing "role_1" lifts the silence for those who hold
 * it, and denying "bima" weighs more than what the role allows.
 */
const mute = rule('@everyone', [], ['SEND_MESSAGES'])

/**
 * A row gives only what differs. It is spread over the defaults, so a null currentUser really
 * replaces the signed-in one.
 */
type Own = Partial<Parameters<typeof ownRightsIn>[0]>

// An undefined channel asks about the colony as a whole. Conversations are settled before the
// colony's delivery is looked at, which is why one can still speak there while a refused colony is
// open. Being an admin does not make one an owner: "own" stays false, although the silenced
// channel does not hold that admin back.
test.each<[string, Own, Right, Channel | undefined, boolean]>([
  ['a member writes', {}, 'write', channel, true],
  ['nobody who is signed out does', { currentUser: null }, 'write', channel, false],
  ['a member changes no channel', {}, 'manageChannels', channel, false],
  [
    'unless everybody may',
    { colony: { ...colony, defaultPermissions: ['view_channels', 'manage_channels'] } },
    'manageChannels',
    channel,
    true,
  ],
  ['or this channel lets them', {}, 'manageChannels', ruled(rule('bima', ['MANAGE_CHANNELS'])), true],
  ['a role adds its permissions', { member: guide, rolePermissions: ['manage_channels'] }, 'manageChannels', channel, true],
  ['a channel may silence everybody', {}, 'write', ruled(mute), false],
  ['but a role', { member: guide }, 'write', ruled(mute, rule('role_1', ['SEND_MESSAGES'])), true],
  [
    'and of that role one person',
    { member: guide },
    'write',
    ruled(rule('role_1', ['SEND_MESSAGES']), rule('bima', [], ['SEND_MESSAGES'])),
    false,
  ],
  ['who sees nothing does nothing', {}, 'write', ruled(rule('@everyone', ['SEND_MESSAGES'], ['VIEW_CHANNEL'])), false],
  ['whoever may write pins', {}, 'pin', ruled(mute, rule('bima', ['SEND_MESSAGES'])), true],
  ['whoever may not doesn’t', {}, 'pin', ruled(mute), false],
  ['but who deletes what others write', {}, 'pin', ruled(mute, rule('bima', ['MANAGE_MESSAGES'])), true],
  ['unless the channel lets everybody pin', {}, 'pin', ruled(rule('@everyone', ['PIN_MESSAGES'], ['SEND_MESSAGES'])), true],
  ['or nobody', { member: { ...guide, role: 'moderator', roleId: null } }, 'pin', ruled(rule('@everyone', [], ['PIN_MESSAGES'])), false],
  ['whoever may connect may speak', { colony: { ...colony, defaultPermissions: ['view_channels', 'connect'] } }, 'speak', channel, true],
  ['unless the channel denies it', {}, 'speak', ruled(rule('@everyone', [], ['SPEAK'])), false],
  ['nobody speaks who may not connect', {}, 'speak', ruled(rule('@everyone', ['SPEAK'], ['CONNECT'])), false],
  ['a stage may have moderators of its own', { member: guide }, 'moderate', ruled(rule('role_1', ['MUTE_MEMBERS'])), true],
  ['who moderate nowhere else', { member: guide }, 'moderate', channel, false],
  ['no channel holds an admin back', { colony: { ...colony, role: 'admin' } }, 'write', ruled(mute), true],
  ['an admin owns nothing', { colony: { ...colony, role: 'admin' } }, 'own', undefined, false],
  ['a moderator bans', { member: { ...guide, role: 'moderator', roleId: null } }, 'ban', undefined, true],
  ['in a conversation everybody writes', {}, 'write', { id: 'dm-ayu-bima', name: 'Ayu', colonyId: 'quorvane' }, true],
  ['and shows what they like', {}, 'stream', { id: 'dm-ayu-bima', name: 'Ayu', colonyId: 'quorvane' }, true],
  [
    'also while a colony is open that was never founded',
    { colony: { ...colony, delivery: 'refused' } },
    'speak',
    { id: 'dm-ayu-bima', name: 'Ayu', colonyId: 'quorvane' },
    true,
  ],
  ['and nobody runs it', {}, 'manageChannels', { id: 'dm-ayu-bima', name: 'Ayu', colonyId: 'quorvane' }, false],
])('%s', (_who, own, right, where, isAllowed) => expect(ownRightsIn({ colony, currentUser, ...own })(right, where)).toBe(isAllowed))
