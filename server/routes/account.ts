/*
 * Lets a person change their password and email address, disable or erase their account, and see
 * or end their sessions. A new password, a new address and the erasure first pass the same check
 * of the current password, before anything is written. Whatever concerns running sessions goes
 * through the shared session service, while the stored rows are read here for the list.
 */
import { deviceOf } from '@/core/deviceOf'
import type { AccountSession } from '@/core/records'
import { eraseAccount } from '../eraseAccount'
import { complete, name, text } from '../fields'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import { hashPassword, isPassword } from '../secrets'
import type { Account } from '../store/rows'

/** Password, address, sessions, and the end of an account. */
export function accountRoutes(service: Service): void {
  const { routes, store, sessions } = service

  function requirePassword(me: Account, given: string): void {
    // Without a stored hash there is nothing to compare with: an account that has no password yet
    // sets its first one by the same route.
    const hash = store.secrets.get(me.id)?.passwordHash
    if (hash && !isPassword(given, hash)) throw forbidden('Kata sandi ini salah.')
  }

  routes.post('/v1/users/me/password', ({ me, body }) => {
    const { oldPassword, newPassword } = complete(body, { oldPassword: text(1000), newPassword: name(1000) })
    requirePassword(me, oldPassword)
    if (newPassword.length < 6) throw new Refusal(422, 'Kata sandi terdiri dari sedikitnya 6 karakter.')
    // The spread keeps whatever else the row holds; the id is named after it because a first row
    // has nothing to spread.
    store.secrets.put({ ...store.secrets.get(me.id), id: me.id, passwordHash: hashPassword(newPassword) })
    return ok
  })

  routes.patch('/v1/users/me/email', ({ me, body }) => {
    const given = complete(body, { email: name(200), password: text(1000) })
    const email = given.email.toLowerCase()
    requirePassword(me, given.password)
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw new Refusal(422, 'Alamat email ini tidak sah.')
    // Has to come before the lookup, which would find the person's own account and answer 409. It
    // also leaves emailVerified as it was.
    if (email === me.email) return { email }
    if (store.accounts.first({ email })) throw new Refusal(409, 'Alamat email ini sudah dipakai.')
    store.accounts.change(me, { email, emailVerified: false })
    return { email }
  })

  routes.post('/v1/users/me/disable', ({ me }) => {
    store.accounts.change(me, { state: 'disabled' })
    sessions.endAll(me.id)
    return ok
  })

  routes.delete('/v1/users/me', ({ me, body }) => {
    requirePassword(me, complete(body, { password: text(1000) }).password)
    eraseAccount(service, me)
    return ok
  })

  // ---------- Sessions ----------

  routes.get('/v1/users/me/sessions', ({ me, sessionId }) =>
    store.sessions.find({ userId: me.id }).map((session): AccountSession => {
      // The raw user agent stays here; only what deviceOf reads from it goes out.
      const { id, ipAddress, createdAt, lastActive, userAgent } = session
      const isCurrent = id === sessionId
      return { id, ...deviceOf(userAgent), ipAddress, location: '', lastActive, isCurrent, createdAt }
    }),
  )

  routes.delete('/v1/users/me/sessions/:id', ({ me, params, sessionId }) => {
    const id = params.id === 'current' ? sessionId : params.id
    // An unknown id, or one of somebody else, ends nothing and is still answered with ok, so a
    // repeated request does no harm.
    if (store.sessions.get(id)?.userId === me.id) sessions.end(id)
    return ok
  })

  routes.post('/v1/users/me/sessions/revoke-others', ({ me, sessionId }) => {
    sessions.endAll(me.id, sessionId)
    return ok
  })
}
