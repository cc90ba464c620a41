import dayjs from 'dayjs'
import { useSyncExternalStore } from 'react'

function watchClock(onTick: () => void): () => void {
  const timer = setInterval(onTick, 30_000)
  return () => clearInterval(timer)
}

/** The day here, such as 2026-03-05. People keep the page open over midnight, and through journeys: whoever asks is drawn anew then. */
export const useToday = (): string => useSyncExternalStore(watchClock, () => dayjs().format('YYYY-MM-DD'))
