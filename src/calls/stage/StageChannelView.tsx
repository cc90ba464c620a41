/*
 * Shows a stage channel in whichever state it is: in its call, on the way in, waiting for a talk,
 * or still loading. The stage state says whether a talk is live, the call context holds the
 * session, and this view decides when the one leads to joining the other. Two effects join by
 * themselves, one when the talk goes live and one when the channel is chosen. The header, the
 * waiting view and the live view open their dialogs through one shared state.
 */
import { Hand, MessageSquare, Radio } from 'lucide-react'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { RoomHeaderTool } from '@/activities/stage/RoomHeaderTool'
import type { Channel } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { RowBones } from '@/ui/lists/RowBones'
import { mainTitleId } from '@/ui/page/mainTitleId'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { isCallHeld, isLoadedAnew } from '../session/holdCall'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { useObstacle, WayIn } from '../view/WayIn'
import { LiveStage } from './LiveStage'
import { SpeakingCount } from './SpeakingCount'
import type { StageNotifications } from './StageControlBar'
import { type StageDialog, StageDialogs } from './StageDialogs'
import { useStage } from './useStage'
import { WaitingStage } from './WaitingStage'

type StageChannelViewProps = {
  channel: Channel
  isChatOpen: boolean
  onToggleChat(): void
  onOpenMobileChannels(): void
  notifications: StageNotifications
  /** Opens the colony's events. */
  onOpenServerEvents?(): void
}

/** A talk in front of an audience. Each channel has a view of its own: a late answer of one is none for the next. */
export function StageChannelView({ channel, isChatOpen, onToggleChat, notifications, ...props }: StageChannelViewProps) {
  const { t } = useTranslation()
  const { isMobile } = useDeviceMode()
  const { session, startCall, leaveCall, brokenCall, forgetBrokenCall } = useCall()
  const { isOnlyShown, openChannel } = useWhereabouts()
  const stage = useStage(channel)
  const [dialog, setDialog] = useState<StageDialog | null>(null)
  // The session may belong to another channel. Then call is null here, though isBusy still counts
  // that session as a call.
  const call = session?.channelId === channel.id ? session : null
  const obstacle = useObstacle(channel)

  const join = () => startCall(channel.id)
  // The waiting view starts a talk this way. It opens the channel as well, which the button in the
  // header leaves out.
  const begin = () => {
    openChannel(channel.id)
    setDialog('start')
  }
  // Whoever opens a live stage listens, but not where nobody has chosen it. Whoever has waited for it does so, too, unless they are
  // in a call by then, in whatever tab, or have begun the talk elsewhere. A page that is loaded anew ends no call of another tab.
  const hasWaited = useRef(false)
  // The cheap checks come first, and isCallHeld is asked when neither holds. Being a speaker
  // counts after waiting alone, so a speaker who reloads the page can still get back in.
  const isBusy = useEffectEvent(async () => session !== null || (hasWaited.current && stage.isSpeaker) || isCallHeld())
  const onLive = useEffectEvent(() => {
    if (!call && !isOnlyShown) join()
  })
  // An effect event reads the current call and stage without making them dependencies, so a change
  // of either does not run the effect again.
  const onChosen = useEffectEvent(() => {
    if (!call && stage.isLive) join()
  })
  // Not loaded and not live leaves hasWaited false; loaded and not live sets it to true. If the
  // first loaded state is already live, nobody has waited and joining needs no question, unless
  // the page was loaded anew.
  useEffect(() => {
    if (!stage.isLive) {
      hasWaited.current = stage.isLoaded
      return
    }
    if (!hasWaited.current && !isLoadedAnew()) return onLive()
    // The answer of isBusy comes later. If the talk has ended or the view is gone by then, the
    // cleanup has set isHere to false and nobody is pulled into a call.
    let isHere = true
    void isBusy().then((isElsewhere) => isHere && !isElsewhere && onLive())
    return () => {
      isHere = false
    }
  }, [stage.isLive, stage.isLoaded])
  // Catches the live stage that was merely shown at first: onLive held back then, and choosing the
  // channel joins now.
  useEffect(() => {
    if (!isOnlyShown) onChosen()
  }, [isOnlyShown])

  // That it is over shows here by itself.
  const isOver = brokenCall?.channelId === channel.id && ['stageEnded', 'stageOver'].includes(brokenCall.end)
  // Other ends of a call, and those of other channels, stay in brokenCall.
  const onOver = useEffectEvent(forgetBrokenCall)
  // A state update from a layout effect is rendered before the browser paints, so the ended call
  // does not flash up first.
  useLayoutEffect(() => {
    if (isOver) onOver()
  }, [isOver])

  const defaultTopic = channel.description || t('Diskusi #{{name}}', { name: channel.name })
  // An empty topic counts as none because of ||: with no topic and no description, a channel named
  // musik gets the text for Diskusi #musik.
  const topic = stage.topic || defaultTopic
  // The order of the branches matters: an obstacle or a live talk goes before the waiting view,
  // which in turn needs a loaded stage. On a phone the header keeps the channel's name and the
  // live view gets the topic; elsewhere the header shows the topic during a call.
  return (
    <section aria-label={channel.name} className="flex min-h-0 flex-1 flex-col">
      <header className="flex h-12 shrink-0 items-center gap-2 px-2">
        <SidebarToggleButton onClick={props.onOpenMobileChannels} className="size-10 md:size-9" />
        <Radio aria-hidden className="size-4.75 shrink-0 text-quiet lg:ml-1.5" strokeWidth={1.75} />
        <h1 id={mainTitleId} className="min-w-0 truncate text-base/5 font-bold">
          {call && !isMobile ? topic : channel.name}
        </h1>
        <div className="min-w-0 flex-1">{call && <SpeakingCount session={call} stage={stage} />}</div>
        {call && stage.isLoaded && !stage.isLive && stage.canStart && (
          <Button type="button" size="sm" onClick={() => setDialog('start')}>
            {t('Start the Stage')}
          </Button>
        )}
        {call && stage.isLive && !stage.isSpeaker && (
          <RoomHeaderTool
            icon={Hand}
            label={t(stage.isHandRaised ? 'Turunkan Tangan' : 'Request to Speak')}
            isActive={stage.isHandRaised}
            onClick={() => void stage.toggleHandRaise()}
          />
        )}
        <RoomHeaderTool
          icon={MessageSquare}
          label={t('Buka Chat Saluran')}
          aria-pressed={isChatOpen}
          isActive={isChatOpen}
          hasNews={Boolean(channel.unreadCount)}
          onClick={onToggleChat}
        />
      </header>
      {call ? (
        <LiveStage
          session={call}
          stage={stage}
          topic={isMobile ? topic : undefined}
          notifications={notifications}
          onOpenDialog={setDialog}
          onDisconnect={leaveCall}
        />
      ) : obstacle !== undefined || stage.isLive ? (
        <WayIn channel={channel} onJoin={join} />
      ) : stage.isLoaded ? (
        <WaitingStage onStart={stage.canStart ? begin : undefined} onOpenServerEvents={props.onOpenServerEvents} onContinue={join} />
      ) : (
        <div className="min-h-0 flex-1 overflow-hidden p-4">
          <RowBones />
        </div>
      )}
      <StageDialogs
        dialog={dialog}
        onClose={() => setDialog(null)}
        channel={channel}
        defaultTopic={defaultTopic}
        stage={stage}
        onDisconnect={leaveCall}
      />
    </section>
  )
}
