/*
 * Runs the session hook against a fake service, with a fresh page load for each address.
 * `openPage` sets the address, drops what the modules remember and renders the hook; the tests
 * then compare the shown session, the requests sent and the browser's storage.
 * `comeBackFromProvider` plays the first half of a federated sign-in and answers the address for a
 * second `openPage`. Storage outlives `openPage`, so it carries tokens, nonces and drafts from one
 * load to the next, and is emptied only between tests.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react'
import { StrictMode } from 'react'
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { storageItems } from '../storageItems'
import { fakeService, refuse } from '../testing/fakeService'
import { announce, listen } from '../windowEvents'

const leaveFor = vi.fn()
// The mock outlives `vi.resetModules`, and its wrapper hands each call to the one outer spy, so a
// test sees where any of its page loads wanted to go.
vi.mock('./leaveFor', () => ({ leaveFor: (address: string) => leaveFor(address) }))

/**
 * JSON goes through UTF-8 bytes here, so a name such as 'Zoë 李' reaches the page only if the
 * decoder turns the bytes back into letters.
 */
const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')
const tokenOf = (payload: object) => `${encode({ alg: 'HS256' })}.${encode(payload)}.signature`
const ayu = { id: 'ayu', email: 'ayu@quorvane.test', firstName: 'Ayu', lastName: 'Lestari', username: 'ayu' }
const token = tokenOf(ayu)
/**
 * Answers the key itself, so the expected titles below are the untranslated keys.
 */
const t = (text: string) => text
const onResetAppState = vi.fn()

/** A new page load at this address: everything that a module remembers is gone. */
async function openPage(address: string, replies: Record<string, unknown> = {}) {
  window.history.replaceState(null, '', address)
  // Has to come before the import below: `hasStarted` in `startSession` lives in its module, and
  // with the old instance a second page load would start nothing.
  vi.resetModules()
  // `replies` is spread last, so a test can put its own answer in place of the empty auto-join.
  const service = fakeService({ 'POST /v1/colony/sso/auto-join': { success: true, joinedColonies: [] }, ...replies })
  const { useAuthSession } = await import('./useAuthSession')
  // StrictMode runs effects twice, which lets the tests that count requests notice a session
  // started twice.
  const view = renderHook(() => useAuthSession({ t, loadSignIn: () => import('./signIn'), onResetAppState }), { wrapper: StrictMode })
  const asked = (path: string) => service.sent.filter(({ request }) => request.includes(path))
  return { session: () => view.result.current, asked, service }
}

/** Goes through a sign-in up to the address on which the identity provider sends the person back. */
async function comeBackFromProvider(from: string, provider: 'Google' | 'Okta' = 'Google') {
  // The login address already bears a `state`. `searchParams.get` answers the first one, so the
  // sign-in must replace 'old'; if it only appended its own, the way back would carry 'old' and no
  // code would be claimed.
  const page = await openPage(from, { 'GET /v1/authn/federated/login': { loginUrl: 'https://id.example/authorize?state=old' } })
  await act(() => (provider === 'Google' ? page.session().handleGoogleSignIn() : page.session().handleOktaSignIn()))
  const address = new URL(leaveFor.mock.lastCall?.[0])
  // Takes this page down before the next one is opened, as both would share one window. The nonce
  // stays in `sessionStorage` for the return.
  cleanup()
  // The state is JSON that holds a whole address, so its '&' and '?' must be encoded or they would
  // split the query.
  return `/redirect?code=c1&state=${encodeURIComponent(address.searchParams.get('state') ?? '')}`
}

const here = () => window.location.pathname + window.location.search

beforeAll(async () => {
  await Promise.all([import('./useAuthSession'), import('./signIn')])
}, 30_000) // reads the files once; each page load is quick then
beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  leaveFor.mockClear()
  onResetAppState.mockClear()
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(cleanup)

