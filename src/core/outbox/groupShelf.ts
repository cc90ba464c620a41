import { setReach } from '../history/reach'
import { type Answer, apiPath, isSuccess, request, storedToken } from '../http'
import { makeId } from '../ids'
import { homeColonyId } from '../localCache'
import { setMessages } from '../messageCache'
import type { Channel, GroupChange, Unsent } from '../records'
import { loadList } from '../services/answers'
import { announce } from '../windowEvents'
import { dropWords } from './dropWords'
import { inTurn } from './inTurn'
import { messageShelf } from './messageShelf'
import { type Shelf, sendWaiting, shelve, withoutForeign } from './outbox'
import { isWaiting } from './putRecord'
import { unsentGroup, unsentGroupRecords } from './unsentGroup'
import { unsentRecords } from './unsentRecords'

/** `foundedWith`: without whoever was added since. */
type Group = Channel & Unsent & { foundedWith?: string[] }

export const withGroupMembers = (dmUserIds: string[]) => ({ dmUserIds, description: `Grup DM dengan ${dmUserIds.length} anggota` })

/** Lays what has made one list of people into another over a third: others may have changed it since. */
export function layMembers(now: string[] = [], before: string[] = [], after: string[] = []) {
  const stayed = now.filter((id) => after.includes(id) || !before.includes(id))
  return withGroupMembers([...new Set([...stayed, ...after.filter((id) => !before.includes(id))])])
}

/** Changes the group as the service has it by now; 410 when this person is in no such group. */
async function putMembers(id: string, before?: string[], after?: string[]): Promise<Answer & { members?: Partial<Channel> }> {
  const session = storedToken()
  const groups = await loadList<Channel>('/v1/colony/channels', { colonyId: homeColonyId })
  if (!groups || storedToken() !== session) return { status: 0, body: {} }
  const group = groups.find((one) => one.id === id)
  if (!group) return { status: 410, body: {} }
  const members = layMembers(group.dmUserIds, before, after)
  const change = { ...members, formerUserIds: group.dmUserIds }
  return { ...(await request('PUT', apiPath`/v1/colony/channels/${id}`, change, { mayRepeat: true })), members }
}

/** Group conversations that the service doesn't know yet. What is written in one goes out after it. */
export const groupShelf: Shelf<Group> = {
  name: 'groups',
  ...unsentGroupRecords,
  post: async ({ delivery, authorId, refusal, foundedWith, ...group }) => {
    const made = await request('POST', '/v1/colony/channels', group, { mayRepeat: true })
    if (made.status !== 409) return isSuccess(made.status) ? { status: 200, body: group } : made
    // Taken: an earlier request has arrived, but not its answer. Since then people may have been added here, and have left there.
    const { status, body, members } = await putMembers(group.id, foundedWith, group.dmUserIds)
    if (isSuccess(status)) return { status, body: { ...group, ...members } }
    return { status: status === 410 ? 403 : status, body } // what was written there stays
  },
  tell: (change) => {
    announce('quorvane_group_delivery', change)
    if (change.now && change.now.delivery !== 'waiting') void sendWaiting(messageShelf(change.now.id))
  },
}

const members = unsentRecords('quorvane_unsent_group_members')

/** Somebody was added to a group, or has left it. */
const memberShelf: Shelf<GroupChange & Unsent> = {
  name: 'group_members',
  read: members.read,
  write: (change) => members.write((list) => change(list).filter(isWaiting)),
  post: async ({ id, group, dmUserIds }) => {
    const answer = await putMembers(group.id, group.dmUserIds, dmUserIds)
    return isSuccess(answer.status) ? { status: 200, body: { id } } : answer
  },
  tell: ({ now }) => {
    if (now?.delivery === 'refused') announce('quorvane_group_change_refused', now)
  },
}

export const sendGroupMembers = (): Promise<void> => sendWaiting(memberShelf)

/** The service's list of groups with the changes that it hasn't heard of: without those that this person has left. */
export function withUnsentMembers(groups: Channel[], userId: string): Channel[] {
  const changes = withoutForeign(memberShelf.read())
  return groups.flatMap((listed) => {
    const own = changes.filter(({ group }) => group?.id === listed.id)
    if (own.length === 0) return listed
    const lay = (now: Channel, { group, dmUserIds }: GroupChange) => ({ ...now, ...layMembers(now.dmUserIds, group.dmUserIds, dmUserIds) })
    const changed = own.reduce(lay, listed)
    return changed.dmUserIds?.includes(userId) ? changed : []
  })
}

export function sendGroup(group: Channel): void {
  setMessages(group.id, []) // nobody has written in it, which the service can't confirm yet
  setReach(group.id, 'whole')
  shelve(groupShelf, { ...group, foundedWith: group.dmUserIds })
  void sendWaiting(groupShelf)
}

/** Those that the signed-in person has made. */
export const unsentGroups = (): Group[] => withoutForeign(groupShelf.read())

/** Changes a group here and at the service. Without an answer the change goes out later. */
export async function changeGroup(group: Channel, dmUserIds: string[]): Promise<void> {
  const isUnsent = () => unsentGroup(group.id) !== undefined
  if (isUnsent()) {
    groupShelf.write((groups) => groups.map((one) => (one.id === group.id ? { ...one, ...withGroupMembers(dmUserIds) } : one)))
    await inTurn(groupShelf.name, async () => {}) // a request under way founds it as it was
    if (isUnsent()) return
  }
  shelve(memberShelf, { id: makeId('members'), group, dmUserIds })
  await sendWaiting(memberShelf)
}

/** Drops an unsent group and what was written in it. */
export function dropGroup(groupId: string): void {
  if (!unsentGroup(groupId)) return
  groupShelf.write((groups) => groups.filter(({ id }) => id !== groupId))
  dropWords(groupId)
}

/**
 * Whoever leaves a group gets no more of its messages; the service names the next owner. It is noted before anything is
 * waited for: the page may close, and the service may just be founding the group.
 */
export async function leaveGroup(group: Channel, userId: string | undefined): Promise<void> {
  const others = group.dmUserIds?.filter((memberId) => memberId !== userId) ?? []
  const isRefused = unsentGroup(group.id)?.delivery === 'refused'
  if (!isRefused) shelve(memberShelf, { id: makeId('members'), group, dmUserIds: others })
  dropGroup(group.id)
  await inTurn(groupShelf.name, async () => dropGroup(group.id)) // where a request under way has been refused
  await sendWaiting(memberShelf)
}
