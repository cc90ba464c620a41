import { apiClient, apiPath } from '../http'
import type { Person, User } from '../records'
import type { UnknownRecord } from '../shapes'
import { listIn, loadList, recordIn } from './answers'
import { firstText, fullName, nameInMail, presenceIn, unnamedPerson, usernameInMail } from './personFields'
import { laterPresences } from './presences'

const isServiceAdmin = ({ platformRole, role }: UnknownRecord): boolean =>
  platformRole === 'OWNER' || platformRole === 'ADMIN' || role === 'platform_admin'

/** `role` is the standing on the whole service, not in a colony. */
const toPerson = (entry: UnknownRecord, name: string, avatar: string): Person => ({
  ...entry,
  id: firstText(entry.id),
  name: firstText(name, nameInMail(entry.email), unnamedPerson),
  email: firstText(entry.email),
  avatar: avatar || null,
  username: firstText(entry.username, usernameInMail(entry.email)) || null,
  role: isServiceAdmin(entry) ? 'admin' : entry.role === 'bot' ? 'bot' : 'member',
  status: presenceIn(entry.status),
})

const fromDirectory = (entry: UnknownRecord): Person =>
  toPerson(entry, firstText(entry.name, fullName(entry)), firstText(entry.avatar, entry.imageUrl))

const fromUsers = (entry: UnknownRecord): Person => toPerson(entry, fullName(entry), firstText(entry.imageUrl, entry.avatar))

export const membersApi = {
  /** The people whom the user can see anywhere: they give names and faces. Who is in a colony says `getColonyMembers`. */
  async getMembers(): Promise<Person[]> {
    const withNews = laterPresences()
    const members = listIn<UnknownRecord>(await apiClient.get('/v1/colony/members'), 'data', 'members')
    if (members?.length) return withNews(members.map(fromDirectory))
    const users = listIn<UnknownRecord>(await apiClient.get('/v1/users', { params: { limit: 100 } }), 'data')
    return users?.map(fromUsers) ?? []
  },

  /** Somebody's account; null when it didn't come. */
  async getUser(userId: string): Promise<Partial<User> | null> {
    const user = recordIn<User>(await apiClient.get(apiPath`/v1/users/${userId}`))
    return user.id || user.email ? user : null
  },

  /** The members of one colony with their standing in it. Null when no list came: those on screen stay. */
  async getColonyMembers(colonyId: string): Promise<Person[] | null> {
    const withNews = laterPresences()
    const members = await loadList<Person>(apiPath`/v1/colony/colonies/${colonyId}/members`)
    const withName = (member: Person) => ({
      ...member,
      name: firstText(member.name, fullName(member), nameInMail(member.email), unnamedPerson),
    })
    return members && withNews(members.map(withName))
  },
}
