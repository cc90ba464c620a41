import { encryptMessageText, isE2eeEnabled } from '@/core/encryption'
import type { Channel, CurrentUser } from '@/core/records'
import { messagesApi } from '@/core/services/messagesApi'

export async function sendText(text: string, channel: Channel, user: CurrentUser): Promise<void> {
  const content = isE2eeEnabled() ? await encryptMessageText(text, channel.id) : text
  await messagesApi.sendMessage(channel.id, {
    content,
    senderId: user.id,
    senderName: user.name,
    senderUsername: user.username,
    senderEmail: user.email,
    senderAvatar: user.avatar,
  })
}
