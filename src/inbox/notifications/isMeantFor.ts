/** `targetUserId`: some notifications name a single receiver this way. */
type Addressed = { actorId: string; targetUserIds?: string[] | null; targetUserId?: string }

/** Nobody is told of what they did themselves. Without receivers a notification is meant for everybody who gets it. */
export const isMeantFor =
  (userId: string) =>
  ({ actorId, targetUserIds, targetUserId }: Addressed): boolean =>
    actorId !== userId && (targetUserIds?.length ? targetUserIds.includes(userId) : !targetUserId || targetUserId === userId)
