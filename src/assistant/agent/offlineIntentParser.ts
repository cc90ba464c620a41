import { activityApps } from '@/core/activityApps'
import type { KnownText } from '@/core/KnownText'
import { withoutAt } from '@/core/people'
import { type Translate, translatorFor } from '@/ui/translation/translate'
import type { AgentContext } from './agentContext'
import { type AiToolCall, proposeCall } from './aiToolCall'
import { cannedReply } from './cannedReply'
import { communitiesOf, exampleChannel, findChannel } from './findChannel'
import { findRecipients, withRecipients } from './findRecipients'
import './texts'

export type AgentReply = { replyText: string; toolCalls: AiToolCall[] }
/** What `isMade` is written for whoever asks; everything else is there already, and opens. */
type Rule = { words: string[]; whole?: string[]; isMade?: true; reply: (t: Translate) => AgentReply }

const say = (replyText: string, ...toolCalls: AiToolCall[]): AgentReply => ({ replyText, toolCalls })
const callId = (kind: string): string => `call_${Date.now()}_${kind}`

function launch(appId: string, appName: string, replyText: KnownText): Rule['reply'] {
  return (t) => say(t(replyText), proposeCall(callId('app'), 'launch_application', { appId, appName, mode: 'standalone' }))
}

function openApps(t: Translate): AgentReply {
  const args = { appId: 'apps-view', appName: 'Aplikasi & Aktivitas', mode: 'navigation' }
  return say(t('Siap! Membuka halaman **Aplikasi & Aktivitas** untuk Anda.'), proposeCall(callId('apps'), 'launch_application', args))
}

/** The first rule wins whose word stands in the wish, or whose `whole` is the wish. */
const rules: Rule[] = [
  { words: ['kalkulator', 'calculator'], isMade: true, reply: (t) => say(cannedReply('calculator', t)) },
  { words: ['game', 'pong', 'arcade'], isMade: true, reply: (t) => say(cannedReply('game', t)) },
  { words: ['artifact', 'artefak', 'svg'], isMade: true, reply: (t) => say(cannedReply('emblem', t)) },
  {
    words: ['applications', 'activities', 'aktivitas', 'buka apps', 'buka aplikasi'],
    whole: ['apps', 'aplikasi'],
    reply: openApps,
  },
  {
    words: ['whiteboard', 'velbrook', 'papan tulis', 'coret'],
    reply: launch(
      'velbrook-whiteboard',
      'Velbrook Whiteboard',
      'Baik, saya siapkan papan tulis **Velbrook Whiteboard** untuk Anda dalam mode standalone.',
    ),
  },
  {
    words: ['youtube', 'watch together', 'youtube watch together', 'nonton', 'video'],
    reply: launch('watch-together', 'YouTube Watch Together', 'Siap! Membuka **YouTube Watch Together**.'),
  },
  {
    words: ['chess', 'catur'],
    reply: launch('quorvane-chess', 'Quorvane Chess', 'Membuka papan permainan **Quorvane Chess** sekarang.'),
  },
  {
    words: ['share screen', 'berbagi layar', 'bagi layar'],
    reply: launch('share-screen', 'Share Screen', 'Menyiapkan modul **Share Screen** untuk berbagi layar.'),
  },
  {
    words: ['tradingview', 'trading', 'chart', 'crypto'],
    reply: launch('tradingview', 'TradingView Charts', 'Siap! Meluncurkan **TradingView Charts** dalam mode standalone.'),
  },
  {
    words: ['quorvane flow', 'quorvane platform', 'platform', 'flow', 'otomasi', 'dashboard'],
    reply: launch('quorvane-flow', 'Quorvane Flow', 'Siap! Membuka **Quorvane Flow** dalam mode standalone.'),
  },
]

