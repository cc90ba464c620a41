/*
 * Runs the dialog together with the real `useChannelModals` against a fake service, so a test
 * covers the way from a key press to the posted body and the resulting channel list. `openDialog`
 * renders `Screen` and returns the handles for typing, pressing and reading what was sent. The
 * tests share `created` and `showChannel`: the first is emptied by `openDialog`, the second has to
 * be cleared by the test that looks at it.
 */
import { cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Channel } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { CreateChannelModal } from './CreateChannelModal'
import { useTranslation } from './texts'
import { useChannelModals } from './useChannelModals'

beforeEach(() => {
  signIn()
})
// Without this the screen of the previous test would still be in the document, and queries for a
// single element would find two.
afterEach(cleanup)

const created: Channel[] = []
const showChannel = vi.fn()
/**
 * Stands in for a state setter. `change` runs and its result is spread before `splice` empties the
 * array, so the old entries can be part of the new list, and `created` stays the same array
 * throughout.
 */
const setChannels = (change: (channels: Channel[]) => Channel[]) => void created.splice(0, created.length, ...change(created))

/**
 * The button "Baru" plays the part of whatever opens the dialog in the app. The hook lives out
 * here, so its fields outlast a closed dialog.
 */
function Screen() {
  const { t } = useTranslation()
  const modals = useChannelModals({
    activeColonyId: 'hub_1',
    channels: [],
    showChannel,
    setChannels,
    t,
  })
  return (
    <>
      <button type="button" onClick={() => modals.setIsCreateChannelOpen(true)}>
        Baru
      </button>
      <CreateChannelModal
        {...modals}
        activeColony={{ id: 'hub_1', name: 'Klub', roles: [{ id: 'role_1', name: 'Pemandu', color: '' }] }}
        open={modals.isCreateChannelOpen}
        onOpenChange={modals.setIsCreateChannelOpen}
        onCreateChannelSubmit={modals.handleCreateChannelSubmit}
      />
    </>
  )
}

/**
 * Only renders the screen; each test still presses "Baru" itself. `answer` is a fixed reply, or a
 * function that makes the reply when the request comes.
 */
function openDialog(answer: unknown) {
  created.length = 0
  const service = fakeService({ 'POST /v1/colony/channels': answer })
  render(<Screen />, { wrapper: I18nProvider })
  const user = userEvent.setup()
  const press = (name: string) => user.click(screen.getByRole('button', { name }))
  const nameField = () => screen.getByRole<HTMLInputElement>('textbox', { name: 'Nama channel' })
  const posted = () => service.sent.filter(({ request }) => request.startsWith('POST')).map(({ body }) => body)
  return { posted, user, press, nameField }
}

