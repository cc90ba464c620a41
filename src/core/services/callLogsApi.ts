import { apiPath } from '../http'
import type { CallLogEntry } from '../records'
import { ask, loadList } from './answers'

type CallLogOptions = { page?: number; limit?: number; date?: string }

export const callLogsPath = '/v1/community/calls/logs'

export const callLogsApi = {
  /** Null when no list came: the calls on screen stay. */
  loadCallLogs: (options?: CallLogOptions) => loadList<CallLogEntry>(callLogsPath, options, ['peerName', 'timestamp']),

  deleteCallLog: (id: string) => ask('DELETE', apiPath`/v1/community/calls/logs/${id}`),
}
