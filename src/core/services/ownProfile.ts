import { useSyncExternalStore } from 'react'
import type { Member } from '../records'
import { readItem, writeItem } from '../storage'
import { announce, listen } from '../windowEvents'
import { presenceIn } from './personFields'
import { profileApi } from './profileApi'

/** Here or in another tab. */
const watch = (name: 'quorvane_profile_changed' | 'quorvane_presence_change') => (onChange: () => void) => {
  const stop = listen(name, onChange)
  window.addEventListener('storage', onChange)
  return () => {
    stop()
    window.removeEventListener('storage', onChange)
  }
}
const watchProfile = watch('quorvane_profile_changed')
const watchPresence = watch('quorvane_presence_change')

const readPresence = (): Member['status'] => presenceIn(readItem('quorvane_user_presence'))

function showPresence(presence: Member['status']): void {
  if (writeItem('quorvane_user_presence', presence)) announce('quorvane_presence_change', presence)
}

/** What the signed-in person wears and tells, as far as this device knows it. */
export const useOwnProfile = () => useSyncExternalStore(watchProfile, () => readItem('quorvane_user_profile'))

/** As what the signed-in person is seen. It stands in their profile; until that has come, as this device remembers it. */
export const useOwnPresence = () => useSyncExternalStore(watchPresence, readPresence)

export function choosePresence(presence: Member['status']): void {
  showPresence(presence)
  void profileApi.updateProfile({ customStatus: presence })
}

/** Takes in what was chosen elsewhere, unless another choice has been made here meanwhile. */
export async function refreshOwnProfile(): Promise<void> {
  const before = readPresence()
  const profile = await profileApi.loadProfile()
  if (profile?.customStatus && readPresence() === before) showPresence(profile.customStatus)
}
