/*
 * Exercises settingsApi together with its outbox, from the stored settings to the bodies sent.
 * Changes must show at once, go out in order, and outlast older answers until the service accepts
 * or refuses them. Replies held open by `later` fix the order in which answers arrive.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { retiredAppIcon } from '../appIconChoice'
import { sendAllWaiting } from '../outbox/startOutbox'
import { openSession } from '../session/storedSession'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { defaultUserSettings } from './defaultUserSettings'
import { readAppearanceSettings, readSystemSettings, settingsApi } from './settingsApi'

const path = '/v1/users/me/settings'
const store = (settings: object) => localStorage.setItem('quorvane_user_settings', JSON.stringify(settings))
const stored = () => JSON.parse(localStorage.getItem('quorvane_user_settings') ?? '{}')

/** An answer that comes when the test says so. */
function later() {
  // The Promise constructor runs its function at once, so `answer` is already the real resolver
  // when it is returned below.
  let answer: (value: unknown) => void = () => undefined
  const reply = new Promise((resolve) => {
    answer = resolve
  })
  return { reply: () => reply, answer }
}

beforeEach(() => signIn())

test('without the service and with nothing stored every setting has its default', async () => {
  fakeService()
  expect(await settingsApi.getSettings()).toEqual(defaultUserSettings)
  expect(stored()).toEqual(defaultUserSettings)
})

test('groups are merged field by field, a record inside a group is replaced whole', async () => {
  store({
    appearance: { theme: 'light', accentColor: 'red', selectedAppIcon: retiredAppIcon },
    privacy: { allowFriendRequestsFrom: { everyone: false } },
  })
  // Reading the storage leaves the retired icon alone; after the load below, the default icon
  // stands in its place.
  expect(readAppearanceSettings()).toMatchObject({ theme: 'light', messageDisplay: 'cozy', selectedAppIcon: retiredAppIcon })
  fakeService({ [`GET ${path}`]: { appearance: { accentColor: 'blue' }, language: 'en' } })
  const { appearance, privacy, language } = await settingsApi.getSettings()
  expect(appearance).toEqual({ ...defaultUserSettings.appearance, theme: 'light', accentColor: 'blue' })
  // The other fields of the default record don't come back, because merging stops at the fields of
  // a group.
  expect(privacy.allowFriendRequestsFrom).toEqual({ everyone: false })
  expect(language).toBe('en')
})

test('a stored system group without key bindings has the default one', () => {
  store({ system: { startMinimized: true } })
  expect(readSystemSettings()).toEqual({ ...defaultUserSettings.system, startMinimized: true })
})

const update = settingsApi.updateSettings
const bodies = (sent: { body: unknown }[]) => sent.map(({ body }) => body)

test('only the change is sent, one after another, and what is made while answers are under way survives them', async () => {
  const [read, first, second] = [later(), later(), later()]
  // Each PUT takes the next reply, so the first answer can be given while the second change still
  // waits.
  const replies = [first, second]
  const { sent } = fakeService({ [`GET ${path}`]: read.reply, [`PUT ${path}`]: () => replies.shift()?.reply() })

  const reading = settingsApi.getSettings()
  const light = update({ appearance: { theme: 'light' } })
  const red = update({ appearance: { accentColor: 'red' } })
  const both = { theme: 'light', accentColor: 'red' }
  // Read without awaiting anything: both changes must be stored before any answer has come.
  expect(stored().appearance).toMatchObject(both)

  // This answer knows neither change. Theme and accent stay as chosen here, while messageDisplay,
  // which nobody touched, is taken over.
  read.answer({ appearance: { theme: 'dark', accentColor: 'teal', messageDisplay: 'compact' } })
  expect((await reading).appearance).toMatchObject({ ...both, messageDisplay: 'compact' })
  // The service still says 'teal', as it hasn't been sent the red one yet; the waiting change must
  // lie over this answer.
  first.answer({ appearance: { theme: 'light', accentColor: 'teal' } })
  // The leading undefined is the body of the GET. The second PUT goes out only after the first was
  // answered.
  await vi.waitFor(() =>
    expect(bodies(sent)).toEqual([undefined, { appearance: { theme: 'light' } }, { appearance: { accentColor: 'red' } }]),
  )
  expect(stored().appearance).toMatchObject(both)
  second.answer({ appearance: both })
  await Promise.all([light, red])
  expect(stored().appearance).toMatchObject(both)
})

