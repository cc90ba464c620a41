import { ArrowDownWideNarrow, Plus, Trophy } from 'lucide-react'
import { useState } from 'react'
import type { Quest } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { EmptyList } from '@/ui/lists/EmptyList'
import { FilterSelect } from '@/ui/lists/FilterSelect'
import { CollapsibleSearchInput } from '@/ui/page/CollapsibleSearchInput'
import { FilterToggleButton } from '@/ui/page/FilterToggleButton'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { TabbedPage } from '@/ui/page/TabbedPage'
import { Tooltip } from '@/ui/Tooltip'
import { CARD_STYLES } from '@/ui/tokens'
import { showNumber } from '@/ui/translation/dates'
import { type LaunchInChannel, useAppLaunch } from '../apps/launch/useAppLaunch'
import { rememberRecentApp } from '../apps/recentApps'
import { findApp } from '../catalogue/findApp'
import { useActivityNotice } from '../useActivityNotice'
import { DewDrop } from './DewText'
import { QuestEditor } from './editor/QuestEditor'
import { QuestRemoval } from './editor/QuestRemoval'
import { ClaimedQuests } from './list/ClaimedQuests'
import { FeaturedQuest } from './list/FeaturedQuest'
import { QuestBones } from './list/QuestBones'
import { QuestCard } from './list/QuestCard'
import { QuestEmptyState, QuestSignIn, type QuestTab } from './list/QuestEmptyState'
import { QuestFilterSheet } from './list/QuestFilterSheet'
import type { QuestActions } from './list/questActions'
import { countFilters, findQuests, isAccepted, listQuests, noFilters, type QuestOrder, questOrders } from './questFilters'
import { useTranslation } from './texts'
import { useQuestSteps } from './useQuestSteps'
import { useQuests } from './useQuests'

/** Things to do together, and the Dew that they bring. */
export function QuestsPage({ onLaunchActivity }: { onLaunchActivity: LaunchInChannel }) {
  const { t } = useTranslation()
  const { currentUser, requireAuth, onOpenSidebar } = useWhereabouts()
  const { quests, claimed, balance, arrival, read, putFirst, replace, remove, accept, advance, claim } = useQuests(currentUser?.id)
  const launch = useAppLaunch(onLaunchActivity, rememberRecentApp)
  const { notice, tell } = useActivityNotice()
  const steps = useQuestSteps({ accept, advance, claim }, tell)
  const [tab, setTab] = useState<QuestTab>('all')
  const [search, setSearch] = useState('')
  const [filters, setFilters] = useState(noFilters)
  const [order, setOrder] = useState<QuestOrder>('suggested')
  const [isFiltering, setIsFiltering] = useState(false)
  const [edited, setEdited] = useState<Quest | 'new' | null>(null)
  const [unwanted, setUnwanted] = useState<Quest | null>(null)

  const isAdministrator = currentUser?.platformRole === 'ADMIN'
  const accepted = quests.filter(isAccepted)
  const add = isAdministrator ? () => setEdited('new') : undefined

  const actions: QuestActions = {
    ...steps,
    act(quest) {
      if (quest.appId) launch.openSendToChannel(findApp(quest.appId))
      return steps.count(quest)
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
    const listed = listQuests(quests, search, filters, order)
    const filterCount = countFilters(filters)
    const featured = quests[0]
    return (
      <>
        <SectionHeader icon={Trophy} title={t('Available Quests')} count={listed.length}>
          <FilterSelect<QuestOrder>
            label={t('Urutkan')}
            icon={ArrowDownWideNarrow}
            options={questOrders.map(({ value, label }) => ({ value, label: t(label) }))}
            value={order}
            onChange={setOrder}
          />
          <FilterToggleButton label={t('Filter')} activeCount={filterCount} onClick={() => setIsFiltering(true)} />
          {add && (
            <Button type="button" variant="secondary" size="sm" title={t('Tambah Quest Baru ke Database')} onClick={add}>
              <Plus aria-hidden />
              {t('Tambah Quest')}
            </Button>
          )}
        </SectionHeader>
        {featured && <FeaturedQuest key={featured.id} quest={featured} actions={actions} />}
        {listed.length > 0 ? renderCards(listed) : renderEmpty(filterCount > 0)}
      </>
    )
  }
  const renderAccepted = () => {
    const listed = findQuests(accepted, search)
    if (listed.length === 0) return renderEmpty()
    return (
      <>
        <SectionHeader icon={Trophy} title={t('Quest Diterima')} count={listed.length} />
        {renderCards(listed)}
      </>
    )
  }
  const panes = {
    all: renderAll,
    accepted: renderAccepted,
    claimed: () => (claimed.length > 0 ? <ClaimedQuests quests={claimed} /> : renderEmpty()),
  }

  const renderPane = () => {
    if (quests.length > 0 || claimed.length > 0) return panes[tab]()
    if (!currentUser) return <QuestSignIn onSignIn={() => requireAuth(() => {})} />
    return (
      <EmptyList arrival={arrival} onRetry={() => void read()} bones={<QuestBones />}>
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
          { value: 'accepted', label: t('Quest Diterima'), count: accepted.length },
          { value: 'claimed', label: t('Claimed Quests'), count: claimed.length },
        ]}
        tab={tab}
        onTabChange={setTab}
        onOpenSidebar={onOpenSidebar}
        actions={
          <>
            <CollapsibleSearchInput value={search} onChange={setSearch} placeholder={t('Cari quest...')} />
            <Tooltip label={t('Dew adalah mata uang F2P eksklusif yang hanya bisa didapatkan dari Quest!')} side="bottom">
              <button
                type="button"
                className="flex h-7 shrink-0 cursor-default items-center gap-1.5 rounded-full bg-field px-2.5 text-sm font-semibold tabular-nums"
              >
                <DewDrop />
                {showNumber(balance.dew, t)}
                <span className="sr-only">Dew</span>
              </button>
            </Tooltip>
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
