import { useEffect, useRef, useState } from 'react'
import { findPerson, samePerson, withoutAt } from '@/core/people'
import type { Channel, CurrentUser, FriendRequest, Person } from '@/core/records'
import { isRefused, type Reply, refused, unanswered } from '@/core/services/answers'
import { friendsApi } from '@/core/services/friendsApi'
import { nameInMail } from '@/core/services/personFields'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import { useLoad } from '@/core/useLoad'
import { useSame } from '@/core/useSame'
import { announce, listen } from '@/core/windowEvents'
import { useArrival } from '@/ui/lists/useArrival'
import { useChanges } from '@/ui/lists/useChanges'
import type { Translate } from '@/ui/translation/translate'
import { mergeFriends } from './mergeFriends'

export type FriendsTab = 'online' | 'all' | 'pending'

type Input = {
  /** The lists are loaded for every new one; while it is empty, nothing is asked for. */
  occasion: string
  currentUser: CurrentUser | null
  people: Person[]
  dmChannels: Channel[]
  t: Translate
}

/** A name finds somebody only when nobody else bears it: the service then says whom it means. */
function findTarget(people: Person[], name: string, id?: string): Person | undefined {
  if (id) return findPerson(people, { id })
  return findPerson(people, { username: name }) ?? findPerson(people, { name })
}

