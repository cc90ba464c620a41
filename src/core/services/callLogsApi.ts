import { apiPath } from '../http'
import type { CallLogEntry } from '../records'
import { loadList, send } from './answers'

type CallLogOptions = { page?: number; limit?: number; date?: string }

const logsPath = '/v1/community/calls/logs'

export const callLogsApi = {
  /** Null when no list came: the calls on screen stay. */
  loadCallLogs: (options?: CallLogOptions) => loadList<CallLogEntry>(logsPath, options, ['peerName', 'timestamp']),

  createCallLog: (entry: Partial<Omit<CallLogEntry, 'id' | 'timestamp'>>) => send<CallLogEntry>('POST', logsPath, entry),

  deleteCallLog: (id: string) => send('DELETE', apiPath`/v1/community/calls/logs/${id}`),
}
