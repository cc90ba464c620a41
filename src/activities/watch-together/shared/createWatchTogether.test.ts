/*
 * Plays out what several people in one channel do and checks that their states agree in the end.
 * Each person gets a real createWatchTogether with its listeners and actions, joined by a line in
 * memory that can be slow or cut. Time is faked, so advancing the timers delivers messages and
 * also runs the waits of the code under test. Most tests therefore act, let time pass and then
 * compare what each person sees. State outside the objects, such as snapshots, is cleared after
 * each test because all of them use the same channel.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clearActivitySnapshot } from '../../activitySnapshots'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { watchTogetherSnapshots } from '../watchTogetherSnapshots'
import { createWatchTogether } from './createWatchTogether'
import { hearWatchers } from './hearWatchers'
import { watchActions } from './watchActions'

const video = (id: string): WatchTogetherVideo => ({ id, title: id, channel: '', thumbnail: '', duration: '', uploadedAt: '' })

/** People in one channel, without players: whatever one sends the others hear, at once or so many milliseconds later. */
function channel(delay = 0) {
  // Shared by everybody in the channel: while it is closed, send returns false and nobody hears
  // anything.
  const line = { isOpen: true }
  const people: { hear: ReturnType<typeof hearWatchers>['hear'] }[] = []
  function join(id: string, linkedVideoId: string | null = null) {
    const me = { id, name: id, avatar: null }
    const watch = createWatchTogether('c1', me, linkedVideoId)
    const told: string[] = []
    const send = (action: string, payload: object = {}) => {
      if (!line.isOpen) return false
      const tell = () => {
        // Everybody but the sender hears it, each with a copy of their own, so two people never
        // share an object that one of them might change. `person` is declared further down: a
        // message sent without delay before that would throw as soon as somebody else is in the
        // channel.
        for (const other of people) if (other !== person) other.hear[action]?.(structuredClone({ ...payload }), { userId: id })
      }
      if (delay > 0) setTimeout(tell, delay)
      else tell()
      return true
    }
    // Must come before begin and ask, which may need the line and this person's details.
    watch.meet({ me, participants: [], send, tell: (text) => told.push(text), t: (text) => text })
    const { hear, ask } = hearWatchers(watch)
    const person = { watch, hear, told, actions: watchActions(watch), see: () => watch.state.read(), ask, leave: watch.begin() }
    people.push(person)
    // Comes after the push: without delay the answers arrive during this very call, and only those
    // in the list hear them.
    ask()
    return person
  }
  return { join, line }
}

beforeEach(() => void vi.useFakeTimers())
// Real timers come back, and the snapshots go, or the next test would start from what this one
// left under the same channel.
afterEach(() => {
  vi.useRealTimers()
  clearActivitySnapshot()
})

test('whoever comes takes over what runs, and changes nothing for the others', () => {
  const { join } = channel()
  const ayu = join('ayu')
  ayu.watch.playVideoForAll(video('one'))
  ayu.watch.playVideoForAll(video('two'))
  vi.advanceTimersByTime(5000)
  const before = ayu.see()

  const bima = join('bima', 'linked')
  vi.advanceTimersByTime(5000)
  // The newcomer brought a link of their own, yet neither the video, the list nor the host has
  // changed for the one who was there.
  expect(ayu.see()).toEqual(before)
  expect(bima.see()).toMatchObject({ activeVideoId: 'two', hostUserId: 'ayu', ytPlaylist: [{ id: 'one' }, { id: 'two' }] })
})

test('two who open the same link at once agree on one host', () => {
  const { join } = channel(50)
  const both = [join('bima', 'linked'), join('ayu', 'linked')]
  vi.advanceTimersByTime(3000)
  // Which of the two becomes host is left open; they only have to name the same one.
  expect(new Set(both.map((person) => person.see().hostUserId)).size).toBe(1)
})

