import { useEffect } from 'react'
import { AiSessionsProvider } from '@/assistant/sessions/AiSessionsProvider'
import { startOutbox } from '@/core/outbox/startOutbox'
import { useAppController } from './controller/useAppController'
import { MainLayout } from './layout/MainLayout'

/** The element of every application route: moving between them keeps it, and all state with it. */
export function MainScreen() {
  useEffect(startOutbox, [])
  const layout = useAppController()
  return (
    <AiSessionsProvider userId={layout.contentProps.currentUser?.id}>
      <MainLayout {...layout} />
    </AiSessionsProvider>
  )
}
