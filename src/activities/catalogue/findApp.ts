import type { Colony } from '@/core/records'
import { farmingDemo } from '../knownAppId'
import { normalizeAppId } from '../normalizeAppId'
import type { ActivityApp } from './ActivityApp'
import { appCatalogue } from './appCatalogue'
import { builtInApps } from './builtInApps'
import { resolveAppIcon } from './resolveAppIcon'

export const nameOfApp = (appId: string, colony?: Colony): string =>
  [...(colony?.installedApps ?? []), farmingDemo].find(({ id }) => id === appId)?.name ?? appId

/** What is known of a running app: from the catalogue, else from the colony that installed it. */
export function appIn(apps: readonly ActivityApp[], appId: string, colony?: Colony): ActivityApp {
  const known = [...apps, ...builtInApps].find(({ id }) => id === normalizeAppId(appId))
  if (known) return known
  const title = nameOfApp(appId, colony)
  return {
    id: appId,
    title,
    bannerTitle: title.toUpperCase(),
    developer: 'Colony Bot',
    category: 'game',
    icon: resolveAppIcon(appId),
    accentColor: '#3b82f6',
    bannerImage: null,
    tagline: 'Aplikasi terpasang di Colony',
    description: `Aplikasi internal terpasang di koloni ${colony?.name ?? ''}`.trim(),
    overviewLong: '',
    howToPlay: '',
    serverCount: '',
    supportedLanguages: [],
    screenshots: [],
  }
}

/** For a single moment; what stays on the screen takes `useApp`, which hears of new words. */
export const findApp = (appId: string, colony?: Colony): ActivityApp => appIn(appCatalogue.read(), appId, colony)
