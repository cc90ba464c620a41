/*
 * Lists a person's notifications, marks them as read, and lets people notify others about a
 * message they wrote themselves. A post first has to show that the caller sees the channel and
 * owns the message, then its summary is moderated, and only then are the wanted recipients
 * narrowed to those who may be told. Each remaining recipient gets a stored row with a read flag
 * of its own, and a live event carrying just the channel id goes out afterwards.
 */
import { isEncryptedText } from '@/core/encryption'
import { mentionedIn, mentionNames } from '@/core/mentionNames'
import { withoutAt } from '@/core/people'
import type { Notification } from '@/core/records'
import { complete, name, oneOf, orNull, text, texts } from '../fields'
import { newId } from '../ids'
import { ownMessage } from '../ownMessage'
import { fullName } from '../people'
import { forbidden } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'

/** The page shows two lines of it; others fill this list. */
const longestSummary = 1000
/** Each name is looked for in the whole text. */
const mostNamed = 100
const notificationShape = {
  type: oneOf(['mention', 'reply'], 'mention'),
  summary: text(100_000),
  messageId: name(100),
  channelId: name(200),
  channelName: orNull(text(200)),
  hubName: orNull(text(200)),
  targetUserIds: texts(10_000), // "@everyone" names every member
}

export function notificationRoutes({ routes, store, people, friends, rights, rules, channels, conversations, live }: Service): void {
  // Blocks are applied when the list is read, so a new block also hides older rows, and they show
  // again once it is lifted.
  routes.get('/v1/community/notifications', ({ me }) =>
    store.notifications
      .history({ userId: me.id })
      .filter(({ actorId }) => !friends.hasBlocked(me.id, actorId))
      .map(({ userId, ...notification }): Notification => {
        // Name and avatar are looked up at each read rather than stored in the row. The answer
        // names the reader as the sole target, so nobody learns who else was told.
        const { name: actorName, avatar: actorAvatar } = people.face(notification.actorId)
        return { ...notification, actorName, actorAvatar, targetUserIds: [userId] }
      }),
  )

  routes.post('/v1/community/notifications', ({ me, body }) => {
    // `targetUserIds` is taken out here so that spreading `given` below does not copy the whole
    // recipient list into every row.
    const { targetUserIds, channelId, ...given } = complete(body, notificationShape)
    const channel = rights.channel(me, channelId, 'see')
    const { type } = given
    const message = ownMessage(store, me, channel, given.messageId)
    if (!message) throw forbidden('Hanya pesan yang kamu tulis di sana yang bisa diberitahukan.')
    // The caller's summary counts only for an encrypted message. For a readable one the stored
    // text replaces it, so a notification cannot quote words that the message lacks.
    const summary = isEncryptedText(message.content) ? given.summary : message.content
    const refused = rules.moderate(me, channel, summary)
    if (refused) return refused
    const channelName = channel.id.startsWith('dm-') ? null : channel.name || given.channelName
    const deed = type === 'reply' ? 'membalas pesan Anda' : 'menyebut Anda'
    const title = `@${fullName(me)} ${deed}${channelName ? ` di #${channelName}` : ''}`
    const colonyId = channel.colonyId
    const place = { channelName, hubName: store.colonies.get(colonyId)?.name ?? given.hubName }
    // The type belongs to the key: one message may bring the same person both a reply and a
    // mention, but not two of one kind.
    const isTold = (userId: string) => store.notifications.first({ messageId: message.id, type, userId, actorId: me.id }) // by a repeat
    const hearers = new Set(conversations.hearersOf(channel, me.id))
    // Removes duplicates but keeps the caller's order, which `namedIn` relies on.
    const targets = [...new Set(targetUserIds)]
    // Whoever may not call everybody calls those whom they answer or name.
    const isMeant = type === 'reply' ? (userId: string) => message.replyTo?.senderId === userId : namedIn(summary, colonyId)
    const mayCallAll = rights.may(me.id, 'mentionEveryone', channel)
    // `isMeant` runs on the full list because `filter` hands it the index as `place`. Dropping
    // people before that would shift who falls among the first hundred.
    const reached = (mayCallAll ? targets : targets.filter(isMeant)).filter((userId) => {
      const { isMuted, level } = channels.notificationsOf(channel.id, userId)
      return userId !== me.id && hearers.has(userId) && !isMuted && level !== 'nothing' && !isTold(userId)
    })
    // Fields that follow `given` override it, so the place, message id and title set here win over
    // what the caller sent.
    for (const userId of reached) {
      store.notifications.add({
        id: newId('ntf'),
        ...given,
        ...place,
        messageId: message.id,
        ...('threadId' in message && { threadId: message.threadId }),
        title,
        summary: [...summary].slice(0, longestSummary).join(''), // no emoji is cut in two
        channelId,
        colonyId,
        userId,
        actorId: me.id,
        isRead: false,
        createdAt: message.createdAt, // whoever has read the channel up to there has read this, too
      })
    }
    // Whoever has blocked the caller still gets a row but no live event, and the list above leaves
    // that row out while the block lasts.
    const hearing = reached.filter((userId) => !friends.hasBlocked(userId, me.id))
    live.send(hearing, 'COMMUNITY_NOTIFICATION', { channelId })
    return ok
  })

  /** Whom a text calls by name or role. The page lists those called by their own name first: further down only roles count. */
  function namedIn(words: string, colonyId: string): (userId: string, place: number) => boolean {
    const isMentioned = mentionedIn(words)
    const roles = store.roles.find({ colonyId }).map(({ name }) => withoutAt(name))
    // Worked out once per text, so that each recipient costs only a comparison with the few roles
    // that were really called.
    const called = roles.filter(isMentioned).map((role) => role.toLowerCase())
    return (userId, place) => {
      const member = rights.membership(userId, colonyId)
      if (member && called.includes(withoutAt(rights.standing(member)).toLowerCase())) return true
      // Indexes 0 to 99 have their own names looked for. From index 100 on the account is not even
      // loaded, and only a called role can match.
      const account = place < mostNamed ? store.accounts.get(userId) : undefined
      const names = account ? mentionNames({ username: account.username, name: fullName(account) }) : []
      return names.some(isMentioned)
    }
  }

  routes.put('/v1/community/notifications/read-all', ({ me }) => {
    for (const notification of store.notifications.each({ userId: me.id, isRead: false }))
      store.notifications.change(notification, { isRead: true })
    return ok
  })

  routes.put('/v1/community/notifications/:id/read', ({ me, params }) => {
    const notification = store.notifications.get(params.id)
    // An unknown id yields undefined, which differs from the caller's id too, so a missing row and
    // somebody else's get the same refusal.
    if (notification?.userId !== me.id) throw forbidden('Notifikasi ini sudah tidak ada.')
    store.notifications.change(notification, { isRead: true })
    return ok
  })
}
