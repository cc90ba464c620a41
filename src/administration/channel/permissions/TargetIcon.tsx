import { ShieldUser } from 'lucide-react'
import { findPerson } from '@/core/people'
import type { Overwrite } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { UserAvatar } from '@/ui/people/UserAvatar'

/** The face of a member, or the shield of a role in its colour. */
export function TargetIcon({ id, type, name }: Pick<Overwrite, 'id' | 'type' | 'name'>) {
  const { activeColony, members } = useWhereabouts()
  if (type === 'member') return <UserAvatar name={name} imageUrl={findPerson(members, { id })?.avatar} size={18} />
  return (
    <ShieldUser
      aria-hidden
      className="size-4.5 shrink-0 text-quiet"
      style={{ color: activeColony?.roles?.find((role) => role.id === id)?.color }}
    />
  )
}
