/*
 * Shows the running call as a small card fixed to the lower right corner. With a chosen activity
 * the card is about that activity and shows only one's own pictures; otherwise it shows everybody
 * in the call. Both cards share the frame, the tiles and the list of problems, and take their
 * actions from `useCall`. The list of people comes from one hook at the top, and everything below
 * relies on its first entry being one's own.
 */
import { ArrowLeft, LogOut, Maximize, Maximize2, PhoneOff } from 'lucide-react'
import type { ReactNode } from 'react'
import { useApp } from '@/activities/catalogue/useApps'
import { useActivity } from '@/activities/useActivity'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { translateIfKnown } from '@/ui/translation/translate'
import { BarButton } from '../bar/BarButton'
import { CameraButton, MicrophoneButton } from '../bar/MediaButtons'
import { EmptyCallIllustration } from '../invite/EmptyCallIllustration'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { CallTile } from '../tiles/CallTile'
import { SharedScreen } from '../tiles/SharedScreen'
import { type CallPerson, headcount, useCallPeople } from '../tiles/useCallPeople'
import { useCall } from '../useCall'
import { useCallPlace } from '../useCallPlace'
import { CallProblems } from '../view/CallProblems'

/** The call in a corner of the page, while its person reads elsewhere. */
export default function FloatingCallWindow({ session }: { session: CallSession }) {
  const { selectedActivityAppId } = useActivity()
  const people = useCallPeople(session)
  // When an activity is chosen or closed during the call, one card replaces the other, so state
  // held inside a card doesn't survive the change.
  return selectedActivityAppId ? (
    <ActivityCard session={session} appId={selectedActivityAppId} own={people[0]} />
  ) : (
    <CallCard session={session} people={people} />
  )
}

/**
 * Gives both cards their place, border and accessible name; the width comes through `className`.
 * The frame clips what runs over, so long content has to scroll within it, as the tiles do.
 */
function Card({ label, className, children }: { label: string; className: string; children: ReactNode }) {
  return (
    <section
      aria-label={label}
      data-slot="floating-call"
      className={mergeClassNames(
        'fixed right-4 bottom-4 z-50 flex animate-menu-in flex-col overflow-hidden rounded-xl border border-border bg-popover text-popover-foreground shadow-float',
        className,
      )}
    >
      {children}
    </section>
  )
}

/**
 * The two lists are independent: somebody who shares a screen and is also in `people` gets a tile
 * in each. That is why the keys of screens carry a prefix, as the bare key belongs to the person's
 * own tile.
 */
type TilesProps = { session: CallSession; sharing: CallPerson[]; people: CallPerson[] }

/**
 * The height is the smaller of 460px and the window less 12rem. With a rem of 16px, a window 800px
 * high allows 608px, so 460px holds; one of 600px allows 408px. The tiles have `shrink-0`, so a
 * long list scrolls instead of pressing them flat.
 */
function Tiles({ session, sharing, people }: TilesProps) {
  const { t } = useTranslation()
  return (
    <div className="flex max-h-[min(460px,calc(100vh-12rem))] flex-col gap-1.5 overflow-y-auto px-1.5">
      {sharing.map((person) => (
        <div key={`screen ${person.key}`} className="flex aspect-video shrink-0">
          <SharedScreen sharing={person} onStop={session.toggleScreenShare} />
        </div>
      ))}
      {people.map((person) => (
        <CallTile
          key={person.key}
          person={person}
          faceSize={person.isOwn ? 56 : 48}
          showsMicrophone
          label={person.isOwn ? t('{{name}} (Anda)', { name: person.name }) : undefined}
          className="aspect-video shrink-0"
        />
      ))}
    </div>
  )
}

/**
 * Own camera and own screen decide the middle part. With only the camera on, `Tiles` gets no
 * screens and one person; with only the screen, one screen and no person. With neither, a picture
 * and a line of text lead back to the activity. Others in the call aren't shown here.
 */
