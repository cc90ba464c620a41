/*
 * Checks how messages and their changes behave when the service answers, refuses, stays silent or
 * answers late. The tests fill the message cache, set the replies of the fake service, call
 * `messagesApi` and then look at the cache, the requests sent or the events heard. Changes without
 * an answer wait on a shelf until `sendWaitingChanges` runs, so several tests go silent first and
 * set a reply afterwards. The cache is shared by the tests and is therefore emptied before each
 * one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { changeMessages, forgetMessages, messagesOf, setMessages } from '../messageCache'
import { sendChange, sendWaitingChanges } from '../outbox/messageChangeShelf'
import type { Message, Poll } from '../records'
import { settings } from '../settings'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { listen } from '../windowEvents'
import { messagesApi } from './messagesApi'

/**
 * Midnight UTC on the n-th of January as an ISO string, so a message with a larger n sorts later.
 */
const day = (n: number) => new Date(Date.UTC(2026, 0, n)).toISOString()
const message = (id: string, at = 1, more: Partial<Message> = {}): Message => ({
  id,
  channelId: 'c',
  senderId: 'budi',
  senderName: 'Budi',
  content: id,
  createdAt: day(at),
  ...more,
})
const ids = (messages: Message[]) => messages.map(({ id }) => id)
const listOf = (channelId: string) => `GET /v1/colony/channels/${channelId}/messages`

beforeEach(() => {
  forgetMessages()
  signIn()
})

test('a direct conversation joins its older halves, and keeps the half that got no answer', async () => {
  const pair = 'dm-ayu-budi'
  const { replies } = fakeService({
    [listOf(pair)]: [message('new', 4), message('both', 2)],
    [listOf('dm-ayu')]: [message('both', 2), message('old', 1, { channelId: 'dm-ayu' })],
    [listOf('dm-budi')]: [message('older', 3)],
  })
  // Sorted by time over the three lists: days 1, 2, 3 and 4. The message `both` comes in two of
  // the lists and stands here once.
  expect(ids(await messagesApi.getMessages(pair))).toEqual(['old', 'both', 'older', 'new'])
  // Without its reply this half gets no answer. Its messages must then come from what the first
  // load left here, or `old` would vanish from the conversation.
  delete replies[listOf('dm-ayu')]
  expect(ids(await messagesApi.getMessages(pair))).toEqual(['old', 'both', 'older', 'new'])
  delete replies[listOf('dm-budi')]
  delete replies[listOf(pair)]
  expect(ids(await messagesApi.getMessages(pair))).toEqual(['old', 'both', 'older', 'new'])
})

test('what happens in a channel while its list is on its way is not undone by it', async () => {
  setMessages('c', [message('kept'), message('gone', 2), message('liked', 3)])
  const [kept] = messagesOf('c')
  fakeService({
    // The reply changes the cache before it returns, which puts the changes between the request
    // and its answer. The list returned below is thus older than the cache: it still has `gone`,
    // and knows neither the reaction nor `new`.
    [listOf('c')]: () => {
      changeMessages('c', ([first, , liked]) => [first, liked].flatMap((one) => (one ? [one] : [])))
      changeMessages('c', (list) => [
        ...list.map((one) => (one.id === 'liked' ? { ...one, reactions: { '👍': ['ayu'] } } : one)),
        message('new', 5),
      ])
      return [message('kept'), message('gone', 2), message('liked', 3), message('missed', 4)]
    },
  })
  const messages = await messagesApi.getMessages('c')
  // `gone` stays away and `new` stays, while `missed`, which only the service knew, is taken in.
  expect(ids(messages)).toEqual(['kept', 'liked', 'missed', 'new'])
  // The same object, not an equal one: a message in which nothing changed keeps its identity
  // through a merge.
  expect(messages[0]).toBe(kept)
  expect(messages[1]?.reactions).toEqual({ '👍': ['ayu'] })
})

const poll: Poll = {
  question: 'Kapan?',
  answers: [
    { id: 1, text: 'Pagi', votes: ['ayu', 'budi'] },
    { id: 2, text: 'Sore', votes: [] },
  ],
  allowMultiselect: false,
  durationHours: 24,
  expiresAt: day(9),
}
const pollMessage = message('m', 1, { attachments: [{ type: 'poll', url: '', name: 'Kapan?', pollData: poll }] })

