import { setReach } from '../history/reach'
import { apiPath, isFinal, isSuccess, request } from '../http'
import { makeId } from '../ids'
import { setMessages } from '../messageCache'
import type { Channel, GroupChange, Unsent } from '../records'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'
import { dropWords } from './dropWords'
import { inTurn } from './inTurn'
import { messageShelf } from './messageShelf'
import { type Shelf, sendWaiting, shelve, withoutForeign } from './outbox'
import { isWaiting } from './putRecord'
import { listName, unsentGroup } from './unsentGroup'

type Group = Channel & Unsent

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

/** Somebody was added to a group, or has left it. */
const memberShelf: Shelf<GroupChange & Unsent> = {
  name: 'group_members',
  read: () => readItem(memberList),
  write: (change) => void writeItem(memberList, change(readItem(memberList)).filter(isWaiting)),
  post: async ({ id, group, dmUserIds, description }) => {
    const answer = await request('PUT', apiPath`/v1/colony/channels/${group.id}`, { dmUserIds, description }, { mayRepeat: true })
    const wasNeverThere = group.delivery === 'waiting' && isFinal(answer.status)
    if (answer.status === 404 || wasNeverThere) return { status: 410, body: {} } // there is no such group
    return isSuccess(answer.status) ? { status: 200, body: { id } } : answer
  },
  tell: ({ now }) => {
    if (now?.delivery === 'refused') announce('quorvane_group_change_refused', now)
  },
}

export const sendGroupMembers = (): Promise<void> => sendWaiting(memberShelf)

/** The service's list of groups with the changes that it hasn't heard of: without those that this person has left. */
export function withUnsentMembers(groups: Channel[], userId: string): Channel[] {
  const changes = new Map(withoutForeign(memberShelf.read()).map((change) => [change.group?.id, change]))
  return groups.flatMap((group) => {
    const { dmUserIds, description } = changes.get(group.id) ?? {}
    if (!dmUserIds) return group
    return dmUserIds.includes(userId) ? { ...group, dmUserIds, description } : []
  })
}

export function sendGroup(group: Channel): void {
  setMessages(group.id, []) // nobody has written in it, which the service can't confirm yet
  setReach(group.id, 'whole')
  shelve(groupShelf, group)
  void sendWaiting(groupShelf)
}

/** Those that the signed-in person has made. */
export const unsentGroups = (): Group[] => withoutForeign(readGroups())

/** Changes a group here or at the service, after a request that may be under way. Without an answer the change goes out later. */
export async function changeGroup(group: Channel, members: Pick<GroupChange, 'dmUserIds' | 'description'>): Promise<void> {
  const isChangedHere = await inTurn(groupShelf.name, async () => {
    const isUnsent = unsentGroup(group.id) !== undefined
    if (isUnsent) groupShelf.write((groups) => groups.map((one) => (one.id === group.id ? { ...one, ...members } : one)))
    return isUnsent
  })
  if (isChangedHere) return
  shelve(memberShelf, { id: makeId('members'), group, ...members })
  await sendWaiting(memberShelf)
}

/**
 * Drops an unsent group and what was written in it, after a request that may be under way. Answers the group: while it was
 * waiting, the service may have made it all the same, and only the answer was lost.
 */
export function takeBackGroup(groupId: string): Promise<Group | undefined> {
  return inTurn(groupShelf.name, async () => {
    const group = unsentGroup(groupId)
    if (!group) return undefined
    groupShelf.write((groups) => groups.filter(({ id }) => id !== groupId))
    dropWords(groupId)
    return group
  })
}
