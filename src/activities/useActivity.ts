import { createContext, useContext } from 'react'
import { normalizeAppId } from '@/core/normalizeAppId'

/** What this person takes part in, and what they have open for themselves. */
export type Activity = {
  /**
   * Goes on with the app that is meant, and with undefined where there is none of that name: links, messages and other pages may
   * ask for anything. For one that is known nowhere else the service's catalogue is asked first.
   */
  withApp(asked: string, goOn: (appId: string | undefined) => void): void
  /** The activity of their call. */
  selectedActivityAppId: string | null
  /** It runs in the open channel, or is about to. */
  isActivityOpen: boolean
  /** Their call is in this channel from now on, and so is its activity. */
  keepActivityIn(channelId: string): void
  showActivity(appId: string): void
  closeActivity(): void
  /** Runs outside of any call and disturbs none: it shows on the page of apps. */
  standaloneAppId: string | null
  openStandalone(appId: string): void
  closeStandalone(): void
}

export const ActivityContext = createContext<Activity>({
  withApp: (asked, goOn) => goOn(normalizeAppId(asked)),
  selectedActivityAppId: null,
  isActivityOpen: false,
  keepActivityIn: () => {},
  showActivity: () => {},
  closeActivity: () => {},
  standaloneAppId: null,
  openStandalone: () => {},
  closeStandalone: () => {},
})

export const useActivity = (): Activity => useContext(ActivityContext)
