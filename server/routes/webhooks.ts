/*
 * Manages the webhooks of a colony and turns what is sent to their addresses into messages.
 * Managing one requires `manageWebhooks` in its channel, which `found` asks for an existing
 * webhook and `requireChannel` for the channel it is to post in. Posting to an address needs no
 * session: the token and the channel id in it must belong together. That route and the test
 * message both end in `post`.
 */
import { isDeepStrictEqual } from 'node:util'
import type { Webhook } from '@/core/records'
import { address, changes, complete, name, orNull, text } from '../fields'
import { newId, randomText } from '../ids'
import { madeOnce } from '../madeOnce'
import { forbidden } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredChannel, StoredWebhook } from '../store/rows'

const webhookShape = { name: name(), channelId: name(200), avatarUrl: orNull(address) }

export function webhookRoutes({ routes, store, rights, rules, channels, messages, audit }: Service): void {
  // The channel's name is looked up each time, so it follows a renaming; it is empty once the
  // channel is gone.
  const placeOf = ({ channelId }: StoredWebhook) => ({ channelName: store.channels.get(channelId)?.name ?? '' })

  const answer = (webhook: StoredWebhook, origin: string): Webhook => {
    // The address carries the channel id beside the token. A webhook that moves to another channel
    // therefore gets a new address, and the old one stops working.
    const query = new URLSearchParams({ channelId: webhook.channelId, token: webhook.token })
    return { ...webhook, ...placeOf(webhook), url: `${origin}/api/v1/community/webhook?${query}` }
  }

  /** The webhook, for somebody who may manage those of its channel. */
  function found(me: Account, colonyId: string, id: string): StoredWebhook {
    const webhook = store.webhooks.get(id)
    // An unknown id gives undefined here, so one comparison refuses both a missing webhook and one
    // of another colony.
    if (webhook?.colonyId !== colonyId) throw forbidden('Webhook ini sudah tidak ada.')
    rights.channel(me, webhook.channelId, 'manageWebhooks')
    return webhook
  }

  function requireChannel(me: Account, colonyId: string, channelId: string): void {
    const channel = rights.channel(me, channelId, 'manageWebhooks')
    // The right was asked for the channel alone. Without this, somebody could tie a webhook of
    // this colony to a channel that they manage elsewhere.
    if (channel.colonyId !== colonyId) throw forbidden('Channel ini bukan milik colony ini.')
    rules.requireReaders(channel)
  }

  routes.get('/v1/colonies/:id/webhooks', ({ me, params, origin }) => {
    const colony = rights.colony(me, params.id, 'belong')
    const managed = channels.visibleTo(me.id, colony.id).filter((channel) => rights.may(me.id, 'manageWebhooks', channel))
    // Who manages no channel must hold the right in the colony itself. Then the answer is an empty
    // list instead of a refusal.
    if (managed.length === 0) rights.colony(me, colony.id, 'manageWebhooks')
    // Webhooks are gathered channel by channel, so those in channels that the person doesn't
    // manage never appear, tokens included.
    return managed
      .flatMap(({ id: channelId }) => store.webhooks.find({ colonyId: colony.id, channelId }))
      .map((webhook) => answer(webhook, origin))
  })

  routes.post('/v1/colonies/:id/webhooks', ({ me, params, body, origin }) => {
    const given = complete(body, webhookShape)
    requireChannel(me, params.id, given.channelId)
    // The audit entry is written in here, so it comes with the making of a webhook and not with a
    // repeated request.
    const add = () => {
      const issued = { token: randomText(40), createdAt: new Date().toISOString() }
      const webhook = store.webhooks.add({ id: newId('whk'), colonyId: params.id, ...given, ...issued })
      audit(params.id, me, 'WEBHOOK_CREATE', webhook.name, placeOf(webhook))
      return webhook
    }
    const webhook = madeOnce(store, me, body, store.webhooks, add)
    return answer(found(me, webhook.colonyId, webhook.id), origin) // whoever repeats it may have left since
  })

  routes.put('/v1/colonies/:id/webhooks/:webhookId', ({ me, params, body, origin }) => {
    const webhook = found(me, params.id, params.webhookId)
    const given = changes(body, webhookShape)
    // Moving a webhook takes the right in both channels: `found` has asked it for the old one, and
    // this asks it for the new one.
    if (given.channelId !== undefined) requireChannel(me, params.id, given.channelId)
    const changed = store.webhooks.change(webhook, given)
    // Saving without a difference leaves no audit entry.
    if (!isDeepStrictEqual(changed, webhook)) audit(params.id, me, 'WEBHOOK_UPDATE', changed.name, placeOf(changed))
    return answer(changed, origin)
  })

  routes.delete('/v1/colonies/:id/webhooks/:webhookId', ({ me, params }) => {
    // Already gone counts as deleted, so a repeated request succeeds.
    if (!store.webhooks.get(params.webhookId)) return ok
    const webhook = found(me, params.id, params.webhookId)
    store.webhooks.remove({ id: webhook.id })
    audit(params.id, me, 'WEBHOOK_DELETE', webhook.name, placeOf(webhook))
    return ok
  })

  // ---------- What they post ----------

  const post = (
    channel: StoredChannel,
    senderId: string,
    postedBy: string,
    content: string,
    bot: { name: string; avatar: string | null },
  ) =>
    messages.publish(
      {
        id: newId('msg'),
        channelId: channel.id,
        senderId,
        postedBy,
        bot: { ...bot, username: null, email: '' },
        content,
        attachments: [],
        poll: null,
        replyTo: null,
        reactions: {},
        createdAt: new Date().toISOString(),
      },
      channel,
    )

  /** The address is the right: whoever has it may post there, and nowhere else. */
  routes.open.post('/v1/community/webhook', ({ query, body }) => {
    const webhook = store.webhooks.first({ token: query('token') })
    const channel = store.channels.get(query('channelId'))
    // An unknown token, a missing channel and a pair that doesn't match get the same refusal,
    // which doesn't tell which part was wrong.
    if (!webhook || !channel || webhook.channelId !== channel.id) throw forbidden('Alamat webhook ini tidak berlaku.')
    const { content, username, avatar_url } = complete(body, { content: name(10_000), username: text(100), avatar_url: orNull(address) })
    // A post may bring a name and picture of its own. An empty name or a null picture falls back
    // to those of the webhook.
    post(channel, `bot_${webhook.id}`, webhook.id, content, { name: username || webhook.name, avatar: avatar_url ?? webhook.avatarUrl })
    return ok
  })

  /** A test message in an app's name. */
  routes.post('/v1/colony/webhook', ({ me, body }) => {
    const { channelId, botName, content } = complete(body, { channelId: name(200), botName: name(), content: name(10_000) })
    const channel = rights.channel(me, channelId, 'manageWebhooks')
    // The sender is a fixed test id, while `postedBy` names the person who really sent it.
    post(channel, 'bot_webhook_test', me.id, content, { name: botName, avatar: null })
    return ok
  })
}
