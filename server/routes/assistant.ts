/*
 * Keeps each person's conversations with the assistant under ids that the client chooses. A
 * request first looks for the person's own session with that id; creating one, or sending messages
 * to one that isn't there yet, starts it. Deleting marks the id as spent, which start checks, so a
 * request that arrives late can't bring the conversation back.
 */
import { joinTalks } from '@/core/joinTalks'
import type { AiSession } from '@/core/records'
import { isList } from '@/core/shapes'
import { changes, complete, type Field, flag, name, text, texts } from '../fields'
import { Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredAiSession } from '../store/rows'
import { writeList } from '../writeList'

/** Stored as sent. */
const messages: Field<AiSession['messages']> = {
  read: (value) => (isList<AiSession['messages'][number]>(value) ? value : undefined),
  empty: [],
}
const sessionShape = { id: name(100), title: text(500), createdAt: text(40), updatedAt: text(40), messages }

const gone = () => new Refusal(410, 'Percakapan ini sudah tidak ada.')

export function assistantRoutes({ routes, store }: Service): void {
  const answer = ({ userId, ...session }: StoredAiSession): AiSession => session

  function own(me: Account, id: string): StoredAiSession | undefined {
    const session = store.aiSessions.get(id)
    // Ids are shared by everybody, so one taken by another person is a conflict. An unknown id
    // gives undefined, and each caller decides what that means.
    if (session && session.userId !== me.id) throw new Refusal(409, 'Id percakapan ini sudah dipakai.')
    return session
  }

  function start(me: Account, sent: object): StoredAiSession {
    const given = complete({ ...sent }, sessionShape)
    // The mark carries the person's id: what one person deletes spends nothing for others.
    if (store.spentClientIds.get(`${me.id}:${given.id}`)) throw gone()
    const now = new Date().toISOString()
    const times = { createdAt: given.createdAt || now, updatedAt: given.updatedAt || now }
    return store.aiSessions.add({ ...given, ...times, isPinned: false, userId: me.id })
  }

  /** The newest first, as the page lists them. */
  routes.get('/v1/tovik-agent/sessions', ({ me: { id: userId } }) =>
    writeList(store.aiSessions.ids({ userId }), (id) => store.aiSessions.bytes({ id, userId }, 'userId')),
  )

  routes.post('/v1/tovik-agent/sessions', ({ me, sent }) => {
    const { id } = complete(sent, { id: name(100) })
    // A repeated request gets the session as it stands; what it sends again isn't merged into it.
    return answer(own(me, id) ?? start(me, sent))
  })

  routes.patch('/v1/tovik-agent/sessions/:id', ({ me, params, body }) => {
    const session = own(me, params.id)
    // A new title or pin has nothing to start a session from, unlike messages, which create a
    // missing one.
    if (!session) throw gone()
    return answer(store.aiSessions.change(session, changes(body, { title: text(500), isPinned: flag() })))
  })

  routes.delete('/v1/tovik-agent/sessions/:id', ({ me, params }) => {
    store.aiSessions.remove({ id: params.id, userId: me.id })
    // Put even when there was nothing to remove: a deletion may overtake the request that creates
    // the session, which then gets 410.
    store.spentClientIds.put({ id: `${me.id}:${params.id}` })
    return ok
  })

  /** Creates the session when its own request never arrived. */
  routes.put('/v1/tovik-agent/sessions/:id/messages', ({ me, params, sent }) => {
    const session = own(me, params.id)
    // The id of the path wins over one in the body, because it is spread last.
    if (!session) return answer(start(me, { ...sent, id: params.id }))
    const updatedAt = new Date().toISOString()
    const talk = joinTalks(session, complete(sent, { messages, clearedIds: texts(10_000) }))
    return answer(store.aiSessions.change(session, { ...talk, updatedAt }))
  })

  routes.delete('/v1/tovik-agent/sessions/:id/messages', ({ me, params }) => {
    const session = own(me, params.id)
    const clearedIds = session?.messages.map(({ id }) => id)
    // Clearing names every stored message as cleared and goes through the same merge as sent
    // messages. The session itself stays, and its id isn't spent.
    if (session) store.aiSessions.change(session, joinTalks(session, { messages: [], clearedIds }))
    return ok
  })
}
