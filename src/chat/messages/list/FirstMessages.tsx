/*
 * Shows placeholder rows while the first messages are underway, and a failure with a way to retry
 * once loading has failed. The button and the browser's `online` event share one `retry`, and
 * `isRetrying` hides the old failure while it runs.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useHasFailed } from '@/core/history/reach'
import { messagesApi } from '@/core/services/messagesApi'
import { EmptyList } from '@/ui/lists/EmptyList'
import { MessageBones } from './MessageBones'

/** Stands in an open channel until its messages have come for the first time. */
export function FirstMessages({ channelId }: { channelId: string }) {
  const hasFailed = useHasFailed(channelId)
  const [isRetrying, setIsRetrying] = useState(false)

  const retry = async () => {
    setIsRetrying(true)
    await messagesApi.getMessages(channelId)
    setIsRetrying(false)
  }
  // The listener is added once, yet calls the latest `retry` and so the current channel.
  const onLineBack = useEffectEvent(() => void retry())
  useEffect(() => {
    const again = () => onLineBack()
    window.addEventListener('online', again)
    return () => window.removeEventListener('online', again)
  }, [])

  return (
    <EmptyList arrival={hasFailed && !isRetrying ? 'failed' : 'underway'} bones={<MessageBones />} onRetry={retry}>
      {null}
    </EmptyList>
  )
}
