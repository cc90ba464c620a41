import type { Role } from '@/core/records'

/** Of a role that has none of its own. */
export const defaultRoleColor = '#94a3b8'

export const roleColors = [
  '#1abc9c',
  '#2ecc71',
  '#3498db',
  '#9b59b6',
  '#e91e63',
  '#f1c40f',
  '#e67e22',
  '#e74c3c',
  '#11806a',
  '#1f8b4c',
  '#206694',
  '#71368a',
  '#ad1457',
  '#c27c0e',
  '#a84300',
  '#992d22',
]

/** Stands for everybody in the colony: it has permissions and nothing else. */
export const everyoneId = 'everyone'

export type RoleFields = Pick<Role, 'name' | 'color' | 'permissions'>

export const fieldsOf = ({ name, color, permissions = [] }: RoleFields): RoleFields => ({
  name,
  color: color || defaultRoleColor,
  permissions: permissions.map((key) => key.toLowerCase()),
})

export const newRole: Omit<RoleFields, 'name'> = {
  color: defaultRoleColor,
  permissions: ['view_channels', 'send_messages', 'attach_files', 'add_reactions'],
}

/** The first of "new role", "new role 2", … that no role has. */
export function freeName(wanted: string, roles: Pick<Role, 'name'>[]): string {
  const taken = new Set(roles.map(({ name }) => name.toLowerCase()))
  let number = 1
  while (taken.has(number === 1 ? wanted : `${wanted} ${number}`)) number++
  return number === 1 ? wanted : `${wanted} ${number}`
}
