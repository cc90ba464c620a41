import type { ReactNode } from 'react'
import { NameplateBackground } from '@/ui/people/NameplateBackground'
import { NAMEPLATES } from '../decorations/finery'

/** Below the name: how to speak of the person, and the nameplate that they wear in lists. */
export function ProfileTags({ pronouns, nameplate }: { pronouns: ReactNode; nameplate: string }) {
  const known = NAMEPLATES.find(({ id }) => id === nameplate)
  return (
    <div className="flex min-w-0 items-center gap-2 text-xs empty:hidden">
      {pronouns}
      {known && (
        <span className="relative min-w-0 rounded-md bg-plate py-0.5 pr-14 pl-2 font-medium">
          <NameplateBackground nameplateId={known.id} className="rounded-md" />
          <span className="relative block truncate">{known.name}</span>
        </span>
      )}
    </div>
  )
}
