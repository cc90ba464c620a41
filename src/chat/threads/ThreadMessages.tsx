/*
 * Lists a thread's messages in the order given, with a line wherever a new day begins.
 * `ThreadMessages` works out what depends on the neighbours, the day or the sender's rights, and
 * each `ThreadMessageRow` gets the results. A row has its own toolbar and its own delete request,
 * so a failed deletion is told under the message concerned and leaves other rows alone.
 */
import type { Message, Thread } from '@/core/records'
import { threadChangesApi } from '@/core/services/threadChangesApi'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useToday } from '@/ui/useToday'
import { MessageContent } from '../markup/MessageContent'
import { useDecoration } from '../members/PeopleLooks'
import { daySeparatorLabel } from '../messages/daySeparatorLabel'
import { messageRowId } from '../messages/findMessageRow'
import { isNewDay } from '../messages/isNewDay'
import { DayLine } from '../messages/list/Lines'
import { MessageByline } from '../messages/MessageByline'
import { RefusedNote } from '../messages/RefusedNote'
import { RowToolbar } from '../messages/RowToolbar'
import { rowLabel } from '../messages/rowLabel'
import { useToolbar } from '../messages/useToolbar'
import { wordsOf } from '../messages/wordsOf'
import { useTranslation } from '../texts'
import type { Threads } from './useThreads'

/**
 * `messages` must already be in order of time: each is compared only with the one before it, so a
 * mixed order would repeat day lines.
 */
type ThreadMessagesProps = { thread: Thread; messages: Message[]; mayDelete: Threads['mayDelete'] }

/** What has been written in a thread, each day under its own line. */
export function ThreadMessages({ thread, messages, mayDelete }: ThreadMessagesProps) {
  const { t } = useTranslation()
  // Read once for the whole list, so day lines and row labels agree on what today is.
  const today = useToday()
  // The key prefers `clientId`, so a row keeps its toolbar and running request even if `id`
  // changes. For the first message `messages[at - 1]` is undefined, and `isNewDay` has to decide
  // without a predecessor.
  return (
    <ol>
      {messages.map((message, at) => (
        <li key={message.clientId ?? message.id}>
          {isNewDay(message, messages[at - 1]) && <DayLine label={daySeparatorLabel(message.createdAt, today, t)} />}
          <ThreadMessageRow
            {...{ thread, message }}
            label={rowLabel({ message, name: message.senderName, today }, t)}
            mayDelete={mayDelete(message.senderId)}
          />
        </li>
      ))}
    </ol>
  )
}

/**
 * Here `mayDelete` is the answer for this message's sender, no longer the function that gives it.
 */
type ThreadMessageRowProps = { thread: Thread; message: Message; label: string; mayDelete: boolean }

/** The message on which the thread was begun has no `threadId`: its place is the channel. */
function ThreadMessageRow({ thread, message, label, mayDelete }: ThreadMessageRowProps) {
  const { t } = useTranslation()
  const toolbar = useToolbar()
  const deleting = useRequest()
  const { id, threadId, channelId, senderName, senderAvatar, delivery } = message
  // The toolbar and the note on a refused message share this. Its result isn't needed, because a
  // failure shows through `deleting.problem`.
  const remove = () => void deleting.ask(() => threadChangesApi.deleteMessage(thread, message))
  // A message without `threadId` gets neither a DOM id nor a toolbar. A refused one gets no
  // toolbar either, since `RefusedNote` offers its deletion. The words fade only after 700 ms of
  // waiting, so a message delivered in 300 ms never dims, and `starting:opacity-100` makes a newly
  // added row begin at full strength so that this delay holds for it too.
  return (
    <article
      id={threadId && messageRowId(id)}
      tabIndex={-1}
      aria-label={label}
      className="relative mt-1.5 flex gap-3 rounded-lg px-2 py-1 outline-offset-[-2px] hover:bg-hover pointer-coarse:outline-none"
      {...toolbar.row}
    >
      {toolbar.isOpen && threadId && mayDelete && delivery !== 'refused' && (
        <RowToolbar onDone={toolbar.closeAfterTouch} onDelete={remove} />
      )}
      <UserAvatar name={senderName} imageUrl={senderAvatar} size={32} decoration={useDecoration(message.senderId)} />
      <div className="min-w-0 flex-1">
        <MessageByline msg={message} name={senderName} isActivity={false} />
        <div
          className={mergeClassNames('transition-opacity', (delivery || deleting.isRunning) && 'opacity-60 delay-700 starting:opacity-100')}
        >
          <MessageContent content={wordsOf(message, t)} channelId={channelId} />
        </div>
        {deleting.problem && <FormProblem text={deleting.problem} />}
        {delivery === 'refused' && <RefusedNote msg={message} onDeleteMessage={remove} />}
      </div>
    </article>
  )
}
