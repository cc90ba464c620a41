import type { Person } from '@/core/records'

/** Where somebody wants to open an app together with others. */
export type ActivityLaunchRequest = {
  targetType: 'server' | 'dm'
  appId: string
  channelId: string
  targetName: string
  colonyId?: string
  /** Whoever was picked from the list of people. */
  member?: Person
}
