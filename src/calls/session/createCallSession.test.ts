/*
 * Drives a call session from outside: a made-up socket stands for the service, stubbed browser
 * devices hand out made-up tracks, and assertions read the session's live values and what it has
 * sent. A session asks to join as soon as it is created on a connected socket, but nothing answers
 * until the test does, so a test decides which comes first: the device, the answer or a message.
 * Messages are handled at once, while devices open through promises, hence the waiting around
 * them. Mute, settings and storage live outside a session and are shared by the tests.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { settleSettings } from '@/core/services/userSettings'
import type { AppSocket } from '@/core/socket/socket'
import { fakeService } from '@/core/testing/fakeService'
import { updateVoiceSetting } from '../devices/voiceSettings'
import { askToJoin, createCallSession } from './createCallSession'
import { isMicrophoneMuted, restoreMicrophone, setMicrophoneMuted, speakUp } from './ownSound'

// The mute belongs to a module and not to a session, so a test that ends muted would silence the
// next one. Stubbed globals and a faked clock would outlive their test in the same way.
afterEach(() => {
  setMicrophoneMuted(false)
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

/** A connection to the service that answers when the test says so. */
function slowService() {
  // Keeps name and payload in the order of sending but leaves out the answer callback, so that
  // whole entries can be compared with `toEqual`.
  const sent: [name: string, payload: object][] = []
  // Holds one listener for a name: a second `on` replaces the first, and `off` removes whichever
  // is there. Sessions that share this socket must therefore follow one another, not overlap.
  const listeners = new Map<string, (payload?: unknown) => void>()
  // Belongs to the latest message that wanted an answer. When a session and `askToJoin` have both
  // asked, `letIn` and `refuse` reach the one that asked last.
  let answerJoin: (answer: unknown) => void = () => {}
  // In Socket.IO these options of the manager are methods that read or set a value. Here they read
  // as 0 and ignore what is set.
  const delay = () => 0
  const socket = {
    id: 'own',
    connected: true,
    io: { reconnectionDelay: delay, reconnectionDelayMax: delay, timeout: delay },
    on: (name: string, listener: () => void) => listeners.set(name, listener),
    off: (name: string) => listeners.delete(name),
    onAnyOutgoing: () => {},
    offAnyOutgoing: () => {},
    emit(name: string, payload: object, answer?: typeof answerJoin) {
      sent.push([name, payload])
      if (answer) answerJoin = answer
    },
  }
  return {
    socket: socket as unknown as AppSocket,
    sent,
    // Calls the listener before it returns, so what a handler does directly can be checked on the
    // next line. A name without a listener, as after `end()`, is passed over.
    hear: (name: string, payload: object) => listeners.get(name)?.(payload),
    // Without arguments the person is let into an empty call. After another `connect` it answers
    // the new request, since that has replaced the callback.
    letIn: (...participants: object[]) => answerJoin({ success: true, participants }),
    refuse: () => answerJoin({ success: false }),
  }
}

/**
 * Stage tests put this id among the speakers or leave it out, which decides whether the session
 * treats its own person as a listener.
 */
const user = { id: 'ani', name: 'Ani', avatar: null }

/**
 * The track is a real `EventTarget`, so a test can dispatch `ended` on it. Its `stop` is a spy
 * that leaves `readyState` at 'live', and `id` is what the track reports as its device.
 */
function madeUp(kind: 'audio' | 'video', id = 'default') {
  const track = Object.assign(new EventTarget(), {
    kind,
    enabled: true,
    readyState: 'live',
    stop: vi.fn(),
    getSettings: () => ({ deviceId: id }),
  })
  const ofKind = (wanted: string) => () => (kind === wanted ? [track] : [])
  return { track, stream: { getTracks: () => [track], getAudioTracks: ofKind('audio'), getVideoTracks: ofKind('video') } }
}

