import type { Colony } from '@/core/records'
import { isBuiltIn, normalizeAppId } from './normalizeAppId'

/** A small game that every colony can play, though it stands in no catalogue. */
export const farmingDemo = { id: 'farm-merge', name: 'Farm Merge' }

/** Undefined for what is neither built in nor installed in one of these colonies. */
export function knownAppId(asked: string, colonies: readonly Colony[]): string | undefined {
  const appId = normalizeAppId(asked)
  const isInstalled = () => colonies.some(({ installedApps = [] }) => installedApps.some(({ id }) => id === appId))
  return isBuiltIn(appId) || appId === farmingDemo.id || isInstalled() ? appId : undefined
}
