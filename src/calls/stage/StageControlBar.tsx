/*
 * Draws the toolbar of a stage call: invite link, microphone, camera, screen share, background
 * music, the person's place on the stage, a menu and the way out. Call and stage state come in
 * through the props, and clicks go to the session, the stage or the parent's callbacks. What the
 * bar keeps for itself is whether music plays and whether the link was copied. Several actions
 * exist both as a button and as a menu entry, with CSS classes showing one of the two by width;
 * the shared objects `share` and `place` keep their labels and handlers alike.
 */
import {
  Armchair,
  Bell,
  Camera,
  Check,
  ChevronUp,
  Hand,
  Link,
  MessageSquareText,
  Music,
  PhoneOff,
  ScreenShare,
  ScreenShareOff,
  Settings,
  UserPlus,
} from 'lucide-react'
import { useEffect, useState } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useCopied } from '@/ui/useCopied'
import { BarButton } from '../bar/BarButton'
import { callBarClasses } from '../bar/callBarClasses'
import { FullscreenButton } from '../bar/FullscreenButton'
import { CameraButton, MicrophoneButton } from '../bar/MediaButtons'
import { type MoreItem, MoreMenu } from '../bar/MoreMenu'
import { callLink, isInvitation } from '../invite/callLink'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { stageMusic } from './StageMusicPlayer'
import type { StageState } from './useStage'

/** When the stage's chat may ring. */
export type StageNotifications = { areMentionsOnly: boolean; onToggle(): void }

type StageControlBarProps = {
  session: CallSession
  stage: StageState
  notifications: StageNotifications
  showsOwnCamera: boolean
  onToggleOwnCamera(): void
  onChangeTopic(): void
  /**
   * Called from the main button when a moderator speaks, and from the menu beside it for any
   * moderator of a live stage.
   */
  onEnd(): void
  onDisconnect(): void
}

/**
 * These two are a pair: a button with the first and its menu entry with the second swap at the md
 * breakpoint, so the action is reachable on either side of it.
 */
const fromTablet = 'max-md:hidden'
const onPhone = 'md:hidden'

