/*
 * Describes the app categories twice: at length and with icons for the catalogue's sections,
 * briefly for its tabs and the cards. The texts are kept untranslated; the components that show
 * them pass them through `t`.
 */
import type { KnownText } from '@/core/KnownText'
import type { ActivityApp, AppIcon } from '../catalogue/ActivityApp'
import { appIconRegistry } from '../catalogue/resolveAppIcon'

type CategoryId = ActivityApp['category']
type ActivityCategory = { id: CategoryId; title: KnownText; description: KnownText; icon: AppIcon }

/**
 * `AppCatalog` shows its sections in this order, and an app whose category has no entry here gets
 * into none of them.
 */
export const activityCategories: readonly ActivityCategory[] = [
  {
    id: 'productivity',
    title: 'Utilitas & Produktivitas',
    description: 'Papan tulis kolaboratif, berbagi layar, dan alat pendukung kerja tim.',
    icon: appIconRegistry.Sparkles,
  },
  {
    id: 'game',
    title: 'Game & Rekreasi',
    description: 'Mainkan berbagai mini-game multiplayer interaktif bersama di channel suara.',
    icon: appIconRegistry.Gamepad2,
  },
  {
    id: 'entertainment',
    title: 'Hiburan & Co-Watch',
    description: 'Nonton bareng video streaming dan nikmati konten hiburan secara sinkron.',
    icon: appIconRegistry.Tv,
  },
]

export type CategoryTab = 'all' | CategoryId

/**
 * `categoryLabel` below reads these too: 'game' gives 'Game', while 'all', which is a tab but no
 * category, gives 'Hiburan'.
 */
export const activityCategoryTabs: readonly { id: CategoryTab; label: KnownText }[] = [
  { id: 'all', label: 'Semua' },
  { id: 'productivity', label: 'Utilitas' },
  { id: 'game', label: 'Game' },
  { id: 'entertainment', label: 'Hiburan' },
]

/** On cards; a category that nobody knows is fun. */
export const categoryLabel = (category: string): KnownText =>
  activityCategoryTabs.find(({ id }) => id === category && id !== 'all')?.label ?? 'Hiburan'
