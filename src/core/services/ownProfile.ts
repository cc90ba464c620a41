import { useSyncExternalStore } from 'react'
import { storedToken } from '../http'
import type { Member } from '../records'
import { readItem, writeItem } from '../storage'
import { announce, listen, listenInAllTabs } from '../windowEvents'
import { isRefused } from './answers'
import { presenceIn } from './personFields'
import { profileApi } from './profileApi'

const watchProfile = (onChange: () => void) => listenInAllTabs('quorvane_profile_changed', onChange)
const watchPresence = (onChange: () => void) => listenInAllTabs('quorvane_presence_change', onChange)

export const readPresence = (): Member['status'] => presenceIn(readItem('quorvane_user_presence'))

function showPresence(presence: Member['status']): void {
  if (writeItem('quorvane_user_presence', presence)) announce('quorvane_presence_change', presence)
}

/** What the signed-in person wears and tells, as far as this device knows it. */
export const useOwnProfile = () => useSyncExternalStore(watchProfile, () => readItem('quorvane_user_profile'))

/** As what the signed-in person is seen. It stands in their profile; until that has come, as this device remembers it. */
export const useOwnPresence = () => useSyncExternalStore(watchPresence, readPresence)

/** It waits in the storage until the service has answered: the page may be closed before. */
async function sendPresence(presence: Member['status']): Promise<void> {
  const session = storedToken()
  writeItem('quorvane_unsent_presence', presence)
  const answer = await profileApi.updateProfile({ customStatus: presence })
  if (storedToken() !== session || readPresence() !== presence) return
  writeItem('quorvane_unsent_presence', isRefused(answer) && answer.isUnanswered ? presence : '')
}

function sendWaitingPresence(): void {
  const unsent = readItem('quorvane_unsent_presence')
  if (unsent && storedToken()) void sendPresence(presenceIn(unsent))
}
if (typeof window !== 'undefined') listen('quorvane_outbox_sends', sendWaitingPresence)

export function choosePresence(presence: Member['status']): void {
  showPresence(presence)
  void sendPresence(presence)
}

/** Chosen on whichever device: what waits here is newer. */
export function takePresence(presence: Member['status']): void {
  if (!readItem('quorvane_unsent_presence')) showPresence(presence)
}

/** Takes in what was chosen elsewhere, unless another choice has been made here meanwhile. */
export async function refreshOwnProfile(): Promise<void> {
  const session = storedToken()
  const unsent = readItem('quorvane_unsent_presence')
  if (unsent) return sendPresence(presenceIn(unsent))
  const before = readPresence()
  const profile = await profileApi.loadProfile()
  const isStillTrue = readPresence() === before && storedToken() === session
  if (profile?.customStatus && isStillTrue) showPresence(profile.customStatus)
}
