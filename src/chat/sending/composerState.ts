import { lastingId } from '@/core/givenIds'
import { createLiveValue, type LiveValue } from '@/core/liveValue'
import type { Attachment, Channel, Message } from '@/core/records'
import { toast } from '@/core/toast'
import type { PollForm } from '../polls/pollForm'

export type Notice = {
  tone: 'info' | 'success' | 'warning' | 'error'
  text: string
  /** A channel is gone: whoever is in another one by now has to see that first. */
  isOfLoss?: boolean
}

/** The same beside every text. */
type Told = {
  /** What the writer must know of the last step, until it has been read: wherever they are by then. */
  notice: LiveValue<Notice | null>
}

/**
 * What is being written in one channel: a text, an answered message, a tray of files and a poll. All of it lives in handles, so that
 * a key pressed renders the composer and nothing else.
 */
export type ComposerState = Told & {
  inputText: LiveValue<string>
  replyingToMessage: LiveValue<Message | null>
  stagedAttachments: LiveValue<Attachment[]>
  poll: LiveValue<PollForm | null>
}

export const createTold = (): Told => ({ notice: createLiveValue<Notice | null>(null) })

export const createComposerState = (
  inputText = createLiveValue<string>(''),
  replyingToMessage = createLiveValue<Message | null>(null),
  told = createTold(),
): ComposerState => ({
  inputText,
  replyingToMessage,
  stagedAttachments: createLiveValue<Attachment[]>([]),
  poll: createLiveValue<PollForm | null>(null),
  ...told,
})

export const isEmpty = ({ inputText, stagedAttachments }: ComposerState): boolean =>
  inputText.read().trim() === '' && stagedAttachments.read().length === 0

/** The message being answered, where it stands: in another conversation nobody could read the quote. */
export const answeredIn = (channel: Channel | undefined, message: Message | null): Message | null =>
  message && channel && lastingId(message.channelId) === lastingId(channel.id) ? message : null

/** Says it where it happened: beside what is being written. */
export function tellWriter({ notice }: Pick<Told, 'notice'>, tone: Notice['tone'], text: string, isOfLoss = false): void {
  toast[tone](text)
  notice.write({ tone, text, isOfLoss })
}