const politeness = String.raw`(?:(?:hai|halo|hey|hi|hello|tovik|tolong|coba|bisa(?:kah)?|boleh(?:kah)?|ayo|yuk|mari|saya|aku|ingin|pengen|mau|kamu|please|can|could|would|you|let's|i|i'd|like|want|to)[\s,]+)*`
const makes = 'buat|bikin|make|create|build'
const opens = 'buka|gambar|main|nonton|tonton|putar|luncur|jalankan|mulai|siapkan|tampilkan|bagi|berbagi|coret'
const opensInEnglish = 'open|draw|play|watch|launch|start|run|show|share'
const wishPattern = new RegExp(`^${politeness}(?:(?<isMade>${makes})|${opens}|${opensInEnglish})`)
/** Whoever asks something, or wants to call somebody, wants no app. */
const otherWishes = /\b(?:apa|siapa|mana|kapan|berapa|what|which|who|when|where|video call|panggilan video)\b/

/** People also speak of videos and games: whoever writes more than an app's name has to ask for it. */
function openApp(plain: string, t: Translate): AgentReply | undefined {
  const [sentence = ''] = plain.split(/[:\n]/) // what follows is to be said, or a file
  const wish = sentence.replace(/(?:\s+(?:yuk|dong))?[\s!.?]*$/, '')
  const asked = otherWishes.test(wish) ? null : wishPattern.exec(wish)
  const names = (word: string) => (asked ? wish.includes(word) : wish === word)
  const fits = ({ words, whole = [] }: Rule) => words.some(names) || whole.includes(wish)
  if (asked?.groups?.isMade) return rules.find((rule) => rule.isMade && fits(rule))?.reply(t)
  return rules.find(fits)?.reply(t) ?? openNamedApp(names, t)
}

/** An app of which the rules say nothing is called by its title. */
function openNamedApp(names: (title: string) => boolean, t: Translate): AgentReply | undefined {
  const app = activityApps.find(({ title }) => names(title.toLowerCase()))
  if (!app) return undefined
  const args = { appId: app.id, appName: app.title, mode: 'standalone' }
  return say(t('Siap! Meluncurkan **{{title}}**.', { title: app.title }), proposeCall(callId('app'), 'launch_application', args))
}

const separator = String.raw`(?:\s*:\s*|\s+(?:bilang|isi)\s+)`
const sends = 'kirim(?:kan)?'
const toChannel = String.raw`(?:channel\s*|saluran\s+)?`
const noName = String.raw`(?!(?:channel|saluran|ke|pesan|to|in|the)\b)`

/** Tried in this order; the text keeps its letters, since it is what gets sent. */
const channelPatterns = [
  // "kirim pesan ke #general di colony Pendaki Nusantara: Halo", "kirim ke general tech: Halo"
  String.raw`(?:${sends}|post|balas|pesan)\s+(?:ke\s+)?${toChannel}#?${noName}(?<channel>[\w-]+)\s+(?:(?:di|pada)\s+(?:colony\s+)?(?<place>[^:\n]+?)|(?:colony\s+)?(?<colony>[\w-]+)?)${separator}(?<content>.+)`,
  // "kirim ke colony tech general: Halo"
  String.raw`(?:${sends}|post)\s+(?:ke\s+colony\s+)?${noName}(?<colony>[\w-]+)\s+${toChannel}#?(?<channel>[\w-]+)${separator}(?<content>.+)`,
  // "kirim pesan ke #general: Halo"
  String.raw`(?:${sends}|post|balas|pesan)\s+(?:pesan\s+)?(?:(?:ke|to|in)\s+)?${toChannel}#?${noName}(?<channel>[\w-]+)${separator}(?<content>.+)`,
  // "Send a message to #general in Pendaki Nusantara: Hello"
  String.raw`message\s+to\s+(?:the\s+)?${toChannel}#?${noName}(?<channel>[\w-]+)(?:\s+in\s+(?<place>[^:\n]+?))?\s*:\s*(?<content>.+)`,
].map((source) => new RegExp(source, 'i'))

