/*
 * Checks the dialogs that find and begin conversations: who is offered, in what order, and what an
 * empty list says. The search tests render DmSearchDialog through one helper and compare its rows
 * as plain text, while groupCandidates is called directly. The two group dialogs run against a
 * fake service, with signIn called first. Each render is wrapped in I18nProvider, and the expected
 * texts are the Indonesian ones.
 */
import { cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test, vi } from 'vitest'
import type { Channel, CurrentUser, Friend, Person } from '@/core/records'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { CreateGroupDmDialog } from './CreateGroupDmDialog'
import { DmSearchDialog } from './DmSearchDialog'
import { groupCandidates } from './groupCandidates'
import { InviteToGroupDialog } from './InviteToGroupDialog'

const me: CurrentUser = { id: 'ayu', name: 'Ayu', email: 'ayu@quorvane.test', username: 'ayu', avatar: null }
const person = (id: string): Person => ({ id, name: `Orang ${id}` })
const friend = (id: string, more: Partial<Friend> = {}): Friend => ({
  id,
  name: `Teman ${id}`,
  username: id,
  avatar: null,
  email: `${id}@quorvane.test`,
  status: 'online',
  ...more,
})

// Unmounts what a test has rendered, so that the screen queries of the next one don't find two
// dialogs.
afterEach(cleanup)

const search = (wanted: string, dmChannels: Channel[], people: Person[]) => {
  const props = { dmChannels, people, currentUser: me, onSelectDmChannel() {}, onStartDM() {}, onOpenChange() {}, setDmSearchQuery() {} }
  render(<DmSearchDialog open dmSearchQuery={wanted} {...props} />, { wrapper: I18nProvider })
  return screen.queryAllByRole('button').map((row) => [...row.querySelectorAll('.truncate')].map(({ textContent }) => textContent))
}

// The three channels cover the three ways isConversationWith knows a person: p1 by dmUserId, p2 by
// the id of the pair, p3 alone in the id. The reader 'ayu' drops out as well, which leaves p4 as
// the only new person.
test('whoever has a conversation, under a new id or an old one, is not offered a second one', () => {
  const channels: Channel[] = [
    { id: 'dm-x', name: 'Satu', dmUserId: 'p1' },
    { id: 'dm-ayu-p2', name: 'Dua' },
    { id: 'dm-p3', name: 'Tiga' },
  ]
  const people = [person('ayu'), person('p1'), person('p2'), person('p3'), person('p4')]
  expect(search('  ', channels, people)).toEqual([['Satu'], ['Dua'], ['Tiga'], ['Orang p4']])
})

test.each([
  ['rina', ['@rina_h', '@rina_w · Di kereta']],
  ['rina_w', ['@rina_w · Di kereta']],
  ['@Rina_H', ['@rina_h']],
])('"%s" finds people by name and username, and says who of two namesakes is who', (wanted, details) => {
  const people: Person[] = [
    { id: 'p1', name: 'Rina', username: 'rina_w', customStatus: 'Di kereta' },
    { id: 'p2', name: 'Rina', username: 'rina_h' },
  ]
  expect(search(wanted, [{ id: 'dm-ayu-p2', name: 'Rina' }], people)).toEqual(details.map((detail) => ['Rina', detail]))
})

test('candidates are real friends, each once, and never the reader', () => {
  // 'Teman ' is trimmed and lowercased to a placeholder name and falls out. 'old' is the reader
  // under another id, recognised by the email in spite of its capitals.
  const known = [friend('p1', { name: 'Bima' }), friend('p2', { name: 'Teman ' }), friend('old', { email: 'AYU@quorvane.test' })]
  // The second p1 loses to the earlier 'Bima', and u1 is a placeholder id. p3 shares only the
  // reader's name, not the id, email or username, and so stays.
  const loaded = [friend('p1', { name: 'Bima Baru' }), friend('u1'), friend('p3', { name: 'Ayu' })]
  expect(groupCandidates([known, loaded], me).map(({ name }) => name)).toEqual(['Bima', 'Ayu'])
})

test('a group takes nine friends, in the order in which they were picked', async () => {
  signIn(me)
  fakeService({ 'GET /v1/community/friends': Array.from({ length: 10 }, (_, n) => friend(`p${n}`)) })
  const onCreateGroupDm = vi.fn()
  const dialog = <CreateGroupDmDialog open onOpenChange={() => {}} currentUser={me} onCreateGroupDm={onCreateGroupDm} />
  render(dialog, { wrapper: I18nProvider })
  const user = userEvent.setup()
  await screen.findByText('@p9')
  // Clicks ten friends from p9 down to p0, one after the other. The tenth, p0, is over the limit
  // and must be missing from the call below, where the name ' Kopi ' also arrives trimmed.
  for (const n of [9, 8, 7, 6, 5, 4, 3, 2, 1, 0]) await user.click(screen.getByText(`@p${n}`))
  await user.type(screen.getByRole('textbox', { name: 'Nama Grup (Opsional)' }), ' Kopi ')
  await user.click(screen.getByRole('button', { name: 'Buat Grup (9)' }))
  expect(onCreateGroupDm).toHaveBeenCalledWith('Kopi', ['p9', 'p8', 'p7', 'p6', 'p5', 'p4', 'p3', 'p2', 'p1'], expect.anything())
})

test('nobody is told that they have no friends before the service says so', async () => {
  signIn(me)
  // No reply is set for the friends yet, so the first load fails and the dialog must offer a retry
  // instead of claiming an empty list.
  const { replies } = fakeService()
  const members = { memberIds: new Set(['bima']), onOpenChange() {} }
  const { rerender } = render(<InviteToGroupDialog open friends={[]} {...members} />, { wrapper: I18nProvider })
  await screen.findByText('Daftar ini tidak dapat dimuat')
  replies['GET /v1/community/friends'] = []
  await userEvent.click(screen.getByRole('button', { name: 'Coba lagi' }))
  await screen.findByText('Belum ada teman di daftar kontak Anda')
  // Friends from the parent now replace the loaded empty list. The only one is a member already,
  // so the sentence changes without another request.
  rerender(<InviteToGroupDialog open friends={[friend('bima')]} {...members} />)
  expect(screen.getByText('Semua teman Anda sudah berada di dalam grup ini.')).toBeTruthy()
})
