/*
 * Defines the values the quest editor works with and builds them from an existing quest or from
 * defaults for a new one.
 */
import type { Quest } from '@/core/records'
import { appOfQuest } from '../appOfQuest'
import type { QuestFields } from '../questService'

export type QuestForm = Omit<QuestFields, 'endsAt' | 'rewardIcon'>

const newForm: QuestForm = {
  title: '',
  subtitle: '',
  category: 'activity',
  promoter: 'Quorvane Community',
  coverUrl: '',
  badge: 'Baru',
  rewardDew: 300,
  target: 5,
  unit: 'kali',
  actionLabel: 'Mulai',
  appId: '',
}

/**
 * The fallbacks use ||, so 0 and empty text are replaced as well as missing values: a stored
 * target of 0 becomes 1. An existing quest without a reward starts at 100, a new one at 300.
 */
export const formOf = (quest: Quest | null): QuestForm =>
  quest
    ? {
        title: quest.title,
        subtitle: quest.subtitle,
        category: quest.category || 'activity',
        promoter: quest.promoter,
        coverUrl: quest.coverUrl || '',
        badge: quest.badge || '',
        rewardDew: quest.rewardDew || 100,
        target: quest.target || 1,
        unit: quest.unit || 'kali',
        actionLabel: quest.actionLabel || 'Mulai',
        appId: appOfQuest(quest)?.id ?? '',
      }
    : newForm
