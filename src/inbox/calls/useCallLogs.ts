/*
 * Keeps a list of calls current: it is loaded from the service, takes in calls announced on this
 * page, and is loaded again after a direct call.
 */
import { useEffect, useEffectEvent } from 'react'
import type { CallLogEntry } from '@/core/records'
import { callLogsApi } from '@/core/services/callLogsApi'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { listen } from '@/core/windowEvents'
import { useServiceList } from '@/ui/lists/useServiceList'

/** This person's calls, the latest first. One that they have missed comes when it is over. */
export function useCallLogs(occasion: string) {
  const { list: calls, setList: setCalls, arrival, refetch } = useServiceList(occasion, () => callLogsApi.loadCallLogs())
  // Dropping the entry with the same id first keeps a call that is announced twice from standing
  // there twice.
  const onLogged = useEffectEvent((call: CallLogEntry) => setCalls((latest) => [call, ...latest.filter(({ id }) => id !== call.id)]))
  useEffect(() => listen('quorvane_call_logged', (call) => onLogged(call)), [])
  useSocketEvent(useSocket(), 'COMMUNITY_CALL_STATE', ({ channelId, active }) => {
    if (!active && channelId.startsWith('dm-')) refetch()
  })
  return { calls, arrival, refetch }
}
