import type { Channel, Colony, CurrentUser } from '@/core/records'
import type { CallParticipant } from '@/core/socketEvents'

/** What every pane gets. It reaches the others through `useActivityEvents(channel.id, …)`. */
export type ActivityPaneProps = {
  appId: string
  /** Where the activity runs. On its own it has a channel that only it knows. */
  channel: Channel
  activeColony?: Colony
  currentUser: CurrentUser | null
  currentUserName: string
  /** The others in the call. */
  participants: CallParticipant[]
  /** The channel's chat takes part of the height. */
  isChatOpen?: boolean
  isScreenSharing?: boolean
  /** The screen to show: somebody else's, else one's own. */
  screenStream?: MediaStream | null
  /** Missing outside of a call. */
  onToggleScreenShare?(): void
  onStopActivity?(): void
}
