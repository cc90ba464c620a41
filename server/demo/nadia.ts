/*
 * Gives one resident friends, private talks, a group, requests, notifications, calls, quest
 * progress and assistant chats. It runs after the colonies have been written, since two
 * notifications point at messages found through the quotes map. Texts that stand in two places,
 * such as the message from Hendra, need the same words and times in both.
 */
import { newGroup } from '../channelRecord'
import { newId } from '../ids'
import type { Store } from '../store/Store'
import { assistantChats } from './assistantChats'
import { leaveUnread } from './leaveUnread'
import { day, minute } from './moments'
import { questProgressOf } from './quests'
import { idOf, idsOf, type Name, residents } from './residents'
import type { Line } from './script'
import { type Quotes, writeTalk } from './writeTalk'

const nadia = idOf('nadia')
/**
 * Hendra is left out on purpose of the data below: his message comes with an open message request,
 * as from a stranger.
 */
const friends = 'ayu yoga bagas sari kirana reza'

const withBagas: Line[] = [
  { by: 'bagas', at: '1 17:20', text: 'Nad, kameranya boleh saya titip di tasmu? Punyaku sudah penuh lensa.' },
  { by: 'nadia', at: '1 17:24', text: 'Boleh, asal saya difoto dari sisi kiri.' },
  { by: 'bagas', at: '1 17:25', text: 'Siap, sisi kiri dan tidak sedang makan.' },
  { by: 'nadia', at: '1 17:26', text: 'Kalau itu syarat, fotonya bakal sedikit.' },
  { by: 'bagas', at: '18m', text: 'Sudah saya kirim tiga foto dari Sabana 2. Pilih satu buat undangan, ya.' },
]
const withAyu: Line[] = [
  { by: 'ayu', at: '3 08:15', text: 'Surat sehatnya sudah diurus, Nad?' },
  { by: 'nadia', at: '3 08:31', text: 'Sudah. Dokternya heran kenapa tas saya ikut ditimbang.' },
  { by: 'ayu', at: '3 08:32', text: 'Itu saya yang minta.' },
]
const withYoga: Line[] = [
  { by: 'yoga', at: '1 20:15', text: 'Besok naik tangga jam enam, ya. Lutut tidak boleh kaget.' },
  { by: 'nadia', at: '1 20:18', text: 'Lututnya siap. Yang kaget nanti alarm saya.' },
  { by: 'yoga', at: '1 20:19', text: 'Baksonya sesudah latihan, bukan di tengah.' },
]
const withSari: Line[] = [
  { by: 'sari', at: '2 12:05', text: 'Kotak makan hijau ini punyamu? Sudah seminggu menginap di dapur saya.' },
  { by: 'nadia', at: '2 12:11', text: 'Titip dulu, dia betah. Kamis saya jemput, sekalian belanja.' },
]
/**
 * Used for the message and for the request that announces it; '300m' here and ago(300) there are
 * the same moment.
 */
const fromHendra = 'Nadia, tali sepatu cadangannya sudah saya siapkan. Warna kuning, biar kelihatan di kabut.'
const withHendra: Line[] = [{ by: 'hendra', at: '300m', text: fromHendra }]
const withCooks: Line[] = [
  { by: 'sari', at: '1 20:40', text: 'Belanja Kamis sore di Pasar Gede. Siapa ikut?' },
  { by: 'kirana', at: '1 20:44', text: 'Ikut. Saya bagian menawar.' },
  { by: 'nadia', at: '1 20:45', text: 'Saya bagian mengangkat.' },
  { by: 'sari', at: '47m', text: 'Daftar belanjanya sudah saya rapikan: teri, santan, dan satu kilo cabai untuk Dimas.' },
]

