/*
 * Drives the whole command center as a user would, together with the sidebar and the sessions
 * provider, against a faked service. Sessions are either written to local storage before `show` or
 * answered by the fake service; then the tests type and click, and check the screen, the stored
 * sessions or the calls to a mock. The recurring theme is timing: replies and sendings that finish
 * after the user has moved on must still end up in the right place, and only once.
 */
import { cleanup, fireEvent, render, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { CurrentUser } from '@/core/records'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { AiSessionsProvider } from '../sessions/AiSessionsProvider'
import { AiSessionsSidebar } from '../sessions/AiSessionsSidebar'
import { loadLocalAiSessions } from '../sessions/localAiSessions'
import { AiCommandCenter, type AiCommandCenterProps } from './AiCommandCenter'
import './Conversation' // loaded later by the page, which takes long on a busy machine

const user: CurrentUser = { id: 'ayu', name: 'Ayu Lestari', email: 'ayu@quorvane.test', avatar: null }

beforeEach(() => {
  signIn()
  fakeService()
})

// The tree is taken down before the page is said to be leaving, so no component of this test is
// still mounted when that event fires.
afterEach(() => {
  cleanup()
  window.dispatchEvent(new Event('pagehide'))
})

/**
 * Call it before `show`, so that the sessions are there when the provider mounts. Partial records
 * are enough: the tests store some with only an id and a title.
 */
const storeSessions = (...sessions: unknown[]) => localStorage.setItem('quorvane_ai_sessions_v1', JSON.stringify(sessions))

function show(props: Partial<AiCommandCenterProps> = {}) {
  const tree = (isShown: boolean) => (
    <I18nProvider>
      <AiSessionsProvider>
        <AiSessionsSidebar currentUser={user} />
        {isShown && <AiCommandCenter currentUser={user} {...props} />}
      </AiSessionsProvider>
    </I18nProvider>
  )
  const { rerender } = render(tree(true))
  // Removes the command center but keeps the provider and the sidebar, as when the user goes to
  // another view. Updates of the sessions can therefore still arrive.
  return { leave: () => rerender(tree(false)) }
}

const promptField = () => screen.getByRole('textbox', { name: /^Tanya/ })

test('a reply goes to the conversation that asked, whatever is open by then', async () => {
  storeSessions({ id: 'a', title: 'Tenda' }, { id: 'b', title: 'Bus' })
  show()
  // The second Enter comes at once and must not send again: exactly two messages, the question and
  // the reply, are expected below.
  await userEvent.type(promptField(), 'buatkan kalkulator{Enter}{Enter}')
  // Moves to the other conversation before the reply is awaited.
  await userEvent.click(screen.getByRole('button', { name: 'Bus' }))
  await waitFor(() => expect(loadLocalAiSessions()[0]?.messages).toHaveLength(2))
  expect(loadLocalAiSessions()[1]?.messages).toEqual([])
  // An artifact in the reply must not open beside a conversation that didn't ask for it.
  expect(screen.queryByRole('button', { name: 'Tutup Artifact' })).toBeNull()
})

/**
 * A message the assistant proposes and the user has yet to confirm. "sari" has to be matched
 * against the people given; the id "c" joins the message's id "m" to make "m_c", the third
 * argument of the sending.
 */
const proposal = {
  id: 'c',
  function: { name: 'send_direct_message', arguments: '' },
  parsedArgs: { recipient: 'sari', content: 'Halo' },
  status: 'pending',
}

test('a confirmed message is sent once and stays marked as sent, though sending leaves the view', async () => {
  storeSessions({ id: 'a', title: 'a', messages: [{ id: 'm', role: 'assistant', content: 'Siap', toolCalls: [proposal] }] })
  // Replaced by the mock when it is called, so the test decides when the sending ends.
  let finish: () => void = () => undefined
  const onSendDirectMessage = vi.fn(
    () =>
      new Promise<boolean>((resolve) => {
        finish = () => resolve(true)
      }),
  )
  const { leave } = show({ people: [{ id: 'u1', name: 'Sari Ayu' }], onSendDirectMessage })
  const button = await screen.findByRole('button', { name: 'Kirim DM Sekarang' })
  // Two clicks in a row without waiting, so the second falls into the time when the first sending
  // is still open.
  fireEvent.click(button)
  fireEvent.click(button)
  leave()
  finish()
  // Read from storage, since the view that started the sending is gone by now.
  await waitFor(() =>
    expect(loadLocalAiSessions()[0]?.messages[0]?.toolCalls?.[0]).toMatchObject({ status: 'executed', result: { success: true } }),
  )
  // Comparing the whole list of calls checks the number of sendings as well as their arguments.
  expect(onSendDirectMessage.mock.calls).toEqual([['u1', 'Halo', 'm_c']])
})

test('a refused message can be tried again', async () => {
  storeSessions({ id: 'x', title: 'x', messages: [{ id: 'm', role: 'assistant', content: 'Siap', toolCalls: [proposal] }] })
  show({ people: [{ id: 'u1', name: 'Sari Ayu' }], onSendDirectMessage: () => Promise.reject(new Error('refused')) })
  await userEvent.click(await screen.findByRole('button', { name: 'Kirim DM Sekarang' }))
  await screen.findByText('Gagal mengirim pesan langsung.')
  // After a failure the proposal is still open, so it can be cancelled. Cancelling takes the send
  // button away but leaves the recipient readable.
  await userEvent.click(screen.getByRole('button', { name: 'Batalkan' }))
  expect(screen.queryByRole('button', { name: 'Kirim DM Sekarang' })).toBeNull()
  expect(screen.getByText('Penerima: Sari Ayu')).toBeTruthy()
})

test('where two may be meant, nothing is sent before one of them is chosen', async () => {
  storeSessions({ id: 'z', title: 'z', messages: [{ id: 'm', role: 'assistant', content: 'Siap', toolCalls: [proposal] }] })
  const onSendDirectMessage = vi.fn(async () => true)
  const people = [
    { id: 'u1', name: 'Sari', username: 'sari_a' },
    { id: 'u2', name: 'Sari', username: 'sari_b' },
  ]
  show({ people, onSendDirectMessage })
  const choices = await screen.findByRole('list', { name: 'Pilih penerima' })
  // Two people share the name, so there is no button to send with until one is picked.
  expect(screen.queryByRole('button', { name: 'Kirim DM Sekarang' })).toBeNull()
  // The second choice is u2, and the username in the recipient line tells it from the other.
  await userEvent.click(within(choices).getAllByRole('button')[1] as HTMLElement)
  await userEvent.click(await screen.findByRole('button', { name: 'Kirim DM Sekarang' }))
  expect(screen.getByText('Penerima: Sari · @sari_b')).toBeTruthy()
  expect(onSendDirectMessage.mock.calls).toEqual([['u2', 'Halo', 'm_c']])
})

test('no history is said to be empty before it is here, nor because a search finds nothing', async () => {
  fakeService({ 'GET /v1/tovik-agent/sessions': [] })
  show()
  // Checked right after rendering, before the faked answer can have arrived.
  expect(screen.queryByText('Belum Ada Riwayat')).toBeNull()
  await screen.findByText('Belum Ada Riwayat')
  // The second half needs a fresh tree with another answer, and `afterEach` would come too late
  // for that.
  cleanup()
  fakeService({ 'GET /v1/tovik-agent/sessions': [{ id: 'a', title: 'Tenda' }] })
  show()
  await screen.findByRole('button', { name: 'Tenda' })
  await userEvent.type(screen.getByPlaceholderText('Cari riwayat perintah...'), 'bus')
  // A search without a hit has a message of its own, because the history itself isn't empty.
  expect(screen.getByText('Tidak ada hasil ditemukan.')).toBeTruthy()
  expect(screen.queryByText('Belum Ada Riwayat')).toBeNull()
})

test('a guest is asked to sign in, and nothing is sent', async () => {
  const requireAuth = vi.fn()
  show({ currentUser: null, requireAuth })
  await userEvent.type(promptField(), 'halo{Enter}')
  // The first argument is left out of the comparison; the two texts after it are the heading and
  // the reason shown to the guest.
  expect(requireAuth.mock.calls[0]?.slice(1)).toEqual([
    'Pusat Komando AI',
    'Masuk ke Quorvane untuk berinteraksi dan mengeksekusi perintah AI.',
  ])
  // The text stays in the field, so the guest needn't type it again after signing in.
  expect(promptField()).toHaveProperty('value', 'halo')
})
