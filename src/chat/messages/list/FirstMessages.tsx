import { useEffect } from 'react'
import { useHasFailed } from '@/core/history/reach'
import { messagesApi } from '@/core/services/messagesApi'
import { EmptyList } from '@/ui/lists/EmptyList'
import { MessageBones } from './MessageBones'

/** Stands in an open channel until its messages have come for the first time. */
export function FirstMessages({ channelId }: { channelId: string }) {
  const hasFailed = useHasFailed(channelId)
  const load = () => void messagesApi.getMessages(channelId)

  useEffect(() => {
    const again = () => void messagesApi.getMessages(channelId)
    window.addEventListener('online', again)
    return () => window.removeEventListener('online', again)
  }, [channelId])

  return (
    <EmptyList arrival={hasFailed ? 'failed' : 'underway'} bones={<MessageBones />} onRetry={load}>
      {null}
    </EmptyList>
  )
}
