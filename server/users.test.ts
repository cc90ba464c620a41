// @vitest-environment node
import { expect, test } from 'vitest'
import { startColony, startTestService, type TestPerson } from './testService'

/**
 * Checks over HTTP what people may store about themselves and what others get to see of it: names,
 * profiles, settings, activities and plans. The tests share one service, so people and content of
 * earlier ones are still there; each signs up people of its own and finds them by id where a list
 * holds others too. Only the test that needs demo accounts starts a service of its own. Refusals
 * are checked by status, and often by reading afterwards that nothing has changed.
 */
const service = await startTestService()

test('a username is plain, free, and changes once in two weeks', async () => {
  const [ani] = await service.people('Ani', 'Budi')
  const rename = async (username: string) => (await ani.ask('PATCH', '/v1/users/me', { username })).status
  // Budi signs up only so that the name is taken. The order matters: the two refusals don't use up
  // the change, "ani_baru" does, and the next one comes too early.
  expect([await rename('Ani W'), await rename('budi'), await rename('ani_baru'), await rename('ani_lagi')]).toEqual([422, 409, 200, 403])
  // The two weeks hold for the username alone; first and last name can still change.
  expect((await ani.ask('PATCH', '/v1/users/me', { firstName: 'Anindita', lastName: '' })).body).toMatchObject({
    firstName: 'Anindita',
    username: 'ani_baru',
  })
})

test('nobody has allowed, linked or played anything before they have', async () => {
  const [ani] = await service.people('Ani Baru')
  for (const list of ['apps', 'connections', 'games']) expect((await ani.ask('GET', `/v1/community/${list}`)).body).toEqual([])
})

test('a name can’t turn the sentence around that names it', async () => {
  const [ani] = await service.people('Ani Balik')
  // U+202E makes the text after it run from right to left, and with it the rest of any sentence
  // the name stands in.
  await ani.ask('PATCH', '/v1/users/me', { lastName: '\u202EBalik' })
  const members = (await ani.ask('GET', '/v1/colony/members')).body
  expect(members).toMatchObject([{ name: 'Ani Balik' }])
})

test('settings merge group by group; others see of a profile what its card shows', async () => {
  const [ani, budi] = await service.people('Ani Dua', 'Budi Dua')
  expect((await ani.ask('GET', '/v1/users/me/settings')).body).toEqual({})
  await ani.ask('PUT', '/v1/users/me/settings', { privacy: { a: 1, b: 1 }, language: 'en' })
  // The group "privacy" keeps a and takes the new b, and a group that isn't sent stays as it is.
  expect((await ani.ask('PUT', '/v1/users/me/settings', { privacy: { b: 2 } })).body).toEqual({ privacy: { a: 1, b: 2 }, language: 'en' })

  await ani.ask('PUT', '/v1/users/me/profile', { bio: 'Suka gunung', phoneNumber: '0812' })
  expect((await ani.ask('PUT', '/v1/users/me/profile', { bio: null })).body).toMatchObject({ bio: '', phoneNumber: '0812' })
  const card = (await budi.ask('GET', `/v1/users/${ani.id}/profile`)).body
  for (const key of ['phoneNumber', 'id', 'customStatus']) expect(card).not.toHaveProperty(key)
})

// Good numbers include full-width digits, a no-break space and invisible direction marks, as they
// come along when a number is copied. Good colours are CSS colours in several notations, also with
// spaces around them.
test.each([
  ['phoneNumber', ['+62 812-0000-4821', '＋62（21）555−0199', '\u202A+62\u00A0812–4821\u202C', ''], ['abc', '+', '0812 😀']],
  ['bannerColor', ['#5c4d44', '#FFF', ' teal ', 'rgb(92 77 68 / 50%)', ''], ['😀', '5c4d44', '#merah']],
])('of a profile, %s is one or is refused', async (key, good, bad) => {
  const [ani] = await service.people('Ani Isian')
  const save = async (value: string) => (await ani.ask('PUT', '/v1/users/me/profile', { bio: value, [key]: value })).status
  // The value stands on both sides so that a failure shows which one it was.
  for (const value of good) expect([value, await save(value)]).toEqual([value, 200])
  for (const value of bad) expect([value, await save(value)]).toEqual([value, 422])
  // Both fields still hold the last good value. Bio was sent along with each bad one and would
  // accept such text by itself, so a refused request must not be stored in part.
  expect((await ani.ask('GET', '/v1/users/me/profile')).body).toMatchObject({ bio: '', [key]: '' })
})

