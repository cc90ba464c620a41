import type { AdministrationPages } from '@/colonies/settings/AdministrationPages'

/**
 * The pages that colony administration adds to a colony's settings, loaded when they are opened:
 * `roles: lazy(() => untilLoaded(() => import('@/administration/…')))`. With its page a section's menu entries and links appear.
 */
export const administrationPages: AdministrationPages = {}
