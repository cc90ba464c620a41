/*
 * Runs the composer's actions against a fake service and follows a message from the text field
 * into the list, out to the service, and on to the people and apps it calls. The tests share one
 * pattern: build a world, change it while something is under way, let the fake clock run, then
 * look at the list, the composer and the recorded requests. Actions read the world through a
 * function, so changing that object between two steps stands for a person who switches channel or
 * signs out. Modules that load late have to settle before the clock is moved on.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { setE2eeEnabled } from '@/core/encryption'
import { setDmClosed } from '@/core/localCache'
import { forgetMessages, messagesOf } from '@/core/messageCache'
import { sendAllWaiting } from '@/core/outbox/startOutbox'
import type { Attachment, Channel, Colony, Message } from '@/core/records'
import { messagesApi } from '@/core/services/messagesApi'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { announce, listen } from '@/core/windowEvents'
import { translatorFor } from '@/ui/translation/translate'
import { answerSentMessages } from './answerSentMessages'
import { createComposerState } from './composerState'
import { createMessageActions } from './createMessageActions'
import type { MessageWorld } from './MessageWorld'

const ayu = { id: 'ayu', name: 'Ayu', firstName: 'Ayu', lastName: 'Lestari', email: 'ayu@quorvane.test', avatar: null }
const colony: Colony = { id: 'hub_1', name: 'Pendaki' }
const channel = (id: string): Channel => ({ id, name: id, colonyId: colony.id })
const note: Attachment = { type: 'voice-note', url: '/files/1.webm', name: 'Voice Note (1s)' }

/** A person who writes in #umum, and a service that stores what it is sent. */
function writer(replies: Parameters<typeof fakeService>[0] = {}) {
  // Echoes the message with an id made from its client id, so the stored id differs from the one
  // it had while waiting.
  const store = (channelId: string) => (body: unknown) => ({ ...(body as Message), id: `sent ${(body as Message).clientId}`, channelId })
  const service = fakeService({
    'POST /v1/colony/channels/umum/messages': store('umum'),
    'POST /v1/colony/channels/lain/messages': store('lain'),
    'POST /v1/community/notifications': {},
    ...replies,
  })
  // One object for the whole test: the actions and the answering listener both get it from () =>
  // world, so an assignment such as world.activeChannel = ... is seen at their next read.
  const world: MessageWorld = {
    currentUser: ayu,
    activeChannel: channel('umum'),
    activeColony: colony,
    members: [{ id: 'jose', name: 'José' }],
    channels: ['umum', 'lain'].map(channel),
    colonies: [colony],
    membersByColony: { hub_1: [{ id: 'jose', name: 'José' }] },
    directory: [],
    allFriends: [],
    ownRights: () => true,
    composer: createComposerState(),
    setIsMediaPickerOpen: vi.fn(),
    createCalendarEvent: async () => null,
    setAuthFeatureInfo: vi.fn(),
    setIsAuthRequiredOpen: vi.fn(),
    t: translatorFor('id'),
  }
  // The listener of the writer before this one has to go first. Otherwise two of them would react
  // to the same delivery, and people and apps would be called twice.
  stopAnswering()
  stopAnswering = answerSentMessages(() => world)
  return { world, service, composer: world.composer, actions: createMessageActions(() => world) }
}
let stopAnswering = () => {}

/**
 * A message that still has a delivery state shows it in brackets, as in "halo (waiting)"; once it
 * is stored, the bare text remains.
 */
const shown = (channelId = 'umum') =>
  messagesOf(channelId).map(({ content, delivery }) => (delivery ? `${content} (${delivery})` : content))

/**
 * Grows across the tests because the send times in sendLimits are not reset here. The 60 seconds
 * are well beyond its five-second stretch, so no test begins with a send that is refused for an
 * earlier one.
 */
let now = Date.UTC(2026, 0, 1)

