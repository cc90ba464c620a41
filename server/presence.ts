import { setImmediate as nextTurn } from 'node:timers/promises'
import type { Member } from '@/core/records'
import { alone } from './alone'
import type { Friends } from './friends'
import type { Live, Sockets } from './live'
import type { Account } from './store/rows'
import type { Store } from './store/Store'

type Status = Member['status']
export type Presence = ReturnType<typeof createPresence>

const longestReload = 5000
const longestReturn = 15_000 // after a restart: each page comes back at its next try

/** Who is here, and as what. Friends hear of whoever comes, goes or chooses another presence. */
export function createPresence(store: Store, sockets: Sockets, friends: Friends, live: Live) {
  /** Whoever has closed a page just now may be back in a moment, and whoever is back may have another presence to choose. */
  const awaited = new Map<string, NodeJS.Timeout>()
  const lastTold = (userId: string): Status => store.presences.get(userId)?.status ?? 'offline'

  /** Whoever is awaited is seen as before. */
  function statusOf({ id, state, isResident }: Account, isSettled = !awaited.has(id)): Status {
    const isHere = isResident || sockets.sockets.adapter.rooms.has(id) || awaited.has(id)
    if (state || !isHere) return 'offline'
    return isSettled ? (store.profiles.get(id)?.customStatus ?? 'online') : lastTold(id)
  }

  /** Compares with what friends were told last: so nothing is heard of somebody who doesn't want to be seen. */
  function tell(userId: string): void {
    const account = store.accounts.get(userId)
    const status = account ? statusOf(account, true) : 'offline'
    if (status === lastTold(userId)) return
    if (status === 'offline') store.presences.remove({ id: userId })
    else store.presences.put({ id: userId, status })
    const apart = new Set([...friends.blockedBy(userId), ...friends.blockersOf(userId)])
    const others = friends.friendsOf(userId).filter((id) => !apart.has(id))
    live.send(others, 'COMMUNITY_FRIEND_PRESENCE', { userId, status })
  }

  let isOver = false
  let latest = Promise.resolve()
  /** Thousands may come or go at once: others are answered between each two of them. */
  function tellInTurn(userId: string): void {
    latest = latest
      .then(() => nextTurn())
      .then(() => {
        if (!isOver && !awaited.has(userId)) alone(tell)(userId)
      })
  }

  function awaitReturn(userId: string, patience: number): void {
    const giveUp = () => {
      awaited.delete(userId)
      tellInTurn(userId)
    }
    clearTimeout(awaited.get(userId))
    awaited.set(userId, setTimeout(giveUp, patience).unref())
  }

  for (const { id } of store.presences.find()) awaitReturn(id, longestReturn)
  sockets.on('connection', (socket) => {
    const { userId } = socket.data
    const { presence } = socket.handshake.auth // chosen while the line was away: it follows in a moment, or is here already
    if (presence && presence !== store.profiles.get(userId)?.customStatus) awaitReturn(userId, longestReturn)
    else if (!awaited.has(userId)) tellInTurn(userId)
    socket.on('disconnect', () => {
      if (!sockets.sockets.adapter.rooms.has(userId)) awaitReturn(userId, longestReload)
    })
  })

  return {
    statusOf,
    tell,
    /** The store closes: who is gone by then turns out after the next start. */
    stop(): void {
      isOver = true
    },
  }
}