// Each row holds the kind, the typed text, what the field shows and what is sent. A text channel
// keeps its last dash while typing, since another word may follow, and loses it when sent. A voice
// channel keeps capitals and double spaces.
test.each([
  [/^Teks/, ' Rapat  Akhir Pekan ', 'rapat-akhir-pekan-', 'rapat-akhir-pekan'],
  [/^Suara/, 'Ruang  Santai', 'Ruang  Santai', 'Ruang  Santai'],
])('the name of a channel of kind %s', async (kind, typed, shown, sent) => {
  // The reply repeats the posted body, so the name that lands in `created` is the one that was
  // sent.
  const { posted, user, press, nameField } = openDialog((body: object) => ({ ...body, id: 'ch_1' }))
  await press('Baru')
  await user.click(screen.getByRole('radio', { name: kind }))
  await user.type(nameField(), typed)
  expect(nameField().value).toBe(shown)
  await press('Buat Channel')
  expect(posted()[0]).toMatchObject({ name: sent, colonyId: 'hub_1', category: 'CHANNELS' })
  expect(created.map(({ name }) => name)).toEqual([sent])
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('a letter typed in the middle leaves the caret there', async () => {
  const { user, press, nameField } = openDialog({})
  await press('Baru')
  await user.type(nameField(), 'rapat')
  // Typing starts at 2, between "ra" and "pat". X is rewritten to x, and if that moved the caret
  // to the end, Y would follow the t and give "raxpaty".
  await user.type(nameField(), 'XY', { initialSelectionStart: 2, initialSelectionEnd: 2 })
  expect(nameField().value).toBe('raxypat')
})

test('a stage is created after its second step; the next dialog begins with the first', async () => {
  const { posted, user, press, nameField } = openDialog((body: object) => ({ ...body, id: 'ch_1' }))
  await press('Baru')
  await user.click(screen.getByRole('radio', { name: /^Panggung/ }))
  // No name has been typed yet, so even the first step can't be left.
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Lanjut' }).disabled).toBe(true)
  await user.type(nameField(), 'cerita')
  await press('Lanjut')
  // The first submit of a stage only turns to the moderators; nothing may be posted yet.
  expect(posted()).toEqual([])
  await user.click(screen.getByRole('checkbox', { name: /Pemandu/ }))
  await press('Kembali')
  expect(nameField().value).toBe('cerita')

  // Closing unmounts the steps, and with them the picked role. The name is held by the hook and is
  // still there, which is why "Lanjut" can be pressed at once.
  await user.keyboard('{Escape}')
  await press('Baru')
  await press('Lanjut')
  await press('Lewati') // nobody is picked any more
  expect(posted()[0]).toMatchObject({ name: 'cerita', type: 'stage' })
})

test.each([false, true])('those picked for a stage (private: %s) moderate it from its first moment', async (isPrivate) => {
  // The service reads this variable at each request, so assigning to it later changes the next
  // reply.
  let answer: object = refuse(403, 'Kamu tidak bisa memberi izin yang tidak kamu punya.')
  const { user, press, nameField, posted } = openDialog(() => answer)
  await press('Baru')
  await user.click(screen.getByRole('radio', { name: /^Panggung/ }))
  await user.type(nameField(), 'cerita')
  if (isPrivate) await user.click(screen.getByRole('switch'))
  await press('Lanjut')
  await user.click(screen.getByRole('checkbox', { name: /Pemandu/ }))
  await press('Buat Channel')
  // In a private channel the moderators also need leave to see it. The order counts, as
  // `toMatchObject` compares arrays place by place.
  const allow = isPrivate ? ['MUTE_MEMBERS', 'VIEW_CHANNEL'] : ['MUTE_MEMBERS']
  expect(posted()[0]).toMatchObject({ permissionOverwrites: [{ id: 'role_1', type: 'role', name: 'Pemandu', allow, deny: [] }] })
  expect(screen.getByRole('alert').textContent).toMatch(/Kamu tidak bisa memberi izin/)

  answer = { id: 'ch_1', name: 'cerita' }
  // The refusal left the second step and its pick standing, so this second press takes the role
  // away again.
  await user.click(screen.getByRole('checkbox', { name: /Pemandu/ }))
  await press('Lewati') // nobody is picked any more
  expect(posted()[1]).toMatchObject({ permissionOverwrites: [] })
  expect(screen.queryByRole('dialog')).toBeNull()
})

// The reply is held back until the dialog has been closed and opened anew, to show that a late one
// neither moves the user nor clears the new name.
test('whoever closes the dialog before the channel is made is not led there, and goes on naming the next one', async () => {
  let answer = (_: object) => {}
  const { user, press, nameField } = openDialog(
    () =>
      new Promise((resolve) => {
        // From here on, calling `answer` settles the request that is waiting.
        answer = resolve
      }),
  )
  await press('Baru')
  await user.type(nameField(), 'satu')
  await press('Buat Channel')
  await user.keyboard('{Escape}')
  await press('Baru')
  await user.clear(nameField())
  await user.type(nameField(), 'dua')
  // Calls from earlier tests would otherwise count in the last expectation.
  showChannel.mockClear()
  answer({ id: 'ch_1', name: 'satu' })
  // The reply passes through promises first, so the list is filled only a little later. Once it
  // is, the two checks below say something about the time after the reply.
  await vi.waitFor(() => expect(created.map(({ name }) => name)).toEqual(['satu']))
  expect(nameField().value).toBe('dua')
  expect(showChannel).not.toHaveBeenCalled()
})

// A refusal must cost the user nothing: the typed name stays, and no channel enters the list.
test('a refused channel leaves the dialog open and says why', async () => {
  const { user, press, nameField } = openDialog(refuse(403, 'Kamu tidak boleh membuat channel di sini.'))
  await press('Baru')
  await user.type(nameField(), 'rahasia')
  await press('Buat Channel')
  expect(screen.getByRole('alert').textContent).toBe('Kamu tidak boleh membuat channel di sini.')
  expect(nameField().value).toBe('rahasia')
  expect(created).toEqual([])
})
