import { isFinal, request } from '@/core/http'
import { makeId } from '@/core/ids'
import { type Shelf, send, sendWaiting } from '@/core/outbox/outbox'
import { unsentRecords } from '@/core/outbox/unsentRecords'
import type { CallLogEntry, Unsent } from '@/core/records'
import { callLogsPath } from '@/core/services/callLogsApi'
import { announce, listen } from '@/core/windowEvents'

export type NewCallLog = Partial<Omit<CallLogEntry, 'id' | 'timestamp'>>

/** Calls that ended while the service was away. What it refuses is not shown. */
const callLogShelf: Shelf<CallLogEntry & Unsent> = {
  name: 'call_logs',
  ...unsentRecords('quorvane_unsent_call_logs'),
  post: async ({ delivery, authorId, refusal, id: clientId, timestamp, ...entry }) => {
    const answer = await request('POST', callLogsPath, { ...entry, clientId }, { mayRepeat: true })
    return isFinal(answer.status) ? { ...answer, status: 410 } : answer
  },
  /** Every list of calls on the page shows it. The service may know better who had called whom. */
  tell: ({ was, now }) => {
    if (!was || !now || now.delivery) return
    const { delivery, authorId, ...call } = was
    announce('quorvane_call_logged', { ...call, ...now })
  },
}

export async function storeCallLog(entry: NewCallLog): Promise<void> {
  await send(callLogShelf, {
    id: makeId('log'),
    type: 'outgoing',
    isVideo: false,
    peerId: 'unknown',
    peerName: 'User',
    peerAvatar: null,
    timestamp: new Date().toISOString(),
    ...entry,
  })
}

if (typeof window !== 'undefined') {
  listen('quorvane_outbox_sends', () => void sendWaiting(callLogShelf))
  void sendWaiting(callLogShelf) // this part may come after the connection
}
