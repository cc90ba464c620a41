/*
 * Shows the open channel's call, or the lobby if this person's session is elsewhere or absent. In
 * a running call one of three things fills the middle: an activity, a shared screen, or the grid
 * of tiles, in that order of precedence. Problems, the control bar and the dialogs surround it.
 * The session owns media and participants and is read through live values; local state holds only
 * the theater mode and the open dialog.
 */
import { lazy, useState } from 'react'
import { useApp } from '@/activities/catalogue/useApps'
import { ActivityHeaderBar } from '@/activities/stage/ActivityHeaderBar'
import { ActivityStage } from '@/activities/stage/ActivityStage'
import { FloatingExitButton } from '@/activities/stage/FloatingExitButton'
import { useActivity } from '@/activities/useActivity'
import { useLiveValue } from '@/core/liveValue'
import { useSocketState } from '@/core/socket/SocketProvider'
import { useWhereabouts } from '@/core/whereabouts'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { DialogPane } from '@/ui/DialogPane'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { untilLoaded } from '@/ui/untilLoaded'
import { agreedEnd, endForAll } from '../activity/endForAll'
import { useCallActivity } from '../activity/useCallActivity'
import { CallControlBar } from '../bar/CallControlBar'
import { CinemaSwitches } from '../bar/CinemaSwitches'
import { callLink, isInvitation, withVideo } from '../invite/callLink'
import { videoIn } from '../invite/videoIn'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { ScreenStage } from '../tiles/ScreenStage'
import { TileGrid } from '../tiles/TileGrid'
import { useCallPeople } from '../tiles/useCallPeople'
import { useCall } from '../useCall'
import { CallCameraStrip } from './CallCameraStrip'
import { CallHeader } from './CallHeader'
import { CallLobby } from './CallLobby'
import { CallProblems } from './CallProblems'
import type { CallViewProps } from './CallViewProps'

/**
 * This dialog and the next are fetched when first rendered, so a call that needs neither doesn't
 * load them.
 */
const CallActivityPicker = lazy(() => untilLoaded(() => import('../activity/CallActivityPicker')))
const CallInviteDialog = lazy(() => untilLoaded(() => import('../invite/CallInviteDialog')))

/** The call of the open channel. It only shows the call: whatever closes this view leaves the call as it is. */
export function CallView(props: CallViewProps) {
  const { session } = useCall()
  // Compared by channel, so a call running in one channel still leaves the lobby showing in
  // another.
  return session?.channelId === props.channel.id ? <RunningCall {...props} session={session} /> : <CallLobby {...props} />
}

/**
 * Holds the view state of one call. Hanging up and minimising go to the shared call state, while
 * launching and stopping activities go through useCallActivity for the session's channel.
 */
