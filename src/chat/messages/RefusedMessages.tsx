import { useSyncExternalStore } from 'react'
import { messagesOf, watchMessages } from '@/core/messageCache'
import { replyAttachmentTag } from '@/core/messageQuote'
import { MessageContent } from '../markup/MessageContent'
import { tagIn } from '../sending/tagIn'
import { useTranslation } from '../texts'
import { RefusedNote } from './RefusedNote'

type RefusedMessagesProps = { channelId: string; onDeleteMessage(messageId: string): void }

/** What its author has written into a channel that shows no messages any more: nowhere else would it be in sight. */
export function RefusedMessages({ channelId, onDeleteMessage }: RefusedMessagesProps) {
  const { t } = useTranslation()
  const messages = useSyncExternalStore(watchMessages, () => messagesOf(channelId))
  const refused = messages.filter(({ delivery }) => delivery === 'refused')
  if (refused.length === 0) return null
  return (
    <ul aria-label={t('Tidak terkirim')} className="max-h-[30vh] space-y-1.5 overflow-y-auto px-3.5 pb-1.5">
      {refused.map((msg) => (
        <li key={msg.id}>
          <p className="line-clamp-2 text-sm text-soft">
            {msg.content ? (
              <MessageContent inline content={msg.content} channelId={channelId} />
            ) : (
              tagIn(replyAttachmentTag(msg.attachments), t)
            )}
          </p>
          <RefusedNote {...{ msg, onDeleteMessage }} />
        </li>
      ))}
    </ul>
  )
}
