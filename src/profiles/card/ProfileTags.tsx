import type { ReactNode } from 'react'
import { isNameplate, NameplateBackground } from '@/ui/people/NameplateBackground'
import { nameOfNameplate } from '../decorations/finery'

/** Below the name: how to speak of the person, and the nameplate that they wear in lists. */
export const ProfileTags = ({ pronouns, nameplate }: { pronouns: ReactNode; nameplate: string }) => (
  <div className="flex min-w-0 items-center gap-2 text-xs empty:hidden">
    {pronouns}
    {isNameplate(nameplate) && (
      <span className="relative min-w-0 rounded-md bg-plate py-0.5 pr-10 pl-2 font-medium">
        <NameplateBackground nameplateId={nameplate} className="rounded-md" />
        <span className="relative block truncate">{nameOfNameplate(nameplate)}</span>
      </span>
    )}
  </div>
)
