/*
 * Checks what `runToolCall` passes to the application's actions and what it answers. The tables go
 * through `run`, which builds a call, runs it against mocked actions and the shared `world`, and
 * boils the outcome down to one list. The last two tests call `runToolCall` directly, because they
 * need actions that are absent or that answer false.
 */
import { expect, test, vi } from 'vitest'
import { proposeCall } from '../agent/aiToolCall'
import { runToolCall } from './runToolCall'

/**
 * The names collide on purpose of the cases below: 'general' is in two colonies, 'Gene' is a part
 * of 'general', and 'Sari' is one person's whole name and a part of another's.
 */
const world = {
  colonies: [
    { id: 'quorvane', name: 'Pesan Langsung' },
    { id: 'hub_a', name: 'Alpha' },
    { id: 'hub_b', name: 'Beta' },
  ],
  channels: [
    { id: 'dm-a-b', name: 'Gene', colonyId: 'quorvane' },
    { id: 'ch_a', name: 'general', colonyId: 'hub_a' },
    { id: 'ch_b', name: 'general', colonyId: 'hub_b' },
    { id: 'ch_info', name: 'pengumuman-resmi', colonyId: 'hub_b' },
  ],
  people: [
    { id: 'u1', name: 'Sari Ayu', username: 'sari_a' },
    { id: 'u2', name: 'Sari', username: 'sari2' },
  ],
}

/**
 * Answers the arguments of each action called, after the failure if there is one. The refusal from
 * 'ch_a' thus gives the reason first and then `['ch_a', 'Halo', 'm_c']`, which shows that sending
 * was tried.
 */
const run = async (name: string, args: Record<string, unknown>, recipientIds?: string[]) => {
  const actions = {
    onOpenApps: vi.fn(),
    onLaunchStandalone: vi.fn(),
    onSendMessageToChannel: vi.fn(async (id: string, _text: string, _clientId: string) =>
      id === 'ch_a' ? Promise.reject(new Error('refused')) : true,
    ),
    onSendDirectMessage: vi.fn(async (_recipient: string, _text: string, _clientId: string) => true),
  }
  const outcome = await runToolCall({ ...proposeCall('c', name, args), ...(recipientIds && { recipientIds }) }, actions, world, 'm_c')
  // Ordered by action and not by time. A call without arguments leaves an empty list, which is
  // what 'apps-view' expects.
  const calls = Object.values(actions).flatMap((action) => action.mock.calls)
  return 'failure' in outcome ? [outcome.failure, ...calls] : calls
}

const noChannel = 'Saluran dengan nama ini tidak ditemukan.'
const failed = 'Gagal mengirim pesan langsung.'

test.each([
  ['the named colony gets the message', { colonyName: 'beta', channelName: '#general' }, [['ch_b', 'Halo', 'm_c']]],
  ['a part of a name is enough', { colonyName: 'Beta', channelName: 'pengumuman' }, [['ch_info', 'Halo', 'm_c']]],
  ['an unknown colony', { colonyName: 'Gamma', channelName: 'pengumuman' }, [noChannel]],
  ['an unknown channel', { colonyName: 'Beta', channelName: 'rapat' }, [noChannel]],
  ['a friend called like a channel', { colonyName: 'Beta', channelName: 'Gene' }, [['ch_b', 'Halo', 'm_c']]],
  ['a refusal', { colonyName: 'Alpha', channelName: 'general' }, ['Gagal mengirim pesan ke saluran.', ['ch_a', 'Halo', 'm_c']]],
  ['no names', {}, [noChannel]],
])('channel message: %s', async (_, args, expected) => {
  expect(await run('send_colony_channel_message', { ...args, content: 'Halo' })).toEqual(expected)
})

// 'Sari' fits u2 exactly, which beats the longer 'Sari Ayu'. 'ari' is merely a part of both names,
// so nothing is sent.
test.each([
  ['Sari', undefined, [['u2', 'Halo', 'm_c']]],
  ['ari', undefined, [failed]],
  ['Yoga', undefined, [failed]],
  ['Sari', ['u1'], [['u1', 'Halo', 'm_c']]], // whoever has been decided on
  ['Sari', ['u1', 'u2'], [failed]],
])('private message to "%s", meant for %j', async (recipient, recipientIds, expected) => {
  expect(await run('send_direct_message', { recipient, content: 'Halo' }, recipientIds)).toEqual(expected)
})

test.each([
  ['quorvane-chess', ['chess']],
  ['youtube', ['watch-together']],
  ['screenshare', ['screenshare']],
  ['apps-view', []],
])('%s is launched under its own name', async (appId, expected) => {
  expect(await run('launch_application', { appId, mode: 'channel' })).toEqual([expected])
})

// The two ids take different branches of `isAvailable`, and neither finds an action.
test('what the application lacks is never reported as done', async () => {
  const launch = (appId: string) => runToolCall(proposeCall('c', 'launch_application', { appId }), {}, world, 'm_c')
  expect(await launch('chess')).toEqual({ failure: 'Aplikasi ini belum tersedia.' })
  expect(await launch('apps')).toEqual({ failure: 'Aplikasi ini belum tersedia.' })
})

test('a message that waits for a connection is not reported as sent', async () => {
  const actions = { onSendMessageToChannel: async () => false, onSendDirectMessage: async () => false }
  const toChannel = proposeCall('c', 'send_colony_channel_message', { channelName: 'general', content: 'Halo' })
  const toPerson = proposeCall('c', 'send_direct_message', { recipient: 'Sari', content: 'Halo' })
  // Matched in part, since the real result also holds a message and, for the channel, a target.
  const outcome = { notice: 'Ditulis tanpa koneksi. Lihat di percakapannya apakah sudah terkirim.', result: { hasWaited: true } }
  expect(await runToolCall(toChannel, actions, world, 'm_c')).toMatchObject(outcome)
  expect(await runToolCall(toPerson, actions, world, 'm_c')).toMatchObject(outcome)
})
