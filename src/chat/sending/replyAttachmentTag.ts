/*
 * Gives a message without text a short tag in brackets made from its first attachment, and puts
 * the kind in such a tag into the reader's language. The stored words are Indonesian, and the
 * pattern below has to know a kind for it to be translated.
 */
import type { Attachment } from '@/core/records'
import { type Translate, translateIfKnown } from '@/ui/translation/translate'

type Kind = { fits(attachment: Attachment): boolean; tag(attachment: Attachment): string }

const isOf =
  (...types: Attachment['type'][]) =>
  ({ type }: Attachment): boolean =>
    types.includes(type)

/**
 * The first kind that fits wins, so an attachment with activity data counts as an activity
 * whatever its type.
 */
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

/**
 * The lookahead checks the rest without taking it: in "[Polling: Makan?]" only the kind is
 * replaced and the question stays. "[Pesan] halo" does not end with the bracket and is left alone.
 */
const known = /^\[(Aktivitas|Gambar|Pesan Suara|Polling|Lampiran|Pesan)(?=(: .+)?\]$)/

/** A tag is stored as the sender's device wrote it; every reader sees it in their own language. */
export const tagIn = (text: string, t: Translate): string => text.replace(known, (_, kind: string) => `[${translateIfKnown(kind, t)}`)

/** Stands for a message without text wherever it is quoted. */
export function replyAttachmentTag([first]: Attachment[] = []): string {
  if (!first) return '[Pesan]'
  // Types without a row of their own, such as stickers, are named here as plain attachments.
  return kinds.find(({ fits }) => fits(first))?.tag(first) ?? `[Lampiran: ${first.name || 'File'}]`
}
