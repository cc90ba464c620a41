import { activityApps } from '@/core/activityApps'
import './texts'
import type { ActivityApp } from './ActivityApp'
import { resolveAppIcon } from './resolveAppIcon'

/** What everybody can start, also while the service says nothing. */
export const builtInApps: readonly ActivityApp[] = activityApps.map(({ chat, ...app }) => ({
  ...app,
  icon: resolveAppIcon(app.id),
  supportedLanguages: ['English, US', 'Bahasa Indonesia'],
}))