/** Unless somebody speaks of a channel, only its whole name counts: private words must not land in one that resembles a name. */
function readChannelMessage(text: string, context: AgentContext, t: Translate, isSpokenOf: boolean): AgentReply | undefined {
  const words = channelPatterns.map((pattern) => pattern.exec(text)?.groups).find((groups) => groups !== undefined)
  if (!words) return undefined
  const [firstColony] = communitiesOf(context)
  const wantedColony = words.place ?? words.colony ?? ''
  const wantedChannel = words.channel ?? 'general'
  // No colony, or an unknown one: the first is meant, unless only another has a channel of this very name.
  const inFirst = context.channels.filter(({ colonyId }) => colonyId === firstColony?.id)
  const find = (name: string) => findChannel({ ...context, channels: [...inFirst, ...context.channels] }, wantedColony, name)
  const place = find(wantedChannel)
  // A word that names no colony belongs to the channel: "#umum keluarga" is "#umum-keluarga".
  const wholeName = words.colony && !place.colony ? `${wantedChannel}-${words.colony}` : wantedChannel
  const isWhole = (found: typeof place.channel) => found?.name.toLowerCase() === wholeName.toLowerCase()
  const channel = [find(wholeName).channel].find(isWhole) ?? place.channel
  const colony = place.colony ?? context.colonies.find(({ id }) => id === channel?.colonyId) ?? firstColony
  const colonyName = colony?.name ?? (wantedColony || 'default')
  const channelName = channel?.name ?? wantedChannel
  if (!isSpokenOf && !isWhole(channel)) return undefined
  return say(
    t(
      'Saya telah menyiapkan pengiriman pesan ke saluran **#{{channelName}}** di colony **{{colonyName}}**. Silakan konfirmasi kartu di bawah ini:',
      { channelName, colonyName },
    ),
    {
      ...proposeCall(callId('ch'), 'send_colony_channel_message', { colonyName, channelName, content: words.content?.trim() ?? '' }),
      ...(channel && { channelId: channel.id }),
    },
  )
}

const directPatterns = [
  String.raw`(?:${sends}|balas)\s+(?:(?:dm|pesan\s+langsung|pesan)\b)?\s*(?:(?:kepada|ke)\b)?\s*(?!(?:dm|pesan|kepada|ke)\b)(?<rest>[^\s:,].*)`,
  String.raw`send\s+(?:an?\s+)?(?:dm|(?:direct\s+)?message)\s+to\s+(?<rest>[^\s:,].*)`,
  String.raw`^${politeness}(?:dm|tell)\s+(?<rest>[^\s:,][^:\n]*:.+)`, // not "tell me more"
].map((source) => new RegExp(source, 'i'))
const word = String.raw`[^\s:,]+`
/** Up to three words are the name when a colon or "bilang" follows: "Sari Dewi: …" isn't meant for another Sari. */
const recipientPattern = new RegExp(
  String.raw`^(?<recipient>${word}(?:\s+${word}){0,2}?(?=${separator})|${word})(?:${separator}|[\s,]+)(?<content>.+)`,
  'i',
)
const afterWord = new RegExp(String.raw`^(?:${separator}|\s*,\s*)(?<content>.+)`, 'i')
const afterFullName = new RegExp(String.raw`^(?:${separator}|[\s,]+)(?<content>.+)`, 'i')

function readRecipient(rest: string, { people = [] }: AgentContext): { recipient: string; content: string } | undefined {
  // A name of several words counts when somebody bears it.
  for (const { name } of people) {
    const isMeant = name !== '' && rest.toLowerCase().startsWith(name.toLowerCase())
    const ending = name.includes(' ') ? afterFullName : afterWord
    const content = isMeant ? ending.exec(rest.slice(name.length))?.groups?.content : undefined
    if (content) return { recipient: name, content }
  }
  const { recipient, content } = recipientPattern.exec(rest)?.groups ?? {}
  return recipient && content ? { recipient, content } : undefined
}

const messageIntros: Record<'none' | 'one' | 'several', KnownText> = {
  none: 'Saya belum tahu siapa **{{recipient}}**. Tulis nama lengkapnya, atau nama penggunanya dengan "@".',
  one: 'Siap! Saya telah menyiapkan pesan langsung (DM) untuk **{{recipient}}**. Periksa detail di bawah sebelum mengirim:',
  several: 'Siapa yang Anda maksud dengan **{{recipient}}**? Pilih penerimanya di bawah:',
}