/** The friends of the signed-in user, and the requests that wait on either side. */
export function useFriends({ occasion, currentUser, people, dmChannels, t }: Input) {
  const [friendsTab, setFriendsTab] = useState<FriendsTab>('online')
  const [friendsSearchQuery, setFriendsSearchQuery] = useState('')
  const [requests, setRequests] = useState<FriendRequest[]>([])
  // At first as they were last time: conversations come sooner, and the faces in the rail would change places.
  const [friends, setFriends] = useState(() => readItem('quorvane_friends'))
  const [blockedIds, setBlockedIds] = useState(() => readItem('quorvane_blocked_users'))
  const answers = useRef(new Map<string, Promise<Reply>>()) // to the requests sent from here, by the ids that stand in for theirs
  const changes = useChanges(occasion)
  const { arrival, onAsk, onAnswer } = useArrival(occasion)
  const userId = currentUser?.id

  const keepBlocked = (ids: string[]) => {
    setBlockedIds(ids)
    writeItem('quorvane_blocked_users', ids)
  }

  useLoad(changes.occasion, async (isCurrent) => {
    onAsk()
    const answers = await Promise.all([friendsApi.loadFriendRequests(userId), friendsApi.loadFriends(userId), friendsApi.loadBlocked()])
    if (!isCurrent()) return
    const [requestsNow, friendsNow, blockedNow] = answers
    if (blockedNow) keepBlocked(blockedNow)
    onAnswer(requestsNow !== null && friendsNow !== null)
    if (requestsNow) setRequests(requestsNow)
    if (!friendsNow) return
    setFriends(friendsNow)
    writeItem('quorvane_friends', friendsNow)
    announce('quorvane_friends_updated', friendsNow)
  })

  useEffect(() => {
    const forget = () => {
      setRequests([])
      setFriends([])
      setBlockedIds([])
    }
    return listen('quorvane_logout', forget)
  }, [])

  /** The request goes from the screen at once, and comes back when the service refuses. */
  const settle = async (request: FriendRequest, answer: Promise<Reply>, notice: string): Promise<Reply> => {
    setRequests((latest) => latest.filter(({ id }) => id !== request.id))
    const reply = await changes.ask(answer, () => setRequests((latest) => [...latest, request]))
    if (!isRefused(reply)) toast(notice)
    return reply
  }

  const onAddFriend = async (target: string, targetUserId?: string): Promise<Reply> => {
    const name = withoutAt(target)
    if (!name) return {}
    const person = findTarget(people, name, targetUserId)
    const id = targetUserId || person?.id
    if (currentUser && (id === userId || samePerson(person, currentUser)))
      return refused('Kamu tidak bisa menambahkan diri sendiri sebagai teman.')

    const who = { name: person?.name ?? name, username: person?.username ?? name.toLowerCase(), avatar: person?.avatar ?? null }
    const sent: FriendRequest = { id: `freq_${Date.now()}`, ...who, direction: 'outgoing', status: 'pending', createdAt: '' }
    const isTheirs = ({ name, username }: FriendRequest) => samePerson({ name, username }, who)
    const theirs = requests.filter(isTheirs)
    setRequests((latest) => [...latest.filter((request) => !isTheirs(request)), sent])
    const answer = friendsApi.sendFriendRequest(name, id, {
      senderName: currentUser?.name,
      senderUsername: currentUser?.username || nameInMail(currentUser?.email),
      senderAvatar: currentUser?.imageUrl || currentUser?.avatar || null,
    })
    answers.current.set(sent.id, answer)
    const reply = await changes.ask(answer, () => setRequests((latest) => [...latest.filter((request) => request !== sent), ...theirs]))
    if (!isRefused(reply)) toast.success(`${t('Permintaan pertemanan terkirim ke')} ${who.name}!`)
    return reply
  }

  /** One that has just been sent gets the service's id with its answer. */
  const withdraw = async (request: FriendRequest): Promise<Reply> => {
    const answer = answers.current.get(request.id)
    if (!answer) return friendsApi.ignoreFriendRequest(request.id)
    if (isRefused(await answer)) return {} // there is nothing to withdraw
    const requestsNow = await friendsApi.loadFriendRequests(userId)
    if (!requestsNow) return unanswered
    const who = { name: request.name, username: request.username }
    const sent = requestsNow.find(({ name, username, direction }) => direction === 'outgoing' && samePerson({ name, username }, who))
    return sent ? friendsApi.ignoreFriendRequest(sent.id) : {}
  }

  const onDeleteFriend = async (friendId: string): Promise<Reply> => {
    const gone = friends.filter(({ id }) => id === friendId)
    setFriends((latest) => latest.filter(({ id }) => id !== friendId))
    const reply = await changes.ask(friendsApi.deleteFriend(friendId), () => setFriends((latest) => [...latest, ...gone]))
    if (!isRefused(reply)) toast.success(t('Teman dihapus.'))
    return reply
  }

  /** Open requests between the two are gone then, which the lists learn anew. */
  const onBlock = async (personId: string, isBlocked: boolean): Promise<Reply> => {
    const reply = await changes.ask(friendsApi.block(personId, isBlocked), () => {})
    if (isRefused(reply)) return reply
    const others = readItem('quorvane_blocked_users').filter((id) => id !== personId)
    keepBlocked(isBlocked ? [...others, personId] : others)
    announce('quorvane_notification_updated') // without their mentions, or with them again
    return reply
  }

  const friendRequests = useSame(userId ? requests : [])
  const contacts = useSame(mergeFriends({ friends, dmChannels, people, currentUser }))

  return {
    friendsTab,
    setFriendsTab,
    friendsSearchQuery,
    setFriendsSearchQuery,
    friendRequests,
    /** Those that wait for this person's answer. */
    incomingRequests: friendRequests.filter(({ direction }) => direction === 'incoming'),
    /** Friends, and whoever one writes with. */
    contacts,
    /** Those who have agreed. */
    confirmedFriends: useSame(userId ? friends : []),
    onAddFriend,
    onAcceptRequest: (request: FriendRequest) =>
      settle(request, friendsApi.acceptFriendRequest(request.id), `${t('Permintaan pertemanan dari')} ${request.name} ${t('diterima!')}`),
    onRejectRequest: (request: FriendRequest) =>
      settle(request, friendsApi.ignoreFriendRequest(request.id), t('Permintaan pertemanan ditolak.')),
    onCancelRequest: (request: FriendRequest) => settle(request, withdraw(request), t('Permintaan pertemanan dibatalkan.')),
    onDeleteFriend,
    blockedIds,
    onBlock,
    arrival,
    refetch: changes.refetch,
    setFriends,
  }
}

export type Friends = ReturnType<typeof useFriends>
