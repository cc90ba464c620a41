/*
 * Listens for people joining a colony and publishes at most one greeting for each, choosing the
 * channel from what the newcomer may see and handing the finished message to `messages.publish`.
 */
import { newId } from './ids'
import { fullName } from './people'
import type { Service } from './Service'

/** A colony greets whoever joins in its own name, in the text channel of its system messages, else in its first one. */
export function welcomeNewcomers({ store, rights, colonies, messages }: Service): void {
  colonies.onJoined((colony, userId) => {
    // A colony whose settings are missing, or leave this one out, does greet.
    const { sendWelcomeMessage = true, systemChannelId } = colony.engagementSettings ?? {}
    const newcomer = store.accounts.get(userId)
    const seen = store.channels.find({ colonyId: colony.id }).filter((channel) => rights.may(userId, 'see', channel))
    const texts = seen.filter(({ type }) => type === 'text')
    // A system channel that the newcomer can't see, or that isn't a text channel, is passed over
    // for the first visible text channel; with none of those, nothing is sent.
    const channel = texts.find(({ id }) => id === systemChannelId) ?? texts[0]
    if (!sendWelcomeMessage || !newcomer || !channel) return
    const words = {
      id: newId('msg'),
      channelId: channel.id,
      senderId: `bot_${colony.id}`,
      postedBy: colony.id,
      bot: { name: colony.name, username: null, email: '', avatar: colony.iconUrl },
      greets: newcomer.id,
      content: `Selamat datang di ${colony.name}, **${fullName(newcomer)}**!`,
      createdAt: new Date().toISOString(),
    }
    messages.publish({ ...words, attachments: [], poll: null, replyTo: null, reactions: {} }, channel)
  })
}