/** One resident with a full inbox: whoever signs in as Nadia sees Quorvane after months of use. */
export function furnishNadia(store: Store, quotes: Quotes, now: number): void {
  const ago = (minutes: number) => new Date(now - minutes * minute).toISOString()
  for (const friend of idsOf(friends)) {
    // Sorting gives a pair the same id whichever of the two comes first. The conversations below
    // do the same.
    const [first = '', second = ''] = [nadia, friend].sort()
    store.friendships.add({ id: `${first}:${second}`, first, second })
  }
  for (const from of idsOf('lintang dimas')) store.friendRequests.add({ id: newId('req'), from, to: nadia, createdAt: ago(200) })

  // The talk has to be written first, because lastMessageAt and the read mark are both taken from
  // the stored messages.
  const talkWith = (peer: Name, lines: Line[], unread = 0) => {
    const [first = '', second = ''] = [nadia, idOf(peer)].sort()
    const id = `dm-${first}-${second}`
    writeTalk(store, id, lines, quotes, now)
    store.conversations.add({ id, first, second, lastMessageAt: store.messages.latest({ channelId: id }, 1)[0]?.createdAt })
    leaveUnread(store, id, nadia, unread)
  }
  talkWith('bagas', withBagas)
  talkWith('ayu', withAyu)
  talkWith('yoga', withYoga)
  talkWith('sari', withSari)
  // With one message and one unread, leaveUnread finds no earlier message to mark, so no read mark
  // is stored at all.
  talkWith('hendra', withHendra, 1)

  const cooks = newGroup('gdm-tim-dapur', { name: 'Tim Dapur', description: '' }, idsOf('sari kirana nadia'))
  store.channels.add(cooks)
  writeTalk(store, cooks.id, withCooks, quotes, now)
  // Here the mark lies at the third of four messages, and only the shopping list from 47 minutes
  // ago comes after it.
  leaveUnread(store, cooks.id, nadia, 1)

  // Not sorted, unlike a friendship: a request has a direction, from the sender to the receiver.
  const strangers = { id: `${idOf('hendra')}:${nadia}`, from: idOf('hendra'), to: nadia }
  store.messageRequests.add({ ...strangers, initialMessage: fromHendra, state: 'open', createdAt: ago(300) })

  // The minutes repeat those of the quoted lines in merbabu.ts. If a key is missing there, the id
  // is undefined and notify falls back to its default of an empty string.
  notify(store, 'reply', 'yoga', quotes.get('lapis')?.id, 'Tebal satu, tipis satu. Yang tebal baru dipakai waktu berhenti.', ago(38))
  notify(store, 'mention', 'ayu', quotes.get('darah')?.id, '@nadia_p tinggal kamu yang belum mengirim golongan darah.', ago(29))

  // Only outgoing calls are stored as video calls, and a missed one has no duration.
  const call = (type: 'outgoing' | 'incoming' | 'missed', peer: Name, minutes: number, duration?: string) => {
    const { first: firstName, last, picture } = residents[peer]
    const other = { peerId: idOf(peer), peerName: `${firstName} ${last}`, peerAvatar: `/art/${picture}.svg` }
    store.callLogs.add({
      id: newId('log'),
      type,
      isVideo: type === 'outgoing',
      isDm: true,
      ...other,
      duration,
      timestamp: ago(minutes),
      userId: nadia,
    })
  }
  call('outgoing', 'kirana', 2900, '12:41')
  call('incoming', 'bagas', 1500, '4:08')
  call('missed', 'sari', 190)

  for (const progress of questProgressOf(nadia, now)) store.questProgress.add(progress)

  for (const { title, isPinned = false, daysAgo, ask, answer } of assistantChats) {
    const createdAt = new Date(now - daysAgo * day).toISOString()
    // Both messages carry the same time, so only their place in the array tells that the question
    // came first.
    const messages = [
      { id: newId('msg'), role: 'user' as const, content: ask, createdAt },
      { id: newId('msg'), role: 'assistant' as const, content: answer, createdAt },
    ]
    store.aiSessions.add({ id: newId('tovik_sess'), title, isPinned, createdAt, updatedAt: createdAt, messages, userId: nadia })
  }
}

/**
 * The place is fixed to the planning channel, so this suits only messages that were written there.
 */
function notify(store: Store, type: 'reply' | 'mention', actor: Name, messageId = '', summary: string, createdAt: string): void {
  const title = type === 'reply' ? 'membalas pesanmu' : 'menyebut kamu'
  const place = {
    channelId: 'ch_rncn_mrbb',
    channelName: 'rencana-merbabu',
    colonyId: 'hub_pendakinusantara',
    hubName: 'Pendaki Nusantara',
  }
  const message = { type, title, summary, messageId, ...place }
  store.notifications.add({ id: newId('ntf'), ...message, actorId: idOf(actor), userId: nadia, isRead: false, createdAt })
}
