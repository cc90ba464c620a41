/*
 * Checks both directions between address and place: `readPlace` on what stands in the window, and
 * `pathOfPlace` on plain values. The reading tests set the address first, as `readPlace` takes no
 * argument.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { saveStoredColonies } from '@/core/localCache'
import { signIn } from '@/core/testing/signIn'
import { pathOfPlace, readPlace } from './address'

const goTo = (address: string) => window.history.replaceState(null, '', address)

beforeEach(() => signIn())
afterEach(() => goTo('/'))

// `hub` wins over `colony`, and both over the path. `%E0%A4%A` is cut short, so decoding throws;
// the piece stays as written and is then put in lower case. An invite alone names no place, hence
// the empty object.
test.each([
  ['/', { homeView: 'ai', colonyId: 'quorvane', channelId: '' }],
  ['/Friends', { homeView: 'friends', colonyId: 'quorvane', channelId: '' }],
  ['/channels/@me/dm-ayu-bima', { colonyId: 'quorvane', channelId: 'dm-ayu-bima' }],
  ['/channels/HUB_1/CH_1', { colonyId: 'hub_1', channelId: 'ch_1' }],
  ['/channels/hub_1', { colonyId: 'hub_1', channelId: '' }],
  ['/ai?hub=hub_2&colony=hub_3&channel=ch_2', { homeView: 'ai', colonyId: 'hub_2', channelId: 'ch_2' }],
  ['/messages?invite=ABC123', {}],
  ['/channels/constructor', {}],
  ['/ai?hub=__proto__', {}],
  ['/channels/%E0%A4%A/x', { colonyId: '%e0%a4%a', channelId: 'x' }],
])('%s names its place', (address, place) => {
  goTo(address)
  expect(readPlace()).toEqual(place)
})

test('a colony made on this device is found whatever the case of the address', () => {
  saveStoredColonies([{ id: 'hub_ABC123', name: 'Server Komunitas' }])
  goTo('/channels/hub_abc123')
  expect(readPlace().colonyId).toBe('hub_ABC123')
})

// A home view counts only in the home colony without a channel, and null becomes `/ai`. Slashes,
// `?` and `#` in an id are encoded, so `../../users/me` remains one piece of the path.
test.each([
  [{ colonyId: 'hub_1', channelId: 'ch_1', homeView: null }, '/channels/hub_1/ch_1'],
  [{ colonyId: 'hub_1', channelId: '', homeView: 'friends' as const }, '/channels/hub_1'],
  [{ colonyId: 'quorvane', channelId: 'dm-a-b', homeView: 'friends' as const }, '/channels/@me/dm-a-b'],
  [{ colonyId: 'quorvane', channelId: '', homeView: 'apps' as const }, '/applications'],
  [{ colonyId: 'quorvane', channelId: '', homeView: null }, '/ai'],
  [{ colonyId: 'hub_1', channelId: '../../users/me?x#y', homeView: null }, '/channels/hub_1/..%2F..%2Fusers%2Fme%3Fx%23y'],
])('%o is written as %s', (place, path) => expect(pathOfPlace(place)).toBe(path))
