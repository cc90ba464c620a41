import { apiPath } from '../../http'
import {
  loadStoredAuditLog,
  loadStoredBans,
  loadStoredInvites,
  loadStoredRoles,
  saveStoredAuditLog,
  saveStoredBans,
  saveStoredInvites,
  saveStoredRoles,
} from '../../localCache'
import { loadList } from '../answers'

type PathOf = (colonyId: string) => string
type Kept<T> = { read(colonyId: string): T[]; save(colonyId: string, list: T[]): unknown }

/**
 * A list that the service has for each colony. `load` answers null when none came, which a screen must not show as empty;
 * `get` then answers the copy kept here.
 */
const colonyList = <T extends object>(pathOf: PathOf, { read, save }: Kept<T>) => {
  const load = async (colonyId: string): Promise<T[] | null> => {
    const list = await loadList<T>(pathOf(colonyId))
    if (list) save(colonyId, list)
    return list
  }
  return {
    load,
    get: async (colonyId: string): Promise<T[]> => (await load(colonyId)) ?? read(colonyId),
    stored: read,
    change: (colonyId: string, change: (list: T[]) => T[]) => save(colonyId, change(read(colonyId))),
  }
}

export const roles = colonyList((id) => apiPath`/v1/colony/colonies/${id}/roles`, { read: loadStoredRoles, save: saveStoredRoles })
export const invites = colonyList((id) => apiPath`/v1/colony/colonies/${id}/invites`, { read: loadStoredInvites, save: saveStoredInvites })
export const bans = colonyList((id) => apiPath`/v1/colony/colonies/${id}/bans`, { read: loadStoredBans, save: saveStoredBans })
export const auditTrail = colonyList((id) => apiPath`/v1/colony/colonies/${id}/audit-log`, {
  read: loadStoredAuditLog,
  save: saveStoredAuditLog,
})
