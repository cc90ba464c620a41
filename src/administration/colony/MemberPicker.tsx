/*
 * Shows a search field above a scrolling list of members and reports each click to the caller. The
 * search text is the sole state held here; who is picked is asked through isPicked on each render,
 * so the caller owns the choice and has to render again for a changed mark to show.
 */
import { Check } from 'lucide-react'
import { useState } from 'react'
import { isFoundBy } from '@/core/people'
import type { Person } from '@/core/records'
import { LongList } from '@/ui/lists/LongList'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SearchInput } from '@/ui/SearchInput'
import { standingName } from '../standingName'
import { useTranslation } from './texts'

/**
 * onPick also fires for a member who is already picked, so whether a second click undoes the
 * choice is up to the caller.
 */
type MemberPickerProps = { members: Person[]; isPicked(member: Person): boolean; onPick(member: Person): void }

/** Finds somebody among thousands. */
export function MemberPicker({ members, isPicked, onPick }: MemberPickerProps) {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  // Worked out anew on each render from the full list, so nothing has to be kept in step when
  // members change. In a row, the tick and the standing share the right edge: a picked member
  // shows the tick, an unpicked one the standing, unless the role is plain 'member'.
  const found = members.filter((member) => isFoundBy(search, member))
  return (
    <div>
      <div className="flex">
        <SearchInput autoFocus placeholder={t('Search Members')} value={search} onChange={setSearch} />
      </div>
      <div className="-mx-2 mt-2 h-60 overflow-y-auto">
        {found.length === 0 && <p className="py-8 text-center text-sm text-quiet">{t('No members were found.')}</p>}
        <LongList items={found}>
          {(member) => (
            <li>
              <button
                type="button"
                aria-pressed={isPicked(member)}
                className="flex h-9 w-full items-center gap-2.5 rounded-md px-2 text-left text-sm -outline-offset-2 transition-colors hover:bg-hover aria-pressed:bg-tint pointer-coarse:h-11"
                onClick={() => onPick(member)}
              >
                <UserAvatar name={member.name} imageUrl={member.avatar} size={26} />
                <span className="min-w-0 truncate font-medium">{member.name}</span>
                {member.username && <span className="max-w-3/5 shrink-0 truncate text-xs text-quiet">@{member.username}</span>}
                {!isPicked(member) && member.role !== 'member' && (
                  <span className="ml-auto shrink-0 text-xs text-quiet">{standingName(member.role ?? '', t)}</span>
                )}
                {isPicked(member) && <Check aria-hidden className="ml-auto size-4 shrink-0 text-link" />}
              </button>
            </li>
          )}
        </LongList>
      </div>
    </div>
  )
}
