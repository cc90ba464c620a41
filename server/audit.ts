/*
 * Builds the log entry for one change in a colony, stores it, then pushes the same object to those
 * whom `rights` names as the colony's admins; its dependencies are bound once, ahead of the calls.
 */
import type { AuditLogEntry } from '@/core/records'
import { newId } from './ids'
import type { Live } from './live'
import { fullName, type People } from './people'
import type { Rights } from './rights'
import type { Account } from './store/rows'
import type { Store } from './store/Store'

export type Audit = ReturnType<typeof createAudit>

/** Keeps who changed what in a colony, and tells its admins. Secrets never belong into `details`. */
export const createAudit =
  (store: Store, people: People, rights: Rights, live: Live) =>
  (colonyId: string, actor: Account, action: string, targetName: string, details: object | null = null): void => {
    const entry: AuditLogEntry = {
      id: newId('audit'),
      colonyId,
      hubId: colonyId,
      action,
      actorId: actor.id,
      actorName: fullName(actor),
      actorAvatar: people.avatar(actor),
      targetName,
      details,
      createdAt: new Date().toISOString(),
    }
    // Stored before it is sent: if storing throws, no admin hears of an entry that the log doesn't
    // hold.
    store.auditLog.add(entry)
    live.send(rights.adminsOf(colonyId), 'COMMUNITY_AUDIT_LOG_ENTRY', entry)
  }
