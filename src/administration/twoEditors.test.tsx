/*
 * These tests play two people who edit the same colony at once: the hooks or service calls open
 * with one state, the faked service then answers with another, and the body of the next save shows
 * whose changes survived. The pattern is the same in the tests of the permission and role editors.
 * A draft is made through the hook, an entry of `replies` is swapped, `save` runs, and `sent` or
 * the hook's own state is checked. Drafts live in an object made outside the hook, so they can
 * outlast an unmount. Some replies call back into the hook, which places an edit exactly between
 * the request and its answer.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { saveStoredColonies } from '@/core/localCache'
import type { Channel, Colony, Overwrite, Role } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { getSocket } from '@/core/socket/socket'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { createSettingsDrafts, unsavedSections } from '@/ui/settings-shell/settingsDrafts'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { useOverwrites } from './channel/permissions/useOverwrites'
import { useRoles } from './colony/roles/useRoles'
import { useLatestMembers } from './colony/useLatestMembers'

/**
 * The baseline for the rights of everybody. The test of a renamed role lets the service answer
 * without send_messages, so a save that wrote this copy back would show it again.
 */
const kebun: Colony = { id: 'hub_kebun', name: 'Kebun Kota', defaultPermissions: ['view_channels', 'send_messages'] }

beforeEach(() => {
  signIn()
  saveStoredColonies([kebun])
})
afterEach(cleanup)

// The editor opens while the rule still allows VIEW_CHANNEL, and its only own change is to deny
// ADD_REACTIONS. By the time of the save the service holds VIEW_CHANNEL and SEND_MESSAGES as
// denied. The save has to apply the one change to that newer rule: denied two plus one own gives
// three, and nothing is allowed any more.
test('an editor that was opened earlier leaves a channel private, and people denied what another has denied them', async () => {
  const rule = (allow: string[], deny: string[]): Overwrite => ({ id: '@everyone', type: 'role', name: '@everyone', allow, deny })
  const channel: Channel = { id: 'ch_1', name: 'umum', colonyId: kebun.id, permissionOverwrites: [rule(['VIEW_CHANNEL'], [])] }
  const path = '/v1/colony/channels/ch_1/permissions'
  const { sent, replies } = fakeService({
    [`GET ${path}`]: channel.permissionOverwrites,
    [`PUT ${path}/@everyone`]: (body: unknown) => body,
  })
  const drafts = createSettingsDrafts()
  const { result } = renderHook(() => useOverwrites(channel, drafts), { wrapper: I18nProvider })
  await act(async () => result.current.setPermission('ADD_REACTIONS', 'deny'))

  // Swapped only after the editor has opened and holds a draft, so that the list read during
  // `save` differs from the one in `channel`.
  replies[`GET ${path}`] = [rule([], ['VIEW_CHANNEL', 'SEND_MESSAGES'])]
  await act(() => result.current.save())
  // VIEW_CHANNEL must not come back under `allow`, although the editor was opened with it there.
  // Sending the whole rule as first loaded would make the channel public again.
  expect(sent.at(-1)?.body).toMatchObject({ allow: [], deny: ['VIEW_CHANNEL', 'SEND_MESSAGES', 'ADD_REACTIONS'] })
  expect(result.current).toMatchObject({ isPrivate: true, hasChanges: false })
})

// Bima and cici get a draft, and dodi is removed at once by a DELETE. Then the service lists cici
// alone, as if somebody else had removed bima. Saving may write only cici, because a PUT for bima
// would bring the removed rule back.
test('a rule that somebody else has removed stays removed, and a rule removed here takes no other change along', async () => {
  const rule = (id: string): Overwrite => ({ id, type: 'member', name: id, allow: ['VIEW_CHANNEL'], deny: [] })
  const [bima, cici, dodi] = [rule('bima'), rule('cici'), rule('dodi')]
  const channel: Channel = { id: 'ch_1', name: 'pengurus', colonyId: kebun.id, permissionOverwrites: [bima, cici, dodi] }
  const path = '/v1/colony/channels/ch_1/permissions'
  const { sent, replies } = fakeService({
    [`GET ${path}`]: channel.permissionOverwrites,
    [`PUT ${path}/cici`]: (body: unknown) => body,
    [`DELETE ${path}/dodi`]: {},
  })
  const drafts = createSettingsDrafts()
  const { result } = renderHook(() => useOverwrites(channel, drafts), { wrapper: I18nProvider })
  // Selecting and changing are separate `act` calls, so that `result.current` has been rendered
  // anew and its `setPermission` works on the rule just selected.
  for (const { id } of [bima, cici]) {
    act(() => result.current.select(id))
    act(() => result.current.setPermission('ADD_REACTIONS', 'deny'))
  }
  // Removing goes to the service right away and does not wait for `save`. The two drafts must stay
  // behind unsent, which the filter over all PUT requests below also proves.
  await act(() => result.current.remove('dodi'))

  replies[`GET ${path}`] = [cici]
  await act(() => result.current.save())
  expect(sent.filter(({ request }) => request.startsWith('PUT'))).toMatchObject([{ body: { id: 'cici', deny: ['ADD_REACTIONS'] } }])
  expect(result.current.rules.map(({ id }) => id)).toEqual(['@everyone', 'cici'])
  expect(result.current.hasChanges).toBe(false)
})

