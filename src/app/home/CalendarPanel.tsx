/*
 * Connects the calendar events of the home state to their view, and turns an event's place into a
 * call to join or a channel to open.
 */
import { useCall } from '@/calls/useCall'
import { useReturnCall } from '@/calls/useReturnCall'
import { CalendarView } from '@/inbox/calendar/CalendarView'
import type { MainContentProps } from '../layout/regions/MainContentProps'

export default function CalendarPanel({ home, ...props }: MainContentProps) {
  const returnCall = useReturnCall(useCall().startCall)
  const { events, arrival, refetch, handleCreateEvent, handleUpdateEvent, handleDeleteEvent } = home.calendar
  // Joining passes the channel id as peerId, with an empty peerName and the colony alongside,
  // since the call is to a place and not to a person.
  return (
    <CalendarView
      events={events}
      arrival={arrival}
      colonies={props.colonies}
      channels={props.channels}
      userId={props.currentUser?.id}
      requireAuth={props.requireAuth}
      onJoinChannel={(channelId, colonyId) => returnCall({ peerId: channelId, peerName: '', colonyId })}
      onNavigateToChannel={(colonyId, channelId) => {
        // An event without a colony changes the channel alone and leaves the active colony as it
        // is.
        if (colonyId) props.setActiveColonyId(colonyId)
        props.setActiveChannelId(channelId)
      }}
      onCreateEvent={handleCreateEvent}
      onUpdateEvent={handleUpdateEvent}
      onDeleteEvent={handleDeleteEvent}
      onLook={refetch}
      onOpenSidebar={props.onOpenSidebar}
    />
  )
}
