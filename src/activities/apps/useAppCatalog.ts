import { useState } from 'react'
import { useLoad } from '@/core/useLoad'
import type { ActivityApp } from '../catalogue/ActivityApp'
import { appsApi } from '../catalogue/appsApi'
import { builtInApps } from '../catalogue/builtInApps'

/** The built-in apps at once, the service's words for them when they come. */
export function useAppCatalog() {
  const [apps, setApps] = useState<readonly ActivityApp[]>(builtInApps)
  useLoad('catalogue', async (isCurrent) => {
    const answer = await appsApi.getApps()
    if (isCurrent() && answer.length > 0) setApps(answer)
  })
  const replaceApp = (app: ActivityApp) => setApps((now) => now.map((one) => (one.id === app.id ? app : one)))
  return { apps, replaceApp }
}
