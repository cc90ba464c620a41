import { mailName } from '@/core/mentionNames'
import { quotedText } from '@/core/messageQuote'
import { withoutAt } from '@/core/people'
import type { Colony, CurrentUser, Message, Person, ReplyPreview } from '@/core/records'
import { settings } from '@/core/settings'

const managing = ['owner', 'admin']

/** How a message names its author until the service has answered: that takes the sender from the session. */
export function buildSenderFields(user: CurrentUser, members: Person[], colony?: Colony) {
  const { id, email, firstName, lastName, username, imageUrl } = user
  const member = members.find((one) => one.id === id || (Boolean(email) && one.email === email))
  const standing = colony?.role && managing.includes(colony.role) ? colony.role : undefined
  return {
    senderId: id || 'anon-user',
    senderName: [firstName, lastName].filter(Boolean).join(' ').trim() || mailName(email) || 'Pengguna Quorvane',
    senderUsername: username ?? null,
    senderEmail: email || settings.mail.unknownPerson,
    senderAvatar: imageUrl ?? null,
    senderRole: standing ?? member?.role ?? 'member',
  }
}

/** What stands above an answer. It carries the text as it is stored: whoever reads it decrypts it. */
export function buildReplyPreview(message: Message, members: Person[], user?: CurrentUser | null): ReplyPreview {
  const { id, senderId, senderName, senderUsername, senderAvatar, content, attachments } = message
  const member = members.find((one) => one.id === senderId)
  const isOwn = user?.id === senderId
  return {
    id,
    senderId,
    senderName,
    senderUsername: withoutAt(senderUsername) || withoutAt(member?.username) || (isOwn && (user.username || user.name)) || null,
    senderAvatar: senderAvatar || (isOwn && (user.imageUrl || user.avatar)) || member?.avatar || null,
    content: quotedText({ content, attachments }),
  }
}
