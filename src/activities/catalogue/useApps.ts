import { useLiveValue } from '@/core/liveValue'
import { useLoad } from '@/core/useLoad'
import { useWhereabouts } from '@/core/whereabouts'
import type { ActivityApp } from './ActivityApp'
import { appCatalogue } from './appCatalogue'
import { appIn } from './findApp'

/** For a list of the apps, which asks anew whenever it opens. */
export function useApps(): readonly ActivityApp[] {
  useLoad('catalogue', appCatalogue.load)
  return useLiveValue(appCatalogue)
}

/** One app, wherever it is named; undefined without an id. */
export function useApp<Id extends string | null>(appId: Id): Id extends string ? ActivityApp : ActivityApp | undefined
export function useApp(appId: string | null): ActivityApp | undefined {
  const { colonies } = useWhereabouts()
  useLoad(appId ?? '', appCatalogue.loadOnce)
  const apps = useLiveValue(appCatalogue)
  return appId === null ? undefined : appIn(apps, appId, colonies)
}
