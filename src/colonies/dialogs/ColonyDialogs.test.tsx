/*
 * Works the colony dialogs as a person would, from founding, joining and leaving to inviting, with
 * the real `useColonyModals` behind them and a fake service that answers by method and path.
 * `Screen` joins hook and dialogs; what the hook tells the page lands in `seen`, and its latest
 * result in `modals`. Tests open a dialog by a window event or through `modals`, type and press in
 * it, and then compare the screen, `seen` and the bodies that were sent. Where the order of events
 * matters, an answer is held back as a promise and given later.
 */
import { act, cleanup, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useEffect } from 'react'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { loadStoredColonies } from '@/core/localCache'
import type { Channel, Colony } from '@/core/records'
import { refused } from '@/core/services/answers'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { announce, listen } from '@/core/windowEvents'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { useTranslation } from '../texts'
import ColonyDialogs from './ColonyDialogs'
import { type ColonyModals, useColonyModals } from './useColonyModals'

const colony: Colony = { id: 'hub_1', name: 'Pendaki', role: 'member', inviteCode: 'ABC123' }
/**
 * Stands for the page's state. The setters in `Screen` write here, and an empty `colonyId` means
 * that nobody was moved to another colony.
 */
const seen = { colonyId: '', channelId: '', channels: [] as Channel[] }
let modals: ColonyModals

/**
 * The least page that can hold the dialogs. Its colony, its members and its empty channel list are
 * fixed, so a change shows in `seen` and not in the props.
 */
function Screen() {
  const { t } = useTranslation()
  const colonyModals = useColonyModals({
    activeColony: colony,
    channels: [],
    // The hook passes a function from the old list to the new one, so it is applied to what has
    // been gathered so far.
    setChannels: (change) => {
      seen.channels = change(seen.channels)
    },
    setActiveColonyId: (id) => {
      seen.colonyId = id
    },
    setActiveChannelId: (id) => {
      seen.channelId = id
    },
    showColoniesInRail: () => {},
    t,
  })
  // Without a dependency list this runs after each render, so `modals` doesn't hold on to the
  // handlers and flags of an earlier one.
  useEffect(() => {
    modals = colonyModals
  })
  return (
    <ColonyDialogs
      colonyModals={colonyModals}
      activeColony={colony}
      colonyMembers={[{ id: 'u_eka', name: 'Eka' }]}
      channels={[]}
      calendarEvents={[]}
      onCreateEvent={async () => refused()}
      onUpdateEvent={async () => refused()}
      onLookAtEvents={() => {}}
      setActiveChannelId={() => {}}
      currentUser={null}
    />
  )
}

/**
 * Renders the page over the given replies. `bodies` lists what was sent to one endpoint in order,
 * so its length also tells how often it was asked.
 */
function show(replies: Record<string, unknown>) {
  const service = fakeService(replies)
  render(<Screen />, { wrapper: I18nProvider })
  const bodies = (request: string) => service.sent.filter((sent) => sent.request === request).map(({ body }) => body)
  return { bodies, user: userEvent.setup() }
}

beforeEach(() => {
  signIn()
  // Changed in place, because `Screen` and the tests all hold this one object.
  Object.assign(seen, { colonyId: '', channelId: '', channels: [] })
})
// A dialog left standing would be found by the next test's queries, which expect a single one.
afterEach(cleanup)

