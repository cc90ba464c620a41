/*
 * Shows whom the text being written answers, with one line of that message and a button that gives
 * the reply up. The handle is looked up at each draw from the message and the member list. The
 * line holds the message's content, or a tag for its attachments where the content is empty.
 */
import { Reply, X } from 'lucide-react'
import { mailName } from '@/core/mentionNames'
import { replyAttachmentTag } from '@/core/messageQuote'
import { withoutAt } from '@/core/people'
import type { Message, Person } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { MessageContent } from '../markup/MessageContent'
import { tagIn } from '../sending/tagIn'
import { useTranslation } from './texts'

type ReplyBarProps = { replyingTo: Message; members: Person[]; onCancelReply(): void }

/**
 * Falls back from the username on the message to that of the member, then to a name from the mail
 * address, and at last to the sender's name. An empty string is passed over like a missing value.
 */
function handleOf({ senderUsername, senderId, senderName }: Message, members: Person[]): string {
  // Without a sender id the name alone decides.
  const member = members.find(({ id, name }) => (Boolean(senderId) && id === senderId) || name === senderName)
  return withoutAt(senderUsername) || withoutAt(member?.username) || mailName(member?.email) || senderName
}

/** Describes the text box: whoever comes there hears whom the text will answer. */
export const replyBarId = (channelId: string): string => `reply-${channelId}`

/** Which message is being answered. */
export function ReplyBar({ replyingTo, members, onCancelReply }: ReplyBarProps) {
  const { t } = useTranslation()
  const { content, channelId, attachments } = replyingTo
  return (
    <div className="flex h-9 items-center gap-2 border-b border-line pr-1.5 pl-3.5 text-[0.8125rem]/4.5 text-quiet">
      <Reply aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
      <p id={replyBarId(channelId)} className="flex min-w-0 flex-1 gap-1.5">
        <span className="max-w-1/2 shrink-0 truncate">
          {t('Membalas')} <b className="font-semibold text-soft">{`@${handleOf(replyingTo, members)}`}</b>:
        </span>
        <span className="truncate">
          {content ? <MessageContent inline content={content} channelId={channelId} /> : tagIn(replyAttachmentTag(attachments), t)}
        </span>
      </p>
      <IconButton icon={X} label={t('Batalkan Balasan')} size="icon-xs" onClick={onCancelReply} />
    </div>
  )
}
