/*
 * Shows one of three views in a single dialog: the list of events, the wizard for planning one,
 * and the link for sharing it. `create` adds the colony to what the wizard planned, hands it to
 * the parent and, when that is not refused, keeps the new event and turns to the share view.
 * Events and channels come from the parent and changes go back through its callbacks; only the
 * view and the last created event are held here.
 */
import { useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { CalendarEvent, Channel, Colony, CurrentUser } from '@/core/records'
import { isRefused, type Refused } from '@/core/services/answers'
import type { CalendarEventChanges, NewCalendarEvent } from '@/core/services/calendarApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Dialog, DialogContent } from '@/ui/Dialog'
import { useOpening } from '@/ui/forms/useOpening'
import { CreateEventWizard } from './CreateEventWizard'
import { eventLinkOf, isEventOf } from './colonyEvents'
import { EventList } from './EventList'
import type { PlannedEvent } from './eventDraft'
import { ShareEvent } from './ShareEvent'
import { useTranslation } from './texts'

type ColonyEventsDialogProps = {
  isOpen: boolean
  onClose(): void
  activeColony: Colony | undefined
  channels: Channel[]
  /**
   * May hold events of several colonies; the list narrows them to the active colony and shows them
   * all when there is none.
   */
  events: CalendarEvent[]
  onCreateEvent(event: NewCalendarEvent): Promise<CalendarEvent | Refused>
  onUpdateEvent(id: string, changes: CalendarEventChanges, notice: string): Promise<CalendarEvent | Refused>
  onLookAtEvents(): void
  currentUser: CurrentUser | null
  onJoinChannel(channelId: string): void
}

/**
 * These go through `t` and then along with the change of interest as its notice.
 */
const marked = 'Kamu ditandai tertarik pada event ini. Tidak ada pengingat.'
const unmarked = 'Kamu membatalkan tanda tertarik pada event ini.'

/** A colony's gatherings: what is planned, planning one, and sharing it. */
export function ColonyEventsDialog({
  isOpen,
  onClose,
  activeColony: colony,
  channels,
  events,
  currentUser,
  ...props
}: ColonyEventsDialogProps) {
  const { t } = useTranslation()
  // Puts the active channel first among the wizard's voice channels. With a, b, c and b active,
  // comparing b with a gives 0 - 1 = -1, so the order becomes b, a, c; the sort is stable and
  // leaves the others as they were.
  const { activeChannelId } = useWhereabouts()
  const [view, setView] = useState<'list' | 'create' | 'share'>('list')
  const [created, setCreated] = useState<CalendarEvent | null>(null)
  const noteOpening = useOpening(view === 'create')
  const showList = () => setView('list')

  const create = async (event: PlannedEvent): Promise<CalendarEvent | Refused> => {
    // Without an active colony the event belongs to the home colony, under a fixed name.
    const place = { colonyId: colony?.id ?? homeColonyId, hubName: colony?.name ?? 'Quorvane' }
    // Taken before the wait and asked after it, so that somebody who has left the wizard meanwhile
    // is not pulled into the share view.
    const isStillOpen = noteOpening()
    const answer = await props.onCreateEvent({ ...event, ...place })
    // The refusal goes back to the wizard, whose request receives it; the view stays on 'create'.
    if (isRefused(answer)) return answer
    setCreated(answer)
    if (isStillOpen()) setView('share')
    return answer
  }
  /** Closing the wizard only leads back to the list. */
  const close = () => {
    // From the list or the share view the whole dialog closes. The view is reset in either case,
    // so the next opening starts at the list.
    if (view !== 'create') onClose()
    showList()
  }

  return (
    <Dialog open={isOpen} onOpenChange={(isNowOpen) => isNowOpen || close()}>
      <DialogContent>
        {view === 'list' && (
          <EventList
            colony={colony}
            events={colony ? events.filter((event) => isEventOf(event, colony)) : events}
            currentUser={currentUser}
            onLook={props.onLookAtEvents}
            onInterest={({ id }, isInterested) => props.onUpdateEvent(id, { isInterested }, t(isInterested ? marked : unmarked))}
            onJoin={(channelId) => {
              // This can call `onClose` directly, as the view is already 'list' and needs no
              // reset.
              props.onJoinChannel(channelId)
              onClose()
            }}
            onCreate={() => setView('create')}
            onClose={onClose}
          />
        )}
        {view === 'create' && (
          <CreateEventWizard
            voiceChannels={channels
              .filter(({ type = '', colonyId }) => ['voice', 'stage'].includes(type) && (!colonyId || colonyId === colony?.id))
              .toSorted((one, other) => Number(other.id === activeChannelId) - Number(one.id === activeChannelId))}
            onCancel={showList}
            onFinish={create}
          />
        )}
        {view === 'share' && (
          <ShareEvent link={eventLinkOf(colony, created?.id ?? '')} isInvitation={Boolean(colony?.inviteCode)} onDone={showList} />
        )}
      </DialogContent>
    </Dialog>
  )
}
