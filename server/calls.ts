import type { CallParticipant, CallState, MediaState } from '@/core/socketEvents'
import { homeColony } from './channelRecord'
import { newId } from './ids'
import { dateOf } from './insights'
import type { Live, LiveSocket, Sockets } from './live'
import { fullName, type People } from './people'
import type { Rights } from './rights'
import type { StoredChannel } from './store/rows'
import type { Store } from './store/Store'

export type Calls = ReturnType<typeof createCalls>

type Participant = CallParticipant & { since: number }
type Call = { channel: StoredChannel; openedBy: string; joined: Set<string>; participants: Map<string, Participant> }

const callRoom = (channelId: string): string => `call:${channelId}`
/** Everybody in the call, and whoever has sent an event of its activity: panes ask for the running state before they join. */
export const activityRoom = (channelId: string): string => `activity:${channelId}`

/** Running calls live in memory: a restart ends them, and the pages join again. */
export function createCalls(sockets: Sockets, store: Store, people: People, rights: Rights, live: Live) {
  const calls = new Map<string, Call>()
  const justEnded = new Map<string, Call>()
  const withActivity = new Set<string>()
  const whenLeft: ((channel: StoredChannel) => void)[] = []
  const whenJoined: ((channel: StoredChannel, userId: string) => void)[] = []

  /** As it is by now: who may see it can change while people talk. */
  const placeOf = ({ channel }: Call): StoredChannel => rights.channelAt(channel.id) ?? channel

  const peopleIn = (channelId: string): Set<string> =>
    new Set([...(calls.get(channelId)?.participants.values() ?? [])].map((participant) => participant.userId))

  const stateOf = (channelId: string): CallState => {
    const participantCount = peopleIn(channelId).size
    return { channelId, active: participantCount > 0, participantCount }
  }

  function open(channel: StoredChannel, openedBy: string): Call {
    const call = { channel, openedBy, joined: new Set<string>(), participants: new Map<string, Participant>() }
    calls.set(channel.id, call)
    return call
  }

  function keepTalkTime(colonyId: string, since: number): void {
    const date = dateOf(since)
    const id = `${colonyId}:${date}`
    const seconds = Math.round((Date.now() - since) / 1000) + (store.talkTimes.get(id)?.seconds ?? 0)
    store.talkTimes.put({ id, colonyId, date, seconds })
  }

  function close(call: Call): void {
    const { channel, openedBy, joined } = call
    calls.delete(channel.id)
    justEnded.set(channel.id, call)
    setTimeout(() => justEnded.delete(channel.id), 10_000).unref()
    const missedBy =
      channel.id.startsWith('dm-') && !withActivity.has(channel.id) ? channel.dmUserIds?.find((id) => !joined.has(id)) : undefined
    const caller = store.accounts.get(openedBy)
    if (missedBy && caller) {
      const peer = { peerId: caller.id, peerName: fullName(caller), peerAvatar: people.avatar(caller) }
      const missed = { type: 'missed', isVideo: false, isDm: true, channelId: channel.id } as const
      store.callLogs.add({ id: newId('log'), ...missed, ...peer, timestamp: new Date().toISOString(), userId: missedBy })
    }
    withActivity.delete(channel.id)
  }

  function leave(socket: LiveSocket, channelId: string): void {
    socket.leave(callRoom(channelId))
    socket.leave(activityRoom(channelId))
    const call = calls.get(channelId)
    const since = call?.participants.get(socket.id)?.since
    if (!call?.participants.delete(socket.id)) return
    sockets.to(callRoom(channelId)).emit('COMMUNITY_CALL_USER_LEFT', { socketId: socket.id })
    live.send(rights.viewersOf(placeOf(call)), 'COMMUNITY_CALL_STATE', stateOf(channelId))
    if (call.participants.size === 0) store.transaction(() => close(call))
    if (since && call.channel.colonyId !== homeColony) keepTalkTime(call.channel.colonyId, since)
    for (const tell of whenLeft) tell(call.channel)
  }

  live.onHidden((userIds, channelIds) => {
    for (const channelId of channelIds) {
      for (const socketId of sockets.sockets.adapter.rooms.get(activityRoom(channelId)) ?? []) {
        const socket = sockets.sockets.sockets.get(socketId)
        if (!socket || !userIds.includes(socket.data.userId)) continue
        leave(socket, channelId)
        socket.emit('COMMUNITY_CALL_USER_LEFT', { socketId: socket.id }) // it did not leave by itself
      }
    }
  })

  return {
    peopleIn,
    /** Who opened the call that runs or has just ended: pages write their history after they have left. */
    openedBy: (channelId: string): string | undefined => (calls.get(channelId) ?? justEnded.get(channelId))?.openedBy,
    noteActivity: (channelId: string): void => void withActivity.add(channelId),
    onLeft: (tell: (channel: StoredChannel) => void): void => void whenLeft.push(tell),
    onJoined: (tell: (channel: StoredChannel, userId: string) => void): void => void whenJoined.push(tell),

    /** Answers who is there already, or nothing when there is no room left. */
    join(socket: LiveSocket, channel: StoredChannel, mediaState: MediaState): CallParticipant[] | undefined {
      const account = store.accounts.get(socket.data.userId)
      const present = peopleIn(channel.id)
      const isFull = channel.userLimit > 0 && present.size >= channel.userLimit && !present.has(socket.data.userId)
      if (!account || isFull) return undefined
      const call = calls.get(channel.id) ?? open(channel, account.id)
      const others = [...call.participants.values()].filter(({ socketId }) => socketId !== socket.id).map(({ since, ...other }) => other)
      const newcomer = {
        socketId: socket.id,
        userId: account.id,
        userName: fullName(account),
        userAvatar: people.avatar(account),
        userColor: people.color(account.id),
        mediaState,
      }
      call.participants.set(socket.id, { ...newcomer, since: Date.now() })
      call.joined.add(account.id)
      socket.join([callRoom(channel.id), activityRoom(channel.id)])
      socket.to(callRoom(channel.id)).emit('COMMUNITY_CALL_USER_JOINED', newcomer)
      live.send(rights.viewersOf(channel), 'COMMUNITY_CALL_STATE', stateOf(channel.id))
      for (const tell of whenJoined) tell(channel, account.id)
      return others
    },

    leave,

    changeMedia(socket: LiveSocket, channelId: string, changed: Partial<MediaState>): void {
      const participant = calls.get(channelId)?.participants.get(socket.id)
      if (!participant) return
      participant.mediaState = { ...participant.mediaState, ...changed }
      socket.to(callRoom(channelId)).emit('COMMUNITY_CALL_PEER_MEDIA_UPDATED', { socketId: socket.id, ...changed })
    },

    areTogether: (channelId: string, ...socketIds: string[]): boolean =>
      socketIds.every((socketId) => calls.get(channelId)?.participants.has(socketId)),

    /** Where this socket takes part, in a call or only in its activity. */
    placesOf: (socket: LiveSocket): string[] =>
      [...socket.rooms].filter((room) => room.startsWith(activityRoom(''))).map((room) => room.slice(activityRoom('').length)),

    /** Every running call that this person may see. */
    statesFor: (userId: string): CallState[] =>
      [...calls.values()].filter((call) => rights.may(userId, 'see', placeOf(call))).map(({ channel }) => stateOf(channel.id)),
  }
}
