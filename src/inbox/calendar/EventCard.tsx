/*
 * Shows one event as a list item, in two shapes: a short one for a day that is already named
 * around it, and a longer one for the agenda, which adds the kind, the full date and the channel.
 * What the buttons do is left to the actions passed in; the card just calls them with its event.
 * EventFacts works out the line under the title, with the start on the reader's own clock.
 */
import { Hash, Pencil, Trash2, Video } from 'lucide-react'
import type { ReactNode } from 'react'
import type { CalendarEvent } from '@/core/records'
import { Button } from '@/ui/Button'
import { localStart, withPlannedHour } from '@/ui/eventStart'
import { IconButton } from '@/ui/IconButton'
import { Facts } from '@/ui/lists/Facts'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Tag } from '@/ui/Tag'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import { kindOf } from './eventKinds'

export type EventActions = {
  onJoin(event: CalendarEvent): void
  onOpenChannel(event: CalendarEvent): void
  onEdit(event: CalendarEvent): void
  onDelete(event: CalendarEvent): void
  /**
   * Asked on each render; where it says no, the buttons for editing and deleting are not drawn at
   * all.
   */
  mayChange(event: CalendarEvent): boolean
}

/** `isInAgenda`: nothing around the card says which day and which channel it is about. */
type EventCardProps = EventActions & { event: CalendarEvent; isInAgenda?: boolean }

export function EventCard({ event, isInAgenda = false, onJoin, onOpenChannel, onEdit, onDelete, mayChange }: EventCardProps) {
  const { t } = useTranslation()
  // The list of attendees may be missing, and its length is read below.
  const { title, description, type, channelId, attendees = [] } = event
  // Renamed with a capital, since JSX takes a tag in small letters for an HTML element. The tone
  // colours both the icon and, in the agenda, the tag.
  const { icon: Icon, tone } = kindOf(event)
  // The buttons at the bottom need a channel. With one, a meeting can be joined in either shape,
  // and the agenda adds the way to the channel for every kind; a task in the day panel therefore
  // gets no button. A description is cut after two lines in the agenda and shown whole in the day
  // panel, where the attendees appear too.
  return (
    <li className="flex gap-3 rounded-xl border border-line bg-card p-3 shadow-rest">
      <span className={mergeClassNames('grid size-9 shrink-0 place-items-center rounded-lg', tone)}>
        <Icon aria-hidden className="size-4.5" strokeWidth={1.75} />
      </span>
      <div className="min-w-0 flex-1">
        <div className="flex items-start gap-2">
          <h3 className="min-w-0 text-sm font-semibold wrap-anywhere">{title}</h3>
          {isInAgenda && <Tag className={tone}>{t(type)}</Tag>}
          {mayChange(event) && (
            <span className="-my-1 ml-auto flex shrink-0 pointer-coarse:gap-3">
              <IconButton icon={Pencil} size="icon-xs" label={t('Edit Agenda')} iconClassName="size-3.5" onClick={() => onEdit(event)} />
              <IconButton icon={Trash2} size="icon-xs" label={t('Hapus Agenda')} iconClassName="size-3.5" onClick={() => onDelete(event)} />
            </span>
          )}
        </div>
        <EventFacts event={event} isInAgenda={isInAgenda} />
        {description && (
          <p className={mergeClassNames('mt-1.5 text-xs/4.5 wrap-anywhere whitespace-pre-line text-soft', isInAgenda && 'line-clamp-2')}>
            {description}
          </p>
        )}
        {!isInAgenda && attendees.length > 0 && (
          <p className="mt-2 flex flex-wrap items-center gap-1 text-xs text-quiet">
            <span className="mr-0.5">{t('Tertarik:')}</span>
            {attendees.map(({ id, name, avatar }) => (
              <UserAvatar key={id} name={name} imageUrl={avatar} size={20} tooltipText={name} />
            ))}
          </p>
        )}
        {channelId && (type === 'meeting' || isInAgenda) && (
          <div className="mt-2.5 flex flex-wrap gap-2">
            {type === 'meeting' && (
              <Button type="button" variant="secondary" size="sm" onClick={() => onJoin(event)}>
                <Video aria-hidden strokeWidth={1.75} />
                {t('Gabung Call')}
              </Button>
            )}
            {isInAgenda && (
              <Button type="button" variant="ghost" size="sm" title={t('Buka Saluran')} onClick={() => onOpenChannel(event)}>
                <Hash aria-hidden strokeWidth={1.75} />
                {t('Buka Saluran')}
              </Button>
            )}
          </div>
        )}
      </div>
    </li>
  )
}

function EventFacts({ event, isInAgenda }: Pick<EventCardProps, 'event' | 'isInAgenda'>) {
  const { t } = useTranslation()
  const { hubName, channelName, channelId } = event
  // The start as the clocks of the reader show it, which may be another day than the planned one:
  // 08:00 in Jakarta on 25 December is 17:00 on the 24th in Los Angeles.
  const { day, time } = localStart(event)
  // Adds the planned hour where it differs from the reader's: an event at 20:00 in Jakarta reads
  // 22:00 (20:00 WIB) in Jayapura, but 20:00 WIB in Bangkok.
  const clock = withPlannedHour(showDate(`${day}T${time}`, 'HH:mm', t), event, t)
  // Entries may be false or empty, such as the hubName of an event without a colony, which
  // ScheduleEventDialog leaves blank. The time element has a key because it stands in an array.
  const facts: ReactNode[] = [
    <time key="time" dateTime={`${day}T${time}`} className="tabular-nums">
      {isInAgenda ? `${showDate(day, 'dddd, D MMMM YYYY', t)} - ${clock}` : clock}
    </time>,
    hubName,
    isInAgenda && channelName && (channelId ? `#${channelName}` : channelName), // else it is a place
  ]
  return <Facts className="mt-0.5" facts={facts} />
}