// The session publishes when the microphone opens, but returns before sending because it isn't
// joined yet. The answer publishes again, compares the flags with those sent on joining and sends
// the difference.
test('a microphone that opens before the service has let one in is announced all the same', async () => {
  const { track, stream } = madeUp('audio')
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: async () => stream } })
  vi.spyOn(console, 'warn').mockReturnValue() // there is no sound to measure here
  const { socket, sent, hear, letIn } = slowService()
  const session = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  await vi.waitFor(() => expect(session.media.read().microphone).toBe(stream))
  // Joining comes before the microphone is started, so the request carries flags that are all off.
  const silent = { hasVideo: false, hasAudio: false, isScreenSharing: false, isDeafened: false }
  expect(sent).toEqual([['COMMUNITY_CALL_JOIN', expect.objectContaining({ channelId: 'lobi', user, mediaState: silent })]])

  // The second participant has the own user id on another socket. The list below has one entry, so
  // one's own other page is not counted as company.
  letIn({ socketId: 'b', userId: 'budi', userName: 'Budi' }, { socketId: 'other page', userId: 'ani', userName: 'Ani' })
  // Of four flags just `hasAudio` differs from what the join request told, so it is the one flag
  // in the message.
  expect(sent.slice(1)).toEqual([['COMMUNITY_CALL_TOGGLE_MEDIA', { channelId: 'lobi', hasAudio: true }]])

  // Whoever is announced without flags has camera and microphone on; a change leaves the others as they were.
  hear('COMMUNITY_CALL_PEER_MEDIA_UPDATED', { socketId: 'b', hasVideo: false })
  expect(session.participants.read()).toMatchObject([{ userName: 'Budi', mediaState: { hasVideo: false, hasAudio: true } }])
  session.end()
  expect(track.stop).toHaveBeenCalled()
})

// Being alone takes three things at once: a connected socket, an answered join and an empty list.
// The first check fails for want of an answer, the second because somebody is there, and the third
// passes.
test('nobody is alone in a call before the service has said who is there, nor in an outage', () => {
  vi.spyOn(console, 'warn').mockReturnValue() // there is no microphone here
  const { socket, hear, letIn } = slowService()
  const session = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  const isAloneAfter = (happen: () => void) => {
    happen()
    return session.isAlone()
  }
  const budi = { socketId: 'b', userId: 'budi' }
  expect([session.isAlone(), isAloneAfter(() => letIn(budi)), isAloneAfter(() => hear('COMMUNITY_CALL_USER_LEFT', budi))]).toEqual([
    false,
    false,
    true,
  ])
  // The list is still empty and the session still joined, so the lost connection alone turns the
  // result to false.
  socket.connected = false
  expect(session.isAlone()).toBe(false)
  session.end()
})

test('whoever hangs up while the next call has yet to let them in goes nowhere, and news of that call change nothing in theirs', () => {
  vi.spyOn(console, 'warn').mockReturnValue() // there is no microphone here
  const { socket, sent, hear, letIn } = slowService()
  const session = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  letIn()
  const onAnswer = vi.fn()
  askToJoin({ socket, channelId: 'teras', user }, onAnswer)
  askToJoin({ socket, channelId: 'teras', user }, onAnswer) // one press may ask twice
  // One request comes from the session and one from the first `askToJoin`. The second press for
  // the same channel sends nothing.
  expect(sent.filter(([name]) => name === 'COMMUNITY_CALL_JOIN')).toHaveLength(2)
  // Both messages reach the session's listener, which drops the one whose `channelId` is not its
  // own. Without that check somebody from the next call would appear in this one.
  for (const channelId of ['teras', 'lobi'])
    hear('COMMUNITY_CALL_USER_JOINED', { channelId, socketId: channelId, userId: `somebody in ${channelId}` })
  expect(session.participants.read()).toMatchObject([{ userId: 'somebody in lobi' }])

  // Ending without a reason counts as hanging up, so it also withdraws the request for the next
  // channel.
  session.end()
  expect(sent).toContainEqual(['COMMUNITY_CALL_LEAVE', { channelId: 'teras' }])
  // This answers the withdrawn request, the last one that wanted an answer. The late yes must
  // reach nobody.
  letIn()
  expect(onAnswer).not.toHaveBeenCalled()

  // A call that ends by itself keeps nobody from the next one.
  const last = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  askToJoin({ socket, channelId: 'teras', user }, onAnswer)
  // With the reason 'putOut' the session ends without withdrawing the pending request, so the
  // answer that follows still arrives.
  last.end('putOut')
  letIn()
  expect(onAnswer).toHaveBeenCalledOnce()
})

