/*
 * Answers a command with prepared lines instead of running anything. The lowercased command is
 * held against a table of beginnings, and the first row that fits builds the lines. These are
 * translated one by one and joined below a notice that nothing was really run. A command that no
 * row knows gets a line that repeats it under the app's name.
 */
import { settings } from '@/core/settings'
import { type Translate, translateIfKnown } from '@/ui/translation/translate'

type Reply = (text: string, botName: string) => string[]

/**
 * "/IMAGINE  Prompt: kucing oren " leaves "kucing oren". When nothing is left after the cut, the
 * city stands in, so the quotes in the reply are never empty.
 */
const promptOf = (text: string): string => text.replace(/^\/imagine\s*(prompt:)?/i, '').trim() || 'futuristic neon city'

const samplePicture = (): string => settings.samplePicture || `${window.location.origin}/art/danau.svg`

/** The first beginning that fits decides. */
const replies: [beginnings: string[], reply: Reply][] = [
  [
    ['/quinzel'],
    () => [
      '🟩🟨⬛🟩🟨 **Quinzel Harian #482**',
      '🎯 Tantangan hari ini: tebak satu kata lima huruf dalam enam kali percobaan.',
      '👥 Ajak anggota koloni mencoba dengan `/quinzel [tebakan]`!',
    ],
  ],
  [['/imagine'], (text, botName) => [`🎨 **${botName} v6**`, `🖌️ "${promptOf(text)}"`, '✅ Gambar selesai dirender.', '', samplePicture()]],
  [
    ['/farm'],
    () => [
      '🐔 **Furrowdale Valley**',
      '🌽 Panen berhasil: **24 jagung**, **12 wortel** dan **150 koin koloni**.',
      '🏡 Lembah bersama naik ke level 4!',
    ],
  ],
  [
    ['/orbweld'],
    () => [
      '🚀 **ORBWELD: Gema di Orbit Jauh**',
      '⚠️ Darurat! Kapal koloni menabrak anomali gravitasi di atas planet yang jauh.',
      '🗳️ Pilihan tim: `/orbweld vote stabilizer` atau `/orbweld vote thrusters`',
    ],
  ],
  [
    ['/wardlock-bot', '/warn'],
    () => ['🛡️ **Moderasi Otomatis Wardlock-bot**', '📋 Di sini akan berdiri tindakan yang dicatat di log audit koloni.'],
  ],
  [
    ['/scribbet'],
    () => ['🎨 **Scribbet Party**', '✏️ Lobi menggambar sudah dibuka! Masuk ke saluran suara dan klik kartunya untuk mulai menggambar.'],
  ],
  [['/play', '/humbeat'], () => ['🎵 **Humbeat Music**', '🎧 Sekarang diputar di saluran suara: **Live Study Stream**, volume 100%.']],
  [
    ['/forge', '/lore', '/trivia'],
    () => ['💍 **Brannock Forge**', '⚒️ Artefak baru telah ditempa, dan koloni mendapat bonus reputasi 10%.'],
  ],
]

/** What a sample app says to a command. Nothing of it happens, so that comes first. */
export function cannedBotReply(text: string, botName: string, t: Translate): string {
  // Lowercase serves the comparison alone. The row gets the text as it was typed, so a prompt
  // keeps its capitals.
  const command = text.toLowerCase()
  // The command has to contain the whole beginning: "/farm harvest" fits "/farm", but "/far" does
  // not and falls through to the general line.
  const known = replies.find(([beginnings]) => beginnings.some((beginning) => command.startsWith(beginning)))
  const lines = known?.[1](text, botName).map((line) => translateIfKnown(line, t)) ?? [
    `🤖 **${botName}**: ${t('Perintah {{command}}', { command: `\`${text}\`` })}`,
  ]
  return [t('Tidak ada yang benar-benar dijalankan.'), ...lines].join('\n')
}
