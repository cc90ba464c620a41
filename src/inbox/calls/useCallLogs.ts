import type { CallLogEntry } from '@/core/records'
import { callLogsApi } from '@/core/services/callLogsApi'
import { hasId } from '@/core/shapes'
import { useServiceList } from '@/ui/lists/useServiceList'

type NewCallLog = Partial<Omit<CallLogEntry, 'id' | 'timestamp'>>

/** This person's calls, the latest first. */
export function useCallLogs(occasion: string) {
  const { list: calls, setList: setCalls, arrival, refetch } = useServiceList(occasion, () => callLogsApi.loadCallLogs())

  /** The service may know better who had called whom. A call that it did not store is not shown. */
  const handleCreateCallLog = async (entry: NewCallLog): Promise<CallLogEntry | null> => {
    const answer = await callLogsApi.createCallLog(entry)
    if (!hasId<Partial<CallLogEntry> & { id: string }>(answer)) return null
    const kept: CallLogEntry = {
      type: 'outgoing',
      isVideo: false,
      peerId: 'unknown',
      peerName: 'User',
      peerAvatar: null,
      timestamp: new Date().toISOString(),
      ...entry,
      ...answer,
    }
    setCalls((latest) => [kept, ...latest.filter(({ id }) => id !== kept.id)])
    return kept
  }

  return { calls, arrival, refetch, handleCreateCallLog }
}
