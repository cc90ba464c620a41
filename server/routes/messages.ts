/*
 * Reads, sends, deletes and pins messages, and takes reactions and poll votes. Reactions, votes
 * and pins share one path: `found` loads the message and checks the caller's right in its channel,
 * the change is stored, and the channel's other hearers are told by a live event. Reading and
 * sending go through the channel's rights and leave the form of the answer to `messages`.
 */
import { toggleReaction, voteInPoll } from '@/core/messageChanges'
import type { Poll } from '@/core/records'
import { complete, flag, listOf, name, number, optional } from '../fields'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredChannel, StoredMessage } from '../store/rows'

/**
 * Counts different emojis on a message, not the people who used them.
 */
const mostReactions = 20
/**
 * The anchors allow exactly one emoji. It needs the `v` flag, because `RGI_Emoji` also matches
 * sequences of several code points, such as flags and families.
 */
const oneEmoji = /^\p{RGI_Emoji}$/v
/** Some are also written without the sign that asks for their coloured form. */
const isEmoji = (text: string): boolean => [text, `${text}\uFE0F`].some((emoji) => oneEmoji.test(emoji))

export function messageRoutes({ routes, store, people, rights, rules, conversations, messages, live, audit }: Service): void {
  // The message is loaded first because its channel decides the rights. `right` names what the
  // caller must be allowed to do there, and a channel that `requireOpen` refuses stops the request
  // even then.
  const found = (me: Account, id: string, right: 'see' | 'react' | 'pin'): { message: StoredMessage; channel: StoredChannel } => {
    const message = store.messages.get(id)
    if (!message) throw forbidden('Pesan ini sudah tidak ada.')
    const channel = rights.channel(me, message.channelId, right)
    rules.requireOpen(me, channel)
    return { message, channel }
  }

  routes.get('/v1/colony/channels/:channelId/messages', ({ me, params, query }) => {
    if (/^dm-[^-]+$/.test(params.channelId)) return [] // the old form of a direct conversation
    const channel = rights.visibleChannel(me, params.channelId)
    const where = { channelId: channel.id }
    // A missing or unreadable limit becomes NaN, which is not above 0, so the whole channel is
    // returned. `stretch` is a function so that the limited query runs only with a usable number.
    const limit = Number.parseInt(query('limit'), 10)
    const stretch = () => store.messages.lastBy('createdAt', where, limit, query('before'))
    return messages.answers(limit > 0 ? stretch() : store.messages.find(where), channel)
  })

  routes.post('/v1/colony/channels/:channelId/messages', ({ me, params, body }) => {
    const channel = rights.channel(me, params.channelId, 'write')
    return messages.send(me, channel, body)
  })

  routes.delete('/v1/colony/messages/:id', ({ me, params }) => {
    // The second lookup accepts the id that the sender's own page gave the message. It is tied to
    // `postedBy`, so a client id cannot reach somebody else's message.
    const message = messages.findWritten({ id: params.id }) ?? messages.findWritten({ postedBy: me.id, clientId: params.id })
    if (!message) return ok
    const channel = rights.channel(me, message.channelId, 'see')
    // Deleting one's own message needs no more than seeing the channel and leaves no audit entry;
    // anybody else's needs `manageMessages` and is recorded, under the bot's name if it has one.
    if (message.postedBy !== me.id) {
      if (!rights.may(me.id, 'manageMessages', channel)) throw forbidden()
      audit(channel.colonyId, me, 'MESSAGE_DELETE', message.bot?.name ?? people.face(message.senderId).name, { channelName: channel.name })
    }
    messages.remove(message, channel)
    return ok
  })

  routes.post('/v1/colony/messages/:id/reactions', ({ me, params, body }) => {
    const { emoji, isOn } = complete(body, { emoji: name(200), isOn: optional(flag()) })
    if (!isEmoji(emoji)) throw new Refusal(422, 'Reaksi hanya bisa berupa emoji.')
    const { message, channel } = found(me, params.id, 'react')
    const reactions = toggleReaction(message.reactions, emoji, me.id, isOn)
    // Checked on the result, before it is stored. With 20 emojis present a 21st is refused, but
    // joining one of the 20 still works.
    if (Object.keys(reactions).length > mostReactions) throw new Refusal(422, 'Reaksi di pesan ini sudah penuh.')
    store.messages.change(message, { reactions })
    const changed = { id: message.id, channelId: channel.id, reactions }
    live.send(conversations.hearersOf(channel, me.id), 'COMMUNITY_REACTION_UPDATED', changed)
    return changed
  })

  routes.post('/v1/colony/messages/:id/poll-vote', ({ me, params, body }) => {
    const { answerIds } = complete(body, { answerIds: listOf(number(0, 1000), 20) })
    const { message, channel } = found(me, params.id, 'see')
    if (!message.poll) throw new Refusal(422, 'Pesan ini tidak punya polling.')
    const poll = vote(message.poll, me.id, answerIds)
    const { id, reactions } = store.messages.change(message, { poll })
    // Votes travel in the reaction event with `poll` added, and the current reactions are sent
    // along.
    live.send(conversations.hearersOf(channel, me.id), 'COMMUNITY_REACTION_UPDATED', { id, channelId: channel.id, reactions, poll })
    return { id, channelId: channel.id, poll }
  })

  routes.post('/v1/colony/messages/:id/pin', ({ me, params, body }) => {
    const { isOn } = complete(body, { isOn: optional(flag()) })
    const { message, channel } = found(me, params.id, 'pin')
    // Asking for the state the message already has changes nothing: the first `pinnedAt` and
    // `pinnedBy` stay and no event goes out.
    if (message.isPinned === isOn) return messages.answer(message, channel)
    // Flipping is enough here: a given `isOn` that got this far differs from the present state,
    // and leaving it out means a plain toggle.
    const pinned = message.isPinned
      ? { isPinned: false, pinnedAt: null, pinnedBy: null }
      : { isPinned: true, pinnedAt: new Date().toISOString(), pinnedBy: me.id }
    const answer = messages.answer(store.messages.change(message, pinned), channel)
    const hearers = conversations.hearersOf(channel, me.id)
    if (answer.isPinned) live.send(hearers, 'COMMUNITY_MESSAGE_PINNED', answer)
    else live.send(hearers, 'COMMUNITY_MESSAGE_UNPINNED', { id: answer.id, channelId: channel.id })
    return answer
  })

  routes.get('/v1/colony/channels/:channelId/pins', ({ me, params }) => {
    const channel = rights.visibleChannel(me, params.channelId)
    const pinned = store.messages.history({ channelId: channel.id, isPinned: true })
    // Latest pin first. The times are ISO strings in UTC, so comparing them as text puts them in
    // order of time, and a missing one sorts last.
    return messages.answers(pinned, channel).sort((a, b) => (b.pinnedAt ?? '').localeCompare(a.pinnedAt ?? ''))
  })

  // The page shows its own collection.
  routes.get('/v1/colony/gifs/search', () => [])
}

/**
 * Checks a vote before `voteInPoll` applies it. A poll is over when it is marked closed or its
 * expiry has been reached, even if nothing has marked it yet. The single-answer rule counts
 * entries, so `[1, 1]` is refused there too, while an empty list passes every check and reaches
 * `voteInPoll` as it is.
 */
function vote(poll: Poll, userId: string, answerIds: number[]): Poll {
  if (poll.closed || Date.parse(poll.expiresAt) <= Date.now()) throw new Refusal(410, 'Polling ini sudah ditutup.')
  if (answerIds.length > 1 && !poll.allowMultiselect) throw new Refusal(422, 'Polling ini hanya menerima satu jawaban.')
  if (answerIds.some((id) => !poll.answers.some((answer) => answer.id === id))) throw new Refusal(422, 'Jawaban ini tidak ada di polling.')
  return voteInPoll(poll, answerIds, userId)
}
