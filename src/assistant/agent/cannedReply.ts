/*
 * Builds a canned reply at each call, in the language of the given translator. The demo's intro,
 * title and closing are translated whole, while its program has just the marked texts replaced.
 * The result is an artifact tag between two paragraphs, in the form that the system prompt
 * describes.
 */
import type { KnownText } from '@/core/KnownText'
import { type Translate, translateIfKnown } from '@/ui/translation/translate'
import calculator from './demos/calculator.html?raw'
import emblem from './demos/emblem.svg?raw'
import pong from './demos/pong.html?raw'

/**
 * KnownText marks what goes through the translator; identifier and type are plain strings because
 * they must stay the same in each language.
 */
type Demo = { intro: KnownText; identifier: string; type: string; title: KnownText; content: string; closing: KnownText }

/**
 * With satisfies the entries are checked as Demo while the keys stay literal, so cannedReply
 * accepts just 'calculator', 'game' and 'emblem', and the lookup needs no fallback.
 */
const demos = {
  calculator: {
    intro: 'Berikut **Kalkulator Modern Interaktif** sebagai **Artifact**:',
    identifier: 'interactive-calculator',
    type: 'text/html',
    title: 'Kalkulator Modern Interaktif',
    content: calculator,
    closing: 'Klik kartu di atas untuk membuka dan mencoba aplikasi di panel Artifacts!',
  },
  game: {
    intro: 'Berikut adalah mini game **Retro Pong Arcade** yang saya rancang menggunakan HTML5 Canvas dalam bentuk **Artifact**:',
    identifier: 'retro-pong-game',
    type: 'text/html',
    title: 'Retro Pong Arcade Game',
    content: pong,
    closing: 'Klik kartu di atas untuk memainkan game ini secara langsung di panel Artifacts!',
  },
  emblem: {
    intro: 'Tentu! Berikut adalah contoh **Vector Art Badge** yang dibuat dalam format SVG sebagai **Artifact**:',
    identifier: 'quorvane-neon-emblem',
    type: 'image/svg+xml',
    title: 'Quorvane Neon Cyber Emblem',
    content: emblem,
    closing: 'Artifacts mendukung preview interaktif, inspeksi kode, serta unduh langsung.',
  },
} satisfies Record<string, Demo>

/** In the programs, texts stand as [[text]]. */
const readIn = (content: string, t: Translate): string => content.replace(/\[\[(.+?)\]\]/g, (_, text) => translateIfKnown(text, t))

/** What the assistant can show before anybody has set a key: three little programs that work. */
export function cannedReply(name: keyof typeof demos, t: Translate): string {
  const { intro, identifier, type, title, content, closing } = demos[name]
  // Markers are matched lazily: "[[a]] [[b]]" gives two texts, not one long one. A marker has to
  // stand on one line, since the dot doesn't match a line break.
  return `${t(intro)}

<antArtifact identifier="${identifier}" type="${type}" title="${t(title)}">
${readIn(content, t).trim()}
</antArtifact>

${t(closing)}`
}
