import type { Channel } from '@/core/records'
import { BackGesture } from '@/ui/BackGesture'
import { threadKey } from '../threads/threadTexts'
import type { Threads } from '../threads/useThreads'
import { ForumPost } from './ForumPost'
import { ForumPosts } from './ForumPosts'

type ForumChannelViewProps = { activeChannel: Channel; threads: Threads }

/** A channel of questions and topics: all of them, or the one that is open. */
export function ForumChannelView({ activeChannel: { name }, threads }: ForumChannelViewProps) {
  const { activeThread: post, setActiveThread } = threads
  if (!post) return <ForumPosts channelName={name} threads={threads} />
  return (
    <>
      <BackGesture onBack={() => setActiveThread(null)} />
      <ForumPost key={threadKey(post)} post={post} channelName={name} threads={threads} />
    </>
  )
}
