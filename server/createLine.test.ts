// @vitest-environment node
import { expect, test } from 'vitest'
import { startColony, startTestService } from './testService'

/**
 * One service runs for all tests here; each test brings its own people and colony, so what one
 * person has used up doesn't slow the next test.
 */
const service = await startTestService()
const mediaState = { hasVideo: false, hasAudio: false, isScreenSharing: false }

/** Somebody who hears what happens in the call of a channel, and another person with several pages. */
async function startTalk(...names: [string, string, string]) {
  const people = await service.people(...names)
  const { channelId } = await startColony(...people)
  // Each call opens another page: open(1) twice gives two sockets of the same person.
  const open = async (at: 0 | 1 | 2) => {
    const { socket, heard } = await people[at].listen()
    return {
      socket,
      join: () => socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId, mediaState }),
      say: (...payloads: unknown[]) => {
        for (const payload of payloads) socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'MOVE', payload })
      },
      // Filters anew at each call, so a poll sees what has come in since.
      named: (event: string) => heard.flatMap(([name, payload]) => (name === event ? [payload as Record<string, unknown>] : [])),
    }
  }
  return { channelId, open }
}

const upTo = (count: number) => Array.from({ length: count }, (_, at) => at)

test('what one person says over all their pages is heard in one line, and nobody else waits for it', async () => {
  const { open } = await startTalk('Ani Dengar', 'Budi Cepat', 'Cici Tenang')
  const [ani, budi, again, cici] = [await open(0), await open(1), await open(1), await open(2)]
  await ani.join()
  // Parts what Ani heard by the sending socket, since Budi's two pages share one account.
  const heard = (from: typeof budi) =>
    ani.named('COMMUNITY_CALL_ACTIVITY_EVENT').flatMap(({ fromSocketId, payload }) => (fromSocketId === from.socket.id ? [payload] : []))

  const begun = performance.now()
  for (const page of [budi, again]) page.say(...upTo(80))
  for (const page of [budi, again]) await expect.poll(() => heard(page), { timeout: 10_000 }).toEqual(upTo(80))
  // Together the pages say 160 things. Had each page a hundred of its own, both eighties would
  // pass at once and this would fail.
  expect(performance.now() - begun).toBeGreaterThan(1150) // a hundred at once, sixty at fifty a second

  await budi.join()
  // At fifty a second these take well over a minute, while a poll gives up after one second by
  // default: Cici can only be heard in time if her words don't queue behind Budi's.
  budi.say(...upTo(5000))
  cici.say('Halo')
  await expect.poll(() => heard(cici)).toEqual(['Halo'])
  // What must happen when a page closes doesn't wait; what it had still to say is over.
  budi.socket.disconnect()
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_LEFT')).toHaveLength(1)
  again.say('Di sini lagi')
  await expect.poll(() => heard(again)).toContain('Di sini lagi')
  expect(heard(budi).length).toBeLessThan(1000)
})

test('somebody who joins again and again is heard less often, and a call that many enter at once makes its signals', async () => {
  const { channelId, open } = await startTalk('Ani Ramai', 'Budi Bolak', 'Cici Balik')
  const [ani, budi] = [await open(0), await open(1)]
  await ani.join()
  const begun = performance.now()
  // Nothing is awaited between the rounds, so all 28 events wait in line together. As plain words
  // they would fit into the first hundred; the second they must take shows that they are held back
  // more.
  for (const _ of upTo(14)) {
    budi.socket.emit('COMMUNITY_CALL_JOIN', { channelId, mediaState }, () => {})
    budi.socket.emit('COMMUNITY_CALL_LEAVE', { channelId })
  }
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_LEFT'), { timeout: 10_000 }).toHaveLength(14)
  expect(performance.now() - begun).toBeGreaterThan(1000)

  const targetSocketId = ani.socket.id ?? ''
  await budi.join()
  // At the pace of plain words a thousand would need (1000 - 100) / 50 = 18 seconds, more than the
  // ten allowed below.
  for (const signal of upTo(1000)) budi.socket.emit('COMMUNITY_CALL_SIGNAL', { channelId, targetSocketId, signal })
  await expect.poll(() => ani.named('COMMUNITY_CALL_SIGNAL'), { timeout: 10_000 }).toHaveLength(1000)
})

test('nobody is cut off for being quick, only who fills the memory', async () => {
  const { open } = await startTalk('Ani Sabar', 'Budi Penuh', 'Cici Sabar')
  const [ani, budi] = [await open(0), await open(1)]
  await ani.join()
  budi.say(...upTo(5000))
  // More than 120 means the line has moved on past its first hundred while thousands still wait,
  // and the page is still connected.
  await expect.poll(() => ani.named('COMMUNITY_CALL_ACTIVITY_EVENT').length).toBeGreaterThan(120)
  expect(budi.socket.connected).toBe(true)
  // Six times nine million characters join the line: size, not number, is what ends the
  // connection.
  budi.say(...Array(6).fill('x'.repeat(9_000_000)))
  await expect.poll(() => budi.socket.connected).toBe(false)
})

test('a page that takes nothing of what it is sent is cut off before that fills the memory', async () => {
  const { open } = await startTalk('Ani Membaca', 'Budi Bercerita', 'Cici Membeku')
  const [ani, budi, cici] = [await open(0), await open(1), await open(2)]
  await ani.join()
  await cici.join()
  const { ws } = cici.socket.io.engine.transport as unknown as { ws: { pause(): void; terminate(): void } }
  // The connection stays open but is no longer read, so what the service sends to Cici piles up on
  // its side.
  ws.pause()
  // Waiting until Ani has each piece keeps Budi's own line short; otherwise he might be the one
  // cut off, as in the test before.
  for (const count of upTo(8)) {
    budi.say('x'.repeat(9_000_000))
    await expect.poll(() => ani.named('COMMUNITY_CALL_ACTIVITY_EVENT').length, { timeout: 10_000 }).toBe(count + 1)
  }
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_LEFT')).toMatchObject([{ socketId: cici.socket.id }])
  expect([ani.socket.connected, budi.socket.connected]).toEqual([true, true])
  // Comes last: the paused client hasn't noticed its end, and the check above still needs its
  // socket id.
  ws.terminate()
})
