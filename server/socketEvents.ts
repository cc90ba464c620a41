/*
 * Answers what pages send over their sockets: joining and leaving calls, media flags, signals
 * between two pages, shared activities and stage events. On connection a socket first gets the
 * call states and its person's own choices, then its handlers are registered. Most payloads pass
 * through one check of channel and right before they reach `calls` or `stages` or are relayed to
 * others. Payloads are untyped, so fields that steer something here are tested first, and the
 * sender's id comes from the socket's own data.
 */
import type { Right } from '@/core/rights'
import { isRecord, type UnknownRecord } from '@/core/shapes'
import type { MediaState, StageEvent } from '@/core/socketEvents'
import { alone } from './alone'
import { activityRoom } from './calls'
import type { Service } from './Service'
import type { StoredChannel } from './store/rows'

const mediaFlags = ['hasVideo', 'hasAudio', 'isScreenSharing', 'isDeafened'] as const
const launches = ['START_ACTIVITY', 'ACTIVITY_LAUNCH']

/** Which right an action on a stage needs; `self`: people may do it to themselves without one. */
const stageActions: Record<StageEvent['action'], { right: Right; self?: true }> = {
  STAGE_START: { right: 'connect' },
  STAGE_HAND_RAISE: { right: 'see' },
  STAGE_SPEAKER_DEMOTE: { right: 'moderate', self: true },
  STAGE_SPEAKER_PROMOTE: { right: 'moderate' },
  STAGE_TOPIC_CHANGE: { right: 'moderate' },
  STAGE_END: { right: 'moderate' },
}

/** Everything that a page says over its socket. Who says it is known from the handshake, never from the payload. */
export function hearSockets({ store, sockets, rights, conversations, calls, stages }: Service): void {
  sockets.on('connection', (socket) => {
    const { userId } = socket.data
    const tellStates = () => calls.statesFor(userId).forEach((state) => void socket.emit('COMMUNITY_CALL_STATE', state))
    alone(tellStates)()
    /** A page that was cut off may have missed that its person wants to hear nothing. */
    const tellChoices = () => {
      const notifications = store.settings.get(userId)?.notifications
      const customStatus = store.profiles.get(userId)?.customStatus
      if (notifications || customStatus) socket.emit('COMMUNITY_OWN_CHOICE', { settings: { notifications }, customStatus })
    }
    alone(tellChoices)()

    /** Whoever takes no messages from somebody isn't called by them either, unless they are in that call already. */
    const isWelcomeIn = ({ id, dmUserIds = [] }: StoredChannel): boolean =>
      !id.startsWith('dm-') || dmUserIds.every((other) => calls.peopleIn(id).has(other) || conversations.isOpenTo(other, userId))

    /** The payload, when it names a channel in which this person has the right. */
    const heard = (payload: unknown, right: Right): { sent: UnknownRecord; channel: StoredChannel } | undefined => {
      // A payload that is no record, or whose channelId is no string, ends like an unknown
      // channel: `undefined`, and nothing is handled.
      const channel = isRecord(payload) && typeof payload.channelId === 'string' ? rights.channelAt(payload.channelId) : undefined
      if (!isRecord(payload) || !channel || !rights.may(userId, right, channel)) return undefined
      // Only 'connect' asks whether the others welcome this person. Handlers that ask for 'see',
      // such as media changes and signals, go on working in a direct call after somebody there has
      // closed themselves off.
      return right !== 'connect' || isWelcomeIn(channel) ? { sent: payload, channel } : undefined
    }
    const withRight = (right: Right, handle: (sent: UnknownRecord, channel: StoredChannel) => void) =>
      alone((payload: unknown) => {
        const known = heard(payload, right)
        if (known) handle(known.sent, known.channel)
      })

    // Not wrapped in `withRight`, because a refused join must be answered too: the page gets
    // `success: false` instead of silence.
    const join = (payload: unknown, answer: unknown) => {
      const known = heard(payload, 'connect')
      // Flags that the page leaves out start as false: `{ hasVideo: true }` joins with video on,
      // and audio and screen sharing off.
      const participants = known && calls.join(socket, known.channel, { ...noMedia, ...mediaIn(known.sent.mediaState) })
      if (typeof answer === 'function') answer(participants ? { success: true, participants } : { success: false })
      // A broken connection is noticed late: until then the others would see this person twice.
      const former = sockets.sockets.sockets.get(String(known?.sent.formerSocketId))
      // The former id comes from the payload, so its owner is compared: nobody can cut off another
      // person's socket with it, nor their own current one. Without an id the lookup is for
      // 'undefined' and finds nothing. Joining comes before this, so the new place is taken before
      // the old one is given up.
      if (former && former !== socket && former.data.userId === userId) former.disconnect(true)
    }
    socket.on('COMMUNITY_CALL_JOIN', alone(join))
    socket.on(
      'COMMUNITY_CALL_TOGGLE_MEDIA',
      withRight('see', (sent, channel) => calls.changeMedia(socket, channel.id, mediaIn(sent))),
    )

    // Both names do the same. No right is asked for: whoever has lost theirs during a call must
    // still be able to leave it.
    for (const event of ['COMMUNITY_CALL_LEAVE', 'COMMUNITY_VOICE_CALL_LEAVE'] as const) {
      const leave = (payload: unknown) => {
        if (isRecord(payload) && typeof payload.channelId === 'string') calls.leave(socket, payload.channelId)
      }
      socket.on(event, alone(leave))
    }
    const leaveAll = () => calls.placesOf(socket).forEach((channelId) => void alone(calls.leave)(socket, channelId))
    // Socket.IO fires 'disconnecting' while the socket is still in its rooms; by 'disconnect' it
    // has left them.
    socket.on('disconnecting', leaveAll)

    socket.on(
      'COMMUNITY_CALL_SIGNAL',
      withRight('see', ({ targetSocketId, signal }, { id: channelId }) => {
        // The target is a socket id chosen by the page. Unless both sockets are in this channel's
        // call, the signal is dropped without an answer.
        if (typeof targetSocketId !== 'string' || !calls.areTogether(channelId, socket.id, targetSocketId)) return
        const relayed = { channelId, targetSocketId, signal, fromSocketId: socket.id, fromUserId: userId }
        sockets.to(targetSocketId).emit('COMMUNITY_CALL_SIGNAL', relayed)
      }),
    )

    socket.on(
      'COMMUNITY_CALL_ACTIVITY_EVENT',
      withRight('connect', ({ action, payload }, { id: channelId }) => {
        if (typeof action !== 'string') return
        // Any action but a stop also enters the sender in the activity's room, so from then on
        // they hear the others. A stop is still relayed to that room, without its sender.
        if (action !== 'ACTIVITY_STOP') socket.join(activityRoom(channelId))
        if (launches.includes(action)) calls.noteActivity(channelId)
        const relayed = { channelId, action, payload, fromSocketId: socket.id, fromUserId: userId }
        socket.to(activityRoom(channelId)).emit('COMMUNITY_CALL_ACTIVITY_EVENT', relayed)
      }),
    )

    socket.on(
      'COMMUNITY_STAGE_EVENT',
      withRight('see', (sent, channel) => {
        // `undefined` for an unknown action. From here on only the rebuilt event is used, so other
        // fields of the payload go no further.
        const event = stageEvent(sent, userId)
        const needed = event && stageActions[event.action]
        // Speakers may step down without the right to moderate: for a demotion that names the
        // sender, the table's `self` is enough.
        const isOwn = needed?.self && event?.userId === userId
        const viewers = rights.viewersOf(channel)
        // 'see' only lets the event in; the table decides about the action itself. The check for
        // no viewers matters: Socket.IO takes an empty list of rooms as no restriction and would
        // send the event to every connected socket.
        if (!event || !needed || !(isOwn || rights.may(userId, needed.right, channel)) || viewers.length === 0) return
        if (event.action === 'STAGE_START' && !stages.of(channel, userId).speakers?.includes(userId)) return // it was never begun
        stages.note(channel, event)
        socket.to(viewers).emit('COMMUNITY_STAGE_EVENT', { channelId: channel.id, ...event })
      }),
    )
  })
}

