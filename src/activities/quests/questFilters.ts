/*
 * Holds the choices a quest list offers and turns a search text, filters and an order into the
 * list to show. The value types are derived from the choice arrays, so a new entry widens the
 * filter or order type by itself. A list passes through the text search first, then the filters,
 * then the comparator of the chosen order. Statuses are compared by stage and not by the raw
 * field.
 */
import type { KnownText } from '@/core/KnownText'
import type { Quest } from '@/core/records'

type Choices<V extends string> = { value: V; label: KnownText }[]

export const questCategories: Choices<Quest['category'] | 'all'> = [
  { value: 'all', label: 'Semua Kategori' },
  { value: 'game', label: 'Game & Rekreasi' },
  { value: 'activity', label: 'Aktivitas Video' },
  { value: 'social', label: 'Komunitas & Chat' },
  { value: 'profile', label: 'Profil & Kustomisasi' },
]

export const questStatuses: Choices<'all' | 'not_started' | 'in_progress' | 'completed'> = [
  { value: 'all', label: 'Semua Status' },
  { value: 'not_started', label: 'Tersedia / Belum Diambil' },
  { value: 'in_progress', label: 'Sedang Berjalan' },
  { value: 'completed', label: 'Siap Diklaim' },
]

export const questOrders: Choices<'suggested' | 'reward_desc' | 'alphabetical'> = [
  { value: 'suggested', label: 'Terbaru' },
  { value: 'reward_desc', label: 'Hadiah Tertinggi' },
  { value: 'alphabetical', label: 'Nama (A-Z)' },
]

export type QuestFilters = {
  category: (typeof questCategories)[number]['value']
  status: (typeof questStatuses)[number]['value']
  isHighReward: boolean
  isFeatured: boolean
}
export type QuestOrder = (typeof questOrders)[number]['value']

export const noFilters: QuestFilters = { category: 'all', status: 'all', isHighReward: false, isFeatured: false }
/**
 * The bound is inclusive: a reward of 250 passes, 249 does not.
 */
const highReward = 250

/**
 * The value 'all' does not count as a filter: category 'game' with status 'all', isHighReward true
 * and isFeatured false gives 2.
 */
export const countFilters = ({ category, status, isHighReward, isFeatured }: QuestFilters): number =>
  [category !== 'all', status !== 'all', isHighReward, isFeatured].filter(Boolean).length

/** Whatever is neither running, done nor claimed can be accepted. */
export const stageOf = ({ status }: Quest): 'not_started' | 'in_progress' | 'completed' | 'claimed' =>
  status === 'in_progress' || status === 'completed' || status === 'claimed' ? status : 'not_started'

/**
 * A claimed quest no longer counts as accepted.
 */
export const isAccepted = (quest: Quest): boolean => ['in_progress', 'completed'].includes(stageOf(quest))

/**
 * Blank input leaves an empty text, which each title includes, so the whole list stays. A missing
 * subtitle or promoter simply doesn't match.
 */
export function findQuests(quests: Quest[], search: string): Quest[] {
  const text = search.trim().toLowerCase()
  return quests.filter(({ title, subtitle, promoter }) => [title, subtitle, promoter].some((one) => one?.toLowerCase().includes(text)))
}

const orders: Record<QuestOrder, ((a: Quest, b: Quest) => number) | null> = {
  suggested: null,
  // A quest without a reward sorts as 0, behind those that have one.
  reward_desc: (a, b) => (b.rewardDew || 0) - (a.rewardDew || 0),
  alphabetical: (a, b) => a.title.localeCompare(b.title),
}

export function listQuests(quests: Quest[], search: string, filters: QuestFilters, order: QuestOrder): Quest[] {
  // Claimed quests match none of the narrower statuses, so they show only under 'all'.
  const found = findQuests(quests, search).filter(
    (quest) =>
      (filters.category === 'all' || quest.category === filters.category) &&
      (filters.status === 'all' || stageOf(quest) === filters.status) &&
      (!filters.isHighReward || quest.rewardDew >= highReward) &&
      (!filters.isFeatured || Boolean(quest.badge)),
  )
  // The filters have made a new array, so sorting in place leaves the caller's list alone. With
  // null the incoming order stands.
  const compare = orders[order]
  return compare ? found.sort(compare) : found
}