test('on a new device nobody is heard before their settings say whether they speak by a key', async () => {
  const { track, stream } = madeUp('audio')
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: async () => stream } })
  vi.spyOn(console, 'warn').mockReturnValue() // there is no sound to measure here
  localStorage.clear()
  const session = createCallSession({ socket: slowService().socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  await vi.waitFor(() => expect(session.media.read().microphone).toBe(stream))
  // Settles the settings and reads the track straight away: a change of keybinds has to act on an
  // open microphone without reopening it.
  const isHeardWith = (...customKeybinds: object[]) => {
    settleSettings({ system: { customKeybinds } })
    return track.enabled
  }
  const talkKey = { id: 'kb-1', action: 'Push to Talk', keybind: 'F9', enabled: true }
  // The entries are evaluated from left to right, so their order is the story: silent while
  // nothing is known, still silent with a talk key that nobody holds, heard once the settings name
  // no such key.
  expect([track.enabled, isHeardWith(talkKey), isHeardWith()]).toEqual([false, false, true])
  session.end()
})

test('a microphone that the service refuses is closed and says why, and a press tries it again', async () => {
  // Makes a new stream for each call, so the number of calls tells how often the microphone was
  // really asked for.
  const getUserMedia = vi.fn(async () => madeUp('audio').stream)
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia } })
  vi.spyOn(console, 'warn').mockReturnValue()
  const { socket, sent, hear, letIn } = slowService()
  const session = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  letIn()
  await vi.waitFor(() => expect(session.media.read().microphone).not.toBeNull())
  // The socket id is the session's own, so this is taken as the service's word on what one may
  // send and not as news of another participant.
  hear('COMMUNITY_CALL_PEER_MEDIA_UPDATED', { socketId: 'own', hasAudio: false })
  const refused = { microphone: null, problems: { microphone: 'Kamu tidak diizinkan berbicara di saluran ini.' } }
  expect(session.media.read()).toMatchObject(refused)
  expect(sent.at(-1)).toEqual(['COMMUNITY_CALL_TOGGLE_MEDIA', { channelId: 'lobi', hasAudio: false }])
  // A refusal by the service alone doesn't block another try: this opens the microphone for the
  // second time.
  await session.retryMicrophone()
  expect(session.media.read().microphone).not.toBeNull()

  // Where the page itself knows of the rule, it opens nothing until that has gone. What it doesn't know yet it waits for.
  const denied = { hasVideo: true, hasAudio: false, isScreenSharing: true }
  session.allow(denied)
  await session.retryMicrophone()
  // The count stays at two, so the retry has stopped before the browser was asked.
  expect([session.media.read().microphone, getUserMedia.mock.calls.length]).toEqual([null, 2])
  // The permission opens the microphone by itself, the third time, without another press.
  session.allow({ ...denied, hasAudio: true })
  await vi.waitFor(() => expect(session.media.read().microphone).not.toBeNull())
  // Not knowing is no denial: a microphone that is already open stays so.
  session.allow({ ...denied, hasAudio: undefined })
  expect(session.media.read().microphone).not.toBeNull()
  session.end()

  const allowed = { ...denied, hasAudio: undefined }
  const next = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, allowed, onEnd: vi.fn() })
  // The count is still three, so the new session has asked for nothing while the right is unknown.
  // It shows no problem either, as nobody has refused yet.
  expect([next.media.read().problems.microphone, getUserMedia.mock.calls.length]).toEqual([null, 3])
  next.allow(denied)
  expect(next.media.read()).toMatchObject(refused)
  next.allow({ ...denied, hasAudio: true })
  await vi.waitFor(() => expect(next.media.read().microphone).not.toBeNull())
  next.end()
})

test('on a stage a voice that was refused stays silent after the person is called up, until they choose to speak', async () => {
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: async () => madeUp('audio').stream } })
  vi.spyOn(console, 'warn').mockReturnValue()
  const { socket, sent, hear, letIn } = slowService()
  const place = { channelId: 'aula', isStage: true }
  const session = createCallSession({ socket, ...place, user, hasMicrophone: true, onEnd: vi.fn() })
  // Creating a session for a stage mutes the microphone, so speaking up has to come after it. The
  // other way round the session would mute it again.
  speakUp()
  letIn()
  const isOpen = () => session.media.read().microphone !== null
  await vi.waitFor(() => expect(isOpen()).toBe(true))
  hear('COMMUNITY_CALL_PEER_MEDIA_UPDATED', { socketId: 'own', hasAudio: false })
  hear('COMMUNITY_CALL_PEER_MEDIA_UPDATED', { socketId: 'own', hasAudio: true })
  await vi.waitFor(() => expect(isOpen()).toBe(true))
  // The microphone is open again but muted, so its flag never went back on. The last message is
  // still the one that turned it off, and unmuting below sends the next.
  expect([isMicrophoneMuted.read(), sent.at(-1)]).toEqual([true, ['COMMUNITY_CALL_TOGGLE_MEDIA', { channelId: 'aula', hasAudio: false }]])
  setMicrophoneMuted(false)
  expect(sent.at(-1)).toEqual(['COMMUNITY_CALL_TOGGLE_MEDIA', { channelId: 'aula', hasAudio: true }])
  session.end()
  restoreMicrophone()
})

