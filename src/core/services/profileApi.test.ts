/*
 * Runs profileApi against a fake service and the real localStorage, to pin down which copy of a
 * profile wins. The cases cover failed reads, a full storage, overlapping calls, refusals and the
 * separate profile per colony. Each test starts signed in and sets up its own replies.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { defaultProfile, profileApi } from './profileApi'

const path = '/v1/users/me/profile'
const stored = () => JSON.parse(localStorage.getItem('quorvane_user_profile') ?? 'null')

/** Keeps a profile as the service does. */
function serveProfile(profile: object) {
  // PUT replaces `kept.profile` with a merged copy instead of changing it in place, so a reply
  // that captured the earlier object still shows the old state.
  const kept = { profile }
  const put = (body: unknown) => {
    kept.profile = { ...kept.profile, ...Object(body) }
    return kept.profile
  }
  return { kept, ...fakeService({ [`GET ${path}`]: () => kept.profile, [`PUT ${path}`]: put }) }
}

beforeEach(() => signIn())

test('the profile comes from the service, else from this device', async () => {
  const service = serveProfile({ bio: '', theme: 'red' })
  expect(await profileApi.getProfile()).toEqual({ bio: '', theme: 'red' })
  // An answer without bio, statusThought or bannerColor isn't taken for a profile. What the first
  // read stored is used, with the defaults beneath it: theme stays 'red'.
  service.replies[`GET ${path}`] = { unknown: 1 }
  expect(await profileApi.getProfile()).toEqual({ ...defaultProfile, theme: 'red' })
})

test('a full storage does not bring back an old profile', async () => {
  serveProfile({ bio: 'baru' })
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  expect(await profileApi.getProfile()).toEqual({ bio: 'baru' })
})

test('updates that overlap keep each other', async () => {
  const { kept } = serveProfile({ bio: 'halo', widgets: { a: 1 } })
  // Both take turns under one name, so the second update reads the profile after the first has
  // been saved.
  await Promise.all([profileApi.updateProfile({ statusThought: 'hm' }), profileApi.updateProfile({ customStatus: 'dnd' })])
  expect(kept.profile).toEqual({ bio: 'halo', widgets: { a: 1 }, statusThought: 'hm', customStatus: 'dnd' })
  expect(stored()).toEqual(kept.profile)
})

test('a late read does not bring back what has been changed since', async () => {
  const { replies, kept } = serveProfile({ bio: 'lama' })
  // Only the first GET is late: pop() empties the list, and later reads see the current profile.
  // Without turns 'lama' would arrive after the update and be stored over 'baru'.
  const late = [new Promise((resolve) => setTimeout(resolve, 20, kept.profile))]
  replies[`GET ${path}`] = () => late.pop() ?? kept.profile
  await Promise.all([profileApi.getProfile(), profileApi.updateProfile({ bio: 'baru' })])
  expect(stored()).toEqual({ bio: 'baru' })
})

test('after a read that failed only the change is sent', async () => {
  const { sent, replies } = serveProfile({ bio: 'halo' })
  replies[`GET ${path}`] = refuse(500)
  await profileApi.updateProfile({ statusThought: 'hm' })
  // The defaults that stand in for the missing profile must not go along, or they would overwrite
  // what the service has.
  expect(sent.at(-1)).toEqual({ request: `PUT ${path}`, body: { statusThought: 'hm' } })
})

test('an update that was refused or got no answer changes nothing here', async () => {
  fakeService({ [`GET ${path}`]: { bio: 'halo' }, [`PUT ${path}`]: refuse(422, 'Terlalu panjang.') })
  expect(await profileApi.updateProfile({ bio: 'x' })).toEqual({ success: false, message: 'Terlalu panjang.' })
  expect(stored()).toEqual({ bio: 'halo' })
  fakeService()
  expect(await profileApi.updateProfile({ bio: 'x' })).toMatchObject({ success: false, isUnanswered: true })
  expect(stored()).toEqual({ bio: 'halo' })
})

test('each colony has its own', async () => {
  fakeService({ 'PUT /v1/colony/colonies/hub_a/members/me/profile': {} })
  // The given colonyId loses to the one in the call. As GET has no reply here, hub_a is then read
  // from storage, and hub_b, never stored, comes out empty.
  const changes = { colonyId: 'elsewhere', nickname: 'Yu' }
  expect(await profileApi.updateColonyProfile('hub_a', changes)).toMatchObject({ colonyId: 'hub_a', nickname: 'Yu', bio: '' })
  expect((await profileApi.getColonyProfile('hub_a')).nickname).toBe('Yu')
  expect((await profileApi.getColonyProfile('hub_b')).nickname).toBe('')
})
