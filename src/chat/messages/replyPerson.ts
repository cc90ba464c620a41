import { messagesOf } from '@/core/messageCache'
import { findPerson, withoutAt } from '@/core/people'
import type { CurrentUser, Message, Person, ReplyPreview } from '@/core/records'
import { assistant } from './assistant'

/** A namesake is somebody else: a name counts only in old quotes, which know no more. */
const isAssistant = ({ senderId, senderName }: ReplyPreview) =>
  senderId ? senderId === assistant.id : senderName?.toLowerCase().includes('tovik')

function pictureInChannel({ id, senderId }: ReplyPreview, channelId: string): string | undefined {
  const messages = messagesOf(channelId)
  const original = messages.find((message) => message.id === id)
  const pictured = original?.senderAvatar
    ? original
    : messages.find((message) => senderId && message.senderId === senderId && message.senderAvatar)
  return pictured?.senderAvatar ?? undefined
}

/** The picture beside the quoted line. Older quotes carry none, so it is looked for among the people and in the conversation. */
export function replyPicture({ replyTo, channelId }: Message, people: Person[], currentUser?: CurrentUser | null): string | undefined {
  if (!replyTo) return undefined
  if (currentUser && replyTo.senderId === currentUser.id) return currentUser.imageUrl ?? currentUser.avatar ?? undefined
  if (replyTo.senderAvatar) return replyTo.senderAvatar
  if (isAssistant(replyTo)) return assistant.picture
  const { senderId, senderUsername, senderName } = replyTo
  const member = findPerson(people, { id: senderId, username: withoutAt(senderUsername), name: senderName })
  if (member) return member.avatar ?? member.imageUrl ?? undefined
  return pictureInChannel(replyTo, channelId)
}

export function replyHandle(replyTo: ReplyPreview, people: Person[], currentUser?: CurrentUser | null): string {
  const { senderId, senderUsername, senderName } = replyTo
  const known = [senderUsername, people.find(({ id }) => id === senderId)?.username, senderId === currentUser?.id && currentUser?.username]
  return `@${known.map((name) => withoutAt(name || '')).find(Boolean) ?? senderName}`
}