test('nobody makes what every list reads too large to read', async () => {
  const [ani] = await service.people('Ani Besar')
  const { colonyId } = await startColony(ani)
  const much = 'x'.repeat(60_000)
  // An unknown field is dropped without refusing the request, however long it is.
  expect((await ani.ask('PUT', '/v1/users/me/profile', { catatan: much })).body).not.toHaveProperty('catatan')
  expect(await ani.ask('PUT', '/v1/users/me/profile', { widgets: { much } })).toMatchObject({ status: 413 })
  // Each part has 30,000 characters. The first fits; the second would fit alone, but merged with
  // the first it makes 60,000 and is refused. The limit is on what would be stored, not on what is
  // sent.
  const keep = async (part: string) => (await ani.ask('PUT', '/v1/users/me/settings', { overlay: { [part]: much.slice(30_000) } })).status
  expect([await keep('a'), await keep('b')]).toEqual([200, 413])
  // Answers are refused for their length and also for their shape: an object inside an answer is
  // too much, even a small one.
  for (const answers of [{ satu: much }, { satu: { dua: 'tiga' } }])
    expect(await ani.ask('POST', `/v1/colony/colonies/${colonyId}/onboarding/complete`, { answers })).toMatchObject({ status: 400 })
})

test('whoever takes their picture away has none, and gets back that of their identity provider by letting go of their own', async () => {
  const local = await startTestService({ demo: true }) // whose people come with pictures
  const nadia = await local.signIn({ account: 'usr_demo_nadia' })
  const face = async (avatarUrl: string | null) => {
    await nadia.ask('PUT', '/v1/users/me/profile', { avatarUrl })
    return (await nadia.ask('GET', '/v1/users/me')).body.avatar
  }
  expect(await face('')).toBeNull()
  // Sending null gives up the person's own choice, so the provider's picture counts again. The
  // call before leaves an avatar of null, which means no picture at all.
  expect(await face(null)).toBe('/art/nadia.svg')
})

test('an activity is seen by friends, and in the colonies where it is shared', async () => {
  const [ani, budi, citra, dewi] = await service.people('Ani Sibuk', 'Budi Kawan', 'Citra Colony', 'Dewi Jauh')
  await ani.ask('POST', '/v1/community/friends/request', { targetUsername: '', targetUserId: budi.id })
  await budi.ask('POST', '/v1/community/friends/request', { targetUsername: '', targetUserId: ani.id })
  const { colonyId } = await startColony(ani, citra)
  const share = (activitySharing: object) => ani.ask('PUT', '/v1/users/me/settings', { activitySharing })
  // What Ani herself, a friend, a fellow member and a stranger see, in this order. Ani has to be
  // in all four lists, or reading her activity throws; the stranger finds her, but without one.
  const seen = async () => {
    const lists = await Promise.all([ani, budi, citra, dewi].map((viewer) => viewer.ask('GET', '/v1/community/members')))
    return lists.map(({ body }) => body.find(({ id }: { id: string }) => id === ani.id).activity)
  }
  const doing = 'Coding & Dev'
  const widgets = { activity: { title: doing, icon: '💻' }, showActivity: true }
  await ani.ask('PUT', '/v1/users/me/profile', { widgets })

  expect(await seen()).toEqual([doing, doing, doing, undefined])
  await share({ colonies: { [colonyId]: false } })
  expect(await seen()).toEqual([doing, doing, undefined, undefined])
  await share({ colonies: {}, scope: 'none' })
  // The scope "none" shuts out the colonies, not friends.
  expect(await seen()).toEqual([doing, doing, undefined, undefined])
  await share({ scope: 'small' })
  // The colony of two counts as small. That Citra sees the activity again also shows that the
  // earlier "false" for this colony is gone: the empty "colonies" replaced the old one instead of
  // merging into it.
  expect(await seen()).toEqual([doing, doing, doing, undefined])
  await share({ activity: false })
  // Turning sharing off hides the activity from friends too, but not from Ani.
  expect(await seen()).toEqual([doing, undefined, undefined, undefined])
  await share({ activity: true })
  await ani.ask('PUT', '/v1/users/me/profile', { widgets: { ...widgets, showActivity: false } })
  // The switch in the profile goes further than the setting: even Ani no longer sees it in the
  // list, although sharing is on again.
  expect(await seen()).toEqual([undefined, undefined, undefined, undefined])
  expect((await budi.ask('GET', `/v1/users/${ani.id}/profile`)).body.widgets).toEqual({})
})

test('a plan keeps the time zone of whoever wrote its hour; an unknown one counts as missing', async () => {
  const [ani] = await service.people('Ani Rencana')
  const path = '/v1/community/calendar/events'
  const plan = { title: 'Rapat', type: 'meeting', startTime: '2030-01-01T20:00:00', colonyId: 'quorvane' }
  expect((await ani.ask('POST', path, { ...plan, timeZone: 'Mars/Olympus' })).body).not.toHaveProperty('timeZone')
  const { id } = (await ani.ask('POST', path, { ...plan, timeZone: 'Asia/Jakarta' })).body
  const later = { startTime: '2030-01-01T21:00:00', timeZone: 'Mars/Olympus' }
  // The new hour is stored, but the unknown zone doesn't replace the known one; it is treated as
  // if it hadn't been sent.
  expect((await ani.ask('PUT', `${path}/${id}`, later)).body).toMatchObject({ startTime: later.startTime, timeZone: 'Asia/Jakarta' })
})

