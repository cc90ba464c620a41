/*
 * Lays out the toolbar under a call. A session with a microphone gets the call's controls, one
 * without gets those of a shared activity; the buttons for shrinking and for full screen stand at
 * the right in both. Media state is read live from the session and changed through its toggles,
 * while the chat, the invitation, the launcher and the end of the call go up to the parent.
 * Whether the soundboard is open lives in a shared live value, which the button, the phone menu
 * and the popover all write.
 */
import {
  KeyboardMusic,
  MessageSquare,
  Minimize2,
  PhoneOff,
  PictureInPicture2,
  ScreenShare,
  ScreenShareOff,
  Shapes,
  UserPlus,
} from 'lucide-react'
import { useApp } from '@/activities/catalogue/useApps'
import { useLiveValue } from '@/core/liveValue'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { newsDot } from '@/ui/newsDot'
import { Popover, PopoverAnchor, PopoverContent } from '@/ui/Popover'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { returnFocus } from '@/ui/returnFocus'
import { translateIfKnown } from '@/ui/translation/translate'
import { useDeviceMode } from '@/ui/useDeviceMode'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { faceRing, Speaking } from '../tiles/Speaking'
import type { CallPerson } from '../tiles/useCallPeople'
import { BarButton } from './BarButton'
import { callBarClasses } from './callBarClasses'
import { FullscreenButton } from './FullscreenButton'
import { isSoundboardOpen } from './isSoundboardOpen'
import { MediaButtons, StopSharingButton } from './MediaButtons'
import { MoreMenu } from './MoreMenu'
import { Soundboard } from './Soundboard'

/**
 * Both sets of controls get all of these, but each uses a part. The invitation, the launcher and
 * activeAppId serve the call's controls; people and the chat's fields serve the activity's. The
 * session and onEndCall serve both.
 */
type CallControlBarProps = {
  session: CallSession
  people: CallPerson[]
  activeAppId: string | null
  isChatOpen: boolean
  /** In the chat. */
  hasNews: boolean
  onOpenInvite(): void
  onOpenAppLauncher(): void
  onEndCall(): void
  onTogglePiP(): void
  onToggleChat(): void
}

/** What one does in a call. Where nobody speaks, it serves the activity alone. */
export function CallControlBar(props: CallControlBarProps) {
  const { t } = useTranslation()
  return (
    <div role="toolbar" aria-label={t('Kontrol panggilan')} className={callBarClasses.CONTAINER}>
      {props.session.hasMicrophone ? <CallControls {...props} /> : <ActivityControls {...props} />}
      <div className={mergeClassNames(callBarClasses.SIDE, 'ml-auto justify-end')}>
        <PopoutButton onClick={props.onTogglePiP} />
        <FullscreenButton />
      </div>
    </div>
  )
}

function PopoutButton({ onClick }: { onClick(): void }) {
  const { t } = useTranslation()
  return <BarButton icon={PictureInPicture2} label={t('Perkecil')} className={callBarClasses.SIDE_BUTTON} onClick={onClick} />
}

/**
 * Hides a button below the md breakpoint. Each button that carries this needs its counterpart in
 * onPhone, or narrow screens have no way to it.
 */
const onlyWide = 'max-md:hidden'