export function StageControlBar({ session, stage, notifications, ...props }: StageControlBarProps) {
  const { t } = useTranslation()
  const { screen, denied } = useLiveValue(session.media)
  const { isLive, isSpeaker, isHandRaised } = stage
  // The right to moderate counts only while a talk runs. While the stage waits, the topic entry
  // and the end menu are gone and the main button simply disconnects.
  const canModerate = stage.canModerate && isLive
  const { isPlaying, toggleMusic } = useStageMusic()
  // A reason in `denied.screen` takes the place of the usual label, in the button as well as in
  // the menu entry.
  const share = {
    icon: screen ? ScreenShareOff : ScreenShare,
    label: t(denied.screen ?? (screen ? 'Hentikan Berbagi Layar' : 'Bagikan Layar')),
  }
  // One slot for two opposite moves: a speaker can step down, a listener can raise a hand or take
  // it back. `isSpeaker` wins, so a speaker sees no hand label.
  const place = isSpeaker
    ? { icon: Armchair, label: t('Leave the Stage'), onClick: stage.stepDown }
    : { icon: Hand, label: t(isHandRaised ? 'Batal Angkat Tangan' : 'Request to Speak'), onClick: () => void stage.toggleHandRaise() }

  // Most entries that do not apply are hidden by class; the topic entry is left out of the list
  // instead. The first entry needs a live stage, and then shows below sm, just where the bar hides
  // its own button for it.
  const items: MoreItem[] = [
    { icon: place.icon, label: place.label, onSelect: place.onClick, className: isLive ? 'sm:hidden' : 'hidden' },
    { ...share, tag: screen ? t('Aktif') : undefined, onSelect: session.toggleScreenShare, className: onPhone },
    {
      icon: Music,
      label: t('Musik Latar'),
      hint: t('Hanya kamu yang mendengarnya'),
      tag: isPlaying ? t('Memutar') : undefined,
      onSelect: toggleMusic,
      className: onPhone,
    },
    ...(canModerate ? [{ icon: MessageSquareText, label: t('Change the topic'), onSelect: props.onChangeTopic }] : []),
    {
      icon: notifications.areMentionsOnly ? Check : Bell,
      label: t('Notification Settings'),
      hint: t('Only @mentions'),
      onSelect: notifications.onToggle,
    },
    {
      icon: props.showsOwnCamera ? Check : Camera,
      label: t('Show My Own Camera'),
      hint: t('Orang lain tetap melihat Anda'),
      onSelect: props.onToggleOwnCamera,
      className: isSpeaker ? '' : 'hidden',
    },
    {
      icon: Settings,
      label: t('Voice & Video Settings'),
      isFirst: true,
      onSelect: () => announce('quorvane_open_user_settings', { section: 'voice' }),
    },
  ]

  // A speaking moderator's click on the main button calls `onEnd`. With `canModerate` true and
  // `isSpeaker` false it calls `onDisconnect`, and ending stays in the menu beside it. The dot on
  // the More button tells phone users of an active share, music or raised hand, whose own buttons
  // may be hidden there.
  return (
    <div role="toolbar" aria-label={t('Kontrol panggilan')} className={callBarClasses.CONTAINER}>
      <InviteButton />
      <div className={callBarClasses.MIDDLE}>
        <div className={callBarClasses.PILL}>
          <MicrophoneButton session={session} />
          <CameraButton session={session} />
        </div>
        <div className={callBarClasses.PILL_GAP}>
          <BarButton {...share} isActive={screen !== null} className={fromTablet} onClick={session.toggleScreenShare} />
          <BarButton
            icon={Music}
            label={t(isPlaying ? 'Mute Music' : 'Unmute Music (only you hear it)')}
            isActive={isPlaying}
            className={fromTablet}
            onClick={toggleMusic}
          />
          {isLive && <BarButton {...place} isActive={isHandRaised} className="max-sm:hidden" />}
          <MoreMenu items={items} dotClass={screen || isPlaying || isHandRaised ? onPhone : undefined} />
        </div>
        <div className="flex">
          <BarButton
            icon={PhoneOff}
            label={t('Leave')}
            variant="destructive"
            className={mergeClassNames(callBarClasses.DISCONNECT_BUTTON, canModerate && 'rounded-r-none')}
            onClick={canModerate && isSpeaker ? props.onEnd : props.onDisconnect}
          />
          {canModerate && (
            <DropdownMenu>
              <DropdownMenuTrigger asChild>
                <button
                  type="button"
                  aria-label={t('Opsi Putus')}
                  className="relative ml-px grid h-11 w-8 place-items-center rounded-r-xl bg-danger-fill text-white hover:bg-danger-fill-hover"
                >
                  <ChevronUp aria-hidden className="size-4" />
                </button>
              </DropdownMenuTrigger>
              <DropdownMenuContent side="top" align="end" sideOffset={12}>
                <DropdownMenuItem variant="destructive" onSelect={props.onEnd}>
                  <PhoneOff aria-hidden />
                  {t('End Stage for Everyone')}
                </DropdownMenuItem>
              </DropdownMenuContent>
            </DropdownMenu>
          )}
        </div>
      </div>
      <div className={mergeClassNames(callBarClasses.SIDE, 'ml-auto justify-end')}>
        <FullscreenButton />
      </div>
    </div>
  )
}

function InviteButton() {
  const { t } = useTranslation()
  const { activeChannel, activeColony } = useWhereabouts()
  const { isCopied, isRefused, copy } = useCopied()
  // Without an active channel this is false, and the click below copies nothing. It chooses the
  // wording alone; the link comes from `callLink` in both cases.
  const invites = activeChannel !== undefined && isInvitation(activeChannel, activeColony)
  const offer = invites ? 'Salin undangan ke colony ini' : 'Undang Teman ke Stage'
  const success = invites ? 'Undangan ke colony ini disalin!' : 'Link panggung disalin ke clipboard!'
  // A refusal outranks the rest, then success, then the offer. With `isCopied` true and `invites`
  // false the label is 'Link panggung disalin ke clipboard!'.
  const label = isRefused ? t('Link tidak dapat disalin. Salin alamat halaman ini.') : t(isCopied ? success : offer)
  // The status element stays mounted and its text comes and goes, because screen readers announce
  // changes inside a live region that is already there. Below lg it is hidden from sight but still
  // read out.
  return (
    <div className={mergeClassNames(callBarClasses.SIDE, 'min-w-10 gap-1')}>
      <BarButton
        icon={isCopied ? Link : UserPlus}
        label={label}
        className={callBarClasses.SIDE_BUTTON}
        onClick={() => activeChannel && void copy(callLink(activeChannel, activeColony))}
      />
      <span role="status" className="truncate text-xs text-quiet max-lg:sr-only">
        {(isCopied || isRefused) && label}
      </span>
    </div>
  )
}

/** It plays on this device only, and stops with the view. */
function useStageMusic() {
  const [isPlaying, setIsPlaying] = useState(false)
  // React runs the cleanup before the next effect and on unmount, so switching off needs no branch
  // of its own: true to false stops the player and starts nothing. A stop while nothing plays does
  // no harm.
  useEffect(() => {
    if (isPlaying) stageMusic.start()
    return () => stageMusic.stop()
  }, [isPlaying])
  return { isPlaying, toggleMusic: () => setIsPlaying(!isPlaying) }
}
