/*
 * Runs `targetOf` and `inviteChannelOf` together on one launch per row, since the second builds on
 * the target found by the first. The rows differ in what is open, what was asked for and whether a
 * call is going on.
 */
import { expect, test } from 'vitest'
import type { Channel } from '@/core/records'
import { inviteChannelOf, type Launch, targetOf } from './launchPlaces'

const channel = (id: string, colonyId: string, type: Channel['type'] = 'text'): Channel => ({
  id,
  name: id,
  colonyId,
  type,
  category: 'CHANNELS',
})

const channels = [channel('voice_1', 'hub_1', 'voice'), channel('text_1', 'hub_1'), channel('text_2', 'hub_2')]
/**
 * Left out of `channels` on purpose: `named` finds it as the open channel, but the launch list
 * lacks it, so the target has to be made from its id.
 */
const dm: Channel = { id: 'dm-ayu-bima', name: 'Bima', isDirectMessage: true, colonyId: 'quorvane' }
const named = (id: string) => [...channels, dm].find((one) => one.id === id)

// Each row gives a description, what differs from the default launch, the expected target and the
// expected channel for the invitation.
test.each<[string, Partial<Launch> & { open?: string }, string | undefined, string | undefined]>([
  ['an open text channel', { open: 'text_1' }, 'text_1', 'text_1'],
  ['an open voice channel: invited from its colony', { open: 'voice_1' }, 'voice_1', 'text_1'],
  ['a call elsewhere while a voice channel is open', { open: 'voice_1', activeCallChannelId: 'text_2' }, 'text_2', 'text_2'],
  ['a channel that was asked for', { open: 'text_1', channelId: 'text_2' }, 'text_2', 'text_2'],
  ['a voice channel that was asked for', { open: 'text_2', channelId: 'voice_1' }, 'voice_1', 'text_1'],
  ['an open conversation', { open: 'dm-ayu-bima' }, 'dm-ayu-bima', 'dm-ayu-bima'],
  ['a conversation that is not listed yet', { channelId: 'dm-ayu-citra' }, 'dm-ayu-citra', 'dm-ayu-citra'],
  ['nothing open', {}, 'text_1', 'text_1'],
  ['nowhere to go', { channels: [] }, undefined, undefined],
])('an activity starts in %s', (_, { open = '', ...more }, target, invited) => {
  // `more` comes last so that a row can replace any default, as the last one does with an empty
  // channel list.
  const launch: Launch = { channels, activeChannel: named(open), activeCallChannelId: null, activeColonyId: 'hub_1', ...more }
  expect(targetOf(launch)?.id).toBe(target)
  expect(inviteChannelOf(launch, targetOf(launch))).toBe(invited)
})
