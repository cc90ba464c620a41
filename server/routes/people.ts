import { Refusal } from '../refusal'
import type { Service } from '../Service'
import type { Account } from '../store/rows'

export function peopleRoutes({ routes, store, people, friends }: Service): void {
  const everybody = ({ me }: { me: Account }) => people.all().map((account) => people.member(account, me.id))

  routes.get('/v1/community/members', everybody)
  routes.get('/v1/users', everybody)

  /** Friends, and people of common colonies and conversations. */
  routes.get('/v1/colony/members', ({ me }) => {
    const colonies = store.members.find({ userId: me.id })
    const colonyMembers = colonies.flatMap(({ colonyId }) => store.members.pick(['userId'], { colonyId })).map(({ userId }) => userId)
    const groups = store.groupsOf(me.id).flatMap(({ dmUserIds = [] }) => dmUserIds)
    const direct = [...store.conversations.find({ first: me.id }), ...store.conversations.find({ second: me.id })]
    const partners = [...groups, ...direct.flatMap(({ first, second }) => [first, second])]
    const close = new Set([me.id, ...friends.friendsOf(me.id), ...partners])
    const others = new Set(colonyMembers.filter((id) => !close.has(id)))
    return [...people.known([...close]), ...people.open([...others])].map((account) => people.member(account, me.id))
  })

  routes.get('/v1/users/:id', ({ me, params }) => (params.id === me.id ? people.self(me) : people.user(found(params.id, 'disabled'))))
  routes.get('/v1/users/:id/profile', ({ me, params }) => people.profile(found(params.id), me.id))

  function found(id: string, state?: Account['state']): Account {
    const account = store.accounts.get(id)
    if (!account || (account.state && account.state !== state)) throw new Refusal(404, 'Orang ini tidak ditemukan.')
    return account
  }
}
