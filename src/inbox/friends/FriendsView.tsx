/*
 * Builds the friends page from the lists in its props: the tabs, the add dialog and the panel at
 * the side. The tab and the search text belong to the caller; only whether the dialog is open is
 * kept here. Friends are narrowed by the tab, then by the search, on their way to `FriendsList`,
 * while the pending tab gets the requests as they are.
 */
import { MessageCircle, UserRoundPlus } from 'lucide-react'
import { useState } from 'react'
import { anyContains } from '@/core/anyContains'
import type { CurrentUser, Friend, Person } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { type PageTab, TabbedPage } from '@/ui/page/TabbedPage'
import { TopBarActionButton } from '@/ui/page/TopBarActionButton'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../texts'
import { ActiveNowPanel } from './ActiveNowPanel'
import { AddFriendDialog } from './AddFriendDialog'
import { FriendsList } from './FriendsList'
import { PendingFriendRequestsList } from './PendingFriendRequestsList'
import type { Friends, FriendsTab } from './useFriends'

/**
 * The two setters are left out because `onTabChange` and `onSearchChange` take their place.
 */
type FriendsViewProps = Omit<Friends, 'setFriendsTab' | 'setFriendsSearchQuery' | 'onDeleteFriend'> & {
  onTabChange(tab: FriendsTab): void
  onSearchChange(text: string): void
  currentUser: CurrentUser | null
  people: Person[]
  requireAuth(action: () => void, title?: string, description?: string): void
  onStartDM(friend: Friend): void
  onOpenDmSearch(): void
  onOpenSidebar(): void
}

/** One's friends, who of them is here, and who would like to become one. */
export function FriendsView({ friendsTab, onTabChange, onSearchChange, onStartDM, ...props }: FriendsViewProps) {
  const { friendsSearchQuery, confirmedFriends, incomingRequests, requireAuth } = props
  // Everybody who is not `offline` counts, so of three friends who are `online`, `idle` and
  // `offline`, two are listed.
  const onlineFriends = confirmedFriends.filter(({ status }) => status !== 'offline')
  const listed = friendsTab === 'online' ? onlineFriends : confirmedFriends
  const { t } = useTranslation()
  const [isAddOpen, setIsAddOpen] = useState(false)
  // The top bar and the empty list both open the dialog through this, so neither gets round
  // `requireAuth`.
  const openAdd = () =>
    requireAuth(() => setIsAddOpen(true), t('Tambah Teman'), t('Masuk ke Quorvane untuk mencari dan menambahkan teman baru.'))
  // The counts are taken before the search, so typing does not change them. The pending tab counts
  // incoming requests alone, though its list shows the outgoing ones too.
  const tabs: PageTab<FriendsTab>[] = [
    { value: 'online', label: t('Online'), count: onlineFriends.length },
    { value: 'all', label: t('Semua'), count: confirmedFriends.length },
    { value: 'pending', label: t('Tertunda'), waiting: incomingRequests.length },
  ]

  // The `key` mounts the list anew when the tab changes, so nothing it holds is carried from one
  // tab to the other. The dialog stands outside the choice of tab and is not unmounted by it.
  return (
    <TabbedPage
      title={t('Teman')}
      tabs={tabs}
      tab={friendsTab}
      onTabChange={onTabChange}
      onLook={props.refetch}
      onOpenSidebar={props.onOpenSidebar}
      actions={
        <>
          <Tooltip label={t('Mulai DM Baru')} side="bottom" delay={150}>
            <IconButton icon={MessageCircle} label={t('Mulai DM Baru')} title={undefined} onClick={props.onOpenDmSearch} />
          </Tooltip>
          <TopBarActionButton
            icon={<UserRoundPlus aria-hidden />}
            label={t('Tambah Teman')}
            title={t('Tambah Teman')}
            iconOnlyTablet
            onClick={openAdd}
          />
        </>
      }
      aside={onlineFriends.length > 0 && <ActiveNowPanel onlineFriends={onlineFriends} onStartDM={onStartDM} />}
    >
      {friendsTab === 'pending' ? (
        <PendingFriendRequestsList {...props} />
      ) : (
        <FriendsList
          {...props}
          key={friendsTab}
          friendsTab={friendsTab}
          allFriends={confirmedFriends}
          filteredFriends={listed.filter(({ name, username }) => anyContains([name, username], friendsSearchQuery.trim()))}
          onSearchChange={onSearchChange}
          onStartDM={onStartDM}
          onOpenAdd={openAdd}
        />
      )}
      <AddFriendDialog {...props} open={isAddOpen} onOpenChange={setIsAddOpen} allFriends={confirmedFriends} />
    </TabbedPage>
  )
}
