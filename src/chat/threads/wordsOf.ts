import { replyAttachmentTag } from '@/core/messageQuote'
import type { Message } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'
import { tagIn } from '../sending/tagIn'

/** What a thread shows of a message: threads hold no pictures. */
export const wordsOf = ({ content, attachments }: Message, t: Translate): string => content || tagIn(replyAttachmentTag(attachments), t)