beforeEach(() => {
  now += 60_000 // past whatever an earlier test has sent
  vi.useFakeTimers({ now })
  forgetMessages()
  signIn(ayu)
  setE2eeEnabled(false)
})
afterEach(() => vi.useRealTimers())

test('whatever somebody sends ends their search, or they would not see it', async () => {
  const { world, actions } = writer()
  world.endSearch = vi.fn()
  const sending = [
    () => actions.handleSendMessage('halo'),
    () => actions.handleSendSticker({ url: '/stiker.svg', name: 'Tenda' }),
    () => actions.handleCreatePoll('Ke mana?', ['Merbabu', 'Lawu']),
  ]
  // A second between the sends keeps them clear of the 300 ms gap, and three stay below the five
  // that fill a stretch.
  for (const send of sending) {
    await send()
    vi.advanceTimersByTime(1_000)
  }
  expect(world.endSearch).toHaveBeenCalledTimes(3)
})

test('the text stands in the list and the composer is free before anything is waited for', async () => {
  const { composer, actions, service } = writer()
  composer.inputText.write(' Halo @José! ')
  composer.stagedAttachments.write([note])
  // Not awaited on purpose: the next two expectations hold only if the list and the composer
  // change in the synchronous part of the call, before the service has answered.
  void actions.handleSendMessage()
  expect(shown()).toEqual(['Halo @José! (waiting)'])
  expect([composer.inputText.read(), composer.stagedAttachments.read()]).toEqual(['', []])

  // Typed while the first message is under way. The composer was emptied before the wait, so the
  // answer finds nothing left to clear and the new text survives.
  composer.inputText.write('yang berikutnya')
  await vi.advanceTimersByTimeAsync(0)
  expect(shown()).toEqual(['Halo @José!'])
  expect(composer.inputText.read()).toBe('yang berikutnya')
  await vi.dynamicImportSettled()
  const sentId = messagesOf('umum')[0]?.id
  // The first POST is the message itself and is skipped; the second has to be the notification,
  // carrying the id that the message has in the list once it is stored.
  const [, told] = service.sent.filter(({ request }) => request.startsWith('POST'))
  expect(told?.request).toBe('POST /v1/community/notifications')
  expect(told?.body).toMatchObject({ messageId: sentId, targetUserIds: ['jose'], summary: 'Halo @José!' })
})

test('whoever is mentioned hears of it, also when the service falls silent right after the message', async () => {
  const { actions, service } = writer()
  const isTold = service.replies['POST /v1/community/notifications']
  // Only the notification loses its reply; the message route still answers. So the message is
  // stored while the call to the mentioned person can't get through.
  delete service.replies['POST /v1/community/notifications']
  await actions.handleSendMessage('Halo @José!')
  await vi.dynamicImportSettled()
  await vi.advanceTimersByTimeAsync(1_000)
  service.replies['POST /v1/community/notifications'] = isTold
  // Forgets the attempts made during the silence. What is recorded from here on is the repeat, and
  // of that there has to be exactly one within the ten seconds.
  service.sent.length = 0
  await vi.advanceTimersByTimeAsync(10_000)
  const [told, again] = service.sent.filter(({ request }) => request === 'POST /v1/community/notifications')
  expect(told?.body).toMatchObject({ targetUserIds: ['jose'], summary: 'Halo @José!' })
  expect(again).toBeUndefined()
})

test('an app answers where it was asked, once the question has gone out', async () => {
  const { world, actions, service } = writer()
  const reply = service.replies['POST /v1/colony/channels/umum/messages']
  // With no reply for this route the question stays waiting, and a second later there is still no
  // answer from the app: it reacts to the delivery, not to the typing.
  delete service.replies['POST /v1/colony/channels/umum/messages']
  await actions.handleSendMessage('/pl')
  await vi.advanceTimersByTimeAsync(1_000)
  expect(shown()).toEqual(['/pl (waiting)'])

  // The writer has moved on before the question goes out. The answer still has to follow the
  // question into its own channel, and this one stays empty.
  world.activeChannel = channel('lain')
  service.replies['POST /v1/colony/channels/umum/messages'] = reply
  // The first five seconds let the waiting question go out, the settled imports bring the app's
  // code, and the next five give it time to answer.
  await vi.advanceTimersByTimeAsync(5_000)
  await vi.dynamicImportSettled()
  await vi.advanceTimersByTimeAsync(5_000)
  expect(shown()).toEqual(['/pl', expect.stringContaining('**Humbeat Music**: Perintah `/pl`')])
  expect(messagesOf('umum')[1]).toMatchObject({ senderId: 'bot_humbeat', replyTo: { content: '/pl' } })
  expect(shown('lain')).toEqual([])
})

