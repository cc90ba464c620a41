import { apiPath, isSuccess, request } from '../http'
import { messagesOf, setMessages } from '../messageCache'
import type { Channel, Unsent } from '../records'
import { type Refused, refused } from '../services/answers'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'
import { inTurn } from './inTurn'
import { messageShelf } from './messageShelf'
import { tellOtherTabs } from './otherTabs'
import { type Shelf, sendWaiting, shelve, withoutForeign } from './outbox'
import { isWaiting } from './putRecord'
import { dropFiles } from './unsentFiles'
import { listName, unsentGroup } from './unsentGroup'

type Group = Channel & Unsent
type GroupMembers = Pick<Channel, 'dmUserIds' | 'description'>

const readGroups = (): Group[] => readItem(listName)

/** Group conversations that the service doesn't know yet. What is written in one goes out after it. */
export const groupShelf: Shelf<Group> = {
  name: 'groups',
  read: readGroups,
  write: (change) =>
    void writeItem(
      listName,
      change(readGroups()).filter(({ delivery }) => delivery),
    ),
  post: async ({ delivery, authorId, refusal, ...group }) => {
    const made = await request('POST', '/v1/colony/channels', group, { mayRepeat: true })
    // Taken: an earlier request has arrived, but not its answer, and people may have been added since.
    const answer = made.status === 409 ? await request('PUT', apiPath`/v1/colony/channels/${group.id}`, group, { mayRepeat: true }) : made
    return isSuccess(answer.status) ? { status: 200, body: group } : answer
  },
  tell: (change) => {
    announce('quorvane_group_delivery', change)
    if (change.now && change.now.delivery !== 'waiting') void sendWaiting(messageShelf(change.now.id))
  },
}

const memberList = 'quorvane_unsent_group_members'

/** Who is in a group from now on: somebody was added, or has left. */
const memberShelf: Shelf<GroupMembers & Unsent & { id: string }> = {
  name: 'group_members',
  read: () => readItem(memberList),
  write: (change) =>
    void writeItem(
      memberList,
      change(readItem(memberList)).filter(({ delivery }) => delivery),
    ),
  post: async ({ id, dmUserIds, description }) => {
    const answer = await request('PUT', apiPath`/v1/colony/channels/${id}`, { dmUserIds, description }, { mayRepeat: true })
    return isSuccess(answer.status) ? { status: 200, body: { id } } : answer
  },
  tell: () => {},
}

export const sendGroupMembers = (): Promise<void> => sendWaiting(memberShelf)

/** The service's list of groups with the changes that it hasn't heard of: without those that this person has left. */
export function withUnsentMembers(groups: Channel[], userId: string): Channel[] {
  const changes = new Map(withoutForeign(memberShelf.read().filter(isWaiting)).map((change) => [change.id, change]))
  return groups.flatMap((group) => {
    const { dmUserIds, description } = changes.get(group.id) ?? {}
    if (!dmUserIds) return group
    return dmUserIds.includes(userId) ? { ...group, dmUserIds, description } : []
  })
}

export function sendGroup(group: Channel): void {
  setMessages(group.id, []) // nobody has written in it
  shelve(groupShelf, group)
  void sendWaiting(groupShelf)
}

/** Those that the signed-in person has made. */
export const unsentGroups = (): Group[] => withoutForeign(readGroups())

/** Changes a group here or at the service, after a request that may be under way. Without an answer the change goes out later. */
export async function changeGroup(groupId: string, changes: GroupMembers): Promise<Refused | undefined> {
  const isChangedHere = await inTurn(groupShelf.name, async () => {
    const isUnsent = unsentGroup(groupId) !== undefined
    if (isUnsent) groupShelf.write((groups) => groups.map((one) => (one.id === groupId ? { ...one, ...changes } : one)))
    return isUnsent
  })
  if (isChangedHere) return undefined
  shelve(memberShelf, { id: groupId, ...changes })
  await sendWaiting(memberShelf)
  const refusal = memberShelf.read().find(({ id, delivery }) => id === groupId && delivery === 'refused')
  if (!refusal) return undefined
  memberShelf.write((list) => list.filter(({ id }) => id !== groupId))
  return refused(refusal.refusal)
}

/** Drops a group and what was written in it, after a request that may be under way. Answers whether it was still unsent. */
export function takeBackGroup(groupId: string): Promise<boolean> {
  return inTurn(groupShelf.name, async () => {
    if (!unsentGroup(groupId)) return false
    groupShelf.write((groups) => groups.filter(({ id }) => id !== groupId))
    for (const { id, attachments } of messagesOf(groupId)) {
      dropFiles(attachments)
      tellOtherTabs({ channelId: groupId, id })
    }
    setMessages(groupId, [])
    return true
  })
}
