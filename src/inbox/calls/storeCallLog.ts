import type { CallLogEntry } from '@/core/records'
import { callLogsApi } from '@/core/services/callLogsApi'
import { hasId } from '@/core/shapes'
import { announce } from '@/core/windowEvents'

export type NewCallLog = Partial<Omit<CallLogEntry, 'id' | 'timestamp'>>

/** Every list of calls on the page shows it. The service may know better who had called whom; what it did not store is not shown. */
export async function storeCallLog(entry: NewCallLog): Promise<void> {
  const answer = await callLogsApi.createCallLog(entry)
  if (!hasId<Partial<CallLogEntry> & { id: string }>(answer)) return
  announce('quorvane_call_logged', {
    type: 'outgoing',
    isVideo: false,
    peerId: 'unknown',
    peerName: 'User',
    peerAvatar: null,
    timestamp: new Date().toISOString(),
    ...entry,
    ...answer,
  })
}
