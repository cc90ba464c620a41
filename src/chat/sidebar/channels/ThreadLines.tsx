/*
 * Renders a button for each chosen thread of a forum. The selection by `listPosts` decides only
 * which threads appear: the rows keep the order of the `threads` prop, because that array is the
 * one filtered. A click hands the whole thread to `onOpen`.
 */
import type { Thread } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { listPosts } from '../../forum/forumPosts'

type ThreadLinesProps = { threads: Thread[]; activeThreadId?: string; onOpen(thread: Thread): void }

/** Under the row of a forum: the ten threads with the latest answers, and the open one. */
export function ThreadLines({ threads, activeThreadId, onOpen }: ThreadLinesProps) {
  if (threads.length === 0) return null
  const latest = listPosts(threads, '', 'active').slice(0, 10)
  // `includes` compares by identity, so `latest` has to hold the very objects of `threads`. One
  // filter tests both conditions: an open thread among the ten appears once, an older one makes
  // eleven rows.
  const shown = threads.filter((thread) => latest.includes(thread) || thread.id === activeThreadId)
  return (
    <ul>
      {shown.map((thread) => (
        <li key={thread.id}>
          <button
            type="button"
            title={thread.name}
            aria-current={thread.id === activeThreadId || undefined}
            onClick={() => onOpen(thread)}
            className={mergeClassNames(
              'flex h-6.5 w-full items-center gap-1.5 rounded-md pr-2 pl-4.25 text-left text-[0.8125rem] text-quiet -outline-offset-2 transition-colors pointer-coarse:h-11',
              thread.id === activeThreadId ? 'bg-accent font-semibold text-accent-foreground' : 'hover:bg-hover',
            )}
          >
            <span aria-hidden className="w-4.25 shrink-0 font-mono text-3xs tracking-[-1px]">
              └──
            </span>
            <span className="min-w-0 flex-1 truncate">{thread.name}</span>
            {(thread.messageCount ?? 0) > 0 && <span className="tabular-nums">{thread.messageCount}</span>}
          </button>
        </li>
      ))}
    </ul>
  )
}
