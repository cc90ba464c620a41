/*
 * Saves lists through `localCache` and loads them again, to pin down what survives the round trip:
 * which entries are dropped, which fields are mended and whose list it is. Browser storage is the
 * shared state, and each test starts signed in as `u5`. Removing `token` or
 * `quorvane_current_user` midway shows what loading does for somebody signed out or known only by
 * a token. Since most tests look only at what is loaded, they leave open whether saving or loading
 * does the cleaning.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import * as cache from './localCache'
import type { Channel } from './records'
import { writeItem } from './storage'
import { signIn } from './testing/signIn'
import { listen } from './windowEvents'

beforeEach(() => signIn({ id: 'u5' }))

describe('colonies', () => {
  // Builds a token whose middle part alone tells who it belongs to, which is enough for reading an
  // id from it.
  const tokenFor = (payload: object) => `e30.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.x`

  test('each person has a list, also when only the token tells who it is', () => {
    // A colony has at least one member: the count 0 comes back as 1, while the 3 online stay.
    cache.saveStoredColonies([{ id: 'hub_a', name: 'A', membersCount: 0, onlineCount: 3 }])
    expect(cache.loadStoredColonies()).toEqual([{ id: 'hub_a', name: 'A', membersCount: 1, onlineCount: 3 }])

    // With the stored person gone, the id comes from the token's `sub`. Nothing has been saved
    // under the key for `u9`, so the default list itself is answered and not the one of `u5`.
    localStorage.removeItem('quorvane_current_user')
    writeItem('token', tokenFor({ sub: 'u9' }))
    expect(cache.getColoniesStorageKey()).toBe('quorvane_colony_colonies_v3_u9')
    expect(cache.loadStoredColonies()).toBe(cache.defaultColonies)
  })

  // The home colony loses its stored `iconUrl` and gets the logo instead, and counts that were
  // never saved become 1.
  test('the home colony bears the logo, and demo colonies are gone', () => {
    cache.saveStoredColonies([
      { id: 'quorvane', name: 'Pesan Langsung', iconUrl: '/old.png' },
      { id: 'hub_agl', name: 'Demo' },
    ])
    expect(cache.loadStoredColonies()).toEqual([
      { id: 'quorvane', name: 'Pesan Langsung', iconType: 'logo', membersCount: 1, onlineCount: 1 },
    ])
    // A saved list that is empty after cleaning stays empty; the defaults don't step in for it.
    cache.saveStoredColonies([{ id: 'hub_agl', name: 'Demo' }])
    expect(cache.loadStoredColonies()).toEqual([])
  })

  test('listeners hear of a saved list, not of one that could not be saved', () => {
    const heard = vi.fn()
    const stop = listen('quorvane_colonies_changed', heard)
    vi.spyOn(console, 'error').mockReturnValue()
    // Makes each write fail as a full storage would. It has to be restored before the second save,
    // or that one would fail as well.
    const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('full', 'QuotaExceededError')
    })
    cache.saveStoredColonies([])
    expect(heard).not.toHaveBeenCalled()
    full.mockRestore()
    cache.saveStoredColonies([])
    expect(heard).toHaveBeenCalledTimes(1)
    stop()
  })

  test('what older versions kept goes, and while signed out also the lists of whoever was here before', () => {
    // `quorvane_community_quests` begins like the old `quorvane_community_x` but has to stay, so
    // clearing by that beginning alone would take too much.
    const keys = ['quorvane_hubs', 'quorvane_hub_x', 'quorvane_community_x', 'quorvane_community_quests', 'quorvane_colony_channels_v3']
    for (const key of keys) localStorage.setItem(key, '[]')
    cache.loadStoredColonies()
    expect(keys.filter((key) => localStorage.getItem(key))).toEqual(['quorvane_community_quests', 'quorvane_colony_channels_v3'])
    // The channel list is current and survives a load while signed in; it goes only once the token
    // is missing.
    localStorage.removeItem('token')
    cache.loadStoredColonies()
    expect(keys.filter((key) => localStorage.getItem(key))).toEqual(['quorvane_community_quests'])
  })

  test('a channel that the service does not know yet waits for its author while nobody is signed in', () => {
    const waiting: Channel = { id: 'ch_2', name: 'gudang', delivery: 'waiting', authorId: 'u5' }
    // `ch_1` is known to the service and can be fetched again, but `ch_2` exists only here, so
    // dropping it at sign-out would lose it.
    cache.saveStoredChannels([{ id: 'ch_1', name: 'umum' }, waiting])
    localStorage.removeItem('token')
    cache.loadStoredColonies()
    // The first load has already cleaned up. A second one that wrote again would do so at each
    // load while nobody is signed in.
    const writing = vi.spyOn(Storage.prototype, 'setItem')
    cache.loadStoredColonies()
    expect(writing).not.toHaveBeenCalled()
    // Once `u5` is back, the waiting channel is loaded and `ch_1` is gone.
    writeItem('token', tokenFor({ id: 'u5' }))
    expect(cache.loadStoredChannels()).toEqual([waiting])
  })
})

// Of two entries with one id the first stays, so `Again` is dropped. A text channel's name is put
// in lower case, a voice channel's is not, and equal names under different ids are no duplicates.
test('channels load once each, and the same list as long as nothing changes', () => {
  const general: Channel = { id: 'ch_1', name: 'General', type: 'text' }
  cache.saveStoredChannels([general, { ...general, name: 'Again' }, { id: 'ch_2', name: 'General', type: 'voice' }])
  const channels = cache.loadStoredChannels()
  expect(channels.map(({ name }) => name)).toEqual(['general', 'General'])
  // `toBe` asks for the very same array, so a caller that compares by identity sees no change
  // where there is none.
  expect(cache.loadStoredChannels()).toBe(channels)
  localStorage.removeItem('token')
  expect(cache.loadStoredChannels()).toEqual([])
})

describe('direct messages', () => {
  // A conversation that is kept as it stands; the cases below change it through `id` or `more` to
  // show what shuts one out.
  const dm = (id: string, more: Partial<Channel> = {}): Channel => ({
    id: `dm-${id}`,
    name: id,
    category: 'DIRECT MESSAGES',
    colonyId: 'quorvane',
    dmUserId: id,
    ...more,
  })
  const loadedIds = (...channels: Channel[]) => {
    cache.saveStoredDmChannels(channels)
    return cache.loadStoredDmChannels().map(({ id }) => id)
  }

  test('two people with one name keep two conversations', () => {
    expect(loadedIds(dm('a', { name: 'Ani' }), dm('b', { name: 'ani ' }))).toEqual(['dm-a', 'dm-b'])
    // `dm-y` has another name but the same person as `dm-a`, so it goes. `dm-x` names no person,
    // so its name is compared instead, without regard to capitals or the space at its end.
    expect(loadedIds(dm('a', { name: 'Ani' }), dm('x', { name: 'ani ', dmUserId: undefined }), dm('y', { dmUserId: 'a' }))).toEqual([
      'dm-a',
    ])
  })

  test.each<[string, Channel]>([
    ['a group conversation', dm('a', { id: 'gdm-1-abcd' })],
    ['the old placeholder person', dm('u1')],
    ['a conversation with nobody', dm('a', { dmUserId: undefined, name: 'Direct Message' })],
    ['a colony channel', dm('a', { colonyId: 'hub_a' })],
    ['another category', dm('a', { category: 'CHANNELS' })],
    ['a call channel', dm('a', { type: 'voice' })],
    ['an old default', dm('a', { name: 'Forum-Diskusi' })],
  ])('%s is not kept among them', (_case, channel) => expect(loadedIds(channel)).toEqual([]))

  // The ending is cut off together with the space before it, also when it is written with a
  // capital.
  test('a description loses its "(member)"', () => {
    cache.saveStoredDmChannels([dm('a', { description: 'Percakapan dengan Ani (Member)' })])
    expect(cache.loadStoredDmChannels()[0]?.description).toBe('Percakapan dengan Ani')
  })

  test('closed ones are remembered until they open again', () => {
    cache.setDmClosed('dm-a', true)
    // An empty id is not remembered, so the set holds just `dm-a`.
    cache.setDmClosed('', true)
    expect([...cache.loadClosedDmIds()]).toEqual(['dm-a'])
    cache.setDmClosed('dm-a', false)
    expect(cache.loadClosedDmIds().size).toBe(0)
  })
})

// One is recognised by its own id and another by its `serverId`, so both fields have to be looked
// at; only `c` passes.
test('demo invitations are dropped', () => {
  const invitation = { serverName: '', serverDescription: '', serverIconUrl: null, inviterName: '', inviterUsername: '' }
  const rest = { inviterAvatar: null, membersCount: 1, createdAt: '' }
  cache.saveServerInvitations([
    { id: 'inv-dev-team', serverId: 'a', ...invitation, ...rest },
    { id: 'b', serverId: 'explore-gaming', ...invitation, ...rest },
    { id: 'c', serverId: 'hub_c', ...invitation, ...rest },
  ])
  expect(cache.loadServerInvitations().map(({ id }) => id)).toEqual(['c'])
})
