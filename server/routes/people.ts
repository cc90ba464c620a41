import type { Service } from '../createService'
import { Refusal } from '../refusal'
import type { Account } from '../store/rows'

export function peopleRoutes({ routes, store, people }: Service): void {
  const everybody = () => people.all().map((account) => people.member(account))

  routes.get('/v1/community/members', everybody)
  routes.get('/v1/users', everybody)

  /** Friends, and people of common colonies and conversations. */
  routes.get('/v1/colony/members', ({ me }) => {
    const known = new Set([me.id])
    for (const { colonyId } of store.members.find({ userId: me.id })) {
      for (const { userId } of store.members.find({ colonyId })) known.add(userId)
    }
    return people
      .all()
      .filter((account) => known.has(account.id))
      .map((account) => people.member(account))
  })

  routes.get('/v1/users/:id', ({ params }) => people.user(account(params.id)))
  routes.get('/v1/users/:id/profile', ({ me, params }) => people.profile(account(params.id), me.id))

  function account(id: string): Account {
    const found = store.accounts.get(id)
    if (!found || found.state) throw new Refusal(404, 'Orang ini tidak ditemukan.')
    return found
  }
}
