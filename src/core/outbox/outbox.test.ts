/*
 * Runs the path of a written message from the list on the page to a simulated service and back,
 * and compares what the page shows with what the service has stored. Most scenarios write through
 * messagesApi, switch the service's state between steps, and then move a fake clock on so that
 * waiting messages go out again. The message cache, localStorage and the clock are shared by the
 * scenarios, so the hooks reset the cache and the clock around each one. Other tabs, a reloaded
 * page and a change of person are imitated through storage, fresh modules and a BroadcastChannel.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { setE2eeEnabled } from '../encryption'
import { noteDeletion } from '../mergeAnswer'
import { changeMessages, dropMessages, flush, forgetMessages, messagesOf } from '../messageCache'
import type { Message } from '../records'
import { messagesApi } from '../services/messagesApi'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { listen } from '../windowEvents'
import { sendAllWaiting, startOutbox } from './startOutbox'

const path = '/v1/colony/channels/umum/messages'

/** A service that stores messages, and can be down, lose its answers or refuse. */
function messageService() {
  const stored: Message[] = []
  // Scenarios change these flags between steps, and the handlers read them at each request, so a
  // retry meets the state of its own moment.
  const state = { isDown: false, losesAnswers: false, refusal: 0 }

  // Stores a message once per clientId: a repeated request gets the record of the first one. That
  // lets a scenario lose an answer, have the message sent again and still expect a single copy.
  // Ids follow the count, so the first message is m1 and the second m2.
  function store({ clientId, content }: Message): Message {
    const known = stored.find((message) => message.clientId === clientId)
    if (known) return known
    const id = `m${stored.length + 1}`
    const message = { id, clientId, channelId: 'umum', senderId: 'ayu', senderName: 'Ayu', content, createdAt: new Date().toISOString() }
    stored.push(message)
    return message
  }

  // Rejects as fetch does when the network fails, so the sender can't tell a service that is down
  // from an answer that got lost.
  const noAnswer = () => Promise.reject(new TypeError('Failed to fetch'))
  const service = fakeService({
    [`POST ${path}`]: (body: Message) => {
      // The order matters: a service that is down or refuses stores nothing, while one that loses
      // its answers has stored the message before the request fails.
      if (state.isDown) return noAnswer()
      if (state.refusal) return refuse(state.refusal, 'Tidak boleh.')
      const message = store(body)
      return state.losesAnswers ? noAnswer() : message
    },
    [`GET ${path}`]: () => (state.isDown ? noAnswer() : stored),
  })
  // Counts requests and not messages: one message that is tried three times counts as three.
  // Uploads are POST requests too and would count as well.
  const posts = () => service.sent.filter(({ request }) => request.startsWith('POST')).length
  return { state, stored, replies: service.replies, posts, contents: () => stored.map(({ content }) => content) }
}

const say = (content: string) => messagesApi.sendMessage('umum', { senderId: 'ayu', senderName: 'Ayu', content })
/**
 * Puts the delivery mark behind the text, as in 'halo (waiting)'. A bare text therefore means that
 * the record carries no mark any more.
 */
const shown = () => messagesOf('umum').map(({ content, delivery }) => (delivery ? `${content} (${delivery})` : content))

beforeEach(() => {
  vi.useFakeTimers()
  forgetMessages()
  signIn()
  // With encryption on, the text would be sealed on its way out, and the stored contents couldn't
  // be compared with what was typed.
  setE2eeEnabled(false)
})
afterEach(() => {
  // A retry that is still planned must not run on into the next scenario, which shares the same
  // modules.
  vi.clearAllTimers()
  vi.useRealTimers()
})

test('a message stands in the list at once, and is the record of the service when that has taken it', async () => {
  const service = messageService()
  // Not awaited on purpose: the next check has to see the list before the service has answered.
  const sending = say('halo')
  expect(shown()).toEqual(['halo (waiting)'])
  expect(await sending).toMatchObject({ id: 'm1', content: 'halo' })
  expect(shown()).toEqual(['halo'])
  expect(service.posts()).toBe(1)
})

