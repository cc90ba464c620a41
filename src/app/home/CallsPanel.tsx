import { useCall } from '@/calls/useCall'
import { useReturnCall } from '@/calls/useReturnCall'
import { CallHistoryView } from '@/inbox/calls/CallHistoryView'
import type { MainContentProps } from '../layout/regions/MainContentProps'

/** Calls can't be made yet, so no `onStartCall` is given and nothing is logged here. */
export default function CallsPanel({ home, ...props }: MainContentProps) {
  const returnCall = useReturnCall(useCall().startCall)
  return (
    <CallHistoryView
      calls={home.callLogs.calls}
      arrival={home.callLogs.arrival}
      friends={home.friends.allFriends}
      people={props.members}
      colonies={props.colonies}
      channels={props.channels}
      onOpenPlace={returnCall}
      onOpenFriends={() => props.goToHomeView('friends')}
      onLook={home.callLogs.refetch}
      onOpenSidebar={props.onOpenSidebar}
    />
  )
}
