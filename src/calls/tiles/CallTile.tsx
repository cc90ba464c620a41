/*
 * Draws one person of a call, with a caption that names them and marks the state of their sound,
 * sharing and connection. The face is rendered even under a camera picture, so there is something
 * to see until the first frame arrives. The speaking ring goes round the face or along the
 * picture's edge, never both. Size and container names come from the caller's className, and the
 * styles inside react to them.
 */
import { HeadphoneOff, LoaderCircle, Mic, MicOff, ScreenShare, WifiOff } from 'lucide-react'
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { avatarGradient } from '@/ui/people/avatarGradient'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { LocalVideo, RemoteVideo } from '../devices/StreamVideo'
import { useTranslation } from '../texts'
import { faceGlow, faceRing, pictureEdge, Speaking } from './Speaking'
import type { CallPerson } from './useCallPeople'

type CallTileProps = {
  person: CallPerson
  faceSize: number
  /** Shows a microphone that is on, too. */
  showsMicrophone?: boolean
  /** In place of the name. */
  label?: string
  /** Behind the name. */
  mark?: ReactNode
  /**
   * Besides the size, this may name the figure as a container. Named tile, it shrinks the face
   * below 19rem and again below 13rem of width; named row, it hides the words about reconnecting
   * below 6.5rem of height, though screen readers still get them. Without a name those rules do
   * nothing.
   */
  className?: string
}

/** There the name needs the room below the face. */
const inLowTile = '@max-[19rem]/tile:-translate-y-2 @max-[19rem]/tile:scale-58 @max-[13rem]/tile:scale-42'

/** One person in a call: the camera's picture, else the face on the person's own colour. */
export function CallTile({ person, faceSize, showsMicrophone, label, mark, className }: CallTileProps) {
  const { name, color, camera, isOwn, voice } = person
  // Chosen by isOwn, which doesn't change for a person, so React keeps the same video element from
  // one render to the next.
  const Video = isOwn ? LocalVideo : RemoteVideo
  return (
    <figure
      data-slot="call-tile"
      aria-label={name}
      className={mergeClassNames('relative isolate grid min-h-0 min-w-0 place-items-center overflow-hidden rounded-xl bg-card', className)}
    >
      <span
        aria-hidden
        className={mergeClassNames('absolute inset-0 -z-1 opacity-34 dark:opacity-21', !color && avatarGradient(name))}
        style={{ backgroundColor: color }}
      />
      <span className={mergeClassNames('relative rounded-full', inLowTile)}>
        <UserAvatar name={name} imageUrl={person.imageUrl} size={faceSize} />
        {!camera && <Speaking voice={voice} className={mergeClassNames(faceRing, faceSize > 48 && faceGlow)} />}
      </span>
      {camera && (
        <>
          <Video stream={camera} className="absolute inset-0" /> {/* covers the face with its first picture */}
          <Speaking voice={voice} className={pictureEdge} />
        </>
      )}
      <figcaption
        className={mergeClassNames(
          'absolute bottom-2 left-2 z-2 flex max-w-[calc(100%-16px)] items-center gap-1.5 rounded-md px-2 py-1 text-xs font-semibold',
          camera ? 'bg-black/60 text-white' : 'text-foreground',
        )}
      >
        <span className="truncate">{label ?? name}</span>
        {mark}
        <Marks person={person} showsMicrophone={showsMicrophone} />
      </figcaption>
    </figure>
  )
}

/**
 * As wide as the min-w-3.5 of the reconnecting mark below: however little room there is, that mark
 * keeps its icon and loses only its words.
 */
const markClass = 'size-3.5 shrink-0'
/** The name comes first: words that don't fit beside it wrap out of sight. */
const whereNameFits = 'flex h-4 min-w-3.5 shrink-9999 flex-wrap items-center gap-1 overflow-hidden font-medium'

/**
 * The marks are independent and can stand side by side, but the two microphones exclude each
 * other. Of the connection only trouble shows: 'connected' has no mark. The spinner's fade-in
 * starts after 0.8 seconds, and backwards holds its first frame until then, so a quick connection
 * doesn't flash one.
 */
function Marks({
  person: { isMuted, isDeafened, isSharing, reach, camera },
  showsMicrophone,
}: Pick<CallTileProps, 'person' | 'showsMicrophone'>) {
  const { t } = useTranslation()
  // Over a camera picture the caption has a dark ground in either theme, which needs a lighter red
  // than the theme's own.
  const red = camera ? 'text-rose-300' : 'text-danger-text'
  return (
    <>
      {isSharing && <ScreenShare aria-label={t('Berbagi layar')} className={markClass} />}
      {isMuted && <MicOff aria-label={t('Mikrofon mati')} className={mergeClassNames(markClass, red)} />}
      {isDeafened && <HeadphoneOff aria-label={t('Tidak mendengar')} className={mergeClassNames(markClass, red)} />}
      {!isMuted && showsMicrophone && (
        <Mic aria-hidden className={mergeClassNames(markClass, camera ? 'text-emerald-300' : 'text-ok-text')} />
      )}
      {reach === 'connecting' && (
        <LoaderCircle
          aria-label={t('Menyambungkan...')}
          className={mergeClassNames(markClass, 'animate-[spin_1s_linear_infinite,fade-in_.2s_.8s_backwards]')}
        />
      )}
      {reach === 'unreachable' && (
        <span role="status" className={whereNameFits} title={t('Tidak tersambung. Dicoba lagi terus.')}>
          <WifiOff aria-hidden className={mergeClassNames(markClass, red, 'my-px')} />
          <span className="whitespace-nowrap [@container_row_(height<6.5rem)]:sr-only">{t('Menyambungkan lagi...')}</span>
        </span>
      )}
    </>
  )
}
