import { replyAttachmentTag } from '@/core/messageQuote'
import type { Message } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'
import { tagIn } from '../sending/tagIn'

/** What stands for a message where its pictures and polls have no place. */
export const wordsOf = ({ content, attachments }: Message, t: Translate): string => content || tagIn(replyAttachmentTag(attachments), t)
