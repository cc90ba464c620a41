/*
 * Reads and changes what belongs to the signed-in person: names, profile and settings. A change is
 * laid over what is stored, so fields that weren't sent keep their values. The person's open pages
 * hear of a new status or new settings through `live`, while changes to names and profile call
 * `calls.showAnew`.
 */
import { defaultUserSettings } from '@/core/services/defaultUserSettings'
import { isRecord, type UnknownRecord } from '@/core/shapes'
import { address, anyRecord, changes, listOf, name, oneOf, orNull, text } from '../fields'
import { emptyProfile } from '../people'
import { Refusal } from '../refusal'
import type { Service } from '../Service'
import type { Account } from '../store/rows'

/**
 * How long a username must be kept, in milliseconds: 14 days are 1,209,600,000.
 */
const usernameRests = 14 * 24 * 60 * 60 * 1000

const nameShape = { username: name(32), firstName: name(60), lastName: text(60) }

const profileShape = {
  bio: text(2000),
  pronouns: text(60),
  statusThought: text(200),
  customStatus: oneOf(['online', 'idle', 'dnd', 'offline'], 'online'),
  bannerColor: text(200),
  bannerUrl: orNull(address),
  avatarUrl: orNull(address),
  avatarDecoration: text(200),
  nameplate: text(200),
  profileFrame: text(200),
  profileEffect: text(200),
  theme: text(200),
  displayNameStyle: text(200),
  widgets: anyRecord,
  phoneNumber: text(40),
  recentAvatars: listOf(address, 50),
  recentBanners: listOf(address, 50),
}
/** Checked once they change: what is stored stays. Signs that nobody sees come along when a phone number is copied. */
const written = [
  { key: 'phoneNumber', pattern: /^(?=.*\p{Nd})[\p{Nd}\p{P}\p{Sm}\p{Cf}\s]+$/u, message: 'Nomor telepon ini tidak sah.' },
  {
    key: 'bannerColor',
    pattern: /^(#[\da-f]{3,8}|[a-z][\w\s.,%/()+-]*)$/i,
    message: 'Warna banner ini tidak sah. Tulis seperti #5c4d44.',
  },
] as const
/**
 * The groups that a request may change, taken from the defaults; other keys in the body are
 * ignored. `language` is a single value and not a group, so it is handled by itself.
 */
const settingGroups = Object.keys(defaultUserSettings).filter((name) => name !== 'language')

export function usersRoutes({ routes, store, live, presence, people, calls }: Service): void {
  routes.get('/v1/users/me', ({ me }) => people.self(me))

  routes.patch('/v1/users/me', ({ me, body }) => {
    const { username, ...names } = changes(body, nameShape)
    // Pages may send the present username along with other names. That is no renaming: it would
    // otherwise collide with the person's own account and start the waiting time anew.
    const renamed = username === undefined || username === me.username ? {} : newUsername(me, username)
    calls.showAnew(me.id)
    return people.self(store.accounts.change(me, { ...names, ...renamed }))
  })

  function newUsername(me: Account, username: string): Partial<Account> {
    if (!/^[a-z0-9_]{3,32}$/.test(username)) {
      throw new Refusal(422, 'Nama pengguna terdiri dari 3 sampai 32 huruf kecil, angka, atau garis bawah.')
    }
    if (store.accounts.first({ username })) throw new Refusal(409, 'Nama pengguna ini sudah dipakai.')
    // Without an earlier change this is NaN. Comparisons with NaN are false, so the first renaming
    // doesn't have to wait.
    const changedAt = Date.parse(me.usernameLastChangedAt ?? '')
    if (Date.now() - changedAt < usernameRests) throw new Refusal(403, 'Nama pengguna hanya bisa diganti sekali dalam 14 hari.')
    return { username, usernameLastChangedAt: new Date().toISOString() }
  }

  routes.get('/v1/users/me/profile', ({ me }) => people.profile(me, me.id))

  routes.put('/v1/users/me/profile', ({ me, body }) => {
    const stored = store.profiles.get(me.id) ?? emptyProfile(me)
    const given = changes(body, profileShape)
    for (const { key, pattern, message } of written) {
      const text = given[key] ?? ''
      // Emptying a field passes, and so does sending back what is stored, even if it doesn't fit
      // the pattern. Spaces around the text don't count in the test.
      if (text !== '' && text !== stored[key] && !pattern.test(text.trim())) throw new Refusal(422, message)
    }
    store.profiles.put({ ...stored, ...given })
    calls.showAnew(me.id)
    // Other changes to the profile don't touch the status, so presence is told only when one was
    // sent.
    if (given.customStatus) {
      live.send([me.id], 'COMMUNITY_OWN_CHOICE', { customStatus: given.customStatus })
      presence.tell(me.id)
    }
    return people.profile(me, me.id)
  })

  routes.get('/v1/users/me/settings', ({ me }) => settingsOf(me))

  routes.put('/v1/users/me/settings', ({ me, body }) => {
    const stored: UnknownRecord = settingsOf(me)
    const groups = settingGroups.filter((group) => isRecord(body[group]))
    // Merged one level deep: stored `{ a: 1, b: 2 }` and sent `{ b: 3 }` give `{ a: 1, b: 3 }`. A
    // record inside a group is replaced whole.
    const merged = groups.map((group) => [
      group,
      { ...(isRecord(stored[group]) && stored[group]), ...(isRecord(body[group]) && body[group]) },
    ])
    const { language } = changes(body, { language: oneOf(['id', 'en'], 'id') })
    // Holds each changed group in full, not just the keys sent, so a page that hears of it can
    // take the group over as it is.
    const chosen = { ...Object.fromEntries(merged), ...(language && { language }) }
    // The id comes last, so that nothing before it can put the row under another account.
    store.settings.put({ ...stored, ...chosen, id: me.id })
    live.send([me.id], 'COMMUNITY_OWN_CHOICE', { settings: chosen })
    return settingsOf(me)
  })

  function settingsOf(me: Account) {
    // The id is only the key of the row and is left out. Somebody who has stored nothing gets an
    // empty record, not the defaults.
    const { id, ...settings } = store.settings.get(me.id) ?? { id: me.id }
    return settings
  }
}
