import { type CSSProperties, createContext, type ReactNode, useContext } from 'react'
import type { Colony, Person } from '@/core/records'
import { useSame } from '@/core/useSame'

const isColor = (text: string): boolean => /^#([\da-f]{3}){1,2}$/i.test(text)

/** The id of everybody whose role has a colour -> that colour. */
function colorsOf(members: Person[], roles: Colony['roles'] = []): Record<string, string> {
  const colors = new Map(roles.filter(({ color }) => isColor(color)).map(({ id, color }) => [id, color]))
  const colorOf = ({ id, roleId }: Person): [string, string][] => {
    const color = roleId && colors.get(roleId)
    return color ? [[id, color]] : []
  }
  return Object.fromEntries(members.flatMap(colorOf))
}

const RoleColorsContext = createContext<Record<string, string>>({})

type RoleColorsProps = { members: Person[]; roles: Colony['roles']; children: ReactNode }

/** Tells the names within their colours. These change only with members and roles, so no message that arrives draws the others anew. */
export function RoleColors({ members, roles, children }: RoleColorsProps) {
  return <RoleColorsContext value={useSame(colorsOf(members, roles))}>{children}</RoleColorsContext>
}

/** Somebody's name in the colour of their role; for whoever likes that better, `styles/wishes.css` makes it a dot or leaves it out. */
export function RoleColor({ personId = '', children }: { personId?: string; children: ReactNode }) {
  const color = useContext(RoleColorsContext)[personId]
  const look = {
    'data-slot': 'role-color',
    style: { '--role-color': color } as CSSProperties,
    className: 'text-[color-mix(in_oklab,var(--role-color)_35%,var(--role-ground,currentcolor))]',
  }
  return <span {...(color && look)}>{children}</span> // the same one with and without: a new one would be read out
}
