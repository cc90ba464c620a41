/*
 * Lays out an open thread as a header, a scrolling log and a foot for answering. One list, derived
 * from `threads.talk`, feeds the scroll keeping, the spoken messages, the search for the thread's
 * beginning and the visible rows, so they can't disagree. `talk.isLoaded` separates a thread that
 * is empty from one still loading: the first may get an invitation to write, the second gets
 * placeholders.
 */
import { MessagesSquare, X } from 'lucide-react'
import { useRef } from 'react'
import type { CurrentUser, Thread } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { MessageBones } from '../messages/list/MessageBones'
import { SpokenMessages } from '../messages/list/SpokenMessages'
import { useStayAtEnd } from '../messages/list/useStayAtEnd'
import { useTranslation } from '../texts'
import { DeletedStart } from './DeletedStart'
import { DeleteThread } from './DeleteThread'
import { startOf } from './startOf'
import { ThreadFoot } from './ThreadFoot'
import { ThreadMessages } from './ThreadMessages'
import type { Threads } from './useThreads'

type ThreadPanelProps = { thread: Thread; threads: Threads; currentUser: CurrentUser | null; titleId: string; onClose(): void }

/** One thread from its beginning to the newest answer, and the place for the next one. */
export function ThreadPanel({ thread, threads, currentUser, titleId, onClose }: ThreadPanelProps) {
  const { t } = useTranslation()
  const frame = useRef<HTMLDivElement>(null)
  // The default stands in for an undefined creator name only; a null would pass through.
  const { name, channelId, creatorName = 'Member' } = thread
  // The rows need a `channelId` to render and delete, so each message is copied with the thread's
  // own, which wins over one it may carry. The records in `talk` stay unchanged.
  const messages = threads.talk.messages.map((message) => ({ ...message, channelId }))
  // The returned handler belongs on the same element as `frame`, for it is there that the
  // scrolling happens.
  const noteScroll = useStayAtEnd(frame, messages, currentUser)
  const isEmpty = messages.length === 0
  // A set `isStartDeleted` decides alone, even when false. Otherwise the start counts as gone only
  // once the messages are loaded: with `messageId` “m1” and a first message “m7” it is gone, while
  // before loading, or without a `messageId`, it isn't.
  const { isStartGone } = startOf(thread, messages, threads.talk.isLoaded)
  // A `log` is announced by default, which `aria-live="off"` prevents, as `SpokenMessages` gets
  // the messages separately. `min-h-0` lets the log shrink and scroll instead of pushing the foot
  // out of view. `mt-auto` sets a short thread at the bottom yet leaves the top of a long one
  // reachable. The props after `{...thread}` must stay after it, or the thread's own values would
  // replace the derived ones.
  return (
    <>
      <header className="flex h-12 shrink-0 items-center gap-2 border-b border-line pr-2 pl-4">
        <MessagesSquare aria-hidden className="size-4.75 shrink-0 text-quiet" strokeWidth={1.75} />
        <div className="min-w-0 flex-1">
          <h2 id={titleId} title={name} className="truncate text-sm/4.5 font-bold">
            {name}
          </h2>
          <p className="truncate text-xs text-quiet">
            {t('Thread dimulai oleh')} {creatorName}
          </p>
        </div>
        <DeleteThread {...{ thread, threads }} label="Hapus Thread" />
        <IconButton icon={X} label={t('Tutup')} onClick={onClose} />
      </header>
      <div
        ref={frame}
        role="log"
        aria-live="off"
        aria-labelledby={titleId}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: whatever scrolls must be reached by the keyboard
        tabIndex={0}
        onScroll={noteScroll}
        className="flex min-h-0 flex-1 flex-col overflow-x-hidden overflow-y-auto overscroll-y-contain outline-offset-[-2px]"
      >
        <div className="mt-auto flex-none px-1 pb-2 lg:px-2">
          <SpokenMessages messages={messages} ownId={currentUser?.id} isFollowed={threads.talk.isLoaded} />
          <ThreadStart {...thread} creatorName={creatorName} isStartDeleted={isStartGone} />
          {isEmpty && !threads.talk.isLoaded && <MessageBones />}
          {isEmpty && threads.talk.isLoaded && threads.mayWrite && thread.delivery !== 'refused' && (
            <p className="px-2 py-4 text-sm text-quiet">{t('Belum ada pesan di thread ini. Kirim pesan pertama Anda di bawah!')}</p>
          )}
          <ThreadMessages thread={thread} messages={messages} mayDelete={threads.mayDelete} />
        </div>
      </div>
      <ThreadFoot {...{ thread, threads }} placeholder={`${t('Kirim pesan ke')} #${name}...`} sendLabel={t('Kirim Pesan (Enter)')} />
    </>
  )
}

/**
 * `isStartDeleted` is the panel's conclusion from `startOf`, a plain boolean, and not the optional
 * field of the same name on the thread.
 */
function ThreadStart({ name, creatorName, isStartDeleted }: Pick<Thread, 'name' | 'creatorName'> & { isStartDeleted: boolean }) {
  const { t } = useTranslation()
  return (
    <div className="px-2 pt-6 pb-2">
      <span className="grid size-12 place-items-center rounded-full bg-accent text-accent-foreground">
        <MessagesSquare aria-hidden className="size-6" strokeWidth={1.75} />
      </span>
      <p className="mt-3 text-xs font-semibold text-quiet">{t('Awal dari Thread')}</p>
      <h3 className="w-fit text-lg font-bold wrap-anywhere [unicode-bidi:plaintext]">{name}</h3>
      <p className="mt-0.5 text-xs text-quiet">
        {t('Dibuat oleh')} {creatorName}
      </p>
      {isStartDeleted && <DeletedStart />}
    </div>
  )
}
