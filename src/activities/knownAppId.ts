import { farmingDemo } from '@/core/activityAppIds'
import { createLiveValue } from '@/core/liveValue'
import { isBuiltIn, normalizeAppId } from '@/core/normalizeAppId'
import type { Colony } from '@/core/records'

/** The apps of the service's catalogue, once it has been read. */
export const listedAppIds = createLiveValue<readonly string[]>([])

/** Undefined for what is neither built in nor listed nor installed in one of these colonies. */
export function knownAppId(asked: string, colonies: readonly Colony[], listed: readonly string[] = []): string | undefined {
  const appId = normalizeAppId(asked)
  const isInstalled = () => colonies.some(({ installedApps = [] }) => installedApps.some(({ id }) => id === appId))
  return isBuiltIn(appId) || appId === farmingDemo.id || listed.includes(appId) || isInstalled() ? appId : undefined
}