function RunningCall({ session, channel, title, ...props }: CallViewProps & { session: CallSession }) {
  const { t } = useTranslation()
  const { leaveCall, minimiseCall } = useCall()
  const { activeColony, currentUser } = useWhereabouts()
  const { selectedActivityAppId: activeAppId } = useActivity()
  const app = useApp(activeAppId)
  const { launchApp, stopActivity } = useCallActivity(session.channelId)
  const participants = useLiveValue(session.participants)
  const { isConnected } = useSocketState()
  // The list of people can be relied on only once the call is joined and the socket connected.
  // Until then, nobody is told that they are alone.
  const knowsOthers = useLiveValue(session.isJoined) && isConnected
  const people = useCallPeople(session)
  // Keeps the app's id instead of a flag, so that a change of activity can be noticed below.
  const [theaterAppId, setTheaterAppId] = useState<string | null>(null)
  // One value for both dialogs, so opening one closes the other.
  const [dialog, setDialog] = useState<'invite' | 'activities' | null>(null)
  // The action waiting for a yes in the dialog at the bottom, or null when nothing is being asked.
  const end = useLiveValue(agreedEnd)
  const [own] = people
  // The first in the list who shares. As the own person comes first, their share wins over anybody
  // else's.
  const sharing = people.find(({ isSharing }) => isSharing)
  // Made without the video. The activity's header adds that only when it asks for the link, so it
  // gets the video of that moment.
  const link = callLink(channel, activeColony, activeAppId)
  const isInTheater = theaterAppId !== null
  // Set during render, so React starts over before anything of the new activity is drawn in full
  // screen. If 'a' was in theater mode and 'b' now runs, this resets to null; the condition is
  // then false, which keeps it from looping. The end of the activity resets it in the same way.
  if (isInTheater && theaterAppId !== activeAppId) setTheaterAppId(null) // the next activity covers nothing by itself
  const close = () => setDialog(null)
  const openInvite = () => setDialog('invite')
  const endActivity = () => {
    // The switch works both ways: without the check for an own share, ending somebody else's would
    // begin one here.
    if (activeAppId === 'screenshare' && own.isSharing) session.toggleScreenShare()
    endForAll(session, activeAppId, stopActivity)
  }
  const openActivities = () => setDialog('activities')
  const launchFromPicker = (appId: string) => {
    // The activity that already runs is launched directly: there is nothing to end first, and the
    // dialog stays open.
    if (appId === activeAppId) return launchApp(appId)
    close() // what was chosen lies behind the dialog
    // Switching to another activity ends the current one for everybody, so the launch is handed to
    // endForAll as the step to take instead of a plain stop.
    endForAll(session, activeAppId, () => launchApp(appId))
  }
  // Shared by both headers and the control bar, so that their chat switches agree.
  const chat = { isChatOpen: props.isChatOpen, onToggleChat: props.onToggleChat, hasNews: Boolean(channel.unreadCount) }

  return (
    <section aria-label={t('Panggilan')} className="flex min-h-0 flex-1 flex-col">
      {app ? (
        <ActivityHeaderBar
          app={app}
          onClose={endActivity}
          onToggleTheaterMode={() => setTheaterAppId(activeAppId)}
          getLink={() => withVideo(link, videoIn(channel.id))}
          isInvitation={isInvitation(channel, activeColony)}
          {...chat}
          onOpenMobileChannels={props.onOpenMobileChannels}
        />
      ) : (
        <CallHeader title={title} people={people} {...chat} onOpenMobileChannels={props.onOpenMobileChannels} />
      )}
      {activeAppId ? (
        <div
          className={mergeClassNames(
            'flex min-h-0 flex-1 flex-col short:has-data-faces:flex-row',
            isInTheater && 'fixed inset-0 z-50 bg-background',
          )}
        >
          {isInTheater && (
            <FloatingExitButton tooltipText={t('Keluar Mode Sinematik (ESC)')} onCollapse={() => setTheaterAppId(null)}>
              <CinemaSwitches session={session} />
            </FloatingExitButton>
          )}
          <ActivityStage
            activeAppId={activeAppId}
            channel={channel}
            activeColony={activeColony}
            currentUser={currentUser}
            currentUserName={own.name}
            participants={participants}
            isChatOpen={props.isChatOpen && !isInTheater}
            isScreenSharing={own.isSharing}
            screenStream={sharing?.screen ?? null}
            onToggleScreenShare={session.toggleScreenShare}
            onStopActivity={endActivity}
          />
          {!isInTheater && session.hasMicrophone && (
            <CallCameraStrip people={people} knowsOthers={knowsOthers} isChatOpen={props.isChatOpen} onInvite={openInvite} />
          )}
        </div>
      ) : sharing ? (
        <ScreenStage sharing={own.isSharing ? own : sharing} people={people} onStop={session.toggleScreenShare} />
      ) : (
        <TileGrid people={people} knowsOthers={knowsOthers} onInvite={openInvite} onOpenActivities={openActivities} />
      )}
      <CallProblems session={session} />
      <CallControlBar
        session={session}
        people={people}
        activeAppId={activeAppId}
        {...chat}
        onOpenInvite={openInvite}
        onOpenAppLauncher={openActivities}
        onEndCall={leaveCall}
        onTogglePiP={minimiseCall}
      />
      <DialogPane isOpen={dialog === 'activities'} onClose={close}>
        <CallActivityPicker
          isOpen={dialog === 'activities'}
          onClose={close}
          activeAppId={activeAppId}
          activeColony={activeColony}
          onLaunchApp={launchFromPicker}
          onStopActivity={endActivity}
        />
      </DialogPane>
      <DialogPane isOpen={dialog === 'invite'} onClose={close}>
        <CallInviteDialog
          isOpen={dialog === 'invite'}
          onClose={close}
          channel={channel}
          activeColony={activeColony}
          activeAppId={activeAppId}
          link={link}
        />
      </DialogPane>
      {end && (
        <ConfirmDialog
          open
          title={t('Akhiri untuk semua')}
          description={t('Permainan dan daftar putar di sini tidak disimpan.')}
          confirmLabel={t('Akhiri untuk semua')}
          onClose={() => agreedEnd.write(null)}
          onConfirm={() => {
            // Cleared first, so the dialog is gone whatever the action does. The action itself was
            // read during render and can still be called after the write.
            agreedEnd.write(null)
            end()
          }}
        />
      )}
    </section>
  )
}
