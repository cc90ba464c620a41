import { ArrowDownUp, UserX } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { anyContains } from '@/core/anyContains'
import type { KnownText } from '@/core/KnownText'
import { createLiveValue } from '@/core/liveValue'
import { useOwnRights } from '@/core/ownRights'
import type { Person } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { useServiceList } from '@/ui/lists/useServiceList'
import { SearchInput } from '@/ui/SearchInput'
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@/ui/Select'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from '../texts'
import { useLatestMembers } from '../useLatestMembers'
import { MemberRow } from './MemberRow'
import { SelectAll, SelectionCount } from './Selection'
import { ranksBelow, standingName, standingsToGive } from './standings'

type Order = 'joined_desc' | 'joined_asc' | 'name_asc'

const joinedAt = ({ joinedAt = '' }: Person): string => joinedAt
const byDate = (a: Person, b: Person): number => (joinedAt(a) < joinedAt(b) ? -1 : Number(joinedAt(a) > joinedAt(b)))

const orders: { value: Order; label: KnownText; compare(a: Person, b: Person): number }[] = [
  { value: 'joined_desc', label: 'Member Since (Newest)', compare: (a, b) => byDate(b, a) },
  { value: 'joined_asc', label: 'Member Since (Oldest)', compare: byDate },
  { value: 'name_asc', label: 'Alphabetical', compare: (a, b) => a.name.localeCompare(b.name) },
]

type Asked = { what: 'prune' | 'nickname' } | { what: 'owner' | 'kick'; member: Person }

