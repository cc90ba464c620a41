import { apiPath } from '../../http'
import { makeId, randomCharacters } from '../../ids'
import type { Ban, Invite, Role } from '../../records'
import { given, hasId } from '../../shapes'
import { type Refused, write } from '../answers'
import { auditTrail, bans, invites, roles } from './colonyLists'
import { recordAudit } from './recordAudit'

type RoleInput = Partial<Pick<Role, 'name' | 'color' | 'permissions' | 'position'>>
type InviteOptions = Partial<Pick<Invite, 'maxUses' | 'expiresAt'>>
type BanInput = Pick<Ban, 'userId' | 'userName'> & Partial<Pick<Ban, 'userEmail' | 'reason'>>
type Done<T> = Promise<({ success: true } & T) | Refused>

const newRole = { name: 'Role', color: '#6366f1', permissions: ['SEND_MESSAGES'], position: 0 }

const withoutId = <T extends { id: string }>(list: T[], id: string): T[] => list.filter((entry) => entry.id !== id)

/** The service's record laid over the stored one. */
function takeRole(colonyId: string, role: Role): Role {
  roles.change(colonyId, (stored) => stored.map((old) => (old.id === role.id ? { ...old, ...role } : old)))
  return role
}

function changeRoleHere(colonyId: string, id: string, { name, color, permissions, position }: RoleInput): Role {
  const old = roles.stored(colonyId).find((role) => role.id === id)
  const role = { ...(old ?? { id, colonyId, ...newRole }), ...given({ name, color, permissions, position }) }
  roles.change(colonyId, (stored) => (old ? stored.map((entry) => (entry.id === id ? role : entry)) : [...stored, role]))
  return role
}

export const colonyAdministration = {
  recordAudit,

  loadAuditLog: auditTrail.load,
  getAuditLog: auditTrail.get,

  // ---------- Members ----------

  async updateMemberRole(colonyId: string, userId: string, role: string): Done<{ userId: string; role: string }> {
    const { refusal } = await write('PUT', apiPath`/v1/colony/colonies/${colonyId}/members/${userId}/role`, { role })
    if (refusal) return refusal
    recordAudit(colonyId, 'MEMBER_ROLE_CHANGE', 'Admin', userId, { newRole: role })
    return { success: true, userId, role }
  },

  async kickMember(colonyId: string, userId: string): Done<{ userId: string }> {
    const { refusal } = await write('DELETE', apiPath`/v1/colony/colonies/${colonyId}/members/${userId}`)
    if (refusal) return refusal
    recordAudit(colonyId, 'MEMBER_KICK', 'Admin', userId)
    return { success: true, userId }
  },

  // ---------- Roles ----------

  loadRoles: roles.load,
  getRoles: roles.get,

  async createRole(colonyId: string, { name, color, permissions }: RoleInput & { name: string }): Promise<Role | Refused> {
    const made = {
      id: makeId('role', 4),
      colonyId,
      name,
      color: color || newRole.color,
      permissions: permissions ?? newRole.permissions,
    }
    const { refusal, answer } = await write('POST', apiPath`/v1/colony/colonies/${colonyId}/roles`, made)
    if (refusal) return refusal
    const role = hasId<Role>(answer) ? answer : { ...made, position: newRole.position }
    roles.change(colonyId, (stored) => [...withoutId(stored, role.id), role])
    recordAudit(colonyId, 'ROLE_CREATED', 'Admin', role.name, { color: role.color })
    return role
  },

  async updateRole(colonyId: string, roleId: string, changes: RoleInput): Promise<Role | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/colony/colonies/${colonyId}/roles/${roleId}`, changes)
    if (refusal) return refusal
    const role = hasId<Role>(answer) ? takeRole(colonyId, answer) : changeRoleHere(colonyId, roleId, changes)
    recordAudit(colonyId, 'ROLE_UPDATED', 'Admin', role.name, { color: role.color })
    return role
  },

  async deleteRole(colonyId: string, roleId: string): Done<{ id: string }> {
    const { refusal } = await write('DELETE', apiPath`/v1/colony/colonies/${colonyId}/roles/${roleId}`)
    if (refusal) return refusal
    roles.change(colonyId, (stored) => withoutId(stored, roleId))
    recordAudit(colonyId, 'ROLE_DELETED', 'Admin', roleId)
    return { success: true, id: roleId }
  },

  // ---------- Invites ----------

  loadInvites: invites.load,
  getInvites: invites.get,

  async createInvite(colonyId: string, { maxUses, expiresAt }: InviteOptions = {}): Promise<Invite | Refused> {
    const made: Invite = {
      id: makeId('inv', 4),
      colonyId,
      code: randomCharacters(6).toUpperCase(),
      inviterName: 'Admin',
      uses: 0,
      maxUses: maxUses ?? 0,
      expiresAt: expiresAt ?? null,
      createdAt: new Date().toISOString(),
    }
    const { refusal, answer } = await write('POST', apiPath`/v1/colony/colonies/${colonyId}/invites`, made)
    if (refusal) return refusal
    const invite = hasId<Invite>(answer) ? answer : made
    invites.change(colonyId, (stored) => [invite, ...withoutId(stored, invite.id)])
    recordAudit(colonyId, 'INVITE_CREATE', 'Admin', invite.code)
    return invite
  },

  async revokeInvite(colonyId: string, idOrCode: string): Done<{ id: string }> {
    const { refusal } = await write('DELETE', apiPath`/v1/colony/colonies/${colonyId}/invites/${idOrCode}`)
    if (refusal) return refusal
    invites.change(colonyId, (stored) => stored.filter(({ id, code }) => id !== idOrCode && code !== idOrCode))
    recordAudit(colonyId, 'INVITE_REVOKE', 'Admin', idOrCode)
    return { success: true, id: idOrCode }
  },

  // ---------- Bans ----------

  loadBans: bans.load,
  getBans: bans.get,

  async banUser(colonyId: string, { userId, userName, userEmail, reason }: BanInput): Promise<Ban | Refused> {
    const made: Ban = {
      id: makeId('ban', 4),
      colonyId,
      userId,
      userName,
      userEmail: userEmail ?? '',
      reason: reason || 'Melanggar aturan komunitas',
      bannedByName: 'Admin',
      createdAt: new Date().toISOString(),
    }
    const { refusal, answer } = await write('POST', apiPath`/v1/colony/colonies/${colonyId}/bans`, made)
    if (refusal) return refusal
    const ban = hasId<Ban>(answer) ? answer : made
    bans.change(colonyId, (stored) => [ban, ...stored.filter((old) => old.userId !== userId)])
    recordAudit(colonyId, 'MEMBER_BAN', 'Admin', userName, { reason })
    return ban
  },

  async unbanUser(colonyId: string, userId: string): Done<{ userId: string }> {
    const { refusal } = await write('DELETE', apiPath`/v1/colony/colonies/${colonyId}/bans/${userId}`)
    if (refusal) return refusal
    bans.change(colonyId, (stored) => stored.filter((ban) => ban.userId !== userId && ban.id !== userId))
    recordAudit(colonyId, 'MEMBER_UNBAN', 'Admin', userId)
    return { success: true, userId }
  },
}
