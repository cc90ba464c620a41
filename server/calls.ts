import { mediaAllowed } from '@/core/rights'
import type { CallParticipant, CallState, MediaState } from '@/core/socketEvents'
import { homeColony } from './channelRecord'
import type { Colonies } from './colonies'
import { newId } from './ids'
import { dateOf } from './insights'
import type { Live, LiveSocket, Sockets } from './live'
import { fullName, type People } from './people'
import type { Rights } from './rights'
import type { Account, StoredChannel } from './store/rows'
import type { Store } from './store/Store'

export type Calls = ReturnType<typeof createCalls>

/** `sent`: what their page says that it sends, allowed or not. `allowed`: what they may send. */
type Participant = CallParticipant & { since: number; sent: MediaState; allowed: MediaState }
type Call = { channel: StoredChannel; openedBy: string; joined: Set<string>; participants: Map<string, Participant> }

/** Several tries within this time are one missed call. */
const sameTry = 60_000
/** Of one person in a call. Every other page there connects to each of them, and browsers make 500 connections at most. */
const mostPages = 10

const callRoom = (channelId: string): string => `call:${channelId}`
/** Everybody in the call, and whoever has sent an event of its activity: panes ask for the running state before they join. */
export const activityRoom = (channelId: string): string => `activity:${channelId}`

const shown = ({ since, sent, allowed, ...participant }: Participant): CallParticipant => participant

