import type { Notification } from '@/core/records'

/** Nobody is told of what they did themselves. Without receivers a notification is meant for everybody who gets it. */
export const isMeantFor =
  (userId: string) =>
  ({ actorId, targetUserIds = [] }: Pick<Notification, 'actorId'> & Partial<Notification>): boolean =>
    actorId !== userId && (targetUserIds.length === 0 || targetUserIds.includes(userId))
