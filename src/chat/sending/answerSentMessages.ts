import { listen } from '@/core/windowEvents'
import { loadSoon } from '@/ui/loadSoon'
import type { ReadWorld } from './MessageWorld'

const loadAnswers = loadSoon(() => import('./answerMessage'))

/**
 * Lets the people and apps that a message calls hear of it as soon as the service has it, however long it waited and
 * whichever visit it was written in. Runs until the answered function is called.
 */
export function answerSentMessages(read: ReadWorld): () => void {
  const answered = new Set<string>() // a list may tell of a message while its own answer is under way
  return listen('quorvane_message_delivery', async ({ was, now: sent }) => {
    if (was?.delivery !== 'waiting' || !sent || sent.delivery) return
    const isOwn = was.senderRole !== 'bot' && was.authorId === read().currentUser?.id
    if (!isOwn || !(was.content || was.replyTo) || answered.has(was.id)) return
    answered.add(was.id)
    const { answerMessage } = await loadAnswers()
    await answerMessage(was.content, sent, read)
  })
}
