import { useEffect, useState } from 'react'
import { readItem, writeItem } from '@/core/storage'

/** When this person has last looked at their calls, before now. */
export function useLastLook(): string {
  const [lastLook] = useState(() => readItem('quorvane_calls_seen_at'))
  useEffect(() => void writeItem('quorvane_calls_seen_at', new Date().toISOString()), [])
  return lastLook
}
