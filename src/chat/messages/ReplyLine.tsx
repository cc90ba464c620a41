/*
 * Draws the author, picture and text of the quoted message in one line, and jumps to that message
 * on a click. The preview in replyTo gives the id and the words, while replyHandle and
 * replyPicture also get people and currentUser to settle the shown name and picture.
 */
import type { CurrentUser, Message, Person, ReplyPreview } from '@/core/records'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { MessageContent } from '../markup/MessageContent'
import { PersonName } from '../members/PeopleLooks'
import { tagIn } from '../sending/tagIn'
import { useTranslation } from '../texts'
import { replyHandle, replyPicture } from './replyPerson'

type ReplyLineProps = {
  /**
   * The message that answers, not the one being answered. Its channelId goes along with the quoted
   * content.
   */
  msg: Message
  /**
   * Its gaps are filled here: without an id a click does nothing, without content the word for an
   * attachment stands in brackets, and without a senderName the avatar is given 'Pengguna'.
   */
  replyTo: ReplyPreview
  people: Person[]
  currentUser?: CurrentUser | null
  onJumpToMessage(messageId: string): void
}

/** What a message answers, in one line above it. */
export function ReplyLine({ msg, replyTo, people, currentUser, onJumpToMessage }: ReplyLineProps) {
  const { t } = useTranslation()
  // The button's after:inset-0 stretches to this outer div because it is the nearest positioned
  // ancestor. Making the button itself relative would shrink the clickable area to the name.
  return (
    <div className="relative mb-0.5 flex h-5 items-center gap-1.5 pl-12.5 text-[0.8125rem]/4.5 text-quiet hover:text-foreground">
      <span aria-hidden className="absolute top-2.25 left-4.5 h-3 w-6.5 rounded-tl-[7px] border-t-[1.5px] border-l-[1.5px] border-border" />
      <UserAvatar name={replyTo.senderName || 'Pengguna'} imageUrl={replyPicture(msg, people, currentUser)} size={16} />
      {/* The button covers the whole line, so that links in the quoted text stay no part of it. */}
      <button
        type="button"
        title={t('Klik untuk melompat ke pesan yang dibalas')}
        onClick={() => replyTo.id && onJumpToMessage(replyTo.id)}
        className="max-w-1/2 shrink-0 truncate font-semibold text-soft after:absolute after:inset-0 after:rounded-sm"
      >
        <span className="sr-only">{t('Membalas')} </span>
        <PersonName personId={replyTo.senderId}>{replyHandle(replyTo, people, currentUser)}</PersonName>
      </button>
      <span className="min-w-0 truncate md:max-w-110 **:border-0 **:bg-transparent **:p-0 **:font-sans **:text-[length:inherit] **:font-normal **:text-inherit **:[line-height:inherit] [&_span]:inline">
        {replyTo.content ? <MessageContent inline content={tagIn(replyTo.content, t)} channelId={msg.channelId} /> : `[${t('Lampiran')}]`}
      </span>
    </div>
  )
}
