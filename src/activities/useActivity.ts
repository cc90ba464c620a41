import { createContext, useContext } from 'react'
import { normalizeAppId } from './normalizeAppId'

/** What this person takes part in, and what they have open for themselves. */
export type Activity = {
  /** The app that is meant. Undefined where there is none of that name: links, messages and other pages may ask for anything. */
  appIdOf(asked: string): string | undefined
  /** The activity of their call. */
  selectedActivityAppId: string | null
  isActivityOpen: boolean
  showActivity(appId: string): void
  closeActivity(): void
  /** Runs outside of any call and disturbs none: it shows on the page of apps. */
  standaloneAppId: string | null
  openStandalone(appId: string): void
  closeStandalone(): void
}

export const ActivityContext = createContext<Activity>({
  appIdOf: normalizeAppId,
  selectedActivityAppId: null,
  isActivityOpen: false,
  showActivity: () => {},
  closeActivity: () => {},
  standaloneAppId: null,
  openStandalone: () => {},
  closeStandalone: () => {},
})

export const useActivity = (): Activity => useContext(ActivityContext)
