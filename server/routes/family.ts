/*
 * Hands out a lasting pairing code per account and lets somebody ask to be connected by that code
 * or by username. The request itself is stored only as a notification to the person asked, which
 * is also how a repeated one is recognised.
 */
import { complete, name } from '../fields'
import { randomText } from '../ids'
import { notify } from '../notify'
import { Refusal, unreachable } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'

export function familyRoutes({ routes, store, friends, live }: Service): void {
  routes.get('/v1/users/me/family/code', ({ me }) => {
    const secrets = store.secrets.get(me.id) ?? { id: me.id }
    // Made on the first request, in a form like `KQZ-402918`, and the same one afterwards.
    const pairingCode = secrets.pairingCode ?? `${randomText(3, 'ABCDEFGHJKLMNPQRSTUVWXYZ')}-${randomText(6, '0123456789')}`
    store.secrets.put({ ...secrets, pairingCode })
    return { pairingCode }
  })

  routes.post('/v1/users/me/family/requests', ({ me, body }) => {
    const called = complete(body, { username: name(100) }).username.replace(/^@/, '')
    // Codes are compared in capitals and usernames in small letters; a matching code wins over a
    // username.
    const userId =
      store.secrets.first({ pairingCode: called.toUpperCase() })?.id ?? store.accounts.first({ username: called.toLowerCase() })?.id
    const teen = store.accounts.get(userId ?? '')
    if (!teen || teen.state || teen.id === me.id) throw new Refusal(422, 'Tidak ada orang dengan nama atau kode itu.')
    if (friends.hasBlocked(teen.id, me.id)) throw unreachable()
    if (store.notifications.first({ userId: teen.id, actorId: me.id, type: 'other', isRead: false })) return ok // asked already
    notify(store, live, teen.id, {
      actorId: me.id,
      colonyId: null,
      title: 'ingin terhubung dengan Anda di Pusat Keluarga',
      summary: '',
    })
    return ok
  })
}
