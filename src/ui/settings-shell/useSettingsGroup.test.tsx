/*
 * Tests useSettingsGroup against a fake service, from the press of a switch to the request that is
 * sent. The cases cover what can cross a change on its way: a slow first load, another tab, a
 * refusal and another device. Requests land in `sent` in their order, and `replies` can be swapped
 * in mid-test to change what the service answers next.
 */
import { act, cleanup, render, renderHook, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '../translation/I18nProvider'
import { SwitchRow } from './SwitchRow'
import { useSettingsGroup } from './useSettingsGroup'

const path = '/v1/users/me/settings'

/**
 * Shows two settings of one group; the name goes into the labels so that two pages can stand side
 * by side and still be told apart.
 */
function Page({ name }: { name: string }) {
  const { values, change, problemOf } = useSettingsGroup('notifications')
  return (
    <section aria-label={name}>
      <SwitchRow
        label={`${name} sound`}
        checked={values.soundNewMessage}
        onChange={(soundNewMessage) => change({ soundNewMessage })}
        problem={problemOf('soundNewMessage')}
      />
      <SwitchRow label={`${name} mail`} checked={values.emailSocial} onChange={(emailSocial) => change({ emailSocial })} />
    </section>
  )
}

const Pages = ({ names }: { names: string[] }) => (
  <I18nProvider>
    {names.map((name) => (
      <Page key={name} name={name} />
    ))}
  </I18nProvider>
)

const press = (name: string) => userEvent.click(screen.getByRole('switch', { name }))
/**
 * In document order: for pages a and b that is a sound, a mail, b sound, b mail.
 */
const states = () => screen.getAllByRole('switch').map(({ ariaChecked }) => ariaChecked)

beforeEach(() => signIn())
afterEach(cleanup)

test('pages that show one setting follow each other, and a late answer leaves what was pressed alone', async () => {
  let answer = (_settings: unknown) => {}
  // Holds the first load open until `answer` is called, so that the press comes before the loaded
  // settings do.
  const loaded = new Promise((resolve) => {
    answer = resolve
  })
  const { sent } = fakeService({ [`GET ${path}`]: () => loaded, [`PUT ${path}`]: (body: unknown) => body })
  render(<Pages names={['a', 'b']} />)
  expect(states()).toEqual(['true', 'true', 'true', 'true'])
  await press('a sound')
  expect(states()).toEqual(['false', 'true', 'false', 'true'])
  // The late answer says true for the sound, which was pressed meanwhile and stays false, and
  // false for the mail, which nobody touched and which follows.
  act(() => answer({ notifications: { soundNewMessage: true, emailSocial: false } }))
  await waitFor(() => expect(states()).toEqual(['false', 'false', 'false', 'false']))
  await waitFor(() => expect(sent).toHaveLength(2))
  // The request names the pressed setting alone; the mail that was just loaded is not sent back.
  expect(sent[1]).toEqual({ request: `PUT ${path}`, body: { notifications: { soundNewMessage: false } } })

  const settings = JSON.stringify({ notifications: { soundNewMessage: true } })
  act(() => {
    localStorage.setItem('quorvane_user_settings', settings) // as another tab does
    // Browsers fire this event in the other tabs, not in the one that wrote, so the test has to
    // dispatch it itself.
    window.dispatchEvent(new StorageEvent('storage', { key: 'quorvane_user_settings' }))
  })
  // The stored text does not name the mail, which therefore reads true again, as it did before
  // anything was loaded.
  expect(states()).toEqual(['true', 'true', 'true', 'true'])
})

test('a refusal is put back and said beside its setting, until that is changed or the page is left', async () => {
  const service = fakeService({ [`GET ${path}`]: {}, [`PUT ${path}`]: refuse(403, 'Diatur oleh keluarga Anda.') })
  const { rerender } = render(<Pages names={['a']} />)
  await press('a sound')
  expect((await screen.findByRole('alert')).textContent).toBe('Diatur oleh keluarga Anda.')
  // The press had turned it off; the refusal brings back true.
  expect(screen.getByRole('switch', { name: 'a sound' })).toHaveProperty('ariaChecked', 'true')
  expect(screen.getByRole('switch', { description: 'Diatur oleh keluarga Anda.' })).toBeTruthy()

  // Without names the page is unmounted, and its problem must not return with it.
  rerender(<Pages names={[]} />)
  rerender(<Pages names={['a']} />)
  expect(screen.queryByRole('alert')).toBeNull()
  await press('a sound')
  await screen.findByRole('alert')
  // From here on the service accepts, so the next press clears the problem and its value holds.
  service.replies[`PUT ${path}`] = {}
  await press('a sound')
  expect(screen.queryByRole('alert')).toBeNull()
  expect(states()).toEqual(['false', 'true'])
})

test('of a setting that is a record only the pressed key changes, also when another device has changed the others since', async () => {
  const answers = { everyone: true, friendsOfFriends: true, serverMembers: true }
  const { sent, replies } = fakeService({ [`GET ${path}`]: { permissions: { allowFriendRequestsFrom: answers } } })
  const { result } = renderHook(() => useSettingsGroup('permissions'), { wrapper: I18nProvider })
  // The first load has to be under way before the replies are swapped, or the hook would start
  // from the other device's record.
  await waitFor(() => expect(sent).toHaveLength(1))
  replies[`GET ${path}`] = { permissions: { allowFriendRequestsFrom: { ...answers, everyone: false } } }
  replies[`PUT ${path}`] = (body: unknown) => body
  act(() => result.current.changeIn('allowFriendRequestsFrom', { serverMembers: false }))
  // Shown at once on top of what was loaded first: the other device's `everyone: false` is not
  // known here yet.
  expect(result.current.values.allowFriendRequestsFrom).toEqual({ ...answers, serverMembers: false })
  const deliveries = () => Object.keys(answers).map((entry) => result.current.deliveryOf('allowFriendRequestsFrom', entry))
  // One answer for each key of the record, in order: just the pressed serverMembers is on its way.
  expect(deliveries()).toEqual([undefined, undefined, 'waiting'])
  // `everyone` is false although this hook had loaded true: the change is laid over a record
  // fetched anew before the save. Sending its own older copy would have undone the other device's
  // choice.
  const now = { everyone: false, friendsOfFriends: true, serverMembers: false }
  await waitFor(() => expect(sent.at(-1)?.body).toEqual({ permissions: { allowFriendRequestsFrom: now } }))
  await waitFor(() => expect(result.current.values.allowFriendRequestsFrom).toEqual(now))
  expect(deliveries()).toEqual([undefined, undefined, undefined])
})
