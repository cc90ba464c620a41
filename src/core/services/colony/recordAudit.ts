import { makeId } from '../../ids'
import { loadStoredAuditLog, saveStoredAuditLog } from '../../localCache'
import type { AuditLogEntry } from '../../records'

const longestTrail = 100

/** Pictures and sounds that haven't become files yet would fill the storage, once for each entry. */
const withoutFiles = (details: object): object =>
  JSON.parse(JSON.stringify(details, (_key, value) => (typeof value === 'string' && value.startsWith('data:') ? '' : value)))

/** Notes on this device what was done in a colony, newest first. The service keeps a trail of its own. */
export function recordAudit(colonyId: string, action: string, actorName: string, targetName = '', details?: object): void {
  const entry: AuditLogEntry = {
    id: makeId('audit', 4),
    colonyId,
    hubId: colonyId,
    action,
    actorName: actorName || 'Admin',
    actorAvatar: null,
    targetName,
    details: details ? withoutFiles(details) : null,
    createdAt: new Date().toISOString(),
  }
  saveStoredAuditLog(colonyId, [entry, ...loadStoredAuditLog(colonyId)].slice(0, longestTrail))
}
