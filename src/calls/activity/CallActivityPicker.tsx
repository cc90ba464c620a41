/*
 * Shows a dialog in which people choose an activity, from the catalogue or from the colony's
 * installed apps, and stop the one that runs. The search text and the category are its own state;
 * both lists are worked out from them anew on each render. What runs comes in as activeAppId,
 * which marks the matching card and feeds the strip in the header. Launching and stopping are
 * handed to the parent, and a launch doesn't close the dialog from here.
 */
import { Search, X } from 'lucide-react'
import { useState } from 'react'
import type { ActivityApp } from '@/activities/catalogue/ActivityApp'
import { AppTile } from '@/activities/catalogue/AppTile'
import { useApp, useApps } from '@/activities/catalogue/useApps'
import { activityPanes } from '@/activities/stage/activityPanes'
import { anyContains } from '@/core/anyContains'
import type { KnownText } from '@/core/KnownText'
import type { Colony } from '@/core/records'
import { Dialog, DialogClose, DialogContent, DialogDescription, DialogTitle } from '@/ui/Dialog'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SearchInput } from '@/ui/SearchInput'
import { Tag } from '@/ui/Tag'
import { Tooltip } from '@/ui/Tooltip'
import { anyReads } from '@/ui/translation/anyReads'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../texts'
import { ActivityPickerCard } from './ActivityPickerCard'
import { InstalledAppCard } from './InstalledAppCard'

/**
 * The parent owns whether the dialog is open and what runs. Without a colony the picker offers the
 * catalogue alone.
 */
type CallActivityPickerProps = {
  isOpen: boolean
  onClose(): void
  activeAppId: string | null
  activeColony?: Colony
  onLaunchApp(appId: string): void
  onStopActivity(): void
}

type Category = 'all' | 'game' | 'entertainment' | 'productivity' | 'colony'

/**
 * The tabs that are there in every call. 'colony' is missing on purpose of the list's use: its tab
 * is added while rendering, once there is something to put under it.
 */
const categories: { id: Category; name: KnownText }[] = [
  { id: 'all', name: 'Semua' },
  { id: 'game', name: 'Game' },
  { id: 'entertainment', name: 'Hiburan' },
  { id: 'productivity', name: 'Produktivitas' },
]

