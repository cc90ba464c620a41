/*
 * Gives each kind of calendar event its title, icon and colours, ready to be looked up by the
 * event's type.
 */
import { type LucideIcon, PartyPopper, SquareCheckBig, Video } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { CalendarEvent } from '@/core/records'
import { tones } from '../tones'

export type EventKind = CalendarEvent['type']

export const eventKinds: Record<EventKind, { title: KnownText; icon: LucideIcon; tone: string; dot: string }> = {
  meeting: { title: 'Video Call / Meeting', icon: Video, tone: tones.blue, dot: 'bg-link' },
  task: { title: 'Tugas / Task', icon: SquareCheckBig, tone: tones.amber, dot: 'bg-warn' },
  activity: { title: 'Aktivitas / Event', icon: PartyPopper, tone: tones.purple, dot: 'bg-purple-500' },
}

/**
 * A type that the table lacks at run time gets the look of an activity instead of undefined.
 */
export const kindOf = ({ type }: CalendarEvent) => eventKinds[type] ?? eventKinds.activity
