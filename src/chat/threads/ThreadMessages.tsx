import type { Message } from '@/core/records'
import { threadsApi } from '@/core/services/threadsApi'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useToday } from '@/ui/useToday'
import { MessageContent } from '../markup/MessageContent'
import { daySeparatorLabel } from '../messages/daySeparatorLabel'
import { isNewDay } from '../messages/isNewDay'
import { DayLine } from '../messages/list/Lines'
import { MessageByline } from '../messages/MessageByline'
import { RefusedNote } from '../messages/RefusedNote'
import { rowLabel } from '../messages/rowLabel'
import { useTranslation } from '../texts'

/** What has been written in a thread, each day under its own line. */
export function ThreadMessages({ messages }: { messages: Message[] }) {
  const { t } = useTranslation()
  const today = useToday()
  return (
    <ol>
      {messages.map((message, at) => (
        <li key={message.clientId ?? message.id}>
          {isNewDay(message, messages[at - 1]) && <DayLine label={daySeparatorLabel(message.createdAt, today, t)} />}
          <ThreadMessageRow message={message} label={rowLabel({ message, name: message.senderName, today }, t)} />
        </li>
      ))}
    </ol>
  )
}

function ThreadMessageRow({ message, label }: { message: Message; label: string }) {
  const { threadId = '', channelId, senderName, senderAvatar, content } = message
  return (
    <article aria-label={label} className="mt-1.5 flex gap-3 rounded-lg px-2 py-1 hover:bg-hover">
      <UserAvatar name={senderName} imageUrl={senderAvatar} size={32} />
      <div className="min-w-0 flex-1">
        <MessageByline msg={message} name={senderName} isActivity={false} />
        <div className={mergeClassNames('transition-opacity', message.delivery && 'opacity-60 delay-700 starting:opacity-100')}>
          <MessageContent content={content} channelId={channelId} />
        </div>
        {message.delivery === 'refused' && (
          <RefusedNote msg={message} onDeleteMessage={(id) => void threadsApi.takeBackThreadMessage(threadId, id)} />
        )}
      </div>
    </article>
  )
}