test.each([
  ['text', 1, 'Velbrook Whiteboard'],
  ['stage', 0, 'Di panggung tidak ada aktivitas'],
] as const)('the assistant opens an app when it is asked in a %s channel: %i', async (type, count, answer) => {
  const { world, actions } = writer()
  // The two cases differ only in this list; activeChannel carries no type. So whether an app may
  // open is decided by the channel's entry here.
  world.channels = [{ ...channel('umum'), type }]
  const onLaunch = vi.fn()
  const stop = listen('quorvane_launch_activity', onLaunch)
  await actions.handleSendMessage('@tovik buka whiteboard')
  await vi.dynamicImportSettled()
  await vi.advanceTimersByTimeAsync(5_000)
  stop()
  expect(onLaunch).toHaveBeenCalledTimes(count)
  // Index 0 is the question and index 1 the answer, which comes in both cases: on a stage it says
  // why nothing opens.
  expect(shown()[1]).toContain(answer)
})

test('what the assistant says in a channel names neither the friends of whoever asks nor marks that nobody draws', async () => {
  const { world, actions } = writer()
  // A friend is present in the world, so the missing name below shows that it was left out and not
  // merely unknown. Whoever reads the channel would see it.
  world.allFriends = [{ id: 'jose', name: 'José', username: 'jose', email: '', avatar: null, status: 'online' }]
  await actions.handleSendMessage('@tovik ada yang simpan video rapat?')
  await vi.dynamicImportSettled()
  await vi.advanceTimersByTimeAsync(5_000)
  expect(shown()[1]).toContain('**Membuka aplikasi**: "Buka Velbrook Whiteboard", "Nonton')
  expect(shown()[1]).not.toContain('José')
})

test('nobody answers a question that has been deleted', async () => {
  // A fixed id instead of the echoed one, so that the DELETE route below can name the message.
  const store = (body: object) => ({ ...body, id: 'm1' })
  const { actions } = writer({ 'POST /v1/colony/channels/umum/messages': store, 'DELETE /v1/colony/messages/m1': {} })
  await actions.handleSendMessage('@tovik halo')
  await vi.dynamicImportSettled()
  // Falls between question and answer: the deletion has to stop an answer that is already being
  // prepared. Afterwards neither of the two stands in the list.
  await vi.advanceTimersByTimeAsync(700) // the assistant is thinking
  await actions.handleDeleteMessage('m1')
  await vi.advanceTimersByTimeAsync(5_000)
  expect(shown()).toEqual([])
})