// Covers both kinds of entry in the role editor: a real role, saved to its own address, and the
// entry 'everyone', saved as `defaultPermissions` of the colony. In both cases only the difference
// between the opened state and the draft may reach the service.
test('a renamed role and the rights of everybody keep what another has taken from them', async () => {
  const role: Role = {
    id: 'role_1',
    colonyId: kebun.id,
    position: 1,
    name: 'Penjaga',
    color: '#111111',
    permissions: ['view_channels', 'kick_members'],
  }
  // The colony list already lacks send_messages, which stands for the other person's change, while
  // `kebun` in the props still has it.
  const { sent, replies } = fakeService({
    'GET /v1/colony/colonies/hub_kebun/roles': [role],
    'PUT /v1/colony/colonies/hub_kebun/roles/role_1': (body: object) => ({ ...role, ...body }),
    'GET /v1/colony/colonies': [{ ...kebun, defaultPermissions: ['view_channels'] }],
    'PUT /v1/colony/colonies/hub_kebun': (body: object) => ({ ...kebun, ...body }),
  })
  // Only the props that the hook needs here are given, hence the cast. `onUpdateColony` is the
  // real service call, so that saving 'everyone' ends up as a request in `sent`.
  const props = {
    activeColony: kebun,
    drafts: createSettingsDrafts(),
    onUpdateMembers: () => {},
    onUpdateColony: coloniesApi.updateColony,
  } as Partial<SectionProps>
  const { result } = renderHook(() => useRoles(props as SectionProps), { wrapper: I18nProvider })
  await waitFor(() => expect(result.current.roles).toHaveLength(1))
  // The same two permissions in another order are no change. Comparing the lists item by item
  // would mark the role as unsaved.
  act(() => result.current.edit('role_1', { permissions: ['kick_members', 'view_channels'] }))
  expect(result.current.hasChanges('role_1')).toBe(false)
  act(() => result.current.edit('role_1', { name: 'Penjaga Malam' }))
  act(() => result.current.edit('everyone', { permissions: ['view_channels', 'send_messages', 'add_reactions'] }))

  // Somebody else has taken kick_members from the role. Only the name was changed here, so the
  // request may carry only the name; sending the permissions as well would give kick_members back.
  replies['GET /v1/colony/colonies/hub_kebun/roles'] = [{ ...role, permissions: ['view_channels'] }]
  await act(() => result.current.save('role_1'))
  expect(sent.at(-1)?.body).toEqual({ name: 'Penjaga Malam' })
  await act(() => result.current.save('everyone'))
  // Opened with view_channels and send_messages, the draft adds add_reactions. Applied to the
  // latest list, which holds only view_channels, that gives view_channels and add_reactions;
  // send_messages stays away because it was not added here.
  expect(sent.at(-1)?.body).toEqual({ defaultPermissions: ['view_channels', 'add_reactions'] })
})

// Both calls take a function instead of a finished value. It is given what the service holds at
// that moment, and its result is what gets sent, so entries that the caller has not heard of are
// carried over.
test('of two new blocked phrases both stay, and rules saved elsewhere outlast a change of the way in', async () => {
  const safety = { autoMod: { customBlocklist: ['lama', 'dari Bima'] } }
  const { sent } = fakeService({
    'GET /v1/colonies/hub_kebun/safety': safety,
    'PUT /v1/colonies/hub_kebun/safety': (body: unknown) => body,
    'GET /v1/colonies/hub_kebun/access': { joinMethod: 'invite_only', rules: ['Ramah', 'Baru'] },
    'PUT /v1/colonies/hub_kebun/access': (body: unknown) => body,
  })
  // 'dari Bima' plays the phrase that another person added first. Appending to `latest` gives
  // three phrases; a list put together from an older copy would have dropped it.
  await coloniesApi.updateColonySafety(kebun.id, (latest) => ({
    ...latest,
    autoMod: { ...latest.autoMod, customBlocklist: [...latest.autoMod.customBlocklist, 'dari Ayu'] },
  }))
  expect(sent.at(-1)?.body).toMatchObject({ autoMod: { customBlocklist: ['lama', 'dari Bima', 'dari Ayu'] } })
  await coloniesApi.updateColonyAccess(kebun.id, (latest) => ({ ...latest, joinMethod: 'apply' }))
  expect(sent.at(-1)?.body).toMatchObject({ joinMethod: 'apply', rules: ['Ramah', 'Baru'] })
})

