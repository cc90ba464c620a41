import { loadStoredChannels, loadStoredDmChannels, saveStoredChannels, saveStoredDmChannels, tidyDmChannels } from '@/core/localCache'
import { rebase } from '@/core/rebase'
import type { Channel } from '@/core/records'

/**
 * Does to the stored lists what has changed in the page's own: other tabs and the service may have left something there, too. What
 * still waits comes and goes with its shelf alone.
 */
export function keepChannels(before: Channel[], now: Channel[]): void {
  saveStoredDmChannels(rebase(tidyDmChannels(before), tidyDmChannels(now), loadStoredDmChannels()))
  const others = (channels: Channel[]) => channels.filter(({ id, delivery }) => !id.startsWith('dm-') && !delivery)
  saveStoredChannels(rebase(others(before), others(now), loadStoredChannels()))
}
