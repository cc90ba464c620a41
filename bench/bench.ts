/*
 * Runs the measures one after another against a single place, prints each table row as soon as it
 * is known, and after a full run writes the README. Each measure returns rows of raw figures;
 * `line` reduces them to median, 95th percentile, worst and ratio. The scripts of the bare page
 * are put beside the built page before the place opens, so a finished build has to be there. The
 * place is closed even when a measure throws, but then no README is written.
 */
import { copyFileSync, mkdirSync, writeFileSync } from 'node:fs'
import { cpus } from 'node:os'
import { join } from 'node:path'
import { listParts, type Output } from './listParts'
import { arriving } from './measures/arriving'
import { broadcasting } from './measures/broadcasting'
import { calling, watchingCameras } from './measures/calling'
import { drawing } from './measures/drawing'
import { opening } from './measures/opening'
import { remembering } from './measures/remembering'
import { sharing } from './measures/sharing'
import { starting } from './measures/starting'
import { switching } from './measures/switching'
import { typing } from './measures/typing'
import type { Row } from './measuring'
import { openPlace } from './openPlace'

/**
 * The keys are the names that the command line accepts, and their order is the order of running
 * and of the table.
 */
const measures = { typing, arriving, opening, switching, starting, remembering, broadcasting, calling, watchingCameras, drawing, sharing }

/**
 * Three significant digits: 1234.5 becomes `1,230` and 0.04567 becomes `0.0457`. A figure that
 * does not exist leaves its cell empty.
 */
const show = (figure: number | undefined): string => figure?.toLocaleString('en', { maximumSignificantDigits: 3 }) ?? ''

/**
 * Takes a figure that was really measured and never interpolates. Of 8 figures, share 0.5 picks
 * index 4, the fifth smallest; share 1 would give index 8 and is held at 7, the worst. With no
 * figures the index is -1, so the result is undefined.
 */
const figureAt = (figures: number[], share: number): number | undefined =>
  figures.toSorted((a, b) => a - b)[Math.min(figures.length - 1, Math.floor(share * figures.length))]

/**
 * A single figure stands alone, since its median, 95th percentile and worst would be the same
 * number three times. No figures at all give an empty cell.
 */
const spread = (figures: number[]): string => {
  const shown = [0.5, 0.95, 1].map((share) => show(figureAt(figures, share)))
  return figures.length > 1 ? shown.join(' · ') : (shown[0] ?? '')
}

function line({ measure, aim, own, bare = [] }: Row): string {
  const [median, bareMedian] = [figureAt(own, 0.5), figureAt(bare, 0.5)]
  // The ratio compares medians. It stays empty when a measure has no bare counterpart, and also
  // when the bare median is 0, which would otherwise divide to infinity.
  const ratio = median !== undefined && bareMedian ? median / bareMedian : undefined
  return `| ${[measure, aim, spread(own), spread(bare), show(ratio)].join(' | ')} |`
}

const partsTable = (parts: [name: string, kilobytes: number][]): string =>
  ['| Part | KB, compressed |', '| --- | --- |', ...parts.map(([name, size]) => `| ${name} | ${show(size)} |`)].join('\n')

const readme = (table: string, { first, later }: ReturnType<typeof listParts>): string => `# What Quorvane costs

\`npm run bench\` builds the page, fills a local service with a colony of 200 people, and measures in Chromium what people wait for. Beside each figure stands that of a bare page: the same screen as dead HTML, with the least plain script that does the same (\`bare/page.js\`), in the same run. \`npm run bench -- typing\` runs one of the \`measures/\`.

Figures are the median, the 95th percentile and the worst, in milliseconds unless the line says otherwise. Keys, messages and channels count the work of the page's main thread up to the frame that shows them; starts, frames and sockets count time.

A frame can come late although the page had little to do: now and then a browser gives memory back, and a virtual machine halts all of its threads meanwhile. So beside the time from frame to frame stands the work for each.

The phone of the cold starts is this machine with a processor four times slower, 1.6 Mbit a second and 150 ms of delay.

Of a cold start the table also says what the page's main thread does. It waits: for the line, and for other threads that read the scripts. It runs each file for the first time. It draws: React's work above all, and nearly half of it is the browser's, which compiles each function as it is first called. And it lays out and paints. With answers 150 ms late both starts keep their aim. On the phone the first screen does, while the open channel takes somewhat longer: the line alone needs two seconds for its scripts. Without a delay neither does, with three to three and a half times the bare page instead of two and a half: its own drawing costs a page that is made by script more than the bare page needs in all.

${table}

${cpus().length} × ${cpus()[0]?.model}, ${new Date().toISOString().slice(0, 10)}

## What the first script is made of

${partsTable(first)}

## What comes when it is wanted

${partsTable(later)}
`

/** Runs the measures of these names; all of them make a new README. */
export async function bench(names: string[], output: Output[]): Promise<void> {
  // Inside the built page's folder, so that the service hands these files out under `/bare/`.
  const folder = join(process.env.QUORVANE_DIST ?? 'dist', 'page/bare')
  mkdirSync(folder, { recursive: true })
  copyFileSync('bench/bare/page.js', join(folder, 'page.js'))
  // Has no list of messages, so `page.js` draws nothing here and only keeps what its socket hears.
  writeFileSync(join(folder, 'empty.html'), '<!doctype html><script src="/bare/page.js"></script>')

  const place = await openPlace()
  const lines = ['| Measure | Aim | Quorvane | Bare page | Ratio |', '| --- | --- | --- | --- | --- |']
  console.log(lines.join('\n'))
  try {
    for (const [name, measure] of Object.entries(measures)) {
      // No names means all measures.
      if (names.length > 0 && !names.includes(name)) continue
      // Awaited one by one: two measures at once would compete for the processor and spoil each
      // other's figures.
      const measured = (await measure(place)).map(line)
      console.log(measured.join('\n'))
      lines.push(...measured)
    }
  } finally {
    await place.close()
  }
  // A run of chosen measures only prints, because it would replace the full table with a part of
  // it.
  if (names.length === 0) writeFileSync('bench/README.md', readme(lines.join('\n'), listParts(output)))
}
