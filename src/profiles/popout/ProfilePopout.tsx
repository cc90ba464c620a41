/*
 * Shows the signed-in user their own card in a dialog: banner, name, handle, badges, thought,
 * presence, bio, joining date and colonies, with buttons for editing, settings and copying the id.
 * User data comes from useWhereabouts, the profile and presence from shared hooks, and a refresh
 * of the profile is asked for when the card opens. ProfilePopout only places the dialog; OwnCard
 * does the reading and drawing. The card itself changes no data and hands that on to the editor,
 * the settings and the parts it contains.
 */
import { CalendarDays, Check, IdCard, Pencil, Settings, X } from 'lucide-react'
import type { ReactNode } from 'react'
import { refreshOwnProfile, useOwnPresence, useOwnProfile } from '@/core/services/ownProfile'
import { defaultProfile } from '@/core/services/profileApi'
import { useLoad } from '@/core/useLoad'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent } from '@/ui/Dialog'
import { IconButton } from '@/ui/IconButton'
import { NameplateBackground } from '@/ui/people/NameplateBackground'
import { styleInLine } from '@/ui/people/name-style/displayNameStyle'
import { useShownStyle } from '@/ui/people/name-style/useShownStyle'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useCopied } from '@/ui/useCopied'
import { BannerGround } from '../card/BannerGround'
import { memberSince } from '../memberSince'
import { ownHandle } from '../ownHandle'
import { ownName } from '../ownName'
import { PresencePicker } from '../presence/PresencePicker'
import { useTranslation } from '../texts'
import { useProfiles } from '../useProfiles'
import { CopyHandle } from './CopyHandle'
import { OwnBadges } from './OwnBadges'
import { OwnColonies } from './OwnColonies'
import { Thought } from './Thought'

/** One's own card, above the dock. */
export function ProfilePopout({ isOpen, onClose }: { isOpen: boolean; onClose(): void }) {
  const { t } = useTranslation()
  // The card stands above the bar at the foot of the page and moves up while a call bar is in the
  // document. With a spacing unit of 4px its bottom goes from 70px to 114px, and the height taken
  // off the screen from 84px to 128px. Both grow by 44px, which keeps the same 14px free at the
  // top, so the two pairs must be changed together.
  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent
        aria-label={t('Profil Pengguna Quorvane')}
        showCloseButton={false}
        overlayClassName="bg-transparent"
        className="[body:has([data-slot=call-bar])_&]:bottom-28.5 [body:has([data-slot=call-bar])_&]:max-h-[min(620px,calc(100dvh-128px))] inset-x-2 top-auto bottom-17.5 m-0 max-h-[min(620px,calc(100dvh-84px))] w-auto max-w-none origin-bottom-left p-0 sm:right-auto sm:left-3 sm:w-85 sm:max-w-none sm:p-0 md:left-4"
      >
        <OwnCard onClose={onClose} />
      </DialogContent>
    </Dialog>
  )
}

/**
 * Kept apart from the dialog so that its hooks belong to the card's content and not to the frame
 * around it.
 */
