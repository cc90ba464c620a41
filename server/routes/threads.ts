import { complete, name, text } from '../fields'
import { newId } from '../ids'
import { forbidden } from '../refusal'
import { requireRoom } from '../requireRoom'
import type { Service } from '../Service'
import { readableIn } from '../sendingRules'
import type { StoredThread } from '../store/rows'

const threadShape = { clientId: text(100), name: name(200), initialMessage: text(100_000) }

export function threadRoutes({ routes, store, rights, people, rules, messages }: Service): void {
  function answer(thread: StoredThread) {
    const { name: creatorName, avatar: creatorAvatar } = people.face(thread.creatorId)
    return { ...thread, creatorName, creatorAvatar }
  }

  routes.get('/v1/colony/channels/:channelId/threads', ({ me, params }) => {
    const channel = rights.visibleChannel(me, params.channelId)
    return store.threads.find({ channelId: channel.id }).reverse().map(answer)
  })

  routes.post('/v1/colony/channels/:channelId/threads', ({ me, params, body }) => {
    const channel = rights.channel(me, params.channelId, 'write')
    const { clientId, initialMessage, ...given } = complete(body, threadShape)
    const repeated = clientId === '' ? undefined : store.threads.first({ channelId: channel.id, creatorId: me.id, clientId })
    if (repeated) return answer(repeated)

    rules.checkPace(me, channel)
    rules.greet(me, channel, initialMessage || given.name)
    const refused = rules.moderate(me, channel, `${given.name}\0${readableIn(initialMessage)}`)
    if (refused) return refused

    const createdAt = new Date().toISOString()
    const thread = store.threads.add({
      id: newId('thr'),
      channelId: channel.id,
      ...(clientId && { clientId }),
      ...given,
      creatorId: me.id,
      messageCount: 0,
      lastMessageAt: createdAt,
      createdAt,
    })
    requireRoom(store.threads.size({ channelId: channel.id, creatorId: me.id }))
    if (initialMessage !== '') messages.sendToThread(me, thread, channel, { content: initialMessage })
    return answer(store.threads.get(thread.id) ?? thread)
  })

  routes.get('/v1/colony/threads/:id/messages', ({ me, params }) => {
    const thread = store.threads.get(params.id)
    const channel = rights.visibleChannel(me, thread?.channelId ?? '')
    return messages.answers(store.threadMessages.history({ threadId: params.id }).reverse(), channel)
  })

  routes.post('/v1/colony/threads/:id/messages', ({ me, params, body }) => {
    const thread = store.threads.get(params.id)
    if (!thread) throw forbidden('Utas ini sudah tidak ada.')
    return messages.sendToThread(me, thread, rights.channel(me, thread.channelId, 'write'), body)
  })
}
