import { type CSSProperties, type KeyboardEvent, type RefObject, useLayoutEffect, useRef, useState } from 'react'
import type { CalendarEvent } from '@/core/records'
import { eventStart } from '@/ui/eventStart'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { showDate } from '@/ui/translation/dates'
import { useToday } from '@/ui/useToday'
import { useTranslation } from '../texts'
import type { CalendarDay } from './calendarDays'
import { kindOf } from './eventKinds'
import { eventsOfDay } from './plannedEvents'

type CalendarMonthGridProps = {
  days: CalendarDay[]
  selectedDateStr: string
  filteredEvents: CalendarEvent[]
  onSelectDate(dateStr: string): void
}

const mostShown = 3
/** A month fits into a window, with one title a day in a low one. */
const rowHeight = '@xl:auto-rows-[minmax(clamp(3.75rem,(100dvh-10rem)/var(--weeks),7.5rem),1fr)]'
const dayHead = 2.4375 // rem, as all heights here
const titleHeight = 1.25
const weekendTones: Record<number, string> = { 5: 'text-warn-text', 6: 'text-danger-text' }
const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 }

/** One Tab leads into the grid, the arrows from day to day. */
function moveFocus(event: KeyboardEvent<HTMLElement>) {
  const days: Element[] = [...event.currentTarget.querySelectorAll('button')]
  const step = steps[event.key]
  const next = step && event.target instanceof Element && days[days.indexOf(event.target) + step]
  if (!(next instanceof HTMLElement)) return
  event.preventDefault()
  next.focus()
}

/** How many lines fit below a day's number. */
function useLines(grid: RefObject<HTMLElement | null>, weeks: number): number {
  const [height, setHeight] = useState(0)
  useLayoutEffect(() => {
    const note = () => setHeight((grid.current?.clientHeight ?? 0) / Number.parseFloat(getComputedStyle(document.documentElement).fontSize))
    note()
    const observer = new ResizeObserver(note)
    if (grid.current) observer.observe(grid.current)
    return () => observer.disconnect()
  }, [grid])
  return Math.floor((height / weeks - dayHead) / titleHeight)
}

export function CalendarMonthGrid({ days, selectedDateStr, filteredEvents, onSelectDate }: CalendarMonthGridProps) {
  const { t } = useTranslation()
  const today = useToday()
  const grid = useRef<HTMLDivElement>(null)
  const weeks = days.length / 7
  const lines = useLines(grid, weeks)
  const entrance = days.find(({ dateStr }) => dateStr === selectedDateStr) ?? days.find(({ isCurrentMonth }) => isCurrentMonth)
  return (
    <div className="flex shrink-0 flex-col @4xl:min-w-0 @4xl:flex-1 @4xl:overflow-y-auto">
      <div aria-hidden className="grid grid-cols-7 border-b border-line">
        {days.slice(0, 7).map(({ dateStr }, place) => (
          <span key={dateStr} className={mergeClassNames('py-1.5 text-center text-xs font-semibold text-quiet', weekendTones[place])}>
            {showDate(dateStr, 'ddd', t)}
          </span>
        ))}
      </div>
      {/* biome-ignore lint/a11y/useSemanticElements: a group of days is no set of form fields */}
      <div
        ref={grid}
        role="group"
        aria-label={showDate(entrance?.dateStr, 'MMMM YYYY', t)}
        onKeyDown={moveFocus}
        className={mergeClassNames('grid flex-1 auto-rows-[minmax(3.25rem,1fr)] grid-cols-7', rowHeight)}
        style={{ '--weeks': weeks } as CSSProperties}
      >
        {days.map((day) => (
          <DayCell
            key={day.dateStr}
            day={day}
            events={eventsOfDay(filteredEvents, day.dateStr)}
            isSelected={day.dateStr === selectedDateStr}
            isToday={day.dateStr === today}
            isEntrance={day === entrance}
            lines={lines}
            onSelect={() => onSelectDate(day.dateStr)}
          />
        ))}
      </div>
    </div>
  )
}

type DayCellProps = {
  day: CalendarDay
  events: CalendarEvent[]
  isSelected: boolean
  isToday: boolean
  /** Where Tab leads to. */
  isEntrance: boolean
  lines: number
  onSelect(): void
}

function DayCell({ day: { dateStr, dayNumber, isCurrentMonth }, events, isSelected, isToday, isEntrance, lines, onSelect }: DayCellProps) {
  const { t } = useTranslation()
  const name = showDate(dateStr, 'dddd, D MMMM YYYY', t)
  const planned = events.length > 0 ? [t('{{count}} jadwal', { count: events.length }), ...events.map(({ title }) => title)] : []
  return (
    <button
      type="button"
      tabIndex={isEntrance ? 0 : -1}
      aria-label={[name, ...planned].join(', ')}
      aria-current={isToday ? 'date' : undefined}
      aria-pressed={isSelected}
      onClick={onSelect}
      className={mergeClassNames(
        'flex min-w-0 flex-col items-center gap-1 border-line p-1 transition-colors hover:bg-hover focus-visible:-outline-offset-2 @xl:items-stretch @xl:border-r @xl:border-b @xl:p-1.5 @xl:nth-[7n]:border-r-0',
        isSelected && 'bg-hover inset-ring inset-ring-primary @max-xl:rounded-lg',
      )}
    >
      <span className="flex items-center justify-between">
        <span
          className={mergeClassNames(
            'grid size-6 place-items-center rounded-full text-sm font-medium tabular-nums',
            !isCurrentMonth && 'font-normal text-quiet',
            isSelected && 'font-bold text-link',
            isToday && 'bg-fill font-bold text-primary-foreground opacity-100',
          )}
        >
          {dayNumber}
        </span>
        {events.length > 0 && (
          <span className="rounded-full bg-press px-1.5 text-3xs font-bold text-quiet tabular-nums @max-xl:hidden">{events.length}</span>
        )}
      </span>
      <EventMarks events={events} lines={lines} />
    </button>
  )
}

/** Titles where there is room for them, dots on a phone. The last line tells how many others there are. */
function EventMarks({ events, lines }: { events: CalendarEvent[]; lines: number }) {
  const { t } = useTranslation()
  const titles = events.length > lines ? Math.min(Math.max(lines - 1, 1), mostShown) : mostShown
  const others = lines > 1 ? events.length - titles : 0
  return (
    <span className="flex gap-0.75 @xl:h-0 @xl:grow @xl:flex-col @xl:gap-0.5 @xl:overflow-hidden">
      {events.slice(0, mostShown).map((event, place) => (
        <span key={event.id} className="contents">
          <span className={mergeClassNames('size-1.5 rounded-full @xl:hidden', kindOf(event).dot)} />
          <span
            className={mergeClassNames(
              'w-full truncate rounded-sm px-1 text-left text-2xs/4.5 font-medium @max-xl:hidden',
              events.length === 1 && 'wrap-anywhere @xl:[@media(height>=39rem)]:line-clamp-2 @xl:[@media(height>=39rem)]:whitespace-normal',
              kindOf(event).tone,
              place >= titles && 'hidden',
            )}
          >
            <span className="tabular-nums">{showDate(eventStart(event), 'HH:mm', t)}</span> <span>{event.title}</span>
          </span>
        </span>
      ))}
      {others > 0 && (
        <span className="w-full px-1 text-left text-3xs font-semibold text-quiet @max-xl:hidden">
          {t('+{{count}} lainnya', { count: others })}
        </span>
      )}
    </span>
  )
}
