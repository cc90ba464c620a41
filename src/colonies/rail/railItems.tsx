/*
 * Turns a colony or a friend into the common RailItem shape, so that the rail can draw both alike.
 * Each builder works out whether its item is open and what is unread, renders the face and the
 * hint, and binds the matching select callback into onOpen. Nothing is kept here: items have to be
 * built anew when the counts or the open place change.
 */
import type { ReactNode } from 'react'
import { peerOfDm } from '@/core/people'
import type { Colony } from '@/core/records'
import { HubIcon } from '@/ui/people/HubIcon'
import { UserAvatar } from '@/ui/people/UserAvatar'
import type { Translate } from '@/ui/translation/translate'
import { unsentStanding } from '../unsentStanding'
import type { RailFriendEntry } from './buildRailFriendEntries'
import { friendUnread, type UnreadCounts } from './railUnread'

/** A colony or a person, as the rail lists it. */
export type RailItem = {
  id: string
  name: string
  imageUrl?: string | null
  face: ReactNode
  hint?: ReactNode
  isActive: boolean
  unread: number
  /** Something was written there that calls nobody. */
  hasNews?: boolean
  onOpen(): void
}

type ColonySources = { activeServerId: string; unreadCounts: UnreadCounts; news: string[]; onSelectServer(id: string): void }

export function colonyItem(colony: Colony, { activeServerId, unreadCounts, news, onSelectServer }: ColonySources, t: Translate): RailItem {
  const { id, name, iconUrl, delivery } = colony
  const isActive = id === activeServerId
  // A colony without an entry in the counts has nothing unread.
  const unread = unreadCounts[id] ?? 0
  const hasNews = news.includes(id)
  // A colony that carries a delivery is drawn faded, and its hint below gets a second line telling
  // how it stands. Without one the hint stays empty.
  const face = <HubIcon hub={colony} isActive={isActive} className={delivery && 'opacity-40'} />
  const hint = delivery && (
    <>
      {name}
      <span className="block font-normal text-quiet">{unsentStanding(colony, t)}</span>
    </>
  )
  return { id, name, imageUrl: iconUrl, face, hint, isActive, unread, hasNews, onOpen: () => onSelectServer(id) }
}

/**
 * The empty id stands for no open conversation and must match nobody. The second comparison finds
 * the friend when the open conversation has another id than the entry's dmChannelId but its peer,
 * seen from ownId, is this person.
 */
export const isOpenConversation = ({ id, dmChannelId }: RailFriendEntry, channelId: string, ownId?: string): boolean =>
  channelId !== '' && (channelId === dmChannelId || peerOfDm(channelId, ownId) === id)

type FriendSources = {
  activeChannelId: string
  currentUser: { id: string } | null
  unreadCounts: UnreadCounts
  onSelectFriend(friend: RailFriendEntry): void
}

export function friendItem(
  friend: RailFriendEntry,
  { activeChannelId, currentUser, unreadCounts, onSelectFriend }: FriendSources,
): RailItem {
  const { id, name, imageUrl, status } = friend
  const isActive = isOpenConversation(friend, activeChannelId, currentUser?.id)
  // The count may stand under the person's id, under 'dm-' with that id, or under the
  // conversation's id. The first key found is used; they are not added up.
  const unread = friendUnread(unreadCounts, friend)
  const showStatus = unread === 0 // the count takes its place; the hint tells it all the same
  return {
    id,
    name,
    imageUrl,
    face: <UserAvatar name={name} imageUrl={imageUrl} size={40} variant="squircle" {...{ status, showStatus, isActive }} />,
    hint: (
      <>
        {name}
        <span className="block font-normal text-quiet capitalize">{status}</span>
      </>
    ),
    isActive,
    unread,
    onOpen: () => onSelectFriend(friend),
  }
}
