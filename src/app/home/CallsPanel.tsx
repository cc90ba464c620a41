import { CallHistoryView } from '@/inbox/calls/CallHistoryView'
import type { MainContentProps } from '../layout/regions/MainContent'

/** Calls can't be made yet, so no `onStartCall` is given and nothing is logged here. */
export default function CallsPanel({ home, ...props }: MainContentProps) {
  return (
    <CallHistoryView
      calls={home.callLogs.calls}
      arrival={home.callLogs.arrival}
      friends={home.friends.allFriends}
      people={props.members}
      colonies={props.colonies}
      channels={props.channels}
      onOpenPlace={props.onCallBack}
      onOpenFriends={() => props.goToHomeView('friends')}
      onLook={home.callLogs.refetch}
      onOpenSidebar={props.onOpenSidebar}
    />
  )
}
