/*
 * Shows one forum post: a header with the way back, the opening message with its author, the
 * replies, and the foot to answer in. The messages come from `threads.talk`; `startOf` finds the
 * opening among them or tells that it is gone, and the rest count as replies. While nothing has
 * arrived yet, bones take the place of the start. A reply that is still being sent scrolls the end
 * of the list into view.
 */
import { ArrowLeft } from 'lucide-react'
import { useEffect, useRef } from 'react'
import type { Message, Thread } from '@/core/records'
import { Button } from '@/ui/Button'
import { ScrollingText } from '@/ui/lists/ScrollingText'
import { UnsentMark } from '@/ui/lists/UnsentMark'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Tag } from '@/ui/Tag'
import { showDate, timeAgo } from '@/ui/translation/dates'
import { useTextFocus } from '../composer/useTextFocus'
import { MessageContent } from '../markup/MessageContent'
import { PersonName, useDecoration } from '../members/PeopleLooks'
import { MessageBones } from '../messages/list/MessageBones'
import { useTranslation } from '../texts'
import { DeletedStart } from '../threads/DeletedStart'
import { DeleteThread } from '../threads/DeleteThread'
import { startOf } from '../threads/startOf'
import { ThreadFoot } from '../threads/ThreadFoot'
import { ThreadMessages } from '../threads/ThreadMessages'
import type { Threads } from '../threads/useThreads'

type ForumPostProps = { post: Thread; channelName: string; threads: Threads }

/** One post: its first message is what it is about, the others answer it. */
export function ForumPost({ post, channelName, threads }: ForumPostProps) {
  const { t } = useTranslation()
  const { name, channelId, creatorName = 'Member', createdAt } = post
  // Each message is copied with the channel id of the post, which replaces whatever id it carried.
  const messages = threads.talk.messages.map((message) => ({ ...message, channelId }))
  const { opening, isStartGone } = startOf(post, messages, threads.talk.isLoaded)
  // The opening is cut off by its position, so it has to be the first message. Of three messages
  // two are replies when there is an opening, and all three when there is none.
  const replies = opening ? messages.slice(1) : messages
  // Messages that are there already show before loading has finished, and an empty talk that has
  // loaded no longer counts as loading.
  const isLoading = messages.length === 0 && !threads.talk.isLoaded
  const place = useRef<HTMLElement>(null)
  // An empty element behind the last reply, there to be scrolled to.
  const end = useRef<HTMLDivElement>(null)
  useTextFocus(place)
  // The id of the last reply still waiting to be delivered, or undefined. Being a string, it stays
  // equal between renders although `messages` is a new array each time.
  const ownReply = replies.findLast(({ delivery }) => delivery === 'waiting')?.id

  // Runs when that id changes, not with each message that comes in, so replies from others do not
  // pull the reader away from where they are. Once nothing is waiting, it does nothing.
  useEffect(() => {
    if (ownReply) end.current?.scrollIntoView({ block: 'end' })
  }, [ownReply])

  return (
    <article ref={place} aria-label={name} className="flex min-h-0 flex-1 flex-col">
      <header className="flex h-10 shrink-0 items-center gap-2 border-b border-line px-1.5 text-xs text-quiet lg:px-3">
        <Button type="button" variant="ghost" size="sm" className="max-w-1/2 min-w-0 shrink" onClick={() => threads.setActiveThread(null)}>
          <ArrowLeft aria-hidden />
          <span className="truncate">#{channelName}</span>
        </Button>
        <span className="min-w-0 flex-1 truncate text-sm font-semibold text-foreground">{name}</span>
        <span className="hidden max-w-1/3 truncate sm:block">{`${creatorName} • ${timeAgo(createdAt, t)}`}</span>
        <DeleteThread {...{ thread: post, threads, opening }} label="Hapus Post" />
      </header>
      <ScrollingText label={t('Pesan')} className="flex-1">
        <div className="px-1 pb-3 lg:px-2">
          {isLoading ? <MessageBones /> : <PostStart post={post} message={opening} isGone={isStartGone} />}
          <h2 className="mt-4 border-t border-line px-2 pt-4 text-sm font-semibold">{`${t('Balasan')} (${replies.length})`}</h2>
          {replies.length === 0 && !isLoading && threads.mayWrite && post.delivery !== 'refused' && (
            <p className="px-2 py-3 text-sm text-quiet">{t('Belum ada balasan. Jadilah yang pertama memberikan respons!')}</p>
          )}
          <ThreadMessages thread={post} messages={replies} mayDelete={threads.mayDelete} />
          <div ref={end} />
        </div>
      </ScrollingText>
      <ThreadFoot
        {...{ thread: post, threads }}
        opening={opening?.content}
        placeholder={t('Kirim balasan ke #{{name}}...', { name })}
        sendLabel={t('Balas')}
      />
    </article>
  )
}

/**
 * Copes with a post that lacks its author or date: the name falls back to 'Member' and the date to
 * an empty text. The title is repeated here in full, since the header cuts it to one line. A
 * message that is missing or has no text leaves out its block, while `isGone` adds the notice of a
 * deleted start.
 */
function PostStart({ post, message, isGone }: { post: Thread; message?: Message; isGone: boolean }) {
  const { t } = useTranslation()
  const { name, creatorId, creatorName = 'Member', creatorAvatar, createdAt = '' } = post
  return (
    <div className="px-2 pt-4">
      <div className="flex items-center gap-2">
        <UserAvatar name={creatorName} imageUrl={creatorAvatar} size={28} decoration={useDecoration(creatorId)} />
        <span className="truncate text-sm font-semibold">
          <PersonName personId={creatorId}>{creatorName}</PersonName>
        </span>
        <Tag className="bg-tint text-link">OP</Tag>
        <time dateTime={createdAt} className="shrink-0 text-xs text-quiet tabular-nums">
          {showDate(createdAt, 'DD MMM YYYY, HH:mm', t)}
        </time>
        <UnsentMark {...post} />
      </div>
      <h2 className="mt-2 w-fit text-lg font-bold wrap-anywhere [unicode-bidi:plaintext]">{name}</h2>
      {isGone && <DeletedStart />}
      {message?.content && (
        <div className="mt-1">
          <MessageContent content={message.content} channelId={message.channelId} />
        </div>
      )}
    </div>
  )
}
