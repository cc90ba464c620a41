import type { Message } from '../records'
import { given } from '../shapes'

type Fields = Partial<
  Pick<Message, 'senderId' | 'senderName' | 'senderEmail' | 'senderAvatar' | 'senderRole' | 'content' | 'attachments' | 'replyTo'>
>

/** What a message says of itself until the service has answered, in a channel and in a thread. */
export const newMessage = <T extends Fields>(fields: T, unnamedSender: string) => ({
  ...given(fields),
  senderId: fields.senderId || 'me',
  senderName: fields.senderName || unnamedSender,
  senderEmail: fields.senderEmail ?? '',
  senderAvatar: fields.senderAvatar ?? null,
  senderRole: fields.senderRole || 'member',
  content: fields.content ?? '',
  replyTo: fields.replyTo ?? null,
  reactions: {},
  createdAt: new Date().toISOString(),
})

/** Without these a message can't be drawn. */
export const neededOfMessage = ['senderId', 'senderName', 'content', 'createdAt'] satisfies (keyof Fields | 'createdAt')[]
