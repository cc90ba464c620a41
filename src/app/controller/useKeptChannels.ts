import { useEffect, useRef } from 'react'
import { storedToken } from '@/core/http'
import { loadStoredChannels, loadStoredDmChannels, saveStoredChannels, saveStoredDmChannels, tidyDmChannels } from '@/core/localCache'
import { rebase } from '@/core/rebase'
import type { Channel } from '@/core/records'

const saveDelay = 200

/** What still waits comes and goes with its shelf alone. */
const settledOthers = (channels: Channel[]) => channels.filter(({ id, delivery }) => !id.startsWith('dm-') && !delivery)

/**
 * Does to the stored lists what changes in the page's own, once it has been quiet for a moment or the page goes: other tabs and the
 * service may have left something there, too.
 */
export function useKeptChannels(channels: Channel[]): void {
  const kept = useRef(channels)
  useEffect(() => {
    const session = storedToken()
    const keep = () => {
      if (!session || storedToken() !== session) return // they were somebody else's
      const before = kept.current
      saveStoredDmChannels(rebase(tidyDmChannels(before), tidyDmChannels(channels), loadStoredDmChannels()))
      saveStoredChannels(rebase(settledOthers(before), settledOthers(channels), loadStoredChannels()))
      kept.current = channels
    }
    const timer = setTimeout(keep, saveDelay) // each message changes a count
    window.addEventListener('pagehide', keep)
    return () => {
      clearTimeout(timer)
      window.removeEventListener('pagehide', keep)
    }
  }, [channels])
}
