import { allMessages } from '@/core/messageCache'

const isLike = (one: string, other: string) => one.startsWith(other) || other.startsWith(one)

/** The face that somebody last wrote with, for people whose records hold none. */
export function pictureInMessages(userId: string, name: string): string | undefined {
  const wanted = name.toLowerCase()
  for (const messages of Object.values(allMessages())) {
    const found = messages.findLast(
      ({ senderId, senderName, senderAvatar }) =>
        senderAvatar && (senderId === userId || (!senderId && senderName && isLike(senderName.toLowerCase(), wanted))),
    )
    if (found?.senderAvatar) return found.senderAvatar
  }
  return undefined
}
