/*
 * Searches, sorts and manages the members of a colony. The members belong to the parent: a change
 * is asked of the service first and then written back through `onUpdateMembers`, and the visible
 * list is derived from them at render. Handing over the colony and kicking pass through a question
 * held in `asked`, whose confirmation leads to `appoint` or `kick`, while other roles are given at
 * once. What a row offers follows from the reader's rights and, for acts against others, from
 * rank.
 */
import { UserX } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { anyContains } from '@/core/anyContains'
import { createLiveValue } from '@/core/liveValue'
import { useOwnRights } from '@/core/ownRights'
import { isFoundBy } from '@/core/people'
import type { Person } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { useServiceList } from '@/ui/lists/useServiceList'
import { SearchInput } from '@/ui/SearchInput'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from '../texts'
import { useLatestMembers } from '../useLatestMembers'
import { inOrder, MemberOrder, type Order } from './MemberOrder'
import { type Asked, MemberQuestions } from './MemberQuestions'
import { MemberRow } from './MemberRow'
import { SelectAll, SelectionCount } from './Selection'
import { ranksBelow, standingsToGive } from './standings'

/** Fewer characters would meet the ids of people by chance. */
const hasInId = (search: string, { id }: Person): boolean => search.trim().length >= 4 && anyContains([id], search.trim())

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
  // Made once by the initialiser and never replaced, as no setter is taken; the rows, `SelectAll`
  // and `SelectionCount` share this one object. Without the function form a new one would be made
  // at each render and thrown away.
  const [selection] = useState(() => createLiveValue<ReadonlySet<string>>(new Set()))
  const [asked, setAsked] = useState<Asked | null>(null)
  const changing = useRequest({ sideBySide: true })
  // `asked` is the question of the render in which the request began. If that was A and B is open
  // when the answer comes, `latest` differs and B stays; if A is still open, it closes.
  const close = () => setAsked((latest) => (latest === asked ? null : latest)) // the next question may be open already

  // Ids are searched besides what `isFoundBy` matches: ' 12a ' trims to three characters and isn't
  // tried on them, '12ab' is. `SelectAll`, the list and the count work with this result, not with
  // all members.
  const found = inOrder(
    members.filter((member) => isFoundBy(search, member) || hasInId(search, member)),
    order,
  )
  // Kicking, banning and changing a role each need this as well as their own right; where either
  // fails, the row gets `undefined` for that act.
  const isBelow = ranksBelow(members, roles.list, currentUser)
  const standings = standingsToGive(may, roles.list)

  const appoint = async (member: Person, role: string) => {
    const request = () => coloniesApi.updateMemberRole(colony.id, member.id, role)
    // A failure returns before `close`, so an open question stays and is given `changing.problem`;
    // the page shows that text itself while no question is open.
    if (!(await changing.ask(request, t('Peran {{name}} tidak berubah.', { name: member.name })))) return
    // The service is given the role's name, but a row finds its colour by `roleId`, so both are
    // updated together. A name not among the loaded roles gives null, and the row then has no role
    // colour.
    const roleId = roles.list.find(({ name }) => name === role)?.id ?? null
    onUpdateMembers((latest) => latest.map((one) => (one.id === member.id ? { ...one, role, roleId } : one)))
    if (role === 'owner') {
      refetch() // whoever handed the colony over is something else now, too
      void coloniesApi.loadColonies()
    }
    close()
  }
  const kick = async (member: Person) => {
    const request = () => coloniesApi.kickMember(colony.id, member.id)
    if (!(await changing.ask(request, t('{{name}} tidak dikeluarkan.', { name: member.name })))) return
    // Filters the latest members rather than those of this render, so a change that came in during
    // the request isn't undone.
    onUpdateMembers((latest) => latest.filter(({ id }) => id !== member.id))
    close()
  }
  const choose = (member: Person, role: string) => {
    // Ownership reaches `appoint` by way of `confirm`; another role goes there directly, and
    // choosing the role a member already has sends nothing.
    if (role === 'owner') setAsked({ what: 'owner', member })
    else if (role !== member.role) void appoint(member, role)
  }
  // 'prune' and 'nickname' match neither line, so confirming them does nothing here.
  const confirm = (confirmed: Asked) => {
    if (confirmed.what === 'kick') void kick(confirmed.member)
    if (confirmed.what === 'owner') void appoint(confirmed.member, 'owner')
  }

  return (
    <div className="@container max-w-5xl">
      <SettingsSection title={t('Members')} hint={t('Recent Members')}>
        <div className="mt-3 flex flex-wrap gap-2">
          <div className="flex min-w-56 flex-1">
            <SearchInput placeholder={t('Search by username or id')} value={search} onChange={setSearch} />
          </div>
          <MemberOrder order={order} onChange={setOrder} />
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
                  standings={may('manageRoles') && isBelow(member) && member.role !== 'bot' ? standings : undefined}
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
      <MemberQuestions asked={asked} problem={changing.problem} isRunning={changing.isRunning} onConfirm={confirm} onClose={close} />
    </div>
  )
}
