import { nameOfApp } from '@/core/nameOfApp'
import { normalizeAppId } from '@/core/normalizeAppId'
import type { Colony } from '@/core/records'
import type { ActivityApp } from './ActivityApp'
import { appCatalogue } from './appCatalogue'
import { builtInApps } from './builtInApps'
import { resolveAppIcon } from './resolveAppIcon'

/** What is known of a running app: from the catalogue, else from a colony that has installed it. */
export function appIn(apps: readonly ActivityApp[], appId: string, colonies: readonly Colony[] = []): ActivityApp {
  const known = [...apps, ...builtInApps].find(({ id }) => id === normalizeAppId(appId))
  if (known) return known
  const colony = colonies.find(({ installedApps = [] }) => installedApps.some(({ id }) => id === appId))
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
    supportedLanguages: [],
    screenshots: [],
  }
}

/** For a single moment; what stays on the screen takes `useApp`, which hears of new words. */
export const findApp = (appId: string, colonies?: readonly Colony[]): ActivityApp => appIn(appCatalogue.read(), appId, colonies)
