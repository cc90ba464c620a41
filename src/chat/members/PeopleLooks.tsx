import { type CSSProperties, createContext, type ReactNode, useContext, useState } from 'react'
import { isHexColor } from '@/core/isHexColor'
import type { Colony, Person } from '@/core/records'
import { useUserSettings } from '@/core/services/useUserSettings'
import { useLoad } from '@/core/useLoad'
import { useSame } from '@/core/useSame'
import { loadSoon } from '@/ui/loadSoon'
import { StillFinery } from '@/ui/people/finery/StillFinery'

type Look = { roleColor?: string; nameStyle?: CSSProperties; decoration?: string }
type StyleOf = (displayNameStyle: string, name: string) => CSSProperties | undefined

let loaded: StyleOf | undefined
const loadStyles = loadSoon(
  async () => (await import('@/ui/people/name-style/displayNameStyle')).styleInLine,
  (part) => {
    loaded = part
  },
)

/** The fonts come with the first name that its owner has styled; for whoever likes names plain, not at all. */
function useStyles(people: Person[]): StyleOf | undefined {
  const { displayNameStyles } = useUserSettings('accessibility')
  const [styleOf, setStyleOf] = useState(() => loaded)
  const isStyled = displayNameStyles && people.some(({ displayNameStyle = 'default' }) => displayNameStyle !== 'default')
  useLoad(isStyled ? 'styles' : '', async () => {
    const styles = await loadStyles()
    setStyleOf(() => styles)
  })
  return isStyled ? styleOf : undefined
}

function looksOf(people: Person[], roles: Colony['roles'] = [], styleOf?: StyleOf): Record<string, Look> {
  const colors = new Map(roles.filter(({ color }) => isHexColor(color)).map(({ id, color }) => [id, color]))
  return Object.fromEntries(
    people.map(({ id, name, roleId, displayNameStyle, avatarDecoration: decoration }) => [
      id,
      { roleColor: colors.get(roleId ?? ''), nameStyle: displayNameStyle ? styleOf?.(displayNameStyle, name) : undefined, decoration },
    ]),
  )
}

const LooksContext = createContext<Record<string, Look>>({})

type PeopleLooksProps = { people: Person[]; roles?: Colony['roles']; children: ReactNode }

/**
 * Tells the names and faces of long lists how their people look. This changes only with people and roles, so no message that
 * arrives draws the others anew.
 */
export function PeopleLooks({ people, roles, children }: PeopleLooksProps) {
  const looks = useSame(looksOf(people, roles, useStyles(people)))
  return (
    <StillFinery value>
      <LooksContext value={looks}>{children}</LooksContext>
    </StillFinery>
  )
}

export const useDecoration = (personId = ''): string | undefined => useContext(LooksContext)[personId]?.decoration

/**
 * Somebody's name as they have styled it, else in the colour of their role; for whoever likes that better, `styles/wishes.css`
 * makes the role's colour a dot or leaves it out.
 */
export function PersonName({ personId = '', children }: { personId?: string; children: ReactNode }) {
  const { roleColor, nameStyle } = useContext(LooksContext)[personId] ?? {}
  // The same element with and without a look: a new one would be read out.
  return (
    <span
      data-slot={roleColor ? 'role-color' : nameStyle && 'name-style'}
      style={{ '--role-color': roleColor, ...nameStyle } as CSSProperties}
      className={roleColor && 'text-[color-mix(in_oklab,var(--role-color)_35%,var(--role-ground,currentcolor))]'}
    >
      {children}
    </span>
  )
}
