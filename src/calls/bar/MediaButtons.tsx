/*
 * Holds the buttons for microphone, camera and shared screen, used by the call bar and by the
 * switches of cinema mode. Each reads its state live from the session and toggles it there, so
 * several copies on a page agree. A label for something denied takes precedence over the usual on
 * and off wording. On a stage, the session's list of speakers also decides what a button says and
 * whether the camera is offered.
 */
import { ChevronDown, Mic, MicOff, ScreenShareOff, Video, VideoOff } from 'lucide-react'
import type { ComponentProps } from 'react'
import { createLiveValue, useLiveValue } from '@/core/liveValue'
import type { Stage } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { IconButton } from '@/ui/IconButton'
import { AudioDeviceMenu } from '../devices/AudioDeviceMenu'
import { CameraMenu } from '../devices/CameraMenu'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { useMicrophone } from '../useMicrophone'
import { BarButton } from './BarButton'

type MediaButtonProps = Pick<ComponentProps<typeof BarButton>, 'className' | 'hintSide'> & { session: CallSession }

/**
 * Stands in for a session without a stage, because a hook has to run on each render and needs
 * something to read.
 */
const noStage = createLiveValue<Stage | null>(null)

/** In the audience of a stage: the others hear whoever speaks there, and see nobody. */
export function useIsListener({ stage }: CallSession): boolean {
  const { currentUser } = useWhereabouts()
  const running = useLiveValue(stage ?? noStage)
  // No stage means no audience, so in an ordinary call this is false. With a stage whose value is
  // null or has no speakers, everybody counts as a listener.
  return stage !== undefined && !running?.speakers?.includes(currentUser?.id ?? '')
}

export function MicrophoneButton({ session, ...look }: MediaButtonProps) {
  const { t } = useTranslation()
  const { isOff, denied, toggle } = useMicrophone(session)
  // A listener is warned before the press that everybody will hear them.
  const turnOn = useIsListener(session) ? 'Nyalakan Mikrofon (semua mendengar Anda)' : 'Nyalakan Mikrofon'
  return (
    <BarButton
      icon={isOff ? MicOff : Mic}
      label={t(denied ?? (isOff ? turnOn : 'Bisukan Mikrofon'))}
      isOff={isOff}
      onClick={toggle}
      {...look}
    />
  )
}

export function CameraButton({ session, ...look }: MediaButtonProps) {
  const { t } = useTranslation()
  const { camera, denied } = useLiveValue(session.media)
  // Listeners get no button to turn a camera on, but one that is already running keeps its button
  // so that it can be turned off. The hook has to stay the first operand: after !camera it would
  // be skipped while the camera runs, and React needs the same hooks on each render.
  if (useIsListener(session) && !camera) return null
  return (
    <BarButton
      icon={camera ? Video : VideoOff}
      label={t(denied.camera ?? (camera ? 'Matikan Kamera' : 'Nyalakan Kamera'))}
      isOff={!camera}
      onClick={session.toggleCamera}
      {...look}
    />
  )
}

/** There only while one's screen is shared. */
export function StopSharingButton({ session, ...look }: MediaButtonProps) {
  const { t } = useTranslation()
  const { screen } = useLiveValue(session.media)
  return (
    screen && <BarButton icon={ScreenShareOff} label={t('Hentikan Berbagi Layar')} isActive onClick={session.toggleScreenShare} {...look} />
  )
}

/**
 * The look that both arrows for choosing a device share; each adds its own label and opens the
 * menu around it.
 */
const chevron = { icon: ChevronDown, className: 'h-9 w-5 rounded-md pointer-coarse:after:w-full', iconClassName: 'size-3.5' }

/** Microphone and camera, each with its devices. */
export function MediaButtons({ session }: { session: CallSession }) {
  const { t } = useTranslation()
  return (
    <>
      <MicrophoneButton session={session} className="w-9" />
      <AudioDeviceMenu type="input" onOpenFullSettings={() => announce('quorvane_open_user_settings', { section: 'voice' })}>
        <IconButton {...chevron} label={t('Pengaturan Perangkat Masukan')} />
      </AudioDeviceMenu>
      <CameraButton session={session} className="w-9" />
      <CameraMenu>
        <IconButton {...chevron} label={t('Pilih Kamera')} />
      </CameraMenu>
    </>
  )
}