// In the second case the typed name equals the one from before the save. It still counts as a
// change, because by then the service holds 'Penjaga M'. Comparing with the old role would lose
// the wish to go back.
test.each([
  ['changed', 'Penjaga Malam'],
  ['taken back', 'Penjaga'],
])('what is %s while a save still runs is kept, and waits for the next one', async (_, typed) => {
  const role: Role = { id: 'role_1', colonyId: kebun.id, position: 1, name: 'Penjaga', color: '#111111', permissions: [] }
  const path = '/v1/colony/colonies/hub_kebun/roles'
  const { replies } = fakeService({ [`GET ${path}`]: [role] })
  const props = { activeColony: kebun, drafts: createSettingsDrafts(), onUpdateMembers: () => {} } as Partial<SectionProps>
  const { result } = renderHook(() => useRoles(props as SectionProps), { wrapper: I18nProvider })
  await waitFor(() => expect(result.current.roles).toHaveLength(1))
  act(() => result.current.edit('role_1', { name: 'Penjaga M' }))

  // The reply runs once the request body exists and before the answer is returned, so this edit
  // falls into the middle of the save.
  replies[`PUT ${path}/role_1`] = (body: object) => {
    result.current.edit('role_1', { name: typed })
    return { ...role, ...body }
  }
  await act(() => result.current.save('role_1'))
  // The list shows what the service has confirmed, while `fieldsOf` shows what was typed since.
  // The finished save must clear only the part of the draft that it has sent.
  expect(result.current.roles[0]?.name).toBe('Penjaga M')
  expect(result.current.fieldsOf('role_1')?.name).toBe(typed)
  expect(result.current.hasChanges('role_1')).toBe(true)
})

// The same overlap for permissions, which are kept as differences. First a role's ban_members is
// added and withdrawn during the save, then a channel rule is switched from deny to allow during
// its save.
test('a permission that is taken back while it is being saved stays taken back, and a switched one switched', async () => {
  const role: Role = { id: 'role_1', colonyId: kebun.id, position: 1, name: 'Penjaga', color: '#111111', permissions: [] }
  const roles = '/v1/colony/colonies/hub_kebun/roles'
  const rules = '/v1/colony/channels/ch_1/permissions'
  const { replies } = fakeService({ [`GET ${roles}`]: [role], [`GET ${rules}`]: [] })
  const props = { activeColony: kebun, drafts: createSettingsDrafts(), onUpdateMembers: () => {} } as Partial<SectionProps>
  const { result } = renderHook(() => useRoles(props as SectionProps), { wrapper: I18nProvider })
  await waitFor(() => expect(result.current.roles).toHaveLength(1))
  act(() => result.current.edit('role_1', { name: 'Penjaga Pintu', permissions: ['ban_members'] }))
  replies[`PUT ${roles}/role_1`] = (body: object) => {
    result.current.edit('role_1', { permissions: [] })
    return { ...role, ...body }
  }
  await act(() => result.current.save('role_1'))
  // The answer contains ban_members, so the empty list is now a removal that still has to be
  // saved. The name was part of the finished save and stays as sent.
  expect(result.current.fieldsOf('role_1')).toMatchObject({ name: 'Penjaga Pintu', permissions: [] })
  expect(result.current.hasChanges('role_1')).toBe(true)

  const channel: Channel = { id: 'ch_1', name: 'umum', colonyId: kebun.id }
  const drafts = createSettingsDrafts()
  const editor = renderHook(() => useOverwrites(channel, drafts), { wrapper: I18nProvider }).result
  // Adding also selects the new rule, so the next call needs no `select`. The rule starts with
  // VIEW_CHANNEL allowed, which is why it turns up in the expected result though no line here sets
  // it.
  act(() => editor.current.add({ id: 'bima', type: 'member', name: 'Bima' }))
  act(() => editor.current.setPermission('SEND_MESSAGES', 'deny'))
  replies[`PUT ${rules}/bima`] = (body: unknown) => {
    editor.current.setPermission('SEND_MESSAGES', 'allow')
    return body
  }
  await act(() => editor.current.save())
  // The service has just stored SEND_MESSAGES as denied. The later switch must move it to `allow`
  // and take it out of `deny`, and it waits for the next save.
  expect(editor.current.selected).toMatchObject({ allow: ['VIEW_CHANNEL', 'SEND_MESSAGES'], deny: [] })
  expect(editor.current.hasChanges).toBe(true)
})