describe('a stored session', () => {
  // The first of all: the message cache of an earlier page load would write its own list, without the waiting message.
  test('ends when the service refuses it', async () => {
    localStorage.setItem('token', token)
    localStorage.setItem('quorvane_colony_messages_v3', '{"c":[{"id":"m","delivery":"waiting"}]}')
    // The waiting message must outlast the session, as it is not delivered yet.
    // `quorvane_last_user_id` stays as well: by it `openSession` later tells the same person from
    // another.
    const { session } = await openPage('/ai', { 'GET /v1/users/ayu': refuse(401), 'GET /v1/users/me/profile': refuse(401) })
    await waitFor(() => expect(session().isAuthRequiredOpen).toBe(true))
    expect(session().currentUser).toBeNull()
    expect(Object.keys(localStorage).sort()).toEqual(['quorvane_colony_messages_v3', 'quorvane_last_user_id'])
  })

  test('shows its user at once, and as the service knows them a little later', async () => {
    localStorage.setItem('token', token)
    localStorage.setItem('quorvane_current_user', JSON.stringify({ id: 'ayu', email: ayu.email, name: 'Ayu' }))
    // The picture becomes null although '/face.png' is there: `pickPicture` takes the first
    // address, '/brand-assets/x.png', finds it among the brand pictures and doesn't go on to the
    // next. The empty last name is filtered out, which leaves 'Ayunda' without a space at its end.
    const { session } = await openPage('/ai', {
      'GET /v1/users/ayu': { ...ayu, firstName: 'Ayunda', lastName: '', imageUrl: '/face.png' },
      'GET /v1/users/me/profile': { bio: '', avatarUrl: '/brand-assets/x.png' },
    })
    // Comes from the stored record; the token alone would give 'Ayu Lestari'.
    expect(session().currentUser?.name).toBe('Ayu')
    await waitFor(() => expect(session().currentUser).toMatchObject({ name: 'Ayunda', avatar: null }))
    expect(JSON.parse(localStorage.getItem('quorvane_current_user') ?? '')).toMatchObject({ name: 'Ayunda' })
  })

  test('takes over a name changed on another device at the next return, unless a newer one was chosen here meanwhile', async () => {
    localStorage.setItem('token', token)
    const { session, service } = await openPage('/ai', { 'GET /v1/users/ayu': ayu })
    await waitFor(() => expect(session().currentUser?.name).toBe('Ayu Lestari'))
    const comeBack = () => act(async () => void window.dispatchEvent(new Event('focus')))
    service.replies['GET /v1/users/ayu'] = { ...ayu, firstName: 'Ayunda' }
    await comeBack()
    await waitFor(() => expect(session().currentUser?.name).toBe('Ayunda Lestari'))

    // Filled when the request is made, so that the test decides when the service answers.
    let answer = (_: object) => {}
    service.replies['GET /v1/users/ayu'] = () => new Promise((resolve) => (answer = resolve))
    await comeBack()
    // Taken from the render before the name changes. Called later, it still has to build on the
    // latest user, or the picture would bring back the old name.
    const { updateUser } = session() // of a picture that was chosen first and takes longer
    act(() => session().updateUser({ firstName: 'Yu' }))
    // This answer was asked for before 'Yu' was chosen, so it is out of date and must change
    // nothing.
    await act(async () => answer({ ...ayu, firstName: 'Ayunda' }))
    act(() => updateUser({ avatar: '/face.png' }))
    expect(session().currentUser).toMatchObject({ name: 'Yu Lestari', avatar: '/face.png' })
  })

  test('stays when the service does not answer, and its name may hold any letter', async () => {
    localStorage.setItem('token', tokenOf({ ...ayu, firstName: 'Zoë', lastName: '李' }))
    const { session, asked } = await openPage('/ai')
    await waitFor(() => expect(asked('/v1/users/ayu')).toHaveLength(1)) // once, although effects run twice
    expect(session().currentUser?.name).toBe('Zoë 李')
  })

  test('is no session when no service has issued it', async () => {
    localStorage.setItem('token', 'mock_jwt_x')
    const mock = await openPage('/ai')
    expect(mock.session().currentUser).toBeNull()
    cleanup()
    localStorage.setItem('token', 'guest_jwt_x')
    const guest = await openPage('/ai')
    expect(guest.session().isAuthRequiredOpen).toBe(true)
    expect(localStorage.getItem('token')).toBeNull()
    // Neither token may cause a request, not even for joining by domain. The guest token is also
    // removed from storage, and its page asks for a sign-in.
    expect([...mock.service.sent, ...guest.service.sent]).toEqual([])
  })

  test('that another tab has replaced or ended is shown here too', async () => {
    localStorage.setItem('token', token)
    const { session } = await openPage('/ai')
    // A browser sends `storage` events only to the other tabs, so the test writes to the storage
    // itself and then sends the event. A key of null is what `localStorage.clear()` causes.
    const change = (key: string | null) =>
      act(() => {
        window.dispatchEvent(new StorageEvent('storage', { key, storageArea: localStorage }))
      })
    // The token is still Ayu's, but a stored record with an id goes before the token's payload, so
    // Budi is shown.
    localStorage.setItem('quorvane_current_user', JSON.stringify({ id: 'budi', name: 'Budi' }))
    change('quorvane_current_user')
    expect(session().currentUser?.name).toBe('Budi')
    expect(onResetAppState).toHaveBeenCalledTimes(1)

    localStorage.removeItem('token')
    localStorage.removeItem('quorvane_current_user')
    change('quorvane_current_user')
    act(() => session().requireAuth(() => {}))
    expect(session()).toMatchObject({ currentUser: null, isAuthRequiredOpen: true })
    localStorage.setItem('token', token)
    localStorage.setItem('quorvane_current_user', JSON.stringify({ id: 'budi', name: 'Budi' }))
    change('quorvane_current_user')
    expect(session()).toMatchObject({ currentUser: { name: 'Budi' }, isAuthRequiredOpen: false })

    localStorage.clear()
    // Both are written after the clearing, so this tab has to sort them once more when it hears of
    // it: the theme belongs to the device, the blocked users to the person.
    localStorage.setItem('quorvane_theme', 'light')
    localStorage.setItem('quorvane_blocked_users', '["ayu"]') // written before this tab heard of the other
    change(null)
    expect(session().currentUser).toBeNull()
    // Two in all: the change to Budi and the clearing. The session that ended in between and
    // Budi's own return have reset nothing.
    expect(onResetAppState).toHaveBeenCalledTimes(2)
    expect(Object.keys(localStorage)).toEqual(['quorvane_theme'])
  })
})

