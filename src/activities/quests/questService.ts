import { apiClient, apiPath } from '@/core/http'
import type { Quest } from '@/core/records'
import { demand, loadList, type Refused, write } from '@/core/services/answers'
import { given, hasId, isRecord } from '@/core/shapes'
import { readItem, writeItem } from '@/core/storage'
import { getDeletedQuestIds, markQuestDeleted, unmarkQuestDeleted } from './deletedQuests'

/** Dew is earned from quests only. */
export type DewBalance = { dew: number }
export type QuestFields = Omit<Quest, 'id' | 'status' | 'progress' | 'claimedAt'>
type QuestAnswer = { quest?: Quest; message?: string }
type ClaimAnswer = { message?: string; rewardDew?: number; newBalance?: DewBalance }

/** Older versions had them built in. */
const retiredQuests = ['quest_watch_together', 'quest_chess_master', 'quest_active_chat', 'quest_velbrook_board', 'quest_profile_styler']

const newQuest: Omit<Quest, 'id'> = {
  title: 'Quest Baru',
  subtitle: '',
  category: 'activity',
  promoter: 'Komunitas Quorvane',
  coverUrl: '/art/scene-bintang.svg',
  badge: 'Baru',
  rewardDew: 100,
  rewardIcon: '💧',
  target: 1,
  unit: 'kali',
  actionLabel: 'Mulai',
  appId: '',
  endsAt: '2026-12-31T23:59:59Z',
  status: 'available',
  progress: 0,
}

const newId = (): string => `quest_${Date.now()}_${Math.random().toString(36).slice(2, 6).padEnd(4, '0')}`

const keep = (quests: Quest[]): Quest[] => {
  writeItem('quorvane_community_quests', quests)
  return quests
}
const keepFirst = (quests: Quest[], quest: Quest) => keep([quest, ...quests.filter(({ id }) => id !== quest.id)])
const keepChanged = (quests: Quest[], quest: Quest) => keep(quests.map((one) => (one.id === quest.id ? quest : one)))

const isFilled = ([, value]: [string, unknown]): boolean => Boolean(value)
const questIn = (answer: unknown): Quest | undefined =>
  isRecord(answer) && answer.success === true && hasId<Quest>(answer.quest) ? answer.quest : undefined

/** What an administrator changes counts once the service has taken it. Steps and rewards are the service's alone. */
export const questService = {
  async getQuests(): Promise<Quest[]> {
    const deleted = getDeletedQuestIds()
    const answer = await loadList<Quest>('/v1/community/quests')
    if (answer) return keep(answer.filter(({ id }) => !deleted.includes(id)))
    return readItem('quorvane_community_quests').filter(({ id }) => ![...deleted, ...retiredQuests].includes(id))
  },

  async getClaimedQuests(): Promise<Quest[]> {
    const answer = await loadList<Quest>('/v1/community/quests/claimed')
    if (!answer) return readItem('quorvane_claimed_quests')
    writeItem('quorvane_claimed_quests', answer)
    return answer
  },

  /** Null when the service doesn't answer. */
  async getBalance(): Promise<DewBalance | null> {
    const answer = await apiClient.get('/v1/community/quests/balance')
    return isRecord(answer) && typeof answer.dew === 'number' ? { ...answer, dew: answer.dew } : null
  },

  async createQuest(input: Partial<QuestFields> & { id?: string }): Promise<QuestAnswer | Refused> {
    const id = input.id || newId()
    unmarkQuestDeleted(id)
    const { refusal, answer } = await write('POST', '/v1/community/quests', { ...input, id })
    if (refusal) return refusal
    const filled = Object.fromEntries(Object.entries(input).filter(isFilled)) as Partial<QuestFields>
    const quest = questIn(answer) ?? { ...newQuest, ...filled, id }
    keepFirst(await questService.getQuests(), quest)
    return { quest, message: 'Quest berhasil ditambahkan' }
  },

  async updateQuest(id: string, changes: Partial<QuestFields>): Promise<QuestAnswer | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/community/quests/${id}`, changes)
    if (refusal) return refusal
    const quests = await questService.getQuests()
    const known = quests.find((quest) => quest.id === id)
    const quest = questIn(answer) ?? { ...newQuest, ...known, ...given(changes), id }
    keepChanged(quests, quest)
    return { quest, message: 'Quest berhasil diperbarui' }
  },

  async deleteQuest(id: string): Promise<{ message?: string } | Refused> {
    const before = readItem('quorvane_community_quests')
    markQuestDeleted(id)
    keep(before.filter((quest) => quest.id !== id))
    const { refusal } = await write('DELETE', apiPath`/v1/community/quests/${id}`)
    if (!refusal) return { message: 'Quest berhasil dihapus' }
    unmarkQuestDeleted(id)
    keep(before)
    return refusal
  },

  /** How far a quest has come: other windows hear of it. */
  keepQuest: (quest: Quest) => void keepChanged(readItem('quorvane_community_quests'), quest),

  acceptQuest: (questId: string) => demand<QuestAnswer>('POST', '/v1/community/quests/accept', { questId }),
  updateProgress: (questId: string, amount = 1) => demand<QuestAnswer>('POST', '/v1/community/quests/progress', { questId, amount }),
  claimQuest: (questId: string) => demand<ClaimAnswer>('POST', '/v1/community/quests/claim', { questId }),
}
