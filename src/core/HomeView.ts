/** The pages of one's own space, beside the conversations. */
export type HomeView =
  'ai' | 'apps' | 'message-requests' | 'notifications' | 'calendar' | 'assignments' | 'calls' | 'colonies' | 'quests' | 'friends'