test('whoever speaks on a stage no longer when they are back is silent, with the camera off', async () => {
  vi.stubGlobal('navigator', {
    mediaDevices: { getUserMedia: async ({ video }: { video?: object }) => madeUp(video ? 'video' : 'audio').stream },
  })
  vi.spyOn(console, 'warn').mockReturnValue()
  const stage = { status: 'live', topic: 'Merbabu', speakers: ['ani'] }
  const { replies } = fakeService({ 'GET /v1/colony/channels/aula/stage': stage })
  const { socket, hear, letIn } = slowService()
  const place = { channelId: 'aula', isStage: true }
  const session = createCallSession({ socket, ...place, user, hasMicrophone: true, onEnd: vi.fn() })
  speakUp()
  letIn()
  // Until the speakers are known the session takes its person for a listener, and pressing the
  // camera would start nothing.
  await vi.waitFor(() => expect(session.stage?.read()).toMatchObject(stage))
  session.toggleCamera()
  await vi.waitFor(() => expect(session.media.read().camera).not.toBeNull())
  expect(isMicrophoneMuted.read()).toBe(false)
  // Changes the reply while the session still believes the old one. It asks for the stage again
  // after each answer to a join, and so learns of the change after the reconnection below.
  replies['GET /v1/colony/channels/aula/stage'] = { ...stage, speakers: ['budi'] }
  hear('connect', {})
  letIn()
  await vi.waitFor(() => expect(session.media.read().camera).toBeNull())
  expect(isMicrophoneMuted.read()).toBe(true)
  session.end()
  restoreMicrophone()
})

test('a page that the browser brought back is silenced once: what its person shows later outlasts a lost connection', async () => {
  // Must be in place before the session is created, because that is when it notes whether the page
  // was brought back.
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ type: 'back_forward' } as PerformanceNavigationTiming])
  vi.stubGlobal('navigator', { mediaDevices: { getDisplayMedia: async () => madeUp('video').stream } })
  const { socket, hear, letIn } = slowService()
  const session = createCallSession({ socket, channelId: 'umum', user, hasMicrophone: false, onEnd: vi.fn() })
  letIn()
  session.toggleScreenShare()
  await vi.waitFor(() => expect(session.media.read().screen).not.toBeNull())
  // Joining again brings a second answer. The silencing was used up by the first, so a screen
  // shared between the two is left alone.
  hear('connect', {})
  letIn()
  expect(session.media.read().screen).not.toBeNull()
  session.end()
})

test.each(['the timer', 'the connection'])(
  'whoever comes back after minutes of sleep is silent, with the camera off: %s notices',
  async (first) => {
    // The clock is faked before the session exists, so its timers and its reading of the time both
    // follow the test.
    vi.useFakeTimers()
    vi.stubGlobal('navigator', {
      mediaDevices: { getUserMedia: async ({ video }: { video?: object }) => madeUp(video ? 'video' : 'audio').stream },
    })
    vi.spyOn(console, 'warn').mockReturnValue()
    const { socket, sent, hear, letIn } = slowService()
    const session = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
    letIn()
    session.toggleCamera()
    await vi.advanceTimersByTimeAsync(60_000)
    // Moves the clock without running timers, as a sleeping computer does. The session can notice
    // the gap afterwards by comparing times.
    const sleep = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000)
    const isOn = () => [!isMicrophoneMuted.read(), session.media.read().camera !== null]
    // Two minutes are too short to count as an absence, while the four minutes below are enough.
    sleep(2)
    await vi.advanceTimersByTimeAsync(10_000)
    expect(isOn()).toEqual([true, true])

    sleep(4)
    if (first === 'the timer') await vi.advanceTimersByTimeAsync(10_000)
    else hear('connect', {})
    expect(isOn()).toEqual([false, false])
    // The session looks for an absence before it collects its flags for joining. In the other
    // order this request would announce a microphone and camera that are about to go off.
    if (first === 'the connection')
      expect(sent.at(-1)).toEqual(['COMMUNITY_CALL_JOIN', expect.objectContaining({ hasAudio: false, hasVideo: false })])
    setMicrophoneMuted(false)
    // Lets the timer look once more: the same sleep must not silence the person again after they
    // have unmuted. The camera waits for a press of its own.
    await vi.advanceTimersByTimeAsync(10_000)
    expect(isOn()).toEqual([true, false])
    session.end()
  },
)

