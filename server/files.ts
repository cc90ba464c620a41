import { createHash } from 'node:crypto'
import type { Hono } from 'hono'
import { isRecord, type UnknownRecord } from '@/core/shapes'
import { Refusal, tooLarge } from './refusal'
import { filesAddress } from './store/fileNames'
import type { Store } from './store/Store'

export type Files = ReturnType<typeof createFiles>

const looseFor = 24 * 60 * 60_000
/** In one body. A colony that is founded with all its emoji sends 501. */
const mostFiles = 600
const holdsAddress = /(url|avatars?|banners?|image|icon|cover|thumbnail)$/i
// Only what a page can draw or play opens in it; everything else downloads.
const opensInPage = /^(image\/(png|jpeg|gif|webp|avif|svg\+xml|bmp|x-icon)|audio\/[\w.+-]+|video\/[\w.+-]+)$/

export function createFiles(store: Store) {
  /** Same content, same address. */
  function keep(dataUrl: string): string {
    const { type, bytes } = parseDataUrl(dataUrl)
    const fileName = createHash('sha256').update(type).update(bytes).digest('hex').slice(0, 40)
    store.files.add(fileName, type, bytes)
    return filesAddress + fileName
  }

  /** The same record with a file's address wherever a key for addresses held the whole file. */
  function keepPictures(body: UnknownRecord): UnknownRecord {
    let files = 0
    const count = (dataUrl: string): string => {
      files += 1
      if (files > mostFiles) throw tooLarge() // while nothing is stored yet: that takes long
      return dataUrl
    }
    replaceFiles(body, count)
    return files > 0 ? replaceFiles(body, keep) : body
  }

  let whenForgotten = () => {}

  /** For a record that goes: so do its files, but for those that another record names. Looking for these takes a while. */
  function forget(record: object): void {
    const text = JSON.stringify(record)
    if (!text.includes(filesAddress)) return
    store.files.noteGone(text)
    store.afterwards(whenForgotten)
  }

  /**
   * Drops the files that no record has named for a day: a file is stored before the record that names it. Everybody else's
   * requests go on between its steps.
   */
  function* sweep(): Generator<void> {
    const noteNext = (after: string) => store.transaction(() => store.files.noteLoose(after))
    for (let last = noteNext(''); last !== null; last = noteNext(last)) yield
    for (const records of store.textsNaming(filesAddress)) {
      store.transaction(() => records.forEach(store.files.noteNamed))
      yield
    }
    while (store.files.removeLoose(new Date(Date.now() - looseFor))) yield
  }

  return {
    keep,
    keepPictures,
    forget,
    onForgotten(tell: () => void): void {
      whenForgotten = tell
    },
    sweep,
  }
}

type Replace = (dataUrl: string) => string

function replaceFiles(body: UnknownRecord, replace: Replace): UnknownRecord {
  return Object.fromEntries(Object.entries(body).map(([key, value]) => [key, replaceIn(value, holdsAddress.test(key), replace)]))
}

function replaceIn(value: unknown, isAddress: boolean, replace: Replace): unknown {
  if (Array.isArray(value)) return value.map((entry) => replaceIn(entry, isAddress, replace))
  if (isRecord(value)) return replaceFiles(value, replace)
  return isAddress && typeof value === 'string' && value.startsWith('data:') ? replace(value) : value
}

function parseDataUrl(dataUrl: string): { type: string; bytes: Buffer } {
  const comma = dataUrl.indexOf(',')
  const head = dataUrl.slice('data:'.length, comma).toLowerCase()
  const [type = ''] = head.split(';', 1) // the others may be millions
  if (!dataUrl.startsWith('data:') || comma < 0) throw new Refusal(400, 'Berkas ini tidak bisa dibaca.')
  const content = dataUrl.slice(comma + 1)
  const isBase64 = `${head};`.includes(';base64;')
  const bytes = isBase64 ? Buffer.from(content, 'base64') : Buffer.from(decodeText(content))
  return { type: /^[\w.+-]+\/[\w.+-]+$/.test(type) ? type : 'application/octet-stream', bytes }
}

function decodeText(content: string): string {
  try {
    return decodeURIComponent(content)
  } catch {
    return content
  }
}

/** Pictures are drawn by their address alone, so files need no token; no script in them can run. */
export function serveFiles(app: Hono, store: Store): void {
  app.get('/v1/community/files/:name', (c) => {
    const file = store.files.get(c.req.param('name'))
    if (!file) return c.json({ message: 'Berkas ini tidak ditemukan.', success: false }, 404)
    const isShown = opensInPage.test(file.type)
    const range = wantedRange(c.req.header('Range'), file.bytes.length)
    const part = range ? file.bytes.subarray(range.start, range.end + 1) : file.bytes
    return new Response(new Uint8Array(part), {
      status: range ? 206 : 200,
      headers: {
        'Content-Type': isShown ? file.type : 'application/octet-stream',
        'Content-Disposition': isShown ? 'inline' : 'attachment',
        'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; img-src data:; media-src 'self'; sandbox",
        'X-Content-Type-Options': 'nosniff',
        'Cache-Control': 'public, max-age=31536000, immutable',
        'Accept-Ranges': 'bytes',
        ...(range && { 'Content-Range': `bytes ${range.start}-${range.end}/${file.bytes.length}` }),
      },
    })
  })
}

/** Players jump inside a sound or a video by asking for a part of it. */
function wantedRange(header: string | undefined, size: number): { start: number; end: number } | undefined {
  const [, from = '', to = ''] = header?.match(/^bytes=(\d*)-(\d*)$/) ?? []
  if (from === '' && to === '') return undefined
  const start = from === '' ? Math.max(0, size - Number(to)) : Number(from)
  const end = from === '' || to === '' ? size - 1 : Math.min(Number(to), size - 1)
  return start <= end ? { start, end } : undefined
}
