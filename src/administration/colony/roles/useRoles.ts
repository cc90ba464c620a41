import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { changedIn } from '@/core/rebase'
import type { Colony, Role } from '@/core/records'
import { startingPermissions } from '@/core/rights'
import { type Refused, refused, unanswered } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { saveOverLatest } from '@/core/services/saveOverLatest'
import { useRequest } from '@/ui/forms/useRequest'
import { useServiceList } from '@/ui/lists/useServiceList'
import { defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { isSameList } from '../../permissions/permissionState'
import { useTranslation } from '../texts'
import { everyoneId, fieldsOf, freeName, newRole, type RoleFields } from './roleFields'

/** By the role's id: what was changed in one role waits while another is open. */
const rolesDraft = defineDraft<Record<string, RoleFields>>('roles')

/** The colony's roles with `@everyone`, and what is being changed of them. */
export function useRoles({ activeColony: colony, drafts, onUpdateMembers, onUpdateColony }: SectionProps) {
  const { t } = useTranslation()
  const { list, setList, arrival, refetch } = useServiceList(colony.id, () => coloniesApi.loadRoles(colony.id))
  const creating = useRequest()
  const saving = useRequest()
  const [lastId, setLastId] = useState('') // of the role that was saved or deleted last

  // A colony that has no default permissions of its own counts as having the starting ones.
  const everyoneOf = ({ defaultPermissions: permissions = startingPermissions }: Pick<Colony, 'defaultPermissions'>) =>
    fieldsOf({ name: '@everyone', color: '', permissions })
  const rolesIn = (roles: Role[]) => Object.fromEntries(roles.map((role) => [role.id, fieldsOf(role)]))
  const stored: Record<string, RoleFields> = { [everyoneId]: everyoneOf(colony), ...rolesIn(list) }
  const { values, change, forget, over, settle } = useDraft<Record<string, RoleFields>>(drafts, rolesDraft, stored, arrival === 'here')

  const take = (role: Role) => setList((latest) => latest.map((one) => (one.id === role.id ? role : one)))
  /** What was changed here, done to what the service has now: others may have saved since. */
  const saveEveryone = () =>
    onUpdateColony(colony.id, (latest) => ({ defaultPermissions: over({ [everyoneId]: everyoneOf(latest) })[everyoneId]?.permissions }))
  const saveRole = (id: string): Promise<Role | Refused> =>
    saveOverLatest(async () => {
      const roles = await coloniesApi.loadRoles(colony.id)
      if (!roles) return unanswered
      // Loaded afresh for each attempt, so the user's changes are laid over what others saved
      // meanwhile, and only fields that differ from it are sent.
      const latest = rolesIn(roles)
      const fields = over(latest)[id]
      // Someone else may have deleted the role while it was being edited here.
      if (!fields || !latest[id]) return refused('Peran ini sudah tidak ada.')
      return coloniesApi.updateRole(colony.id, id, changedIn(latest[id], { ...fields, name: fields.name.trim() }))
    })
  /** Members hold a role by its name. */
  const rename = (roleId: string, name: string) =>
    onUpdateMembers((latest) => latest.map((member) => (member.roleId === roleId ? { ...member, role: name } : member)))

  return {
    roles: list,
    arrival,
    refetch,
    fieldsOf: (id: string): RoleFields | undefined => values[id],
    // Compares objects, not their contents: it is false only when `values` holds the very object
    // that is in `stored`.
    hasChanges: (id: string): boolean => values[id] !== stored[id],
    isCreating: creating.isRunning,
    isSaving: saving.isRunning,
    creationProblem: creating.problem,
    // Saving and deleting share one request for all roles, so its problem is shown only at the
    // role it arose from.
    problemOf: (id: string): string => (id === lastId ? saving.problem : ''),

    edit(id: string, changes: Partial<RoleFields>) {
      const before = stored[id]
      if (!values[id] || !before) return
      const next = { ...values[id], ...changes }
      // When the permissions are back to what is stored, the stored array itself is used again
      // instead of an equal copy.
      const permissions = isSameList(next.permissions, before.permissions) ? before.permissions : next.permissions
      change({ [id]: { ...next, permissions } })
    },
    reset(id: string) {
      saving.setProblem('')
      if (stored[id]) change({ [id]: stored[id] })
    },

    async create(): Promise<Role | null> {
      const request = () => coloniesApi.createRole(colony.id, { ...newRole, name: freeName(t('new role'), list) })
      const role = await creating.ask(request, t('Peran gagal dibuat.'))
      // Should the role have reached the list by another way meanwhile, it is replaced and not
      // listed twice.
      if (role) setList((latest) => [...latest.filter(({ id }) => id !== role.id), role])
      return role
    },

    async save(id: string): Promise<void> {
      const fields = values[id]
      if (!fields || saving.isRunning) return
      // Has to come before the check of the name, or `problemOf` would show that problem at the
      // role saved before.
      setLastId(id)
      if (!fields.name.trim()) return saving.setProblem(t('Peran harus punya nama.'))
      const request = async () => (id === everyoneId ? saveEveryone() : saveRole(id))
      const answer = await saving.ask<Colony | Role>(request, t('Peran gagal disimpan.'))
      if (!answer) return
      if (id !== everyoneId) {
        take(answer as Role)
        // Members carry the role's name as well as its id, so a new name has to reach them too. It
        // is taken from the answer, where it is already trimmed.
        rename(id, answer.name)
      }
      // Settles on what the service answered, not on what was typed.
      settle({ [id]: id === everyoneId ? everyoneOf(answer as Colony) : fieldsOf(answer as Role) })
    },

    async remove(id: string): Promise<void> {
      setLastId(id)
      if (!(await saving.ask(() => coloniesApi.deleteRole(colony.id, id), t('Peran gagal dihapus.')))) return
      setList((latest) => latest.filter((role) => role.id !== id))
      // Whoever had the role becomes a plain member, just as when it is taken from them in the
      // members tab.
      onUpdateMembers((latest) => latest.map((member) => (member.roleId === id ? { ...member, role: 'member', roleId: null } : member)))
      // Changes still waiting for a role that is gone must not linger in the draft.
      forget(id)
    },
  }
}

export type Roles = ReturnType<typeof useRoles>
