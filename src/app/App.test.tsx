/*
 * Runs the whole app against a faked service and socket and checks what a person would see: rows,
 * headings, dialogs and the address. Most tests open the app at a path, wait until the first
 * content is there, then change a reply, send a socket event or act as the user. The order
 * matters, since an event sent before the first content would test the loading instead. Where the
 * loading itself is the subject, `later` holds an answer back until the test gives it.
 */
import { act, cleanup, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test, vi } from 'vitest'
import { conversationWith } from '@/core/channelLists'
import { draftAt, forgetDrafts } from '@/core/drafts'
import { setMessages } from '@/core/messageCache'
import { unsentRecords } from '@/core/outbox/unsentRecords'
import type { Channel, Message } from '@/core/records'
import { writeItem } from '@/core/storage'
import { refuse } from '@/core/testing/fakeService'
import { announce } from '@/core/windowEvents'
import { later, makeChannel, makeColony, makeMessage, openApp, receive, reconnect } from './testing/openApp'

/**
 * Two colonies with one channel and one message each. The numbers match, so 'Pesan 1' on the
 * screen means ch_1 of hub_1, and 'Pesan 2' means ch_2 of hub_2. Tests spread this object and
 * override single replies.
 */
const community = {
  'GET /v1/colony/colonies': [makeColony('hub_1'), makeColony('hub_2')],
  'GET /v1/colony/channels': [makeChannel('ch_1', 'hub_1'), makeChannel('ch_2', 'hub_2')],
  'GET /v1/colony/channels?colonyId=hub_1': [makeChannel('ch_1', 'hub_1')],
  'GET /v1/colony/channels?colonyId=hub_2': [makeChannel('ch_2', 'hub_2')],
  'GET /v1/colony/channels/ch_1/messages': [makeMessage(1, 'ch_1')],
  'GET /v1/colony/channels/ch_2/messages': [makeMessage(2, 'ch_2')],
}

/**
 * The reply to the sign-in. The other tests also treat the id ayu as the person who is using the
 * app.
 */
const ayu = { id: 'ayu', email: 'ayu@quorvane.test', firstName: 'Ayu', token: 'token' }

/**
 * Gives the texts in the order of the page. A quoted message matches as well, so a quote shows up
 * as an entry of its own.
 */
const texts = () => screen.queryAllByText(/^Pesan \d/).map((row) => row.textContent)

afterEach(() => {
  vi.useRealTimers()
  cleanup()
})

// Message 3 arrives and message 9 is deleted while the list is still on its way. The late answer
// knows of neither: it lacks 3, still contains 9 and quotes it in message 1. Merging must keep 3
// and leave out 9 in both places.
test('what the socket tells while a channel is loading still holds when the answer comes', async () => {
  const messages = later<Message[]>()
  openApp('/channels/hub_1/ch_1', { ...community, 'GET /v1/colony/channels/ch_1/messages': messages.reply })
  await screen.findByRole('heading', { name: 'saluran-ch_1' })
  await receive('COMMUNITY_CHAT_MESSAGE', makeMessage(3, 'ch_1'))
  await receive('COMMUNITY_MESSAGE_DELETED', { id: 'msg_9', channelId: 'ch_1' })
  const deleted = makeMessage(9, 'ch_1')
  const replyTo = { ...deleted, senderUsername: null, senderAvatar: null }
  await messages.answer([{ ...makeMessage(1, 'ch_1'), replyTo }, deleted])
  await waitFor(() => expect(texts()).toEqual(['Pesan 1', 'Pesan 3']))
})

// The messages of ch_1 are held back until the user has moved to hub_2. Their late arrival may
// neither put rows into the open channel nor change the address.
test('an answer for a place that was left changes nothing there', async () => {
  const messages = later<Message[]>()
  openApp('/channels/hub_1/ch_1', { ...community, 'GET /v1/colony/channels/ch_1/messages': messages.reply })
  await userEvent.click(await screen.findByRole('button', { name: 'Colony hub_2' }))
  await screen.findByText('Pesan 2')
  await messages.answer([makeMessage(1, 'ch_1')])
  expect(texts()).toEqual(['Pesan 2'])
  expect(window.location.pathname).toBe('/channels/hub_2/ch_2')
})

