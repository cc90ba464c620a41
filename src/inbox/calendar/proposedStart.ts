import dayjs from 'dayjs'

/** Two in the afternoon. Where that is over today, the next full hour, which may be tomorrow's first. */
export function proposedStart(day: string, now: Date): { day: string; time: string } {
  const isOver = dayjs(now).format('YYYY-MM-DD') === day && now.getHours() >= 14
  const next = dayjs(now).add(1, 'hour').startOf('hour')
  return isOver ? { day: next.format('YYYY-MM-DD'), time: next.format('HH:mm') } : { day, time: '14:00' }
}
