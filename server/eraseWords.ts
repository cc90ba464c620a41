import { toggleReaction, voteInPoll } from '@/core/messageChanges'
import { buildDmChannelId } from '@/core/people'
import type { Service } from './Service'
import type { Account, StoredMessage, StoredThreadMessage } from './store/rows'

/** All that somebody has written, with the answers of bots to it, and every trace of it in what others wrote. */
export function eraseWords({ store, rights, messages, live, friends, files }: Service, { id: userId }: Account): void {
  /** The channels whose people are told that these words are gone, each with the id of one such message. */
  const places = new Map<string, string>()
  for (const friendId of friends.friendsOf(userId)) {
    const channelId = buildDmChannelId(userId, friendId)
    places.set(channelId, channelId) // friends are told in any case: their pages take the account away
  }
  for (const message of store.messages.naming(userId)) {
    if (message.postedBy === userId) {
      places.set(message.channelId, message.id)
      files.forget(message)
      continue
    }
    if (message.replyTo?.senderId === userId) places.set(message.channelId, places.get(message.channelId) ?? message.replyTo.id)
    const content = message.greets === userId ? message.content.replace(/, \*\*.*\*\*!$/s, '!') : message.content
    store.messages.change(message, {
      ...withoutPerson(message, userId),
      content,
      poll: message.poll && voteInPoll(message.poll, [], userId),
    })
  }
  const threadIds = new Set(store.threads.pick(['id'], { creatorId: userId }).map(({ id }) => id))
  for (const reply of store.threadMessages.naming(userId)) {
    if (reply.postedBy === userId) {
      threadIds.add(reply.threadId)
      files.forget(reply)
    } else store.threadMessages.change(reply, withoutPerson(reply, userId))
  }
  for (const part of [store.messages, store.threadMessages]) part.remove({ postedBy: userId })
  for (const id of threadIds) {
    const thread = store.threads.get(id)
    if (!thread) continue
    const { creatorId, messageCount } = messages.afterDeletion(thread, userId, true)
    if (creatorId === userId && messageCount === 0) store.threads.remove({ id }) // else it stays for those who have answered
  }

  const viewersIn = new Map<string, ReturnType<typeof rights.viewersIn>>() // each colony's people are read once
  for (const [channelId, id] of places) {
    const channel = rights.channelAt(channelId)
    if (!channel) continue
    const viewersOf = viewersIn.get(channel.colonyId) ?? rights.viewersIn(channel.colonyId)
    viewersIn.set(channel.colonyId, viewersOf)
    live.send(viewersOf(channel), 'COMMUNITY_MESSAGE_DELETED', { id, channelId, senderId: userId })
  }
}

function withoutPerson({ reactions, replyTo }: StoredMessage | StoredThreadMessage, userId: string) {
  return {
    reactions: Object.keys(reactions).reduce((left, emoji) => toggleReaction(left, emoji, userId, false), reactions),
    replyTo: replyTo?.senderId === userId ? null : replyTo,
  }
}