const replyTo = { id: 'm0', senderId: 'bima', senderName: 'Bima', senderUsername: null, senderAvatar: null, content: 'salah kirim' }

test.each([
  ['before the service has the answer', () => ({ id: 'm1', content: 'apa ini?', replyTo: null })],
  [
    'before the page hears that it has',
    () => {
      // Runs inside the handler, so the quoted message is deleted while the request is under way,
      // and the answer still carries the quote.
      dropMessages('umum', [replyTo.id])
      return { id: 'm1', content: 'apa ini?', replyTo }
    },
  ],
])('an answer to a message that is deleted %s doesn’t go on quoting it', async (_, reply) => {
  const service = messageService()
  service.replies[`POST ${path}`] = reply
  await messagesApi.sendMessage('umum', { senderId: 'ayu', senderName: 'Ayu', content: 'apa ini?', replyTo })
  expect(messagesOf('umum')).toMatchObject([{ id: 'm1', replyTo: null }])
})

test('what was written during an outage goes out by itself, once and in order', async () => {
  const service = messageService()
  service.state.isDown = true
  await Promise.all([say('satu'), say('dua')])
  service.state.isDown = false
  service.state.losesAnswers = true // stored, but this device doesn't hear of it
  await say('tiga')
  expect(shown()).toEqual(['satu (waiting)', 'dua (waiting)', 'tiga (waiting)'])

  service.state.losesAnswers = false
  // A minute covers the planned retry. What the service stored while its answers got lost comes
  // again with the same clientId, so the contents hold three texts and no double.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(shown()).toEqual(['satu', 'dua', 'tiga'])
  expect(service.contents()).toEqual(['satu', 'dua', 'tiga'])
})

test('a message that hangs on a dead line holds up its channel only for a while', async () => {
  const service = messageService()
  const line = new AbortController()
  // Only the first request gets this signal, so the scenario decides when its time is up; later
  // requests have a real timeout again.
  vi.spyOn(AbortSignal, 'timeout').mockReturnValueOnce(line.signal)
  const answers = service.replies[`POST ${path}`]
  service.replies[`POST ${path}`] = () => new Promise(() => {})
  const sending = say('satu')
  void say('dua')
  await vi.advanceTimersByTimeAsync(1000)
  // The working handler has to be back before the abort, or the next attempt would hang as well.
  service.replies[`POST ${path}`] = answers
  line.abort()
  expect(await sending).toMatchObject({ delivery: 'waiting' })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(service.contents()).toEqual(['satu', 'dua'])
})

test('what waits is in storage at once', async () => {
  const service = messageService()
  service.state.isDown = true
  void say('halo')
  // The message shelf writes to storage in a timeout without delay, so one millisecond is enough.
  // The usual common writing would come later.
  await vi.advanceTimersByTimeAsync(1)
  expect(localStorage.getItem('quorvane_colony_messages_v3')).toContain('halo')
})

test('the service is asked ever more seldom, and at once when it may be back', async () => {
  const service = messageService()
  service.state.isDown = true
  await say('halo')
  await vi.advanceTimersByTimeAsync(10 * 60_000)
  // The waits have to grow for this: a fixed one of 30 seconds would already make 20 retries in
  // these ten minutes.
  expect(service.posts()).toBeLessThan(20)
  service.state.isDown = false
  sendAllWaiting()
  // Moving the clock by nothing only lets pending promises finish, so the message went out through
  // the call above and not through a planned retry.
  await vi.advanceTimersByTimeAsync(0)
  expect(shown()).toEqual(['halo'])
})

test.each([
  ['too soon', 429, 'waiting'],
  ['without a session', 401, 'waiting'],
  ['not allowed', 403, 'refused'],
  ['blocked', 422, 'refused'],
])('a message that is %s (%i) is %s, and the next one has its turn', async (_, status, delivery) => {
  const service = messageService()
  service.state.refusal = status
  const answer = await say('halo')
  expect(shown()).toEqual([`halo (${delivery})`])
  if (delivery === 'refused') expect(answer).toMatchObject({ success: false, message: 'Tidak boleh.', refused: { content: 'halo' } })

  service.state.refusal = 0
  await say('lagi')
  // A waiting message goes out before the new one, which gives 'halo', 'lagi'. A refused one keeps
  // its place and its mark but doesn't hold up the next.
  expect(shown()).toEqual(delivery === 'refused' ? ['halo (refused)', 'lagi'] : ['halo', 'lagi'])
})

