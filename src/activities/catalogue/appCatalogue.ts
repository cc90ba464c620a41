import { createLiveValue } from '@/core/liveValue'
import { listedAppIds } from '../knownAppId'
import type { ActivityApp } from './ActivityApp'
import { appsApi } from './appsApi'
import { builtInApps } from './builtInApps'

const apps = createLiveValue<readonly ActivityApp[]>(builtInApps)
let firstLoad: Promise<void> | undefined

async function load(): Promise<void> {
  const answer = await appsApi.getApps()
  if (answer === builtInApps) {
    firstLoad = undefined // a service that is silent takes back nothing, and is asked again
  } else {
    apps.write(answer)
    listedAppIds.write(answer.map(({ id }) => id))
  }
}

/** The apps as this page knows them now, in the words of those who run the service. Whatever names an app reads it here. */
export const appCatalogue = {
  ...apps,
  load,
  /** For a name alone once is enough. */
  loadOnce: (): Promise<void> => {
    firstLoad ??= load()
    return firstLoad
  },
  replace: (app: ActivityApp): void => apps.write((now) => now.map((one) => (one.id === app.id ? app : one))),
}
