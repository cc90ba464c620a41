/*
 * Checks listQuests with a table of searches, filters and orders, each run over the same four
 * quests and compared by title, order included.
 */
import { expect, test } from 'vitest'
import type { Quest } from '@/core/records'
import { listQuests, noFilters, type QuestFilters, type QuestOrder } from './questFilters'

/**
 * The title doubles as the id, and more comes last so that a case can override any default.
 */
const quest = (title: string, more: Partial<Quest>) =>
  ({
    id: title,
    title,
    subtitle: '',
    promoter: 'Kedai',
    category: 'game',
    badge: '',
    rewardDew: 100,
    status: 'available',
    ...more,
  }) as Quest
/**
 * Rewards of 249 and 250 sit on either side of the high-reward limit. Bintang has no status and
 * must still count as not started, just like 'available'.
 */
const quests = [
  quest('Catur', { rewardDew: 250, badge: 'Baru' }),
  quest('Api', { rewardDew: 249, promoter: 'Dapur BERSAMA', status: 'in_progress' }),
  quest('Bintang', { rewardDew: 250, category: 'social', status: undefined }),
  quest('Tenda', { status: 'claimed' }),
]

test.each<[string, string, Partial<QuestFilters>, QuestOrder, string[]]>([
  ['everything, as it comes', '', {}, 'suggested', ['Catur', 'Api', 'Bintang', 'Tenda']],
  ['by words of who offers it', 'dapur bersama', {}, 'suggested', ['Api']],
  ['not accepted yet', '', { status: 'not_started' }, 'suggested', ['Catur', 'Bintang']],
  ['high rewards', '', { isHighReward: true }, 'suggested', ['Catur', 'Bintang']],
  ['with a badge, of one kind', '', { isFeatured: true, category: 'game' }, 'suggested', ['Catur']],
  ['highest reward first, equal ones as they come', '', {}, 'reward_desc', ['Catur', 'Bintang', 'Api', 'Tenda']],
  ['by name', '', {}, 'alphabetical', ['Api', 'Bintang', 'Catur', 'Tenda']],
])('quests: %s', (_, search, filters, order, titles) => {
  // Each case names only the filters it needs; the rest come from noFilters.
  expect(listQuests(quests, search, { ...noFilters, ...filters }, order).map(({ title }) => title)).toEqual(titles)
})
