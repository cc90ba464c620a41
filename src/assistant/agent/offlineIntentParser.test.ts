/*
 * Runs the offline parser on whole sentences and checks what comes back: a proposed action, or a
 * text when nothing is proposed. One small world of colonies, channels and people serves nearly
 * all cases, and its names overlap so that the order of the parser's steps shows in the result:
 * apps first, then messages, then explanations, then help. The later tests feed the help's own
 * examples and the start screen's prompts back in, so a change of wording there can fail here.
 */
import { expect, test } from 'vitest'
import { translatorFor } from '@/ui/translation/translate'
import { aiPromptPresets } from '../command-center/aiPromptPresets'
import type { AgentContext } from './agentContext'
import { offlineIntentParser } from './offlineIntentParser'

const nobody: AgentContext = { colonies: [], channels: [], friends: [] }

const friends = [
  { id: 'u1', name: 'Sari Ayu', username: 'sari_a', isFriend: true },
  { id: 'u2', name: 'Rekanto', username: 'rk', isFriend: true },
  { id: 'u3', name: 'Putri', username: 'ayu', isFriend: true },
]

/**
 * The order counts: without a known colony the first community is preferred, so "general" means
 * ch_1 although hub_b has one too. The direct conversation and the voice channel stand before the
 * text channels to show that they are passed over. Rekha's username is the beginning of the
 * friend's name Rekanto.
 */
const context: AgentContext = {
  ...nobody,
  colonies: [
    { id: 'quorvane', name: 'Pesan Langsung' },
    { id: 'hub_a', name: 'Pendaki Nusantara' },
    { id: 'hub_b', name: 'Tech' },
  ],
  channels: [
    { id: 'dm-a-b', name: 'Gene', colonyId: 'quorvane', type: 'text' },
    { id: 'ch_voice', name: 'general voice', colonyId: 'hub_b', type: 'voice' },
    { id: 'ch_1', name: 'general', colonyId: 'hub_a', type: 'text' },
    { id: 'ch_2', name: 'General', colonyId: 'hub_b', type: 'text' },
    { id: 'ch_3', name: 'Rapat', colonyId: 'hub_b', type: 'text' },
    { id: 'ch_4', name: 'general-keluarga', colonyId: 'hub_b', type: 'text' },
  ],
  friends,
  people: [...friends, { id: 'u4', name: 'Rekha Dewi', username: 'rekan' }],
}

/**
 * Arguments win over the text, so a case that expects words also fails when an action is proposed.
 */
const ask = (text: string, world = context) => {
  const { toolCalls, replyText } = offlineIntentParser(text, world)
  return toolCalls[0]?.parsedArgs ?? replyText
}
const toChannel = (colonyName: string, channelName: string, content: string) => ({ colonyName, channelName, content })

// Sentences that yield a text. The first three get an artifact, the rest fall through to the help:
// "apps please" is more than the whole word "apps", "apa" and "siapa" mark questions, and "buat"
// looks only among things that are made, where no rule knows "video".
test.each([
  ['Buatkan aplikasi kalkulator web interaktif lengkap dengan riwayat perhitungan', 'identifier="interactive-calculator" type="text/html"'],
  ['Buatkan mini game arcade retro di canvas HTML5 yang bisa langsung dimainkan', 'identifier="retro-pong-game" type="text/html"'],
  ['gambar SVG dong', 'identifier="quorvane-neon-emblem" type="image/svg+xml"'],
  ['apps please', 'Quorvane AI Command Center'],
  ['Kirim pesan ke', 'Quorvane AI Command Center'],
  ['ada yang simpan video rapat?', 'Quorvane AI Command Center'],
  ['siapa yang mau main catur nanti malam', 'Quorvane AI Command Center'],
  ['video rapat?', 'Quorvane AI Command Center'],
  ['buat ringkasan video rapat ini', 'Quorvane AI Command Center'],
  ['nonton video apa malam ini?', 'Quorvane AI Command Center'],
  ['Run a video call with Putri', 'Quorvane AI Command Center'],
  ['tell me a story', 'Quorvane AI Command Center'],
])('%s', (text, part) => expect(ask(text)).toContain(part))

