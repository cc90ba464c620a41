/*
 * Offers the actions of conversations between people, and works out the people that the lists
 * show. Starting, adding and closing change the local list at once, while group changes also go to
 * the shelf, which brings them to the service. A new group is the exception: it is only handed to
 * the shelf and opened, and gets into the list elsewhere. The people known here also serve to name
 * a new group's members and to find the other person of the open conversation.
 */
import { conversationWith, dmCategory } from '@/core/channelLists'
import { homeColonyId, setDmClosed } from '@/core/localCache'
import { changeGroup, leaveGroup, sendGroup, withGroupMembers } from '@/core/outbox/groupShelf'
import { buildDmChannelId, findPerson, peerOfDm } from '@/core/people'
import type { Channel, Colony, CurrentUser, Friend, Person } from '@/core/records'
import { useOwnPresence, useOwnProfile } from '@/core/services/ownProfile'
import { unnamedPerson } from '@/core/services/personFields'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { noteSeen } from '@/core/unread'
import type { Peer } from '@/core/whereabouts'
import { ownName } from '@/profiles/ownName'
import type { Translate } from '@/ui/translation/translate'
import type { HomeView } from '../homeViews'
import { makeGroup } from './groupConversations'
import { withConversation } from './mergeChannels'
import { displayMembersOf, fineryOf, knownPeople, withThoughts } from './peopleLists'
import type { Setter } from './Setter'

type Input = {
  members: Person[]
  directory: Person[]
  contacts: Friend[]
  dmChannels: Channel[]
  currentUser: CurrentUser | null
  activeColony: Colony | undefined
  activeChannel: Channel | undefined
  isHome: boolean
  setChannels: Setter<Channel[]>
  setActiveColonyId(id: string): void
  setActiveChannelId: Setter<string>
  setHomeView(view: HomeView): void
  setIsMobileChannelsOpen(isOpen: boolean): void
  setIsMobileMembersOpen(isOpen: boolean): void
  requireAuth: RequireAuth
  t: Translate
}

/** Conversations between people, and the people themselves as the lists show them. */
export function useDirectMessages(input: Input) {
  'use memo'
  const { members, directory, contacts, dmChannels, currentUser, activeColony, activeChannel, isHome, t } = input
  const { setChannels, setActiveColonyId, setActiveChannelId, setHomeView, setIsMobileChannelsOpen, setIsMobileMembersOpen, requireAuth } =
    input
  const status = useOwnPresence()
  const profile = useOwnProfile()
  // Own status and profile, laid over the user's own entry among the members.
  const look = { status, ...fineryOf(profile) }
  const displayMembers = displayMembersOf(withThoughts(members, directory), currentUser, activeColony, look)
  const people = knownPeople(directory, displayMembers, contacts)

  // Leads home first, as conversations stand there and not in a colony, and closes both mobile
  // drawers so that the conversation is in view.
  const openConversation = (id: string) => {
    setActiveColonyId(homeColonyId)
    setActiveChannelId(id)
    setHomeView('friends')
    setIsMobileChannelsOpen(false)
    setIsMobileMembersOpen(false)
  }

  const handleStartDM = (peer: Peer) => {
    if (peer.id === currentUser?.id) return // nobody writes to themselves
    const start = () => {
      // Both people get the same conversation from their two ids, as in 'dm-ayu-bima', so starting
      // it twice opens the same one.
      const id = buildDmChannelId(currentUser?.id, peer.id)
      const conversation = conversationWith(id, { ...peer, name: peer.name || peer.username || peer.firstName })
      // Takes back an earlier closing; otherwise the conversation would still count as closed.
      setDmClosed(id, false)
      setChannels((channels) => withConversation(channels, conversation))
      openConversation(id)
    }
    requireAuth(start, t('Mulai Percakapan'), t('Masuk ke Quorvane untuk memulai obrolan langsung.'))
  }

  /** Who has become a friend just now may be known to the dialog alone. */
  const handleCreateGroupDM = (name: string, memberIds: string[], friends: Friend[] = []) => {
    const create = () => {
      // The friends that were passed along stand before the known people, who may lack somebody
      // new.
      const group = makeGroup(name, memberIds, currentUser, [...friends, ...people])
      sendGroup(group)
      openConversation(group.id)
    }
    // Without members nothing happens, not even a request to sign in.
    if (memberIds.length > 0) requireAuth(create, t('Buat Obrolan Grup'), t('Masuk ke Quorvane untuk membuat obrolan grup.'))
  }

  const handleAddMemberToGroupDM = async (userId: string) => {
    const memberIds = activeChannel?.dmUserIds ?? []
    // Only an open group takes somebody in; an empty id and one that is already a member change
    // nothing.
    if (!activeChannel?.isGroupDm || !userId || memberIds.includes(userId)) return
    const dmUserIds = [...memberIds, userId]
    const members = withGroupMembers(dmUserIds)
    // Shows the new member before the service has answered.
    setChannels((channels) => channels.map((channel) => (channel.id === activeChannel.id ? { ...channel, ...members } : channel)))
    // Gets the channel with its members from before, beside the new list, so the two can be told
    // apart.
    await changeGroup(activeChannel, dmUserIds)
  }

  const handleCloseDM = (channelId: string) => {
    const conversation = dmChannels.find(({ id }) => id === channelId)
    // Not waited for: the group goes from the list at once.
    if (conversation?.isGroupDm) void leaveGroup(conversation, currentUser?.id)
    else if (conversation?.unreadCount) noteSeen(channelId) // else it opens again
    setDmClosed(channelId, true)
    setChannels((channels) => channels.filter(({ id }) => id !== channelId))
    // Closing a conversation that isn't open leaves the place as it is.
    if (activeChannel?.id !== channelId) return
    setActiveChannelId('')
    setHomeView('friends')
  }

  // The channel's own dmUserId goes first; without it the peer is read from the id, so
  // 'dm-ayu-bima' gives bima for ayu.
  const peerId = activeChannel ? (activeChannel.dmUserId ?? peerOfDm(activeChannel.id, currentUser?.id)) : ''
  // Neither an empty id nor the user's own counts as a peer; both become null.
  const activeDmUserId = peerId && peerId !== currentUser?.id ? peerId : null

  return {
    currentUserName: currentUser ? ownName(currentUser) : unnamedPerson,
    displayMembers,
    people,
    handleStartDM,
    handleCreateGroupDM,
    handleAddMemberToGroupDM,
    handleCloseDM,
    isDmMode: isHome || activeChannel?.category === dmCategory,
    activeDmUserId,
    activeDmMember: activeDmUserId ? findPerson(people, { id: activeDmUserId }) : undefined,
  }
}
