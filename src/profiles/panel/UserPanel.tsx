/*
 * Draws the bar that shows the signed-in user with the sound switches and a settings button, or a
 * login button with the given preferences when nobody is signed in. Whether currentUser is null
 * decides between the two. The call bar stands above either of them. Opening the settings goes out
 * as a window event, the own card opens through useProfiles, and login is left to the caller's
 * callback.
 */
import { Settings } from 'lucide-react'
import type { ReactNode } from 'react'
import { CallBar } from '@/calls/dock/CallBar'
import { HeadphoneSwitch, MicrophoneSwitch } from '@/calls/dock/SoundSwitch'
import type { CurrentUser } from '@/core/records'
import { useOwnPresence, useOwnProfile } from '@/core/services/ownProfile'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { ownHandle } from '../ownHandle'
import { useTranslation } from '../texts'
import { useProfiles } from '../useProfiles'

type UserPanelProps = {
  /**
   * Null means signed out; the own row and the sound switches are then not mounted at all.
   */
  currentUser: CurrentUser | null
  /**
   * Used only while currentUser is set.
   */
  currentUserName: string
  onOpenLoginDialog(): void
  /** What can be set without being signed in. */
  preferences: ReactNode
}

/** The foot of the left column: who is signed in, and what they switch most often. */
export function UserPanel({ currentUser, currentUserName, onOpenLoginDialog, preferences }: UserPanelProps) {
  const { t } = useTranslation()
  return (
    <section aria-label={t('Akun')} className="rounded-xl border border-line bg-card shadow-rest [--face-ring:var(--card)]">
      <CallBar />
      <div className="flex h-12.5 items-center pr-0.5 pl-1">
        {currentUser ? (
          <>
            <OwnRow user={currentUser} name={currentUserName} />
            <span className="flex items-center">
              <MicrophoneSwitch />
              <HeadphoneSwitch />
              <IconButton
                icon={Settings}
                label={t('Pengaturan Pengguna')}
                onClick={() => announce('quorvane_open_user_settings', { section: 'account' })}
              />
            </span>
          </>
        ) : (
          <>
            <Button variant="secondary" size="sm" className="ml-1 min-w-0 flex-1" onClick={onOpenLoginDialog}>
              {t('Login')}
            </Button>
            {preferences}
          </>
        )}
      </div>
    </section>
  )
}

/**
 * A part of its own so that the presence and profile hooks run only while somebody is signed in.
 * The whole row is one button that opens the own card, which is why it holds spans set to block: a
 * button may not contain block elements such as p or div.
 */
function OwnRow({ user, name }: { user: CurrentUser; name: string }) {
  const { t } = useTranslation()
  const { openOwnCard } = useProfiles()
  const presence = useOwnPresence()
  const profile = useOwnProfile()
  return (
    <button
      type="button"
      title={t('Lihat profil pengguna')}
      aria-haspopup="dialog"
      onClick={openOwnCard}
      className="finery-at-rest flex h-10.5 min-w-0 flex-1 items-center gap-2 rounded-lg pr-0.5 pl-1 text-left -outline-offset-2 hover:bg-hover"
    >
      <UserAvatar
        name={name}
        imageUrl={user.imageUrl ?? user.avatar}
        size={32}
        status={presence}
        showStatus
        decoration={profile?.avatarDecoration}
      />
      <span className="min-w-0 flex-1">
        <span className="block truncate text-sm/4.5 font-semibold tracking-tight">{name}</span>
        <span className="block truncate text-xs/4 text-quiet">{`@${ownHandle(user) || 'atur_username'}`}</span>
      </span>
    </button>
  )
}