const noMedia: MediaState = { hasVideo: false, hasAudio: false, isScreenSharing: false }

/**
 * Takes over just the known flags that are really boolean and leaves the rest absent, so that a
 * change of one doesn't reset another: `{ hasAudio: false, hasVideo: 'yes' }` gives `{ hasAudio:
 * false }`.
 */
function mediaIn(sent: unknown): Partial<MediaState> {
  const flags = mediaFlags.filter((name) => isRecord(sent) && typeof sent[name] === 'boolean')
  return Object.fromEntries(flags.map((name) => [name, isRecord(sent) && sent[name]]))
}

/** The action with its own fields; whoever starts a stage or raises a hand does so for themselves. */
function stageEvent({ action, topic, userId, isHandRaised }: UnknownRecord, ownId: string): Omit<StageEvent, 'channelId'> | undefined {
  // Without a userId the sender is meant, so a bare demotion is a person stepping down.
  const named = typeof userId === 'string' ? userId : ownId
  const about = typeof topic === 'string' ? topic.slice(0, 200) : ''
  switch (action) {
    case 'STAGE_START':
      return { action, topic: about, startedBy: ownId }
    case 'STAGE_HAND_RAISE':
      return { action, userId: ownId, isHandRaised: isHandRaised === true }
    case 'STAGE_SPEAKER_DEMOTE':
    case 'STAGE_SPEAKER_PROMOTE':
      return { action, userId: named }
    case 'STAGE_TOPIC_CHANGE':
      return { action, topic: about }
    case 'STAGE_END':
      return { action, userId: ownId }
    default:
      return undefined
  }
}