function CallControls({ session, activeAppId, onOpenInvite, onOpenAppLauncher, onEndCall }: CallControlBarProps) {
  const { t } = useTranslation()
  const { isMobile } = useDeviceMode()
  // screen is null while nothing is shared. denied.screen, when set, is the text that takes the
  // place of the button's usual label.
  const { screen, denied } = useLiveValue(session.media)
  // Kept outside of React state, so the menu item, the button and the popover's own closing agree
  // on one value.
  const isBoardOpen = useLiveValue(isSoundboardOpen)
  // Title and flag in one: without an activity, or with one that useApp doesn't find, it is an
  // empty string, which turns off the highlight, the dot and the menu's tag together.
  const app = translateIfKnown(useApp(activeAppId)?.title ?? '', t)
  // Icon and label are worked out once and spread into both the wide button and the phone menu's
  // entry, so the two can't say different things. With a screen shared and nothing denied, both
  // offer to stop it.
  const share = {
    icon: screen ? ScreenShareOff : ScreenShare,
    label: t(denied.screen ?? (screen ? 'Hentikan Berbagi Layar' : 'Berbagi Layar (Screen Share)')),
  }
  // The same three things that onlyWide hides from the bar. The soundboard's entry only ever
  // opens, as an entry in a menu does; the wide button closes the board as well, since it stays in
  // view beside it.
  const onPhone = [
    { ...share, onSelect: session.toggleScreenShare },
    { icon: Shapes, label: t('Aktivitas & Games'), tag: app ? t('Aktif') : undefined, onSelect: onOpenAppLauncher },
    { icon: KeyboardMusic, label: t('Soundboard & Efek Suara'), onSelect: () => isSoundboardOpen.write(true) },
  ]
  // The popover has an anchor and no trigger, so no button opens it by itself: they write
  // isSoundboardOpen, and the popover follows. The anchor is the whole group, which keeps the
  // panel in place whether the wide button or the menu has opened it. The menu is mounted by
  // isMobile while the buttons are hidden by width, and its dot is hidden from md up, where the
  // highlighted buttons show the same.
  return (
    <>
      <div className={callBarClasses.SIDE}>
        <BarButton icon={UserPlus} label={t('Undang Teman ke Panggilan')} className={callBarClasses.SIDE_BUTTON} onClick={onOpenInvite} />
      </div>
      <div className={callBarClasses.MIDDLE}>
        <div className={callBarClasses.PILL}>
          <MediaButtons session={session} />
        </div>
        <Popover open={isBoardOpen} onOpenChange={isSoundboardOpen.write}>
          <PopoverAnchor asChild>
            <div className={callBarClasses.PILL_GAP}>
              <BarButton {...share} isActive={screen !== null} className={onlyWide} onClick={session.toggleScreenShare} />
              <BarButton
                icon={Shapes}
                label={app ? t('Aktivitas Aktif ({{title}}) - Menu', { title: app }) : t('Mulai Aktivitas (Apps & Games)')}
                isActive={Boolean(app)}
                hasDot={Boolean(app)}
                className={onlyWide}
                onClick={onOpenAppLauncher}
              />
              <BarButton
                icon={KeyboardMusic}
                label={t('Soundboard & Efek Suara')}
                isActive={isBoardOpen}
                aria-expanded={isBoardOpen}
                className={onlyWide}
                // The press outside of the panel has closed it already.
                onPointerDown={(event) => isBoardOpen && event.stopPropagation()}
                onClick={() => isSoundboardOpen.write(!isBoardOpen)}
              />
              {isMobile && <MoreMenu dotClass={screen || app ? 'md:hidden' : undefined} items={onPhone} />}
            </div>
          </PopoverAnchor>
          {/* The menu that has opened it takes the focus back when it has gone. */}
          <PopoverContent
            aria-label={t('Soundboard Suara')}
            side="top"
            sideOffset={14}
            className="w-80 p-3"
            onFocusOutside={(event) => event.preventDefault()}
            onCloseAutoFocus={returnFocus}
          >
            <Soundboard />
          </PopoverContent>
        </Popover>
        <BarButton
          icon={PhoneOff}
          label={t('Putus Panggilan')}
          variant="destructive"
          className={callBarClasses.DISCONNECT_BUTTON}
          onClick={onEndCall}
        />
      </div>
    </>
  )
}

/**
 * For a session without a microphone: the faces of those present take the place of the microphone
 * and camera buttons. The row of faces scrolls sideways, so many people don't push the buttons
 * out. A person without a name gets the tooltip for oneself. StopSharingButton draws nothing until
 * a screen is shared, and the destructive button leaves by the same onEndCall as in a call.
 */
function ActivityControls({ session, people, isChatOpen, hasNews, onToggleChat, onTogglePiP, onEndCall }: CallControlBarProps) {
  const { t } = useTranslation()
  return (
    <>
      <div className="flex min-w-0 flex-1 items-center gap-2.5 overflow-x-auto px-1.5 py-2 scrollbar-none max-sm:max-w-max">
        {people.map(({ key, name, imageUrl, voice }) => (
          <span key={key} className="relative shrink-0 rounded-full">
            <UserAvatar name={name} imageUrl={imageUrl} size={36} tooltipText={name || t('Anda')} />
            <Speaking voice={voice} className={mergeClassNames(faceRing, '-inset-0.75 border-2')} />
          </span>
        ))}
      </div>
      <div className={mergeClassNames(callBarClasses.PILL_GAP, 'mx-auto')}>
        <BarButton
          icon={MessageSquare}
          label={t(isChatOpen ? 'Sembunyikan Obrolan' : 'Tampilkan Obrolan')}
          isActive={isChatOpen}
          className={mergeClassNames(hasNews && newsDot)}
          onClick={onToggleChat}
        />
        <StopSharingButton session={session} />
        <BarButton icon={Minimize2} label={t('Perkecil Aktivitas')} onClick={onTogglePiP} />
        <BarButton icon={PhoneOff} label={t('Tinggalkan Aktivitas')} variant="destructive" onClick={onEndCall} />
      </div>
    </>
  )
}
