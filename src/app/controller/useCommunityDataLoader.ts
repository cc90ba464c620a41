import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Composers } from '@/chat/sending/createComposers'
import { colonyOf, withColonyChannels } from '@/core/channelLists'
import { idNow, lastingId } from '@/core/givenIds'
import { storedToken } from '@/core/http'
import { homeColonyId, setDmClosed } from '@/core/localCache'
import { unsentGroups } from '@/core/outbox/groupShelf'
import { buildDmChannelId } from '@/core/people'
import type { Channel, Colony, CurrentUser, Friend, Person } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { colonyRecords } from '@/core/services/colony/colonyRecords'
import { membersApi } from '@/core/services/membersApi'
import { messagesApi } from '@/core/services/messagesApi'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { withUnread } from '@/core/unread'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import { listen } from '@/core/windowEvents'
import { withAllChannels, withChangesSince, withFriends } from './mergeChannels'
import type { Setter } from './Setter'

type Input = {
  socket: AppSocket
  currentUser: CurrentUser | null
  /** Counts up when the connection was away: whatever is on screen is loaded anew. */
  reconnections: number
  activeColonyId: string
  activeChannelId: string
  colonies: Colony[]
  channels: Channel[]
  /** Of the open colony. */
  members: Person[]
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  setChannels: Setter<Channel[]>
  setDirectory(people: Person[]): void
  setMembersByColony: Setter<Record<string, Person[]>>
  /** Whether a conversation stays in which nobody has written. */
  stays(channelId: string): boolean
  composers: Composers
}

const pauseBeforeLook = 3000
const shortestPause = 30_000

/** Where somebody has written, the conversation is no longer closed. */
function reopen(conversations: Pick<Channel, 'id' | 'unreadCount'>[]): void {
  for (const { id, unreadCount = 0 } of conversations) if (unreadCount > 0) setDmClosed(id, false)
}

/**
 * Fills the lists: all of them when somebody signs in, a colony and a channel when they are opened, and again after a lost
 * connection. The services lay each answer over what has happened since it was asked for, and every answer lands in a
 * place of its own, so a late one changes nothing elsewhere. Colonies and messages are shown as this device holds them.
 * Answers whether the person's colonies and channels, or the first ones of the open colony, are still to come, whether the list of
 * channels was asked for in vain, and how to ask again.
 */
