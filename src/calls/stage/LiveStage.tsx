/*
 * Shows a running talk to somebody who is in its call: a shared screen on top, then the speakers,
 * the audience, any problems and the control bar. The people come from the session, and the stage
 * state splits them into speakers and audience. Actions go back the same two ways, to the session
 * for the shared screen and to the stage for calling somebody up, while dialogs and leaving are
 * handed to the parent through callbacks.
 */
import { ShieldCheck } from 'lucide-react'
import { useState } from 'react'
import { useDeviceMode } from '@/ui/useDeviceMode'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { CallTile } from '../tiles/CallTile'
import { SharedScreen } from '../tiles/SharedScreen'
import { useCallPeople } from '../tiles/useCallPeople'
import { CallProblem, CallProblems } from '../view/CallProblems'
import { AudienceMember } from './AudienceMember'
import { StageControlBar, type StageNotifications } from './StageControlBar'
import type { StageDialog } from './StageDialogs'
import { stagePeople } from './stagePeople'
import type { StageState } from './useStage'

/**
 * The session and the stage have to belong to the same channel, because people of the one are
 * looked up by userId in the other.
 */
type LiveStageProps = {
  session: CallSession
  stage: StageState
  /** Where the header has no room for it. */
  topic?: string | undefined
  notifications: StageNotifications
  onOpenDialog(dialog: StageDialog): void
  onDisconnect(): void
}

export function LiveStage({ session, stage, topic, notifications, onOpenDialog, onDisconnect }: LiveStageProps) {
  const { t } = useTranslation()
  const { isMobile } = useDeviceMode()
  // Hiding swaps the camera for null in a copy of the own person, for the own tile alone. The
  // choice is component state, so it is back to true when the view is mounted again.
  const [showsOwnCamera, setShowsOwnCamera] = useState(true)
  const people = useCallPeople(session)
  const { speakers, audience } = stagePeople(people, stage)
  // The first entry is taken for oneself without a check, so useCallPeople has to keep it there.
  const [own] = people
  // One's own share wins over those of others and is told by isSharing, not by a picture. Among
  // others the first with a screen is shown: if the second and the fourth person share, the second
  // one is seen.
  const sharing = own.isSharing ? own : people.find(({ screen }) => screen)

  // The control bar and the problems stand outside the scrolling box, so they stay in view however
  // long the audience is. The box is a container, and the speakers' columns follow its width
  // rather than that of the window.
  return (
    <>
      <div className="@container min-h-0 flex-1 overflow-y-auto px-3 pt-1 pb-4">
        {topic && <h2 className="mb-3 text-base/5.5 font-bold wrap-anywhere">{topic}</h2>}
        {sharing && (
          <div className="mb-4 flex aspect-video max-h-[55vh] w-full">
            <SharedScreen sharing={sharing} onStop={session.toggleScreenShare} />
          </div>
        )}
        <h2 className="mb-2 text-xs font-medium text-quiet">{t('Speakers — {{count}}', { count: speakers.length })}</h2>
        <div className="grid grid-cols-2 gap-3 @xl:grid-cols-3 @5xl:grid-cols-4">
          {speakers.map((person) => (
            <CallTile
              key={person.key}
              person={person.isOwn && !showsOwnCamera ? { ...person, camera: null } : person}
              faceSize={isMobile ? 56 : 72}
              mark={
                stage.isModerator(person.userId) && (
                  <ShieldCheck aria-label={t('Stage Moderator')} className="size-3.5 shrink-0 text-link" />
                )
              }
              className="aspect-4/3"
            />
          ))}
        </div>
        <h2 className="mt-6 mb-2 text-xs font-medium text-quiet">{t('Audience — {{count}}', { count: audience.length })}</h2>
        {audience.length === 0 ? (
          <p className="text-sm text-quiet">{t('Belum ada audiens yang bergabung di panggung ini.')}</p>
        ) : (
          <ul className="grid grid-cols-[repeat(auto-fill,minmax(6.5rem,1fr))] gap-y-3">
            {audience.map((person) => (
              <AudienceMember
                key={person.key}
                person={person}
                isHandRaised={stage.raisedHands.includes(person.userId)}
                onCallUp={stage.canModerate ? () => stage.callUp(person.userId) : undefined}
              />
            ))}
          </ul>
        )}
      </div>
      <CallProblems session={session}>
        {stage.handProblem && <CallProblem text={stage.handProblem} onClose={stage.forgetHandProblem} />}
      </CallProblems>
      <StageControlBar
        session={session}
        stage={stage}
        notifications={notifications}
        showsOwnCamera={showsOwnCamera}
        onToggleOwnCamera={() => setShowsOwnCamera(!showsOwnCamera)}
        onChangeTopic={() => onOpenDialog('topic')}
        onEnd={() => onOpenDialog('end')}
        onDisconnect={onDisconnect}
      />
    </>
  )
}