/** Who is in the colony, as what, and since when. */
export default function ColonyMembersSection(props: SectionProps) {
  const { activeColony: colony, members, onUpdateMembers, onInitiateBan } = props
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const may = useOwnRights()
  const { arrival, refetch } = useLatestMembers(props)
  const roles = useServiceList(colony.id, () => coloniesApi.loadRoles(colony.id))
  const [search, setSearch] = useState('')
  const [order, setOrder] = useState<Order>('joined_desc')
  const [selection] = useState(() => createLiveValue<ReadonlySet<string>>(new Set()))
  const [asked, setAsked] = useState<Asked | null>(null)
  const changing = useRequest({ sideBySide: true })
  const close = () => setAsked(null)

  const compare = orders.find(({ value }) => value === order)?.compare
  const found = members.filter(({ id, name, email }) => anyContains([name, email, id], search)).sort(compare)
  const isBelow = ranksBelow(members, roles.list, currentUser)
  const standings = standingsToGive(may, roles.list)

  const appoint = async (member: Person, role: string) => {
    const request = () => coloniesApi.updateMemberRole(colony.id, member.id, role)
    if (!(await changing.ask(request, t('Peran {{name}} tidak berubah.', { name: member.name })))) return
    const roleId = roles.list.find(({ name }) => name === role)?.id ?? null
    onUpdateMembers((latest) => latest.map((one) => (one.id === member.id ? { ...one, role, roleId } : one)))
    if (role === 'owner') refetch() // whoever handed the colony over is something else now, too
    close()
  }
  const kick = async (member: Person) => {
    const request = () => coloniesApi.kickMember(colony.id, member.id)
    if (!(await changing.ask(request, t('{{name}} tidak dikeluarkan.', { name: member.name })))) return
    onUpdateMembers((latest) => latest.filter(({ id }) => id !== member.id))
    close()
  }
  const choose = (member: Person, role: string) => {
    if (role === 'owner') setAsked({ what: 'owner', member })
    else if (role !== member.role) void appoint(member, role)
  }

  return (
    <div className="@container max-w-5xl">
      <SettingsSection title={t('Members')} hint={t('Recent Members')}>
        <div className="mt-3 flex flex-wrap gap-2">
          <div className="flex min-w-56 flex-1">
            <SearchInput placeholder={t('Search by username or id')} value={search} onChange={setSearch} />
          </div>
          <Select value={order} onValueChange={(value) => setOrder(orders.find((one) => one.value === value)?.value ?? order)}>
            <SelectTrigger aria-label={t('Sort')} className="w-auto pointer-coarse:h-11">
              <ArrowDownUp aria-hidden className="size-4 text-quiet" strokeWidth={1.75} />
              <SelectValue />
            </SelectTrigger>
            <SelectContent align="end">
              {orders.map(({ value, label }) => (
                <SelectItem key={value} value={value}>
                  {t(label)}
                </SelectItem>
              ))}
            </SelectContent>
          </Select>
          {may('kick') && (
            <Button
              type="button"
              variant="secondary"
              className="text-danger-text pointer-coarse:h-11"
              onClick={() => setAsked({ what: 'prune' })}
            >
              <UserX aria-hidden />
              {t('Prune')}
            </Button>
          )}
        </div>
        {!asked && <FormProblem text={changing.problem} />}
        {found.length > 0 ? (
          <>
            <SelectAll selection={selection} members={found} />
            <LongList items={found}>
              {(member) => (
                <MemberRow
                  member={member}
                  isSelf={member.id === currentUser?.id}
                  selection={selection}
                  color={roles.list.find(({ id }) => id === member.roleId)?.color}
                  standings={may('manageRoles') && isBelow(member) ? standings : undefined}
                  onChooseRole={(role) => choose(member, role)}
                  onRename={may('moderate') || member.id === currentUser?.id ? () => setAsked({ what: 'nickname' }) : undefined}
                  onKick={may('kick') && isBelow(member) ? () => setAsked({ what: 'kick', member }) : undefined}
                  onBan={may('ban') && isBelow(member) ? () => onInitiateBan(member) : undefined}
                />
              )}
            </LongList>
          </>
        ) : (
          <EmptyList arrival={arrival} onRetry={refetch}>
            <p role="status" className="py-12 text-center text-sm text-quiet">
              {t('Tidak ada anggota yang cocok dengan pencarian.')}
            </p>
          </EmptyList>
        )}
        <SelectionCount selection={selection} count={found.length} />
      </SettingsSection>
      <ConfirmDialog
        open={asked?.what === 'prune'}
        onClose={close}
        title={t('Prune Inactive Members')}
        description={t('Members who have not been seen for 7 or 30 days and have no roles assigned will be kicked from the server.')}
        cancelLabel={t('Tutup')}
      >
        <NotPossibleYet />
      </ConfirmDialog>
      <ConfirmDialog
        open={asked?.what === 'nickname'}
        onClose={close}
        variant="default"
        title={t('Change Nickname')}
        description={t('Nama panggilan adalah nama yang hanya berlaku di colony ini.')}
        cancelLabel={t('Tutup')}
      >
        <NotPossibleYet />
      </ConfirmDialog>
      {asked && 'member' in asked && (
        <ConfirmDialog
          open
          onClose={close}
          title={t(asked.what === 'kick' ? 'Keluarkan {{name}}?' : 'Serahkan colony kepada {{name}}?', { name: asked.member.name })}
          description={
            asked.what === 'kick'
              ? t('Orang ini bisa kembali dengan undangan baru.')
              : t('{{name}} menjadi pemilik dan Anda menjadi {{role}}. Hanya pemilik baru yang bisa mengembalikannya.', {
                  name: asked.member.name,
                  role: standingName('admin', t),
                })
          }
          confirmLabel={t(asked.what === 'kick' ? 'Keluarkan' : 'Serahkan')}
          isLoading={changing.isRunning}
          onConfirm={() => (asked.what === 'kick' ? kick(asked.member) : appoint(asked.member, 'owner'))}
        >
          <FormProblem text={changing.problem} />
        </ConfirmDialog>
      )}
    </div>
  )
}

function NotPossibleYet() {
  const { t } = useTranslation()
  return (
    <p role="status" className="rounded-lg bg-warn-tint px-3 py-2 text-sm text-warn-text">
      {t('Layanan belum bisa melakukan ini. Tidak ada yang berubah.')}
    </p>
  )
}
