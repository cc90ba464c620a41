/*
 * Drives the whole message list through its props and, where unread marks or empty texts matter,
 * through the message cache as well. The markup component is replaced by one that records each
 * drawing, which makes needless redraws countable. The other tests read the DOM for names, the
 * unread divider, day lines, empty texts and the delete button. Cache and news live in modules and
 * outlast a test, so tests that depend on them set them first.
 */
import { act, cleanup, render, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test, vi } from 'vitest'
import { setMessages } from '@/core/messageCache'
import { OwnRightsContext, ownRightsIn } from '@/core/ownRights'
import type { Channel, Colony, Message } from '@/core/records'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import type { Activity } from './attachments/isActivityOpenHere'

/**
 * The content of each message body drawn, in order of drawing.
 */
const drawn: string[] = []
vi.mock('../markup/MessageContent', () => ({
  MessageContent({ content }: { content: string }) {
    drawn.push(content)
    return <p>{content}</p>
  },
}))
/**
 * Loaded after the mock is set up, so the list gets the recording component in place of the real
 * markup.
 */
const { MessageList } = await import('./MessageList')
const { forgetNews, noteNews } = await import('./list/news')
const { replyPicture } = await import('./replyPerson')

const channel: Channel = { id: 'c1', name: 'umum', colonyId: 'h1' }
const me = { id: 'u1', email: 'ayu@contoh.id', name: 'Ayu', avatar: null }
/**
 * The place is also the minute: message(8) is m8, written at 09:08 local time. Later places are
 * therefore newer, which the unread tests rely on.
 */
const message = (place: number, more: Partial<Message> = {}): Message => ({
  id: `m${place}`,
  channelId: 'c1',
  senderId: 'u2',
  senderName: 'Bima',
  content: `pesan ${place}`,
  createdAt: new Date(2026, 4, 1, 9, place).toISOString(),
  ...more,
})
const messages = (count: number) => Array.from({ length: count }, (_, place) => message(place + 1))

/**
 * The role feeds both the colony and the rights context; permissionOverwrites goes onto the
 * channel.
 */
type Given = { list: Message[]; role?: Colony['role'] } & Pick<Channel, 'permissionOverwrites'>

/** Everything but the messages is new at each call, as from an owner that renders for reasons of its own. */
const listOf = ({ list, role = 'member', ...more }: Given) => (
  <OwnRightsContext value={ownRightsIn({ colony: { id: 'h1', name: 'Colony', role }, currentUser: me })}>
    <MessageList
      activeChannel={{ ...channel, ...more }}
      filteredMessages={list}
      currentUser={me}
      colonies={[{ id: 'h1', name: 'Colony', role }]}
      people={[]}
      onOpenCreateChannel={() => {}}
      onToggleReaction={() => {}}
      onTogglePin={() => {}}
      onStartThread={() => {}}
      onDeleteMessage={() => {}}
      onJoinActivity={() => {}}
      onJumpToMessage={() => {}}
    />
  </OwnRightsContext>
)

afterEach(() => {
  cleanup()
  // Emptied in place, because the mock keeps pushing to this same array.
  drawn.length = 0
})

test('a new message draws one row', () => {
  const list = messages(30)
  const { rerender } = render(listOf({ list }), { wrapper: I18nProvider })
  expect(drawn).toHaveLength(30)
  rerender(listOf({ list: [...list, message(31)] }))
  // The first 30 entries come from the first drawing. Had any old row been drawn again, its text
  // would stand here beside that of message 31.
  expect(drawn.slice(30)).toEqual(['pesan 31'])
})

test('an invitation stands in the name of its app, and words beside it in the name of who wrote them', () => {
  const activityData = { appId: 'chess', name: 'Quorvane Chess', channelId: 'c1' } as Activity
  const attachments: Message['attachments'] = [{ type: 'activity', url: '', name: '', activityData }]
  const list = [message(1, { content: '', attachments }), message(2, { attachments })]
  render(listOf({ list }), { wrapper: I18nProvider })
  // The parent of the time element is the byline, so its text runs name, tag, time.
  const names = screen.getAllByRole('article').map((row) => row.querySelector('time')?.parentElement?.textContent)
  // A digit right after "Bima" is the hour, which proves that no tag stands between name and time.
  expect(names).toEqual([expect.stringMatching(/^Quorvane ChessAPP/), expect.stringMatching(/^Bima\d/)])
})

/** The channel counts as read before its list is drawn: everything after the message in this place is new. */
function openWithNews(read: number, list: Message[]) {
  signIn()
  setMessages('c1', list)
  forgetNews()
  // With read at 7, the reader has seen up to 09:07 while the newest known message is from 09:10.
  // With 0 there is no time of reading at all.
  noteNews('c1', read > 0 ? message(read).createdAt : '', message(10).createdAt)
  const { container, rerender } = render(listOf({ list }), { wrapper: I18nProvider })
  // Divider and first new row share a parent, so the article found there is the one the mark
  // stands above.
  const firstUnread = () => container.querySelector('#quorvane-unread-divider')?.parentElement?.querySelector('article')?.id
  // Cache and props have to change together, as the list reads from both.
  const show = (latest: Message[]) => {
    act(() => setMessages('c1', latest))
    rerender(listOf({ list: latest }))
  }
  return { firstUnread, show }
}