test('waiting messages outlive the page and the next load of the channel', async () => {
  const service = messageService()
  service.state.losesAnswers = true
  await say('sudah sampai')
  service.state.isDown = true
  await say('belum')
  window.dispatchEvent(new Event('pagehide'))
  // The old page's retries have to end here, or they would send beside the new page and hide
  // whether that one does it.
  vi.clearAllTimers()
  vi.resetModules() // a new page

  // The imports at the top still belong to the old page. Only a new import after the reset yields
  // modules with empty memory, which must find the waiting messages in storage.
  const page = { ...(await import('../services/messagesApi')), ...(await import('./startOutbox')) }
  service.state.isDown = false
  // The service lists 'sudah sampai' with its clientId, so the waiting copy gives way to the
  // stored record instead of standing beside it.
  const loaded = await page.messagesApi.getMessages('umum')
  expect(loaded.map(({ content, delivery }) => [content, delivery])).toEqual([
    ['sudah sampai', undefined],
    ['belum', 'waiting'],
  ])
  service.state.losesAnswers = false
  page.sendAllWaiting()
  await vi.advanceTimersByTimeAsync(0)
  expect(service.contents()).toEqual(['sudah sampai', 'belum'])
})

test('a waiting message goes out only for the person who wrote it, and nobody else sees it', async () => {
  const service = messageService()
  service.state.isDown = true
  await say('rahasia')
  service.state.isDown = false

  // Changes only who is signed in and leaves the stored messages alone, so what 'ayu' wrote is
  // still there while 'budi' uses the page.
  const writeUser = (id: string) => localStorage.setItem('quorvane_current_user', JSON.stringify({ id }))
  writeUser('budi')
  sendAllWaiting()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(service.contents()).toEqual([])
  expect(await messagesApi.getMessages('umum')).toEqual([])

  writeUser('ayu')
  sendAllWaiting()
  await vi.advanceTimersByTimeAsync(0)
  expect(service.contents()).toEqual(['rahasia'])
})

test('a session that ends while a message is being encrypted takes it along to nobody else', async () => {
  const service = messageService()
  setE2eeEnabled(true)
  // Without a salt the encryption gives up with a warning: the moment at which somebody else signs in.
  vi.spyOn(console, 'warn').mockImplementation(() => localStorage.setItem('token', "somebody else's"))
  await say('rahasia')
  // The session has to be compared again after the encryption: a check made only before it would
  // let this message out under the new token.
  expect(service.posts()).toBe(0)
})

/** A service that stores files when the test wants it to. */
function withFiles() {
  const service = messageService()
  // Holds the open uploads in the order in which they were asked for; store answers the oldest and
  // then lets the page go on.
  const uploads: ((answer: unknown) => void)[] = []
  service.replies['POST /v1/community/upload'] = () => new Promise((resolve) => uploads.push(resolve))
  const show = (name: string) => {
    const photo = { type: 'image' as const, url: `data:image/png,${name}`, name }
    return messagesApi.sendMessage('umum', { senderId: 'ayu', senderName: 'Ayu', content: name, attachments: [photo] })
  }
  const store = async (answer: unknown) => {
    uploads.shift()?.(answer)
    await vi.advanceTimersByTimeAsync(0)
  }
  return { ...service, show, store }
}

