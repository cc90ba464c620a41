/*
 * Shows quests in three tabs, all, accepted and claimed, with search, filters and an order.
 * `useQuests` holds the lists and the balance; `useQuestSteps` wraps its changes and reports
 * through the notice. The cards get both their steps and the administrator's commands through one
 * `actions` object. Editor, removal and filter sheet are opened by state kept here, and their
 * results go back into the lists of `useQuests`, so the tabs follow without a state of their own.
 */
import { Trophy } from 'lucide-react'
import { useState } from 'react'
import type { Quest } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { EmptyList } from '@/ui/lists/EmptyList'
import { CollapsibleSearchInput } from '@/ui/page/CollapsibleSearchInput'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { TabbedPage } from '@/ui/page/TabbedPage'
import { CARD_STYLES } from '@/ui/tokens'
import { type LaunchInChannel, useAppLaunch } from '../apps/launch/useAppLaunch'
import { rememberRecentApp } from '../apps/recentApps'
import { useActivityNotice } from '../useActivityNotice'
import { appOfQuest } from './appOfQuest'
import { DewBalance } from './DewBalance'
import { QuestEditor } from './editor/QuestEditor'
import { QuestRemoval } from './editor/QuestRemoval'
import { AllQuests } from './list/AllQuests'
import { ClaimedQuests } from './list/ClaimedQuests'
import { QuestBones } from './list/QuestBones'
import { QuestCard } from './list/QuestCard'
import { QuestEmptyState, QuestSignIn, type QuestTab } from './list/QuestEmptyState'
import { QuestFilterSheet } from './list/QuestFilterSheet'
import type { QuestActions } from './list/questActions'
import { countFilters, findQuests, isAccepted, listQuests, noFilters, type QuestOrder } from './questFilters'
import { useTranslation } from './texts'
import { useQuestSteps } from './useQuestSteps'
import { useQuests } from './useQuests'

