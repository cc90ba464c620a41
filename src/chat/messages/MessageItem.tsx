/*
 * Draws one row of the message list and decides in whose name it stands. An invitation that stands
 * alone takes name, face and tag from its app; otherwise they come from the sender. The row itself
 * derives what its parts share, such as name, ownership and ids, and hands it down to byline,
 * body, reactions and toolbar. It is memoised, so the parent has to keep its props steady.
 */
import { memo } from 'react'
import type { CurrentUser, Message, Person } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { translateIfKnown } from '@/ui/translation/translate'
import { useDecoration } from '../members/PeopleLooks'
import { useTranslation } from '../texts'
import { type ActivityDescriptor, activityDescriptorFor } from './activities/activityDescriptorFor'
import { renderActivityIcon } from './activities/renderActivityIcon'
import { assistant } from './assistant'
import type { ActivityPlace } from './attachments/ActivityInvitationCard'
import { CommandLine } from './CommandLine'
import { messageRowId } from './findMessageRow'
import { MessageBody } from './MessageBody'
import { MessageByline } from './MessageByline'
import { type MessageRowActions, MessageToolbar } from './MessageToolbar'
import { Reactions } from './Reactions'
import { RefusedNote, refusalId } from './RefusedNote'
import { ReplyLine } from './ReplyLine'
import { replyHandle } from './replyPerson'
import { rowLabel } from './rowLabel'
import { useToolbar } from './useToolbar'

/**
 * memo compares these props one by one with Object.is. A handler or array that the parent makes
 * anew at each drawing would redraw every row.
 */
export type MessageItemProps = MessageRowActions &
  ActivityPlace & {
    msg: Message
    currentUser?: CurrentUser | null
    /**
     * Also called with the row's own id, when the command line above an invitation is clicked.
     */
    onJumpToMessage(messageId: string): void
    /** Known people, for the picture and the name beside a quoted line. */
    people?: Person[]
    /** The reader may delete what others wrote. */
    canManageMessages: boolean
    canReact: boolean
    canPin: boolean
    today: string
    /** It stands right below the line "BARU". */
    isFirstNew?: boolean
  }

/**
 * One shared array, so that the default stays the same object from one drawing to the next.
 */
const nobody: Person[] = []

/** An invitation alone stands in the name of its app. Words or files beside it are its sender's. */
function invitationIn({ content, attachments = [], poll }: Message) {
  // A single activity attachment with content '' and no poll gives its activityData, so the row is
  // the app's. The same attachment beside "pesan 2" gives undefined, and the row stays its
  // sender's.
  const [first, ...others] = attachments
  return first?.type === 'activity' && others.length === 0 && content === '' && !poll ? first.activityData : undefined
}

/** One message. It is drawn anew only when something in it has changed: a long list depends on that. */
export const MessageItem = memo(function MessageItem(props: MessageItemProps) {
  const { msg, currentUser, people = nobody, canManageMessages, today, isFirstNew, onJumpToMessage, onDeleteMessage } = props
  const { t } = useTranslation()
  // row is spread on the article, and isOpen both mounts the toolbar and tints an unpinned row. A
  // refused message gets no toolbar; its note below the body is given the delete handler instead.
  const toolbar = useToolbar()
  const activity = invitationIn(msg)
  // An app without an icon is looked up by its name. Without an activity the descriptor is
  // undefined too, and the sender's face is drawn.
  const descriptor = activity && activityDescriptorFor(activity.appId, activity.icon || activity.name)
  const name = activity ? translateIfKnown(activity.name, t) : msg.senderName
  // Without the null check a missing reader would throw here. Held in a constant, it also lets
  // TypeScript accept currentUser.imageUrl further down.
  const isOwn = currentUser != null && msg.senderId === currentUser.id
  const answered = msg.replyTo ? replyHandle(msg.replyTo, people, currentUser) : undefined
  // The article's aria-describedby names this id and that of the refusal note. The note exists
  // only for a refused message; an id that matches nothing is simply ignored.
  const textId = `text-${msg.id}`
  // Both a missing record and an empty one mean no strip of reactions.
  const hasReactions = Object.keys(msg.reactions ?? {}).length > 0

  return (
    <article
      id={messageRowId(msg.id)}
      tabIndex={-1}
      aria-label={rowLabel({ message: msg, name, today, answered, isFirstNew }, t)}
      aria-describedby={`${textId} ${refusalId(msg.id)}`}
      className={mergeClassNames(
        'relative mt-(--message-gap,0.5rem) rounded-lg px-2 py-(--message-pad,0.25rem) outline-offset-[-2px] pointer-coarse:outline-none',
        msg.isPinned
          ? 'bg-primary/7 before:absolute before:inset-y-2.5 before:left-0 before:w-0.75 before:rounded-r-[3px] before:bg-primary'
          : 'hover:bg-hover',
        toolbar.isOpen && !msg.isPinned && 'bg-hover',
      )}
      {...toolbar.row}
    >
      {toolbar.isOpen && msg.delivery !== 'refused' && (
        <MessageToolbar {...props} canDelete={isOwn || canManageMessages} onDone={toolbar.closeAfterTouch} />
      )}
      {msg.replyTo && <ReplyLine {...{ msg, people, currentUser, onJumpToMessage }} replyTo={msg.replyTo} />}
      {activity && descriptor && props.onJoinActivity && (
        <CommandLine name={name} descriptor={descriptor} onClick={() => onJumpToMessage(msg.id)} />
      )}
      <div className="flex gap-3">
        <span data-slot="message-face" className="shrink-0">
          {descriptor ? (
            <ActivityFace name={name} descriptor={descriptor} />
          ) : (
            <SenderFace msg={msg} picture={isOwn ? currentUser.imageUrl : msg.senderAvatar} />
          )}
        </span>
        <div data-slot="message-body" className="min-w-0 flex-1">
          <MessageByline msg={msg} name={name} isActivity={activity !== undefined} />
          <div id={textId} className={mergeClassNames('transition-opacity', msg.delivery && 'opacity-60 delay-700 starting:opacity-100')}>
            <MessageBody {...props} />
          </div>
          {hasReactions && (
            <Reactions
              reactions={msg.reactions ?? {}}
              userId={currentUser?.id ?? 'me'}
              isOff={!props.canReact}
              onToggle={(emoji) => props.onToggleReaction(msg.id, emoji)}
            />
          )}
          {msg.delivery === 'refused' && <RefusedNote {...{ msg, onDeleteMessage }} />}
        </div>
      </div>
    </article>
  )
})

// Tovik's head stands free in its circle.
const assistantFace = '[&_img]:bg-primary/30 [&_img]:p-[8%]'

/**
 * The decoration is read from context in here rather than in the row, so when the looks change,
 * React redraws the face even though the memoised row keeps its props.
 */
const SenderFace = ({ msg: { senderId, senderName, senderEmail }, picture }: { msg: Message; picture?: string | null }) => (
  <UserAvatar
    name={senderName}
    email={senderEmail}
    imageUrl={picture}
    size={38}
    decoration={useDecoration(senderId)}
    className={senderId === assistant.id ? assistantFace : undefined}
  />
)

/**
 * With Tailwind's usual spacing, size-9.5 is 9.5 × 4 = 38 pixels, the same as the avatar's size.
 * Changing one alone would shift the text between rows of apps and of people.
 */
function ActivityFace({ name, descriptor: { type, bg } }: { name: string; descriptor: ActivityDescriptor }) {
  return (
    <span title={name} className={mergeClassNames('grid size-9.5 shrink-0 place-items-center rounded-full', bg)}>
      {renderActivityIcon(type, 'md')}
    </span>
  )
}
