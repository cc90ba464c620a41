import { setTimeout as sleep } from 'node:timers/promises'
import type { LiveSocket } from './live'

type Connection = LiveSocket['conn']
type Said = { from: Connection; packet: string | Buffer }
export type Line = ReturnType<typeof createLine>

const turn = 20 // milliseconds
const turnsAhead = 100
const mostWaiting = 50_000_000 // bytes
const sizeOf = ({ packet }: Said): number => packet.length + 100 // millions of empty ones would fill the memory, too

/** Cut out of a request, it would keep the whole request in memory for as long as it waits. */
const copyOf = (packet: string | Buffer): string | Buffer => (typeof packet === 'string' ? Buffer.from(packet).toString() : packet)

/** In turns. A page in a call has to send many signals; a join makes all the others there connect anew. */
const prices = new Map([
  ['COMMUNITY_CALL_SIGNAL', 0.1],
  ['COMMUNITY_CALL_JOIN', 10],
])
const highest = 10

function priceOf(packet: string | Buffer): number {
  const [, event] = (typeof packet === 'string' && /^2\d*\["(\w+)"/.exec(packet)) || []
  return event ? (prices.get(event) ?? 1) : highest // it may be a join that is written in another way
}

/**
 * What one person says over all their connections: a hundred events are heard at once, then fifty a second. The rest waits here,
 * unread, in its order, and holds up nobody else.
 */
export function createLine() {
  const waiting = new Set<Said>()
  let size = 0
  const unread = new Map<Connection, number>()
  let unreadSize = 0
  let isHearing = false
  let spentUntil = 0 // the next event waits while this lies more than a hundred turns ahead

  function drop(said: Said): boolean {
    const wasWaiting = waiting.delete(said)
    if (wasWaiting) size -= sizeOf(said)
    return wasWaiting
  }

  async function hear(): Promise<void> {
    isHearing = true
    for (const said of waiting) {
      spentUntil = Math.max(spentUntil, performance.now()) + priceOf(said.packet) * turn
      const pause = spentUntil - performance.now() - turnsAhead * turn
      if (pause > 0) await sleep(pause, undefined, { ref: false })
      if (!drop(said)) continue // its connection has closed meanwhile
      const begun = performance.now()
      said.from.emit('data', said.packet)
      spentUntil += 5 * (performance.now() - begun) // passing it on takes longer than hearing it; half of the time is left to others
    }
    isHearing = false
  }

  return {
    add(from: Connection, packet: string | Buffer): void {
      const said = { from, packet: isHearing ? copyOf(packet) : packet }
      waiting.add(said)
      size += sizeOf(said)
      if (size > mostWaiting) for (const { from } of waiting) from.close(true)
      if (!isHearing) void hear()
    },

    /** So many bytes lie here until this page takes them. One that never reads would fill the memory. */
    noteUnread(by: Connection, bytes: number): void {
      unreadSize += bytes - (unread.get(by) ?? 0)
      unread.set(by, bytes)
      if (unreadSize > mostWaiting) for (const [connection, left] of unread) if (left > 0) connection.close(true)
    },

    /** What a closed page had still to say would hold up the next one of the same person. */
    passOver(closed: Connection): void {
      unreadSize -= unread.get(closed) ?? 0
      unread.delete(closed)
      for (const said of waiting) if (said.from === closed) drop(said)
    },
  }
}