/** Running calls live in memory: a restart ends them, and the pages join again. */
export function createCalls(sockets: Sockets, store: Store, people: People, rights: Rights, live: Live, colonies: Colonies) {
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

  /** Before a stage begins, its moderators try their microphones. */
  function speaksOnStage(userId: string, channel: StoredChannel): boolean {
    if (channel.type !== 'stage') return false
    const stage = store.stages.get(channel.id)
    return stage ? (stage.speakers?.includes(userId) ?? false) : rights.may(userId, 'moderate', channel)
  }

  const allowedTo = (userId: string, channel: StoredChannel): MediaState =>
    mediaAllowed((right) => rights.may(userId, right, channel), speaksOnStage(userId, channel))

  const both = (sent: MediaState, allowed: MediaState): MediaState => ({
    hasVideo: sent.hasVideo && allowed.hasVideo,
    hasAudio: sent.hasAudio && allowed.hasAudio,
    isScreenSharing: sent.isScreenSharing && allowed.isScreenSharing,
    isDeafened: sent.isDeafened,
  })

  /** Tells the others what has changed in what they see and hear of somebody, and the person what they may not send, or may again. */
  function showMedia(call: Call, participant: Participant): void {
    const { socketId, userId, sent, mediaState: before, allowed: allowedBefore } = participant
    const allowed = allowedTo(userId, placeOf(call))
    const now = both(sent, allowed)
    Object.assign(participant, { mediaState: now, allowed })
    const flags = Object.keys(now) as (keyof MediaState)[]
    const changed = flags.filter((flag) => now[flag] !== before[flag]).map((flag) => [flag, now[flag]])
    const own = flags.filter((flag) => (allowed[flag] ? !allowedBefore[flag] : sent[flag])).map((flag) => [flag, allowed[flag]])
    const about = { channelId: call.channel.id, socketId }
    const told = { ...about, ...Object.fromEntries(changed) }
    if (changed.length > 0) sockets.to(callRoom(call.channel.id)).except(socketId).emit('COMMUNITY_CALL_PEER_MEDIA_UPDATED', told)
    if (own.length > 0) sockets.to(socketId).emit('COMMUNITY_CALL_PEER_MEDIA_UPDATED', { ...about, ...Object.fromEntries(own) })
  }

  function open(channel: StoredChannel, openedBy: string): Call {
    const call = { channel, openedBy, joined: new Set<string>(), participants: new Map<string, Participant>() }
    calls.set(channel.id, call)
    return call
  }

  const lookOf = (account: Account) => ({
    userName: fullName(account),
    userAvatar: people.avatar(account),
    userColor: people.color(account.id),
  })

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
    const forget = () => {
      if (justEnded.get(channel.id) === call) justEnded.delete(channel.id)
    }
    setTimeout(forget, 10_000).unref()
    const missedBy =
      channel.id.startsWith('dm-') && !withActivity.has(channel.id) ? channel.dmUserIds?.find((id) => !joined.has(id)) : undefined
    const caller = store.accounts.get(openedBy)
    if (missedBy && caller) {
      const peer = { peerId: caller.id, peerName: fullName(caller), peerAvatar: people.avatar(caller) }
      const missed = { type: 'missed', isVideo: false, isDm: true, channelId: channel.id } as const
      const [before] = store.callLogs.latest({ userId: missedBy, peerId: caller.id, type: 'missed' }, 1)
      if (before && Date.now() - Date.parse(before.timestamp) < sameTry) store.callLogs.remove({ id: before.id })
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
    sockets.to(callRoom(channelId)).emit('COMMUNITY_CALL_USER_LEFT', { channelId, socketId: socket.id })
    if (call.participants.size === 0) store.transaction(() => close(call))
    live.send(rights.viewersOf(placeOf(call)), 'COMMUNITY_CALL_STATE', stateOf(channelId))
    if (since && call.channel.colonyId !== homeColony) keepTalkTime(call.channel.colonyId, since)
    for (const tell of whenLeft) tell(call.channel)
  }

  /** Everybody in the call or its activity. */
  const socketsIn = (channelId: string): LiveSocket[] =>
    [...(sockets.sockets.adapter.rooms.get(activityRoom(channelId)) ?? [])].flatMap((id) => sockets.sockets.sockets.get(id) ?? [])

  function putOut(socket: LiveSocket, channelId: string): void {
    leave(socket, channelId)
    socket.emit('COMMUNITY_CALL_USER_LEFT', { channelId, socketId: socket.id }) // it did not leave by itself
  }

  /** Who may no longer connect goes; who may no longer speak or show something stays without it. */
  function checkRights(channelId: string): void {
    const channel = rights.channelAt(channelId)
    for (const socket of socketsIn(channelId)) {
      const call = calls.get(channelId)
      const participant = call?.participants.get(socket.id)
      if (!channel || !rights.may(socket.data.userId, 'connect', channel)) putOut(socket, channelId)
      else if (call && participant) showMedia(call, participant)
    }
  }
  live.onRightsChanged((channelIds, newViewers) => {
    for (const channelId of channelIds) {
      checkRights(channelId)
      if (calls.has(channelId)) live.send(newViewers, 'COMMUNITY_CALL_STATE', stateOf(channelId))
    }
  })

  /** Every running call that this person may see. */
  const statesFor = (userId: string): CallState[] =>
    [...calls.values()].filter((call) => rights.may(userId, 'see', placeOf(call))).map(({ channel }) => stateOf(channel.id))

  colonies.onJoined((_colony, userId) => {
    for (const state of statesFor(userId)) live.send([userId], 'COMMUNITY_CALL_STATE', state)
  })

  return {
    peopleIn,
    /**
     * Who opened the call in which this person is or was just now: pages write their history after they have left, and
     * another call may run by then.
     */
    openedBy: (channelId: string, userId: string): string | undefined =>
      [calls.get(channelId), justEnded.get(channelId)].find((call) => call?.joined.has(userId))?.openedBy,
    noteActivity: (channelId: string): void => void withActivity.add(channelId),
    onLeft: (tell: (channel: StoredChannel) => void): void => void whenLeft.push(tell),
    onJoined: (tell: (channel: StoredChannel, userId: string) => void): void => void whenJoined.push(tell),

    /** Answers who is there already, or nothing when there is no room left. */
    join(socket: LiveSocket, channel: StoredChannel, sent: MediaState): CallParticipant[] | undefined {
      const account = store.accounts.get(socket.data.userId)
      const present = peopleIn(channel.id)
      const isFull = channel.userLimit > 0 && present.size >= channel.userLimit && !present.has(socket.data.userId)
      if (!account || isFull) return undefined
      const call = calls.get(channel.id) ?? open(channel, account.id)
      const own = [...call.participants.values()].filter(({ userId, socketId }) => userId === account.id && socketId !== socket.id)
      const oldest = sockets.sockets.sockets.get(own.at(-mostPages)?.socketId ?? '')
      if (oldest) putOut(oldest, channel.id)
      const others = [...call.participants.values()].filter(({ socketId }) => socketId !== socket.id).map(shown)
      const allowed = allowedTo(account.id, channel)
      const newcomer = {
        socketId: socket.id,
        userId: account.id,
        ...lookOf(account),
        mediaState: both(sent, allowed),
      }
      const participant = { ...newcomer, since: Date.now(), sent, allowed }
      call.participants.set(socket.id, participant)
      call.joined.add(account.id)
      socket.join([callRoom(channel.id), activityRoom(channel.id)])
      socket.to(callRoom(channel.id)).emit('COMMUNITY_CALL_USER_JOINED', { channelId: channel.id, ...newcomer })
      showMedia(call, participant)
      live.send(rights.viewersOf(channel), 'COMMUNITY_CALL_STATE', stateOf(channel.id))
      for (const tell of whenJoined) tell(channel, account.id)
      return others
    },

    leave,

    /** Ends it for everybody. */
    end: (channelId: string): void =>
      store.afterwards(() => {
        for (const socket of socketsIn(channelId)) putOut(socket, channelId)
      }),

    changeMedia(socket: LiveSocket, channelId: string, changed: Partial<MediaState>): void {
      const call = calls.get(channelId)
      const participant = call?.participants.get(socket.id)
      if (!call || !participant) return
      participant.sent = { ...participant.sent, ...changed }
      showMedia(call, participant)
    },

    /** Somebody has another name, face or colour: the people in their call see it. */
    showAnew: (userId: string): void =>
      store.afterwards(() => {
        const account = store.accounts.get(userId)
        for (const { channel, participants } of calls.values()) {
          for (const participant of participants.values()) {
            if (!account || participant.userId !== userId) continue
            Object.assign(participant, lookOf(account))
            const news = { channelId: channel.id, ...shown(participant) }
            sockets.to(callRoom(channel.id)).except(participant.socketId).emit('COMMUNITY_CALL_USER_JOINED', news)
          }
        }
      }),

    areTogether: (channelId: string, ...socketIds: string[]): boolean =>
      socketIds.every((socketId) => calls.get(channelId)?.participants.has(socketId)),

    /** Where this socket takes part, in a call or only in its activity. */
    placesOf: (socket: LiveSocket): string[] =>
      [...socket.rooms].filter((room) => room.startsWith(activityRoom(''))).map((room) => room.slice(activityRoom('').length)),

    statesFor,
  }
}
