/*
 * Turns the chosen home view into one boolean for each view, of which at most one is true.
 */
import type { HomeView } from '../homeViews'

/** Which home view the main area shows; none while a channel is open. */
export function viewFlags(isHomeShown: boolean, homeView: HomeView | null) {
  // Null stands for 'ai': (true, null) sets just isAiCommandCenterView, while (false, 'calls')
  // leaves all of them false.
  const isShown = (view: HomeView) => isHomeShown && (homeView ?? 'ai') === view
  return {
    isAiCommandCenterView: isShown('ai'),
    isFriendsView: isShown('friends'),
    isMessageRequestsView: isShown('message-requests'),
    isNotificationsView: isShown('notifications'),
    isCalendarView: isShown('calendar'),
    isAssignmentsView: isShown('assignments'),
    isCallsView: isShown('calls'),
    isAppsView: isShown('apps'),
    isQuestsView: isShown('quests'),
    isColoniesView: isShown('colonies'),
  }
}

export type ViewFlags = ReturnType<typeof viewFlags>