test('a connection that was away has missed events: what is open is loaded anew', async () => {
  const service = openApp('/channels/hub_1/ch_1', { ...community })
  await screen.findByText('Pesan 1')
  // No event announces message 4 or channel ch_5, so only the reconnect can make the app ask
  // again.
  service.replies['GET /v1/colony/channels/ch_1/messages'] = [makeMessage(1, 'ch_1'), makeMessage(4, 'ch_1')]
  service.replies['GET /v1/colony/channels'] = [makeChannel('ch_1', 'hub_1'), makeChannel('ch_5', 'hub_1')]
  await reconnect()
  await screen.findByText('Pesan 4')
  await screen.findByRole('button', { name: 'saluran-ch_5' })
})

// The only colony disappears, so there is no other one to fall back on. The app goes to /ai, says
// in a dialog which colony was lost and takes its button out of the sidebar.
test('a colony that is deleted elsewhere while it is open leads home', async () => {
  openApp('/channels/hub_6/ch_6', {
    'GET /v1/colony/colonies': [makeColony('hub_6')],
    'GET /v1/colony/channels': [makeChannel('ch_6', 'hub_6')],
    'GET /v1/colony/channels?colonyId=hub_6': [makeChannel('ch_6', 'hub_6')],
    'GET /v1/colony/channels/ch_6/messages': [makeMessage(6, 'ch_6')],
  })
  await screen.findByText('Pesan 6')
  await receive('COMMUNITY_COLONY_DELETED', { colonyId: 'hub_6' })
  expect(window.location.pathname).toBe('/ai')
  expect((await screen.findByRole('dialog', { name: 'Colony hub_6' })).textContent).toContain('tidak terbuka lagi untukmu')
  expect(screen.queryByRole('button', { name: 'Colony hub_6' })).toBeNull()
})

