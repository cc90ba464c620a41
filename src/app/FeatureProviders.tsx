/*
 * Starts two hooks that give nothing back to the layout, then wraps the layout in the features'
 * providers. The hooks run above those providers and so cannot read their contexts.
 */
import type { ReactNode } from 'react'
import { ActivityProvider } from '@/activities/ActivityProvider'
import { AiSessionsProvider } from '@/assistant/sessions/AiSessionsProvider'
import { CallProvider } from '@/calls/CallProvider'
import { useMessageSounds } from '@/chat/sounds/useMessageSounds'
import { useOwnChoices } from '@/core/services/useOwnChoices'
import { useWhereabouts } from '@/core/whereabouts'
import { ProfileProvider } from '@/profiles/ProfileProvider'
import { SettingsProvider } from '@/settings/SettingsProvider'

/** What the features keep around the layout, dialogs of theirs included; each one reaches those of the floors below. */
export function FeatureProviders({ children }: { children: ReactNode }) {
  // Read from the `WhereaboutsContext` that `MainScreen` puts around this component. Without a
  // current user, the sessions provider gets an undefined id.
  const { currentUser } = useWhereabouts()
  useOwnChoices()
  useMessageSounds()
  return (
    <ActivityProvider>
      <CallProvider>
        <AiSessionsProvider userId={currentUser?.id}>
          <ProfileProvider>
            <SettingsProvider>{children}</SettingsProvider>
          </ProfileProvider>
        </AiSessionsProvider>
      </CallProvider>
    </ActivityProvider>
  )
}
