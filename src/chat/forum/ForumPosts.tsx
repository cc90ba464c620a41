/*
 * Lists the posts of a forum channel, with a search field, a choice of order and a form for a new
 * post. The search text and the order are live values in `threads.texts`: the controls write to
 * them, and each render derives the rows from them through `listPosts`. Below the tools stand
 * bones, rows or a note that nothing was found. Without `mayWrite`, the button and the form give
 * way to the words already written for an unsent post.
 */
import { ArrowDownUp, Check, MessageSquare, MessagesSquare, Plus } from 'lucide-react'
import { useDeferredValue } from 'react'
import type { KnownText } from '@/core/KnownText'
import { useLiveValue } from '@/core/liveValue'
import type { Thread } from '@/core/records'
import { Button } from '@/ui/Button'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { KeptWords } from '@/ui/KeptWords'
import { UnsentMark } from '@/ui/lists/UnsentMark'
import { EmptyState } from '@/ui/page/EmptyState'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SearchInput } from '@/ui/SearchInput'
import { Skeleton } from '@/ui/Skeleton'
import { timeAgo } from '@/ui/translation/dates'
import { PersonName, useDecoration } from '../members/PeopleLooks'
import { useTranslation } from '../texts'
import type { ForumSort } from '../threads/threadTexts'
import type { Threads } from '../threads/useThreads'
import { listPosts } from './forumPosts'
import { NewPostForm } from './NewPostForm'

type ForumPostsProps = { channelName: string; threads: Threads }

export function ForumPosts({ channelName, threads }: ForumPostsProps) {
  const { t } = useTranslation()
  // Whether the form is open is held in `threads` as well, so both the button above the list and
  // the one in the empty note can open it.
  const { texts, channelThreads, areThreadsLoaded, setActiveThread, isWritingPost, setIsWritingPost } = threads
  const query = useLiveValue(texts.forumSearchQuery)
  const sort = useLiveValue(texts.forumSort)
  // Derived anew on each render, so the result is a new array even when nothing has changed.
  const posts = listPosts(channelThreads, query, sort)
  // What shows depends on the filtered posts. Rows found before loading has finished appear at
  // once, but the empty note waits for `areThreadsLoaded`, as a matching post could still arrive.
  // The note gets no `onCreate` while the form is open or writing is not allowed, and then it has
  // no button.
  return (
    <div className="min-h-0 flex-1 overflow-y-auto">
      <div className="flex min-h-full flex-col px-1 py-3 lg:px-2">
        <div className="flex flex-wrap items-center gap-2 px-2">
          <div className="w-full sm:w-auto sm:max-w-100 sm:flex-1">
            <SearchInput value={query} placeholder={t('Search or create a post...')} onChange={texts.forumSearchQuery.write} />
          </div>
          <SortMenu sort={sort} onSort={texts.forumSort.write} />
          {threads.mayWrite && (
            <Button type="button" className="ml-auto" aria-expanded={isWritingPost} onClick={() => setIsWritingPost(!isWritingPost)}>
              <Plus aria-hidden />
              {t('New Post')}
            </Button>
          )}
        </div>
        {!threads.mayWrite && (
          <div className="mt-2 empty:hidden">
            <KeptWords title={`${t('Belum terkirim')}: ${t('Title')}`} words={threads.newThread.name} />
            <KeptWords title={`${t('Belum terkirim')}: ${t('Message')}`} words={threads.newThread.message} />
          </div>
        )}
        {isWritingPost && threads.mayWrite && (
          <NewPostForm
            channelName={channelName}
            newThread={threads.newThread}
            onClose={() => setIsWritingPost(false)}
            onCreatePost={threads.handleCreateForumPost}
          />
        )}
        {posts.length === 0 && !areThreadsLoaded && <PostsLoading />}
        {posts.length > 0 && <PostList posts={posts} onOpen={setActiveThread} />}
        {posts.length === 0 && areThreadsLoaded && (
          <NoPosts
            channelName={channelName}
            isSearch={query !== ''}
            mayWrite={threads.mayWrite}
            onCreate={isWritingPost || !threads.mayWrite ? undefined : () => setIsWritingPost(true)}
          />
        )}
      </div>
    </div>
  )
}

/**
 * Each order has two texts: `title` stands in the menu, `label` on the closed button. For 'newest'
 * the button bears the general 'Sort & View', for 'active' the name of the order.
 */
const sorts: { sort: ForumSort; title: KnownText; label: KnownText }[] = [
  { sort: 'newest', title: 'Terbaru (Waktu Dibuat)', label: 'Sort & View' },
  { sort: 'active', title: 'Aktivitas Terakhir (Balasan Baru)', label: 'Aktivitas Terakhir' },
]

/**
 * The button's text comes from going through all the orders: each one but the chosen gives false,
 * which React draws as nothing. In the menu the check mark of the others is made invisible instead
 * of being left out, so that the titles stay aligned.
 */