// Sentences that yield an action. In "#general keluarga" the second word names no colony, so it
// joins the channel's name and finds "general-keluarga". "general manajer" finds no such channel,
// and with no "#" or "channel" in the address it stays a private message. Only the part before the
// colon decides the kind, so "#general" inside a message to Putri changes nothing.
test.each([
  ['Buka Velbrook Whiteboard', { appId: 'velbrook-whiteboard', appName: 'Velbrook Whiteboard', mode: 'standalone' }],
  ['apps', { appId: 'apps-view', appName: 'Aplikasi & Aktivitas', mode: 'navigation' }],
  ['catur yuk', { appId: 'quorvane-chess', appName: 'Quorvane Chess', mode: 'standalone' }],
  ['ayo nonton video bareng', { appId: 'watch-together', appName: 'YouTube Watch Together', mode: 'standalone' }],

  ['Kirim ke #General Tech: Rapat jam 3', toChannel('Tech', 'General', 'Rapat jam 3')],
  ['kirim ke colony tech general: Halo https://a.b/C', toChannel('Tech', 'General', 'Halo https://a.b/C')],
  ['kirim ke #general: halo semua', toChannel('Pendaki Nusantara', 'general', 'halo semua')],
  ['Kirim pesan ke #general: halo\nbaris kedua', toChannel('Pendaki Nusantara', 'general', 'halo')],
  ['kirim pesan ke #rapat: halo', toChannel('Tech', 'Rapat', 'halo')],
  ['Kirim pesan ke channel general di colony Tech: Halo', toChannel('Tech', 'General', 'Halo')],
  ['kirim pesan ke general: halo', toChannel('Pendaki Nusantara', 'general', 'halo')],
  ['kirim pesan ke channel ayu: halo', toChannel('Pendaki Nusantara', 'ayu', 'halo')],
  ['kirim pesan ke #General-Keluarga: rahasia', toChannel('Tech', 'general-keluarga', 'rahasia')],
  ['kirim pesan ke #general keluarga: rahasia', toChannel('Tech', 'general-keluarga', 'rahasia')],
  ['kirim pesan ke general manajer: rahasia', { recipient: 'general manajer', content: 'rahasia' }],

  ['kirim pesan ke Putri: halo', { recipient: 'Putri', content: 'halo' }],
  ['kirim pesan ke gen: rahasia', { recipient: 'gen', content: 'rahasia' }],
  ['kirim dm ke general: halo', { recipient: 'general', content: 'halo' }],
  ['kirim dm ke Putri: nonton video lucu', { recipient: 'Putri', content: 'nonton video lucu' }],
  ['kirim pesan ke Putri: cek #general ya', { recipient: 'Putri', content: 'cek #general ya' }],

  ['kirim pesan ke Sari Dewi: rahasia', { recipient: 'Sari Dewi', content: 'rahasia' }],
  ['kirim pesan ke sari ayu halo apa kabar', { recipient: 'Sari Ayu', content: 'halo apa kabar' }],
  ['tolong kirim pesan ke Putri, aku terlambat', { recipient: 'Putri', content: 'aku terlambat' }],
  ['post in #rapat: halo', toChannel('Tech', 'Rapat', 'halo')],
  ['balas rekanto bilang Oke', { recipient: 'Rekanto', content: 'Oke' }],
  ['Kirim DM ke @ayu: Halo', { recipient: 'Putri', content: 'Halo' }],
  ['Kirimkan pesan ke Putri: halo', { recipient: 'Putri', content: 'halo' }],
  ['please tell Sari Ayu: see you at 7:30', { recipient: 'Sari Ayu', content: 'see you at 7:30' }],
  ['dm @ayu: halo', { recipient: 'Putri', content: 'halo' }],
  ['kirimkan pesan ke #rapat: halo', toChannel('Tech', 'Rapat', 'halo')],
  ['balas siapa bilang oke', { recipient: 'siapa', content: 'oke' }],
  ['Kirim pesan langsung kepada @sari_a Sampai besok', { recipient: 'Sari Ayu', content: 'Sampai besok' }],
])('%s', (text, args) => expect(ask(text)).toEqual(args))

