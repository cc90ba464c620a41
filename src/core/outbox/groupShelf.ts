import { apiPath, isRefusal, isSuccess, request } from '../http'
import { messagesOf, setMessages } from '../messageCache'
import type { Channel, Unsent } from '../records'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'
import { inTurn } from './inTurn'
import { messageShelf } from './messageShelf'
import { tellOtherTabs } from './otherTabs'
import { type Shelf, sendWaiting, shelve, withoutForeign } from './outbox'
import { dropFiles } from './unsentFiles'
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

export function sendGroup(group: Channel): void {
  setMessages(group.id, []) // nobody has written in it
  shelve(groupShelf, group)
  void sendWaiting(groupShelf)
}

/** Those that the signed-in person has made. */
export const unsentGroups = (): Group[] => withoutForeign(readGroups())

/** Changes a group here or at the service, after a request that may be under way. Answers whether the service refuses it. */
export function changeGroup(groupId: string, changes: Partial<Channel>): Promise<boolean> {
  return inTurn(groupShelf.name, async () => {
    if (!unsentGroup(groupId)) {
      const { status } = await request('PUT', apiPath`/v1/colony/channels/${groupId}`, changes, { mayRepeat: true })
      return isRefusal(status)
    }
    groupShelf.write((groups) => groups.map((one) => (one.id === groupId ? { ...one, ...changes } : one)))
    return false
  })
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
