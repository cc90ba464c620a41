/*
 * Takes messages into channels and threads, turns stored ones into answers and deletes them. A new
 * message is built and checked by written, judged by the sending rules, then stored and answered.
 * Stored rows name people by id, and answers looks up names, pictures and roles whenever it runs.
 * The id that a page gives its own message ties sending to deleting: a repeat with it gets the
 * stored message, while a deletion marks it as spent, so that a late repeat is refused.
 */
import { quotedText } from '@/core/messageQuote'
import { nameOfApp } from '@/core/nameOfApp'
import { normalizeAppId } from '@/core/normalizeAppId'
import type { Attachment, MessageRecord, Poll, ReplyPreview, ThreadMessageRecord, ThreadRecord } from '@/core/records'
import type { UnknownRecord } from '@/core/shapes'
import { botSender } from './bots'
import type { Conversations } from './conversations'
import { type Body, complete } from './fields'
import { newId } from './ids'
import type { Live } from './live'
import { messageShape } from './messageShapes'
import { fullName, type People } from './people'
import { forbidden, Refusal } from './refusal'
import type { Rights } from './rights'
import { readableIn, type SendingRules } from './sendingRules'
import { filesAddress, filesIn } from './store/fileNames'
import type { Account, StoredChannel, StoredColony, StoredMessage, StoredQuote, StoredThread, StoredThreadMessage } from './store/rows'
import type { Store } from './store/Store'

export type Messages = ReturnType<typeof createMessages>
type Sender = Pick<MessageRecord, 'senderName' | 'senderUsername' | 'senderEmail' | 'senderAvatar' | 'senderRole'>
type SentAttachment = Body<typeof messageShape>['attachments'][number]
type Stored = StoredMessage | StoredThreadMessage
/**
 * What leaves the service: the fields kept for its own use are dropped, the sender is added, and
 * the quote gains a name and picture.
 */
type Answered<M extends Stored> = Omit<M, 'postedBy' | 'bot' | 'greets' | 'replyTo'> & Sender & { replyTo: ReplyPreview | null }

/** Far over what people can type: an encrypted text is longer, and the assistant writes more. */
const longestMessage = 40_000
/**
 * These types count as files whatever their address is; isFile judges the others by address.
 */
const carriesFile = new Set<Attachment['type']>(['image', 'video', 'audio', 'file', 'voice-note'])

