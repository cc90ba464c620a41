/*
 * Lays out the list of available quests: a header with count, sorting, filter button and optional
 * add button, then the featured quest, then whatever the parent passes as children. It keeps no
 * state of its own; order and filters belong to the parent and change through the callbacks.
 */
import { ArrowDownWideNarrow, Plus, Trophy } from 'lucide-react'
import type { ReactNode } from 'react'
import type { Quest } from '@/core/records'
import { Button } from '@/ui/Button'
import { FilterSelect } from '@/ui/lists/FilterSelect'
import { FilterToggleButton } from '@/ui/page/FilterToggleButton'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { type QuestOrder, questOrders } from '../questFilters'
import { useTranslation } from '../texts'
import { FeaturedQuest } from './FeaturedQuest'
import type { QuestActions } from './questActions'

type AllQuestsProps = {
  /**
   * Without one, the children follow the header directly.
   */
  featured?: Quest
  /** How many fit search and filters; `children` shows them, or why there are none. */
  count: number
  actions: QuestActions
  order: QuestOrder
  onOrder(order: QuestOrder): void
  /**
   * Shown on the filter button as the number of active filters.
   */
  filterCount: number
  onFilter(): void
  /** Missing for those who may not. */
  onAdd?(): void
  children: ReactNode
}

/**
 * The featured banner is keyed by quest id, so featuring another quest mounts a new banner.
 * Without the key, a running request or an error message of the previous quest would stay on the
 * next one's banner.
 */
export function AllQuests({ featured, count, actions, order, onOrder, filterCount, onFilter, onAdd, children }: AllQuestsProps) {
  const { t } = useTranslation()
  return (
    <>
      <SectionHeader icon={Trophy} title={t('Available Quests')} count={count}>
        <FilterSelect<QuestOrder>
          label={t('Urutkan')}
          icon={ArrowDownWideNarrow}
          options={questOrders.map(({ value, label }) => ({ value, label: t(label) }))}
          value={order}
          onChange={onOrder}
        />
        <FilterToggleButton label={t('Filter')} activeCount={filterCount} onClick={onFilter} />
        {onAdd && (
          <Button type="button" variant="secondary" size="sm" title={t('Tambah Misi Baru ke Database')} onClick={onAdd}>
            <Plus aria-hidden />
            {t('Tambah Misi')}
          </Button>
        )}
      </SectionHeader>
      {featured && <FeaturedQuest key={featured.id} quest={featured} actions={actions} />}
      {children}
    </>
  )
}
