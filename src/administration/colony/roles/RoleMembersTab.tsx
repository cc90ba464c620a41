/*
 * Lists who holds a role, and lets the current user add or remove holders as far as their own
 * rights and rank go. The X in a row and the picker in the dialog share `toggle`, which asks the
 * service first and changes the shared member list only after it agreed. `holders` comes from the
 * parent, so a change shows up here by way of `onUpdateMembers`. There is one request state for
 * both places, and its problem is shown in the dialog while that is open and on the tab otherwise.
 */
import { Plus, UsersRound, X } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { useOwnRights } from '@/core/ownRights'
import { isFoundBy } from '@/core/people'
import type { Person, Role } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { LongList } from '@/ui/lists/LongList'
import { EmptyState } from '@/ui/page/EmptyState'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SearchInput } from '@/ui/SearchInput'
import { MemberPicker } from '../MemberPicker'
import { ranksBelow } from '../members/standings'
import { useTranslation } from '../texts'
import { mayGrantAll } from './rolePermissions'

/**
 * `role` is the one whose holders are shown; `roles` is needed only to compare ranks.
 */
type RoleMembersTabProps = Pick<SectionProps, 'activeColony' | 'members' | 'onUpdateMembers'> & {
  role: Role
  roles: Role[]
  /** Who has the role. */
  holders: Person[]
}

export function RoleMembersTab({ activeColony: colony, members, onUpdateMembers, role, roles, holders }: RoleMembersTabProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const [search, setSearch] = useState('')
  const [isAdding, setIsAdding] = useState(false)
  const changing = useRequest({ sideBySide: true })
  // Giving someone a role gives them its permissions, so adding takes the right to grant every one
  // of them. A role without permissions can be given by anyone who sees this tab, as `mayGrantAll`
  // is true for an empty list.
  const mayAdd = mayGrantAll(useOwnRights(), role.permissions ?? [])
  // A test to be called with a member. It decides who gets an X in the list, and who is offered in
  // the picker besides those who already hold the role.
  const isBelow = ranksBelow(members, roles, currentUser)
  const found = holders.filter((holder) => isFoundBy(search, holder))

  // Works in both directions, going by what the member holds now: a holder loses the role, anyone
  // else gets it.
  const toggle = async (member: Person) => {
    const isHolder = member.roleId === role.id
    // A member has one role, so there is nothing to go back to: whoever loses this one becomes a
    // plain `member` with a null `roleId`. Name and id have to change together, since the service
    // is sent the name while this tab compares ids.
    const next = isHolder ? { role: 'member', roleId: null } : { role: role.name, roleId: role.id }
    const request = () => coloniesApi.updateMemberRole(colony.id, member.id, next.role)
    // Without a positive answer the member list stays as it was, and the problem names the member
    // concerned.
    if (!(await changing.ask(request, t('Peran {{name}} tidak berubah.', { name: member.name })))) return
    // Goes by the latest list and not by `members` from this render, which may have aged during
    // the wait. Otherwise a second change made meanwhile would be undone.
    onUpdateMembers((latest) => latest.map((one) => (one.id === member.id ? { ...one, ...next } : one)))
  }

  return (
    <>
      <div className="flex flex-wrap gap-2">
        <SearchInput placeholder={t('Search Members')} value={search} onChange={setSearch} />
        {mayAdd && (
          <Button type="button" variant="secondary" className="pointer-coarse:h-11" onClick={() => setIsAdding(true)}>
            <Plus aria-hidden />
            {t('Add Members')}
          </Button>
        )}
      </div>
      {!isAdding && <FormProblem text={changing.problem} />}
      {found.length > 0 ? (
        <LongList items={found} className="mt-3">
          {(member) => (
            <li className="flex lazy-12 items-center gap-3">
              <UserAvatar name={member.name} imageUrl={member.avatar} size={32} />
              <div className="min-w-0 flex-1">
                <p className="truncate text-sm font-medium">{member.name}</p>
                {member.username && <p className="truncate text-xs text-quiet">@{member.username}</p>}
              </div>
              {isBelow(member) && <IconButton icon={X} label={`${t('Hapus dari Peran')}: ${member.name}`} onClick={() => toggle(member)} />}
            </li>
          )}
        </LongList>
      ) : (
        <EmptyState
          compact
          icon={<UsersRound aria-hidden strokeWidth={1.75} />}
          title={t('No members were found.')}
          action={
            mayAdd && (
              <Button type="button" variant="link" onClick={() => setIsAdding(true)}>
                {t('Add members to this role.')}
              </Button>
            )
          }
        />
      )}
      <DialogShell
        open={isAdding}
        onOpenChange={setIsAdding}
        title={t('Pilih Anggota untuk Peran Ini')}
        description={t('Setiap orang punya satu peran. Peran ini menggantikan yang sebelumnya, juga Moderator dan Admin.')}
        footer={null}
      >
        <MemberPicker
          members={members.filter((member) => (isBelow(member) && member.role !== 'bot') || member.roleId === role.id)}
          isPicked={({ roleId }) => roleId === role.id}
          onPick={toggle}
        />
        <FormProblem text={changing.problem} />
      </DialogShell>
    </>
  )
}
