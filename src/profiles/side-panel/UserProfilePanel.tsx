/*
 * Shows the other person of a direct conversation from two sources: the directory's `member`,
 * which may be there at once, and the account and profile that `useAccount` loads. Each shown
 * value is picked from these by its own order of preference, so the panel can be drawn before
 * anything has loaded and fills in as answers come. Calls, choosing a colony and closing go out
 * through the callbacks; the private note and the copying of the id are dealt with inside.
 */
import { CalendarDays, Check, IdCard, Mail, Phone, UserRound, Video, X } from 'lucide-react'
import type { ReactNode } from 'react'
import { useSharedColonies } from '@/chat/messages/start/useSharedColonies'
import { realColonies } from '@/core/realColonies'
import type { Colony, Person } from '@/core/records'
import { fullName, nameInMail, unnamedPerson, usernameInMail } from '@/core/services/personFields'
import { defaultProfile } from '@/core/services/profileApi'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { useShownStyle } from '@/ui/people/name-style/useShownStyle'
import { Skeleton } from '@/ui/Skeleton'
import { useCopied } from '@/ui/useCopied'
import { ProfileHeader, standingOf } from '../card/ProfileHeader'
import { ProfileTags } from '../card/ProfileTags'
import { fieldsOf } from '../editor/profileFields'
import { memberSince } from '../memberSince'
import { CopyHandle } from '../popout/CopyHandle'
import { useTranslation } from '../texts'
import { themeGround } from '../theme/profileTheme'
import { ColonyPicture } from '../widgets/ColonyPicture'
import { PrivateNote } from './PrivateNote'
import { pictureInMessages } from './pictureInMessages'
import { useAccount } from './useAccount'

type UserProfilePanelProps = {
  userId: string
  /** As the directory knows them. */
  member?: Person
  /**
   * Whoever is looking, not the person shown. Together with `userId` it decides which private note
   * appears.
   */
  ownId: string
  colonies: Colony[]
  /**
   * Without it the two call buttons are not drawn.
   */
  onStartCall?(kind: 'voice' | 'video'): void
  onSelectColony(colonyId: string): void
  /**
   * Without it the header has no close button.
   */
  onClose?(): void
}

/** Small enough for two beside each other. */
const callButton = 'text-[0.8125rem] has-[>svg]:px-1.5 pointer-coarse:h-11'

