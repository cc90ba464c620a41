/*
 * Lets somebody search for and pick one person to open an app with. Search text, list and
 * selection all belong to the dialog; typing goes up through onSearch and comes back as a shorter
 * or longer list.
 */
import type { Person } from '@/core/records'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SearchInput } from '@/ui/SearchInput'
import { useTranslation } from '../texts'
import { TargetRow } from './TargetRow'

type PersonTargetsProps = {
  /**
   * Already filtered by the search; nothing is filtered here, and an empty list shows a hint.
   */
  people: Person[]
  person: Person | undefined
  search: string
  onSearch(search: string): void
  onChoose(person: Person): void
}

export function PersonTargets({ people, person, search, onSearch, onChoose }: PersonTargetsProps) {
  const { t } = useTranslation()
  const hint = t('Cari teman atau percakapan langsung...')
  return (
    <>
      <div className="flex shrink-0">
        <SearchInput value={search} onChange={onSearch} placeholder={hint} />
      </div>
      <ul className="mt-2 min-h-24 flex-1 space-y-px overflow-y-auto">
        {people.map((one) => (
          <TargetRow
            key={one.id}
            icon={<UserAvatar name={one.name} imageUrl={one.avatar} size={28} />}
            name={one.name}
            details={
              <span className="max-w-2/5 truncate text-xs text-quiet">
                {one.username || one.email ? `@${one.username || one.email}` : t('Teman Quorvane')}
              </span>
            }
            isChosen={one.id === person?.id}
            onChoose={() => onChoose(one)}
          />
        ))}
        {people.length === 0 && <li className="px-2 py-3 text-sm text-quiet">{t('Tidak ada teman yang cocok dengan pencarian.')}</li>}
      </ul>
    </>
  )
}
