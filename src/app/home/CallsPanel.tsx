/*
 * Shows the call history from the home state and lets an entry be called again or its place be
 * opened.
 */
import { useCall } from '@/calls/useCall'
import { useReturnCall } from '@/calls/useReturnCall'
import { CallHistoryView } from '@/inbox/calls/CallHistoryView'
import type { MainContentProps } from '../layout/regions/MainContentProps'
import { useTranslation } from '../texts'

export default function CallsPanel({ home, ...props }: MainContentProps) {
  const { t } = useTranslation()
  const returnCall = useReturnCall(useCall().startCall)
  // Starting a call passes through requireAuth, which gets the call as a function along with the
  // texts that explain the need to sign in. Opening a place depends on colonyId: with one it goes
  // to returnCall, while peerId "u1" and peerName "Ayu" without a colony start a direct message
  // with { id: "u1", name: "Ayu" }.
  return (
    <CallHistoryView
      calls={home.callLogs.calls}
      arrival={home.callLogs.arrival}
      friends={home.friends.confirmedFriends}
      people={props.people}
      colonies={props.colonies}
      channels={props.channels}
      onStartCall={({ id, name }, isVideo) =>
        props.requireAuth(
          () => returnCall({ peerId: id, peerName: name, isVideo }),
          t('Mulai Panggilan'),
          t('Masuk ke Quorvane untuk memulai panggilan suara atau video.'),
        )
      }
      onOpenPlace={(place) => (place.colonyId ? returnCall(place) : props.handleStartDM({ id: place.peerId, name: place.peerName }))}
      onOpenFriends={() => props.goToHomeView('friends')}
      onLook={home.callLogs.refetch}
      onOpenSidebar={props.onOpenSidebar}
    />
  )
}
