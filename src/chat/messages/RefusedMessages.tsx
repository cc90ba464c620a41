import { useTranslation } from '../texts'
import { MessageBody } from './MessageBody'
import { RefusedNote } from './RefusedNote'
import { useMessagesOf } from './useMessagesOf'

type RefusedMessagesProps = { channelId: string; onDeleteMessage(messageId: string): void }

/** What its author has written into a channel that shows no messages any more: nowhere else would it be in sight. */
export function RefusedMessages({ channelId, onDeleteMessage }: RefusedMessagesProps) {
  const { t } = useTranslation()
  const refused = useMessagesOf(channelId).filter(({ delivery }) => delivery === 'refused')
  if (refused.length === 0) return null
  return (
    <ul aria-label={t('Tidak terkirim')} className="max-h-[30vh] space-y-1.5 overflow-y-auto px-3.5 pb-1.5">
      {refused.map((msg) => (
        <li key={msg.id}>
          <MessageBody msg={msg} />
          <RefusedNote {...{ msg, onDeleteMessage }} />
        </li>
      ))}
    </ul>
  )
}
