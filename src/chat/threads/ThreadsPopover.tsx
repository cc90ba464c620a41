/*
 * Lists the channel's threads behind a header button, narrowed by a search for their names. The
 * component keeps no state of its own: the list, the open flag, the query and the ways to change
 * them come in through `threads`. Picking a row makes that thread active and closes the popover.
 * `ThreadRow` and `NoThreads` only display what they are given and report back through callbacks.
 */
import { MessagesSquare } from 'lucide-react'
import { anyContains } from '@/core/anyContains'
import { useLiveValue } from '@/core/liveValue'
import type { Thread } from '@/core/records'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { UnsentMark } from '@/ui/lists/UnsentMark'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/Popover'
import { SearchInput } from '@/ui/SearchInput'
import { timeAgo } from '@/ui/translation/dates'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { HeaderTool } from '../header/HeaderTool'
import { useTranslation } from '../texts'
import type { Threads } from './useThreads'

/** The open channel's threads: find one, or begin one. */
export function ThreadsPopover(threads: Threads) {
  // `openCreateThread` may be missing, and then neither the header nor the empty notice offers a
  // button to begin a thread.
  const { channelThreads, isThreadsPopoverOpen, setIsThreadsPopoverOpen, setActiveThread, openCreateThread } = threads
  const { t } = useTranslation()
  // Closing the popover doesn't empty the query, so opening it again shows the same words and the
  // same narrowed list.
  const query = useLiveValue(threads.texts.threadSearchQuery)
  const { isDesktop } = useDeviceMode()
  // In the search field, the focus would bring up a phone's keyboard over the threads.
  const leaveFocus = (event: Event) => {
    // Preventing the default keeps the popover from moving the focus to its first control as it
    // opens.
    if (!isDesktop) event.preventDefault()
  }
  // `filter` keeps the order of `channelThreads`, so a search never rearranges the rows.
  const shown = channelThreads.filter(({ name }) => anyContains([name], query))
  // React batches both changes from the click, so the thread opens and the popover closes in one
  // render.
  const open = (thread: Thread) => {
    setActiveThread(thread)
    setIsThreadsPopoverOpen(false)
  }
  // An empty result has two meanings. With no threads and loading unfinished the body stays blank,
  // so that it doesn't claim there are none; with three threads and a query that matches none, the
  // notice appears even if loading isn't finished. `openCreateThread` is wrapped in arrow
  // functions so that the click event doesn't arrive as its argument.
  return (
    <Popover open={isThreadsPopoverOpen} onOpenChange={setIsThreadsPopoverOpen}>
      <PopoverTrigger asChild>
        {/* On a phone only what there is has a place in the header: the composer begins a new one. */}
        <HeaderTool icon={MessagesSquare} label={t('Threads')} className={channelThreads.length === 0 ? 'max-sm:hidden' : undefined} />
      </PopoverTrigger>
      <PopoverContent
        align="end"
        sideOffset={8}
        aria-label={t('Threads')}
        onOpenAutoFocus={leaveFocus}
        className="flex h-120 max-h-(--radix-popover-content-available-height) w-110 max-w-[95vw] flex-col overflow-hidden p-0"
      >
        <header className="flex h-12 shrink-0 items-center gap-2 border-b border-line pr-2.5 pl-4">
          <MessagesSquare aria-hidden className="size-4 text-quiet" strokeWidth={1.75} />
          <h2 className="text-sm font-semibold">{t('Threads')}</h2>
          <SearchInput
            thin
            value={query}
            placeholder={t('Search for Thread Name')}
            className="h-7 text-xs pointer-coarse:h-9"
            onChange={threads.texts.threadSearchQuery.write}
          />
          {openCreateThread && (
            <Button type="button" size="sm" className="h-7" onClick={() => openCreateThread()}>
              {t('Create')}
            </Button>
          )}
        </header>
        {shown.length === 0 ? (
          (threads.areThreadsLoaded || channelThreads.length > 0) && (
            <NoThreads isSearch={query !== ''} onCreate={openCreateThread && (() => openCreateThread())} />
          )
        ) : (
          <ul className="min-h-0 flex-1 overflow-y-auto p-2">
            {shown.map((thread) => (
              <ThreadRow key={thread.id} thread={thread} onOpen={open} />
            ))}
          </ul>
        )}
      </PopoverContent>
    </Popover>
  )
}

/**
 * The row hands back the whole thread, not its id, because that is what `setActiveThread` is
 * given.
 */
function ThreadRow({ thread, onOpen }: { thread: Thread; onOpen(thread: Thread): void }) {
  const { t } = useTranslation()
  // A thread without a count is shown as having 0 messages.
  const { name, creatorName, messageCount = 0, lastMessageAt } = thread
  // One message has a text of its own, while other counts fill the placeholder: 1 gives “1 pesan”
  // and 5 gives “5 pesan” before translation. The dot is only a visual divider and is hidden from
  // screen readers. A refused thread stays in the list and can still be opened, with its state
  // written in words beside the creator.
  return (
    <li>
      <button
        type="button"
        onClick={() => onOpen(thread)}
        className="block w-full rounded-lg px-2 py-2 text-left transition-colors hover:bg-hover focus-visible:-outline-offset-2"
      >
        <span className="flex items-center gap-2">
          <MessagesSquare aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
          <span className="min-w-0 flex-1 truncate text-sm font-semibold">{name}</span>
          <span className="shrink-0 text-xs text-quiet">{timeAgo(lastMessageAt, t)}</span>
        </span>
        <span className="mt-1 flex items-center gap-1.5 pl-6 text-xs text-quiet">
          <span className="min-w-0 truncate">
            {t('Oleh')} {creatorName}
          </span>
          <UnsentMark {...thread} />
          {thread.delivery === 'refused' && <span className="shrink-0 text-danger-text">{t('Tidak terkirim')}</span>}
          <span aria-hidden>•</span>
          <Badge variant="secondary" className="h-4.5 px-1.5 tabular-nums">
            {messageCount === 1 ? t('1 pesan') : t('{{count}} pesan', { count: messageCount })}
          </Badge>
        </span>
      </button>
    </li>
  )
}

/**
 * `isSearch` depends on the query alone, so any text in the search field, even a single space,
 * brings the advice to try other words, also in a channel that has no threads. Without `onCreate`
 * the notice stands there without a button.
 */
function NoThreads({ isSearch, onCreate }: { isSearch: boolean; onCreate?(): void }) {
  const { t } = useTranslation()
  return (
    <div className="flex flex-1 flex-col items-center justify-center px-8 text-center">
      <span aria-hidden className="grid size-16 place-items-center rounded-full bg-tint text-3xl">
        🧵
      </span>
      <p className="mt-4 text-sm font-semibold">{t(isSearch ? 'Tidak ada thread yang cocok.' : 'There are no threads.')}</p>
      <p className="mt-1 text-xs/4.5 text-balance text-quiet">
        {t(isSearch ? 'Coba gunakan kata kunci pencarian yang lain.' : 'Stay focused on a conversation with a thread.')}
      </p>
      {onCreate && (
        <Button type="button" variant="secondary" size="sm" className="mt-4" onClick={onCreate}>
          {t('Create Thread')}
        </Button>
      )}
    </div>
  )
}
