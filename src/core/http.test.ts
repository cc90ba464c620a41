/*
 * Runs `apiClient`, `request`, `apiPath` and `buildApiUrl` against a faked service and compares
 * what goes out with what comes back. Stored tokens are the state behind much of it: the one
 * present at the start of a request decides its header, and the one present at its end decides
 * whether the answer still counts. A test therefore sets its replies and token first, then asks,
 * and sometimes changes the token while the request is under way. What went out is read from
 * `sent` or from the mocked `fetch`.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { noteGivenId } from './givenIds'
import { apiClient, apiPath, buildApiUrl, request, shareAnswers } from './http'
import { fakeService, refuse } from './testing/fakeService'
import { listen } from './windowEvents'

/**
 * Only the latest call is seen, so it has to be read right after the request in question has been
 * awaited.
 */
const sentWith = () => vi.mocked(fetch).mock.lastCall?.[1]
const json = { 'Content-Type': 'application/json' }

// A token left over from one test would add an `Authorization` header or make answers foreign in
// the next.
beforeEach(() => localStorage.clear())

describe('an address', () => {
  // Empty text, null and undefined are left out, but `false` stays. A list goes through `String`,
  // so `[1, 2]` becomes `1,2` and its comma `%2C`.
  test.each([
    [{ limit: 100 }, '/v1/users?limit=100'],
    [{ colonyId: '', hubId: null, page: undefined }, '/v1/users'],
    [{ q: 'a b&c', ids: [1, 2], isOpen: false }, '/v1/users?q=a+b%26c&ids=1%2C2&isOpen=false'],
  ])('takes %j', (params, path) => expect(buildApiUrl('/v1/users', { params })).toBe(`${window.location.origin}/api${path}`))

  // The path already has its `?`, so the parameter is joined with `&`.
  test('adds to a query that stands in the path', () => {
    expect(buildApiUrl('/v1/gifs?q=a', { params: { limit: 1 } })).toMatch(/\?q=a&limit=1$/)
  })

  // Encoding turns the slash of `../admin` into `%2F`, but it leaves `.` and `..` as they are, so
  // those give the empty path. Half a character would make `encodeURIComponent` throw; a whole
  // emoji is no lone surrogate and passes.
  test.each([
    ['../admin?x=1#y', '/v1/users/..%2Fadmin%3Fx%3D1%23y/profile'],
    ['@everyone', '/v1/users/@everyone/profile'],
    ['..', ''],
    ['.', ''],
    ['', ''],
    ['card_a\ud800', ''],
    ['🙂', '/v1/users/%F0%9F%99%82/profile'],
  ])('an id "%s" can not reach another path', (id, path) => expect(apiPath`/v1/users/${id}/profile`).toBe(path))

  // For the empty path `ask` answers status 400 with `{}` before it reaches `fetch`, and `delete`
  // hands on that body.
  test('an id that leads nowhere sends nothing', async () => {
    fakeService()
    expect(await apiClient.delete(apiPath`/v1/users/${'..'}`)).toEqual({})
    expect(fetch).not.toHaveBeenCalled()
  })
})

describe('an answer', () => {
  const error = () => refuse(500, 'rusak')
  // The columns are the reply, what the first four verbs answer and what `delete` answers. The
  // last two differ only for an error, since `usable` empties a failure while `delete` passes its
  // body on. A body that can't be parsed, or none at all, becomes `{}`.
  test.each<[string, unknown, unknown, unknown]>([
    ['a record', { id: 1 }, { id: 1 }, { id: 1 }],
    ['null', Response.json(null), null, null],
    ['a list', [], [], []],
    ['nothing readable', new Response('<html>'), {}, {}],
    ['no content', new Response(null, { status: 204 }), {}, {}],
    ['an error', error, {}, { success: false, message: 'rusak' }],
  ])('%s arrives as a value, whatever the verb', async (_case, reply, expected, deleted) => {
    fakeService({ 'GET /v1/x': reply, 'POST /v1/x': reply, 'PUT /v1/x': reply, 'PATCH /v1/x': reply, 'DELETE /v1/x': reply })
    expect(await apiClient.get('/v1/x')).toEqual(expected)
    expect(await apiClient.post('/v1/x')).toEqual(expected)
    expect(await apiClient.put('/v1/x')).toEqual(expected)
    expect(await apiClient.patch('/v1/x')).toEqual(expected)
    expect(await apiClient.delete('/v1/x')).toEqual(deleted)
  })

  // No reply is set for GET, so it ends with status 0. `apiClient` shows just `{}` for that; only
  // `request` lets a caller tell silence from the 409.
  test('none is the empty record, and tells itself from a refusal', async () => {
    fakeService({ 'POST /v1/x': refuse(409, 'sudah ada') })
    expect(await apiClient.get('/v1/x')).toEqual({})
    expect(await request('GET', '/v1/x')).toEqual({ status: 0, body: {} })
    expect(await request('POST', '/v1/x', {})).toMatchObject({ status: 409, body: { message: 'sudah ada' } })
  })
})

test('a request carries the session and its body', async () => {
  // A missing body becomes `{}` through the default parameter, which doesn't apply to an explicit
  // null: that one goes out as `null`.
  fakeService()
  await apiClient.post('/v1/x')
  expect(sentWith()).toMatchObject({ method: 'POST', headers: json, body: '{}' })
  localStorage.setItem('ap_token', 'old')
  await apiClient.post('/v1/x', null)
  expect(sentWith()).toMatchObject({ headers: { ...json, Authorization: 'Bearer old' }, body: 'null' })
  // `token` wins over `ap_token`, which is still stored here.
  localStorage.setItem('token', 'new')
  // Without data a DELETE has no `Content-Type`. It gets no time limit either, and `toEqual`
  // passes over the undefined `signal` and `keepalive`.
  await apiClient.delete('/v1/x')
  expect(sentWith()).toEqual({ method: 'DELETE', headers: { Authorization: 'Bearer new' }, body: undefined, cache: 'reload' })
  await apiClient.delete('/v1/x', { data: { password: 'p' } })
  expect(sentWith()).toMatchObject({ headers: json, body: '{"password":"p"}' })
})

