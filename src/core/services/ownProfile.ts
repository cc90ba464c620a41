import { useSyncExternalStore } from 'react'
import { storedToken } from '../http'
import type { Member } from '../records'
import { readItem, writeItem } from '../storage'
import { announce, listenInAllTabs } from '../windowEvents'
import { isRefused } from './answers'
import { presenceIn } from './personFields'
import { profileApi } from './profileApi'

const watchProfile = (onChange: () => void) => listenInAllTabs('quorvane_profile_changed', onChange)
const watchPresence = (onChange: () => void) => listenInAllTabs('quorvane_presence_change', onChange)

const readPresence = (): Member['status'] => presenceIn(readItem('quorvane_user_presence'))

function showPresence(presence: Member['status']): void {
  if (writeItem('quorvane_user_presence', presence)) announce('quorvane_presence_change', presence)
}

/** What the signed-in person wears and tells, as far as this device knows it. */
export const useOwnProfile = () => useSyncExternalStore(watchProfile, () => readItem('quorvane_user_profile'))

/** As what the signed-in person is seen. It stands in their profile; until that has come, as this device remembers it. */
export const useOwnPresence = () => useSyncExternalStore(watchPresence, readPresence)

/** Chosen while the service was silent, and in whose session. */
let unsent: { presence: Member['status']; session: string } | null = null

async function sendPresence(presence: Member['status']): Promise<void> {
  const session = storedToken()
  const answer = await profileApi.updateProfile({ customStatus: presence })
  unsent = isRefused(answer) && answer.isUnanswered ? { presence, session } : null
}

export function choosePresence(presence: Member['status']): void {
  showPresence(presence)
  void sendPresence(presence)
}

/** Takes in what was chosen elsewhere, unless another choice has been made here meanwhile. */
export async function refreshOwnProfile(): Promise<void> {
  const session = storedToken()
  if (unsent?.session === session) return sendPresence(unsent.presence)
  const before = readPresence()
  const profile = await profileApi.loadProfile()
  const isStillTrue = readPresence() === before && storedToken() === session
  if (profile?.customStatus && isStillTrue) showPresence(profile.customStatus)
}
