import { apiClient, apiPath } from '@/core/http'
import type { Quest } from '@/core/records'
import { demand, isRefused, loadList, type Refused, refused } from '@/core/services/answers'
import { hasId, isRecord } from '@/core/shapes'
import { readItem, writeItem } from '@/core/storage'

/** Dew is earned from quests only. */
export type DewBalance = { dew: number }
export type QuestFields = Omit<Quest, 'id' | 'status' | 'progress' | 'claimedAt'>
type QuestAnswer = { quest?: Quest; message?: string }
type ClaimAnswer = { message?: string; rewardDew?: number; newBalance?: DewBalance }

/** Older versions had them built in. */
const retiredQuests = ['quest_watch_together', 'quest_chess_master', 'quest_active_chat', 'quest_velbrook_board', 'quest_profile_styler']

const keep = (quests: Quest[]): Quest[] => {
  writeItem('quorvane_community_quests', quests)
  return quests
}

/** A quest is added or changed once the service has answered with it. */
async function store(method: 'POST' | 'PUT', path: string, fields: object): Promise<Quest | Refused> {
  const answer = await demand<QuestAnswer>(method, path, fields)
  if (isRefused(answer)) return answer
  return hasId<Quest>(answer.quest) ? answer.quest : refused()
}

/** Everything here counts once the service has taken it. */
export const questService = {
  /** The newest first. While the service doesn't answer, those that came last. */
  async getQuests(): Promise<Quest[]> {
    const answer = await loadList<Quest>('/v1/community/quests')
    return answer ? keep(answer) : readItem('quorvane_community_quests').filter(({ id }) => !retiredQuests.includes(id))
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

  /** The id is made before the first try: when only the answer was lost, the next try changes the quest that is there. */
  async createQuest(id: string, fields: Partial<QuestFields>): Promise<Quest | Refused> {
    const quest = await store('POST', '/v1/community/quests', { ...fields, id })
    if (!isRefused(quest)) keep([quest, ...readItem('quorvane_community_quests')])
    const isThere = isRefused(quest) && !quest.isUnanswered && (await questService.getQuests()).some((one) => one.id === id)
    return isThere ? questService.updateQuest(id, fields) : quest
  },

  async updateQuest(id: string, changes: Partial<QuestFields>): Promise<Quest | Refused> {
    const quest = await store('PUT', apiPath`/v1/community/quests/${id}`, changes)
    if (!isRefused(quest)) questService.keepQuest(quest)
    return quest
  },

  async deleteQuest(id: string): Promise<object | Refused> {
    const answer = await demand('DELETE', apiPath`/v1/community/quests/${id}`)
    if (!isRefused(answer)) keep(readItem('quorvane_community_quests').filter((quest) => quest.id !== id))
    return answer
  },

  /** How far a quest has come: other windows hear of it. */
  keepQuest: (quest: Quest) => void keep(readItem('quorvane_community_quests').map((one) => (one.id === quest.id ? quest : one))),

  acceptQuest: (questId: string) => demand<QuestAnswer>('POST', '/v1/community/quests/accept', { questId }),
  updateProgress: (questId: string, amount = 1) => demand<QuestAnswer>('POST', '/v1/community/quests/progress', { questId, amount }),
  claimQuest: (questId: string) => demand<ClaimAnswer>('POST', '/v1/community/quests/claim', { questId }),
}
