/*
 * Brings together the friends, message requests, notifications, calendar, assignments and call
 * logs of the signed-in person. One occasion, made from the user id, the reconnections and the
 * returns to the page, goes into the hooks that load them. Socket events then keep the lists up to
 * date between loads: some make a hook fetch again, some announce a change on the window, and a
 * presence is written straight into the lists that show people.
 */
import { peerOfDm } from '@/core/people'
import type { Channel, CurrentUser, FriendRequest, Notification, Person } from '@/core/records'
import { notePresence } from '@/core/services/presences'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { occasionOf } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import { announce } from '@/core/windowEvents'
import { useCalendarEvents } from '@/inbox/calendar/useCalendarEvents'
import { useCallLogs } from '@/inbox/calls/useCallLogs'
import { useFriends } from '@/inbox/friends/useFriends'
import { useNotifications } from '@/inbox/notifications/useNotifications'
import { useMessageRequests } from '@/inbox/requests/useMessageRequests'
import { useAssignments } from '@/inbox/tasks/useAssignments'
import type { Translate } from '@/ui/translation/translate'
import type { Setter } from './Setter'

type Input = {
  socket: AppSocket
  currentUser: CurrentUser | null
  directory: Person[]
  setDirectory: Setter<Person[]>
  setMembersByColony: Setter<Record<string, Person[]>>
  dmChannels: Channel[]
  activeColonyId: string
  reconnections: number
  t: Translate
}

/** What waits for this person outside of any colony. The service announces little of it: coming back to the page loads it again. */
export function useHomeFeatures(input: Input) {
  const { socket, currentUser, directory, dmChannels, activeColonyId, reconnections, t } = input
  const userId = currentUser?.id
  const occasion = occasionOf(userId, reconnections, useReturns())
  const friends = useFriends({ occasion, currentUser, people: directory, dmChannels, t })
  // The blocked ids are part of the key, so blocking or unblocking somebody changes it, and
  // requests and assignments are both keyed by it. Without an occasion it has to stay empty: the
  // template alone would turn a missing one into a text that counts as a key. This needs the
  // friends, so their hook comes first.
  const fromOthers = occasion && `${occasion} ${friends.blockedIds}` // those of somebody blocked stay away
  const messageRequests = useMessageRequests(fromOthers, t)
  const notifications = useNotifications({ userId, occasion, t })
  // The active colony is part of this key, so going to another colony changes it.
  const calendar = useCalendarEvents(occasion && `${occasion} ${activeColonyId}`, t)
  const assignments = useAssignments(fromOthers, t)
  const callLogs = useCallLogs(occasion)

  useSocketEvent(socket, 'COMMUNITY_NOTIFICATION', () => announce('quorvane_notification_updated'))

  // Whoever writes for the first time now waits for an answer.
  useSocketEvent(socket, 'COMMUNITY_CHAT_MESSAGE', ({ channelId = '', senderId }) => {
    if (!channelId.startsWith('dm-')) return
    // Somebody else's message counts as new only while its conversation is not in the list;
    // further messages in a listed one ask for nothing.
    const isNew = senderId !== userId && !dmChannels.some(({ id }) => id === channelId)
    const peerId = peerOfDm(channelId, userId)
    // The person's own message matters only if its receiver has a request open here: writing back
    // answers it, so the list is fetched again.
    const isAnswer = senderId === userId && messageRequests.requests.some((request) => request.userId === peerId)
    if (isNew || isAnswer) messageRequests.refetch()
  })

  // What called this person there calls them no more.
  const forget = (isGone: (notification: Notification) => boolean) => {
    // Takes nothing out of the list itself. It announces the change, and only if a loaded
    // notification is concerned, so deletions elsewhere cause no work.
    if (notifications.notifications.some(isGone)) announce('quorvane_notification_updated')
  }
  useSocketEvent(socket, 'COMMUNITY_MESSAGE_DELETED', ({ id, senderId }) =>
    forget(({ messageId, actorId }) => messageId === id || actorId === senderId),
  )
  useSocketEvent(socket, 'COMMUNITY_THREAD_DELETED', ({ id }) => forget(({ threadId }) => threadId === id))
  useSocketEvent(socket, 'COMMUNITY_CHANNEL_DELETED', ({ id }) => forget(({ channelId }) => channelId === id))
  // Event and notification both have a colonyId, so the event is kept whole here; taken apart, one
  // name would hide the other.
  useSocketEvent(socket, 'COMMUNITY_COLONY_DELETED', (gone) => forget(({ colonyId }) => colonyId === gone.colonyId))

  useSocketEvent(socket, 'COMMUNITY_FRIENDS_CHANGED', friends.refetch)
  useSocketEvent(socket, 'COMMUNITY_FRIEND_PRESENCE', ({ userId: friendId, status }) => {
    // The noted presence comes back as a function from list to list, so one change serves friends,
    // directory and members alike.
    const change = notePresence(friendId, status)
    friends.setFriends(change)
    input.setDirectory(change)
    // A person can be a member of several colonies, so the lists of all of them are gone through;
    // the colony ids stay as they are.
    input.setMembersByColony((lists) => Object.fromEntries(Object.entries(lists).map(([id, members]) => [id, change(members)])))
  })

  /** A friend waits for no answer to their first words any more. */
  const onAcceptRequest = async (request: FriendRequest) => {
    // The requests are fetched again only after the acceptance has gone through. If it fails, the
    // error goes on to the caller and nothing is fetched.
    const reply = await friends.onAcceptRequest(request)
    messageRequests.refetch()
    return reply
  }

  // The order counts: the wrapped onAcceptRequest has to follow the spread, or the plain one from
  // the friends would win and the requests would stay as they were.
  return { friends: { ...friends, onAcceptRequest }, messageRequests, notifications, calendar, assignments, callLogs }
}

export type HomeFeatures = ReturnType<typeof useHomeFeatures>