function ActivityCard({ session, appId, own }: { session: CallSession; appId: string; own: CallPerson }) {
  const { t } = useTranslation()
  const { leaveCall, returnToCall } = useCall()
  // The title may be a known text or a plain name, hence `translateIfKnown`. It is made once, as
  // it labels the card, heads it and fills the sentences about going back.
  const title = translateIfKnown(useApp(appId).title, t)
  return (
    <Card label={title} className="w-80">
      <button
        type="button"
        title={t('Kembali ke {{title}}', { title })}
        onClick={returnToCall}
        className="flex h-10 items-center gap-2 px-3 text-sm font-semibold hover:bg-press"
      >
        <ArrowLeft aria-hidden className="size-4" />
        <span className="truncate">{title}</span>
      </button>
      {own.camera || own.screen ? (
        <Tiles session={session} sharing={own.screen ? [own] : []} people={own.camera ? [own] : []} />
      ) : (
        <button
          type="button"
          title={t('Klik untuk membuka aktivitas')}
          onClick={returnToCall}
          className="flex flex-col items-center gap-2 border-b border-line px-4 py-3 text-center text-sm hover:bg-press"
        >
          <EmptyCallIllustration />
          <span>{appId === 'watch-together' ? t('Return to Watch Together to add videos!') : t('Kembali ke {{title}}', { title })}</span>
        </button>
      )}
      <CallProblems session={session} className="px-1.5 pt-1.5" />
      <footer className="flex h-12 shrink-0 items-center gap-2 px-3">
        <UserAvatar name={own.name} imageUrl={own.imageUrl} size={28} className="mr-auto" />
        {session.hasMicrophone && (
          <>
            <MicrophoneButton session={session} className="size-8 rounded-full bg-press" />
            <CameraButton session={session} className="size-8 rounded-full bg-press" />
          </>
        )}
        <IconButton
          icon={LogOut}
          label={t(session.hasMicrophone ? 'Putus Panggilan' : 'Tinggalkan Aktivitas')}
          className="text-danger-text hover:text-danger-text"
          onClick={leaveCall}
        />
      </footer>
    </Card>
  )
}

/**
 * The type demands at least one person, so `own` needs no check even when nobody else is in the
 * call. Header and footer both offer the way back and the way out, so those actions stay in reach
 * while the tiles between them scroll.
 */
function CallCard({ session, people }: { session: CallSession; people: [CallPerson, ...CallPerson[]] }) {
  const { t } = useTranslation()
  const { leaveCall, returnToCall } = useCall()
  const channel = useCallPlace()
  const [own, ...others] = people
  // One's own screen comes last, as does one's own tile below. With own, A and B in the list, and
  // own and B sharing, the screens are B, own and the tiles A, B, own: what others show is seen
  // first without scrolling.
  const sharing = [...others, own].filter(({ screen }) => screen)
  // Falls back to the general word for a call while no channel is known, so that the card and its
  // header are never without a name.
  const name = channel?.name ?? t('Panggilan')
  return (
    <Card label={name} className="w-85">
      <header className="flex h-9 shrink-0 items-center gap-0.5 pr-1 pl-1.5">
        <button
          type="button"
          title={t('Kembali ke Panggilan Penuh')}
          onClick={returnToCall}
          className="flex h-7 min-w-0 flex-1 items-center gap-2 rounded-md px-1 text-left text-sm hover:bg-press"
        >
          <ArrowLeft aria-hidden className="size-3.5 shrink-0" />
          <span className="truncate font-semibold">{name}</span>
          <span className="text-quiet">{`(${headcount(people)})`}</span>
        </button>
        <IconButton icon={Maximize2} label={t('Kembali ke Panggilan')} className="size-7" onClick={returnToCall} />
        <IconButton
          icon={PhoneOff}
          label={t('Putus Panggilan')}
          className="size-7 text-danger-text hover:text-danger-text"
          onClick={leaveCall}
        />
      </header>
      <Tiles session={session} sharing={sharing} people={[...others, own]} />
      <CallProblems session={session} className="px-1.5 pt-1.5" />
      <footer className="flex h-11 shrink-0 items-center justify-center gap-2">
        <MicrophoneButton session={session} className="size-8 rounded-full bg-press" />
        <CameraButton session={session} className="size-8 rounded-full bg-press" />
        <BarButton icon={Maximize} label={t('Kembali ke Panggilan')} className="size-8 rounded-full bg-press" onClick={returnToCall} />
        <BarButton icon={PhoneOff} label={t('Putus Panggilan')} variant="destructive" className="size-8 rounded-full" onClick={leaveCall} />
      </footer>
    </Card>
  )
}
