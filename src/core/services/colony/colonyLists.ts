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

type Load<T> = (colonyId: string) => T[]
type Save<T> = (colonyId: string, list: T[]) => unknown

/** A list that this device keeps for each colony. */
const colonyList = <T extends object>(load: Load<T>, save: Save<T>, options: { mayBeEmpty?: true } = {}) => ({
  stored: load,
  change: (colonyId: string, change: (list: T[]) => T[]) => save(colonyId, change(load(colonyId))),

  /** The service's list, which replaces the one kept here; without one that counts, the one kept here. */
  async refresh(colonyId: string, path: string): Promise<T[]> {
    const list = await loadList<T>(path)
    if (!list || (list.length === 0 && !options.mayBeEmpty)) return load(colonyId)
    save(colonyId, list)
    return list
  },
})

export const roles = colonyList(loadStoredRoles, saveStoredRoles)
export const invites = colonyList(loadStoredInvites, saveStoredInvites)
export const bans = colonyList(loadStoredBans, saveStoredBans, { mayBeEmpty: true })
export const auditTrail = colonyList(loadStoredAuditLog, saveStoredAuditLog)
