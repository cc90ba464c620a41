import { useWhereabouts } from '@/core/whereabouts'
import { UserAvatar } from '@/ui/people/UserAvatar'

/** Who is signed in. */
export function OwnCard() {
  const { currentUser } = useWhereabouts()
  if (!currentUser) return null
  return (
    <div className="flex items-center gap-3 px-1.5">
      <UserAvatar name={currentUser.name} imageUrl={currentUser.imageUrl} size={36} />
      <p className="min-w-0 truncate text-sm font-semibold">{currentUser.name}</p>
    </div>
  )
}