function SortMenu({ sort: chosen, onSort }: { sort: ForumSort; onSort(sort: ForumSort): void }) {
  const { t } = useTranslation()
  return (
    <DropdownMenu>
      <DropdownMenuTrigger asChild>
        <Button type="button" variant="secondary">
          <ArrowDownUp aria-hidden />
          {sorts.map(({ sort, label }) => sort === chosen && t(label))}
        </Button>
      </DropdownMenuTrigger>
      <DropdownMenuContent align="end">
        {sorts.map(({ sort, title }) => (
          <DropdownMenuItem key={sort} onSelect={() => onSort(sort)}>
            <Check aria-hidden className={sort === chosen ? undefined : 'invisible'} />
            {t(title)}
          </DropdownMenuItem>
        ))}
      </DropdownMenuContent>
    </DropdownMenu>
  )
}

/** What fits on a screen stands there at once, and thousands of others follow without holding up the page. */
function PostList({ posts, onOpen }: { posts: Thread[]; onOpen(post: Thread): void }) {
  // The second argument is what the first render shows: of 60 posts it draws 20, then a deferred
  // render draws all 60. A later change, such as a new search, keeps the old rows until the new
  // ones are ready. The key prefers `clientId`, so a row with one remains the same element even if
  // its `id` changes.
  const shown = useDeferredValue(posts, posts.slice(0, 20))
  return (
    <ul className="mt-2">
      {shown.map((post) => (
        <PostRow key={post.clientId ?? post.id} post={post} onOpen={onOpen} />
      ))}
    </ul>
  )
}

/**
 * The age counts from the last message, or from the creation when `lastMessageAt` is missing or
 * empty. A missing `messageCount` shows as 0. The count is written twice: as a phrase for screen
 * readers, and as a bare number that is hidden from them.
 */
function PostRow({ post, onOpen }: { post: Thread; onOpen(post: Thread): void }) {
  const { t } = useTranslation()
  const { name, creatorId, creatorName, creatorAvatar, messageCount = 0, lastMessageAt, createdAt } = post
  return (
    <li className="lazy-16.5 border-b border-line last:border-0">
      <button
        type="button"
        onClick={() => onOpen(post)}
        className="my-0.5 flex w-full gap-3 rounded-lg px-2 py-2.5 text-left transition-colors hover:bg-hover focus-visible:-outline-offset-2"
      >
        <UserAvatar name={creatorName} imageUrl={creatorAvatar} size={36} decoration={useDecoration(creatorId)} />
        <span className="min-w-0 flex-1">
          <span className="line-clamp-2 w-fit text-base/5 font-semibold wrap-anywhere [unicode-bidi:plaintext]">{name}</span>
          <span className="mt-1 flex items-center gap-1.5 text-xs text-quiet">
            <span className="min-w-0 truncate">
              <PersonName personId={creatorId}>{creatorName}</PersonName>
            </span>
            <UnsentMark {...post} />
            {post.delivery === 'refused' && <span className="shrink-0 text-danger-text">{t('Tidak terkirim')}</span>}
            <span aria-hidden>·</span>
            <MessageSquare aria-hidden className="size-3.5 shrink-0" />
            <span className="shrink-0 tabular-nums">
              <span className="sr-only">{t('{{count}} pesan', { count: messageCount })}</span>
              <span aria-hidden>{messageCount}</span>
            </span>
            <span aria-hidden>·</span>
            <span className="shrink-0">{timeAgo(lastMessageAt || createdAt, t)}</span>
          </span>
        </span>
      </button>
    </li>
  )
}

type NoPostsProps = { channelName: string; isSearch: boolean; mayWrite: boolean; onCreate?(): void }

/**
 * A search without results and a channel without posts need different words. In an empty channel
 * the encouragement to write appears only with `mayWrite`; otherwise the description is false. The
 * button depends on `onCreate` alone, so it can also appear after a search that found nothing.
 */
function NoPosts({ channelName, isSearch, mayWrite, onCreate }: NoPostsProps) {
  const { t } = useTranslation()
  return (
    <EmptyState
      className="flex-1"
      icon={<MessagesSquare aria-hidden />}
      title={isSearch ? t('No posts matching query') : t('There are no posts in #{{name}}', { name: channelName })}
      description={
        isSearch
          ? t('Coba gunakan kata kunci pencarian yang lain.')
          : mayWrite && t('Be the first to start an organized discussion in this forum channel!')
      }
      action={
        onCreate && (
          <Button type="button" variant="secondary" onClick={onCreate}>
            {t('Create a Post')}
          </Button>
        )
      }
    />
  )
}

/**
 * The widths serve as keys too, so they must differ from each other. They are written out as whole
 * class names because Tailwind finds classes by scanning the source text.
 */
function PostsLoading() {
  return (
    <ul role="status" className="mt-2">
      {['w-3/5', 'w-2/5', 'w-1/2'].map((width) => (
        <li key={width} className="flex gap-3 px-2 py-3">
          <Skeleton className="size-9 rounded-full" />
          <div className="flex-1 space-y-2.5 pt-1">
            <Skeleton className={`h-3.5 ${width}`} />
            <Skeleton className="h-3 w-40" />
          </div>
        </li>
      ))}
    </ul>
  )
}
