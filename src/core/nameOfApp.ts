import { farmingDemo } from './activityAppIds'
import { activityApps } from './activityApps'
import { normalizeAppId } from './normalizeAppId'
import type { Colony } from './records'

const builtIn = activityApps.map(({ id, title }) => ({ id, name: title }))

/** What the page calls an app. An id may be anybody's words: what no one here knows has one name for all. */
export const nameOfApp = (appId: string, colony?: Pick<Colony, 'installedApps'>): string =>
  [...builtIn, ...(colony?.installedApps ?? []), farmingDemo].find(({ id }) => id === normalizeAppId(appId))?.name ??
  'Aplikasi tidak dikenal'
