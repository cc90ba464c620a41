/*
 * Narrows the given apps by tab and by search words, and groups what is left into sections. Only
 * `tab` and `query` are held here; what is shown is worked out from them and the props on each
 * render. While neither narrows anything, the featured app and the recent ones stand above the
 * sections. Opening and forgetting an app are left to the parent, which holds the recent ones.
 */
import { History, Search } from 'lucide-react'
import { useState } from 'react'
import { Button } from '@/ui/Button'
import { CollapsibleSearchInput } from '@/ui/page/CollapsibleSearchInput'
import { EmptyState } from '@/ui/page/EmptyState'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { TabbedPage } from '@/ui/page/TabbedPage'
import { CARD_STYLES } from '@/ui/tokens'
import { anyReads } from '@/ui/translation/anyReads'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { activityCategories, activityCategoryTabs, type CategoryTab } from '../activityCategories'
import { useTranslation } from '../texts'
import { AppCard } from './AppCard'
import { AppHero } from './AppHero'
import { RecentAppTile } from './RecentAppTile'

type AppCatalogProps = {
  apps: readonly ActivityApp[]
  /**
   * Shown in the order given: the heading promises the latest first, so the parent has to keep
   * them that way.
   */
  recentApps: ActivityApp[]
  onOpenDetail(app: ActivityApp): void
  onForget(app: ActivityApp): void
  onOpenSidebar(): void
}

/**
 * Without that app the first one stands in. An empty list gives undefined, which the check of
 * `featured` below catches.
 */
const featuredApp = (apps: readonly ActivityApp[]) => apps.find(({ id }) => id === 'watch-together') ?? apps[0]

/** The shop window: one app in front, those of the last days, then all of them. */
export function AppCatalog({ apps, recentApps, onOpenDetail, onForget, onOpenSidebar }: AppCatalogProps) {
  const { t } = useTranslation()
  const [tab, setTab] = useState<CategoryTab>('all')
  const [query, setQuery] = useState('')
  // Another tab or a single typed character, even a space, hides the featured and the recent apps:
  // they aren't filtered, and would stand above results they don't match.
  const isWindow = query === '' && tab === 'all'
  const featured = featuredApp(apps)
  // Both filters must let an app through: with the tab 'game', a title that matches the query
  // doesn't help an app of another category.
  const found = apps
    .filter(({ category }) => tab === 'all' || category === tab)
    .filter(({ title, description, developer }) => anyReads([title, description, developer], query, t))
  // Grouping comes after the filters, so each count is that of the matches, and a category left
  // without any shows no heading. With the tab 'game' only its own section can remain.
  const sections = activityCategories
    .map((category) => ({ ...category, apps: found.filter((app) => app.category === category.id) }))
    .filter((section) => section.apps.length > 0)

  // The empty state at the end tells a search without matches from a list that is empty without
  // one. Only the first offers a reset, and that clears the query alone: whoever searched within
  // 'game' is still on that tab afterwards.
  return (
    <TabbedPage
      isWide
      title={t('Halaman Aplikasi')}
      tabs={activityCategoryTabs.map(({ id, label }) => ({ value: id, label: t(label) }))}
      tab={tab}
      onTabChange={setTab}
      onOpenSidebar={onOpenSidebar}
      actions={<CollapsibleSearchInput value={query} onChange={setQuery} placeholder={t('Cari aktivitas...')} />}
    >
      <div className="space-y-6">
        {isWindow && featured && <AppHero app={featured} onOpen={() => onOpenDetail(featured)} />}
        {isWindow && recentApps.length > 0 && (
          <section>
            <SectionHeader
              icon={History}
              title={t('Terakhir dilihat')}
              count={recentApps.length}
              description={t('Diurutkan dari yang paling baru dibuka')}
            />
            <ul className="-mx-2 mt-1 flex overflow-x-auto px-2 scrollbar-none">
              {recentApps.map((app) => (
                <RecentAppTile key={app.id} app={app} onOpen={() => onOpenDetail(app)} onRemove={() => onForget(app)} />
              ))}
            </ul>
          </section>
        )}
        {sections.map(({ id, icon: Icon, title, description, apps: listed }) => (
          <section key={id}>
            <SectionHeader
              title={
                <span className="flex items-center gap-2">
                  <Icon className="size-4 shrink-0 text-link" />
                  {t(title)}
                </span>
              }
              count={listed.length}
              description={t(description)}
            />
            <div className={`mt-3 ${CARD_STYLES.CARD_GRID}`}>
              {listed.map((app) => (
                <AppCard key={app.id} app={app} onOpenDetail={onOpenDetail} />
              ))}
            </div>
          </section>
        ))}
        {found.length === 0 && (
          <EmptyState
            icon={<Search aria-hidden />}
            title={t('Tidak Ada Aktivitas Ditemukan')}
            description={
              query
                ? t('Tidak ada aktivitas yang cocok dengan "{{query}}". Coba kata kunci lain.', { query })
                : t('Belum ada aktivitas yang tersedia di kategori ini.')
            }
            action={
              query && (
                <Button type="button" variant="outline" size="sm" onClick={() => setQuery('')}>
                  {t('Atur Ulang Pencarian')}
                </Button>
              )
            }
          />
        )}
      </div>
    </TabbedPage>
  )
}
