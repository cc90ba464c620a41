import { Activity } from 'react'
import type { Channel } from '@/core/records'
import { BackGesture } from '@/ui/BackGesture'
import { threadKey } from '../threads/threadTexts'
import type { Threads } from '../threads/useThreads'
import { ForumPost } from './ForumPost'
import { ForumPosts } from './ForumPosts'

type ForumChannelViewProps = { activeChannel: Channel; threads: Threads }

/** A channel of questions and topics: all of them, or the one that is open. Whoever comes back from it is where they were. */
export function ForumChannelView({ activeChannel: { id, name }, threads }: ForumChannelViewProps) {
  const { activeThread: post, setActiveThread } = threads
  return (
    <>
      <Activity key={id} mode={post ? 'hidden' : 'visible'}>
        <ForumPosts channelName={name} threads={threads} />
      </Activity>
      {post && (
        <>
          <BackGesture onBack={() => setActiveThread(null)} />
          <ForumPost key={threadKey(post)} post={post} channelName={name} threads={threads} />
        </>
      )}
    </>
  )
}