test('what an earlier visit left waiting calls people and apps when it goes out, once', async () => {
  // A service without replies leaves the message waiting. The writer below then brings one that
  // stores it, as after a new page load.
  fakeService()
  await messagesApi.sendMessage('umum', { senderId: ayu.id, content: '/play lagu @jose' })
  const { world, service } = writer({ 'GET /v1/colony/colonies/hub_1/members': [{ id: 'jose', name: 'José', username: 'jose' }] })
  // Nothing is open and no members are known yet. The colony can still be found through the
  // channel's entry in world.channels, and its members have to come from the GET route above.
  Object.assign(world, { activeChannel: undefined, activeColony: undefined, members: [], membersByColony: {} })
  sendAllWaiting()
  await vi.advanceTimersByTimeAsync(0)
  const [sent] = messagesOf('umum')
  // Announces the same delivery a second time, from waiting to sent under the same client id. The
  // expectations below allow one notification and one answer from the app, so the repeat must have
  // no effect.
  announce('quorvane_message_delivery', {
    was: { ...(sent as Message), id: sent?.clientId ?? '', delivery: 'waiting', authorId: ayu.id },
    now: sent,
  })
  await vi.dynamicImportSettled()
  await vi.advanceTimersByTimeAsync(5_000)
  const told = service.sent.filter(({ request }) => request === 'POST /v1/community/notifications')
  expect(told.map(({ body }) => body)).toMatchObject([{ messageId: sent?.id, colonyId: 'hub_1', targetUserIds: ['jose'] }])
  expect(messagesOf('umum').map(({ senderId }) => senderId)).toEqual([ayu.id, 'bot_humbeat'])
})

test.each([
  [false, 'Di sini kamu tidak bisa memanggil semua orang.'],
  [true, undefined],
])('whoever calls everybody hears when they may not (may: %s)', async (mayCall, notice) => {
  const { world, composer, actions } = writer()
  // Stands for the person's rights: the same answer whichever right is asked for.
  world.ownRights = () => mayCall
  await actions.handleSendMessage('@everyone rapat')
  await vi.dynamicImportSettled()
  await vi.advanceTimersByTimeAsync(1_000)
  expect(composer.notice.read()?.text).toBe(notice)
})

test('in a group a text calls the people who read there, friends or not, and nobody else', async () => {
  const { world, actions, service } = writer({ 'POST /v1/colony/channels/gdm-1/messages': (body: object) => ({ ...body, id: 'm1' }) })
  // Of the two people in the directory only one reads in this group, and allFriends is empty. So
  // the recipients have to come from dmUserIds, without the writer, who is listed there too.
  const group: Channel = { id: 'gdm-1', name: 'Tim Senter', dmUserIds: [ayu.id, 'citra'] }
  const directory = ['Citra', 'Dodi'].map((name) => ({ id: name.toLowerCase(), name }))
  Object.assign(world, { activeChannel: group, channels: [group], directory })
  await actions.handleSendMessage('@everyone berangkat!')
  await vi.dynamicImportSettled()
  await vi.advanceTimersByTimeAsync(0)
  expect(service.sent.at(-1)).toMatchObject({ request: 'POST /v1/community/notifications', body: { targetUserIds: ['citra'] } })
})

test('"@here" calls whoever is online when it is written, not when the page was opened', async () => {
  // The place in the list decides: 0 gives offline for the first, 1 gives online for the second.
  // The world below still holds the first as online, so a notification built from that older state
  // would reach the wrong person.
  const members = ['Citra', 'Dodi'].map((name, place) => ({ id: name.toLowerCase(), name, status: place ? 'online' : 'offline' }))
  const { world, actions, service } = writer({ 'GET /v1/colony/colonies/hub_1/members': members })
  world.membersByColony = { hub_1: [{ id: 'citra', name: 'Citra', status: 'online' }] }
  await actions.handleSendMessage('@here ada senter?')
  await vi.dynamicImportSettled()
  await vi.advanceTimersByTimeAsync(0)
  expect(service.sent.at(-1)).toMatchObject({ request: 'POST /v1/community/notifications', body: { targetUserIds: ['dodi'] } })
})