test('on a slow line, too, whoever comes late takes over what runs', () => {
  // A question and its answer take a second each, so a newcomer knows nothing for two seconds and
  // must not start their own link as if nobody were there.
  const { join } = channel(1000)
  const zara = join('zara')
  zara.watch.playVideoForAll(video('one'))
  vi.advanceTimersByTime(5000)
  const late = [join('ayu', 'linked'), join('bima')]
  vi.advanceTimersByTime(10_000)
  for (const person of [zara, ...late]) expect(person.see()).toMatchObject({ hostUserId: 'zara', activeVideoId: 'one' })
})

test('whoever starts the first video is the host for those who waited for one', () => {
  const { join } = channel()
  const [ayu, bima] = [join('ayu'), join('bima')]
  vi.advanceTimersByTime(10_000)
  // Waiting alone makes nobody the host, not even after ten seconds.
  expect([ayu, bima].map((person) => person.see().hostUserId)).toEqual(['', ''])
  bima.watch.playVideoForAll(video('one'))
  vi.advanceTimersByTime(3000)
  expect([ayu, bima].map((person) => person.see().hostUserId)).toEqual(['bima', 'bima'])
})

test.each([
  ['nobody', 150],
  ['ayu', 150],
  ['bima', 150],
  ['cici', 150],
  ['ayu', 1000],
])('two who choose a video at once see the same in the end, when the host is %s and news take %i ms', (host, delay) => {
  const { join } = channel(delay)
  const people = ['ayu', 'bima', 'cici'].map((id) => join(id))
  const choose = (id: string, video: WatchTogetherVideo) =>
    people.find(({ watch }) => watch.world().me.id === id)?.watch.playVideoForAll(video)
  // For "nobody" no such person is found, so nothing is played and the two choices meet an empty
  // channel without a host.
  choose(host, video('before'))
  vi.advanceTimersByTime(10_000)
  choose('ayu', video('one'))
  // With 150 ms of delay, the second choice falls at 50 ms and the first is heard at 150 ms: the
  // two messages cross on the way.
  vi.advanceTimersByTime(delay - 100) // she hasn't been heard yet
  choose('bima', video('two'))
  vi.advanceTimersByTime(5000)
  // The running video and the order of the list in one text, so that a single comparison covers
  // both.
  const seen = people.map((person) => [person.see().activeVideoId, ...person.see().ytPlaylist.map(({ id }) => id)].join())
  expect(seen).toEqual(seen.map(() => seen[0]))
  // With a host, the earlier video and both choices must be listed. Without one, only agreement is
  // asked for.
  if (host !== 'nobody') expect(people[0]?.see().ytPlaylist).toHaveLength(3)
})

test('whoever changes their mind twice finds all three in the playlist', () => {
  const { join } = channel(150)
  const [ayu, bima] = [join('ayu'), join('bima')]
  ayu.watch.playVideoForAll(video('before'))
  vi.advanceTimersByTime(10_000)
  for (const id of ['one', 'two', 'three']) {
    bima.watch.playVideoForAll(video(id))
    // The third choice falls at 200 ms, while an answer to the first can't be back before 300 ms.
    // Such a late answer must not undo the newer choices.
    vi.advanceTimersByTime(100)
  }
  vi.advanceTimersByTime(5000)
  for (const person of [ayu, bima]) {
    expect(person.see().activeVideoId).toBe('three')
    expect(person.see().ytPlaylist.map(({ id }) => id)).toEqual(['before', 'one', 'two', 'three'])
  }
})

test('what two people add while the line is gone is in the playlist of both once it is back', () => {
  const { join, line } = channel(150)
  const [ayu, bima] = [join('ayu'), join('bima')]
  ayu.watch.playVideoForAll(video('before'))
  vi.advanceTimersByTime(10_000)
  line.isOpen = false
  // Both add to the same former list, so each now holds an entry that the other lacks, and neither
  // list may simply replace the other.
  for (const [person, id] of [
    [ayu, 'hers'],
    [bima, 'his'],
  ] as const)
    person.watch.share([...person.see().ytPlaylist, video(id)])
  line.isOpen = true
  // They ask one after the other, with time for the answers in between.
  for (const person of [ayu, bima]) {
    person.ask()
    vi.advanceTimersByTime(5000)
  }
  // Sorted, because only the content counts here and not whose entry comes first.
  for (const person of [ayu, bima])
    expect(
      person
        .see()
        .ytPlaylist.map(({ id }) => id)
        .sort(),
    ).toEqual(['before', 'hers', 'his'])
})