export function useCommunityDataLoader(input: Input) {
  const { currentUser, reconnections, activeColonyId, activeChannelId, setChannels, setDirectory, setMembersByColony } = input
  const userId = currentUser?.id
  const [listsOf, setListsOf] = useState<string>() // whose lists have been asked for, with or without success
  const isAwaitingLists = listsOf !== userId

  const listConversations = useEffectEvent((friends: Friend[]) => {
    if (!currentUser) return
    reopen(friends.map(({ id, unreadCount }) => ({ id: buildDmChannelId(currentUser.id, id), unreadCount })))
    setChannels((channels) => withFriends(channels, friends, currentUser))
  })
  /**
   * The address may name a colony that was deleted or left meanwhile, or that this person never joined. One that was founded here
   * may have got its id a moment ago, and the address follows only now.
   */
  const leaveUnknownColony = useEffectEvent((colonies: Colony[] | null) => {
    if (!colonies || colonies.some(({ id }) => id === idNow(activeColonyId))) return
    input.setActiveColonyId(homeColonyId)
    input.setActiveChannelId('')
  })
  useEffect(() => listen('quorvane_friends_updated', (friends) => listConversations(friends)), [])

  const [isListMissing, setIsListMissing] = useState(false)
  const loadChannels = async (isCurrent: () => boolean) => {
    const before = input.channels
    const waiting = unsentGroups() // the service may found them after it has made the list
    const listed = await channelsApi.loadChannels()
    setIsListMissing(!listed)
    if (!currentUser || !listed || !isCurrent()) return
    const listedIds = listed.map(({ id }) => lastingId(id))
    const isWaiting = (id: string) => [...waiting, ...unsentGroups()].some((group) => group.id === id)
    const isGone = (id: string) => !id.startsWith('dm-') && !isWaiting(id) && !listedIds.includes(id)
    const { composers } = input
    for (const id of composers.begunIn()) if (isGone(id)) composers.lose(id, lastingId(activeChannelId) === id) // while nobody heard of it
    const answer = withUnread(listed) // more may have been read here than the service knows
    reopen(answer.filter(({ id }) => id.startsWith('dm-')))
    const stays = (channel: Channel) => !before.includes(channel) || input.stays(channel.id)
    setChannels((now) => withAllChannels(now, withChangesSince(before, now, answer), currentUser, stays))
  }

  useLoad(occasionOf(userId, reconnections), async (isCurrent) => {
    const ifCurrent =
      <T>(apply: (answer: T) => void) =>
      (answer: T) =>
        isCurrent() && apply(answer)
    await Promise.all([
      colonyRecords.loadColonies(userId).then(ifCurrent(leaveUnknownColony)),
      membersApi.getMembers().then(ifCurrent(setDirectory)),
      loadChannels(isCurrent),
    ])
    if (isCurrent()) setListsOf(userId)
  })

  const openColonyId = activeColonyId === homeColonyId ? '' : activeColonyId

  // The service doesn't announce new pictures, status texts or the presences of strangers, nor the colonies that this person has
  // joined on another device. In a colony `useOwnRightsOf` reloads these, and its members.
  const returns = useReturns()
  const loadDirectory = async (isCurrent: () => boolean) => {
    const people = await membersApi.getMembers()
    if (isCurrent() && people.length > 0) setDirectory(people)
  }
  useLoad(returns > 0 ? occasionOf(userId, returns) : '', async (isCurrent) => {
    if (!openColonyId) void colonyRecords.loadColonies(userId)
    if (isListMissing) void loadChannels(isCurrent)
    await loadDirectory(isCurrent)
  })

  // The service doesn't tell of a colony that this person has joined on another device: a notification may lead there.
  const strangeColonyId = input.colonies.some(({ id }) => id === activeColonyId) ? '' : activeColonyId
  useLoad(isAwaitingLists ? '' : occasionOf(userId, strangeColonyId), async (isCurrent) => {
    const colonies = await colonyRecords.loadColonies(userId)
    if (isCurrent()) leaveUnknownColony(colonies)
  })

  // Nor does it tell of their channels, in which much may be new. One that shows none to this person is asked for once.
  const withChannels = new Set(input.channels.map(colonyOf))
  const bare = input.colonies.filter(({ id }) => id !== homeColonyId && !withChannels.has(id)).map(({ id }) => id)
  useLoad(isAwaitingLists ? '' : occasionOf(userId, bare.join()), loadChannels)

  const openColony = occasionOf(userId, openColonyId)
  const [channelsOf, setChannelsOf] = useState('') // whoever has just joined has none of them here yet
  const isAwaitingChannels =
    openColony !== channelsOf && openColony !== '' && !input.channels.some(({ colonyId }) => colonyId === openColonyId)
  const loadMembers = async (colonyId: string) => {
    const members = await membersApi.getColonyMembers(colonyId)
    if (members) setMembersByColony((lists) => ({ ...lists, [colonyId]: members }))
  }
  useSocketEvent(input.socket, 'COMMUNITY_FRIENDS_CHANGED', () => {
    void loadDirectory(() => true) // whoever has blocked this person is seen by them no more
    if (openColonyId) void loadMembers(openColonyId)
  })

  // The service doesn't tell who joins, nor which strangers are here again: they are noticed by what they write, by the call that
  // they join, and by the colony's own words, which greet newcomers. One look serves all who come within a moment; whoever it
  // doesn't find here is looked up again after ever longer pauses: they may be a bot, or not want to be seen.
  const lookedUp = useRef(new Map<string, { at: number; pause: number }>())
  const [soughtIn, setSoughtIn] = useState('') // the colony that somebody has come to
  const look = useEffectEvent(loadMembers)
  useEffect(() => {
    if (!soughtIn) return
    const timer = setTimeout(() => {
      setSoughtIn('')
      void look(soughtIn)
    }, pauseBeforeLook)
    return () => clearTimeout(timer)
  }, [soughtIn])
  useEffect(() => {
    for (const { id, status } of input.members) if (status !== 'offline') lookedUp.current.delete(`${openColonyId} ${id}`)
  }, [openColonyId, input.members])

  const notice = (personId: string) => {
    const key = `${openColonyId} ${personId}`
    const isShown = personId === userId || input.members.some(({ id, status }) => id === personId && status !== 'offline')
    const last = lookedUp.current.get(key)
    if (!openColonyId || isShown || (last && Date.now() < last.at + last.pause)) return
    if (personId !== `bot_${openColonyId}`) lookedUp.current.set(key, { at: Date.now(), pause: last ? 2 * last.pause : shortestPause })
    setSoughtIn(openColonyId)
  }
  useSocketEvent(input.socket, 'COMMUNITY_CALL_USER_JOINED', (newcomer) => notice(newcomer.userId))
  useSocketEvent(input.socket, 'COMMUNITY_CHAT_MESSAGE', ({ channelId, senderId }) => {
    if (input.channels.some(({ id, colonyId }) => id === channelId && colonyId === openColonyId)) notice(senderId)
  })

  useLoad(occasionOf(userId, reconnections, openColonyId), async (isCurrent) => {
    const before = input.channels
    await Promise.all([
      channelsApi.getChannels(openColonyId).then((answer) => {
        if (!storedToken()) return // the session has ended meanwhile: nobody knows that there are none
        setChannels((now) => withColonyChannels(now, openColonyId, withChangesSince(before, now, answer)))
        if (isCurrent()) setChannelsOf(openColony)
      }),
      loadMembers(openColonyId),
    ])
  })

  useLoad(occasionOf(userId, reconnections, activeChannelId), async () => {
    await messagesApi.getMessages(activeChannelId)
  })

  const reloadLists = () => {
    void colonyRecords.loadColonies(userId)
    void loadChannels(() => true)
  }
  return { isAwaitingLists: isAwaitingLists || isAwaitingChannels, isListMissing, reloadLists }
}