test('a rule that is taken back while it and the next one are being saved stays taken back', async () => {
  const rule = (id: string): Overwrite => ({ id, type: 'member', name: id, allow: ['VIEW_CHANNEL'], deny: [] })
  const channel: Channel = { id: 'ch_1', name: 'umum', colonyId: kebun.id, permissionOverwrites: [rule('bima'), rule('cici')] }
  const path = '/v1/colony/channels/ch_1/permissions'
  const { replies } = fakeService({ [`GET ${path}`]: channel.permissionOverwrites, [`PUT ${path}/cici`]: (body: unknown) => body })
  const drafts = createSettingsDrafts()
  const { result } = renderHook(() => useOverwrites(channel, drafts), { wrapper: I18nProvider })
  // Bima comes last so that it is the selected rule while the save runs; the reply below changes
  // whatever is selected.
  for (const id of ['cici', 'bima']) {
    act(() => result.current.select(id))
    act(() => result.current.setPermission('SEND_MESSAGES', 'deny'))
  }
  replies[`PUT ${path}/bima`] = (body: unknown) => {
    // With 'inherit' a permission stands neither under `allow` nor under `deny`. The service has
    // just been sent the deny, so taking it back is a new change, and saving cici as well must not
    // wipe it out.
    result.current.setPermission('SEND_MESSAGES', 'inherit')
    return body
  }
  await act(() => result.current.save())
  expect(result.current.selected).toMatchObject({ id: 'bima', deny: [] })
  expect(result.current.hasChanges).toBe(true)
})

// One drafts object passes through four mounts of the hook. The role's draft must survive an
// unmount and a refused list, and must go only when a list arrives that no longer has the role.
test('changes of a role outlast a list that does not arrive, and go with the role when somebody else has deleted it', async () => {
  const role: Role = { id: 'role_1', colonyId: kebun.id, position: 1, name: 'Penjaga', color: '#111111', permissions: [] }
  const path = 'GET /v1/colony/colonies/hub_kebun/roles'
  const { replies } = fakeService({ [path]: [role] })
  const drafts = createSettingsDrafts()
  const open = () =>
    renderHook(() => useRoles({ activeColony: kebun, drafts } as unknown as SectionProps), { wrapper: I18nProvider }).result
  const first = open()
  await waitFor(() => expect(first.current.roles).toHaveLength(1))
  act(() => first.current.edit('role_1', { name: 'Penjaga Malam' }))
  cleanup()

  // A refused list says nothing about which roles exist, so it must not count as an empty one.
  replies[path] = refuse(503)
  const offline = open()
  await waitFor(() => expect(offline.current.arrival).toBe('failed'))
  act(() => offline.current.edit('everyone', { permissions: [] }))
  // Resetting 'everyone' while no list is there may drop only that entry. The next mount proves
  // that the new name of role_1 is still waiting.
  act(() => offline.current.reset('everyone'))
  cleanup()

  replies[path] = [role]
  const again = open()
  await waitFor(() => expect(again.current.fieldsOf('role_1')?.name).toBe('Penjaga Malam'))
  cleanup()

  // An empty list that did arrive means the role is gone. Its draft could not be saved any more
  // and would leave the section marked as unsaved.
  replies[path] = []
  open()
  await waitFor(() => expect(unsavedSections(drafts)).toEqual([]))
})

// Two requests for the members overlap. The first is held back, an event about the colony sets off
// the second, and only then does the first answer with the old role name.
test('members that were asked for before a role got another name do not bring the old one back', async () => {
  let answer = (_members: object[]) => {}
  // A promise runs its function at once, so `answer` already resolves this promise when the test
  // first uses it.
  const early = new Promise<object[]>((resolve) => {
    answer = resolve
  })
  const path = `GET /v1/colony/colonies/${kebun.id}/members`
  const { replies } = fakeService({ [path]: early })
  const roles: unknown[] = []
  // The hook hands over a function from old members to new ones. It is applied to an empty list
  // here, and the role names that come out are collected.
  const onUpdateMembers: SectionProps['onUpdateMembers'] = (change) => roles.push(...change([]).map(({ role }) => role))
  renderHook(() => useLatestMembers({ activeColony: kebun, members: [], onUpdateMembers } as unknown as SectionProps))
  // Must be in place before the listeners are called, because they set off the second request.
  replies[path] = [{ id: 'citra', name: 'Citra', role: 'Pemandu' }]
  for (const listener of getSocket().listeners('COMMUNITY_COLONY_UPDATED')) listener({ colonyId: kebun.id, roles: [] })
  answer([{ id: 'citra', name: 'Citra', role: 'Penjaga' }])
  // Names are only ever added to `roles`, so an old 'Penjaga' that got in ahead of 'Pemandu' would
  // stay and fail the comparison.
  await waitFor(() => expect(roles).toEqual(['Pemandu']))
})