/** A player in which each video takes a second to come: until then it tells of the one before. */
class SlowPlayer {
  private time = 0
  private id: string
  /**
   * Takes just what these tests need of the player's options and reports ready after a second.
   */
  constructor(_: unknown, { videoId, events }: { videoId: string; events: { onReady(): void } }) {
    this.id = videoId
    setTimeout(() => events.onReady(), 1000)
  }
  /**
   * The clock doesn't run by itself: only seekTo and a finished load change it.
   */
  getCurrentTime = () => this.time
  getDuration = () => 600
  /**
   * In the YouTube player's interface, 1 stands for playing.
   */
  getPlayerState = () => 1
  getVideoData = () => ({ video_id: this.id })
  seekTo(time: number) {
    this.time = time
  }
  loadVideoById({ videoId, startSeconds }: { videoId: string; startSeconds: number }) {
    // The id and the time change together a second later. Until then both still belong to the
    // former video, which is the moment the test below is after.
    setTimeout(() => Object.assign(this, { id: videoId, time: startSeconds }), 1000)
  }
}

test('whoever comes while the next video loads begins where that one does, and not where the former was', async () => {
  vi.stubGlobal('YT', { Player: SlowPlayer })
  const { join } = channel()
  const ayu = join('ayu')
  ayu.watch.enter(document.createElement('div'))
  ayu.watch.playVideoForAll(video('long'))
  // The asynchronous form also lets promises settle between the timers, which the plain one
  // doesn't.
  await vi.advanceTimersByTimeAsync(5000)
  ayu.watch.seekTo(590)
  await vi.advanceTimersByTimeAsync(1000)
  // Makes sure that the long video really stands near its end, or the check further down would
  // prove nothing.
  expect(ayu.watch.playback.position()).toBeGreaterThan(580)
  ayu.watch.playVideoForAll(video('short'))
  // Comes without any time passing, so the player still reports the long video at 590 seconds.
  const bima = join('bima')
  expect(bima.see().activeVideoId).toBe('short')
  expect(bima.watch.playback.position()).toBeLessThan(1)
  vi.unstubAllGlobals()
})

test('whoever locks it before there is a video is the host', () => {
  const { join } = channel()
  const [ayu, bima] = [join('ayu'), join('bima')]
  // Editing is open at first, so this locks it, and doing so makes her the host although nothing
  // plays.
  ayu.actions.handleToggleAllowEveryone()
  vi.advanceTimersByTime(3000)
  for (const person of [ayu, bima]) expect(person.see()).toMatchObject({ hostUserId: 'ayu', allowEveryoneEdit: false })
})

test('once the host has locked it, nobody else changes the video, not even with a page of their own', () => {
  const { join } = channel()
  const ayu = join('ayu')
  ayu.watch.playVideoForAll(video('one'))
  const bima = join('bima')
  ayu.actions.handleToggleAllowEveryone()
  expect(bima.see().allowEveryoneEdit).toBe(false)

  // Here the person's own side refuses and says why.
  bima.watch.playVideoForAll(video('two'))
  expect(bima.told.at(-1)).toBe('Hanya host yang dapat mengganti video saat ini.')
  // These go through act, past the check that playVideoForAll has just made, so here it is the
  // others who must disregard them.
  bima.watch.act('YOUTUBE_CHANGE_VIDEO', { videoId: 'two' })
  bima.watch.act('YOUTUBE_TOGGLE_EDIT_PERMISSION', { allowEveryoneEdit: true })
  bima.watch.act('YOUTUBE_UPDATE_PLAYLIST', { playlist: [video('two')] })
  expect(ayu.see()).toMatchObject({ activeVideoId: 'one', allowEveryoneEdit: false, ytPlaylist: [{ id: 'one' }] })

  bima.actions.handleClaimHost()
  expect(ayu.see().hostUserId).toBe('bima')
})