test('when an account ends, the other tabs hear first that it is refused, and then that nothing of it stays', async () => {
  localStorage.setItem('token', token)
  const { session } = await openPage('/ai')
  act(() => announce('quorvane_session_refused'))
  expect(session().authFeatureInfo.title).toBe('Sesi berakhir')
  expect(onResetAppState).not.toHaveBeenCalled() // what is typed waits for its writer
  localStorage.clear()
  // The prompt closes again here, as the cleared storage tells of an end that was meant, and only
  // now is the state of the app reset.
  act(() => void window.dispatchEvent(new StorageEvent('storage', { key: null, storageArea: localStorage })))
  expect(session().isAuthRequiredOpen).toBe(false)
  expect(onResetAppState).toHaveBeenCalledTimes(1)
})

describe('a sign-in through an identity provider', () => {
  // `openSession` takes `token` and `projectId` out before it makes the user, so neither shows up
  // in the user's record. The picture's address holds one of the `stockPhotos`, so the avatar is
  // null.
  const claimed = { 'POST /v1/authn/federated/claim': { ...ayu, token, projectId: 'p1', imageUrl: '/53994a69daeb.png' } }

  test('posts its code once and comes back to where it began', async () => {
    const back = await comeBackFromProvider('/channels/hub_a/ch_1?invite=ABC', 'Okta')
    const { session, asked } = await openPage(back, claimed)
    await waitFor(() => expect(session().currentUser).toMatchObject({ id: 'ayu', name: 'Ayu Lestari', avatar: null }))
    // The whole list is compared, so a second claim from the repeated effect would fail here.
    expect(asked('/claim')).toEqual([{ request: expect.anything(), body: { providerName: 'okta', code: 'c1' } }])
    await waitFor(() => expect(asked('/auto-join')).toHaveLength(1))
    expect(here()).toBe('/channels/hub_a/ch_1?invite=ABC')
    expect([localStorage.getItem('token'), localStorage.getItem('ap_token'), localStorage.getItem('projectId')]).toEqual([
      token,
      token,
      'p1',
    ])
    expect(session().currentUser).not.toHaveProperty('token')
  })

  test('takes over no settings and no profile of whoever was here before', async () => {
    const back = await comeBackFromProvider('/ai')
    const copies = ['quorvane_user_settings', 'quorvane_user_profile']
    // No last user is stored, yet the empty former id differs from 'ayu' too, so `openSession`
    // still clears what isn't waiting to be sent.
    for (const key of copies) localStorage.setItem(key, '{"bio":"Reza"}')
    const { session } = await openPage(back, claimed)
    await waitFor(() => expect(session().currentUser?.id).toBe('ayu'))
    expect(copies.map((key) => localStorage.getItem(key))).toEqual([null, null])
  })

  // `found` holds the API key, the threads, the draft and the number of resets. For Ayu the ids
  // match and nothing is forgotten; after Budi only the waiting thread is left, and the state is
  // reset once.
  test.each([
    ['Ayu again', 'ayu', ['a key', '[{"id":"draft"},{"id":"t","delivery":"waiting"}]', 'half a sentence', 0]],
    ['somebody else', 'budi', [null, '[{"id":"t","delivery":"waiting"}]', null, 1]],
  ])('after a session that has ended: %s', async (_, lastId, found) => {
    const back = await comeBackFromProvider('/ai')
    localStorage.setItem('quorvane_last_user_id', lastId)
    localStorage.setItem('quorvane_groq_api_key', 'a key')
    localStorage.setItem('quorvane_threads_ch_1', '[{"id":"draft"},{"id":"t","delivery":"waiting"}]')
    localStorage.setItem('quorvane_ai_sessions_v1', '[{"id":"asked"},{"id":"answered"}]')
    localStorage.setItem('quorvane_unsent_talks_asked', `{"id":"asked","delivery":"waiting","authorId":"${lastId}"}`)
    sessionStorage.setItem('quorvane_draft', 'half a sentence')
    const { session } = await openPage(back, claimed)
    await waitFor(() => expect(session().currentUser?.id).toBe('ayu'))
    const stored = ['quorvane_groq_api_key', 'quorvane_threads_ch_1'].map((key) => localStorage.getItem(key))
    expect([...stored, sessionStorage.getItem('quorvane_draft'), onResetAppState.mock.calls.length]).toEqual(found)

    const talks = ['quorvane_ai_sessions_v1', 'quorvane_unsent_talks_asked'].map((key) => localStorage.getItem(key) !== null)
    // The list of conversations goes with its person, while the talk that still waits to be sent
    // stays in both cases.
    expect(talks).toEqual([lastId === 'ayu', true])
  })

  // Each row gives the end of the title, the address where the sign-in began, the words in the
  // prompt and the expected jumps. Only '/ai' without a query counts as the start, so
  // '/ai?invite=ABC' leads nowhere else.
  test.each([
    ['', '/ai', '', [{ colonyId: 'hub_b', channelId: 'ch_baru', messageId: null }]],
    [', but not away from where a link has led', '/calendar', '', []],
    [', but not away from an invite', '/ai?invite=ABC', '', []],
    [', but not away from what is being written', '/ai', 'Tolong rangkum', []],
  ])('leads into the channel for newcomers of a colony that has taken them in by their address%s', async (_, from, typed, jumps) => {
    const back = await comeBackFromProvider(from)
    // Imported anew at each call, because `openPage` replaces the module. The words must therefore
    // reach the new page through storage.
    const prompt = async () => (await import('../drafts')).draftAt('', 'prompt')
    ;(await prompt()).write(typed)
    const onJump = vi.fn()
    const stop = listen('quorvane_jump_to_channel', onJump)
    // The first colony has no channel for newcomers, so the search passes over it and the jump
    // goes to 'hub_b'.
    const joinedColonies = [
      { id: 'hub_a', name: 'Tanpa Channel Awal' },
      { id: 'hub_b', name: 'Kantor', defaultChannelId: 'ch_baru' },
    ]
    const { session } = await openPage(back, { ...claimed, 'POST /v1/colony/sso/auto-join': { success: true, joinedColonies } })
    await waitFor(() => expect(session().currentUser?.id).toBe('ayu'))
    // Waits until the joined colony is stored. Without this, the rows that expect no jump could
    // pass merely because nothing had happened yet.
    await waitFor(() => expect(localStorage.getItem('quorvane_colony_colonies_v3_ayu')).toContain('Kantor'))
    stop()
    expect(onJump.mock.calls.flat()).toEqual(jumps)
    expect((await prompt()).read()).toBe(typed)
  })

  test('that began elsewhere is not claimed', async () => {
    // Leaves a real nonce in this tab, so the foreign state is turned down for lacking it and not
    // because the tab expects none.
    await comeBackFromProvider('/ai')
    const { session, asked } = await openPage(`/ai?code=theirs&state=${encodeURIComponent('{"providerName":"google"}')}&x=1`, claimed)
    await waitFor(() => expect(session().isAuthRequiredOpen).toBe(true))
    expect(asked('/claim')).toEqual([])
    // Code and state are gone from the address, while the unrelated `x` stays.
    expect(here()).toBe('/ai?x=1')
  })

  test('that the service refuses says so, and logs no answer', async () => {
    const back = await comeBackFromProvider('/ai')
    const { session } = await openPage(back, { 'POST /v1/authn/federated/claim': refuse(401, 'Kode sudah tidak berlaku.') })
    // The app's own words are shown here, not the reason that the service gave.
    await waitFor(() => expect(session().authFeatureInfo.desc).toBe('Gagal memverifikasi sesi login.'))
    expect(session().currentUser).toBeNull()
    expect(here()).toContain('code=c1')
  })

  test('that can not start says so', async () => {
    const { session } = await openPage('/ai')
    await act(() => session().handleMicrosoftSignIn())
    expect(leaveFor).not.toHaveBeenCalled()
    expect(session().authFeatureInfo.desc).toMatch(/^Microsoft OAuth belum aktif/)
  })
})

