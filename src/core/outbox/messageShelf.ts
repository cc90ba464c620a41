import { findPhrase } from '../blockedPhrases'
import { encryptMessageText, getCachedPlaintext, isE2eeEnabled, isEncryptedText } from '../encryption'
import { apiPath, request } from '../http'
import { loadStoredChannels, loadStoredColonies } from '../localCache'
import { allMessages, changeMessages, flush, messagesOf } from '../messageCache'
import type { Message } from '../records'
import { announce } from '../windowEvents'
import { tellOtherTabs } from './otherTabs'
import type { Shelf } from './outbox'
import { isWaiting } from './putRecord'
import { answerOfPlace } from './unsentPlace'

/** What the colony's word filter holds back in an encrypted text: the service can't look into it. */
function phraseIn({ content, channelId }: Message): string | undefined {
  const colonyId = loadStoredChannels().find(({ id }) => id === channelId)?.colonyId
  const colony = loadStoredColonies().find(({ id }) => id === colonyId)
  return findPhrase(getCachedPlaintext(content) ?? '', colony?.blockedPhrases ?? [])
}

function bodyOf({ id, channelId, content, attachments, poll, replyTo, ...sender }: Message) {
  const { senderId, senderName, senderEmail, senderAvatar, senderRole } = sender
  return { clientId: id, channelId, content, attachments, poll, replyTo, senderId, senderName, senderEmail, senderAvatar, senderRole }
}

/**
 * What people write stands in their list as they typed it, at once, and is encrypted on its way out: the key of a channel
 * takes a moment. Bots answer in the open.
 */
async function sealed(message: Message): Promise<Message> {
  const { content, channelId, senderRole } = message
  const isOpen = senderRole === 'bot' || isEncryptedText(content) || !isE2eeEnabled()
  return isOpen ? message : { ...message, content: await encryptMessageText(content, channelId) }
}

export const messageShelf = (channelId: string): Shelf<Message> => ({
  name: `messages_${channelId}`,
  read: () => messagesOf(channelId),
  write: (change) => {
    const last = changeMessages(channelId, change).at(-1)
    if (last && isWaiting(last)) setTimeout(flush) // nobody else has it yet: it can't wait for the next common writing
  },
  seal: sealed,
  post: async (message) => {
    const body = { ...bodyOf(message), matchedPhrase: phraseIn(message) }
    return answerOfPlace(channelId) ?? request('POST', apiPath`/v1/colony/channels/${channelId}/messages`, body, { mayRepeat: true })
  },
  tell: (change) => {
    if (change.was) tellOtherTabs({ channelId, id: change.was.id, now: change.now })
    announce('quorvane_message_delivery', change)
  },
})

export const waitingMessageShelves = (): Shelf<Message>[] =>
  Object.entries(allMessages())
    .filter(([, messages]) => messages.some(isWaiting))
    .map(([channelId]) => messageShelf(channelId))
