import { readItem, writeItem } from '@/core/storage'

/** Quests that were deleted here: the service may not know yet. */
export const getDeletedQuestIds = (): string[] => readItem('quorvane_deleted_quest_ids')

export function markQuestDeleted(id: string): void {
  const ids = getDeletedQuestIds()
  if (!ids.includes(id)) writeItem('quorvane_deleted_quest_ids', [...ids, id])
}

export function unmarkQuestDeleted(id: string): void {
  const ids = getDeletedQuestIds()
  if (ids.includes(id))
    writeItem(
      'quorvane_deleted_quest_ids',
      ids.filter((one) => one !== id),
    )
}
