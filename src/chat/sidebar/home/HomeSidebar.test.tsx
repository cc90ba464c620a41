/*
 * Checks the conversations in the home sidebar as a person meets them: names and faces, usernames,
 * closing and leaving, and the way out of an empty list. `openSidebar` renders the sidebar with
 * defaults that a test can override, and returns the mocked actions together with a reader for the
 * rows. That reader takes the whole text of a row, so initials, name and badge run together, as in
 * `CICitra`.
 */
import { cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Channel, CurrentUser, Person } from '@/core/records'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { HomeSidebar, type HomeSidebarProps } from './HomeSidebar'

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu Lestari', email: 'ayu@quorvane.test', avatar: '/ayu.png' }
const bima: Person = { id: 'bima', name: 'Bima Putra', avatar: '/bima.png', status: 'online' }
/**
 * The name is just the other person's id unless a test gives a better one.
 */
const direct = (peer: string, more: Partial<Channel> = {}): Channel => ({
  id: `dm-ayu-${peer}`,
  name: peer,
  category: 'DIRECT MESSAGES',
  dmUserId: peer,
  ...more,
})

beforeEach(() => signIn())
afterEach(cleanup)

function openSidebar(props: Partial<HomeSidebarProps>) {
  const actions = { setActiveChannelId: vi.fn(), setHomeView: vi.fn(), onItemClick: vi.fn(), onCloseDM: vi.fn(), onOpenDmSearch: vi.fn() }
  const rest = { currentUser: ayu, activeChannelId: '', homeView: 'friends', dmChannels: [], people: [bima] }
  render(<HomeSidebar {...rest} {...actions} {...props} />, { wrapper: I18nProvider })
  // `rows` is a function so that it reads the page when called; with no rows it gives an empty
  // array instead of throwing.
  return { ...actions, user: userEvent.setup(), rows: () => screen.queryAllByRole('listitem').map((row) => row.textContent) }
}

test('conversations bear the other person’s name and face, never one’s own', () => {
  const { rows } = openSidebar({
    dmChannels: [
      direct('bima', { name: 'Ayu Lestari', avatar: '/ayu.png', unreadCount: 1500 }),
      direct('citra', { name: 'Citra', recipientAvatar: '/ayu.png' }),
      direct('dewi', { name: 'Direct Message' }),
      direct('u1'),
      { id: 'gdm-1', name: 'Tim Dapur', isGroupDm: true, dmUserIds: ['ayu', 'bima', 'citra'] },
    ],
  })
  // Bima's channel carries Ayu's name and picture, but his record in `people` wins. Citra has no
  // such record: her name comes from the channel, and initials replace the picture that is Ayu's.
  // The channels with only a general name or a bare id get no row. The 1500 unread messages become
  // `1K+`, and the group's 3 includes Ayu herself.
  expect(rows()).toEqual(['Bima Putra1K+', 'CICitra', 'Tim Dapur3'])
  for (const name of [/^Bima Putra.*1K\+ pesan baru$/, /^Tim Dapur.*3 anggota$/]) expect(screen.getByRole('button', { name })).toBeDefined()
  expect([...document.images].map((image) => image.getAttribute('src'))).toEqual(['/bima.png'])
})

test('only namesakes bear their username', () => {
  const people: Person[] = [bima, { id: 'rina1', name: 'Rina', username: 'rina_w' }, { id: 'rina2', name: 'Rina', username: '@rina_h' }]
  const { rows } = openSidebar({ people, dmChannels: ['rina1', 'bima', 'rina2'].map((id) => direct(id)) })
  // Both usernames come out with a single @, whether or not it was stored with one.
  expect(rows()).toEqual(['RIRina@rina_w', 'Bima Putra', 'RIRina@rina_h'])
})

test('a group is left only after a question, a conversation closes at once', async () => {
  const group: Channel = { id: 'gdm-1', name: 'Tim Dapur', isGroupDm: true, dmUserIds: ['ayu', 'bima'] }
  const { user, onCloseDM, setActiveChannelId } = openSidebar({ dmChannels: [direct('bima'), group] })
  await user.click(screen.getByRole('button', { name: 'Tutup Percakapan' }))
  await user.click(screen.getByRole('button', { name: 'Tinggalkan Grup' }))
  // Both buttons have been clicked, yet only the conversation is closed: the group still waits for
  // the answer.
  expect(onCloseDM.mock.calls).toEqual([['dm-ayu-bima']])
  // A string has to match the whole name, so this is not the `Tinggalkan Grup` button again.
  await user.click(screen.getByRole('button', { name: 'Tinggalkan' }))
  expect(onCloseDM.mock.calls).toEqual([['dm-ayu-bima'], ['gdm-1']])
  // Closing or leaving must not open the conversation as well.
  expect(setActiveChannelId).not.toHaveBeenCalled()
})

test('whoever has no conversation finds the way to their friends', async () => {
  const setFriendsTab = vi.fn()
  const { user, setHomeView, setActiveChannelId, onItemClick } = openSidebar({
    activeChannelId: 'dm-gone',
    homeView: 'quests',
    setFriendsTab,
  })
  // `dm-gone` is in no list, yet while it is set the page `quests` isn't marked as current either.
  expect(screen.queryByRole('button', { current: true })).toBeNull()
  await user.click(screen.getByRole('button', { name: 'Buka Halaman Teman →' }))
  // `lastCall` holds the arguments of the latest call. Changing the page alone isn't enough: the
  // channel id has to be emptied too.
  expect([setActiveChannelId, setHomeView, setFriendsTab].map(({ mock }) => mock.lastCall)).toEqual([[''], ['friends'], ['all']])
  expect(onItemClick).toHaveBeenCalled()
})