test('what was made here is named as the service calls it by now', async () => {
  const { sent } = fakeService({ '*': {} })
  noteGivenId('ch_made', 'ch_1')
  // Only a value that is the id as a whole is replaced, so `ch_made?` stays, and `clientId` keeps
  // the old id because the service recognises the record by it.
  await request('POST', apiPath`/v1/colony/channels/${'ch_made'}/read`, { channelId: 'ch_made', clientId: 'ch_made', note: 'ch_made?' })
  expect(sent).toEqual([
    { request: 'POST /v1/colony/channels/ch_1/read', body: { channelId: 'ch_1', clientId: 'ch_made', note: 'ch_made?' } },
  ])
})

test('a refused session is told, but not when it has been replaced or when a sign-in was refused', async () => {
  const refused = vi.fn()
  const stop = listen('quorvane_session_refused', refused)
  // Runs while the request is under way: it left with token `a`, and by the time its 401 is looked
  // at `b` is stored, so the refusal says nothing about the present session.
  const replaceSession = () => {
    localStorage.setItem('token', 'b')
    return refuse(401)
  }
  fakeService({ 'GET /v1/x': refuse(401), 'GET /v1/slow': replaceSession, 'POST /v1/authn/federated/claim': refuse(401) })
  // No token is stored yet, so there is no session that could have been refused.
  await apiClient.get('/v1/x')
  localStorage.setItem('token', 'a')
  await apiClient.get('/v1/slow')
  await apiClient.post('/v1/authn/federated/claim')
  expect(refused).not.toHaveBeenCalled()
  await apiClient.get('/v1/x')
  expect(refused).toHaveBeenCalledTimes(1)
  stop()
})

describe('an answer that comes late', () => {
  // Only the middle part is read for the owner. `turn` gives one person two different tokens, as
  // after signing in again.
  const sessionOf = (id: string, turn = '') => `x.${btoa(JSON.stringify({ id, turn }))}.x`
  const ayu = sessionOf('ayu')
  // The columns are the token before, the token after, the answers to GET and POST, and the last
  // user id. With the token gone, that id decides: if it is still there, the POST keeps its answer
  // while the GET loses its own.
  test.each([
    ['is not for the next person', ayu, sessionOf('budi'), [{}, {}]],
    ['is for nobody once they have signed out', ayu, '', [{}, {}]],
    ['is for nobody after a session that has ended, but a change is still settled', ayu, '', [{}, { secret: 1 }], 'ayu'],
    ['is there for whoever has signed in again', ayu, sessionOf('ayu', 'again'), [{ secret: 1 }, { secret: 1 }]],
    ['is for anybody who needed no session to ask', '', ayu, [{ secret: 1 }, { secret: 1 }]],
  ])('%s', async (_, before, after, answers, lastUserId = '') => {
    localStorage.setItem('token', before)
    let answer = () => {}
    const late = new Promise<void>((resolve) => (answer = resolve)).then(() => ({ secret: 1 }))
    fakeService({ 'GET /v1/x': () => late, 'POST /v1/x': () => late })
    // Both requests take their token as soon as they are called, so the change of storage below
    // comes after that and before either answer.
    const asked = [apiClient.get('/v1/x'), apiClient.post('/v1/x')]
    localStorage.setItem('token', after)
    localStorage.setItem('quorvane_last_user_id', lastUserId)
    answer()
    expect(await Promise.all(asked)).toEqual(answers)
  })
})

test('parts of the page that ask for the same while it starts share one answer, until something has changed', async () => {
  const { sent } = fakeService({ 'GET /v1/x': [1], 'POST /v1/x': {} })
  const end = shareAnswers()
  expect(await Promise.all([apiClient.get('/v1/x'), apiClient.get('/v1/x')])).toEqual([[1], [1]])
  expect(sent).toHaveLength(1)
  // `asksAnew` goes past the shared answer; `splice` then takes this extra request out of `sent`,
  // which leaves one for the counts below.
  expect(await apiClient.get('/v1/x', { asksAnew: true })).toEqual([1])
  expect(sent.splice(1)).toHaveLength(1)
  // A change empties the shared answers, so the GET after it is sent too: 1 + 2 = 3.
  await apiClient.post('/v1/x')
  await apiClient.get('/v1/x')
  expect(sent).toHaveLength(3)
  // The token is part of the question, so another session never gets an answer that was asked for
  // with this one.
  localStorage.setItem('token', 'somebody else')
  await apiClient.get('/v1/x')
  expect(sent).toHaveLength(4)
  fakeService({ 'GET /v1/x': refuse(503) })
  // A new token makes a new question; otherwise the shared `[1]` would come back and the 503 would
  // never be met.
  localStorage.setItem('token', 'a third one')
  await apiClient.get('/v1/x')
  const later = fakeService({ 'GET /v1/x': [2] })
  expect(await apiClient.get('/v1/x')).toEqual([2]) // a failure is no answer to share
  end()
  // After `end` nothing is shared, so the same question is sent a second time.
  await apiClient.get('/v1/x')
  expect(later.sent).toHaveLength(2)
})
