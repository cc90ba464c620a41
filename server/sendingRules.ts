import { blockedPhrases, findPhrase } from '@/core/blockedPhrases'
import { showsMessages } from '@/core/services/resolveChannelKind'
import { peerIn } from './channelRecord'
import type { Friends } from './friends'
import { newId } from './ids'
import type { Joining } from './joining'
import type { Live } from './live'
import { fullName } from './people'
import { Refusal, unreachable } from './refusal'
import type { Rights } from './rights'
import type { Account, StoredChannel, StoredMessage } from './store/rows'
import type { Store } from './store/Store'

export type SendingRules = ReturnType<typeof createSendingRules>

const cipherText = /^enc:v1:[\w+/]+=*:[\w+/]+=*$/
/** What people can read of a message's text. One that only begins like an encrypted one is shown as it is. */
export const readableIn = (text: string): string => (cipherText.test(text) ? '' : text)

/** What keeps a person from writing although they have the right to. */
export function createSendingRules(store: Store, rights: Rights, friends: Friends, joining: Joining, live: Live) {
  /** Between two people nobody reaches whoever has blocked them, with words or anything else. */
  function requireOpen(me: Account, channel: StoredChannel): void {
    if (friends.hasBlocked(peerIn(channel, me.id), me.id)) throw unreachable()
  }

  return {
    requireOpen,

    /** For whoever posts, webhooks too: in forums and boards nobody would read it. */
    requireReaders(channel: StoredChannel): void {
      if (!showsMessages(channel)) throw new Refusal(422, 'Forum dan papan tidak menampilkan pesan. Pilih channel lain.')
    },

    checkPace(me: Account, channel: StoredChannel): void {
      if (channel.slowmode === 0 || rights.may(me.id, 'manageMessages', channel)) return
      const now = Date.now()
      const [message] = store.messages.lastBy('createdAt', { channelId: channel.id, senderId: me.id }, 1, new Date(now).toISOString())
      const [thread] = store.threads.latest({ channelId: channel.id, creatorId: me.id }, 1)
      const deleted = store.deletedWritings.get(`${channel.id}:${me.id}`)
      const written = [message, thread, deleted].map((last) => Date.parse(last?.createdAt ?? ''))
      const waited = now - Math.max(...written.filter((moment) => moment <= now)) // others lie ahead once the clock has gone back
      const seconds = Math.ceil(channel.slowmode - waited / 1000)
      if (seconds > 0) throw new Refusal(429, `Mode lambat aktif. Tunggu ${seconds} detik lagi.`)
    },

    /** Whoever deletes what they wrote has written all the same. */
    noteDeletion({ senderId, createdAt }: Pick<StoredMessage, 'senderId' | 'createdAt'>, channel: StoredChannel): void {
      const id = `${channel.id}:${senderId}`
      if (channel.slowmode === 0 || createdAt < (store.deletedWritings.get(id)?.createdAt ?? '')) return
      store.deletedWritings.put({ id, channelId: channel.id, createdAt })
    },

    /**
     * For all that people can read. What an encrypted text holds, its sender's page says in `matchedPhrase`. A hit answers a
     * refusal, which keeps the incident that it has written. Several texts are joined by `\0`: no phrase reaches from one to the next.
     */
    moderate(me: Account, channel: StoredChannel, readable: string, matchedPhrase?: string): Refusal | undefined {
      const colony = store.colonies.get(channel.colonyId)
      const member = colony && rights.membership(me.id, colony.id)
      if (!member || rights.isAdmin(member)) return undefined
      const phrases = blockedPhrases(colony.safetySettings)
      const hit = phrases.find((phrase) => phrase === matchedPhrase) ?? findPhrase(readable, phrases)
      if (hit === undefined) return undefined

      const timestamp = new Date().toISOString()
      const place = { channelId: channel.id, timestamp, matchedKeyword: hit }
      const targetName = fullName(me)
      const incident = { id: newId('inc'), colonyId: colony.id, action: 'AUTOMOD_BLOCK', actorName: 'AutoMod', targetName } as const
      store.incidents.add({ ...incident, details: place, createdAt: timestamp })
      const alert = { hubId: colony.id, type: 'AUTOMOD_BLOCK', senderName: targetName, ...place } as const
      live.send(rights.adminsOf(colony.id), 'COMMUNITY_SAFETY_ALERT', alert)
      return new Refusal(422, `Pesan ini diblokir karena memuat "${hit}".`)
    },

    /** Strangers may write once the other person lets them; their first words also make a request. */
    greet(me: Account, channel: StoredChannel, content: string): void {
      const peerId = peerIn(channel, me.id)
      if (peerId === '') return
      if (store.accounts.get(peerId)?.state === 'deleted') throw new Refusal(403, 'Akun ini sudah dihapus.')
      requireOpen(me, channel)
      if (friends.areFriends(me.id, peerId)) return
      if (joining.keepsApart(me.id, peerId)) throw new Refusal(403, 'Pesan langsung antaranggota colony ini sedang dijeda.')
      if (store.messages.first({ channelId: channel.id, senderId: peerId })) return
      if (!friends.takesMessagesFromStrangers(peerId)) throw unreachable()
      const id = `${me.id}:${peerId}`
      if (store.messageRequests.get(id) || !friends.wantsMessageRequests(peerId)) return
      store.messageRequests.add({
        id,
        from: me.id,
        to: peerId,
        initialMessage: content,
        state: 'open',
        createdAt: new Date().toISOString(),
      })
    },
  }
}
