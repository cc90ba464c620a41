import { beforeEach, expect, test } from 'vitest'
import { retiredAppIcon } from '../appIconChoice'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { defaultUserSettings } from './defaultUserSettings'
import { readAppearanceSettings, readSystemSettings, settingsApi } from './settingsApi'

const path = '/v1/users/me/settings'
const store = (settings: object) => localStorage.setItem('quorvane_user_settings', JSON.stringify(settings))
const stored = () => JSON.parse(localStorage.getItem('quorvane_user_settings') ?? '{}')

/** An answer that comes when the test says so. */
function later() {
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
  expect(readAppearanceSettings()).toMatchObject({ theme: 'light', messageDisplay: 'cozy', selectedAppIcon: retiredAppIcon })
  fakeService({ [`GET ${path}`]: { appearance: { accentColor: 'blue' }, language: 'en' } })
  const { appearance, privacy, language } = await settingsApi.getSettings()
  expect(appearance).toEqual({ ...defaultUserSettings.appearance, theme: 'light', accentColor: 'blue' })
  expect(privacy.allowFriendRequestsFrom).toEqual({ everyone: false })
  expect(language).toBe('en')
})

test('a stored system group without key bindings has the default one', () => {
  store({ system: { startMinimized: true } })
  expect(readSystemSettings()).toEqual({ ...defaultUserSettings.system, startMinimized: true })
})

test('only the change is sent, and what is made while answers are under way survives them', async () => {
  const [read, first, second] = [later(), later(), later()]
  const replies = [first, second]
  const { sent } = fakeService({ [`GET ${path}`]: read.reply, [`PUT ${path}`]: () => replies.shift()?.reply() })

  const reading = settingsApi.getSettings()
  const light = settingsApi.updateSettings({ appearance: { theme: 'light' } })
  const red = settingsApi.updateSettings({ appearance: { accentColor: 'red' } })
  expect(sent.map(({ body }) => body)).toEqual([undefined, { appearance: { theme: 'light' } }, { appearance: { accentColor: 'red' } }])

  const both = { theme: 'light', accentColor: 'red' }
  read.answer({ appearance: { theme: 'dark', accentColor: 'teal' } })
  expect((await reading).appearance).toMatchObject(both)
  second.answer({ appearance: { theme: 'dark', accentColor: 'red' } })
  expect(await red).toMatchObject({ appearance: both })
  first.answer({ appearance: { theme: 'light', accentColor: 'teal' } })
  expect(await light).toMatchObject({ appearance: both })
  expect(stored().appearance).toMatchObject(both)
})

test('a refused change drops out again and says why, one without an answer stays', async () => {
  fakeService({ [`PUT ${path}`]: refuse(422, 'Tema ini tidak ada.') })
  const answer = await settingsApi.updateSettings({ appearance: { theme: 'light' } })
  expect(answer).toEqual({ success: false, message: 'Tema ini tidak ada.' })
  expect(stored().appearance.theme).toBe('dark')
  fakeService()
  await settingsApi.updateSettings({ appearance: { theme: 'light' } })
  expect(stored().appearance.theme).toBe('light')
})