export function createMessages(
  store: Store,
  people: People,
  rights: Rights,
  rules: SendingRules,
  conversations: Conversations,
  live: Live,
) {
  function senderOf({ senderId, bot }: Stored, colonyId: string): Sender {
    // A bot's name and picture stand in the message itself, so no account is looked up. For people
    // the mail address stays empty, and somebody without a membership is shown as a plain member.
    if (bot)
      return { senderName: bot.name, senderUsername: bot.username, senderEmail: bot.email, senderAvatar: bot.avatar, senderRole: 'bot' }
    const account = store.accounts.get(senderId)
    const member = rights.membership(senderId, colonyId)
    return {
      senderName: account ? fullName(account) : '',
      senderUsername: account?.username ?? null,
      senderEmail: '',
      senderAvatar: account ? people.avatar(account) : null,
      senderRole: member ? rights.standing(member) : 'member',
    }
  }

  /**
   * Messages of one channel, with their senders as they are today: a new name or picture shows in old messages and quotes too.
   * What was deleted is quoted no more.
   */
  function answers<M extends Stored>(messages: M[], channel: StoredChannel): Answered<M>[] {
    // Lives for one call only: it saves looking up the same person for every message, and the next
    // call sees new names.
    const senders = new Map<string, Sender>()
    const cards = cardsIn(channel)
    const senderNow = (message: Stored) => {
      // Bot messages neither read nor fill the map. Under a shared senderId, a bot's name would
      // otherwise show on a person's messages, or the other way round.
      const sender = (!message.bot && senders.get(message.senderId)) || senderOf(message, channel.colonyId)
      if (!message.bot) senders.set(message.senderId, sender)
      return sender
    }
    const quotedSender = (original: Stored) => {
      const { senderName, senderUsername, senderAvatar } = senderNow(original)
      return { senderName, senderUsername, senderAvatar }
    }
    return messages.map((message) => {
      const { postedBy, bot, greets, replyTo: quoted, ...shown } = message
      // Looked up again each time, because the stored quote outlives its original: once that is
      // gone, replyTo becomes null. The quoted words stay as stored; only name and picture are
      // renewed.
      const original = quoted && findWritten({ id: quoted.id })
      const replyTo = quoted && original ? { ...quoted, ...quotedSender(original) } : null
      // False for messages without this field and null for unpinned ones; then nothing is added
      // below, and a null in the row passes through as it is.
      const pinner = 'pinnedBy' in message && message.pinnedBy
      const pinnedBy = pinner && (people.face(pinner).name || pinner) // older data holds the name itself
      return { ...shown, replyTo, ...(pinnedBy && { pinnedBy }), attachments: cards(message), ...senderNow(message) }
    })
  }

  function answer<M extends Stored>(message: M, channel: StoredChannel): Answered<M> {
    const [answered] = answers([message], channel)
    if (!answered) throw new Error('One message gives one answer')
    return answered
  }

  /** Quotes what somebody really wrote. */
  function quote(sent: Body<typeof messageShape>['replyTo'], me: Account, channel: StoredChannel): StoredQuote | null {
    // A page may quote by the service's id or by the id it gave its own message. The second is
    // looked up only among what this person posted, since another page could have given the same
    // one.
    const original = sent && (findWritten({ id: sent.id }) ?? findWritten({ postedBy: me.id, clientId: sent.id }))
    // Also catches a missing original, whose channelId is undefined, so a message that quotes
    // something unknown or from another channel is still sent, just without a quote.
    if (original?.channelId !== channel.id) return null
    const content = quotedText({ content: original.content, attachments: cardsIn(channel)(original) })
    return { id: original.id, senderId: original.senderId, content }
  }

  /** Attachments as they are answered: with the message's poll, which is stored once, and with an app's own name, whatever was sent. */
  function cardsIn({ colonyId }: StoredChannel): (message: Stored) => Attachment[] {
    // Fetched when the first activity needs it and then kept for the other messages.
    let colony: StoredColony | undefined
    const nameOf = (appId: string) => {
      colony ??= store.colonies.get(colonyId)
      return store.catalog.get(normalizeAppId(appId))?.title || nameOfApp(appId, colony)
    }
    // The order of the spreads matters: the looked-up name comes after the sent activity data and
    // so replaces the name in it.
    return (message) =>
      message.attachments.map(({ activityData, ...attachment }) => ({
        ...attachment,
        ...(activityData && { activityData: { ...activityData, name: nameOf(activityData.appId) } }),
        ...(attachment.type === 'poll' && 'poll' in message && message.poll && { pollData: message.poll }),
      }))
  }

  const findWritten = (where: { id: string } | { postedBy: string; clientId: string }): Stored | undefined =>
    store.messages.first(where) ?? store.threadMessages.first(where)

  /** Whether it is a stored file, whatever type the message claims. Only the colony's own stickers need no right. */
  function isFile({ type, url }: SentAttachment, { colonyId }: StoredChannel): boolean {
    if (carriesFile.has(type)) return true
    // An address elsewhere is no file of ours. One under filesAddress is, unless it belongs to a
    // sticker of this colony.
    return url.startsWith(filesAddress) && !store.colonies.get(colonyId)?.stickers?.some((sticker) => sticker.url === url)
  }

  /** A message may have waited on somebody's device for longer than files are kept that no record names. */
  const isGone = ({ url }: SentAttachment): boolean => url.startsWith(filesAddress) && !filesIn(url).every(store.files.has)

  /** What a message in a channel and one in a thread have in common. */
  function written(me: Account, channel: StoredChannel, body: UnknownRecord) {
    const { clientId, content, replyTo, matchedPhrase, ...given } = complete(body, messageShape)
    // withStarter drops pollData, so the poll has to be read from the attachments as given, not
    // from these.
    const attachments = given.attachments.map((attachment) => withStarter(attachment, me, people.avatar(me)))
    const poll = given.poll ?? given.attachments.find((attachment) => attachment.pollData)?.pollData
    // Spaces alone count as empty, but an attachment or a poll is enough without words.
    if (content.trim() === '' && attachments.length === 0 && !poll) throw new Refusal(400, 'Pesan ini kosong.')
    if (given.attachments.some((attachment) => isFile(attachment, channel)) && !rights.may(me.id, 'attachFiles', channel)) throw forbidden()
    if (given.attachments.some(isGone)) throw new Refusal(422, 'Berkas ini sudah tidak tersimpan. Silakan lampirkan lagi.')
    // postedBy together with clientId is what repeats and deletions are matched by. Without a
    // clientId the field is left out altogether.
    const message = {
      id: newId('msg'),
      channelId: channel.id,
      ...(clientId && { clientId }),
      senderId: me.id,
      postedBy: me.id,
      content,
      attachments,
      replyTo: quote(replyTo, me, channel),
      reactions: {},
      createdAt: new Date().toISOString(),
    }
    // The poll is handed back beside the message, because only channel messages store it.
    return { message, poll: poll ? opened(poll) : null, matchedPhrase }
  }

  function publish(message: Omit<StoredMessage, 'isPinned' | 'pinnedAt' | 'pinnedBy'>, channel: StoredChannel): MessageRecord {
    // Comes before anything is stored, so that a refusal here leaves no message behind.
    rules.requireReaders(channel)
    conversations.noteWriting(channel, message.postedBy, message.createdAt)
    // Stored first and sent afterwards: hearers and the writer get the same answer, built from the
    // stored row.
    const answered = answer(store.messages.add({ ...message, isPinned: false, pinnedAt: null, pinnedBy: null }), channel)
    live.send(conversations.hearersOf(channel, message.postedBy), 'COMMUNITY_CHAT_MESSAGE', answered)
    return answered
  }

  function requireLength({ content }: Pick<Stored, 'content'>): void {
    // Counts UTF-16 units, so many an emoji counts as two. Exactly 40,000 still passes.
    if (content.length > longestMessage) throw new Refusal(413, 'Pesan ini terlalu panjang.')
  }

  /** What was deleted comes back by no late request. */
  function requireUnspent(me: Account, clientId?: string): void {
    // The key holds the person too: an id that one person has spent stays free for everybody else.
    if (store.spentClientIds.get(`${me.id}:${clientId}`)) throw new Refusal(410, 'Pesan ini sudah dihapus.')
  }

  function spend(userId: string, { clientId }: { clientId?: string }): void {
    if (clientId) store.spentClientIds.put({ id: `${userId}:${clientId}` })
  }

  function answerThread(thread: StoredThread): ThreadRecord {
    const { name: creatorName, avatar: creatorAvatar } = people.face(thread.creatorId)
    return { ...thread, creatorName, creatorAvatar }
  }

  /** The thread as it is once words of this person are deleted. It began with its creator's first ones, or with a message of the channel. */
  function afterDeletion(thread: StoredThread, writerId: string, wereFirst: boolean): StoredThread {
    // Only a thread without a channel message can lose its start. The mark is added when true and
    // never set back to false here.
    const isStartDeleted = wereFirst && writerId === thread.creatorId && !thread.messageId
    const replies = { threadId: thread.id }
    // Counts what is left, so the caller must have removed the message already. If the last of
    // three goes, this gives 2 and the time of the second; with none left, the thread's own
    // creation time stands in.
    const messageCount = store.threadMessages.count(replies)
    const lastMessageAt = store.threadMessages.latest(replies, 1)[0]?.createdAt ?? thread.createdAt
    return store.threads.change(thread, { messageCount, lastMessageAt, ...(isStartDeleted && { isStartDeleted }) })
  }

  // Reads the raw body, so that a repeat can be recognised before the body is checked. Anything
  // but a non-empty string counts as no id.
  const sentId = ({ clientId }: UnknownRecord): string | undefined =>
    typeof clientId === 'string' && clientId !== '' ? clientId : undefined

  return {
    answer,
    answers,
    answerThread,
    afterDeletion,
    findWritten,
    requireUnspent,

    publish,

    /** Stores a message and shows it to everybody in the channel; a repeat answers what is stored already. */
    send(me: Account, channel: StoredChannel, body: UnknownRecord): MessageRecord | Refusal {
      const clientId = sentId(body)
      // Looked for before all other checks: a repeat is neither counted for pace nor greeted or
      // moderated a second time.
      const repeated = clientId && store.messages.first({ postedBy: me.id, clientId })
      // The channel is the one where the message was stored, which need not be the one asked for
      // now.
      if (repeated) return answer(repeated, rights.visibleChannel(me, repeated.channelId))
      requireUnspent(me, clientId)

      const { message, poll, matchedPhrase } = written(me, channel, body)
      requireLength(message)
      const bot = botSender(store, me, channel, body)
      // Messages sent as a bot skip the pace that people are held to.
      if (!bot) rules.checkPace(me, channel)
      rules.greet(me, channel, message.content)
      // The zero character keeps the message and the poll's texts apart, so that no word forms
      // across their border.
      const refused = rules.moderate(me, channel, `${readableIn(message.content)}\0${textOf(poll)}`, matchedPhrase)
      // A refusal from moderation is returned, not thrown, and nothing is published then. The
      // bot's fields come after the message's own and replace those of the same name.
      return refused ?? publish({ ...message, ...bot, poll }, channel)
    },

    /** The first message may be a post in a forum, which has room for more. */
    sendToThread(me: Account, thread: StoredThread, channel: StoredChannel, body: UnknownRecord): ThreadMessageRecord | Refusal {
      const clientId = sentId(body)
      const repeated = clientId && store.threadMessages.first({ postedBy: me.id, clientId })
      if (repeated) return answer(repeated, rights.visibleChannel(me, repeated.channelId))
      requireUnspent(me, clientId)

      const { message, matchedPhrase } = written(me, channel, body)
      // With a count of 0 this is the opening post and goes without this limit; from the second
      // message on it applies.
      if (thread.messageCount > 0) requireLength(message)
      rules.greet(me, channel, message.content)
      const refused = rules.moderate(me, channel, readableIn(message.content), matchedPhrase)
      // Leaves before the thread's count and time change, so a refused message doesn't show in
      // them.
      if (refused) return refused
      store.threads.change(thread, { messageCount: thread.messageCount + 1, lastMessageAt: message.createdAt })
      return answer(store.threadMessages.add({ ...message, threadId: thread.id }), channel)
    },

    remove(message: Stored, channel: StoredChannel): void {
      const { id, senderId: authorId, createdAt } = message
      const isReply = 'threadId' in message
      const thread = isReply ? store.threads.get(message.threadId) : undefined
      // Must be asked before the removal below; afterwards another message would be the first.
      const isFirst = isReply && store.threadMessages.first({ threadId: message.threadId })?.id === id
      const part = isReply ? store.threadMessages : store.messages
      part.remove({ id })
      store.notifications.remove({ messageId: id })
      // Spent under postedBy, the person whose later requests are checked, and not under the shown
      // sender.
      spend(message.postedBy, message)
      if (!isReply) rules.noteDeletion(message, channel)
      const gone = { id, channelId: channel.id }
      // Building the news also updates the thread's count and last time in the store, which is
      // right only after the removal above.
      const news = { ...gone, authorId, createdAt, ...(thread && { thread: answerThread(afterDeletion(thread, authorId, isFirst)) }) }
      live.send(rights.viewersOf(channel), 'COMMUNITY_MESSAGE_DELETED', news)
      if (!isReply && message.isPinned) live.send(rights.viewersOf(channel), 'COMMUNITY_MESSAGE_UNPINNED', gone)
    },

    /** With all that was written in it. */
    removeThread(thread: StoredThread, channel: StoredChannel): void {
      store.threads.remove({ id: thread.id })
      store.threadMessages.remove({ threadId: thread.id })
      store.notifications.remove({ threadId: thread.id })
      spend(thread.creatorId, thread)
      // The thread stands in for a message here: its creator and its time of creation are what the
      // rules get.
      rules.noteDeletion({ senderId: thread.creatorId, createdAt: thread.createdAt }, channel)
      live.send(rights.viewersOf(channel), 'COMMUNITY_THREAD_DELETED', { id: thread.id, channelId: channel.id })
    },
  }
}

/** The poll stands once, in the message; who started an activity is whoever posts it. */
function withStarter({ pollData, activityData, ...attachment }: SentAttachment, me: Account, avatar: string | null): Attachment {
  // pollData is gone on both ways out. Below, the starter's fields come last, so whatever the
  // request claims about them is replaced.
  if (!activityData) return attachment
  return { ...attachment, activityData: { ...activityData, startedBy: fullName(me), startedById: me.id, startedByAvatar: avatar } }
}

function opened(poll: NonNullable<Body<typeof messageShape>['poll']>): Poll {
  // Hours become milliseconds on the service's clock: 24 hours are 86,400,000 ms from now.
  const expiresAt = new Date(Date.now() + poll.durationHours * 3_600_000).toISOString()
  return { ...poll, expiresAt, answers: poll.answers.map((answer) => ({ ...answer, votes: [] })) }
}

/**
 * A question "Makan?" with the answers "Ya" and "Tidak" gives the three texts with a zero
 * character between them; no poll gives an empty text.
 */
const textOf = (poll: Poll | null): string => (poll ? [poll.question, ...poll.answers.map(({ text }) => text)].join('\0') : '')
