import { useEffect, useState, useSyncExternalStore } from 'react'
import type { CallLogEntry } from '@/core/records'
import { readItem, writeItem } from '@/core/storage'
import { announce, listen } from '@/core/windowEvents'

const lastSeen = () => readItem('quorvane_calls_seen_at')
const watchLooks = (onChange: () => void) => listen('quorvane_calls_seen', onChange)

const missedAfter = (calls: CallLogEntry[], moment: string): number =>
  calls.filter(({ type, timestamp }) => type === 'missed' && timestamp > moment).length

/** How many were missed since this person has last looked at their calls. */
export function useNewlyMissed(calls: CallLogEntry[]): number {
  return missedAfter(calls, useSyncExternalStore(watchLooks, lastSeen))
}

/** The same for where the calls are looked at: the count stays for as long as one looks, and is gone everywhere else. */
export function useMissedAtLook(calls: CallLogEntry[]): number {
  const [before] = useState(lastSeen)
  const newest = calls[0]?.timestamp ?? ''
  useEffect(() => {
    if (newest <= lastSeen()) return
    writeItem('quorvane_calls_seen_at', newest)
    announce('quorvane_calls_seen')
  }, [newest])
  return missedAfter(calls, before)
}
