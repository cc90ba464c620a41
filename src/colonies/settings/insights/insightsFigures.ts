/*
 * Works out the numbers behind the insights charts: sums, averages, column heights and which hours
 * belong to the peak. All of it is pure, so the components can call it on every render.
 */
import type { ColonyInsights } from '@/core/records'

type Daily = ColonyInsights['dailyActivity'][number]
type Hourly = ColonyInsights['hourlyDistribution'][number]

export const ranges = [7, 14, 30] as const
export type Range = (typeof ranges)[number]

export const totalMessages = (days: Daily[]): number => days.reduce((sum, day) => sum + day.messages, 0)

/**
 * An empty list gives 0, where the division would give NaN.
 */
export const averagePerDay = (days: Daily[]): number => (days.length === 0 ? 0 : Math.round(totalMessages(days) / days.length))

/**
 * One count above zero anywhere is enough. Retention and onboarding figures aren't asked, so they
 * don't count as data by themselves.
 */
export const hasData = ({ overview, dailyActivity, channelBreakdown }: ColonyInsights): boolean =>
  overview.communicators > 0 ||
  overview.announcementViews > 0 ||
  dailyActivity.some(({ messages }) => messages > 0) ||
  channelBreakdown.some(({ messageCount }) => messageCount > 0)

/** Heights in per cent of the chart. The least height keeps every column within reach of the pointer. */
function heights(counts: number[], least: number): number[] {
  // The 1 keeps an empty or all-zero list from dividing by zero. Counts of 0, 5 and 20 with a
  // least height of 8 become 8, 25 and 100.
  const scale = Math.max(1, ...counts)
  return counts.map((count) => Math.max(least, Math.round((count / scale) * 100)))
}

export const dayHeights = (days: Daily[]): number[] =>
  heights(
    days.map(({ messages }) => messages),
    8,
  )

export const hourHeights = (hours: Hourly[]): number[] =>
  heights(
    hours.map(({ count }) => count),
    6,
  )

/** `peak` as it is shown: `19:00 - 22:00`, or `-`. */
export function isInPeak({ hour }: Hourly, peak: string): boolean {
  // `19:00 - 22:00` gives 19 and 22. For `-` both are NaN, every comparison below is false, and no
  // hour is in the peak.
  const [from = Number.NaN, to = Number.NaN] = peak.split(' - ').map((time) => Number.parseInt(time, 10))
  // The end is excluded: 19 to 22 covers 19, 20 and 21. When the start isn't below the end the
  // peak runs past midnight, so 22 to 1 covers 22, 23 and 0.
  return from < to ? hour >= from && hour < to : hour >= from || hour < to
}
