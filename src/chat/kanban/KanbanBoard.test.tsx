/*
 * Renders whole boards against a faked service and checks what a reader sees: a card that keeps
 * its place while it gets its id, a formatted topic, and the right words when no card is shown.
 * Replies are set per request line, and changing them between steps plays the part of a service
 * that answers late or recovers.
 */
import { act, cleanup, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test } from 'vitest'
import { assignmentsApi } from '@/core/services/assignmentsApi'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { KanbanBoard } from './KanbanBoard'
import { toCard } from './kanbanCards'

afterEach(cleanup)

test('a press on a new card holds while the service gives the card its id', async () => {
  signIn()
  const channel = { id: 'papan', name: 'papan' }
  const { replies } = fakeService({ 'GET /v1/community/assignments?channelId=papan': [] })
  render(<KanbanBoard activeChannel={channel} displayMembers={[]} currentUser={null} mayWrite looks={0} />, { wrapper: I18nProvider })
  // A stand-by until the faked POST is called; from then on it holds the resolver, and the test
  // decides when the service answers.
  let answer = (_: unknown) => {}
  replies['POST /v1/community/assignments'] = () =>
    new Promise((resolve) => {
      answer = resolve
    })
  const adding = assignmentsApi.createAssignment(toCard({ id: '', title: 'Beli bibit' }, { channel }))
  // Found while the POST is still open, so this button belongs to the card under its temporary id.
  const pressed = await screen.findByRole('button', { name: 'Pindah ke kolom berikutnya' })
  await act(async () => {
    answer({ id: 'card_9' })
    await adding
  })
  await waitFor(() => expect(screen.getByRole('article').id).toBe('card-card_9'))
  // The same DOM node must survive the new id. The board keys a card by `clientId` before `id`;
  // keyed by `id` alone, the card would be mounted anew and a press begun on the old button would
  // be lost.
  expect(pressed.isConnected).toBe(true)
})

test('a board shows its topic as its writer meant it', () => {
  signIn()
  fakeService({ 'GET /v1/community/assignments?channelId=papan': [] })
  const channel = { id: 'papan', name: 'papan', description: 'Baca **aturan** dulu' }
  render(<KanbanBoard activeChannel={channel} displayMembers={[]} currentUser={null} mayWrite looks={0} />, { wrapper: I18nProvider })
  expect(screen.getByText('aturan').tagName).toBe('STRONG')
})

test('a board is called empty only when it is, and a card of somebody who is gone bears no name', async () => {
  signIn()
  // With no reply set for the list, loading fails. The board may then say that it could not load,
  // but not that it is empty.
  const { replies } = fakeService()
  const board = (looks: number) => (
    <KanbanBoard activeChannel={{ id: 'kosong', name: 'kosong' }} displayMembers={[]} currentUser={null} mayWrite looks={looks} />
  )
  const { rerender } = render(board(0), { wrapper: I18nProvider })
  await screen.findByText('Kartu terbaru tidak dapat dimuat.')
  expect(screen.queryByText('Belum ada daftar kartu di board ini.')).toBeNull()

  replies['GET /v1/community/assignments?channelId=kosong'] = [{ id: 'card_1', title: 'Beli tenda', assigneeId: '', assigneeName: '' }]
  // A higher `looks` makes the mounted board load again, this time with an answer.
  rerender(board(1))
  const card = await screen.findByRole('article', { name: 'Beli tenda' })
  expect(card.querySelector('footer')?.textContent).toBe('')

  // The word is neither in the title nor in a tag, so the one card is hidden by the search and the
  // board is not really empty.
  await userEvent.type(screen.getByPlaceholderText('Cari kartu tugas atau tag...'), 'kompor')
  await screen.findByText('Tidak ada kartu yang cocok.')
  expect(screen.queryByRole('button', { name: 'Tambah Kartu Pertama' })).toBeNull()
})
