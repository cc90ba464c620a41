import { CalendarDays, Check, Crown, IdCard, type LucideIcon, Mail, Phone, ShieldCheck, UserRound, Video, X } from 'lucide-react'
import type { ReactNode } from 'react'
import { useSharedColonies } from '@/chat/messages/start/useSharedColonies'
import type { KnownText } from '@/core/KnownText'
import { realColonies } from '@/core/realColonies'
import type { Colony, Person } from '@/core/records'
import { fullName, nameInMail, unnamedPerson, usernameInMail } from '@/core/services/personFields'
import { entryOf } from '@/core/shapes'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Skeleton } from '@/ui/Skeleton'
import { useCopied } from '@/ui/useCopied'
import { memberSince } from '../memberSince'
import { CopyHandle } from '../popout/CopyHandle'
import { useTranslation } from '../texts'
import { ColonyPicture } from '../widgets/ColonyPicture'
import { PrivateNote } from './PrivateNote'
import { pictureInMessages } from './pictureInMessages'
import { useAccount } from './useAccount'

type UserProfilePanelProps = {
  userId: string
  /** As the directory knows them. */
  member?: Person
  ownId: string
  colonies: Colony[]
  onStartCall?(kind: 'voice' | 'video'): void
  onSelectColony(colonyId: string): void
  onClose?(): void
}

type Standing = { chip: KnownText; line: KnownText; icon?: LucideIcon }

const standings: Record<string, Standing> = {
  owner: { chip: 'Pemilik', line: 'Pemilik Platform', icon: Crown },
  admin: { chip: 'Admin', line: 'Administrator', icon: ShieldCheck },
}

const usual: Standing = { chip: 'Member', line: 'Anggota Komunitas' }

/** Small enough for two beside each other. */
const callButton = 'text-[0.8125rem] has-[>svg]:px-1.5 pointer-coarse:h-11'

/** Who the other person of a direct conversation is. */
export function UserProfilePanel({ userId, member, ownId, colonies, onStartCall, onSelectColony, onClose }: UserProfilePanelProps) {
  const { t } = useTranslation()
  const account = useAccount(userId)
  const { isCopied, isRefused, copy } = useCopied()
  const shared = useSharedColonies(userId, realColonies(colonies))
  const name = (account && (fullName(account) || nameInMail(account.email))) || member?.name || unnamedPerson
  const handle = account?.username || member?.username || usernameInMail(account?.email) || 'user'
  const email = account?.email || member?.email
  const picture = account?.imageUrl || account?.avatar || member?.avatar || member?.imageUrl || pictureInMessages(userId, name)
  const role = (account?.platformRole || member?.role || 'member').toLowerCase()
  const standing = entryOf(standings, role) ?? usual
  const thought = member?.customStatus || member?.activity

  return (
    <aside className="flex h-full min-h-0 flex-col" aria-label={t('Profil Pengguna')}>
      <header className="flex h-12 shrink-0 items-center gap-2.5 border-b border-line pr-2 pl-4">
        <UserRound aria-hidden className="size-4.5 text-quiet" strokeWidth={1.75} />
        <h2 className="flex-1 truncate text-sm font-semibold">{t('Profil Pengguna')}</h2>
        {onClose && <IconButton icon={X} label={t('Tutup')} onClick={onClose} />}
      </header>
      <div className="min-h-0 flex-1 overflow-y-auto pb-(--under-call)">
        <div className="relative flex h-40 flex-col justify-end px-4">
          <span
            aria-hidden
            className="absolute inset-x-0 top-0 h-36 mask-b-from-40% bg-[radial-gradient(circle_at_12%_0,#ffffff38_0_28%,#fff0_28.5%),radial-gradient(circle_at_92%_8%,#ffffff2e_0_34%,#fff0_34.5%),linear-gradient(120deg,#0f8a74,#10b981)]"
          />
          <span className="absolute top-3 right-3 flex items-center gap-1 rounded-md bg-background/85 px-2 py-0.5 text-xs font-semibold">
            {standing.icon && <standing.icon aria-hidden className="size-3.5 text-link" />}
            <span>{t(standing.chip)}</span>
          </span>
          <div className="relative flex items-end gap-3">
            <div className="min-w-0 flex-1 pb-0.5">
              <h3 className="truncate text-base font-bold">{name}</h3>
              <CopyHandle key={userId} handle={handle} />
            </div>
            <UserAvatar
              name={name}
              imageUrl={picture}
              size={68}
              status={member?.status}
              showStatus
              decoration={member?.avatarDecoration}
              className="ring-4 ring-background"
            />
          </div>
        </div>
        <div className="space-y-4 px-4 py-4">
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
            <p className="text-sm wrap-anywhere whitespace-pre-line">{member?.bio || t('Anggota komunitas Quorvane')}</p>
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
          <Fact title={t('Anggota Sejak')}>
            <p className="flex items-center gap-2 text-sm">
              <CalendarDays aria-hidden className="size-4 text-quiet" strokeWidth={1.75} />
              <span>{memberSince([account?.created, member?.joinedAt], 'D MMMM YYYY', t)}</span>
            </p>
          </Fact>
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

const Fact = ({ title, count, children }: { title: string; count?: number; children: ReactNode }) => (
  <section>
    <h4 className="mb-1 flex justify-between text-xs font-medium text-quiet">
      <span className="block first-letter:uppercase">{title}</span>
      {count !== undefined && <span className="tabular-nums">{count}</span>}
    </h4>
    {children}
  </section>
)
