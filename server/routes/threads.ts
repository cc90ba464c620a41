/*
 * Lists, begins, reads, answers and deletes the threads of a channel. Rights are asked of the
 * channel, not of the thread, so a thread is looked up first where the path names only that. The
 * first message of a new thread and the later ones both go through `messages.sendToThread`.
 */
import { complete, name, optional, text } from '../fields'
import { newId } from '../ids'
import { forbidden } from '../refusal'
import { requireRoom } from '../requireRoom'
import { ok } from '../routing'
import type { Service } from '../Service'
import { readableIn } from '../sendingRules'

const threadShape = { clientId: text(100), name: name(200), initialMessage: text(100_000), messageId: optional(text(100)) }

export function threadRoutes({ routes, store, rights, rules, messages, audit }: Service): void {
  const answer = messages.answerThread

  routes.get('/v1/colony/channels/:channelId/threads', ({ me, params }) => {
    const channel = rights.visibleChannel(me, params.channelId)
    return store.threads.find({ channelId: channel.id }).reverse().map(answer)
  })

  routes.post('/v1/colony/channels/:channelId/threads', ({ me, params, body }) => {
    const channel = rights.channel(me, params.channelId, 'write')
    const { clientId, initialMessage, messageId, ...given } = complete(body, threadShape)
    // A repeated request gets the thread that it has already made, before pace and moderation are
    // asked a second time. An empty `clientId` identifies nothing, so it is never looked up.
    const repeated = clientId === '' ? undefined : store.threads.first({ channelId: channel.id, creatorId: me.id, clientId })
    if (repeated) return answer(repeated)
    messages.requireUnspent(me, clientId)

    rules.checkPace(me, channel)
    rules.greet(me, channel, initialMessage || given.name)
    // The zero character keeps the end of the name and the start of the message from reading as
    // one phrase.
    const refused = rules.moderate(me, channel, `${given.name}\0${readableIn(initialMessage)}`)
    // Returned, not thrown: a thrown refusal would undo the transaction, and with it whatever
    // `moderate` has written about the attempt.
    if (refused) return refused

    const createdAt = new Date().toISOString()
    const thread = store.threads.add({
      id: newId('thr'),
      channelId: channel.id,
      ...(clientId && { clientId }),
      ...given,
      ...(messageId && store.messages.first({ id: messageId, channelId: channel.id }) && { messageId }),
      creatorId: me.id,
      messageCount: 0,
      lastMessageAt: createdAt,
      createdAt,
    })
    // The count includes the thread just added. If this throws, the transaction takes the thread
    // back.
    requireRoom(store.threads.size({ channelId: channel.id, creatorId: me.id }))
    if (initialMessage !== '') messages.sendToThread(me, thread, channel, { clientId, content: initialMessage })
    // Read again, so that the answer shows the row as it stands after the first message was sent.
    return answer(store.threads.get(thread.id) ?? thread)
  })

  routes.get('/v1/colony/threads/:id/messages', ({ me, params }) => {
    const thread = store.threads.get(params.id)
    const channel = rights.visibleChannel(me, thread?.channelId ?? '')
    const start = store.messages.get(thread?.messageId ?? '')
    // The message from which the thread was begun comes first, if it still exists.
    return messages.answers([...(start ? [start] : []), ...store.threadMessages.history({ threadId: params.id }).reverse()], channel)
  })

  /** Whoever has begun it alone takes nobody else's words along. */
  routes.delete('/v1/colony/channels/:channelId/threads/:id', ({ me, params }) => {
    const thread = store.threads.first({ id: params.id, channelId: params.channelId })
    // A thread that is already gone counts as deleted, so a repeated request succeeds.
    if (!thread) return ok
    const channel = rights.channel(me, thread.channelId, 'see')
    const { id: threadId, creatorId } = thread
    // Five messages of which five are mine means unanswered; five of which four are mine means
    // that somebody else has written.
    const isAnswered = store.threadMessages.count({ threadId }) > store.threadMessages.count({ threadId, senderId: me.id })
    // Who began an unanswered thread needs only to see the channel, and leaves no audit entry. In
    // every other case `manageMessages` is required and the deletion is recorded.
    if (creatorId !== me.id || isAnswered) {
      const mayDelete = rights.may(me.id, 'manageMessages', channel)
      if (!mayDelete) throw creatorId === me.id ? forbidden('Orang lain sudah menulis di sini.') : forbidden()
      audit(channel.colonyId, me, 'THREAD_DELETE', thread.name, { channelName: channel.name })
    }
    messages.removeThread(thread, channel)
    return ok
  })

  routes.post('/v1/colony/threads/:id/messages', ({ me, params, body }) => {
    const thread = store.threads.get(params.id)
    if (!thread) throw forbidden('Utas ini sudah tidak ada.')
    return messages.sendToThread(me, thread, rights.channel(me, thread.channelId, 'write'), body)
  })
}