/** What people in a call can do together. */
export default function CallActivityPicker({
  isOpen,
  onClose,
  activeAppId,
  activeColony,
  onLaunchApp,
  onStopActivity,
}: CallActivityPickerProps) {
  const { t } = useTranslation()
  // Search and category belong to the picker and not to the dialog's content, and nothing here
  // resets them on closing: they last as long as the parent keeps this component mounted.
  const [search, setSearch] = useState('')
  const [category, setCategory] = useState<Category>('all')
  const catalogApps = useApps()
  // Without a match for the id there is no strip with the stop button, though the cards still
  // compare with activeAppId itself.
  const activeApp = useApp(activeAppId)

  // An installed app counts only if activityPanes has an entry under its id; the others are left
  // out of the cards and of the tab's number. No colony, or one without a list, gives an empty
  // array.
  const installed = (activeColony?.installedApps ?? []).filter(({ id }) => activityPanes.has(id))
  // Only the catalogue's own categories narrow. 'all' and 'colony' both leave the two lists whole;
  // they differ in the quick start row, which is there for 'all' alone.
  const isNarrowed = category !== 'all' && category !== 'colony'
  // A search of nothing but spaces filters like no search at all. Any other text goes on
  // untrimmed. The quick start row and the last heading look at the raw text instead, so a single
  // space already hides the row and turns the heading into that of search results.
  const wanted = search.trim() ? search : ''
  // Category first, then text: with 'game' chosen, a productivity app stays out even if its title
  // matches. The search gets t as well because titles and taglines are shown translated where a
  // translation is known.
  const filteredApps = catalogApps
    .filter((app) => !isNarrowed || app.category === category)
    .filter(({ title, description, tagline, developer }) => anyReads([title, description, tagline, developer], wanted, t))
  // Installed apps have no category to compare here, so under 'game' and its like they disappear
  // altogether. Their names are shown as they are, hence the plain comparison without t; the id
  // can be searched too.
  const filteredInstalledApps = isNarrowed ? [] : installed.filter(({ id, name }) => anyContains([name, id], wanted))
  const tabs = categories.map(({ id, name }) => ({ id, label: t(name) }))
  // The map above made a new array, so this push doesn't touch the shared categories. The number
  // counts all installed apps that can run, whatever is typed: with three of them and a search
  // that fits one, the tab says (3) while the tag over the cards counts 1.
  if (installed.length > 0) tabs.push({ id: 'colony', label: `${t('Aplikasi Colony')} (${installed.length})` })

  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent
        showCloseButton={false}
        className="flex h-145 max-h-[85vh] flex-col gap-0 overflow-hidden bg-card p-0 sm:max-w-2xl sm:p-0"
      >
        <header className="shrink-0 border-b border-line px-5 pt-4 pb-3">
          <div className="flex items-start gap-2">
            <div className="min-w-0 flex-1">
              <DialogTitle className="text-base font-bold">{t('Aktivitas')}</DialogTitle>
              <DialogDescription>{t('Jelajahi dan jalankan aktivitas bersama di panggilan ini')}</DialogDescription>
            </div>
            <DialogClose asChild>
              <IconButton icon={X} label={t('Tutup')} />
            </DialogClose>
          </div>
          <div className="mt-3 flex">
            <SearchInput autoFocus value={search} onChange={setSearch} placeholder={t('Cari aktivitas, game, atau bot...')} />
          </div>
          <div className="mt-3 flex gap-1.5 overflow-x-auto scrollbar-none">
            {tabs.map(({ id, label }) => (
              <CategoryButton key={id} label={label} isChosen={id === category} onChoose={() => setCategory(id)} />
            ))}
          </div>
          {activeApp && <RunningActivity app={activeApp} onStop={onStopActivity} />}
        </header>
        <div className="min-h-0 flex-1 space-y-5 overflow-y-auto px-5 py-4">
          {search === '' && category === 'all' && (
            <section>
              <Heading>{t('Mulai cepat')}</Heading>
              <div className="-m-1 flex gap-2.5 overflow-x-auto p-1 scrollbar-none">
                {catalogApps.map((app) => (
                  <Tooltip key={app.id} label={translateIfKnown(app.title, t)} side="bottom" delay={150}>
                    <button
                      type="button"
                      aria-label={translateIfKnown(app.title, t)}
                      onClick={() => onLaunchApp(app.id)}
                      className="rounded-xl"
                    >
                      <AppTile app={app} className="size-12 rounded-xl" />
                    </button>
                  </Tooltip>
                ))}
              </div>
            </section>
          )}
          {filteredInstalledApps.length > 0 && (
            <section>
              <Heading tag={t('{{count}} Terpasang', { count: filteredInstalledApps.length })}>{t('Aplikasi & Bot Colony Ini')}</Heading>
              <div className="grid gap-3 sm:grid-cols-2">
                {filteredInstalledApps.map(({ id, name }) => (
                  <InstalledAppCard key={id} name={name} isRunning={id === activeAppId} onLaunch={() => onLaunchApp(id)} />
                ))}
              </div>
            </section>
          )}
          <section>
            <Heading>{t(search === '' ? 'Aktivitas' : 'Hasil Pencarian')}</Heading>
            {filteredApps.length === 0 ? (
              <p className="py-8 text-center text-sm">
                <Search aria-hidden className="mx-auto mb-2 size-8 text-quiet opacity-60" />
                {t('Tidak ada aktivitas ditemukan')}
                <span className="block text-xs text-quiet">{t('Coba gunakan kata kunci pencarian yang lain')}</span>
              </p>
            ) : (
              <div className="grid gap-3 sm:grid-cols-2">
                {filteredApps.map((app) => (
                  <ActivityPickerCard key={app.id} app={app} isRunning={app.id === activeAppId} onLaunch={() => onLaunchApp(app.id)} />
                ))}
              </div>
            )}
          </section>
        </div>
      </DialogContent>
    </Dialog>
  )
}

const Heading = ({ children, tag }: { children: string; tag?: string }) => (
  <h3 className="mb-2.5 flex items-center gap-2 text-sm font-semibold">
    {children}
    {tag && <Tag>{tag}</Tag>}
  </h3>
)

/**
 * One of a row of toggles of which a single one is pressed, since the parent compares each id with
 * the one chosen category. Pressing the chosen one again changes nothing.
 */
function CategoryButton({ label, isChosen, onChoose }: { label: string; isChosen: boolean; onChoose(): void }) {
  return (
    <button
      type="button"
      aria-pressed={isChosen}
      onClick={onChoose}
      className={mergeClassNames(
        'h-8 shrink-0 rounded-lg px-3 text-sm font-medium text-quiet -outline-offset-2 hover:bg-press',
        isChosen && 'bg-tint text-link hover:bg-tint',
      )}
    >
      {label}
    </button>
  )
}

/**
 * Both wordings call the same onStop. A shared screen is only closed, whereas any other activity
 * is said to end for everybody; endForAll sets 'screenshare' apart in the same way.
 */
function RunningActivity({ app, onStop }: { app: ActivityApp; onStop(): void }) {
  const { t } = useTranslation()
  return (
    <p className="mt-3 flex items-center gap-2 rounded-lg bg-ok-tint px-3 py-1.5 text-sm">
      <span aria-hidden className="size-2 rounded-full bg-ok motion-safe:animate-pulse" />
      <span className="min-w-0 flex-1 truncate">
        {t('Aktif')}: <strong>{translateIfKnown(app.title, t)}</strong>
      </span>
      <button type="button" className="text-danger-text hover:underline" onClick={onStop}>
        {t(app.id === 'screenshare' ? 'Tutup Aktivitas' : 'Akhiri untuk semua')}
      </button>
    </p>
  )
}
