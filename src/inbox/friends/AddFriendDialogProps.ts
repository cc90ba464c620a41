/*
 * Joins the dialog's open state with the lists that tell how a found person stands to this one.
 */
import type { CurrentUser, Friend, FriendRequest, Person } from '@/core/records'
import type { Friends } from './useFriends'

export type AddFriendDialogProps = Pick<Friends, 'onAddFriend'> & {
  open: boolean
  onOpenChange(open: boolean): void
  currentUser: CurrentUser | null
  allFriends: Friend[]
  friendRequests: FriendRequest[]
  people: Person[]
}
