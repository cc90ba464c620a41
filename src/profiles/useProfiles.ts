import { createContext, useContext } from 'react'

type Profiles = {
  /** The signed-in person's own card, above the dock. */
  openOwnCard(): void
  openProfileEditor(): void
}

export const ProfilesContext = createContext<Profiles | null>(null)

export function useProfiles(): Profiles {
  const profiles = useContext(ProfilesContext)
  if (!profiles) throw new Error('Only inside of ProfileProvider')
  return profiles
}
