import { createLiveValue } from '@/core/liveValue'
import type { Colony } from '@/core/records'
import { isBuiltIn, normalizeAppId } from './normalizeAppId'

/** A small game that every colony can play, though it stands in no catalogue. */
export const farmingDemo = { id: 'farm-merge', name: 'Farm Merge' }

/** The apps of the service's catalogue, once it has been read. */
export const listedAppIds = createLiveValue<readonly string[]>([])

/** Undefined for what is neither built in nor listed nor installed in one of these colonies. */
export function knownAppId(asked: string, colonies: readonly Colony[], listed: readonly string[] = []): string | undefined {
  const appId = normalizeAppId(asked)
  const isInstalled = () => colonies.some(({ installedApps = [] }) => installedApps.some(({ id }) => id === appId))
  return isBuiltIn(appId) || appId === farmingDemo.id || listed.includes(appId) || isInstalled() ? appId : undefined
}
