/*
 * Checks what the colony methods return and leave in the device's store when the service refuses,
 * stays silent, or answers with something other than what was sent. Each test starts with a
 * signed-in user and a stored colony with one role, sets up its fake service, then calls the API
 * and compares. One table of write calls feeds both the refusal test and, after filtering, the
 * test for silence.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { loadStoredColonies, loadStoredRoles, saveStoredColonies, saveStoredRoles } from '../localCache'
import type { Colony, Invite, Role } from '../records'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { coloniesApi } from './coloniesApi'
import { defaultAccess, defaultSafety, defaultTag } from './colony/colonyDefaults'

const kebun: Colony = { id: 'hub_kebun', name: 'Kebun Kota', role: 'owner', membersCount: 3, onlineCount: 1, inviteCode: 'KEBUN1' }
const role: Role = { id: 'role_1', colonyId: kebun.id, name: 'Penyiram', color: '#111111', permissions: ['VIEW_CHANNEL'], position: 2 }
const invite = { id: 'inv_1', colonyId: kebun.id, code: 'AAAAAA', maxUses: 0 } as Invite
const onboarding = { enabled: true, welcomeMessage: 'Hai', defaultChannelIds: [], rules: [], requireRulesAgreement: false, questions: [] }

beforeEach(() => {
  signIn()
  saveStoredColonies([kebun])
  saveStoredRoles(kebun.id, [role])
})

const api = coloniesApi
/**
 * Each call is wrapped in a function because this table is built while the module loads, before
 * the user is signed in and a fake service is in place.
 */
const writes: [name: string, call: () => Promise<object | null>][] = [
  ['createColony', () => api.createColony({ name: 'Dapur' })],
  ['updateColony', () => api.updateColony(kebun.id, { name: 'Lain' })],
  ['deleteColony', () => api.deleteColony(kebun.id)],
  ['leaveColony', () => api.leaveColony(kebun.id)],
  ['joinColony', () => api.joinColony('hub_dapur')],
  ['joinHub', () => api.joinHub('SALAH1')],
  ['useTemplate', () => api.useTemplate('tpl-x')],
  ['verifyColonyDomain', () => api.verifyColonyDomain(kebun.id, 'kebun.test')],
  ['syncColonyTemplate', () => api.syncColonyTemplate(kebun.id, { name: 'T', description: '', code: 'tpl-x' })],
  ['deleteColonyTemplate', () => api.deleteColonyTemplate(kebun.id)],
  ['updateMemberRole', () => api.updateMemberRole(kebun.id, 'reza', 'admin')],
  ['kickMember', () => api.kickMember(kebun.id, 'reza')],
  ['createRole', () => api.createRole(kebun.id, { name: 'Baru', color: '#111111', permissions: [] })],
  ['updateRole', () => api.updateRole(kebun.id, role.id, { name: 'Lain' })],
  ['deleteRole', () => api.deleteRole(kebun.id, role.id)],
  ['createInvite', () => api.createInvite(kebun.id, { maxUses: 0, expiresAt: null })],
  ['revokeInvite', () => api.revokeInvite(kebun.id, invite.id)],
  ['banUser', () => api.banUser(kebun.id, { userId: 'sari', userName: 'Sari' })],
  ['unbanUser', () => api.unbanUser(kebun.id, 'reza')],
  ['updateColonyOnboarding', () => api.updateColonyOnboarding(kebun.id, onboarding)],
  ['updateColonySafety', () => api.updateColonySafety(kebun.id, () => defaultSafety)],
  ['updateColonyTag', () => api.updateColonyTag(kebun.id, defaultTag)],
  ['updateColonyAccess', () => api.updateColonyAccess(kebun.id, () => defaultAccess)],
  ['uninstallColonyApp', () => api.uninstallColonyApp(kebun.id, 'poll')],
  ['addServerEmoji', () => api.addServerEmoji(kebun.id, { name: 'daun' })],
  ['inviteUserToServer', () => api.inviteUserToServer(kebun.id, undefined, 'reza')],
]

test.each(writes)('%s changes nothing here when the service refuses, and says why', async (_name, call) => {
  fakeService({ '*': refuse(403, 'Kamu tidak punya hak.') })
  // Spreading copies the keys and values of this moment, so the later comparison isn't the live
  // store against itself. It takes in the whole store: a write under an unrelated key fails too.
  const before = { ...localStorage }
  expect(await call()).toEqual({ success: false, message: 'Kamu tidak punya hak.' })
  expect({ ...localStorage }).toEqual(before)
})

const changesLater = ['createColony', 'deleteColony', 'leaveColony', 'joinColony', 'joinHub', 'useTemplate']
/**
 * The second condition also takes out syncColonyTemplate and deleteColonyTemplate, which the list
 * above doesn't name: 26 writes less 8 leave 18. A write added to the table must pass the next
 * test unless it is excluded here.
 */