test('a refused text comes back into an empty composer, else it stays in the list', async () => {
  const { composer, actions } = writer({ 'POST /v1/colony/channels/umum/messages': refuse(422, 'Diblokir.') })
  composer.inputText.write('kata kasar')
  await actions.handleSendMessage()
  await vi.advanceTimersByTimeAsync(0)
  // The composer was still empty when the refusal came, so the text is written back and the
  // message is deleted from the list. Otherwise it would stand in both places.
  expect(composer.inputText.read()).toBe('kata kasar')
  expect(composer.notice.read()?.text).toBe('Tidak terkirim: Diblokir.')
  expect(shown()).toEqual([])

  // Past the 300 ms gap, or the limit would stop the second attempt before the service could
  // refuse it. Its text is the one that was just given back.
  await vi.advanceTimersByTimeAsync(1_000)
  void actions.handleSendMessage()
  // Written before the refusal arrives, so the composer is no longer empty. Putting the old text
  // back would overwrite this; the message stays in the list instead, marked as refused.
  composer.inputText.write('sudah menulis lagi')
  await vi.advanceTimersByTimeAsync(0)
  expect(composer.inputText.read()).toBe('sudah menulis lagi')
  expect(shown()).toEqual(['kata kasar (refused)'])
})

test.each([
  [false, undefined],
  [true, 'Tidak terkirim: Diblokir.'],
])('that a private message was refused is said elsewhere only when its conversation was closed (closed: %s)', async (isClosed, said) => {
  const { world, composer, actions } = writer({ 'POST /v1/colony/channels/dm-ayu-budi/messages': refuse(422, 'Diblokir.') })
  world.activeChannel = { id: 'dm-ayu-budi', name: 'Budi', colonyId: 'quorvane' }
  // Not awaited, so that the channel changes and the conversation closes before the refusal
  // arrives. In both cases the message stays in its list; an open conversation shows it there,
  // while a closed one needs the notice.
  void actions.handleSendMessage('kata kasar')
  world.activeChannel = channel('umum')
  setDmClosed('dm-ayu-budi', isClosed)
  await vi.advanceTimersByTimeAsync(0)
  expect(shown('dm-ayu-budi')).toEqual(['kata kasar (refused)'])
  expect(composer.notice.read()?.text).toBe(said)
})

test('what is too long or too early stays where it was; a voice note waits in the tray, also when the session has ended', async () => {
  const { world, composer, actions, service } = writer()
  composer.inputText.write('a'.repeat(2_001))
  await actions.handleSendMessage()
  expect(composer.notice.read()?.text).toContain('2.001')
  // The clock has not moved since the long text. This send passes only because a refused text is
  // not recorded; the voice note right after it comes 0 ms later and is stopped by the gap.
  composer.inputText.write('halo')
  await actions.handleSendMessage()
  await actions.handleSendMessage('', note)
  expect(composer.stagedAttachments.read()).toEqual([note])
  expect(composer.notice.read()?.tone).toBe('error')
  world.currentUser = null
  void actions.handleSendVoiceNote(new Blob(['abc']), 2)
  await vi.advanceTimersByTimeAsync(1_000)
  // The recording made after the session ended is added behind the note that already waits; it
  // does not replace it.
  expect(composer.stagedAttachments.read()).toEqual([note, expect.objectContaining({ type: 'voice-note', duration: 2 })])
  // Only "halo" has reached the service.
  expect(service.sent).toHaveLength(1)
})

test('an answer is for the conversation of its question; elsewhere it waits', async () => {
  const { world, composer, actions, service } = writer()
  const question: Message = { id: 'q', channelId: 'umum', senderId: 'jose', senderName: 'José', content: 'Ikut?', createdAt: '' }
  composer.replyingToMessage.write(question)
  world.activeChannel = channel('lain')
  await actions.handleSendMessage('Halo semua')
  // The reply stays in the composer, because it is cleared only when the message really carries
  // it. That is why it can still be used once the writer is back in "umum".
  expect(service.sent.at(-1)?.body).toMatchObject({ replyTo: null })

  world.activeChannel = channel('umum')
  await vi.advanceTimersByTimeAsync(1_000)
  await actions.handleSendMessage('Ikut!')
  expect(service.sent.at(-1)?.body).toMatchObject({ replyTo: { id: 'q', content: 'Ikut?' } })
  expect(composer.replyingToMessage.read()).toBeNull()
})

test('a deletion that the service refuses is explained where one writes', async () => {
  const { composer, actions } = writer({ 'DELETE /v1/colony/messages/m1': refuse(403, 'Ini bukan pesanmu.') })
  await actions.handleDeleteMessage('m1')
  expect(composer.notice.read()?.text).toBe('Ini bukan pesanmu.')
})

