/*
 * Shows one app in full and holds the state its parts share: the freshest record, whether the
 * editor is open, and the notice. It starts from the record in the list, fetches the app's own
 * record, and from then on hands that one to the bar, banner, facts, screenshots and overview. A
 * save in the editor comes back here, replaces the record, and is passed on to the parent and the
 * catalogue.
 */
import { useState } from 'react'
import { useLoad } from '@/core/useLoad'
import { useWhereabouts } from '@/core/whereabouts'
import { BackGesture } from '@/ui/BackGesture'
import { ScrollArea } from '@/ui/page/ScrollArea'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { appCatalogue } from '../../catalogue/appCatalogue'
import { appsApi } from '../../catalogue/appsApi'
import { useActivityNotice } from '../../useActivityNotice'
import { categoryLabel } from '../activityCategories'
import { useTranslation } from '../texts'
import { AppBanner } from './AppBanner'
import { AppDetailBar } from './AppDetailBar'
import { AppEditor } from './AppEditor'
import { AppFacts } from './AppFacts'
import { AppOverview } from './AppOverview'
import { AppScreenshots } from './AppScreenshots'
import { OtherAppCard } from './OtherAppCard'

type AppDetailPageProps = {
  app: ActivityApp
  allApps: readonly ActivityApp[]
  onBack(): void
  onLaunchStandalone(app: ActivityApp): void
  onOpenSendToChannel(app: ActivityApp): void
  onSelectOtherApp(app: ActivityApp): void
  onAppUpdated(app: ActivityApp): void
}

/**
 * Upper limit for the cards of other apps at the foot of the page.
 */
const othersShown = 3

/** One app in full. Another app gets a page of its own: it begins anew. */
export function AppDetailPage({ app: listed, allApps, onAppUpdated, ...props }: AppDetailPageProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const { notice, tell } = useActivityNotice()
  const [isEditing, setIsEditing] = useState(false)
  const [ownRecord, setOwnRecord] = useState<ActivityApp>() // the list has words of its own for texts that are empty
  // A fetched or saved record wins over the listed one for as long as this component stays
  // mounted. A parent that shows another app must therefore mount the page afresh, for instance
  // with a key, or the old record would stay on screen.
  const app = ownRecord ?? listed
  const isAdministrator = currentUser?.platformRole === 'ADMIN'
  // Left undefined for everybody else, and the bar, banner and overview each hide their edit
  // button when it is missing. One test here thus governs all three.
  const edit = isAdministrator ? () => setIsEditing(true) : undefined
  // Productivity gets the longer wording that the editor's category list uses too; other
  // categories take the shared label.
  const category = t(app.category === 'productivity' ? 'Utilitas & Produktivitas' : categoryLabel(app.category))
  // Keeps the order of the list and leaves out the app on show. With apps A, B, C, D and E and B
  // open, the cards are A, C and D.
  const others = allApps.filter(({ id }) => id !== app.id).slice(0, othersShown)

  useLoad(app.id, async (isCurrent) => {
    const answer = await appsApi.getAppById(app.id)
    // Without an answer the listed record stays in use. An answer that is no longer current is
    // dropped, so that a late one can't overwrite newer state.
    if (answer && isCurrent()) setOwnRecord(answer)
  })

  return (
    <div className="relative flex min-h-0 min-w-0 flex-1 flex-col">
      <BackGesture onBack={props.onBack} />
      <AppDetailBar
        app={app}
        onEdit={edit}
        onOpenSendToChannel={() => props.onOpenSendToChannel(app)}
        onBack={props.onBack}
        onTell={tell}
      />
      <ScrollArea>
        <div className="mx-auto w-full max-w-400 space-y-5 p-4 lg:px-6">
          <AppBanner
            app={app}
            category={category}
            onEdit={edit}
            onOpenSendToChannel={() => props.onOpenSendToChannel(app)}
            onLaunchStandalone={() => props.onLaunchStandalone(app)}
          />

          <div className="grid gap-6 lg:grid-cols-[minmax(0,1fr)_17.5rem] lg:gap-8">
            <aside className="lg:order-last">
              <AppFacts app={app} category={category} />
            </aside>
            <div className="min-w-0 space-y-6">
              <AppScreenshots app={app} />
              <AppOverview app={app} onEdit={edit} />
              {others.length > 0 && (
                <section>
                  <h3 className="text-lg font-bold">{t('Aktivitas Serupa Lainnya')}</h3>
                  <div className="mt-3 grid gap-3 sm:grid-cols-2 md:grid-cols-3">
                    {others.map((other) => (
                      <OtherAppCard key={other.id} app={other} onSelect={() => props.onSelectOtherApp(other)} />
                    ))}
                  </div>
                </section>
              )}
            </div>
          </div>
        </div>
      </ScrollArea>
      {notice}
      {isEditing && (
        <AppEditor
          app={app}
          onClose={() => setIsEditing(false)}
          onSaved={(saved) => {
            // Shown at once from the saved record, without waiting for the catalogue, whose reload
            // is started but not awaited.
            setOwnRecord(saved)
            onAppUpdated(saved)
            void appCatalogue.load()
            tell(t('Deskripsi & detail {{title}} berhasil disimpan ke database!', { title: saved.title }))
          }}
        />
      )}
    </div>
  )
}