// Each row gives the words in the order they arrive and whether the microphone ends up muted. An
// earlier `false` is remembered across `undefined`, so the third row ends like the second.
test.each([
  ['is heard once they may', [true], false],
  ['and was denied it is silent when they may after all', [false, true], true],
  ['and was denied it is so, too, after a moment in which nobody knows', [false, undefined, true], true],
])('whoever waits for the word whether they may speak %s', async (_what, words, isMuted) => {
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: async () => madeUp('audio').stream } })
  vi.spyOn(console, 'warn').mockReturnValue()
  const allowed = { hasVideo: true, hasAudio: undefined, isScreenSharing: true }
  const { socket } = slowService()
  const session = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, allowed, onEnd: vi.fn() })
  for (const hasAudio of words) session.allow({ ...allowed, hasAudio })
  await vi.waitFor(() => expect(session.media.read().microphone).not.toBeNull())
  expect(isMicrophoneMuted.read()).toBe(isMuted)
  session.end()
})

test('whoever may speak again in a channel that only the service knows here has their microphone back, muted', async () => {
  const getUserMedia = vi.fn(async () => madeUp('audio').stream)
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia } })
  vi.spyOn(console, 'warn').mockReturnValue()
  const { socket, hear, letIn } = slowService()
  const session = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  letIn()
  const isOpen = () => session.media.read().microphone !== null
  // Speaks as the service about the own socket. No `allowed` is given here, so at first these
  // messages are the one source for what the person may do.
  const say = (hasAudio: boolean) => hear('COMMUNITY_CALL_PEER_MEDIA_UPDATED', { socketId: 'own', hasAudio })
  await vi.waitFor(() => expect(isOpen()).toBe(true))
  say(false)
  expect(isOpen()).toBe(false)
  say(true)
  await vi.waitFor(() => expect(isOpen()).toBe(true))
  expect(isMicrophoneMuted.read()).toBe(true)

  // Sets a denial known to the page, which the service's later yes overrides: the microphone opens
  // again without another call to `allow`.
  session.allow({ hasVideo: true, hasAudio: false, isScreenSharing: true }) // known here, until another colony is open
  say(true)
  await vi.waitFor(() => expect(isOpen()).toBe(true))
  say(true)
  // Three openings: at the start, after the first yes and after the one that followed the denial.
  // The last yes finds the microphone open and asks for nothing.
  expect(getUserMedia).toHaveBeenCalledTimes(3)
  session.end()
})

test('a camera that is pressed before one knows whether it may be on starts then, unless it is late or pressed again', async () => {
  const getUserMedia = vi.fn(async () => madeUp('video').stream)
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia } })
  vi.useFakeTimers()
  const unknown = { hasVideo: undefined, hasAudio: true, isScreenSharing: undefined }
  // Presses the camera while the right is unknown, lets time pass and then grants it. Each run has
  // its own socket and session, so no wish carries over.
  const isOnAfter = async (presses: number, wait: number) => {
    const input = { socket: slowService().socket, channelId: 'lobi', user, hasMicrophone: false, allowed: unknown, onEnd: vi.fn() }
    const session = createCallSession(input)
    for (let press = 0; press < presses; press++) session.toggleCamera()
    vi.advanceTimersByTime(wait)
    session.allow({ ...unknown, hasVideo: true, isScreenSharing: true })
    // Advancing by nothing still lets waiting promises run, which the camera needs to open under a
    // faked clock.
    await vi.advanceTimersByTimeAsync(0)
    const isOn = session.media.read().camera !== null
    session.end()
    return isOn
  }
  // An odd number of presses leaves the wish standing and an even one takes it back. After two
  // seconds it is still honoured, after a minute it has lapsed.
  expect([await isOnAfter(1, 2000), await isOnAfter(2, 2000), await isOnAfter(3, 2000), await isOnAfter(1, 60_000)]).toEqual([
    true,
    false,
    true,
    false,
  ])
})

