import { createContext, useContext } from 'react'

/** The activity that this person takes part in. */
export type Activity = {
  selectedActivityAppId: string | null
  isActivityOpen: boolean
  showActivity(appId: string): void
  closeActivity(): void
}

export const ActivityContext = createContext<Activity>({
  selectedActivityAppId: null,
  isActivityOpen: false,
  showActivity: () => {},
  closeActivity: () => {},
})

export const useActivity = (): Activity => useContext(ActivityContext)