/** Things to do together, and the Dew that they bring. */
export function QuestsPage({ onLaunchActivity }: { onLaunchActivity: LaunchInChannel }) {
  const { t } = useTranslation()
  const { currentUser, requireAuth, onOpenSidebar } = useWhereabouts()
  const { quests, claimed, balance, arrival, refetch, putFirst, replace, remove, accept, advance, claim } = useQuests(currentUser?.id)
  const launch = useAppLaunch(onLaunchActivity, rememberRecentApp)
  const { notice, tell } = useActivityNotice()
  // Shares `tell` with the page, so messages about steps appear in the single notice rendered
  // below.
  const steps = useQuestSteps({ accept, advance, claim }, tell)
  const [tab, setTab] = useState<QuestTab>('all')
  const [search, setSearch] = useState('')
  const [filters, setFilters] = useState(noFilters)
  const [order, setOrder] = useState<QuestOrder>('suggested')
  const [isFiltering, setIsFiltering] = useState(false)
  // Three states in one: null keeps the editor closed, 'new' opens it empty, and a quest opens it
  // for changing that quest.
  const [edited, setEdited] = useState<Quest | 'new' | null>(null)
  const [unwanted, setUnwanted] = useState<Quest | null>(null)

  const isAdministrator = currentUser?.platformRole === 'ADMIN'
  const accepted = quests.filter(isAccepted)
  // Undefined for everybody else; it is handed on as it is to the list and to the empty state.
  const add = isAdministrator ? () => setEdited('new') : undefined

  // `edit` and `remove` exist only for administrators: spreading `false` adds no keys. This shapes
  // the page only and does not replace a check by the service.
  const actions: QuestActions = {
    ...steps,
    async act(quest) {
      const app = appOfQuest(quest)
      // A quest whose id matches no app in the catalogue has nothing to open, so the step is
      // counted at once and its result goes to the caller.
      if (!app) return steps.count(quest)
      // With an app, counting is left to a callback of the dialog. `act` returns an empty result
      // straight away, so the caller learns nothing of how that count ends.
      launch.openSendToChannel(app, () => void steps.count(quest))
      return {}
    },
    ...(isAdministrator && { edit: setEdited, remove: setUnwanted }),
  }

  const renderCards = (listed: Quest[]) => (
    <div className={CARD_STYLES.CARD_GRID}>
      {listed.map((quest) => (
        <QuestCard key={quest.id} quest={quest} actions={actions} />
      ))}
    </div>
  )
  // Only the tab with all quests passes `hasFilters`, as the filters apply nowhere else.
  const renderEmpty = (hasFilters = false) => (
    <QuestEmptyState
      tab={tab}
      search={tab === 'all' ? search : ''}
      hasFilters={hasFilters}
      onResetSearch={() => setSearch('')}
      onResetFilters={() => setFilters(noFilters)}
      onShowAll={() => setTab('all')}
      onAdd={add}
    />
  )
  const renderAll = () => {
    // The tab's count and cards come from this narrowed list, while `featured` is the first of all
    // quests and ignores search and filters.
    const listed = listQuests(quests, search, filters, order)
    const filterCount = countFilters(filters)
    return (
      <AllQuests
        featured={quests[0]}
        count={listed.length}
        actions={actions}
        order={order}
        onOrder={setOrder}
        filterCount={filterCount}
        onFilter={() => setIsFiltering(true)}
        onAdd={add}
      >
        {listed.length > 0 ? renderCards(listed) : renderEmpty(filterCount > 0)}
      </AllQuests>
    )
  }
  const renderAccepted = () => {
    // Searches the accepted quests but leaves filters and order aside; the number on the tab
    // itself still counts all accepted ones.
    const listed = findQuests(accepted, search)
    if (listed.length === 0) return renderEmpty()
    return (
      <>
        <SectionHeader icon={Trophy} title={t('Misi Diterima')} count={listed.length} />
        {renderCards(listed)}
      </>
    )
  }
  // Functions rather than elements, so that only the chosen tab is built. The keys must match the
  // `QuestTab` values.
  const panes = {
    all: renderAll,
    accepted: renderAccepted,
    claimed: () => (claimed.length > 0 ? <ClaimedQuests quests={claimed} /> : renderEmpty()),
  }

  const renderPane = () => {
    // Anything already loaded is shown first, so a later failure or a signed-out visitor does not
    // hide quests that are there.
    if (quests.length > 0 || claimed.length > 0) return panes[tab]()
    // Nothing needs to follow the sign-in, hence the empty callback.
    if (!currentUser) return <QuestSignIn onSignIn={() => requireAuth(() => {})} />
    // With both lists empty, `arrival` tells `EmptyList` how the loading stands; the tab's own
    // empty state is handed in as its content.
    return (
      <EmptyList arrival={arrival} onRetry={refetch} bones={<QuestBones />}>
        {panes[tab]()}
      </EmptyList>
    )
  }

  return (
    <div className="relative flex min-h-0 min-w-0 flex-1 flex-col">
      <TabbedPage
        isWide
        title={t('Quests')}
        tabs={[
          { value: 'all', label: t('All Quests') },
          { value: 'accepted', label: t('Misi Diterima'), count: accepted.length },
          { value: 'claimed', label: t('Misi Diklaim'), count: claimed.length },
        ]}
        tab={tab}
        onTabChange={setTab}
        onOpenSidebar={onOpenSidebar}
        actions={
          <>
            <CollapsibleSearchInput value={search} onChange={setSearch} placeholder={t('Cari misi...')} />
            {balance && <DewBalance dew={balance.dew} />}
          </>
        }
      >
        <div className="space-y-4">{renderPane()}</div>
      </TabbedPage>
      {notice}
      {launch.dialog}
      <QuestFilterSheet open={isFiltering} onClose={() => setIsFiltering(false)} filters={filters} onChange={setFilters} />
      {edited && (
        <QuestEditor
          quest={edited === 'new' ? null : edited}
          onClose={() => setEdited(null)}
          onSaved={(quest, isNew) => (isNew ? putFirst(quest) : replace(quest))}
        />
      )}
      {unwanted && <QuestRemoval quest={unwanted} onClose={() => setUnwanted(null)} onRemoved={() => remove(unwanted.id)} />}
    </div>
  )
}