function OwnCard({ onClose }: { onClose(): void }) {
  const { t } = useTranslation()
  const { currentUser: user } = useWhereabouts()
  const { openProfileEditor } = useProfiles()
  // May be missing, so every read below uses optional access and has a fallback or leaves its part
  // out.
  const profile = useOwnProfile()
  const presence = useOwnPresence()
  const nameStyle = useShownStyle(profile?.displayNameStyle)
  // The key is constant, so a change of user data or profile does not give the load a new one.
  // Like the hooks above, it has to stand before the early return, since React needs the same
  // hooks in the same order at every render.
  useLoad('opened', refreshOwnProfile)
  // Signed out there is nothing to show; below this line user is known to be set.
  if (!user) return null
  const name = ownName(user)
  // Up to three dates are offered, those of the user record ahead of the profile's.
  const since = memberSince([user.created, user.createdAt, profile?.createdAt], 'D MMMM YYYY', t)
  // The card is told to close before the settings are announced, so that it does not stay open
  // over them.
  const openSettings = () => {
    onClose()
    announce('quorvane_open_user_settings', { section: 'account' })
  }
  return (
    <>
      <div className="min-h-0 flex-auto overflow-y-auto">
        <header className="relative flex h-36 flex-col justify-end px-4.5 pb-2.5 sm:h-37">
          <BannerGround color={profile?.bannerColor || defaultProfile.bannerColor} url={profile?.bannerUrl} className="h-24" />
          <div className="absolute top-2.5 right-3.5 z-10 flex gap-1.5">
            <IconButton icon={Pencil} label={t('Ubah Profil')} onClick={openProfileEditor} className={onPicture} />
            <IconButton icon={X} label={t('Tutup')} onClick={onClose} className={onPicture} />
          </div>
          <div className="relative -mx-2 flex h-16 items-center gap-3 px-2">
            <NameplateBackground nameplateId={profile?.nameplate} className="mask-l-from-30% mask-l-to-60%" />
            <div className="relative min-w-0 flex-1">
              <h2 className="flex items-baseline gap-1.5">
                <span className="truncate text-lg font-bold">
                  <span style={styleInLine(nameStyle, name)}>{name}</span>
                </span>
                {profile?.pronouns && <span className="max-w-24 shrink-0 truncate text-xs">{`(${profile.pronouns})`}</span>}
              </h2>
              <CopyHandle handle={ownHandle(user) || 'pengguna'} />
            </div>
            <UserAvatar
              name={name}
              imageUrl={user.imageUrl ?? user.avatar}
              size={58}
              status={presence}
              showStatus
              decoration={profile?.avatarDecoration}
              className="[--face-ring:var(--card)]"
            />
          </div>
        </header>
        <div className="space-y-3.5 px-4.5 pt-1.5 pb-4">
          <OwnBadges user={user} />
          <Thought thought={profile?.statusThought ?? ''} />
          <Fact title={t('Status Kehadiran')}>
            <PresencePicker />
          </Fact>
          <Fact title={t('Tentang Saya')}>
            {profile?.bio ? (
              <p className="text-sm wrap-anywhere whitespace-pre-line">{profile.bio}</p>
            ) : (
              <p className="text-sm text-quiet italic">{t('Belum ada bio yang ditulis.')}</p>
            )}
          </Fact>
          <section className="flex items-center justify-between gap-3">
            <h3 className="text-xs font-medium text-quiet">{t('Anggota Sejak')}</h3>
            <p className="flex items-center gap-1.5 text-sm">
              <CalendarDays aria-hidden className="size-3.5 text-quiet" />
              {since}
            </p>
          </section>
          <OwnColonies />
        </div>
      </div>
      <footer className="flex shrink-0 gap-2 border-t border-line p-3">
        <Button className="min-w-0 flex-1 pointer-coarse:h-11" onClick={openProfileEditor}>
          <Pencil aria-hidden />
          {t('Ubah Profil')}
        </Button>
        <IconButton
          variant="secondary"
          size="icon"
          icon={Settings}
          label={t('Buka Pengaturan Akun')}
          onClick={openSettings}
          className="pointer-coarse:size-11"
        />
        <CopyId id={user.id} />
      </footer>
    </>
  )
}

/**
 * A dark, half-transparent ground keeps the white icons readable over a bright banner. The hover
 * classes repeat the white so that the text color does not change.
 */
const onPicture = 'bg-black/60 text-white hover:bg-black/75 hover:text-white'

/**
 * A small heading over its content, used for presence and bio. The joining date has its own markup
 * because heading and value share one line there.
 */
const Fact = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="space-y-1.5">
    <h3 className="text-xs font-medium text-quiet">{title}</h3>
    {children}
  </section>
)

/**
 * Copies the bare id, without the "@" that CopyHandle puts before a username.
 */
function CopyId({ id }: { id: string }) {
  const { t } = useTranslation()
  const { isCopied, isRefused, copy } = useCopied()
  // The label changes with the outcome as the icon does, so the result is not told by sign and
  // color alone.
  const label = isRefused ? t('Browser menolak menyalin.') : isCopied ? t('Tersalin!') : t('Salin ID Pengguna')
  return (
    <IconButton
      variant="secondary"
      size="icon"
      icon={isCopied ? Check : isRefused ? X : IdCard}
      iconClassName={isCopied ? 'text-ok-text' : isRefused ? 'text-danger-text' : undefined}
      label={label}
      className="pointer-coarse:size-11"
      onClick={() => copy(id)}
    />
  )
}