describe('the address', () => {
  test.each([
    ['beta', 'usr_dev_agent_2'],
    ['admin', 'usr_dev_admin'],
    ['1', 'usr_dev_agent_1'],
  ])('dev_login=%s signs in %s', async (word, id) => {
    // The reply repeats the id of the row, so the shown user alone proves little; the body of the
    // request shows which account the word has chosen.
    const { session, asked } = await openPage(`/ai?dev_login=${word}&x=1`, { 'POST /v1/authn/dev/login': { ...ayu, id, token } })
    await waitFor(() => expect(session().currentUser?.id).toBe(id))
    expect(asked('/dev/login')).toEqual([{ request: expect.anything(), body: { id } }])
    expect(here()).toBe('/ai?x=1')
  })

  // Each row gives the address, the title of the prompt and the address left afterwards. An
  // activity goes before an invite. A token in the address is removed, opens no prompt and, like
  // the rest, leaves nothing in storage.
  test.each([
    ['/ai?guest=1', 'Login Diperlukan', '/ai'],
    ['/ai?invite=ABC', 'Gabung Colony & Komunitas', '/ai?invite=ABC'],
    ['/channels/hub_a/ch_1', 'Akses Colony', '/channels/hub_a/ch_1'],
    ['/ai?invite=ABC&activity=chess', 'Gabung Aktivitas & Panggilan Quorvane', '/ai?invite=ABC&activity=chess'],
    ['/ai?token=stolen', undefined, '/ai'],
  ])('%s asks for a sign-in: %s', async (address, title, left) => {
    const { session } = await openPage(address)
    expect(session().authFeatureInfo.title).toBe(title)
    expect(session().isAuthRequiredOpen).toBe(Boolean(title))
    expect(here()).toBe(left)
    expect(localStorage).toHaveLength(0)
  })
})

