import type { ReactNode } from 'react'
import { ActivityProvider } from '@/activities/ActivityProvider'
import { AiSessionsProvider } from '@/assistant/sessions/AiSessionsProvider'
import { CallProvider } from '@/calls/CallProvider'
import { useWhereabouts } from '@/core/whereabouts'
import { SettingsProvider } from '@/settings/SettingsProvider'

/** What the features keep around the layout, dialogs of theirs included; each one reaches those of the floors below. */
export function FeatureProviders({ children }: { children: ReactNode }) {
  const { currentUser } = useWhereabouts()
  return (
    <ActivityProvider>
      <CallProvider>
        <AiSessionsProvider userId={currentUser?.id}>
          <SettingsProvider>{children}</SettingsProvider>
        </AiSessionsProvider>
      </CallProvider>
    </ActivityProvider>
  )
}
