import type { Finery, Member, Profile, User } from '@/core/records'
import { defaultProfile } from '@/core/services/profileApi'
import { isRecord, type UnknownRecord } from '@/core/shapes'
import type { Friends } from './friends'
import type { Presence } from './presence'
import type { Account, StoredProfile } from './store/rows'
import type { Store } from './store/Store'

export type People = ReturnType<typeof createPeople>

/** Signs that turn the direction of writing, and with it the sentence in which a name stands. */
const turning = /[\u202A-\u202E\u2066-\u2069]/g

export const fullName = (account: Account): string => `${account.firstName} ${account.lastName}`.replace(turning, '').trim()

/** People as the service shows them. */
export function createPeople(store: Store, presence: Presence, friends: Friends) {
  const profile = (userId: string) => store.profiles.get(userId)
  const avatar = (account: Account): string | null => (profile(account.id)?.avatarUrl ?? account.picture) || null

  const known = (ids: string[]): Account[] => ids.flatMap((id) => store.accounts.get(id) ?? [])

  function finery(userId: string): Finery {
    const { avatarDecoration, nameplate, displayNameStyle } = profile(userId) ?? defaultProfile
    return { avatarDecoration, nameplate, displayNameStyle }
  }

  /** Its title, while the person shows it at all. */
  function activity(userId: string): string {
    const widgets = profile(userId)?.widgets
    if (!isRecord(widgets?.activity) || widgets.showActivity === false) return ''
    return typeof widgets.activity.title === 'string' ? widgets.activity.title : ''
  }

  return {
    avatar,
    /** Name and picture as they are today; empty for somebody who isn't known. */
    face(userId: string): { name: string; avatar: string | null } {
      const account = store.accounts.get(userId)
      if (account) return { name: fullName(account), avatar: avatar(account) }
      const colony = store.colonies.get(userId) // one that speaks for itself
      return { name: colony?.name ?? '', avatar: colony?.iconUrl ?? null }
    },
    /** The colour that somebody has chosen for themselves. */
    color: (userId: string): string | undefined => profile(userId)?.bannerColor || undefined,
    status: presence.statusOf,
    finery,

    /** The whole record for the person it belongs to; others get what a profile card shows. `member` tells who is here, and at what. */
    profile(account: Account, viewerId: string): Profile {
      const { id, ...stored } = profile(account.id) ?? emptyProfile(account)
      if (account.id === viewerId) return stored
      const shown = Object.keys(emptyProfile(account))
        .filter((key) => key !== 'id' && key !== 'customStatus')
        .map((key) => [key, (stored as UnknownRecord)[key]])
      const card: Profile = Object.fromEntries(shown)
      return { ...card, widgets: {} }
    },
    isPresent: (account: Account) => presence.statusOf(account) !== 'offline',

    /** As others see them: a mail address is its owner's alone. */
    user(account: Account): User {
      const { id, firstName, lastName, username, platformRole, createdAt } = account
      const imageUrl = avatar(account)
      const user = { id, email: '', firstName, lastName, username, imageUrl, avatar: imageUrl, platformRole, created: createdAt, createdAt }
      return account.state === 'disabled' ? { ...user, isDisabled: true } : user
    },

    self(account: Account): User {
      const { email, emailVerified, usernameLastChangedAt } = account
      return { ...this.user(account), email, emailVerified, usernameLastChangedAt }
    },

    member(account: Account, viewerId: string): Member {
      const { id, firstName, lastName, username, platformRole } = account
      const { statusThought = '', bio = '' } = profile(id) ?? {}
      const imageUrl = avatar(account)
      const shown = { id, name: fullName(account), firstName, lastName, username, email: '', avatar: imageUrl, imageUrl, platformRole }
      const doing = activity(id)
      return {
        ...shown,
        ...(store.members.first({ userId: id, role: 'bot' }) && { role: 'bot' as const }),
        ...finery(id),
        status: presence.statusOf(account),
        customStatus: statusThought,
        ...(doing && friends.seesActivity(viewerId, id) && { activity: doing }),
        bio,
      }
    },

    /** Those of these people whose accounts are open. */
    open: (ids: string[]): Account[] => known(ids).filter((account) => !account.state),
    /** A closed account stays known to friends, and to whoever has written with it. */
    known,

    /** By id, else by username, else by a name that only one person has. */
    called({ targetUserId, targetUsername }: { targetUserId: string; targetUsername: string }): Account | undefined {
      const wanted = targetUsername.trim().replace(/^@/, '').toLowerCase()
      const known = store.accounts.get(targetUserId) ?? store.accounts.first({ username: wanted })
      if (known) return known.state ? undefined : known
      const [only, another] = this.all().filter((account) => fullName(account).toLowerCase() === wanted)
      return another ? undefined : only
    },

    /** Everybody whose account is open. */
    all: (): Account[] => store.accounts.find().filter((account) => !account.state),
  }
}

export const emptyProfile = ({ id, createdAt }: Account): StoredProfile => ({
  ...defaultProfile,
  id,
  customStatus: 'online',
  bannerUrl: null,
  avatarUrl: null,
  createdAt,
})
