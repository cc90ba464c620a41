import { createLiveValue, type LiveValue } from '@/core/liveValue'
import type { Attachment, Channel, Message } from '@/core/records'
import { toast } from '@/core/toast'

export type Notice = { tone: 'info' | 'success' | 'warning' | 'error'; text: string }

/**
 * What is being written: one text, one answered message and one tray of files, wherever the person goes meanwhile. All of
 * it lives in handles, so that a key pressed renders the composer and nothing else.
 */
export type ComposerState = {
  inputText: LiveValue<string>
  replyingToMessage: LiveValue<Message | null>
  stagedAttachments: LiveValue<Attachment[]>
  /** What the writer must know of the last step, until it has been read. */
  notice: LiveValue<Notice | null>
}

export const createComposerState = (): ComposerState => ({
  inputText: createLiveValue<string>(''),
  replyingToMessage: createLiveValue<Message | null>(null),
  stagedAttachments: createLiveValue<Attachment[]>([]),
  notice: createLiveValue<Notice | null>(null),
})

/** The message being answered, where it stands: in another conversation nobody could read the quote. */
export const answeredIn = (channel: Channel | undefined, message: Message | null): Message | null =>
  message && message.channelId === channel?.id ? message : null

/** Says it where it happened: beside what is being written. */
export function tellWriter({ notice }: Pick<ComposerState, 'notice'>, tone: Notice['tone'], text: string): void {
  toast[tone](text)
  notice.write({ tone, text })
}