test('nothing that one of them sends outlasts the next video, fills the page or ends it', () => {
  const { join } = channel()
  const [ayu, bima, cici] = [join('ayu'), join('bima'), join('cici')]
  ayu.watch.playVideoForAll(video('one'))
  vi.advanceTimersByTime(5000)
  // One rate far too large, one that stands still and one that runs backwards. After the next
  // video, the rate must lie between 0.25 and 2 for both.
  for (const rate of [1e308, 0, -1]) {
    const state = { since: 1, videoId: 'one', hostUserId: 'cici', currentTime: 1e308, rate }
    cici.watch.act('YOUTUBE_SYNC_STATE', state)
    cici.watch.act('YOUTUBE_TIME_SYNC', { currentTime: 1, rate })
    ayu.watch.playVideoForAll(video(`after ${rate}`))
    expect([ayu, bima].map(({ watch }) => watch.playback.line().rate >= 0.25 && watch.playback.line().rate <= 2)).toEqual([true, true])
  }

  // Each list strains something else: the number of entries; the size of the text, with 900 titles
  // of 2,000 characters; and single entries with a broken id, a double or one enormous title.
  const lists = [
    Array.from({ length: 5000 }, (_, place) => video(`${place}`)),
    Array.from({ length: 900 }, (_, place) => ({ ...video(`${place}`), title: 'x'.repeat(2000) })),
    [video('\ud800'), video('twice'), video('twice'), { ...video('long'), title: 'x'.repeat(5_000_000) }],
  ]
  for (const playlist of lists) {
    cici.watch.act('YOUTUBE_UPDATE_PLAYLIST', { playlist })
    // Both limits are needed: the 900 long titles keep within a thousand entries but not within a
    // million characters.
    expect(JSON.stringify(bima.see().ytPlaylist).length).toBeLessThan(1_000_000)
    expect(bima.see().ytPlaylist.length).toBeLessThanOrEqual(1000)
  }
  // What is left of the last list, as id and title joined: the broken id is gone, the double
  // stands once, and the enormous title is emptied while its video stays.
  expect(bima.see().ytPlaylist.map(({ id, title }) => id + title)).toEqual(['twicetwice', 'long'])
  // After all that, the list still takes an ordinary entry.
  bima.actions.onAddToQueue(video('next'))
  expect(ayu.see().ytPlaylist.at(-1)?.id).toBe('next')
})

test.each([
  ['what runs', 'YOUTUBE_SYNC_STATE', 'YOUTUBE_QUERY_STATE'],
  ['its list', 'YOUTUBE_UPDATE_PLAYLIST', 'YOUTUBE_UPDATE_PLAYLIST'],
])('whoever makes the host tell %s again and again takes its line from nobody', (_, answer, action) => {
  const { join } = channel()
  const [ayu, bima, cici] = [join('ayu'), join('bima'), join('cici')]
  ayu.watch.playVideoForAll(video('one'))
  vi.advanceTimersByTime(5000)
  const answers: string[] = []
  const hear = bima.hear[answer]
  // Counts what comes from the host and passes everything on, so that bima keeps following. It
  // works because the line looks the listener up anew for each message.
  bima.hear[answer] = (payload, from) => {
    if (from.userId === 'ayu') answers.push(answer)
    hear?.(payload, from)
  }
  // 150 requests, 20 ms apart, make three seconds of asking.
  for (let turn = 0; turn < 150; turn++) {
    cici.watch.act(action, { playlist: [video(`${turn}`)] })
    vi.advanceTimersByTime(20)
  }
  // Answering each request would make 150; the host has to gather them into a few.
  expect(answers.length).toBeLessThan(5)
  // Leaves time for a last answer: however few are sent, the final list must still arrive.
  vi.advanceTimersByTime(1000)
  expect(bima.see().ytPlaylist).toEqual(ayu.see().ytPlaylist)
})