test('what needs an account waits for nobody', async () => {
  const { session } = await openPage('/ai', { 'POST /v1/authn/dev/login': { ...ayu, token } })
  const action = vi.fn()
  act(() => session().requireAuth(action, 'Kirim pesan'))
  expect(session()).toMatchObject({ isAuthRequiredOpen: true, authFeatureInfo: { title: 'Kirim pesan' } })
  await act(() => session().handleDevMockLogin())
  expect(session().isAuthRequiredOpen).toBe(false)
  // The action is dropped, not kept for after the sign-in; it runs only when asked for again with
  // a user there.
  expect(action).not.toHaveBeenCalled()
  session().requireAuth(action)
  expect(action).toHaveBeenCalledTimes(1)
})

test('a company address is checked by the service', async () => {
  const { session, asked } = await openPage('/ai', { 'POST /v1/authn/sso/login': refuse(403, 'Alamat email saja tidak cukup.') })
  await act(() => session().handleSsoLogin('ayu@office'))
  expect(asked('/sso/login')).toEqual([])
  // The address is sent trimmed and in lower case; the one before it, 'ayu@office', causes no
  // request at all.
  await act(() => session().handleSsoLogin(' Ayu@Office.example ', undefined, 'Okta SSO'))
  expect(asked('/sso/login')[0]?.body).toEqual({ email: 'ayu@office.example', provider: 'Okta SSO' })
  expect(session()).toMatchObject({
    currentUser: null,
    isAuthRequiredOpen: true,
    authFeatureInfo: { desc: 'Alamat email saja tidak cukup.' },
  })
})