test('a private message bears the id of whoever is meant, and asks where that may be two', () => {
  const propose = (text: string) => {
    const { toolCalls, replyText } = offlineIntentParser(text, context)
    return [toolCalls[0]?.recipientIds, replyText]
  }
  // After "@" the username decides alone, so just u4 is meant. Without it, the friend Rekanto
  // holds "rekan" and comes first, followed by u4, whose username is exactly that. For a stranger
  // the ids stay undefined, not empty, so the recipient can still be looked up later.
  expect(propose('kirim dm ke @rekan: halo')).toEqual([['u4'], expect.stringContaining('**Rekha Dewi**')])
  expect(propose('kirim dm ke rekan: halo')).toEqual([['u2', 'u4'], expect.stringContaining('Siapa yang Anda maksud')])
  expect(propose('kirim dm ke Rekha Dewi: halo')).toEqual([['u4'], expect.any(String)])
  expect(propose('kirim dm ke siapa: halo')).toEqual([undefined, expect.stringContaining('Saya belum tahu siapa')])
})

// Either keyword brings the same full list of ways, which is why both questions are held against
// both lines.
test.each(['Bagaimana cara membuat colony?', 'how do I add a friend'])('"%s" gets the way there', (question) => {
  expect(ask(question)).toContain('tekan **Buat Colony**')
  expect(ask(question)).toContain('tekan **Tambah Teman**')
})

test('its own examples do what they say', () => {
  const examples = [...String(ask('tolong')).matchAll(/\*"(.+?)"\*/g)].map(([, example = '']) => ask(example))
  // The first three quoted examples open apps; what is left are the two messages, filled with the
  // first community's channel and the first friend.
  expect(examples.slice(3)).toEqual([
    toChannel('Pendaki Nusantara', 'general', 'Halo semua!'),
    { recipient: 'Sari Ayu', content: 'Aku lagi di jalan ya' },
  ])
})

// A preset that the parser doesn't understand would end in the help, whose heading is looked for
// here.
test.each(aiPromptPresets.flatMap(({ prompt, title }) => [prompt, translatorFor('en')(title)]))('the start screen asks for "%s"', (text) =>
  expect(offlineIntentParser(text, context).replyText).not.toContain('Quorvane AI Command Center'),
)

test('whoever reads English is answered in English, and its examples are understood too', () => {
  const { replyText } = offlineIntentParser('help', context, translatorFor('en'))
  // The examples are parsed with the default translator: the language changes the reply, not what
  // is understood.
  const examples = [...replyText.matchAll(/\*"(.+?)"\*/g)].map(([, example = '']) => ask(example))
  expect(examples).toEqual([
    expect.objectContaining({ appId: 'velbrook-whiteboard' }),
    expect.objectContaining({ appId: 'watch-together' }),
    expect.objectContaining({ appId: 'quorvane-chess' }),
    toChannel('Pendaki Nusantara', 'general', 'Hello everyone!'),
    { recipient: 'Sari Ayu', content: 'I am on my way' },
  ])
})

test('without any colony or friend the help names examples', () => {
  const help = ask('', { ...nobody, people: [] })
  expect(help).toContain('di colony as: Halo semua!')
  expect(help).toContain('Kirim DM ke teman: Aku lagi di jalan ya')
  // Undefined people mean that nothing can be sent from there, so the help drops both message
  // examples, even though colonies and friends are given.
  expect(ask('', { ...context, people: undefined }), 'in a channel').not.toContain('Kirim')
})
