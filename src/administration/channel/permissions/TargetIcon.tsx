import { ShieldUser } from 'lucide-react'
import type { Overwrite, Person, Role } from '@/core/records'
import { UserAvatar } from '@/ui/people/UserAvatar'

type TargetIconProps = Pick<Overwrite, 'type' | 'name'> & Pick<Person, 'avatar'> & Partial<Pick<Role, 'color'>>

/** The face of a member, or the shield of a role in its colour. */
export const TargetIcon = ({ type, name, avatar, color }: TargetIconProps) =>
  type === 'member' ? (
    <UserAvatar name={name} imageUrl={avatar} size={18} />
  ) : (
    <ShieldUser aria-hidden className="size-4.5 shrink-0 text-quiet" style={{ color }} />
  )
