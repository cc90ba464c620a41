import type { Thread } from '@/core/records'
import { threadChangesApi } from '@/core/services/threadChangesApi'
import { SilencedComposer } from '../composer/SilencedComposer'
import { RefusedNote } from '../messages/RefusedNote'
import { ThreadReply } from './ThreadReply'
import { replyTo } from './threadTexts'
import type { Threads } from './useThreads'

type ThreadFootProps = {
  thread: Thread
  threads: Threads
  /** What the thread began with, where that has no copy button of its own. */
  opening?: string
  placeholder: string
  sendLabel: string
}

/** Where people answer in a thread. One that was begun during an outage and refused since can only be let go. */
export function ThreadFoot({ thread, threads, opening = '', ...labels }: ThreadFootProps) {
  if (thread.delivery === 'refused') {
    const letGo = () => {
      threads.setActiveThread(null)
      void threadChangesApi.deleteThread(thread.channelId, thread.id)
    }
    return (
      <div className="shrink-0 px-3 pb-3 lg:px-4">
        <RefusedNote msg={{ ...thread, content: opening }} onDeleteMessage={letGo} />
      </div>
    )
  }
  return threads.mayWrite ? <ThreadReply {...threads} thread={thread} {...labels} /> : <SilencedComposer begun={replyTo(thread)} />
}
