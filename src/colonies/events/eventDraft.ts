import dayjs from 'dayjs'
import type { CalendarEvent, Channel } from '@/core/records'
import { ownTimeZone } from '@/core/timeZone'

/** What the steps of the wizard fill in. */
export type EventDraft = {
  place: 'voice' | 'external'
  voiceChannelId: string
  location: string
  topic: string
  date: string
  time: string
  description: string
}

/** What each step of the wizard shows and changes. */
export type EventStepProps = { draft: EventDraft; change(fields: Partial<EventDraft>): void; voiceChannels: Channel[] }

export type PlannedEvent = Pick<CalendarEvent, 'title' | 'description' | 'type' | 'startTime' | 'channelId' | 'channelName' | 'status'>

/** The next full hour; date and time are those of one moment, also shortly before midnight. */
export function newDraft(voiceChannels: Channel[], now = new Date()): EventDraft {
  const start = dayjs(now).add(1, 'hour').startOf('hour')
  return {
    place: voiceChannels.length > 0 ? 'voice' : 'external',
    voiceChannelId: voiceChannels[0]?.id ?? '',
    location: '',
    topic: '',
    date: start.format('YYYY-MM-DD'),
    time: start.format('HH:mm'),
    description: '',
  }
}

/** As clocks here show it. */
export const startOf = ({ date, time }: EventDraft) => ({ startTime: `${date}T${time}:00`, timeZone: ownTimeZone() })

export function plan(draft: EventDraft, channels: Channel[]): PlannedEvent {
  const isVoice = draft.place === 'voice'
  const voiceChannel = channels.find(({ id }) => id === draft.voiceChannelId)
  return {
    title: draft.topic.trim(),
    description: draft.description.trim() || undefined,
    type: isVoice ? 'meeting' : 'activity',
    startTime: startOf(draft).startTime,
    channelId: isVoice ? draft.voiceChannelId : undefined,
    channelName: isVoice ? voiceChannel?.name : draft.location,
    status: 'scheduled',
  }
}
