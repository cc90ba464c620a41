import { type Reply, refused, unanswered } from '@/core/services/answers'

/** For a change that rejects with the service's sentence. */
export const asReply = (change: Promise<void>): Promise<Reply> =>
  change.then(
    () => ({}),
    (failure: Error) => (failure.message ? refused(failure.message) : unanswered),
  )
