/*
 * Holds three complete replies, each a short text around an artifact whose source is imported as
 * raw text. They are put together once, when the module loads, so their wording is fixed in
 * Indonesian and reading one costs nothing more.
 */
import calculator from './demos/calculator.html?raw'
import emblem from './demos/emblem.svg?raw'
import pong from './demos/pong.html?raw'

type Demo = { intro: string; identifier: string; type: string; title: string; content: string; closing: string }

/**
 * The tag has the form that the system prompt asks of the model, so a canned artifact reads like a
 * generated one. Trimming drops the line break at the end of a source file, which would otherwise
 * leave an empty line before the closing tag.
 */
const buildReply = ({ intro, identifier, type, title, content, closing }: Demo): string =>
  `${intro}

<antArtifact identifier="${identifier}" type="${type}" title="${title}">
${content.trim()}
</antArtifact>

${closing}`

/** What the assistant can show before anybody has set a key: three little programs that work. */
export const cannedReplies = {
  calculator: buildReply({
    intro: 'Berikut adalah aplikasi **Kalkulator Modern Interaktif** yang telah saya buatkan khusus untuk Anda dalam bentuk **Artifact**:',
    identifier: 'interactive-calculator',
    type: 'text/html',
    title: 'Kalkulator Modern Interaktif',
    content: calculator,
    closing: 'Klik kartu di atas untuk membuka dan mencoba aplikasi di panel Artifacts!',
  }),
  game: buildReply({
    intro: 'Berikut adalah mini game **Retro Pong Arcade** yang saya rancang menggunakan HTML5 Canvas dalam bentuk **Artifact**:',
    identifier: 'retro-pong-game',
    type: 'text/html',
    title: 'Retro Pong Arcade Game',
    content: pong,
    closing: 'Klik kartu di atas untuk memainkan game ini secara langsung di panel Artifacts!',
  }),
  emblem: buildReply({
    intro: 'Tentu! Berikut adalah contoh **Vector Art Badge** yang dibuat dalam format SVG sebagai **Artifact**:',
    identifier: 'quorvane-neon-emblem',
    type: 'image/svg+xml',
    title: 'Quorvane Neon Cyber Emblem',
    content: emblem,
    closing: 'Artifacts mendukung preview interaktif, inspeksi kode, serta unduh langsung.',
  }),
}