test('a screen that can not be shared says why', async () => {
  const getDisplayMedia = vi.fn()
  vi.stubGlobal('navigator', { mediaDevices: { getDisplayMedia } })
  vi.spyOn(console, 'warn').mockReturnValue()
  const session = createCallSession({ socket: slowService().socket, channelId: 'lobi', user, hasMicrophone: false, onEnd: vi.fn() })
  // `NotAllowedError` stands here twice: the message tells a block by the system from a person who
  // has cancelled. An error without a text of its own gets the general one.
  const reasons: [name: string, message: string, reason: string][] = [
    ['NotReadableError', 'Could not start video source', 'Gagal berbagi layar: sistem atau program lain menahannya'],
    ['NotAllowedError', 'Permission denied by system', 'Gagal berbagi layar: izinkan peramban merekam layar di pengaturan sistem'],
    ['InvalidStateError', '', 'Gagal berbagi layar: Izin ditolak atau tidak didukung'],
    ['NotAllowedError', 'Permission denied', 'Berbagi layar dibatalkan'],
  ]
  // One session goes through all the rows. Neighbouring reasons differ, so the wait can't be
  // satisfied by the text left from the row before.
  for (const [name, message, reason] of reasons) {
    getDisplayMedia.mockRejectedValue(new DOMException(message, name))
    session.toggleScreenShare()
    await vi.waitFor(() => expect(session.media.read().problems.screen).toBe(reason))
  }
  session.end()
})

test('whoever goes on in another tab is out at once, and reads where when that is known here', async () => {
  let takeOver: (failure: unknown) => void = () => {}
  // The lock request stays open until the test rejects it. Browsers reject a holder's request with
  // an `AbortError` when another request steals the lock.
  const request = () => new Promise((_, reject) => (takeOver = reject))
  vi.stubGlobal('navigator', { locks: { request } })
  vi.spyOn(console, 'warn').mockReturnValue()
  const { socket, letIn } = slowService()
  const onEnd = vi.fn()
  const session = createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd })
  // The session takes the lock when it is let in and not earlier, so without this there would be
  // nothing to take over.
  letIn()
  takeOver(new DOMException('', 'AbortError'))
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalledWith('elsewhere', expect.anything()))
  localStorage.setItem('quorvane_call_channel', 'teras') // what the other tab has stored arrives after its word
  const [, continuedIn] = onEnd.mock.calls[0] ?? []
  expect(continuedIn.read()).toBeNull()
  await vi.waitFor(() => expect(continuedIn.read()).toBe('teras'))
  session.end()
})

test('whoever is not let in ends no call that they have in another tab', () => {
  // Never settles, like a lock that is held for the whole call.
  const request = vi.fn(() => new Promise(() => {}))
  vi.stubGlobal('navigator', { locks: { request } })
  vi.spyOn(console, 'warn').mockReturnValue() // there is no microphone here
  const callFrom = ({ socket }: ReturnType<typeof slowService>) =>
    createCallSession({ socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  const full = slowService()
  const refused = callFrom(full)
  full.refuse()
  refused.end()
  expect(request).not.toHaveBeenCalled()

  const open = slowService()
  const session = callFrom(open)
  open.letIn()
  open.hear('connect', {}) // after a lost connection it is still the same call
  open.letIn()
  // The second answer finds the hold of the first still in place. Asking again would make the page
  // compete with itself for the lock.
  expect(request).toHaveBeenCalledOnce()
  session.end()
})

test('a camera or screen still being asked for when its person leaves the stage stays off, unless they are back and press again', async () => {
  // Collects the requests for a camera or screen until the test answers them. Requests for sound
  // are answered at once, so the microphone doesn't get in the way.
  const asked: (() => void)[] = []
  const late = madeUp('video')
  const ask = ({ video }: MediaStreamConstraints) =>
    new Promise((answer) => (video ? asked.push(() => answer(late.stream)) : answer(madeUp('audio').stream)))
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: ask, getDisplayMedia: ask } })
  vi.spyOn(console, 'warn').mockReturnValue()
  fakeService({ 'GET /v1/colony/channels/mimbar/stage': { status: 'live', topic: 'Merbabu', speakers: ['ani'] } })
  const { socket, sent, hear, letIn } = slowService()
  const session = createCallSession({ socket, channelId: 'mimbar', isStage: true, user, hasMicrophone: true, onEnd: vi.fn() })
  letIn()
  await vi.waitFor(() => expect(session.stage?.read()?.speakers).toEqual(['ani']))
  const become = (action: string) => hear('COMMUNITY_STAGE_EVENT', { channelId: 'mimbar', action, userId: 'ani' })
  const press = () => {
    session.toggleCamera()
    session.toggleScreenShare()
  }
  // Empties the list while answering, so a later look at `asked` shows new requests only.
  const answer = () => asked.splice(0).forEach((open) => void open())
  press()
  become('STAGE_SPEAKER_DEMOTE')
  answer()
  // Camera and screen share one made-up track, so two stops mean that both late streams were
  // closed.
  await vi.waitFor(() => expect(late.track.stop).toHaveBeenCalledTimes(2))
  session.toggleCamera() // by a key: listeners have no button
  expect([session.media.read(), asked]).toMatchObject([{ camera: null, screen: null }, []])
  expect(sent).not.toContainEqual(['COMMUNITY_CALL_TOGGLE_MEDIA', expect.objectContaining({ hasVideo: true })])

  become('STAGE_SPEAKER_PROMOTE')
  press()
  become('STAGE_SPEAKER_DEMOTE')
  become('STAGE_SPEAKER_PROMOTE')
  press()
  // Two requests and not four: the second press takes up those still open from the first, and
  // their answers then count.
  expect(asked).toHaveLength(2)
  answer()
  await vi.waitFor(() => expect(session.media.read()).toMatchObject({ camera: late.stream, screen: late.stream }))
  session.end()
  restoreMicrophone()
})

