import { useEffect, useState } from 'react'
import type { Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { listen } from '@/core/windowEvents'

/**
 * The public colonies; null until the first answer. They are asked for again on every `occasion`, and whenever the stored
 * colonies have changed. Only an occasion also asks for one's own: that stores them, and so announces a change.
 */
export function useDirectory(occasion: string): Colony[] | null {
  const [directory, setDirectory] = useState<Colony[] | null>(null)

  useEffect(() => {
    let latest = 0
    const load = async () => {
      const request = ++latest
      const colonies = await coloniesApi.getDiscoverColonies()
      if (request === latest) setDirectory(colonies)
    }
    const stop = listen('quorvane_colonies_changed', load)
    if (occasion) void coloniesApi.getColonies().then(load)
    return () => {
      latest = Number.NaN // nothing equals it: what is still on its way comes too late
      stop()
    }
  }, [occasion])

  return directory
}