test('a mark that the host sent before it heard of a pause starts nobody again; later ones bring back who has missed it', () => {
  const { join } = channel()
  const ayu = join('ayu')
  ayu.watch.playVideoForAll(video('one'))
  vi.advanceTimersByTime(5000)
  // The second one joins under ayu's id, so the host is in the channel twice.
  const [bima, phoneOfAyu] = [join('bima'), join('ayu')]
  vi.advanceTimersByTime(5000)
  // Goes straight to bima's listener as if the host had sent it; ayu's own state isn't touched.
  const mark = (isPlaying: boolean) => bima.hear.YOUTUBE_TIME_SYNC?.({ currentTime: 20, isPlaying }, { userId: 'ayu' })
  const arePlaying = () => [ayu, bima].map(({ watch }) => watch.playback.line().isPlaying)

  phoneOfAyu.watch.act('YOUTUBE_PAUSE', { currentTime: 20, senderId: 'ayu' })
  // Arrives right after the pause but still says "playing", so it must be older news and is
  // disregarded.
  mark(true)
  expect(arePlaying()).toEqual([false, false])
  vi.advanceTimersByTime(2000)
  mark(true)
  // Two seconds later the same mark is believed. Only bima hears it, so ayu stays paused.
  expect(arePlaying()).toEqual([false, true])
  mark(false)
  expect(arePlaying()).toEqual([false, false])
})

test.each([
  ['the next one of the playlist', { isNext: true }, true],
  ['one that somebody has chosen', { isNext: false }, false],
  ['one that an older page has started', {}, false],
])('an enlarged view after %s', (_, mark, isExpandedVideo) => {
  const { join } = channel()
  const [ayu, bima] = [join('ayu'), join('bima')]
  bima.watch.change({ isExpandedVideo: true })
  // Sent through act so that the mark can be set by hand; only a true isNext keeps the enlarged
  // view.
  ayu.watch.act('YOUTUBE_CHANGE_VIDEO', { videoId: 'one', ...mark })
  expect(bima.see()).toMatchObject({ activeVideoId: 'one', isExpandedVideo })
})

test('removing the running video starts the next one; the last one plays on', () => {
  const { join } = channel()
  const ayu = join('ayu')
  for (const id of ['a', 'b', 'c']) ayu.actions.onAddToQueue(video(id))
  ayu.actions.onPlayPlaylistItem(video('b'))
  const remove = (id: string) => {
    const { ytPlaylist } = ayu.see()
    // Looked up anew each time, since every removal shifts the places behind it.
    const index = ytPlaylist.findIndex((entry) => entry.id === id)
    if (ytPlaylist[index]) ayu.actions.onRemovePlaylistItem(index, ytPlaylist[index])
    return ayu.see().activeVideoId
  }
  // With b running, removing it starts c. Nothing comes after c, so its removal goes on with a
  // from the front. After a the list is empty, and a plays on.
  expect([remove('b'), remove('c'), remove('a')]).toEqual(['c', 'a', 'a'])
  expect(ayu.see().ytPlaylist).toEqual([])
})

test('a pane that makes room keeps its place; one that was closed leaves nothing', () => {
  const { join } = channel()
  const place = document.createElement('div')
  const minimise = (close: boolean) => {
    const { watch } = join('ayu', 'linked')
    const leave = watch.enter(place)
    // Cleared before leaving: leave must not write the place down again, or a closed pane would
    // come back.
    if (close) clearActivitySnapshot('c1')
    leave?.()
    return watchTogetherSnapshots.get('c1')?.videoId
  }
  clearActivitySnapshot('c1') // of the last time: it counts no more
  // The first pane only made room, so its video is still noted; the second was closed, and nothing
  // is.
  expect([minimise(false), minimise(true)]).toEqual(['linked', undefined])
})
