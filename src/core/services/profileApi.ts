import { apiClient, apiPath, isSuccess, request, storedToken } from '../http'
import { inTurn } from '../outbox/inTurn'
import type { Known, Profile } from '../records'
import { isRecord } from '../shapes'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'
import { holds, type Refused, unanswered, write } from './answers'

export const defaultProfile = {
  bio: '',
  pronouns: '',
  bannerColor: '#5c4d44',
  statusThought: '',
  theme: 'teal',
  nameplate: 'none',
  profileEffect: 'none',
  profileFrame: 'none',
  avatarDecoration: 'none',
  displayNameStyle: 'default',
  widgets: {
    favoriteGame: null,
    gamesILike: [],
    wishlist: [],
    activity: null,
    showActivity: true,
    showConnections: true,
    dismissedSuggested: false,
    nameplate: 'none',
    profileFrame: 'none',
    profileEffect: 'none',
    profileTheme: 'teal',
    avatarDecoration: 'none',
    displayNameStyle: 'default',
  },
}

export type UserProfile = Known<Profile, keyof typeof defaultProfile>

/** The user as one colony knows them. */
export type ColonyMemberProfile = {
  colonyId: string
  nickname: string
  avatarUrl: string | null
  bannerUrl: string | null
  bannerColor: string
  bio: string
}

const ownPath = '/v1/users/me/profile'
const colonyPath = (colonyId: string) => apiPath`/v1/colony/colonies/${colonyId}/members/me/profile`

const isProfile = (answer: unknown): answer is UserProfile =>
  isRecord(answer) && ('bio' in answer || 'statusThought' in answer || Boolean(answer.bannerColor))

async function loadProfile(path: string): Promise<UserProfile | null> {
  const { status, body } = await request('GET', path, undefined, { mayRepeat: true })
  return isSuccess(status) && isProfile(body) ? body : null
}

/** Nothing of an answer that came after its session had ended. */
function keep<T extends Partial<UserProfile> | null>(profile: T, session: string | null): T {
  if (profile && storedToken() === session && writeItem('quorvane_user_profile', profile)) announce('quorvane_profile_changed')
  return profile
}

const storedProfile = (): UserProfile => ({ ...defaultProfile, ...readItem('quorvane_user_profile') })

/** What is to change, or how to make it of the profile as it is now. */
type ProfileChange = Partial<UserProfile> | ((latest: UserProfile) => Partial<UserProfile>)

/** Only the changes are sent: another device may be saving the rest. */
async function saveProfile(change: ProfileChange): Promise<UserProfile | Refused> {
  const session = storedToken()
  const current = await loadProfile(ownPath)
  if (typeof change === 'function' && !current) return unanswered
  const latest = current ?? storedProfile()
  const changes = typeof change === 'function' ? change(latest) : change
  const { refusal, answer } = await write('PUT', ownPath, changes)
  if (refusal) {
    keep(current, session)
    return refusal
  }
  return keep(isProfile(answer) ? answer : { ...latest, ...changes }, session)
}

/** Presence, widgets and pictures save by themselves: in turn they keep each other's changes, and no late read undoes one. */
const turns = 'profile'

export const profileApi = {
  /** One's own, without an answer as this device knows it. */
  getProfile: async (): Promise<UserProfile> => (await profileApi.loadProfile()) ?? storedProfile(),

  /** One's own; null when the service hasn't answered. */
  loadProfile: (): Promise<UserProfile | null> =>
    inTurn(turns, async () => {
      const session = storedToken()
      return keep(await loadProfile(ownPath), session)
    }),

  /** Somebody else's, as they show it; null when it didn't come. */
  loadProfileOf: (userId: string): Promise<UserProfile | null> => loadProfile(apiPath`/v1/users/${userId}/profile`),

  updateProfile: (change: ProfileChange): Promise<UserProfile | Refused> => inTurn(turns, () => saveProfile(change)),

  async getColonyProfile(colonyId: string): Promise<ColonyMemberProfile> {
    const answer = await apiClient.get(colonyPath(colonyId))
    if (holds<ColonyMemberProfile>(answer, 'colonyId')) return answer
    const stored = readItem('quorvane_colony_profile', colonyId)
    if (holds<ColonyMemberProfile>(stored, 'colonyId')) return stored
    return { colonyId, nickname: '', avatarUrl: null, bannerUrl: null, bannerColor: defaultProfile.bannerColor, bio: '' }
  },

  updateColonyProfile: (colonyId: string, changes: Partial<ColonyMemberProfile>): Promise<ColonyMemberProfile | Refused> =>
    inTurn(turns, async () => {
      const changed = { ...(await profileApi.getColonyProfile(colonyId)), ...changes, colonyId }
      const { refusal } = await write('PUT', colonyPath(colonyId), changed)
      if (refusal) return refusal
      writeItem('quorvane_colony_profile', changed, colonyId)
      return changed
    }),
}