/** Who the other person of a direct conversation is. */
export function UserProfilePanel({ userId, member, ownId, colonies, onStartCall, onSelectColony, onClose }: UserProfilePanelProps) {
  const { t } = useTranslation()
  const { account, profile } = useAccount(userId)
  // `undefined` means still loading; `null` means that the load brought nothing, and ends the
  // wait.
  const isUnderway = profile === undefined
  // Later spreads win: defaults, then the directory's record, then the loaded profile. The
  // transparent banner sits before the profile, so that no default colour shows up only to be
  // replaced a moment later. If the profile turns out `null`, that entry is gone and the banner
  // comes from the record or the defaults.
  const look = fieldsOf({ ...defaultProfile, ...member, ...(isUnderway && { bannerColor: 'transparent' }), ...profile })
  const displayNameStyle = useShownStyle(look.displayNameStyle)
  // `isRefused` is told apart from `isCopied` so that the button at the bottom can say when the
  // browser did not allow the copy; its `aria-live` text has screen readers announce either.
  const { isCopied, isRefused, copy } = useCopied()
  // Undefined until it is known, which draws the skeleton, while an empty list draws the 'none
  // yet' text. The home entry is filtered out first, so it can't count as a shared colony.
  const shared = useSharedColonies(userId, realColonies(colonies))
  // `||` lets empty strings fall through as well. An account without a full name shows the name
  // taken from its mail address, even if the directory has a name; the directory's name serves
  // while the account loads or when it is missing.
  const name = (account && (fullName(account) || nameInMail(account.email))) || member?.name || unnamedPerson
  // Another order than for the name: here the directory's username comes before the one taken from
  // the mail address, and 'user' is the last resort.
  const handle = account?.username || member?.username || usernameInMail(account?.email) || 'user'
  const email = account?.email || member?.email
  const known = account ?? member
  // Old messages are searched only when there is neither an account nor a directory record. A
  // record without a picture leaves the picture empty. The name goes along because messages
  // without a sender id can only be matched by name.
  const picture = known ? known.imageUrl || known.avatar : pictureInMessages(userId, name)
  // Used twice, in the header and as a line under 'Tentang Saya', so both show the same role. The
  // account's role outranks the directory's.
  const standing = standingOf(account?.platformRole || member?.role)
  // Comes from the directory alone, so without `member` there is no such line. A status the person
  // wrote goes before their activity.
  const thought = member?.customStatus || member?.activity
  // When this comes back empty, the whole 'Anggota Sejak' section is left out.
  const since = memberSince([account?.created, member?.joinedAt], 'D MMMM YYYY', t)

  // `CopyHandle` and `PrivateNote` are keyed by `userId`: the panel can stay mounted while the
  // person changes, and the key makes React start both afresh instead of carrying state over from
  // the last person.
  return (
    <aside className="flex h-full min-h-0 flex-col" aria-label={t('Profil Pengguna')}>
      <header className="flex h-12 shrink-0 items-center gap-2.5 border-b border-line pr-2 pl-4">
        <UserRound aria-hidden className="size-4.5 text-quiet" strokeWidth={1.75} />
        <h2 className="flex-1 truncate text-sm font-semibold">{t('Profil Pengguna')}</h2>
        {onClose && <IconButton icon={X} label={t('Tutup')} onClick={onClose} />}
      </header>
      <div
        className="min-h-0 flex-1 overflow-y-auto bg-card pb-(--under-call) [--face-ring:var(--card)]"
        style={{ backgroundImage: themeGround(look.theme) }}
      >
        <ProfileHeader
          name={name}
          handle={<CopyHandle key={userId} handle={handle} />}
          picture={picture}
          status={member?.status}
          standing={standing}
          look={{ ...look, displayNameStyle }}
        />
        <div className="space-y-4 px-4 py-3">
          <ProfileTags pronouns={look.pronouns && <span className="min-w-0 truncate">{look.pronouns}</span>} nameplate={look.nameplate} />
          {onStartCall && (
            <div className="grid grid-cols-[repeat(auto-fit,minmax(8.5rem,1fr))] gap-2">
              <Button type="button" variant="secondary" size="sm" className={callButton} onClick={() => onStartCall('voice')}>
                <Phone aria-hidden strokeWidth={1.75} />
                {t('Panggilan Suara')}
              </Button>
              <Button type="button" variant="secondary" size="sm" className={callButton} onClick={() => onStartCall('video')}>
                <Video aria-hidden strokeWidth={1.75} />
                {t('Panggilan Video')}
              </Button>
            </div>
          )}
          {thought && (
            <p title={thought} className="truncate text-sm">
              💬 <em>{thought}</em>
            </p>
          )}
          <Fact title={t('Tentang Saya')}>
            <p className="text-sm wrap-anywhere whitespace-pre-line">{look.bio || t('Belum ada bio yang ditulis.')}</p>
            <ul className="mt-2 space-y-1 text-sm text-soft">
              {email && (
                <li className="flex items-center gap-2">
                  <Mail aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
                  <span className="truncate">{email}</span>
                </li>
              )}
              <li className="flex items-center gap-2">
                <UserRound aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
                <span>{t(standing.line)}</span>
              </li>
            </ul>
          </Fact>
          {since && (
            <Fact title={t('Anggota Sejak')}>
              <p className="flex items-center gap-2 text-sm">
                <CalendarDays aria-hidden className="size-4 text-quiet" strokeWidth={1.75} />
                <span>{since}</span>
              </p>
            </Fact>
          )}
          <Fact title={t('Colony Bersama')} count={shared?.length}>
            {!shared && <Skeleton className="h-9 rounded-lg" />}
            {shared?.length === 0 && <p className="text-sm text-quiet">{t('Belum ada colony bersama')}</p>}
            <ul className="-mx-2">
              {shared?.map(({ id, name: colonyName, iconUrl, initials, membersCount }) => (
                <li key={id}>
                  <button
                    type="button"
                    onClick={() => onSelectColony(id)}
                    className="flex h-10.5 w-full items-center gap-2.5 rounded-lg px-2 text-left -outline-offset-2 hover:bg-hover pointer-coarse:h-11"
                  >
                    <ColonyPicture name={initials || colonyName} url={iconUrl} className="size-7" />
                    <span className="min-w-0 flex-1">
                      <span className="block truncate text-sm/4.5 font-medium">{colonyName}</span>
                      <span className="block text-xs/4 text-quiet">{t('{{count}} anggota', { count: membersCount || 1 })}</span>
                    </span>
                  </button>
                </li>
              ))}
            </ul>
          </Fact>
          <Fact title={t('Catatan Pribadi')}>
            <PrivateNote key={userId} ownId={ownId} userId={userId} />
          </Fact>
          <Button type="button" variant="secondary" size="sm" className="w-full pointer-coarse:h-11" onClick={() => copy(userId)}>
            {isCopied ? <Check aria-hidden className="text-ok-text" /> : <IdCard aria-hidden strokeWidth={1.75} />}
            <span aria-live="polite">
              {isCopied ? t('ID Pengguna Tersalin!') : isRefused ? t('Browser menolak menyalin.') : t('Salin ID Pengguna')}
            </span>
          </Button>
        </div>
      </div>
    </aside>
  )
}

/**
 * A titled section of the panel. The count is compared with `undefined` and not tested for truth,
 * so a list still loading shows no number while an empty one shows 0.
 */
const Fact = ({ title, count, children }: { title: string; count?: number; children: ReactNode }) => (
  <section>
    <h4 className="mb-1 flex justify-between text-xs font-medium text-quiet">
      <span className="block first-letter:uppercase">{title}</span>
      {count !== undefined && <span className="tabular-nums">{count}</span>}
    </h4>
    {children}
  </section>
)