// The app moves on to ch_1 when ch_5 goes. What was typed for ch_5 must not land in the new
// composer, and neither may the keys that somebody is still pressing.
test('a channel that is taken away while one writes in it says so, and nothing typed goes on into the next', async () => {
  const channels = [makeChannel('ch_1', 'hub_1'), makeChannel('ch_5', 'hub_1')]
  openApp('/channels/hub_1/ch_5', { ...community, 'GET /v1/colony/channels': channels, 'GET /v1/colony/channels?colonyId=hub_1': channels })
  await userEvent.type(await screen.findByRole('textbox', { name: /#saluran-ch_5$/ }), 'Hanya untuk kita')
  await receive('COMMUNITY_CHANNEL_DELETED', { id: 'ch_5' })
  await screen.findByText('#saluran-ch_5 sudah dihapus atau tidak terbuka lagi untukmu.')
  // The focus has to rest on the page itself. If the next composer took it, the x pressed below
  // would be written into ch_1.
  expect(document.activeElement).toBe(document.body)
  await userEvent.keyboard('x')
  expect(screen.getByRole<HTMLTextAreaElement>('textbox', { name: /#saluran-ch_1$/ }).value).toBe('')
  screen.getByText('Hanya untuk kita') // to be copied
})

// Three rounds with the same deletion. An own refused message keeps the channel, then an own
// unsent reply in one of its threads does, and in the last round the same records by another
// author do not.
test('a channel that is taken away stays while it holds own words that nobody else has', async () => {
  const channels = [makeChannel('ch_1', 'hub_1'), makeChannel('ch_4', 'hub_1')]
  openApp('/channels/hub_1/ch_4', { ...community, 'GET /v1/colony/channels': channels, 'GET /v1/colony/channels?colonyId=hub_1': channels })
  await screen.findByRole('textbox', { name: /#saluran-ch_4$/ })
  const own: Message = { ...makeMessage(4, 'ch_4'), senderId: 'ayu', authorId: 'ayu', delivery: 'refused' }
  act(() => setMessages('ch_4', [own]))
  await receive('COMMUNITY_CHANNEL_DELETED', { id: 'ch_4' })
  await screen.findByText('Pesan 4')
  // Emptied so that the second round rests on the unsent reply alone.
  act(() => setMessages('ch_4', []))
  const thread = { id: 'thr_1', channelId: 'ch_4', name: 'Utas', creatorId: 'budi', creatorName: 'Budi', createdAt: own.createdAt }
  // The stored thread ties thr_1 to ch_4, which is how a reply in the thread can hold the channel.
  writeItem('quorvane_threads', [thread], 'ch_4')
  unsentRecords('quorvane_unsent_replies').write(() => [{ ...own, threadId: 'thr_1' }])
  await receive('COMMUNITY_CHANNEL_DELETED', { id: 'ch_4' })
  await screen.findByRole('button', { name: 'saluran-ch_4' })
  // Only `authorId` differs from the own message; `senderId` is still ayu. The channel goes all
  // the same, so the author decides whose words they are.
  const foreign = { ...own, authorId: 'budi' }
  act(() => setMessages('ch_4', [foreign]))
  unsentRecords('quorvane_unsent_replies').write(() => [{ ...foreign, threadId: 'thr_1' }])
  await receive('COMMUNITY_CHANNEL_DELETED', { id: 'ch_4' })
  await waitFor(() => expect(screen.queryByRole('button', { name: 'saluran-ch_4' })).toBeNull())
})

// Signs of life from a member who is listed as offline make the app load the member list again,
// here called a look. The test counts these requests: signs close together share one, people known
// to be online cause none, and somebody whom a look did not find is not looked for again at once.
test('whoever comes is noticed by what they write, by the call that they join and by their greeting; one look serves many', async () => {
  const members = 'GET /v1/colony/colonies/hub_1/members'
  // Builds the four members with the given numbers online. `listed(1, 2)` has u1 and u2 online,
  // and u3 and u4 offline.
  const listed = (...online: number[]) =>
    [1, 2, 3, 4].map((n) => ({ id: `u${n}`, name: `Orang ${n}`, status: online.includes(n) ? 'online' : 'offline' }))
  const service = openApp('/channels/hub_1/ch_1', { ...community, [members]: listed(1) })
  await screen.findByText('Pesan 1')
  // Switched on after the first screen has loaded. With `shouldAdvanceTime` the fake clock also
  // moves along with the real one, so waiting helpers keep working.
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const asked = () => service.sent.filter(({ request }) => request === members).length
  // Runs the given signs, checks that none of them sends a request immediately, then lets 3.5
  // seconds pass and returns how many looks that made.
  const looksAfter = async (...comers: (() => Promise<unknown>)[]) => {
    const before = asked()
    for (const come of comers) await come()
    expect(asked()).toBe(before)
    await act(() => vi.advanceTimersByTimeAsync(3500))
    return asked() - before
  }
  const writes = (senderId: string) => () => receive('COMMUNITY_CHAT_MESSAGE', { ...makeMessage(9, 'ch_1'), senderId })
  const mediaState = { hasVideo: false, hasAudio: true, isScreenSharing: false }
  const joinsCall = (userId: string) => () =>
    receive('COMMUNITY_CALL_USER_JOINED', { channelId: 'ch_1', socketId: userId, userId, userName: userId, userAvatar: null, mediaState })

  // U1 is online already and ayu is the user, so there is nobody to look for.
  expect(await looksAfter(writes('u1'), writes('ayu'), joinsCall('u1'))).toBe(0)
  // Four messages from three senders end in one request. The reply still has only u1 online, so
  // u2, u3 and the stranger are now known as looked for and not found.
  expect(await looksAfter(writes('u2'), writes('u2'), writes('u3'), writes('stranger'))).toBe(1)
  expect(await looksAfter(writes('u2'), writes('stranger'), joinsCall('u3'))).toBe(0) // they stay offline
  service.replies[members] = listed(1, 2)
  // U4 has not been looked for yet, so the call is worth a request. Its answer also brings u2
  // online, which matters two steps further on.
  expect(await looksAfter(joinsCall('u4'))).toBe(1)
  service.replies[members] = listed(1)
  // A message from the bot of the colony is the greeting of somebody new, whose id it does not
  // tell. The look it causes finds u2 offline again.
  expect(await looksAfter(writes('bot_hub_1'), writes('bot_hub_1'))).toBe(1)
  expect(await looksAfter(writes('u2'))).toBe(1) // gone, and back again

  // A fruitless look holds only for a while: after 30 more seconds, a message from u3 is reason
  // enough to look again.
  await act(() => vi.advanceTimersByTimeAsync(30_000))
  service.replies[members] = listed(1, 3)
  expect(await looksAfter(writes('u3'))).toBe(1) // gone when one looked, and here by now
  // One hundred rounds of 3.5 seconds are 350 seconds. A fixed pause of 30 seconds would allow
  // about eleven looks in that time, so fewer than five means that the pauses must grow for a
  // sender who is not found.
  let looks = 0
  for (let turn = 0; turn < 100; turn++) looks += await looksAfter(writes('stranger')) // a busy bot
  expect(looks).toBeLessThan(5)
})

// Eko is in all three lists, as a friend and as a member. The presence event alone has to move him
// from the online group to the offline one.
test('a friend’s new presence shows among the members without a request', async () => {
  const eko = [{ id: 'eko', name: 'Eko Diam', status: 'online' }]
  const lists = ['/v1/community/friends', '/v1/colony/members', '/v1/colony/colonies/hub_1/members'].map((path) => [`GET ${path}`, eko])
  const service = openApp('/channels/hub_1/ch_1', { ...community, ...Object.fromEntries(lists) })
  await userEvent.click(await screen.findByRole('button', { name: 'Tampilkan Daftar Anggota' }))
  const members = await screen.findByRole('complementary', { name: 'Anggota Colony' })
  await within(members).findByRole('heading', { name: /^Online/ })
  // Taken once the member list is shown, so that only requests from here on are counted.
  const asked = service.sent.length
  await receive('COMMUNITY_FRIEND_PRESENCE', { userId: 'eko', status: 'offline' })
  await within(members).findByRole('heading', { name: /^Offline/ })
  const since = () => service.sent.slice(asked).map(({ request }) => request)
  expect(since()).toEqual([])
  await receive('COMMUNITY_FRIENDS_CHANGED', {}) // a block, say, across which nobody hears of the other one
  await waitFor(() => expect(since()).toContain('GET /v1/colony/members'))
})

// The focus event stands for coming back to the page. The app opens on the calendar, so no open
// channel causes requests of its own. Coming back must find the new colonies, try again for their
// channels after a refusal, and then stop asking.
test('a colony that one has joined on another device is there with its news when one comes back, and is asked for its channels once', async () => {
  const channels = 'GET /v1/colony/channels'
  const first = { 'GET /v1/colony/colonies': [makeColony('hub_1')], [channels]: [makeChannel('ch_1', 'hub_1')] }
  const service = openApp('/calendar', { ...community, ...first })
  const asked = () => service.sent.filter(({ request }) => request === channels).length
  const comeBack = () => act(async () => void window.dispatchEvent(new Event('focus')))
  await screen.findByRole('button', { name: 'Colony hub_1' })
  await waitFor(() => expect(asked()).toBe(1))
  service.replies['GET /v1/colony/colonies'] = [...community['GET /v1/colony/colonies'], makeColony('hub_3')] // which shows no channel
  // The colonies arrive but the channels do not. Hub_2 has to appear anyway, and the refused
  // request must not count as done.
  service.replies[channels] = refuse(503)
  await comeBack()
  await screen.findByRole('button', { name: 'Colony hub_2' })
  await waitFor(() => expect(asked()).toBe(2))

  service.replies[channels] = [makeChannel('ch_1', 'hub_1'), { ...makeChannel('ch_2', 'hub_2'), unreadCount: 2 }]
  await comeBack()
  await screen.findByRole('button', { name: 'Colony hub_2', description: 'Belum dibaca' })
  const before = asked()
  // Hub_3 has no channel in the list even after a good answer. If that alone were a reason to ask,
  // each return to the page would send the request once more.
  for (const _ of ['again', 'and again']) await comeBack()
  expect(asked()).toBe(before)
})

// The id of the conversation names both people. An own message arrives with ayu as its sender, and
// the title must not take the sender's name.
test('a conversation that one has begun oneself bears the name of the other person', async () => {
  const people = [{ id: 'budi', name: 'Budi Santoso' }]
  openApp('/channels/@me/dm-ayu-budi', { ...community, 'GET /v1/colony/members': people })
  await screen.findByRole('textbox', { name: 'Kirim pesan ke @Budi Santoso' })
  await receive('COMMUNITY_CHAT_MESSAGE', { ...makeMessage(1, 'dm-ayu-budi'), senderId: 'ayu' })
  await screen.findByText('Pesan 1')
  expect(screen.getByRole('textbox', { name: /^Kirim pesan ke/ }).getAttribute('aria-label')).toBe('Kirim pesan ke @Budi Santoso')
})

test('a message that is deleted is gone from the inbox at once', async () => {
  const notification = { id: 'n1', type: 'mention', actorId: 'eko', messageId: 'msg_8', channelId: 'ch_1', targetUserIds: ['ayu'] }
  const service = openApp('/channels/hub_1/ch_1', { ...community, 'GET /v1/community/notifications': [notification] })
  await screen.findByRole('button', { name: 'Kotak Masuk: 1' })
  // Emptied before the event, since the inbox may load its entries again because of it.
  service.replies['GET /v1/community/notifications'] = []
  await receive('COMMUNITY_MESSAGE_DELETED', { id: 'msg_8', channelId: 'ch_1' })
  // A name given as a string has to match in full, so 'Kotak Masuk: 1' does not satisfy this and
  // the count must be gone.
  await screen.findByRole('button', { name: 'Kotak Masuk' })
})

test('whoever deletes their account leaves the conversations and the friends', async () => {
  const service = openApp('/friends', { ...community, 'GET /v1/community/friends': [{ id: 'eko', name: 'Eko Diam', status: 'online' }] })
  await screen.findAllByText('Eko Diam')
  service.replies['GET /v1/community/friends'] = []
  // Unlike the event in the test of the inbox, this one carries a `senderId`. Eko's name must then
  // leave the friends as well as the conversations.
  await receive('COMMUNITY_MESSAGE_DELETED', { id: 'msg_1', channelId: 'ch_1', senderId: 'eko' })
  await waitFor(() => expect(screen.queryAllByText('Eko Diam')).toEqual([]))
})

// Message 11 is quoted by an app's answer, 12, and by a person's answer, 13. Deleting it removes
// 11 and 12 entirely, while 13 stays and only loses its quote.
test('what they have written goes at once, with the answers of apps to it and the quotes of it', async () => {
  const [own, ofApp, ofOther] = [makeMessage(11, 'ch_1'), makeMessage(12, 'ch_1'), makeMessage(13, 'ch_1')]
  const replyTo = { ...own, senderUsername: null, senderAvatar: null }
  const messages = [makeMessage(1, 'ch_1'), own, { ...ofApp, senderRole: 'bot', replyTo }, { ...ofOther, replyTo }]
  openApp('/channels/hub_1/ch_1', { ...community, 'GET /v1/colony/channels/ch_1/messages': messages })
  // Six entries for four messages: the text of 11 appears once by itself and once as a quote ahead
  // of 12 and of 13.
  await waitFor(() => expect(texts()).toEqual(['Pesan 1', 'Pesan 11', 'Pesan 11', 'Pesan 12', 'Pesan 11', 'Pesan 13']))
  await receive('COMMUNITY_MESSAGE_DELETED', { id: 'msg_11', channelId: 'ch_1', senderId: own.senderId })
  await waitFor(() => expect(texts()).toEqual(['Pesan 1', 'Pesan 13']))
})

// Both conversations are remembered by this device before the service answers. The friends that
// arrive include only fitri, so the empty conversation with eko has to go and the other one must
// stay.
test('a friend who has deleted their account while the page was closed leaves no empty conversation behind', async () => {
  const talks = ['eko', 'fitri'].map((id) => conversationWith(`dm-ayu-${id}`, { id, name: `Teman ${id}` }))
  const friends = later<{ id: string; name: string }[]>()
  openApp('/friends', { ...community, 'GET /v1/community/friends': friends.reply }, true, talks)
  await screen.findAllByText('Teman eko')
  await friends.answer([{ id: 'fitri', name: 'Teman fitri' }])
  await waitFor(() => expect(screen.queryAllByText('Teman eko')).toEqual([]))
  expect(screen.queryAllByText('Teman fitri')).not.toEqual([])
})

// The device remembers only ch_1 while the address names ch_7. The app must wait for the service
// before it gives up on the address; falling back on ch_1 at once would lose the link.
test('a link leads to a channel that was made just now, and not to the first one that this device remembers', async () => {
  const channels = later<Channel[]>()
  const reply = { 'GET /v1/colony/channels': channels.reply, 'GET /v1/colony/channels?colonyId=hub_1': channels.reply }
  openApp('/channels/hub_1/ch_7', { ...community, ...reply }, true, [makeChannel('ch_1', 'hub_1')])
  // The remembered channel is shown before any answer, which proves that the app had a wrong
  // channel at hand to choose.
  await screen.findByRole('button', { name: 'saluran-ch_1' })
  await channels.answer([makeChannel('ch_1', 'hub_1'), makeChannel('ch_7', 'hub_1')])
  await screen.findByRole('heading', { name: 'saluran-ch_7' })
})

test('a notification leads into a colony that one has joined on another device', async () => {
  const service = openApp('/channels/hub_1/ch_1', { ...community, 'GET /v1/colony/colonies': [makeColony('hub_1')] })
  await screen.findByText('Pesan 1')
  // The app has already loaded its colonies without hub_2, so the jump has to make it ask for them
  // again.
  service.replies['GET /v1/colony/colonies'] = community['GET /v1/colony/colonies']
  act(() => announce('quorvane_jump_to_channel', { colonyId: 'hub_2', channelId: 'ch_2', messageId: null }))
  await screen.findByText('Pesan 2')
  await screen.findByRole('button', { name: 'Colony hub_2' })
})

// Opening a voice channel must not join its call. The button to join is still there to press, and
// the address stays at the colony without a channel id.
test('a notification from the chat of a voice channel shows that channel, and leaves its call for a press', async () => {
  const channels: Channel[] = [makeChannel('ch_1', 'hub_1'), { ...makeChannel('ch_3', 'hub_1'), type: 'voice' }]
  openApp('/channels/hub_1/ch_1', { ...community, 'GET /v1/colony/channels': channels, 'GET /v1/colony/channels?colonyId=hub_1': channels })
  await screen.findByText('Pesan 1')
  act(() => announce('quorvane_jump_to_channel', { colonyId: 'hub_1', channelId: 'ch_3', messageId: null }))
  await screen.findByRole('button', { name: 'Gabung' })
  expect(window.location.pathname).toBe('/channels/hub_1')
})

// Three things of the first person are in play: an open dialog, a typed text and its copy kept in
// the tab. None may be left once another user stands in the storage.
test('what somebody had open or was writing is gone when another person signs in elsewhere in this browser', async () => {
  openApp('/channels/hub_1/ch_1', community)
  await userEvent.type(await screen.findByRole('textbox', { name: /#saluran-ch_1$/ }), 'Hanya untuk kita')
  window.dispatchEvent(new Event('pagehide')) // as a reload does, it keeps the draft in this tab
  act(() => announce('quorvane_open_create_colony'))
  await screen.findByRole('dialog')
  writeItem('quorvane_current_user', { id: 'bima', name: 'Bima' })
  // A browser sends this event only to other pages, not to the one that wrote, so the test sends
  // it by hand to play a sign-in in another tab.
  act(() => void window.dispatchEvent(new StorageEvent('storage', { key: 'quorvane_current_user', storageArea: localStorage })))
  expect(screen.queryByRole('dialog')).toBeNull()
  await userEvent.click(await screen.findByRole('button', { name: 'Colony hub_1' }))
  // The same channel is opened again for the new person. A draft restored from the tab would show
  // up here.
  expect((await screen.findByRole<HTMLTextAreaElement>('textbox', { name: /#saluran-ch_1$/ })).value).toBe('')
})

// Each request is refused with 401, while ch_1 is remembered by the device. A refusal is no proof
// that a channel is gone, so it must stay on the screen behind the dialog.
test('a session that has ended takes no channel off the screen', async () => {
  const service = openApp('/channels/hub_1/ch_1', { '*': () => refuse(401) }, true, [makeChannel('ch_1', 'hub_1')])
  await screen.findByRole('dialog', { name: 'Sesi berakhir' })
  // Shows that the channels really were asked for and refused; otherwise the heading below would
  // prove nothing.
  expect(service.sent.map(({ request }) => request)).toContain('GET /v1/colony/channels?colonyId=hub_1')
  await act(() => new Promise((done) => setTimeout(done, 50))) // the other answers
  // The open dialog hides the rest of the page from assistive technology, so the heading is found
  // only with `hidden`.
  screen.getByRole('heading', { name: 'saluran-ch_1', hidden: true })
})

// The app opens signed out, with the invite in the address. Pressing the first button may not join
// yet, as nobody is signed in. After the sign-in the invite is used once, and the address becomes
// that of the colony, without the invite.
test('an invite waits in the address for the sign-in', async () => {
  const service = openApp(
    '/messages?invite=ABC123',
    {
      ...community,
      'GET /v1/colony/colonies': [],
      'POST /v1/authn/dev/login': ayu,
      'POST /v1/colony/colonies/join': { colony: makeColony('hub_1') },
    },
    false,
  )
  const isAsked = () => service.sent.some(({ request }) => request.endsWith('/colonies/join'))
  await userEvent.click(screen.getAllByRole('button', { name: 'Login' })[0] as HTMLElement)
  // The sign-in dialog is open now, but no user has been chosen.
  expect(isAsked()).toBe(false)
  await userEvent.click(await screen.findByRole('button', { name: 'AI Agent Alpha' }))
  await waitFor(() => expect(isAsked()).toBe(true))
  await waitFor(() => expect(window.location.pathname + window.location.search).toBe('/channels/hub_1/ch_1'))
})

// The id from the path must be filled into the dialog, and the colony is not founded without being
// asked for.
test('the link of a template asks whether to found a colony from it', async () => {
  openApp('/template/tpl-x9', community)
  const dialog = await screen.findByRole('dialog')
  await within(dialog).findByDisplayValue('tpl-x9')
})

// The path is kept while signed out, so after the sign-in the message of that channel appears and
// no start page takes its place.
test('a link to a colony leads there once one has signed in', async () => {
  openApp('/channels/hub_1/ch_1', { ...community, 'POST /v1/authn/dev/login': ayu }, false)
  await userEvent.click(screen.getAllByRole('button', { name: 'Login' })[0] as HTMLElement)
  await userEvent.click(await screen.findByRole('button', { name: 'AI Agent Alpha' }))
  await screen.findByText('Pesan 1')
})

// The path of a profile leads into a conversation when the service knows the person. An unknown
// id, which gets a 404, leads home, and so do the own id and the word me, since nobody talks to
// themselves. An empty last entry means that no composer is expected.
test.each([
  ['budi', '/channels/@me/dm-ayu-budi', 'Kirim pesan ke @Budi Santoso'], // they share nothing yet
  ['nobody', '/ai', ''],
  ['ayu', '/ai', ''],
  ['me', '/ai', ''],
])('the link of the profile of %s leads to %s', async (id, path, composer) => {
  const budi = { id: 'budi', firstName: 'Budi', lastName: 'Santoso' }
  openApp(`/users/${id}`, { ...community, 'GET /v1/users/budi': budi, 'GET /v1/users/nobody': () => refuse(404) })
  if (composer) await screen.findByRole('textbox', { name: composer })
  await waitFor(() => expect(window.location.pathname).toBe(path))
})

// Hub_9 is in neither list of the service, so the address cannot be followed.
test('an address of a colony that one is not in leads home', async () => {
  openApp('/channels/hub_9/ch_9', community)
  await waitFor(() => expect(window.location.pathname).toBe('/ai'))
})

// An empty list and a list still on its way look the same to a careless check. While the answer is
// held back the channel has to say that it is loading, and only the empty answer may bring the
// other text.
test('a channel calls itself empty only once the service has said so', async () => {
  const messages = later<Message[]>()
  const channels = [makeChannel('ch_8', 'hub_1')]
  openApp('/channels/hub_1/ch_8', {
    'GET /v1/colony/colonies': [makeColony('hub_1')],
    'GET /v1/colony/channels': channels,
    'GET /v1/colony/channels/ch_8/messages': messages.reply,
  })
  await screen.findByText('Memuat pesan...')
  await messages.answer([])
  await screen.findByText(/^Belum ada pesan di channel ini/)
})

test('what comes while the page is in the background counts as read only once somebody looks', async () => {
  const service = openApp('/channels/hub_1/ch_1', community)
  const read = () => service.sent.filter(({ request }) => request === 'POST /v1/colony/channels/ch_1/read').map(({ body }) => body)
  // Matches a report that reads exactly up to the given message, whatever else its body holds.
  const upTo = (n: number) => expect.objectContaining({ lastSeen: makeMessage(n, 'ch_1').createdAt })
  const page = vi.spyOn(document, 'hidden', 'get')
  // The value is changed before the event is sent, because a listener reads `document.hidden` when
  // the event reaches it.
  const hide = (isHidden: boolean) => {
    page.mockReturnValue(isHidden)
    act(() => void document.dispatchEvent(new Event('visibilitychange')))
  }
  await waitFor(() => expect(read()).toContainEqual(upTo(1)))
  hide(true)
  await receive('COMMUNITY_CHAT_MESSAGE', makeMessage(6, 'ch_1'))
  // A real wait that gives a wrong report the time to go out; checking at once would pass even if
  // one were about to follow.
  await act(() => new Promise((resolve) => setTimeout(resolve, 800)))
  expect(read()).not.toContainEqual(upTo(6))
  hide(false)
  await waitFor(() => expect(read()).toContainEqual(upTo(6)))
})

// Ch_hilang is in no channel list, so its draft has no composer to return to and is offered in a
// region of its own. The draft of ch_1 goes into its composer as usual.
test('what was begun in a channel that went while nobody here heard of it can still be copied', async () => {
  draftAt('ch_hilang', 'reply_1').write('Setuju, hari Sabtu')
  draftAt('ch_1').write('Pagi')
  openApp('/channels/hub_1/ch_1', community)
  expect((await screen.findByRole('region', { name: 'Teks dari tempat yang sudah tidak ada' })).textContent).toContain('Setuju, hari Sabtu')
  expect(screen.getByRole<HTMLTextAreaElement>('textbox', { name: /^Kirim pesan ke/ }).value).toBe('Pagi')
  // Drafts are kept outside the app, so they would otherwise turn up in the tests that follow.
  forgetDrafts()
})

// The search for 'Pesan 1' does not match 'Pesan 2'. If it were still in force after the move to
// hub_2, that message would be filtered away.
test('a search ends with the channel that it was made in', async () => {
  openApp('/channels/hub_1/ch_1', community)
  await screen.findByText('Pesan 1')
  await userEvent.type(screen.getByPlaceholderText('Cari di saluran-ch_1'), 'Pesan 1')
  await userEvent.click(screen.getByRole('button', { name: 'Colony hub_2' }))
  await screen.findByText('Pesan 2')
})

// The page is the same in both addresses and only the query tells them apart, so the button must
// clear the query too.
test('from the page of one app the sidebar leads back to all of them', async () => {
  openApp('/applications?app=chess', community)
  await userEvent.click(await screen.findByRole('button', { name: 'Aplikasi' }))
  expect(window.location.pathname + window.location.search).toBe('/applications')
})
