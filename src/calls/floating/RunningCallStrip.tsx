/*
 * Draws a compact row for a running call: one wide button that leads back to it, then the media
 * switches and the button that leaves. The session supplies the people and the switches, while
 * useCall supplies leaving and returning. When the selected activity is found, its tile and title
 * take the place of a person's tile, and the call's place moves to the second line. Microphone and
 * camera are offered only where the session has a microphone, and the wording of the leave button
 * follows the same condition.
 */
import { PhoneOff } from 'lucide-react'
import { AppTile } from '@/activities/catalogue/AppTile'
import { useApp } from '@/activities/catalogue/useApps'
import { useActivity } from '@/activities/useActivity'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { translateIfKnown } from '@/ui/translation/translate'
import { BarButton } from '../bar/BarButton'
import { CameraButton, MicrophoneButton, StopSharingButton } from '../bar/MediaButtons'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { CallTile } from '../tiles/CallTile'
import { headcount, useCallPeople } from '../tiles/useCallPeople'
import { useCall } from '../useCall'
import { useCallPlace } from '../useCallPlace'
import { CallProblems } from '../view/CallProblems'

/** The way back, a look at whoever shows something, and the switches one needs at once. */
export function RunningCallStrip({ session }: { session: CallSession }) {
  const { t } = useTranslation()
  const { leaveCall, returnToCall } = useCall()
  const { selectedActivityAppId } = useActivity()
  const place = useCallPlace()?.name ?? t('Panggilan')
  const people = useCallPeople(session)
  // The first entry is taken as one's own, and own.isSharing is read below without a check, so
  // useCallPeople has to deliver at least that one person, with oneself in front.
  const [own, ...others] = people
  // Someone else's screen wins over someone else's camera, then comes the first other person, and
  // oneself only when nobody else is there. With A on camera and B sharing a screen, B is shown,
  // even if A stands earlier in the list.
  const shown = others.find(({ screen }) => screen) ?? others.find(({ camera }) => camera) ?? others[0] ?? own
  const app = useApp(selectedActivityAppId)
  // Without an activity the title is the place itself, which is why the second line then shows the
  // headcount instead of repeating it.
  const title = app ? translateIfKnown(app.title, t) : place
  return (
    <section aria-label={title} data-slot="floating-call" className="relative z-2 shrink-0 animate-fade-in border-t border-line bg-card">
      <div className="flex h-13 items-center gap-1 pr-2 pl-3">
        <button
          type="button"
          title={app ? t('Kembali ke {{title}}', { title }) : t('Kembali ke Panggilan Penuh')}
          onClick={returnToCall}
          className={mergeClassNames(
            'flex h-full min-w-0 flex-1 items-center gap-2.5 text-left',
            own.isSharing && 'max-[22.5rem]:*:first:hidden', // the name needs its room
          )}
        >
          {app ? (
            <AppTile app={app} className="size-9 rounded-lg" />
          ) : (
            <CallTile
              person={{ ...shown, camera: shown.screen ?? shown.camera }}
              faceSize={26}
              className="h-10 w-15 shrink-0 rounded-lg [&>figcaption]:hidden"
            />
          )}
          <span className="min-w-0">
            <span className="block truncate text-sm/4.5 font-semibold">{title}</span>
            <span className="block truncate text-xs/4 text-quiet">{app ? place : t('{{count}} orang', { count: headcount(people) })}</span>
          </span>
        </button>
        <StopSharingButton session={session} />
        {session.hasMicrophone && (
          <>
            <MicrophoneButton session={session} />
            <CameraButton session={session} />
          </>
        )}
        <BarButton
          icon={PhoneOff}
          label={t(session.hasMicrophone ? 'Putus Panggilan' : 'Tinggalkan Aktivitas')}
          variant="destructive"
          className="ml-1"
          onClick={leaveCall}
        />
      </div>
      <CallProblems session={session} className="pb-2" />
    </section>
  )
}
