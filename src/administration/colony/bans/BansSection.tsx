/*
 * Lists a colony's bans, filters them by a search text, and lets them be revoked or added to. One
 * list from `useServiceList` is the shared state: the user's own actions and the colony's events
 * both change it, and the visible rows are derived from it on each render. Revoking waits for the
 * service before a row goes. A new ban comes back from the dialog through `show`, which also takes
 * the person out of the members held by the parent.
 */
import { Ban as BanMark } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { anyContains } from '@/core/anyContains'
import { withoutAt } from '@/core/people'
import type { Ban } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { useServiceList } from '@/ui/lists/useServiceList'
import { EmptyState } from '@/ui/page/EmptyState'
import { SearchInput } from '@/ui/SearchInput'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { EntryRow } from '../EntryRow'
import { useTranslation } from '../texts'
import { useColonyEvent } from '../useColonyEvent'
import { BanUserDialog } from './BanUserDialog'

/** Who can't come back, and why. */
export default function BansSection({ activeColony: colony, members, onUpdateMembers }: SectionProps) {
  const { t } = useTranslation()
  // The loader and the list's key use the same colony ID; keep them together, or one colony's bans
  // could be shown under another.
  const bans = useServiceList(colony.id, () => coloniesApi.loadBans(colony.id))
  const revoking = useRequest({ sideBySide: true })
  const [search, setSearch] = useState('')
  // The dialog stays mounted and is only told whether it is open, so what was entered there
  // outlives closing it.
  const [isBanning, setIsBanning] = useState(false)

  // Takes a user's ID or a ban's own ID. Filtering out what is already gone changes no rows, so
  // `revoke` and the event may both call it for the same ban.
  const drop = (id: string) => bans.setList((list) => list.filter((ban) => ban.userId !== id && ban.id !== id))
  // A ban made elsewhere has the list loaded again, whereas an unban needs only the user's ID from
  // the event to remove the row.
  useColonyEvent(colony.id, 'COMMUNITY_USER_BANNED', bans.refetch)
  useColonyEvent(colony.id, 'COMMUNITY_USER_UNBANNED', ({ userId }) => drop(userId))

  // The row stays until the request has succeeded, so a failed one leaves the ban visible and its
  // text appears in the `FormProblem` above the list. The message falls back to the ID for bans
  // without a name.
  const revoke = async ({ userId, userName }: Ban) => {
    const request = () => coloniesApi.unbanUser(colony.id, userId)
    if (await revoking.ask(request, t('Gagal mencabut blokir untuk {{name}}.', { name: userName || userId }))) drop(userId)
  }
  const show = (ban: Ban) => {
    // The new ban goes first and replaces an older one for the same user: with bans for A and B,
    // banning B again gives B, A rather than two rows for B.
    bans.setList((list) => [ban, ...list.filter(({ userId }) => userId !== ban.userId)])
    // The updater works on the latest members, not those of this render. A banned stranger whose
    // ID matches no member removes nobody.
    onUpdateMembers((latest) => latest.filter(({ id }) => id !== ban.userId))
  }

  // Only the search text passes through `withoutAt`; the three fields are compared as they are.
  // `bans.list` stays whole, so clearing the search needs no new request.
  const found = bans.list.filter(({ userId, userName, username }) => anyContains([userName, username, userId], withoutAt(search)))

  return (
    <div className="max-w-3xl">
      <SettingsSection title={t('Daftar Blokir Colony')} hint={t('Bans apply to accounts.')}>
        <div className="mt-4 flex flex-wrap gap-2">
          <div className="flex min-w-56 flex-1">
            <SearchInput placeholder={t('Search Bans by User Id or Username')} value={search} onChange={setSearch} />
          </div>
          <Button type="button" className="pointer-coarse:h-11" onClick={() => setIsBanning(true)}>
            <BanMark aria-hidden />
            {t('Blokir Anggota')}
          </Button>
        </div>
        <FormProblem text={revoking.problem} />
        <div className="mt-3">
          {found.length > 0 ? (
            <LongList items={found}>
              {(ban) => (
                <EntryRow
                  icon={BanMark}
                  tone="bad"
                  title={
                    <>
                      <span className="truncate">{ban.userName || ban.userId}</span>
                      <span className="truncate font-mono text-2xs font-normal text-quiet max-sm:hidden">ID: {ban.userId}</span>
                    </>
                  }
                  details={
                    <>
                      <span className="font-mono sm:hidden">ID: {ban.userId} • </span>
                      {ban.reason ? `${t('Reason')}: ${ban.reason}` : t('Tanpa alasan')}
                      {ban.bannedByName && ` • ${t('oleh')} ${ban.bannedByName}`}
                    </>
                  }
                >
                  <Button type="button" variant="secondary" size="sm" onClick={() => revoke(ban)}>
                    {t('Revoke Ban')}
                  </Button>
                </EntryRow>
              )}
            </LongList>
          ) : (
            <EmptyList arrival={bans.arrival} onRetry={bans.refetch}>
              <EmptyState
                compact
                icon={<BanMark aria-hidden strokeWidth={1.75} />}
                title={t(search ? 'No Bans Found' : 'No Bans')}
                description={
                  search
                    ? `${t('Tidak ada pengguna diblokir yang cocok dengan')} "${search}".`
                    : t("You haven't banned anybody... but if and when you must, do not hesitate!")
                }
              />
            </EmptyList>
          )}
        </div>
      </SettingsSection>
      <BanUserDialog isOpen={isBanning} colonyId={colony.id} members={members} onClose={() => setIsBanning(false)} onBanned={show} />
    </div>
  )
}
