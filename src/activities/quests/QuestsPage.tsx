import { ArrowDownWideNarrow, Plus, Trophy } from 'lucide-react'
import { useState } from 'react'
import type { Quest } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { celebrate } from '@/ui/celebrate'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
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
import { ClaimedQuests } from './list/ClaimedQuests'
import { FeaturedQuest } from './list/FeaturedQuest'
import { QuestBones } from './list/QuestBones'
import { QuestCard } from './list/QuestCard'
import { QuestEmptyState, QuestSignIn, type QuestTab } from './list/QuestEmptyState'
import { QuestFilterSheet } from './list/QuestFilterSheet'
import type { QuestActions } from './list/questActions'
import { countFilters, findQuests, isAccepted, listQuests, noFilters, type QuestOrder, questOrders } from './questFilters'
import { questService } from './questService'
import { useTranslation } from './texts'
import { useQuests } from './useQuests'

/** Things to do together, and the Dew that they bring. */
export function QuestsPage({ onLaunchActivity }: { onLaunchActivity: LaunchInChannel }) {
  const { t } = useTranslation()
  const { currentUser, requireAuth, onOpenSidebar } = useWhereabouts()
  const { quests, claimed, balance, arrival, read, putFirst, replace, remove, accept, advance, claim } = useQuests(currentUser?.id)
  const launch = useAppLaunch(onLaunchActivity, rememberRecentApp)
  const { notice, tell } = useActivityNotice()
  const [tab, setTab] = useState<QuestTab>('all')
  const [search, setSearch] = useState('')
  const [filters, setFilters] = useState(noFilters)
  const [order, setOrder] = useState<QuestOrder>('suggested')
  const [isFiltering, setIsFiltering] = useState(false)
  const [edited, setEdited] = useState<Quest | 'new' | null>(null)
  const [unwanted, setUnwanted] = useState<Quest | null>(null)
  const deleting = useRequest()

  const isAdministrator = currentUser?.platformRole === 'ADMIN'
  const accepted = quests.filter(isAccepted)
  const add = isAdministrator ? () => setEdited('new') : undefined

  /** Whoever isn't signed in is asked to, and presses again. */
  const signedIn = async (title: string, description: string, step: () => ReturnType<QuestActions['accept']>) => {
    if (currentUser) return step()
    requireAuth(() => {}, title, description)
    return {}
  }
  const count = async (quest: Quest) => {
    const answer = await advance(quest)
    const isDone = !isRefused(answer) && 'quest' in answer && answer.quest?.status === 'completed'
    if (isDone) tell(t('Quest selesai! Klik tombol Klaim Dew untuk mengambil hadiah Anda. 🎉'))
    return answer
  }
  const actions: QuestActions = {
    count,
    accept: (quest) =>
      signedIn(t('Ambil Quest'), t('Masuk ke Quorvane untuk mengambil misi dan mendapatkan hadiah Dew.'), () => accept(quest)),
    claim: (quest) =>
      signedIn(t('Klaim Hadiah Quest'), t('Masuk ke Quorvane untuk mengklaim hadiah Dew Anda.'), async () => {
        const answer = await claim(quest)
        if (isRefused(answer) || 'isSettled' in answer) return answer
        void celebrate({ particleCount: 80, spread: 70, height: 0.7 })
        tell(t('Berhasil mengklaim +{{reward}} Dew! 💧🎉', { reward: showNumber(quest.rewardDew || 0, t) }))
        return answer
      }),
    act: (quest) => {
      if (quest.appId) launch.openSendToChannel(findApp(quest.appId))
      return count(quest)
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
      {unwanted && (
        <ConfirmDialog
          open
          variant="destructive"
          title={t('Hapus Quest')}
          description={t('Hapus quest ini dari database?')}
          confirmLabel={t('Hapus')}
          isLoading={deleting.isRunning}
          onClose={() => setUnwanted(null)}
          onConfirm={async () => {
            const answer = await deleting.ask(() => questService.deleteQuest(unwanted.id), t('Gagal menghapus quest'))
            if (!answer) return
            remove(unwanted.id)
            setUnwanted(null)
          }}
        >
          <p className="text-sm font-medium">{unwanted.title}</p>
          <FormProblem text={deleting.problem} />
        </ConfirmDialog>
      )}
    </div>
  )
}