test('a refused change drops out again and says why, unless the same setting was changed meanwhile', async () => {
  fakeService({ [`PUT ${path}`]: refuse(422, 'Tema ini tidak ada.') })
  expect(await update({ appearance: { theme: 'neon' } })).toEqual({ success: false, message: 'Tema ini tidak ada.' })
  expect(stored().appearance.theme).toBe('dark')

  const slow = later()
  // The first PUT stays open while the same setting is changed again, and the second is accepted.
  const replies = [slow.reply, () => ({ appearance: { theme: 'light' } })]
  fakeService({ [`PUT ${path}`]: () => replies.shift()?.() })
  const neon = update({ appearance: { theme: 'neon' } })
  const light = update({ appearance: { theme: 'light' } })
  slow.answer(refuse(422))
  // The refusal of 'neon' isn't reported even to its own caller, since 'light' has already taken
  // its place.
  for (const answer of [await neon, await light]) expect(answer).toMatchObject({ appearance: { theme: 'light' } })
  expect(stored().appearance.theme).toBe('light')
})

test('without an answer a change holds here, outlives what the service said before, and goes out in its order later', async () => {
  fakeService()
  await update({ appearance: { theme: 'light' } })
  await update({ notifications: { soundNewMessage: false }, appearance: { theme: 'midnight' } })
  expect(stored().appearance.theme).toBe('midnight')

  const kept = { appearance: { theme: 'dark', accentColor: 'red' } }
  fakeService({ [`GET ${path}`]: kept })
  // The waiting 'midnight' covers the service's 'dark', but 'red' comes through, as no waiting
  // change touches the accent.
  expect(await settingsApi.getSettings()).toMatchObject({
    appearance: { theme: 'midnight', accentColor: 'red' },
    notifications: { soundNewMessage: false },
  })

  // The first change is accepted and the second refused, so the theme goes back to 'light', not to
  // the 'dark' from before both, and the sound returns to its default.
  const replies = [{ appearance: { theme: 'light', accentColor: 'red' } }, refuse(403)]
  const { sent } = fakeService({ [`PUT ${path}`]: () => replies.shift() })
  sendAllWaiting()
  await vi.waitFor(() => expect(stored().appearance).toMatchObject({ theme: 'light', accentColor: 'red' }))
  expect(stored().notifications.soundNewMessage).toBe(true)
  // Sending again must add no third body: neither the accepted change nor the refused one goes out
  // twice.
  sendAllWaiting()
  expect(bodies(sent)).toEqual([
    { appearance: { theme: 'light' } },
    { notifications: { soundNewMessage: false }, appearance: { theme: 'midnight' } },
  ])
})

test('what one person has changed is neither shown to the next one nor sent for them', async () => {
  fakeService()
  await update({ appearance: { theme: 'light' } })
  // The middle part of the token carries the id in base64, which makes this a session of another
  // person.
  const token = `e30.${btoa(JSON.stringify({ id: 'budi' }))}.x`
  openSession({ token, id: 'budi', name: 'Budi', email: 'budi@quorvane.test' })
  const { sent } = fakeService({ [`GET ${path}`]: {} })
  expect((await settingsApi.getSettings()).appearance.theme).toBe('dark')
  sendAllWaiting()
  await settingsApi.getSettings()
  // Two reads and no PUT: the change left waiting by the first person stays out of this session.
  expect(sent.map(({ request }) => request)).toEqual([`GET ${path}`, `GET ${path}`])
})