test('a camera that is turned off while another one is opening stays off', async () => {
  const [first, second] = [madeUp('video'), madeUp('video')]
  const getUserMedia = vi.fn(async () => first.stream)
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia } })
  const session = createCallSession({ socket: slowService().socket, channelId: 'lobi', user, hasMicrophone: false, onEnd: vi.fn() })
  session.toggleCamera()
  await vi.waitFor(() => expect(session.media.read().camera).toBe(first.stream))

  // Has to precede the change of setting, which opens the newly chosen camera while the first is
  // still on.
  getUserMedia.mockResolvedValue(second.stream)
  updateVoiceSetting('cameraDeviceId', 'another')
  session.toggleCamera()
  await vi.waitFor(() => expect(second.track.stop).toHaveBeenCalled())
  // The stream that arrives late is stopped without becoming the camera, and the first one is
  // stopped once, not again by the switch.
  expect([session.media.read().camera, first.track.stop.mock.calls.length]).toEqual([null, 1])
  session.end()
})

test('a chosen microphone that is pulled out is replaced, and taken again when it is back', async () => {
  const headset = { deviceId: 'headset' }
  const enumerateDevices = vi.fn(async () => [headset])
  const streams = ['headset', 'built in', 'headset'].map((id) => madeUp('audio', id))
  // A copy that is used up one stream per opening, while `streams` keeps its places for the
  // comparisons.
  const waiting = [...streams]
  const mediaDevices = Object.assign(new EventTarget(), { enumerateDevices, getUserMedia: async () => waiting.shift()?.stream })
  vi.stubGlobal('navigator', { mediaDevices })
  vi.spyOn(console, 'warn').mockReturnValue()
  updateVoiceSetting('inputDeviceId', 'headset')
  const session = createCallSession({ socket: slowService().socket, channelId: 'lobi', user, hasMicrophone: true, onEnd: vi.fn() })
  const uses = (place: number) => vi.waitFor(() => expect(session.media.read().microphone).toBe(streams[place]?.stream))
  const tell = () => mediaDevices.dispatchEvent(new Event('devicechange'))
  await uses(0)
  // The chosen microphone is in use and still listed, so this news should take no stream from the
  // queue.
  tell()
  enumerateDevices.mockResolvedValue([])
  streams[0]?.track.dispatchEvent(new Event('ended'))
  await uses(1)
  // The list is still without the headset, so the replacement stays. The next news, with the
  // headset listed, brings the switch back.
  tell()
  enumerateDevices.mockResolvedValue([headset])
  tell()
  await uses(2)
  // Going back to the headset must also release the replacement, or two microphones would stay
  // open.
  expect(streams[1]?.track.stop).toHaveBeenCalled()
  session.end()
})