test('without an answer reactions, votes and pins stay on this device', async () => {
  fakeService()
  setMessages('c', [pollMessage])
  expect(await messagesApi.toggleReaction('m', '👍', 'ayu')).toEqual({ id: 'm', channelId: 'c', reactions: { '👍': ['ayu'] } })
  expect(await messagesApi.toggleReaction('m', '👍', 'ayu')).toMatchObject({ reactions: {} })

  // The poll allows one answer, so the vote of ayu moves from answer 1 to answer 2 while that of
  // budi stays. The id is given as the string '2' below and still finds the numeric id 2.
  const voted = {
    ...poll,
    answers: [
      { ...poll.answers[0], votes: ['budi'] },
      { ...poll.answers[1], votes: ['ayu'] },
    ],
  }
  expect(await messagesApi.votePoll('m', ['2'], 'ayu', 'c')).toEqual({ id: 'm', channelId: 'c', poll: voted })
  // The poll stands in two places of a message, and both must show the new vote.
  expect(messagesOf('c')).toMatchObject([{ poll: voted, attachments: [{ pollData: voted }] }])

  // No user name is passed, so the pin is signed 'You'. The second call below finds the message
  // pinned and therefore takes the pin away.
  expect(await messagesApi.togglePinMessage('m', 'c')).toMatchObject({ isPinned: true, pinnedBy: 'You' })
  expect(ids((await messagesApi.getPinnedMessages('c')) ?? [])).toEqual(['m'])
  expect(await messagesApi.togglePinMessage('m', 'c')).toMatchObject({ isPinned: false, pinnedAt: null, pinnedBy: null })
})

test('what nobody has answered goes out later, each change once and in order, and a list that comes first undoes none', async () => {
  setMessages('c', [message('m'), message('gone', 2)])
  const service = fakeService()
  await messagesApi.toggleReaction('m', '👍', 'ayu')
  await messagesApi.toggleReaction('m', '👍', 'ayu')
  await messagesApi.toggleReaction('m', '🎉', 'ayu')
  await messagesApi.deleteMessage('gone')
  // The list comes while the four changes still wait. It knows none of them, so they have to be
  // laid over it again.
  service.replies[listOf('c')] = [message('m'), message('gone', 2)]
  expect(await messagesApi.getMessages('c')).toMatchObject([{ id: 'm', reactions: { '🎉': ['ayu'] } }])

  const { sent } = fakeService({ '*': {} })
  await sendWaitingChanges()
  await sendWaitingChanges()
  // `isOn` carries the state that is wanted rather than a bare toggle, so the two changes of 👍 go
  // out as on and then off. The second round of sending above adds nothing to these four requests.
  const react = (emoji: string, isOn: boolean) => ({ body: { emoji, userId: 'ayu', isOn } })
  expect(sent).toMatchObject([react('👍', true), react('👍', false), react('🎉', true), { request: 'DELETE /v1/colony/messages/gone' }])
})

test('what another tab has done without a line shows here when one returns', async () => {
  const before = [message('m'), message('gone', 2)]
  setMessages('c', before)
  fakeService()
  await messagesApi.toggleReaction('m', '👍', 'ayu')
  await messagesApi.deleteMessage('gone')
  // Puts the cache back to the time before the changes, while they still wait on the shelf. On
  // focus they are laid over this list.
  setMessages('c', before) // what this tab holds
  window.dispatchEvent(new Event('focus'))
  expect(messagesOf('c')).toMatchObject([{ id: 'm', reactions: { '👍': ['ayu'] } }])
})

test('a reaction that was taken back in another tab stays so, however long the queue behind it', async () => {
  setMessages('c', [message('m'), message('n')])
  const replies: Record<string, unknown> = { 'POST /v1/colony/messages/m/reactions': {} }
  fakeService(replies)
  // While the request for `n` is being answered, `m` is set back to a record without reactions.
  // The reaction of `m` must not be laid over it again when the queue has run through.
  replies['POST /v1/colony/messages/n/reactions'] = () => {
    changeMessages('c', (list) => list.map((one) => (one.id === 'm' ? message('m') : one))) // as the service tells it
    return {}
  }
  await Promise.all([messagesApi.toggleReaction('m', '👍', 'ayu'), messagesApi.toggleReaction('n', '👍', 'ayu')])
  expect(messagesOf('c').map(({ reactions }) => reactions)).toEqual([undefined, { '👍': ['ayu'] }])
})

