/*
 * Drives the settings through their provider as a user would: a window event opens them, then
 * roles and names find what is on screen. `renderSettings` supplies the contexts the provider
 * needs and can sign the user out within the same tree. Session and service are set up afresh
 * before each test, and the tree and stubbed globals are taken down after it.
 */
import { webcrypto } from 'node:crypto'
import { act, cleanup, fireEvent, render, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { callChoices, changeCallChoices, defaultCallChoices } from '@/calls/devices/callChoices'
import { defaultVoiceSettings, updateVoiceSetting, voiceSettings } from '@/calls/devices/voiceSettings'
import type { CurrentUser } from '@/core/records'
import { readSettings, settleSettings } from '@/core/services/userSettings'
import { settings } from '@/core/settings'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { type Whereabouts, WhereaboutsContext } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { ProfilesContext } from '@/profiles/useProfiles'
import { ThemeProvider } from '@/ui/theme/ThemeProvider'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { SettingsProvider } from './SettingsProvider'

// Replaced with functions that do nothing for the whole file, as test DOMs such as jsdom don't
// implement scrolling on elements.
Element.prototype.scrollTo = Element.prototype.scrollIntoView = () => {}

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu Lestari', email: 'ayu@contoh.id', username: 'ayu', avatar: null }
const profiles = { openOwnCard: vi.fn(), openProfileEditor: vi.fn() }
/**
 * The async `act` lets the state updates set off by the event run before the test goes on. The
 * dialog may still be loading then, which is why `heading` waits.
 */
const open = (section?: string) => act(async () => announce('quorvane_open_user_settings', { section }))
const heading = (name: string) => screen.findByRole('heading', { level: 2, name })
const listed = () => within(screen.getByRole('navigation')).getAllByRole('listitem').length

/**
 * Leaving the argument out means Ayu; an explicit null means signed out, since a default applies
 * only to undefined.
 */
function renderSettings(currentUser: CurrentUser | null = ayu) {
  const askedToSignIn = vi.fn()
  const draw = (user: CurrentUser | null) => {
    // Mirrors the two outcomes the provider depends on: with a user the action runs at once,
    // without one it doesn't run and the title is recorded.
    const requireAuth = (action: () => void, title?: string) => (user ? action() : askedToSignIn(title))
    const whereabouts = { currentUser: user, requireAuth, colonies: [] } as Partial<Whereabouts> as Whereabouts
    return (
      <ThemeProvider>
        <I18nProvider>
          <WhereaboutsContext value={whereabouts}>
            <ProfilesContext value={profiles}>
              <SettingsProvider>{null}</SettingsProvider>
            </ProfilesContext>
          </WhereaboutsContext>
        </I18nProvider>
      </ThemeProvider>
    )
  }
  const { rerender } = render(draw(currentUser))
  // Rerenders the same tree, so the provider keeps its state and only the user changes.
  return { askedToSignIn, signOut: () => rerender(draw(null)) }
}

// A test that needs its own answers calls `fakeService` again, which is also how it gets at what
// was sent.
beforeEach(() => {
  signIn()
  fakeService()
})
// Unmounts first, so that the tree is gone before the real globals return.
afterEach(() => {
  cleanup()
  vi.unstubAllGlobals()
})

test('each opening shows what it asked for, also the same page twice; what was searched stays', async () => {
  renderSettings()
  await open('language')
  await heading('Bahasa & Waktu')
  // Counted before the search, as the measure for the shorter list after it.
  const all = listed()
  // Spaces and capitals are typed on purpose: the search has to look past them, yet the field must
  // give them back unchanged at the end.
  await userEvent.type(screen.getByRole('textbox', { name: 'Cari' }), '  PRIVASI ')
  expect(listed()).toBeLessThan(all)
  // Searching narrows the list but leaves the open page where it was.
  await heading('Bahasa & Waktu')
  await userEvent.click(screen.getByRole('button', { name: 'Data & Privasi' }))
  await heading('Data & Privasi')
  await userEvent.keyboard('{Escape}')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // Asks for the same section as the first time, though the user has since moved to another page.
  // In the provider's state only the count differs, 1 then 2.
  await open('language')
  await heading('Bahasa & Waktu')
  expect(screen.getByRole('textbox', { name: 'Cari' })).toHaveProperty('value', '  PRIVASI ')
})

test('the Family Center has a page of its own, with a way back to the account', async () => {
  renderSettings()
  // No section is given, so the provider falls back to 'account'.
  await open()
  await heading('Akun')
  await userEvent.click(screen.getByRole('button', { name: 'Pusat Keluarga' }))
  await userEvent.click(await screen.findByRole('button', { name: 'Akun / Pusat Keluarga' }))
  expect(await screen.findByText('@ayu')).toBeTruthy()
})

test('a typed application id is stored by the switch that takes its field away', async () => {
  const { sent } = fakeService({ '*': { success: true } })
  renderSettings()
  await open('developer')
  const mode = await screen.findByRole('switch', { name: 'Mode Uji Aplikasi' })
  await userEvent.click(mode)
  await userEvent.type(screen.getByRole('textbox', { name: 'ID Aplikasi' }), '123')
  // The field goes away with this click. The id must therefore travel in the same request as the
  // switch, which is why the body is compared with both values together.
  await userEvent.click(mode)
  const change = { developer: { applicationTestMode: false, applicationTestId: '123' } }
  await waitFor(() => expect(sent.map(({ body }) => body)).toContainEqual(change))
})

test('a shortcut that is removed while it records takes no key along', async () => {
  renderSettings()
  await open('system')
  // The newest shortcut's buttons come last. The fallback is there for the type alone, as
  // `getAllByRole` throws when it finds nothing.
  const last = (name: string) => screen.getAllByRole('button', { name }).at(-1) ?? document.body
  await userEvent.click(await screen.findByRole('button', { name: 'Tambah Pintasan' }))
  await userEvent.click(last('Rekam Pintasan'))
  await userEvent.click(last('Hapus'))
  // `fireEvent` returns false when a listener prevented the default, so true shows that no
  // recorder is left to swallow the key.
  expect(fireEvent.keyDown(document.body, { key: 'a' })).toBe(true)
})

test('all settings of voice and video go back when they are said to', async () => {
  renderSettings()
  await open('voice')
  updateVoiceSetting('echoCancellation', false)
  const talkKey = { id: 'kb-1', action: 'Push to Talk', keybind: 'F9', enabled: true }
  act(() => settleSettings({ system: { customKeybinds: [talkKey] } }))
  // All stores are moved off their defaults first; otherwise the comparison below could pass
  // without any reset.
  changeCallChoices({ videoBackground: 'blur', silentSounds: ['deafen', 'stream_started'], attenuatesStreams: false, debugLogging: true })
  await userEvent.click(await screen.findByRole('button', { name: 'Atur ulang' }))
  await screen.findByText('Semua pengaturan Suara & Video kembali ke awal')
  expect([callChoices.read(), voiceSettings.read()]).toEqual([defaultCallChoices, defaultVoiceSettings])
  // The shortcut for talking is switched off by the reset but not deleted: its id and key stay.
  expect(readSettings().system.customKeybinds).toEqual([{ ...talkKey, enabled: false }])
})

// Each row gives the case, the salt, the `crypto` object, the expected state and the expected
// reason. The empty object has no `subtle`, just as browsers withhold it from pages that came over
// plain HTTP.
test.each([
  ['on where it works', 'salt', webcrypto, 'true', /^Teks pesan .* dienkripsi/],
  ['off where the page came over plain HTTP', 'salt', {}, 'false', /HTTPS/],
  ['off where the service has no keys', '', webcrypto, 'false', /tidak menyediakan kunci/],
])('encryption of messages is %s, and says so to a screen reader', async (_case, salt, crypto, isOn, reason) => {
  vi.stubGlobal('crypto', crypto)
  // Both replacements have to be in place before rendering, so that the page sees them from the
  // start.
  vi.spyOn(settings, 'e2eeKeySalt', 'get').mockReturnValue(salt)
  renderSettings()
  await open('privacy')
  // Searching by description is a check in itself: the switch is found only if the reason is tied
  // to it for assistive technology.
  const wish = await screen.findByRole('switch', { name: 'Enkripsi pesan', description: reason })
  expect(wish.ariaChecked).toBe(isOn)
})

test('signed out there are no settings, whether one comes or goes so', async () => {
  const { askedToSignIn } = renderSettings(null)
  await open('account')
  expect(askedToSignIn).toHaveBeenCalledWith('Pengaturan Pengguna')
  expect(screen.queryByRole('dialog')).toBeNull()
  // Takes the first tree away, or two providers would listen to the next announcement.
  cleanup()

  const { signOut } = renderSettings()
  await open('language')
  await heading('Bahasa & Waktu')
  // No logout event is announced here; the missing user alone has to close the dialog.
  signOut()
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})
