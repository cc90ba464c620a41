/*
 * Answers who there is: everybody, those close to the caller, or a single person. The lists pass
 * each account through `asSeenBy`, which hides the presence of people the caller has no tie to,
 * using the ids that `matesOf` gathers once per request. Single lookups go through `found`, which
 * turns a missing or closed account into a 404.
 */
import type { Member } from '@/core/records'
import { Refusal } from '../refusal'
import type { Service } from '../Service'
import type { Account } from '../store/rows'

export function peopleRoutes({ routes, store, people, friends }: Service): void {
  const everybody = ({ me }: { me: Account }) => people.all().map(asSeenBy(me, matesOf(me)))

  routes.get('/v1/community/members', everybody)
  routes.get('/v1/users', everybody)

  /** Friends, and people of common colonies and conversations. */
  routes.get('/v1/colony/members', ({ me }) => {
    const mates = matesOf(me)
    // A conversation keeps its two people in separate columns, so both are searched. The caller's
    // own id comes along and is absorbed by the set below.
    const direct = [...store.conversations.find({ first: me.id }), ...store.conversations.find({ second: me.id })]
    const partners = [...mates.groups, ...direct.flatMap(({ first, second }) => [first, second])]
    const close = new Set([me.id, ...friends.friendsOf(me.id), ...partners])
    // A friend who also shares a colony counts as close only, so nobody appears in both halves of
    // the answer.
    const others = new Set(mates.colonies.filter((id) => !close.has(id)))
    return [...people.known([...close]), ...people.open([...others])].map(asSeenBy(me, mates))
  })

  // A disabled account can still be looked up here, while the profile route below passes no state
  // and so answers 404 for it.
  routes.get('/v1/users/:id', ({ me, params }) => (params.id === me.id ? people.self(me) : people.user(found(params.id, 'disabled'))))
  routes.get('/v1/users/:id/profile', ({ me, params }) => people.profile(found(params.id), me.id))

  type Mates = { colonies: string[]; groups: string[] }
  const matesOf = (me: Account): Mates => ({
    colonies: store.members
      .find({ userId: me.id })
      .flatMap(({ colonyId }) => store.members.pick(['userId'], { colonyId }))
      .map(({ userId }) => userId),
    groups: store.groupsOf(me.id).flatMap(({ dmUserIds = [] }) => dmUserIds),
  })

  /** Only friends and people of common colonies and groups show whether they are here, and to nobody whom they have blocked. */
  function asSeenBy(me: Account, { colonies, groups }: Mates): (account: Account) => Member {
    const near = new Set([me.id, ...friends.friendsOf(me.id), ...colonies, ...groups])
    // Runs after all ties are collected, so that a block outweighs friendship and common colonies.
    for (const id of friends.blockersOf(me.id)) near.delete(id)
    return (account) => ({ ...people.member(account, me.id), ...(!near.has(account.id) && { status: 'offline' }) })
  }

  function found(id: string, state?: Account['state']): Account {
    const account = store.accounts.get(id)
    // An account without a state passes. One with a state passes only if the caller named exactly
    // that state.
    if (!account || (account.state && account.state !== state)) throw new Refusal(404, 'Orang ini tidak ditemukan.')
    return account
  }
}