const needsAnswer = writes.filter(([name]) => !changesLater.includes(name) && !name.includes('Template'))

test.each(needsAnswer)('%s has not happened without an answer', async (_name, call) => {
  fakeService()
  const before = { ...localStorage }
  expect(await call()).toMatchObject({ success: false, isUnanswered: true })
  expect({ ...localStorage }).toEqual(before)
})

test.each([
  ['joinHub', 404, () => api.joinHub('SALAH1')],
  ['joinColony', 410, () => api.joinColony('hub_dapur')],
  ['useTemplate', 404, () => api.useTemplate('tpl-x')],
])('%s with a code that nobody knows (%i) shows no colony as joined', async (_name, status, call) => {
  fakeService({ '*': refuse(status) })
  // For joinHub and joinColony, silence would bring a placeholder with an id; 404 and 410 are
  // answers, so no id may appear.
  expect((await call()).id).toBeUndefined()
  expect(loadStoredColonies()).toEqual([kebun])
})

describe('without an answer the work goes on here', () => {
  beforeEach(() => void fakeService())

  test('a new colony is complete', async () => {
    const colony = await api.createColony({ name: 'Dapur Ibu', visibility: 'public', isPublic: false })
    // The inputs contradict each other, and isPublic: false wins over visibility 'public', so the
    // colony comes out private. The initials take a letter from each word: 'Dapur Ibu' gives 'DI'.
    expect(colony).toMatchObject({
      id: expect.stringMatching(/^hub_\d+_[0-9a-z]{5}$/),
      initials: 'DI',
      role: 'owner',
      visibility: 'private',
      accessSettings: { joinMethod: 'invite_only' },
      tags: ['komunitas', 'quorvane'],
    })
    expect(loadStoredColonies().map(({ id }) => id)).toEqual([kebun.id, colony.id])
  })
})

test('an empty list is an answer and replaces the one kept here; a list that did not come is none', async () => {
  // The body is a proper empty list, but the 500 makes it no answer: loadRoles gives null and
  // saves nothing, so getRoles falls back to the stored role.
  fakeService({ '*': Response.json([], { status: 500 }) })
  expect([await api.loadRoles(kebun.id), await api.getRoles(kebun.id)]).toEqual([null, [role]])
  expect(await api.loadColonyApplications(kebun.id)).toBeNull()
  fakeService({ '*': [] })
  // An empty array is truthy and not null, so loadRoles saves it over the stored role and the ??
  // in getRoles doesn't reach for the old copy.
  expect([await api.loadRoles(kebun.id), await api.getRoles(kebun.id)]).toEqual([[], []])
  expect(loadStoredRoles(kebun.id)).toEqual([])
})

test('what the service makes of a setting counts, not what was sent', async () => {
  const serverTag = { name: 'KBUN', badge: 'leaf', color: '#00ff00' }
  fakeService({ [`PUT /v1/colonies/${kebun.id}/tag`]: { serverTag }, [`PUT /v1/colony/colonies/${kebun.id}/onboarding`]: { onboarding } })
  expect(await api.updateColonyTag(kebun.id, defaultTag)).toEqual(serverTag)
  // Sent with enabled false, answered with enabled true: the answer is returned and stored. The
  // tag saved just before must survive this second change to the same colony.
  expect(await api.updateColonyOnboarding(kebun.id, { ...onboarding, enabled: false })).toEqual(onboarding)
  expect(loadStoredColonies()[0]).toEqual({ ...kebun, serverTag, onboarding })
})

test('safety rules that news of them leaves out stay as they were', async () => {
  const autoMod = { ...defaultSafety.autoMod, blockFlaggedWords: false, customBlocklist: ['pupuk palsu'] }
  saveStoredColonies([{ ...kebun, safetySettings: { ...defaultSafety, autoMod } }])
  // Three ways of leaving something out: a whole group such as permissions, a missing
  // customBlocklist, and blockFlaggedWords as null. The stored false and 'pupuk palsu' differ from
  // the defaults, so falling back to those would show.
  const news = { autoMod: { blockSpamRepeated: true, blockFlaggedWords: null } } as unknown as typeof defaultSafety
  api.keepColonySafety(kebun.id, news)
  expect(loadStoredColonies()[0]?.safetySettings).toEqual({ ...defaultSafety, autoMod: { ...autoMod, blockSpamRepeated: true } })
  // An empty blocklist is a value, unlike null, and clears the stored words, while
  // blockSpamRepeated stays true from the news before.
  fakeService({ [`GET /v1/colonies/${kebun.id}/safety`]: { autoMod: { customBlocklist: [] } } })
  await api.refreshColonySafety(kebun.id)
  expect(loadStoredColonies()[0]?.safetySettings?.autoMod).toEqual({ ...autoMod, blockSpamRepeated: true, customBlocklist: [] })
})