test('what was unread on opening is marked as soon as it is there, and stays so when more comes', () => {
  const list = messages(10)
  const { firstUnread, show } = openWithNews(7, list.slice(0, 7))
  // Messages 8 to 10 are known to exist but haven't come yet, so there is no row to mark.
  expect(firstUnread()).toBeUndefined()
  show(list)
  expect(firstUnread()).toBe('msg-m8')
  const later = [...list, message(11)]
  show(later)
  expect(firstUnread()).toBe('msg-m8')
  show([...later, message(12, { delivery: 'waiting', createdAt: '2020-01-01T00:00:00.000Z' })]) // by a clock that is behind
  expect(firstUnread()).toBe('msg-m8')
  // One's own message is never news, so the mark moves on from m8 to m9.
  show(later.map((one) => (one.id === 'm8' ? { ...one, senderId: 'u1' } : one))) // written by the reader, maybe elsewhere
  expect(firstUnread()).toBe('msg-m9')
  // Of the news there was on opening, nothing is left. Message 11 came afterwards and doesn't take
  // over the mark.
  show(later.filter(({ id }) => !['m8', 'm9', 'm10'].includes(id)))
  expect(firstUnread()).toBeUndefined()
})

test('nothing is marked when everything is unread', () => {
  expect(openWithNews(0, messages(10)).firstUnread()).toBeUndefined()
})

test('a poll written as text offers no vote, and only those who may write are asked to begin', () => {
  // Messages left in the cache by an earlier test would make the empty list look like a search
  // without results, and the text expected below would be another.
  setMessages('c1', [])
  const { rerender } = render(listOf({ list: [message(1, { content: '*POLL:Kapan?*\n1 Sabtu\n2 Minggu' })] }), { wrapper: I18nProvider })
  const poll = within(screen.getByRole('region', { name: 'Kapan?' }))
  expect(poll.getByText('Minggu')).toBeTruthy()
  expect(poll.queryByRole('button')).toBeNull()

  rerender(listOf({ list: [] }))
  expect(screen.getByText(/Jadilah yang pertama/)).toBeTruthy()
  // Denying everyone the right to write takes away the invitation to begin, though the list is
  // just as empty.
  const permissionOverwrites = [{ id: '@everyone', type: 'role' as const, name: '@everyone', allow: [], deny: ['SEND_MESSAGES'] }]
  rerender(listOf({ list: [], permissionOverwrites }))
  expect(screen.getByText('Belum ada pesan di channel ini.')).toBeTruthy()
})

test('each day is announced once', () => {
  // Takes day, hour and minute in May 2025. The first two messages are two minutes apart but on
  // either side of midnight; the last two are 23 hours apart on one day.
  const at = (...time: [number, number, number]) => ({ createdAt: new Date(2025, 4, ...time).toISOString() })
  render(listOf({ list: [message(1, at(1, 23, 59)), message(2, at(2, 0, 1)), message(3, at(2, 23, 0))] }), { wrapper: I18nProvider })
  expect(screen.getAllByText(/Mei 2025/).map(({ textContent }) => textContent)).toEqual(['1 Mei 2025', '2 Mei 2025'])
})

// The reader is u1: one's own message can be deleted as a member, somebody else's only with an
// admin's right.
test.each([
  ['u1', 'member', true],
  ['u2', 'member', false],
  ['u2', 'admin', true],
] as const)('a message of %s can be deleted by a %s: %s', async (senderId, role, canDelete) => {
  const { container } = render(listOf({ list: [message(1, { senderId })], role }), { wrapper: I18nProvider })
  // The toolbar is mounted only while its row is open, so without the hover there would be nothing
  // to search.
  await userEvent.hover(container.querySelector('article') ?? container)
  const toolbar = within(screen.getByRole('toolbar'))
  expect(toolbar.queryByRole('button', { name: 'Hapus Pesan' }) !== null).toBe(canDelete)
})

// All three quotes carry the same name. p2 is known but has no picture and p3 isn't known, so a
// lookup by name would wrongly give both of them p1's.
test.each([
  ['p1', '/rina.png'],
  ['p2', undefined],
  ['p3', undefined],
])('a quote of %s shows their own face, never that of a namesake', (senderId, picture) => {
  const people = [
    { id: 'p1', name: 'Tovik Rina', avatar: '/rina.png' },
    { id: 'p2', name: 'Tovik Rina' },
  ]
  const replyTo = { id: 'm0', senderId, senderName: 'Tovik Rina', senderUsername: null, senderAvatar: null, content: 'Halo' }
  expect(replyPicture(message(1, { replyTo }), people)).toBe(picture)
})
