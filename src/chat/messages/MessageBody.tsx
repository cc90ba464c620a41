/*
 * Puts together what stands below a message's byline. The poll comes from a hook and can be
 * replaced through its setter, which the poll card gets as its update handler. Text, poll and
 * attachments are each left out when there is nothing to show.
 */
import { pollOf } from '@/core/messageChanges'
import type { CurrentUser, Message } from '@/core/records'
import { MessageContent } from '../markup/MessageContent'
import { PollCard } from '../polls/PollCard'
import type { ActivityPlace } from './attachments/ActivityInvitationCard'
import { MessageAttachmentView } from './attachments/MessageAttachmentView'
import { useShownPoll } from './useShownPoll'

type MessageBodyProps = ActivityPlace & { msg: Message; currentUser?: CurrentUser | null }

/** All that somebody has sent in one message: words, a poll, files. */
export function MessageBody({ msg, currentUser, ...place }: MessageBodyProps) {
  // While a poll is shown, content that includes "POLL:" is hidden, or the same poll would stand
  // there twice, as raw text and as a card. A poll that pollOf doesn't find in the message counts
  // as written text.
  const [poll, setPoll] = useShownPoll(msg)
  return (
    <>
      {msg.content && !(poll && msg.content.includes('POLL:')) && <MessageContent content={msg.content} channelId={msg.channelId} />}
      {poll && (
        <PollCard
          messageId={msg.id}
          channelId={msg.channelId}
          isUnsent={msg.delivery !== undefined}
          isText={!pollOf(msg)}
          onUpdatePoll={setPoll}
          {...{ poll, currentUser }}
        />
      )}
      <Attachments msg={msg} {...place} />
    </>
  )
}

function Attachments({ msg, activeActivityAppId, activeCallChannelId, onJoinActivity }: MessageBodyProps) {
  // A message without attachments, or with nothing but polls, gets no empty grid with its margin.
  if (!msg.attachments?.some(({ type }) => type !== 'poll')) return null
  return (
    <div className="mt-1.5 grid grid-cols-1 justify-items-start gap-1.5">
      {msg.attachments.map((attachment, at) => (
        <MessageAttachmentView
          // biome-ignore lint/suspicious/noArrayIndexKey: attachments have no id and keep their order
          key={at}
          {...{ attachment, activeActivityAppId, activeCallChannelId, onJoinActivity }}
        />
      ))}
    </div>
  )
}
