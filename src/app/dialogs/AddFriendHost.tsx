/*
 * Keeps the dialog for adding friends in one place and opens it on a window event, so that whoever
 * asks needs no access to its state. Friends and requests come from the home features.
 */
import { useEffect, useState } from 'react'
import type { CurrentUser, Person } from '@/core/records'
import { listen } from '@/core/windowEvents'
import { DialogPane } from '@/ui/DialogPane'
import { loadLater } from '@/ui/loadLater'
import type { HomeFeatures } from '../controller/useHomeFeatures'

/**
 * The import runs inside the function, so the dialog's module isn't pulled in by loading this one.
 */
const AddFriendDialog = loadLater(async () => (await import('@/inbox/friends/AddFriendDialog')).AddFriendDialog)

export type AddFriendHostProps = { home: HomeFeatures; currentUser: CurrentUser | null; people: Person[] }

/** Opens wherever somebody asks for a new friend. */
export function AddFriendHost({ home, currentUser, people }: AddFriendHostProps) {
  const { onAddFriend, confirmedFriends, friendRequests } = home.friends
  const [isOpen, setIsOpen] = useState(false)
  // Returning what listen gives back ends the listening on unmount.
  useEffect(() => listen('quorvane_open_add_friend', () => setIsOpen(true)), [])
  return (
    <DialogPane isOpen={isOpen} onClose={() => setIsOpen(false)}>
      <AddFriendDialog
        open={isOpen}
        onOpenChange={setIsOpen}
        onAddFriend={onAddFriend}
        currentUser={currentUser}
        allFriends={confirmedFriends}
        friendRequests={friendRequests}
        people={people}
      />
    </DialogPane>
  )
}
