/*
 * Draws one tab of friends: a search field, a heading with a count, and the rows or an empty
 * state. It filters nothing itself, but shows what the caller has left over after the tab and the
 * search. The whole list of friends serves only to choose the words and the button of the empty
 * state.
 */
import { MessageCircle, UserRoundPlus, UsersRound } from 'lucide-react'
import type { Friend } from '@/core/records'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { PersonRow } from '@/ui/lists/PersonRow'
import { type Arrival, knownCount } from '@/ui/lists/useArrival'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { TovikEmptyState } from '@/ui/page/TovikEmptyState'
import { SearchInput } from '@/ui/SearchInput'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../texts'

type FriendsListProps = {
  friendsTab: 'online' | 'all'
  friendsSearchQuery: string
  onSearchChange(text: string): void
  allFriends: Friend[]
  /**
   * What is left of `allFriends` after both the tab and the search.
   */
  filteredFriends: Friend[]
  arrival: Arrival
  refetch(): void
  onStartDM(friend: Friend): void
  onOpenAdd(): void
}

export function FriendsList({ friendsTab, friendsSearchQuery, onSearchChange, allFriends, filteredFriends, ...props }: FriendsListProps) {
  const { onStartDM, onOpenAdd } = props
  const { t } = useTranslation()
  const isOnline = friendsTab === 'online'
  // Spaces alone are no search. Without any friends a search does not count either: typing "bu" on
  // the `all` tab then still says that there are no friends yet, not that nothing was found.
  const isSearched = friendsSearchQuery.trim() !== '' && allFriends.length > 0
  // The button for adding a friend is missing from the empty state only on the `online` tab of
  // somebody who has friends: with three friends who are all offline, adding another is not the
  // answer. The description follows the tab alone, while the title also depends on the search.
  return (
    <div className="space-y-3">
      <SearchInput value={friendsSearchQuery} onChange={onSearchChange} placeholder={t('Cari...')} />
      <SectionHeader icon={UsersRound} title={t(isOnline ? 'Online' : 'Semua Teman')} count={knownCount(filteredFriends, props.arrival)} />
      {filteredFriends.length === 0 && (
        <EmptyList arrival={props.arrival} onRetry={props.refetch}>
          <TovikEmptyState
            picture="/tovik-friends-empty.png"
            title={t(isSearched ? 'Tidak ada hasil ditemukan.' : isOnline ? 'Tidak ada teman online' : 'Belum ada teman')}
            description={t(
              isOnline ? 'Saat teman Anda online, mereka akan muncul di sini.' : 'Tambahkan teman untuk mulai mengobrol dan berkolaborasi!',
            )}
            action={
              (!isOnline || allFriends.length === 0) && (
                <Button type="button" onClick={onOpenAdd}>
                  <UserRoundPlus aria-hidden />
                  {t('Tambah Teman')}
                </Button>
              )
            }
          />
        </EmptyList>
      )}
      <LongList items={filteredFriends} className="-mx-2">
        {(friend) => <FriendRow member={friend} onStartDM={onStartDM} />}
      </LongList>
    </div>
  )
}

function FriendRow({ member, onStartDM }: { member: Friend; onStartDM(friend: Friend): void }) {
  const { t } = useTranslation()
  const { username, status } = member
  // Shared by the row and its icon, so both open the same conversation.
  const openConversation = () => onStartDM(member)
  return (
    <PersonRow
      person={member}
      showStatus
      details={<p className="truncate">{username ? `@${username}` : t(status === 'online' ? 'Online' : 'Offline')}</p>}
      onOpen={openConversation}
    >
      <Tooltip label={t('Pesan')} delay={150}>
        {/* The row itself does the same from the keyboard. */}
        <IconButton icon={MessageCircle} label={t('Pesan')} title={undefined} tabIndex={-1} onClick={openConversation} />
      </Tooltip>
    </PersonRow>
  )
}
