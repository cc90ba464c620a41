/*
 * Manages friendships, blocks, friend requests and requests to start a direct conversation. The
 * friendship rules sit in `friends`, while the handlers here check who may act, change the rows
 * and then use `tell` to make both people's pages catch up. Friend requests are rows between two
 * accounts that end in `befriend` or are removed; message requests stay stored and only change
 * their state.
 */
import { buildDmChannelId } from '@/core/people'
import type { Friend, FriendRequest, MessageRequest } from '@/core/records'
import { complete, flag, name, text } from '../fields'
import { newId } from '../ids'
import { fullName } from '../people'
import { forbidden, Refusal, unreachable } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account } from '../store/rows'

export function friendRoutes({ routes, store, live, people, friends, calls }: Service): void {
  const card = (account: Account) => ({
    name: fullName(account),
    username: account.username,
    avatar: people.avatar(account),
  })

  /** Both see at once who is a friend, and who would like to be. */
  const tell = (...pair: string[]) => live.send(pair, 'COMMUNITY_FRIENDS_CHANGED', {})

  /** Nobody who has blocked the other one, or was blocked. */
  const isApart = (a: string, b: string) => friends.hasBlocked(a, b) || friends.hasBlocked(b, a)

  // Leaves out a friend as soon as either side has blocked the other, whether or not the
  // friendship is still recorded. The email is blanked on purpose of the shape: friends get the
  // field, never the address.
  routes.get('/v1/community/friends', ({ me }) =>
    people
      .known(friends.friendsOf(me.id).filter((id) => !isApart(me.id, id)))
      .map((account): Friend => ({ id: account.id, ...card(account), email: '', status: people.status(account) })),
  )

  routes.delete('/v1/community/friends/:userId', ({ me, params }) => {
    // `tell` runs only if there was a friendship to end, so repeating the request sends no further
    // event.
    if (friends.part(me.id, params.userId)) tell(me.id, params.userId)
    return ok
  })

  routes.get('/v1/community/users/block', ({ me }) => friends.blockedBy(me.id))

  routes.post('/v1/community/users/block', ({ me, body }) => {
    const { targetUserId, isBlocked } = complete(body, { targetUserId: name(), isBlocked: flag(true) })
    if (targetUserId === me.id) throw forbidden('Kamu tidak bisa memblokir dirimu sendiri.')
    if (!isBlocked) {
      // Comes before the account lookup, so a block can be lifted even when the other account no
      // longer exists.
      if (friends.unblock(me.id, targetUserId)) tell(me.id, targetUserId)
      return ok
    }
    if (!store.accounts.get(targetUserId)) throw new Refusal(422, 'Orang ini tidak ditemukan.')
    friends.block(me.id, targetUserId)
    tell(me.id, targetUserId)
    // A call between the two would otherwise go on after the block; their direct channel's id is
    // built from both account ids.
    calls.end(buildDmChannelId(me.id, targetUserId))
    return ok
  })

  // ---------- Friend requests ----------

  routes.get('/v1/community/friends/requests', ({ me }) => {
    // `other` is whoever is not the reader, so both directions can share the mapping below.
    const incoming = store.friendRequests
      .find({ to: me.id })
      .map((request) => ({ ...request, other: request.from, direction: 'incoming' as const }))
    const outgoing = store.friendRequests
      .find({ from: me.id })
      .map((request) => ({ ...request, other: request.to, direction: 'outgoing' as const }))
    // A request whose other account `people.open` does not return gives an empty list, and so
    // drops out of the answer.
    return [...incoming, ...outgoing].flatMap(({ id, other, direction, createdAt }): FriendRequest[] =>
      people.open([other]).map((account) => ({ id, ...card(account), direction, status: 'pending', createdAt })),
    )
  })

  routes.post('/v1/community/friends/request', ({ me, body }) => {
    const target = people.called(complete(body, { targetUserId: text(100), targetUsername: text(200) }))
    if (!target || target.id === me.id) throw new Refusal(422, 'Tidak ada orang dengan nama itu.')
    // Being blocked gives the same refusal as a person who takes no requests from the sender, so
    // the sender cannot tell the two apart. The sender's own block is named openly, since they
    // know of it.
    if (friends.hasBlocked(target.id, me.id)) throw unreachable()
    if (friends.hasBlocked(me.id, target.id)) throw new Refusal(409, 'Kamu memblokir orang ini.')
    if (friends.areFriends(me.id, target.id)) throw new Refusal(409, 'Kalian sudah berteman.')
    if (store.friendRequests.first({ from: me.id, to: target.id })) throw new Refusal(409, 'Permintaan pertemananmu sudah terkirim.')
    // Two people who ask each other become friends at once. If B has already asked A, A's request
    // stores no second row. This is tested before `takesRequestFrom`, so B's limits on incoming
    // requests do not stop an answer to B's own request.
    if (store.friendRequests.first({ from: target.id, to: me.id })) friends.befriend(me.id, target.id)
    else if (!friends.takesRequestFrom(target.id, me.id)) throw unreachable()
    else store.friendRequests.add({ id: newId('req'), from: me.id, to: target.id, createdAt: new Date().toISOString() })
    tell(me.id, target.id)
    return ok
  })

  routes.post('/v1/community/friends/request/:id/accept', ({ me, params }) => {
    const request = store.friendRequests.get(params.id)
    // Covers a missing request too, as undefined never equals the caller's id. The sender is
    // refused as well: only the receiver can accept.
    if (request?.to !== me.id) throw forbidden('Permintaan pertemanan ini sudah tidak ada.')
    friends.befriend(request.from, request.to)
    tell(request.from, request.to)
    return ok
  })

  /** The receiver rejects, the sender withdraws. */
  routes.post('/v1/community/friends/request/:id/ignore', ({ me, params }) => {
    const request = store.friendRequests.get(params.id)
    // A request that is already gone passes and is answered with ok; one between two other people
    // is refused.
    if (request && ![request.from, request.to].includes(me.id)) throw forbidden()
    store.friendRequests.remove({ id: params.id })
    if (request) tell(request.from, request.to)
    return ok
  })

  // ---------- Message requests ----------

  /** Whoever deletes their first words takes them from the request, too. */
  const stands = (senderId: string, readerId: string, content: string) =>
    store.messages.first({ channelId: buildDmChannelId(senderId, readerId), senderId, content }) !== undefined

  // Accepted and ignored requests stay in the store but are not listed. The opening words are
  // replaced by null once the sender has no message with exactly that text left in the
  // conversation.
  routes.get('/v1/community/message-requests', ({ me }) =>
    store.messageRequests
      .find({ to: me.id })
      .filter(({ from, state }) => (state === 'open' || state === 'spam') && !friends.hasBlocked(me.id, from))
      .flatMap(({ id, from, initialMessage, state, createdAt }): MessageRequest[] =>
        people.open([from]).map((account) => ({
          id,
          userId: from,
          ...card(account),
          date: createdAt,
          isContact: friends.areFriends(me.id, from),
          mutualServers: friends.sharedColonies(me.id, from).length,
          initialMessage: stands(from, me.id, initialMessage) ? initialMessage : null,
          isSpam: state === 'spam',
        })),
      ),
  )

  // Maps the verb in the address to the stored state, giving three routes. After `ignore` the
  // request vanishes from the list above; after `spam` it stays there with `isSpam` true.
  const outcomes = { accept: 'accepted', ignore: 'ignored', spam: 'spam' } as const
  for (const [verb, state] of Object.entries(outcomes)) {
    routes.post(`/v1/community/message-requests/:id/${verb}`, ({ me, params }) => {
      const request = store.messageRequests.get(params.id ?? '')
      if (request?.to !== me.id) throw forbidden('Permintaan pesan ini sudah tidak ada.')
      store.messageRequests.change(request, { state })
      return ok
    })
  }
}