test('a photo holds up no text, only the answer to itself', async () => {
  const { show, store, contents } = withFiles()
  void show('foto')
  expect(localStorage.getItem('quorvane_colony_messages_v3') ?? '').not.toContain('data:')
  // Quotes the photo by the id that it has on this page, as the service has given it none yet.
  // That is what makes the answer wait for it.
  const replyTo = {
    id: messagesOf('umum')[0]?.id ?? '',
    senderId: 'ayu',
    senderName: 'Ayu',
    senderUsername: null,
    senderAvatar: null,
    content: 'foto',
  }
  void messagesApi.sendMessage('umum', { senderId: 'ayu', senderName: 'Ayu', content: 'jawaban', replyTo })
  await say('teks')
  expect(contents()).toEqual(['teks'])
  await store({ url: '/files/1' })
  expect(contents()).toEqual(['teks', 'foto', 'jawaban'])
  expect(shown()).toEqual(['teks', 'foto', 'jawaban']) // as everybody else sees them
})

test('a photo that is taken back while it is being stored is seen by nobody, and the next one has its turn', async () => {
  const { show, store, contents } = withFiles()
  void show('salah')
  void show('benar')
  // Lets the upload of the first photo begin, so that the deletion meets it half way and not
  // before it has started.
  await vi.advanceTimersByTimeAsync(0)
  await messagesApi.deleteMessage(messagesOf('umum')[0]?.id ?? '')
  await store({ url: '/files/1' })
  await store({ url: '/files/2' })
  expect(contents()).toEqual(['benar'])
})

test('a photo that the service refuses says why; one without an answer is sent later', async () => {
  const { show, store, contents } = withFiles()
  const refused = show('terlalu besar')
  await vi.advanceTimersByTimeAsync(0)
  await store(refuse(413, 'Berkas ini terlalu besar.'))
  expect(await refused).toMatchObject({ success: false, message: 'Berkas ini terlalu besar.' })

  void show('nanti')
  await vi.advanceTimersByTimeAsync(0)
  await store(refuse(503))
  expect(shown()).toEqual(['terlalu besar (refused)', 'nanti (waiting)'])
  // A 503 is no final answer, so the photo waits and is uploaded anew. Five seconds are enough for
  // that retry, and the next line answers its request.
  await vi.advanceTimersByTimeAsync(5_000)
  await store({ url: '/files/1' })
  expect(contents()).toEqual(['nanti'])
})

test('a file that another tab has just stored is not missed; one that is nowhere says so', async () => {
  const { contents } = messageService()
  const waiting = (id: string, url: string) =>
    ({
      id,
      channelId: 'umum',
      content: id,
      delivery: 'waiting',
      authorId: 'ayu',
      attachments: [{ type: 'file', url, name: id }],
    }) as Message
  // Puts the records straight into the list, with file addresses for which nothing was stored
  // here. Half a second later both still wait: a missing file isn't a reason to refuse at once.
  changeMessages('umum', () => [waiting('ada', 'unsent-file:1'), waiting('hilang', 'unsent-file:2')])
  sendAllWaiting()
  await vi.advanceTimersByTimeAsync(500)
  expect(shown()).toEqual(['ada (waiting)', 'hilang (waiting)'])
  // Gives the first message its stored address and keeps the second as it is, so that only
  // 'hilang' still lacks its file when sending goes on.
  changeMessages('umum', ([, lost]) => [waiting('ada', '/files/1'), ...(lost ? [lost] : [])]) // the other tab's news
  await vi.advanceTimersByTimeAsync(5_000)
  sendAllWaiting() // as the other tab does
  await vi.advanceTimersByTimeAsync(0)
  expect(contents()).toEqual(['ada'])
  expect(shown()).toEqual(['hilang (refused)', 'ada'])
})

test('a waiting message can be taken back; one that is just going out is deleted where it arrives', async () => {
  const service = messageService()
  service.state.isDown = true
  await say('salah')
  await messagesApi.deleteMessage(messagesOf('umum')[0]?.id ?? '')
  service.state.isDown = false
  await vi.advanceTimersByTimeAsync(60_000)
  expect([...shown(), ...service.contents()]).toEqual([])

  // Succeeds only if there is something to remove, so the deletion has to arrive after the
  // message. Nothing was stored in the first half, which is why this one is m1.
  service.replies['DELETE /v1/colony/messages/m1'] = () => ({ success: service.stored.pop() !== undefined })
  void say('salah lagi')
  expect(await messagesApi.deleteMessage(messagesOf('umum')[0]?.id ?? '')).toMatchObject({ success: true })
  expect([...shown(), ...service.contents()]).toEqual([])
})

