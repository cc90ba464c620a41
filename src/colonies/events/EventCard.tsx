/*
 * Draws one event as a card with its time, attendees, texts and place, and buttons for marking
 * interest and joining its voice channel. Interest is read from the event's attendees and not held
 * here, so the button changes only when the parent passes an updated event. Each card has its own
 * request, so a spinner or a problem on one leaves the others alone.
 */
import { MapPin, Star, UsersRound, Volume2 } from 'lucide-react'
import type { CalendarEvent, CurrentUser } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { Card } from '@/ui/Card'
import { eventStart } from '@/ui/eventStart'
import { FoldedText } from '@/ui/FoldedText'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { eventTimeLabel } from './colonyEvents'
import { useTranslation } from './texts'

type EventCardProps = {
  event: CalendarEvent
  /**
   * Passed in, so the badge and the time label of a card are measured against the same moment.
   */
  now: Date
  currentUser: CurrentUser | null
  /**
   * Gets the wanted state, the opposite of the current one: an interested person's click passes
   * false.
   */
  onInterest(event: CalendarEvent, isInterested: boolean): Promise<Reply>
  onJoin(channelId: string): void
}

/**
 * Limits the faces, not the number beside them: seven attendees give four faces and a 7.
 */
const mostFaces = 4

export function EventCard({ event, now, currentUser, onInterest, onJoin }: EventCardProps) {
  const { t } = useTranslation()
  const marking = useRequest()
  // An event without a list of attendees is treated as having none, which shows no faces and a 0.
  const { title, description, channelId, channelName, attendees = [] } = event
  // With nobody signed in the comparison is against undefined, so no attendee with an id matches
  // and the button shows no interest.
  const isInterested = attendees.some((person) => person.id === currentUser?.id)
  // The 'NEW' badge depends on this start lying after `now`; an event that has begun, or begins at
  // that very moment, goes without it.
  const start = eventStart(event)
  // The capital letter matters, since JSX would read a lower-case tag as an HTML element. A
  // `channelId` brings the loudspeaker and the join button, its absence the map pin; the icon
  // itself appears only together with a `channelName`.
  const Place = channelId ? Volume2 : MapPin
  return (
    <Card className="space-y-2 bg-field p-3.5">
      <div className="flex min-h-5 items-center gap-2">
        {start.isAfter(now) && (
          <Badge variant="info" className="h-4.5 px-1.5 text-3xs font-bold">
            {t('NEW')}
          </Badge>
        )}
        <time dateTime={start.format()} className="text-xs font-semibold text-balance text-link tabular-nums">
          {eventTimeLabel(event, now, t)}
        </time>
        <span className="ml-auto flex items-center -space-x-1.5">
          {attendees.slice(0, mostFaces).map((person) => (
            <span key={person.id} className="rounded-full ring-2 ring-field">
              <UserAvatar name={person.name} imageUrl={person.avatar} size={20} />
            </span>
          ))}
        </span>
        <span className="flex items-center gap-1 text-xs text-quiet tabular-nums">
          <UsersRound aria-hidden className="size-3.5" />
          <span>{attendees.length}</span>
        </span>
      </div>
      <div>
        <h4 className="text-base/5 font-semibold wrap-anywhere">{title}</h4>
        {description && <FoldedText text={description} className="mt-0.5 text-sm text-quiet" />}
      </div>
      <div className="flex flex-wrap items-center justify-end gap-2">
        {channelName && (
          <span className="mr-auto flex min-w-0 items-center gap-1.5 text-xs text-quiet max-sm:w-full">
            <Place aria-hidden className="size-3.5 shrink-0" />
            <span className="truncate">{channelName}</span>
          </span>
        )}
        <Button
          type="button"
          size="sm"
          variant={isInterested ? 'default' : 'secondary'}
          aria-pressed={isInterested}
          loading={marking.isRunning}
          onClick={() => void marking.ask(() => onInterest(event, !isInterested))}
        >
          <Star aria-hidden className={isInterested ? 'fill-current' : undefined} />
          {t(isInterested ? 'Interested' : 'Interest')}
        </Button>
        {channelId && (
          <Button type="button" size="sm" variant="secondary" onClick={() => onJoin(channelId)}>
            {t('Join Voice')}
          </Button>
        )}
      </div>
      <FormProblem text={marking.problem} isPlain />
    </Card>
  )
}