function readDirectMessage(text: string, context: AgentContext, t: Translate): AgentReply | undefined {
  const rest = directPatterns.map((pattern) => pattern.exec(text)?.groups?.rest).find(Boolean)
  const message = rest && readRecipient(rest, context)
  if (!message) return undefined
  const found = findRecipients(context.people ?? [], message.recipient)
  const [person, another] = found
  const recipient = person && !another ? person.name : withoutAt(message.recipient)
  const call = proposeCall(callId('dm'), 'send_direct_message', { recipient, content: message.content.trim() })
  const intro = messageIntros[another ? 'several' : person ? 'one' : 'none']
  return say(t(intro, { recipient }), withRecipients(call, found))
}

const channelWords = /#|\b(?:channel|saluran|colony)\b/i
const privateWords = /@|\b(?:dm|langsung|direct)\b/i

/** A person of the name that was written comes before a channel, unless a channel is spoken of. */
function readMessage(text: string, context: AgentContext, t: Translate): AgentReply | undefined {
  const [address = ''] = text.split(new RegExp(separator, 'i'))
  if (channelWords.test(address)) return readChannelMessage(text, context, t, true) ?? readDirectMessage(text, context, t)
  const direct = readDirectMessage(text, context, t)
  const isPrivate = privateWords.test(address) || direct?.toolCalls.some(({ recipientIds }) => recipientIds)
  return (isPrivate ? undefined : readChannelMessage(text, context, t, false)) ?? direct
}

const beginnings = ['colony', 'colonies', 'komunitas', 'community', 'gabung', 'join', 'teman', 'friend']

/** How to found or join a colony, and how to find a friend. */
function explainBeginnings(plain: string, t: Translate): AgentReply | undefined {
  if (!beginnings.some((word) => plain.includes(word))) return undefined
  const ways: KnownText[] = [
    '- **Membuat colony**: tekan ikon rumah di menu kiri, buka **Colony**, lalu tekan **Buat Colony**.',
    '- **Bergabung dengan colony**: di halaman yang sama, buka **Jelajahi Colony**, lalu pilih satu atau masukkan kode undangan.',
    '- **Menambah teman**: tekan ikon rumah, buka **Teman**, lalu tekan **Tambah Teman**.',
  ]
  return say(ways.map((way) => t(way)).join('\n'))
}

/** In a channel everybody reads it, and nothing is sent from there: then it names nobody's friends or colonies. */
function help(context: AgentContext, t: Translate): AgentReply {
  const colony = communitiesOf(context)[0]
  const channel = exampleChannel(context, colony)?.name ?? 'umum'
  const friend = context.friends[0]?.name ?? t('teman')
  const ofMessages = [
    t('2. 💬 **Kirim pesan ke channel**: *"Kirim pesan ke #{{channel}} di colony {{colony}}: Halo semua!"*', {
      channel,
      colony: colony?.name ?? 'as',
    }),
    t('3. ✉️ **Balas Direct Message**: *"Kirim DM ke {{friend}}: Aku lagi di jalan ya"*', { friend }),
  ]
  const sayings = [
    t('Halo! Saya adalah **Quorvane AI Command Center**. Anda dapat meminta saya untuk:'),
    t('1. 🚀 **Membuka aplikasi**: *"Buka Velbrook Whiteboard"*, *"Nonton YouTube Watch Together"*, *"Main catur"*'),
    ...(context.people ? ofMessages : []),
  ]
  return say(`${sayings.join('\n')}\n\n${t('Apa yang ingin Anda lakukan sekarang?')}`)
}

/** Answers without any service: one of the canned artifacts, one proposed action, or what can be asked for. */
export function offlineIntentParser(text: string, context: AgentContext, t = translatorFor('id')): AgentReply {
  const wish = text.trim()
  const plain = wish.toLowerCase()
  return openApp(plain, t) ?? readMessage(wish, context, t) ?? explainBeginnings(plain, t) ?? help(context, t)
}
