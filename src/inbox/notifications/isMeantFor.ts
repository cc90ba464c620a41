import type { Notification } from '@/core/records'

/** Nobody is told of what they did themselves. Without receivers a notification is meant for everybody who gets it. */
export const isMeantFor =
  (userId: string) =>
  ({ actorId, targetUserIds }: { actorId: string; targetUserIds?: Notification['targetUserIds'] | null }): boolean =>
    actorId !== userId && (!targetUserIds?.length || targetUserIds.includes(userId))
