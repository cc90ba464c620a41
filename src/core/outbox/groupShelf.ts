import { isSuccess, request } from '../http'
import { changeMessages } from '../messageCache'
import type { Channel, Unsent } from '../records'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'
import { inTurn } from './inTurn'
import { messageShelf } from './messageShelf'
import { type Shelf, sendWaiting, shelve, withoutForeign } from './outbox'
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
    const answer = await request('POST', '/v1/colony/channels', group, { mayRepeat: true })
    const isKnown = isSuccess(answer.status) || answer.status === 409 // taken: an earlier request has arrived, but not its answer
    return isKnown ? { status: 200, body: group } : answer
  },
  tell: (change) => {
    announce('quorvane_group_delivery', change)
    if (change.now && change.now.delivery !== 'waiting') void sendWaiting(messageShelf(change.now.id))
  },
}

export function sendGroup(group: Channel): void {
  shelve(groupShelf, group)
  void sendWaiting(groupShelf)
}

/** Those that the signed-in person has made. */
export const unsentGroups = (): Group[] => withoutForeign(readGroups())

export function changeUnsentGroup(groupId: string, changes: Partial<Channel>): void {
  if (unsentGroup(groupId)) groupShelf.write((groups) => groups.map((one) => (one.id === groupId ? { ...one, ...changes } : one)))
}

/** Drops a group and what was written in it, after a request that may be under way. Answers whether it was still unsent. */
export function takeBackGroup(groupId: string): Promise<boolean> {
  return inTurn(groupShelf.name, async () => {
    if (!unsentGroup(groupId)) return false
    groupShelf.write((groups) => groups.filter(({ id }) => id !== groupId))
    changeMessages(groupId, () => [])
    return true
  })
}