test('a deleted message stays away, though another tab has missed that and stores it once more', async () => {
  const { replies } = messageService()
  replies['DELETE /v1/colony/messages/m1'] = { success: true }
  for (const content of ['salah', 'benar']) await say(content)
  // Taken before the deletion, so it still holds m1 and stands for a tab that hasn't heard of it.
  const inAnotherTab = JSON.stringify({ umum: messagesOf('umum') })
  await messagesApi.deleteMessage('m1')
  // Gets the page's own writing done first; a later one could replace the other tab's list before
  // it is read.
  flush()
  const key = 'quorvane_colony_messages_v3'
  localStorage.setItem(key, inAnotherTab)
  // A browser sends this event only to the other pages, not to the one that wrote, so it has to be
  // dispatched by hand.
  window.dispatchEvent(new StorageEvent('storage', { key, storageArea: localStorage }))
  expect(shown()).toEqual(['benar'])
})

test('the quotes of a deleted message go, also from what still waits; an app’s answer keeps the question by which the service knows it', async () => {
  const service = messageService()
  service.state.isDown = true
  for (const senderRole of ['member', 'bot']) {
    await messagesApi.sendMessage('umum', { senderId: 'ayu', senderName: 'Ayu', senderRole, content: senderRole, replyTo })
  }
  // Puts a copy without a delivery mark in front, so the list holds a sent message, a waiting one
  // of a member and a waiting one of a bot. Only the last keeps its quote.
  changeMessages('umum', (messages) => [{ ...messages[0], id: 'sent', delivery: undefined } as Message, ...messages])
  dropMessages('umum', [replyTo.id])
  expect(messagesOf('umum').map((message) => message.replyTo)).toEqual([null, null, replyTo])
})

test('the screens hear what became of a message', async () => {
  const service = messageService()
  const heard: (string | undefined)[][] = []
  // Notes each step as a pair of before and after; a message without a mark shows its id instead.
  // So 'halo' gives nothing to waiting, then waiting to m1.
  const stop = listen('quorvane_message_delivery', ({ was, now }) => heard.push([was?.delivery, now?.delivery ?? now?.id]))
  await say('halo')
  service.state.refusal = 403
  await say('lagi')
  stop()
  expect(heard).toEqual([
    [undefined, 'waiting'],
    ['waiting', 'm1'],
    [undefined, 'waiting'],
    ['waiting', 'refused'],
  ])
})

test('other tabs hear at once that a message has gone out, or they would send it too; the page itself hears nothing', async () => {
  messageService()
  const stop = startOutbox()
  // A channel never hands a message back to the object that posted it, so a second one with the
  // same name can play the other tab.
  const otherTab = new BroadcastChannel('quorvane_outbox')
  const heard = new Promise((resolve) => {
    otherTab.onmessage = ({ data }) => resolve(data)
  })
  await say('halo')
  const waiting = { ...messagesOf('umum')[0], id: 'theirs', clientId: undefined, delivery: 'waiting', authorId: 'ayu' } as Message
  changeMessages('umum', () => [waiting]) // the sent one has been deleted: its own news would bring it back
  expect(await heard).toMatchObject({ channelId: 'umum', now: { id: 'm1', content: 'halo' } })

  const tell = (id: string, content: string) =>
    otherTab.postMessage({ channelId: 'umum', id: 'theirs', now: { ...waiting, id, content, clientId: 'theirs', delivery: undefined } })
  tell('m2', 'halo')
  await vi.waitFor(() => expect(shown()).toEqual(['halo']))
  noteDeletion('m2')
  changeMessages('umum', () => [])
  tell('m2', 'halo') // its answer was late
  // Messages on a channel arrive in order, so once 'lagi' is shown the late news of m2 has been
  // heard too, and its absence from the list means something.
  tell('m3', 'lagi')
  await vi.waitFor(() => expect(shown()).toEqual(['lagi']))
  otherTab.close()
  stop()
})
