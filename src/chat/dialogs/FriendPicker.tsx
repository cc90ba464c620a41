/*
 * Lists friends under a search field and reports each click on one by its id. The parent owns both
 * the search text and the picked ids, so this code holds no state and a click shows only once the
 * parent passes new pickedIds. FriendPicker filters the friends and hands each one, with its
 * picked flag, to a FriendRow. InviteToGroupDialog uses it for a single choice.
 */
import { Check } from 'lucide-react'
import type { ReactNode } from 'react'
import { anyContains } from '@/core/anyContains'
import type { Person } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SearchInput } from '@/ui/SearchInput'
import { useTranslation } from './texts'

type FriendPickerProps = {
  friends: Person[]
  /**
   * With isSingle it is up to the parent to pass one id at most: the flag changes only sizes and
   * the shape of the mark, not what can be picked.
   */
  pickedIds: string[]
  /**
   * Called for a picked friend too, with the same id, so whether a second click takes the choice
   * back is the parent's decision.
   */
  onPick(id: string): void
  /** One at a time; else several. */
  isSingle?: boolean
  search: string
  setSearch(text: string): void
  placeholder: string
  /** Stands there when nobody is found. */
  nobody: ReactNode
}

/** Friends to choose from, by name or username. */
export function FriendPicker({ friends, pickedIds, onPick, isSingle = false, nobody, ...field }: FriendPickerProps) {
  const { search, setSearch, placeholder } = field
  const found = friends.filter(({ name, username }) => anyContains([name, username], search.trim()))
  return (
    <>
      <div className="shrink-0">
        <SearchInput value={search} placeholder={placeholder} onChange={setSearch} />
      </div>
      <ul className={mergeClassNames('-mx-2 mt-2 overflow-y-auto', isSingle ? 'h-55' : 'h-65 min-h-35')}>
        {found.map((friend) => (
          <li key={friend.id}>
            <FriendRow friend={friend} isPicked={pickedIds.includes(friend.id)} isSingle={isSingle} onClick={() => onPick(friend.id)} />
          </li>
        ))}
        {found.length === 0 && <li>{nobody}</li>}
      </ul>
    </>
  )
}

type FriendRowProps = { friend: Person; isPicked: boolean; isSingle: boolean; onClick(): void }

/**
 * The mark on the right is hidden from screen readers, which hear the choice from aria-pressed
 * instead. Without a username the second line falls back to a translated word.
 */
function FriendRow({ friend: { name, username, avatar, status }, isPicked, isSingle, onClick }: FriendRowProps) {
  const { t } = useTranslation()
  return (
    <button
      type="button"
      aria-pressed={isPicked}
      onClick={onClick}
      className={mergeClassNames(
        'flex w-full items-center gap-3 rounded-lg px-2 text-left -outline-offset-2 [--face-ring:var(--card)] hover:bg-hover',
        isSingle ? 'h-10.5 pointer-coarse:h-11' : 'h-12',
      )}
    >
      <UserAvatar name={name} imageUrl={avatar} size={isSingle ? 28 : 34} status={status} showStatus />
      <span className="min-w-0 flex-1">
        <span className="block truncate text-sm/4.5 font-medium">{name}</span>
        <span className="block truncate text-xs/4 text-quiet">{username ? `@${username}` : t('Teman')}</span>
      </span>
      <span
        aria-hidden
        className={mergeClassNames(
          'grid size-4.5 shrink-0 place-items-center border',
          isSingle ? 'rounded-full' : 'rounded-[5px]',
          isPicked ? 'border-transparent bg-fill text-primary-foreground' : 'border-edge',
        )}
      >
        {isPicked && <Check className="size-3" strokeWidth={3} />}
      </span>
    </button>
  )
}
