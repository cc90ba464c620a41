/*
 * Chooses between a bar for the call and a bar for an activity opened alone, with the call first
 * when both exist. Each of the two gathers its own texts and actions and hands them to `Bar`,
 * which holds the layout and knows nothing of calls. Within a call, a chosen activity takes over
 * the face and the title, while the place still names the call's channel.
 */
import { AudioLines, type LucideIcon, Maximize2, PhoneOff, X } from 'lucide-react'
import type { ReactNode } from 'react'
import { AppTile } from '@/activities/catalogue/AppTile'
import { useApp } from '@/activities/catalogue/useApps'
import { useActivity } from '@/activities/useActivity'
import { colonyOf, isColonyChannel } from '@/core/channelLists'
import { useSocketState } from '@/core/socket/SocketProvider'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { translateIfKnown } from '@/ui/translation/translate'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { useCallPlace } from '../useCallPlace'

/** What runs, with the way back and the way out: the call, else the activity that one has open for oneself. */
export function RunningBar() {
  const { session } = useCall()
  const { standaloneAppId } = useActivity()
  return session ? <BarOfCall session={session} /> : standaloneAppId && <BarOfOwnActivity appId={standaloneAppId} />
}

/**
 * Needs a session, which `RunningBar` has checked; it reads the session only to word the way out
 * of an activity.
 */
function BarOfCall({ session }: { session: CallSession }) {
  const { t } = useTranslation()
  const { leaveCall, returnToCall } = useCall()
  const { selectedActivityAppId } = useActivity()
  const { colonies } = useWhereabouts()
  const { isConnected } = useSocketState()
  const channel = useCallPlace()
  // Only a channel of a colony is looked up; for any other the name stays undefined and the next
  // line falls back to the text for direct messages.
  const colony = channel && isColonyChannel(channel) ? colonies.find(({ id }) => id === colonyOf(channel)) : undefined
  // A channel "umum" in the colony "Kebun" gives "umum / Kebun". Without a channel, the general
  // word for a call stands in front.
  const place = `${channel?.name ?? t('Panggilan')} / ${colony?.name ?? t('Pesan Langsung')}`
  const app = useApp(selectedActivityAppId)
  // The hooks above run whether or not there is an app, as React needs the same hooks in each
  // render; the choice may only come after them.
  if (app) {
    return (
      <Bar
        face={<AppTile app={app} className="size-7" />}
        title={translateIfKnown(app.title, t)}
        place={place}
        returning={{ label: t('Klik untuk membuka aktivitas'), onClick: returnToCall }}
        leaving={{ icon: PhoneOff, label: t(session.hasMicrophone ? 'Putus Panggilan' : 'Tinggalkan Aktivitas'), onClick: leaveCall }}
      />
    )
  }
  // Follows the socket and not the sound itself: when the socket drops, icon and title change
  // colour together and the title says that it is connecting again, while the way back and the way
  // out stay usable.
  const tone = isConnected ? 'text-ok-text' : 'text-warn-text'
  return (
    <Bar
      face={<AudioLines className={mergeClassNames('size-5', tone)} strokeWidth={1.75} />}
      title={<span className={tone}>{t(isConnected ? 'Voice Terhubung' : 'Menyambungkan lagi...')}</span>}
      place={place}
      returning={{ label: t('Kembali ke Layar Panggilan'), onClick: returnToCall }}
      leaving={{ icon: PhoneOff, label: t('Putus Panggilan'), onClick: leaveCall }}
    />
  )
}

function BarOfOwnActivity({ appId }: { appId: string }) {
  const { t } = useTranslation()
  const { openStandalone, closeStandalone } = useActivity()
  const app = useApp(appId)
  // Opens the same app that the bar names, so a press returns to it. The event goes out first, for
  // whatever lies over the page on small screens.
  const open = () => {
    announce('quorvane_close_mobile_channels')
    openStandalone(appId)
  }
  return (
    <Bar
      face={<AppTile app={app} className="size-7" />}
      title={translateIfKnown(app.title, t)}
      place={t('Halaman Aplikasi')}
      returning={{ label: t('Klik untuk membuka aktivitas'), onClick: open }}
      leaving={{ icon: X, label: t('Tinggalkan Aktivitas'), onClick: closeStandalone }}
    />
  )
}

/**
 * `returning` serves two buttons, the wide row and the small icon, which therefore do the same
 * under the same label. `leaving` is spread into an `IconButton`, so its field names must stay
 * those of that component's props.
 */
type BarProps = {
  face: ReactNode
  title: ReactNode
  place: string
  returning: { label: string; onClick(): void }
  leaving: { icon: LucideIcon; label: string; onClick(): void }
}

/**
 * `min-w-0` on the row and on its text lets long names be cut off; without it they would push the
 * two icon buttons out of the bar.
 */
function Bar({ face, title, place, returning, leaving }: BarProps) {
  return (
    <div data-slot="call-bar" className="flex h-11 items-center border-b border-line pr-1.5 pl-2.5">
      <button
        type="button"
        title={returning.label}
        onClick={returning.onClick}
        className="flex min-w-0 flex-1 items-center gap-2 text-left"
      >
        <span aria-hidden className="shrink-0">
          {face}
        </span>
        <span className="min-w-0 flex-1">
          <span className="block truncate text-sm/4.5 font-semibold">{title}</span>
          <span className="block truncate text-xs/4 text-quiet">{place}</span>
        </span>
      </button>
      <IconButton icon={Maximize2} label={returning.label} onClick={returning.onClick} className="size-7" />
      <IconButton {...leaving} className="size-7 text-danger-text hover:text-danger-text" />
    </div>
  )
}