test('a double press founds one colony, with a place to write and one to talk', async () => {
  const { bodies, user } = show({
    'POST /v1/colony/colonies': { ...colony, id: 'hub_new', name: 'Kebun' },
    'GET /v1/colony/channels': [],
    'POST /v1/colony/channels': (body: { type: string }) => ({ ...body, id: `ch_${body.type}` }),
  })
  act(() => announce('quorvane_open_create_colony'))
  // The spaces around the name are meant: 'Kebun' is what must be sent.
  await user.type(screen.getByRole('textbox', { name: 'Nama Colony' }), ' Kebun ')
  await user.dblClick(screen.getByRole('button', { name: 'Buat Colony' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // A list of one has to match in length too, so a second request from the double press would fail
  // here.
  expect(bodies('POST /v1/colony/colonies')).toMatchObject([{ name: 'Kebun', visibility: 'public' }])
  expect(seen).toMatchObject({ colonyId: 'hub_new', channelId: 'ch_text', channels: [{ id: 'ch_text' }, { id: 'ch_voice' }] })
  expect(loadStoredColonies().map(({ id }) => id)).toContain('hub_new')
})

// The code is first tried without any dialog; the refusal brings up the dialog, with its reason
// and a field for another code.
test('an invite that is refused says why, where its code can be put right', async () => {
  const { bodies, user } = show({
    'POST /v1/colony/colonies/join': ({ inviteCode }: { inviteCode: string }) =>
      inviteCode === 'LAMA' ? refuse(410, 'Undangan ini sudah tidak berlaku.') : { colony: { ...colony, id: 'hub_2' } },
    'GET /v1/colony/channels': [{ id: 'ch_2', name: 'umum', colonyId: 'hub_2' }],
  })
  await act(() => modals.handleJoinColony('LAMA'))
  expect(await screen.findByText('Undangan ini sudah tidak berlaku.')).toBeDefined()
  expect(seen.colonyId).toBe('')
  const field = screen.getByRole('textbox')
  await user.clear(field)
  // A whole invite link is typed in place of a code, and just its `invite` value, BARU, goes to
  // the service.
  await user.type(field, 'https://q.test/messages?invite=BARU{Enter}')
  await waitFor(() => expect(seen.colonyId).toBe('hub_2'))
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(bodies('POST /v1/colony/colonies/join')).toMatchObject([{ inviteCode: 'LAMA' }, { inviteCode: 'BARU' }])
})

test('whoever closes the dialog while they join by a code types the next one in peace, and stays where they went', async () => {
  // Becomes the resolver of the pending request as soon as the join is sent, so the test decides
  // when the service answers.
  let answer = (_: object) => {}
  const { user } = show({
    'POST /v1/colony/colonies/join': () => new Promise((resolve) => (answer = resolve)),
    'GET /v1/colony/channels': [{ id: 'ch_2', name: 'umum', colonyId: 'hub_2' }],
  })
  const openWith = (code: string) => act(() => announce('quorvane_open_create_colony', { code }))
  openWith('SATU')
  await user.type(screen.getByRole('textbox'), '{Enter}')
  await user.keyboard('{Escape}')
  // The second opening comes while SATU is still unanswered; its field must outlive that answer.
  openWith('DUA')
  await act(async () => answer({ colony: { ...colony, id: 'hub_2' } }))
  // The flag falls when the first join has been dealt with. Checked any sooner, the lines below
  // could pass before the answer had any effect.
  await waitFor(() => expect(modals.isJoiningColony).toBe(false))
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'DUA')
  // The new colony's channels are taken in all the same; only the move to it is left out, since
  // the dialog was closed.
  expect(seen).toMatchObject({ colonyId: '', channels: [{ id: 'ch_2' }] })
})

test('a colony that is founded after a refused invite closes the dialog too, and the next one knows of no refusal', async () => {
  const { user } = show({
    'POST /v1/colony/colonies/join': refuse(410, 'Undangan ini sudah tidak berlaku.'),
    'POST /v1/colony/colonies': { ...colony, id: 'hub_new', name: 'Kebun' },
    'GET /v1/colony/channels': [{ id: 'ch_2', name: 'umum', colonyId: 'hub_new' }],
  })
  await act(() => modals.handleJoinColony('LAMA'))
  // Founding is a tab of the same dialog that shows the refusal, so the way leads from one to the
  // other without closing it.
  await user.click(await screen.findByRole('tab', { name: 'Buat Colony Baru' }))
  await user.type(screen.getByRole('textbox', { name: 'Nama Colony' }), 'Kebun{Enter}')
  await waitFor(() => expect(seen.colonyId).toBe('hub_new'))
  expect(screen.queryByRole('dialog')).toBeNull()
  act(() => announce('quorvane_open_create_colony'))
  // Waits for the dialog first, as the absence of the old refusal would prove nothing without it.
  await screen.findByRole('dialog')
  expect(screen.queryByText('Undangan ini sudah tidak berlaku.')).toBeNull()
})

test('who may not leave stays, and reads why', async () => {
  const { user } = show({ 'POST /v1/colony/colonies/hub_1/leave': refuse(403, 'Pemilik tidak bisa keluar.') })
  // Choosing a colony to leave is what opens the dialog.
  act(() => modals.setColonyToLeave(colony))
  await user.click(screen.getByRole('button', { name: 'Tinggalkan Colony' }))
  expect(await screen.findByText('Pemilik tidak bisa keluar.')).toBeDefined()
  expect(seen.colonyId).toBe('')
})

test('whoever goes on while the service hears that they leave is told of no loss, and stays where they went', async () => {
  let answer = (_: object) => {}
  const { user } = show({ 'POST /v1/colony/colonies/hub_1/leave': () => new Promise((resolve) => (answer = resolve)) })
  // A switch of colony may also be asked for by this event, so it is written to `seen` like a
  // direct one.
  const stop = listen('quorvane_switch_colony', (id) => Object.assign(seen, { colonyId: id }))
  act(() => modals.setColonyToLeave(colony))
  await user.click(screen.getByRole('button', { name: 'Tinggalkan Colony' }))
  await user.keyboard('{Escape}')
  // The loss is announced while the person's own leaving is still unanswered, so it is no news to
  // them and no dialog appears.
  act(() => announce('quorvane_colony_lost', { colonyId: 'hub_1', name: 'Pendaki' }))
  expect(screen.queryByRole('dialog')).toBeNull()
  // Stands for the person having gone to another colony meanwhile; the late answer must leave this
  // value alone.
  seen.colonyId = 'hub_2'
  await act(async () => answer({ success: true }))
  await waitFor(() => expect(modals.isParting).toBe(false))
  stop()
  expect(seen.colonyId).toBe('hub_2')

  act(() => announce('quorvane_colony_lost', { colonyId: 'hub_1', name: 'Pendaki' })) // joined again, and then put out
  expect(screen.getByRole('dialog', { name: 'Pendaki' })).toBeDefined()
})

test('a search that nobody answers calls nobody unknown', async () => {
  // With no replies at all, both the list of people and the wider search go unanswered.
  const { user } = show({})
  act(() => modals.setIsInviteOpen(true))
  await user.type(screen.getByRole('textbox', { name: 'Ketik username atau nama pengguna...' }), 'bima')
  await user.click(await screen.findByRole('button', { name: 'Cari di antara semua pengguna...' }))
  // Silence and an empty result are told apart: the first is reported as a service that doesn't
  // answer, never as a person who wasn't found.
  expect(await screen.findByText(/^Layanan tidak menjawab/)).toBeDefined()
  expect(screen.queryByText(/tidak ditemukan$/)).toBeNull()
})

test('Enter invites the first of the list only when that is who was typed', async () => {
  // Names come in two shapes, as first and last name or as one; 'Ana Maria' below is put together
  // from the former.
  const people = [
    { id: 'u_ana', firstName: 'Ana', lastName: 'Maria', username: 'ana' },
    { id: 'u_eka', name: 'Eka', username: 'eka' },
  ]
  const { bodies, user } = show({
    'GET /v1/community/members': people,
    'POST /v1/colony/colonies/hub_1/invite-user': ({ targetUsername }: { targetUsername: string }) =>
      targetUsername === 'ana' ? { success: true } : refuse(404, 'Tidak ada.'),
  })
  act(() => modals.setIsInviteOpen(true))
  // The list has to be there before Enter, or there would be nobody to compare the typed name
  // with.
  await screen.findByText('Ana Maria')
  const field = screen.getByRole('textbox', { name: 'Ketik username atau nama pengguna...' })
  await user.type(field, '@ANA{Enter}')
  expect(await screen.findByText('Terkirim 📩')).toBeDefined()
  await user.clear(field)
  // 'an' is merely the beginning of ana. It is sent as typed and without an id, and the service's
  // 404 becomes the notice that nobody was found.
  await user.type(field, 'an{Enter}')
  expect(await screen.findByText('Pengguna @an tidak ditemukan')).toBeDefined()
  expect(bodies('POST /v1/colony/colonies/hub_1/invite-user')).toEqual([
    { targetUserId: 'u_ana', targetUsername: 'ana' },
    { targetUsername: 'an' },
  ])
  expect(screen.queryByRole('button', { name: 'Undang Eka' })).toBeNull() // belongs to the colony
})
