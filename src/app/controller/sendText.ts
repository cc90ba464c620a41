import { encryptMessageText, isE2eeEnabled } from '@/core/encryption'
import type { CurrentUser } from '@/core/records'
import { messagesApi } from '@/core/services/messagesApi'
import { senderOf } from './senderOf'

/** Answers a record without an id when the service refuses the text. */
export async function sendText(text: string, channelId: string, user: CurrentUser) {
  const content = isE2eeEnabled() ? await encryptMessageText(text, channelId) : text
  return messagesApi.sendMessage(channelId, { ...senderOf(user), content })
}