test('a sign-out leaves only how the app looks and speaks', async () => {
  localStorage.setItem('token', token)
  // Fills each entry that `storageItems` knows, so one added there later is tested without a
  // change here. The token stays real, as the page needs a session to end.
  for (const key of Object.keys(storageItems)) if (key !== 'token') localStorage.setItem(key, 'x')
  sessionStorage.setItem('x', 'y')
  // biome-ignore lint/suspicious/noDocumentCookie: what a sign-out has to remove.
  document.cookie = 'x=y'
  const { session } = await openPage('/friends')
  // Set only after `openPage`, whose loading needs real time, but before the sign-out, so that its
  // timers can be run at once.
  vi.useFakeTimers()
  act(() => session().handleLogout())
  vi.advanceTimersByTime(150)
  vi.useRealTimers()
  // Stands for a reply that is stored after the clearing. The sign-out must clear once more on
  // `pagehide`, or the profile would stay for the next person.
  localStorage.setItem('quorvane_user_profile', '{"bio":"an answer that came late"}')
  window.dispatchEvent(new Event('pagehide'))

  // The expected keys come from the `kept` marks, so the sign-out and the table have to agree
  // entry by entry.
  const kept = Object.entries(storageItems).filter(([, item]) => item.kept)
  expect(Object.keys(localStorage).sort()).toEqual(kept.map(([key]) => key).sort())
  expect([sessionStorage.length, document.cookie, session().currentUser]).toEqual([0, '', null])
  expect(onResetAppState).toHaveBeenCalled()
  expect(leaveFor).toHaveBeenCalledWith(`${window.location.origin}/ai`)
})
