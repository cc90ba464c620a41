/*
 * Turns a colony's stored rows into the figures of its insights. One moment, start, splits the
 * messages of people into recent ones and those before, and nearly everything else is counted from
 * these two parts and the current members. Days and hours follow the time zone of the process,
 * while the split itself compares ISO strings.
 */
import type { ColonyInsights } from '@/core/records'
import { showsMessages } from '@/core/services/resolveChannelKind'
import { announces } from './channelRecord'
import type { Membership, ReadMark, StoredChannel, StoredMessage, TalkTime } from './store/rows'

type Message = Pick<StoredMessage, 'senderId' | 'createdAt' | 'bot'>
type Written = { channel: StoredChannel; messages: Message[] }
/** `left`: how many have been members and are no more. */
type Sources = {
  hubId: string
  days: number
  members: Membership[]
  left: number
  written: Written[]
  readMarks: ReadMark[]
  talks: TalkTime[]
}

/**
 * In milliseconds, as Date.now() counts.
 */
const day = 24 * 60 * 60 * 1000
const two = (value: number): string => String(value).padStart(2, '0')

/** The date as people there count it. */
export const dateOf = (time: string | number): string => {
  const date = new Date(time)
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
}
/**
 * An empty whole gives 0% instead of NaN. 3 of 8 is 37.5 and becomes 38%.
 */
const percent = (part: number, whole: number): string => `${whole === 0 ? 0 : Math.round((part / whole) * 100)}%`
/**
 * From 4 to 6 is 50%, from 4 to 3 is -25%. Without anything before there is no base, so the text
 * stays empty.
 */
const trend = (now: number, before: number): string => (before === 0 ? '' : percent(now - before, before))

/** What a colony did in the last days, beside as many days before them. */
export function insightsOf({ hubId, days, members, left, written, readMarks, talks }: Sources): ColonyInsights {
  // The comparisons with start below are between strings, which order by time only while the rows
  // hold the same UTC format as toISOString.
  const start = new Date(Date.now() - days * day).toISOString()
  const people = written.flatMap(({ messages }) => messages).filter((message) => !message.bot)
  const recent = people.filter((message) => message.createdAt > start)
  const present = new Set(members.map(({ userId }) => userId))
  // Counts each person once, and only those who are still members, so that the share of active
  // members can't be raised by people who left.
  const writers = (messages: Message[]) => new Set(messages.map((message) => message.senderId).filter((id) => present.has(id)))
  // A message written exactly at start counts as before, so none is in both parts. How far back
  // the earlier part reaches depends on the messages passed in.
  const [active, former] = [writers(recent), writers(people.filter((message) => message.createdAt <= start))]
  const welcomed = members.filter((member) => member.onboardedAt)
  const announcements = new Set(written.filter(({ channel }) => announces(channel)).map(({ channel }) => channel.id))
  const views = readMarks.filter((mark) => announcements.has(mark.channelId) && mark.readAt > start).length
  const hours = Array.from({ length: 24 }, (_, hour) => recent.filter((message) => new Date(message.createdAt).getHours() === hour).length)

  return {
    hubId,
    timeRangeDays: days,
    peakHoursSummary: peakHours(hours),
    overview: {
      totalMembers: members.length,
      communicators: active.size,
      communicatorsTrend: trend(active.size, former.size),
      memberRetention: percent(members.length, members.length + left),
      memberRetentionTrend: '',
      welcomeCompletion: welcomed.length === 0 ? '-' : percent(welcomed.length, members.length), // perhaps nobody was asked
      welcomeCompletionTrend:
        welcomed.length === 0 ? '' : percent(welcomed.filter((member) => (member.onboardedAt ?? '') > start).length, members.length),
      announcementViews: views,
      announcementViewsTrend: '',
      engagementScore: Math.min(100, Math.round((active.size / Math.max(1, members.length)) * 100)),
    },
    dailyActivity: Array.from({ length: days }, (_, index) => {
      // Runs from the oldest day to today: with 7 days, index 0 is six days ago and index 6 is
      // today.
      const date = dateOf(Date.now() - (days - 1 - index) * day)
      const messages = recent.filter((message) => dateOf(message.createdAt) === date)
      const seconds = talks.filter((talk) => talk.date === date).reduce((sum, talk) => sum + talk.seconds, 0)
      return { date, messages: messages.length, activeMembers: writers(messages).size, voiceMinutes: Math.round(seconds / 60) }
    }),
    hourlyDistribution: hours.map((count, hour) => ({ hour, hourLabel: `${two(hour)}:00`, count })),
    channelBreakdown: written
      .filter(({ channel }) => showsMessages(channel))
      .map(({ channel, messages }) => {
        const messageCount = messages.filter((message) => !message.bot && message.createdAt > start).length
        // The whole is every recent message, also those in channels that the filter above drops,
        // so the shares needn't add up to 100.
        const share = recent.length === 0 ? 0 : Math.round((messageCount / recent.length) * 100)
        return { channelId: channel.id, channelName: channel.name, channelType: channel.type, messageCount, percent: share }
      })
      .sort((a, b) => b.messageCount - a.messageCount),
  }
}

/** The three hours in a row with the most messages. */
function peakHours(hours: number[]): string {
  // The modulo carries the sum past midnight: hour 23 adds hours 0 and 1.
  const sums = hours.map((count, hour) => count + (hours[(hour + 1) % 24] ?? 0) + (hours[(hour + 2) % 24] ?? 0))
  const most = Math.max(...sums)
  // Among equal sums the earliest start wins. A start of 22 reads 22:00 - 01:00.
  const start = sums.indexOf(most)
  return most === 0 ? '-' : `${two(start)}:00 - ${two((start + 3) % 24)}:00`
}
