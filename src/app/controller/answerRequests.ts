/*
 * Wraps the three answers to a message request so that the list of conversations follows once the
 * service has agreed. Each wrapped handler keeps its signature and passes the reply on, so it can
 * stand in for the plain one.
 */
import { buildDmChannelId } from '@/core/people'
import type { MessageRequest } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import type { HomeFeatures } from './useHomeFeatures'

type Requests = Pick<HomeFeatures['messageRequests'], 'handleAccept' | 'handleIgnore' | 'handleSpam'>
type Conversations = {
  handleStartDM(peer: { id: string; name: string; avatar: string | null }): void
  handleCloseDM(channelId: string): void
}

/** A request that is taken opens its conversation, and one that is turned away takes it out of the list. */
export function answerRequests(requests: Requests, { handleStartDM, handleCloseDM }: Conversations, ownId?: string): Requests {
  const then =
    (answer: (request: MessageRequest) => Promise<Reply>, goOn: (request: MessageRequest) => void) => async (request: MessageRequest) => {
      // The list is touched only after the reply: a refusal leaves it as it was, and if the call
      // throws, the error goes to the caller and goOn doesn't run.
      const reply = await answer(request)
      if (!isRefused(reply)) goOn(request)
      return reply
    }
  const open = ({ userId, name, avatar }: MessageRequest) => handleStartDM({ id: userId, name, avatar })
  // A request carries only the other person's id, so the conversation's id has to be built from
  // both.
  const close = ({ userId }: MessageRequest) => handleCloseDM(buildDmChannelId(ownId, userId))
  return {
    handleAccept: then(requests.handleAccept, open),
    handleIgnore: then(requests.handleIgnore, close),
    handleSpam: then(requests.handleSpam, close),
  }
}