test('a change that is refused when it goes out at last says so', async () => {
  setMessages('c', [pollMessage])
  fakeService()
  await messagesApi.votePoll('m', [2], 'ayu', 'c')
  // The vote was kept for later because nobody answered. Now the service does answer, with a
  // refusal, and the caller of `votePoll` has long had its result, so an event has to carry the
  // news.
  fakeService({ '*': refuse(410, 'Polling ini sudah ditutup.') })
  const heard = vi.fn()
  const stop = listen('quorvane_message_change_refused', heard)
  await sendWaitingChanges()
  await sendWaitingChanges()
  stop()
  // One event for two rounds of sending: a refused change is not tried again.
  expect(heard.mock.calls).toMatchObject([[{ messageId: 'm', refusal: 'Polling ini sudah ditutup.' }]])
})

test.each([403, 404])(
  'a change of a message that is answered by %i changes nothing here, and says so, but for a mention',
  async (status) => {
    fakeService({ '*': refuse(status) })
    setMessages('c', [pollMessage])
    // The four calls overlap. The deletion takes the message out of the cache before its first
    // wait, so the other three start without finding it. After the refusals the list must still be
    // what it was.
    const answers = await Promise.all([
      messagesApi.deleteMessage('m'),
      messagesApi.toggleReaction('m', '👍', 'ayu'),
      messagesApi.votePoll('m', [2], 'ayu', 'c'),
      messagesApi.togglePinMessage('m', 'c'),
    ])
    expect(answers).toEqual(answers.map(() => ({ success: false, message: '' })))
    expect(messagesOf('c')).toEqual([pollMessage])
    // Null means no refusal: a mention that is turned down is dropped without a word.
    expect(await sendChange({ action: 'mention', messageId: 'm' })).toBeNull()
  },
)

test('a reaction shows at once, and goes again when it is refused', async () => {
  const reactions = { '👍': ['budi'] }
  setMessages('c', [message('m', 1, { reactions })])
  const shown = vi.fn()
  fakeService({
    'POST /v1/colony/messages/m/reactions': () => {
      // Notes what the cache holds at the moment the request arrives, which proves that the
      // reaction was shown before the answer.
      shown(messagesOf('c')[0]?.reactions)
      return refuse(422, 'Terlalu banyak.')
    },
  })
  expect(await messagesApi.toggleReaction('m', '👍', 'ayu')).toEqual({ success: false, message: 'Terlalu banyak.' })
  expect(shown.mock.calls).toEqual([[{ '👍': ['budi', 'ayu'] }]])
  expect(messagesOf('c')[0]?.reactions).toEqual(reactions)
})

test('pictures come from the page when no source has any', async () => {
  fakeService({ 'GET /v1/colony/gifs/search': [] })
  expect(await messagesApi.searchGifs()).toHaveLength(9)
  // The search word is matched without its outer blanks and in lower case.
  expect((await messagesApi.searchGifs(' LOL ')).map(({ category }) => category)).toEqual(['lol', 'lol'])
})

test('a public source of pictures gets the question and our key, never the session', async () => {
  // `settings` is one object for all tests here, so the earlier values are kept and put back at
  // the end.
  const { gifOrigin, gifKey } = settings
  Object.assign(settings, { gifOrigin: 'https://gifs.test', gifKey: 'k' })
  const images = { original: { url: 'big' }, fixed_height: { url: 'small' } }
  fakeService({ 'GET /v1/gifs/search': { data: [{ id: 7, title: '', images }] } })
  // The title is empty, so the search words take its place. The original size becomes `url` and
  // the fixed height the preview.
  expect(await messagesApi.searchGifs('kucing & anjing', 5)).toEqual([
    { id: 'gif-7', title: 'kucing & anjing', url: 'big', previewUrl: 'small', category: 'kucing & anjing' },
  ])
  // `fetch` gets the address and no second argument, so no header with the session can go along.
  // The & of the question is encoded as %26 and doesn't start a new parameter.
  expect(vi.mocked(fetch).mock.calls).toEqual([['https://gifs.test/v1/gifs/search?api_key=k&q=kucing+%26+anjing&limit=5&rating=pg-13']])
  Object.assign(settings, { gifOrigin, gifKey })
})

test('a deletion that is refused when it goes out at last brings the message back', async () => {
  setMessages('c', [message('m'), message('n', 2)])
  fakeService()
  await messagesApi.deleteMessage('m')
  expect(ids(messagesOf('c'))).toEqual(['n'])
  // The service still lists `m`. As long as the deletion waits it hides the message; once refused
  // it is gone from the shelf, and the next load shows `m` again.
  fakeService({ 'DELETE /v1/colony/messages/m': refuse(403), [listOf('c')]: [message('m'), message('n', 2)] })
  await sendWaitingChanges()
  await sendWaitingChanges()
  expect(ids(await messagesApi.getMessages('c'))).toEqual(['m', 'n'])
})
