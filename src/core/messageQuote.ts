import { isEncryptedText } from './encryption'
import type { Attachment, Message } from './records'

type Kind = { fits(attachment: Attachment): boolean; tag(attachment: Attachment): string }

const isOf =
  (...types: Attachment['type'][]) =>
  ({ type }: Attachment): boolean =>
    types.includes(type)

const kinds: Kind[] = [
  {
    fits: (one) => one.type === 'activity' || Boolean(one.activityData),
    tag: ({ activityData }) => `[Aktivitas: ${activityData?.name || 'Aplikasi'}]`,
  },
  { fits: isOf('image'), tag: () => '[Gambar]' },
  { fits: isOf('video'), tag: () => '[Video]' },
  { fits: isOf('voice-note', 'audio'), tag: () => '[Pesan Suara]' },
  { fits: (one) => one.type === 'poll' || Boolean(one.pollData), tag: ({ pollData }) => `[Polling: ${pollData?.question || 'Polling'}]` },
  {
    fits: (one) => one.type === 'template' || Boolean(one.templateData),
    tag: ({ templateData }) => `[Template: ${templateData?.name || 'Alur'}]`,
  },
]

/** Stands for a message without text wherever it is quoted. */
export function replyAttachmentTag([first]: Attachment[] = []): string {
  if (!first) return '[Pesan]'
  return kinds.find(({ fits }) => fits(first))?.tag(first) ?? `[Lampiran: ${first.name || 'File'}]`
}

const longestQuote = 300

/** What an answer shows of a message. Of an encrypted text nobody could read a part. */
export function quotedText({ content, attachments }: Pick<Message, 'content' | 'attachments'>): string {
  if (content === '') return replyAttachmentTag(attachments)
  return isEncryptedText(content) ? content : [...content].slice(0, longestQuote).join('') // no emoji is cut in two
}
