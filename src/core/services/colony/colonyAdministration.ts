import { apiPath } from '../../http'
import { loadStoredRoles, saveStoredRoles } from '../../localCache'
import type { AuditLogEntry, Ban, Invite, Role } from '../../records'
import { hasId } from '../../shapes'
import { ask, create, loadList, type Refused, refused, write } from '../answers'

type RoleFields = Pick<Role, 'name' | 'color' | 'permissions'>
type BanFields = Pick<Ban, 'userId' | 'userName'> & Partial<Pick<Ban, 'userEmail' | 'reason'>>

async function updateRole(colonyId: string, roleId: string, changes: Partial<RoleFields>): Promise<Role | Refused> {
  const { refusal, answer } = await write('PUT', apiPath`/v1/colony/colonies/${colonyId}/roles/${roleId}`, changes)
  return refusal ?? (hasId<Role>(answer) ? answer : refused())
}

async function loadRoles(colonyId: string): Promise<Role[] | null> {
  const roles = await loadList<Role>(apiPath`/v1/colony/colonies/${colonyId}/roles`)
  if (roles) saveStoredRoles(colonyId, roles)
  return roles
}

const remove = (path: string) => ask('DELETE', path)

/** How people run a colony. All of it happens with the service or not at all: nothing sends it later. Lists are null when none came. */
export const colonyAdministration = {
  loadAuditLog: (colonyId: string) => loadList<AuditLogEntry>(apiPath`/v1/colony/colonies/${colonyId}/audit-log`),

  /** `role` is a built-in standing or the name of a role of the colony's own. */
  updateMemberRole: (colonyId: string, userId: string, role: string) =>
    ask('PUT', apiPath`/v1/colony/colonies/${colonyId}/members/${userId}/role`, { role }),
  kickMember: (colonyId: string, userId: string) => remove(apiPath`/v1/colony/colonies/${colonyId}/members/${userId}`),

  loadRoles,
  /** Without an answer as they last were: what somebody may do depends on them. */
  getRoles: async (colonyId: string): Promise<Role[]> => (await loadRoles(colonyId)) ?? loadStoredRoles(colonyId),
  createRole: (colonyId: string, role: RoleFields) => create<Role>(apiPath`/v1/colony/colonies/${colonyId}/roles`, role),
  updateRole,
  deleteRole: (colonyId: string, roleId: string) => remove(apiPath`/v1/colony/colonies/${colonyId}/roles/${roleId}`),

  loadInvites: (colonyId: string) => loadList<Invite>(apiPath`/v1/colony/colonies/${colonyId}/invites`),
  createInvite(colonyId: string, limits: Pick<Invite, 'maxUses' | 'expiresAt'>) {
    const minutes = limits.expiresAt && Math.round((Date.parse(limits.expiresAt) - Date.now()) / 60_000)
    return create<Invite>(apiPath`/v1/colony/colonies/${colonyId}/invites`, limits, { ...limits, expiresAt: minutes })
  },
  revokeInvite: (colonyId: string, inviteId: string) => remove(apiPath`/v1/colony/colonies/${colonyId}/invites/${inviteId}`),

  loadBans: (colonyId: string) => loadList<Ban>(apiPath`/v1/colony/colonies/${colonyId}/bans`),
  banUser: (colonyId: string, ban: BanFields) => create<Ban>(apiPath`/v1/colony/colonies/${colonyId}/bans`, ban),
  unbanUser: (colonyId: string, userId: string) => remove(apiPath`/v1/colony/colonies/${colonyId}/bans/${userId}`),
}
