/*
 * Shows one activity app by itself, in a channel made up for it and with an empty list of
 * participants. `isTheaterMode` decides what stands above the stage: the header bar turns it on,
 * the floating button turns it off, and the stage keeps its place in the tree under either.
 * Closing from the header and stopping from the stage both end in the caller's `onClose`.
 */
import { type ReactNode, Suspense, useState } from 'react'
import type { CurrentUser } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { ActivityApp } from '../catalogue/ActivityApp'
import { ActivityHeaderBar } from '../stage/ActivityHeaderBar'
import { ActivityStage } from '../stage/ActivityStage'
import { FloatingExitButton } from '../stage/FloatingExitButton'
import { useTranslation } from '../texts'
import { standaloneChannel } from './standaloneChannel'

type StandaloneActivitySessionProps = {
  app: ActivityApp
  currentUser: CurrentUser | null
  onClose(): void
  onOpenSidebar?(): void
  horizontalPadding?: string
  /**
   * Appear in cinema mode alone, inside the floating button. Their own Suspense keeps switches
   * that are still loading from suspending the pane as well.
   */
  callSwitches?: ReactNode
}

/**
 * Takes the full name, else whichever of first and last name exist, else the username. `||` passes
 * over empty strings too, so the result is undefined rather than blank, and the caller can fall
 * back with `??`.
 */
const nameOf = (user: CurrentUser | null): string | undefined =>
  user?.name || [user?.firstName, user?.lastName].filter(Boolean).join(' ') || user?.username || undefined

/** One app outside of any call. In cinema mode the same pane covers the window: only classes change, so it runs on. */
export function StandaloneActivitySession({ app, currentUser, onClose, ...props }: StandaloneActivitySessionProps) {
  const { t } = useTranslation()
  const [isTheaterMode, setIsTheaterMode] = useState(false)
  return (
    <section
      aria-label={app.title}
      className={mergeClassNames('flex min-h-0 min-w-0 flex-1 flex-col', isTheaterMode && 'fixed inset-0 z-60 bg-background')}
    >
      {isTheaterMode ? (
        <FloatingExitButton tooltipText={t('Keluar Mode Sinematik (ESC)')} onCollapse={() => setIsTheaterMode(false)}>
          {props.callSwitches && <Suspense>{props.callSwitches}</Suspense>}
        </FloatingExitButton>
      ) : (
        <ActivityHeaderBar
          app={app}
          onClose={onClose}
          onToggleTheaterMode={() => setIsTheaterMode(true)}
          onOpenMobileChannels={props.onOpenSidebar}
          horizontalPadding={props.horizontalPadding}
        />
      )}
      <ActivityStage
        activeAppId={app.id}
        channel={standaloneChannel(app)}
        currentUser={currentUser}
        currentUserName={nameOf(currentUser) ?? t('Anda')}
        participants={nobody}
        onStopActivity={onClose}
      />
    </section>
  )
}

/**
 * Stands outside the component so that every render hands over the same array; a literal in the
 * JSX would be a new one each time.
 */
const nobody: never[] = []