test('a message that somebody has noted for later stays with them when its channel is closed or deleted, or they are put out', async () => {
  const [ani, budi] = await service.people('Ani Hapus', 'Budi Catat')
  const { colonyId, channelId } = await startColony(ani, budi)
  const path = '/v1/community/calendar/events'
  const { body: second } = await ani.ask('POST', '/v1/colony/channels', { name: 'lapangan', colonyId, type: 'text' })
  const note = {
    title: 'Scheduled: Besok',
    description: 'Besok kumpul',
    type: 'task',
    startTime: '2030-01-01T20:00:00',
    colonyId,
    hubName: 'Uji Coba',
  }
  // One note for each channel, since the two go in different ways later: the first channel is
  // closed and deleted by itself, the second goes with its colony.
  for (const place of [channelId, second.id]) await budi.ask('POST', path, { ...note, channelId: place })
  // An ordinary plan in the same channel, to show that only noted messages outlive their place.
  await budi.ask('POST', path, { ...note, title: 'Rapat', type: 'meeting', channelId })
  const titles = async (who: TestPerson) => (await who.ask('GET', path)).body.map(({ title }: { title: string }) => title)

  const [channel, colony] = [`/v1/colony/channels/${channelId}`, `/v1/colony/colonies/${colonyId}`]
  await ani.ask('PUT', channel, { isPrivate: true })
  // The meeting has disappeared with Budi's access to the channel, while both notes remain.
  expect(await titles(budi)).toEqual([note.title, note.title])
  await ani.ask('DELETE', `${colony}/members/${budi.id}`)
  await ani.ask('PUT', colony, { name: 'Kini Rahasia' })
  // Whoever is put out learns nothing new about the colony: the notes keep the old name in
  // hubName, and their colonyId no longer points there.
  expect((await budi.ask('GET', path)).body).toMatchObject(Array(2).fill({ ...note, colonyId: 'quorvane' }))
  expect(await budi.ask('POST', path, { ...note, channelId })).toMatchObject({ status: 403 })
  // The channel goes first, because it couldn't be deleted by itself once its colony is gone.
  for (const gone of [channel, colony]) await ani.ask('DELETE', gone)
  // Ani's list is empty: the meeting went with its channel, and Budi's notes were never hers to
  // see.
  expect([await titles(budi), await titles(ani)]).toEqual([[note.title, note.title], []])
  const [{ id }] = (await budi.ask('GET', path)).body
  expect(await budi.ask('PUT', `${path}/${id}`, { description: 'Lusa kumpul' })).toMatchObject({ status: 200 })
  expect(await budi.ask('DELETE', `${path}/${id}`)).toMatchObject({ status: 200 })
  expect(await titles(budi)).toEqual([note.title])
})

// The last start time, read as UTC, is an hour before the latest moment a Date can hold. It
// parses, but adding more than an hour to it gives an invalid date.
test.each([
  ['PUT', '/v1/users/me/profile', { bio: ['bukan teks'] }],
  ['PUT', '/v1/users/me/profile', { customStatus: 'away' }],
  ['PATCH', '/v1/users/me', { firstName: ' ' }],
  ['POST', '/v1/colony/colonies', { name: 7 }],
  ['POST', '/v1/colony/colonies', { name: 'A', tags: [{}] }],
  ['POST', '/v1/community/upload', { base64: 'bukan data' }],
  ['POST', '/v1/community/calendar/events', { title: 'Rapat', type: 'pesta', startTime: '2030-01-01T10:00', colonyId: 'quorvane' }],
  ['POST', '/v1/community/calendar/events', { title: 'Rapat', type: 'meeting', startTime: 'besok', colonyId: 'quorvane' }],
  ['POST', '/v1/community/calendar/events', { title: 'Rapat', type: 'meeting', startTime: '+275760-09-12T23:00', colonyId: 'quorvane' }],
] as const)('%s %s refuses %j with a sentence and changes nothing', async (verb, path, body) => {
  const [ani] = await service.people('Ani Empat')
  // Four answers as one text, in a fixed order. Comparing it before and after catches a change in
  // any field, also one that the refused request didn't name.
  const state = async () =>
    JSON.stringify(
      await Promise.all(
        ['/v1/users/me', '/v1/users/me/profile', '/v1/colony/colonies', '/v1/community/calendar/events'].map((own) => ani.ask('GET', own)),
      ),
    )
  const before = await state()
  const { status, body: refusal } = await ani.ask(verb, path, body)
  expect(status).toBe(400)
  // The refusal has exactly these two fields, and its message ends with a full stop, as a sentence
  // for people does.
  expect(refusal).toEqual({ success: false, message: expect.stringMatching(/\.$/) })
  expect(await state()).toBe(before)
})