test('a pin stands only among those of its own channel, wherever somebody reads when the service has taken it', async () => {
  const { world, actions } = writer({ 'POST /v1/colony/messages/m1/pin': {} })
  world.setPinnedMessages = vi.fn()
  await actions.handleTogglePin('m1')
  expect(world.setPinnedMessages).toHaveBeenCalledOnce()
  const pinning = actions.handleTogglePin('m1')
  // The first toggle changed the shown pins. This one is answered after the channel has changed,
  // so the count stays at one: the pin must not appear among those of the other channel.
  world.activeChannel = channel('lain')
  await pinning
  expect(world.setPinnedMessages).toHaveBeenCalledOnce()
})

test('whoever is signed out is asked to sign in, and keeps the text', async () => {
  const { world, composer, actions, service } = writer()
  world.currentUser = null
  composer.inputText.write('halo')
  await actions.handleSendMessage()
  expect(world.setIsAuthRequiredOpen).toHaveBeenCalledWith(true)
  // Signing in is checked before the composer is cleared, so nothing has to be restored.
  expect(composer.inputText.read()).toBe('halo')
  expect(service.sent).toEqual([])
})

test('a message that the calendar does not take is not lost', async () => {
  const { world, composer, actions } = writer()
  composer.inputText.write('Besok jam 5')
  // The action returns the text of the failure, and undefined when the event was created. The
  // world's createCalendarEvent gives null here, which counts as not taken.
  expect(await actions.handleScheduleMessage(new Date(2026, 0, 5, 5))).toBe('Pesan tidak dapat dicatat di kalender')
  expect(composer.inputText.read()).toBe('Besok jam 5')

  const create = vi.fn(async (event: { startTime: string }) => {
    // Adds to whatever stands in the composer while the event is being created. Only the scheduled
    // part may disappear, so clearing the whole field afterwards would lose this sentence.
    composer.inputText.write((text) => `${text}Siapa ikut?`)
    return { ...event, id: 'e1' }
  })
  Object.assign(world, { createCalendarEvent: create })
  expect(await actions.handleScheduleMessage(new Date(2026, 0, 5, 5))).toBeUndefined()
  expect(composer.inputText.read()).toBe('Siapa ikut?') // written while the calendar took the other
  // The hour is the local one, written without a zone: 5 o'clock stays 05:00:00 wherever the test
  // runs. Month 0 is January.
  expect(create.mock.lastCall?.[0]).toMatchObject({ title: 'Scheduled: Besok jam 5', startTime: '2026-01-05T05:00:00' })
})

test('what is noted in the calendar is the text of the channel in which that was chosen, however late its part of the page comes', async () => {
  const { world } = writer()
  const create = vi.fn(async (event: object) => ({ ...event, id: 'e1' }))
  Object.assign(world, { createCalendarEvent: create })
  let here = world
  const { handleScheduleMessage } = createMessageActions(() => here)
  world.composer.inputText.write('Jas hujan!')
  const noting = handleScheduleMessage(new Date(2026, 0, 5, 5))
  // Unlike the other tests, this swaps the whole world, composer included, while the action is
  // still pending. Text and channel have to be those of the moment of the call; a later read would
  // note "Rahasia" under "lain".
  here = { ...world, activeChannel: channel('lain'), composer: createComposerState() }
  here.composer.inputText.write('Rahasia')
  world.composer.inputText.write((text) => `${text} Dan topi`)
  await noting
  expect(create.mock.lastCall?.[0]).toMatchObject({ description: 'Jas hujan!', channelId: 'umum' })
  // The noted text is gone from the first composer, but what was added to it meanwhile stays,
  // leading space included. The second composer is untouched.
  expect([world, here].map(({ composer }) => composer.inputText.read())).toEqual([' Dan topi', 'Rahasia'])
})
