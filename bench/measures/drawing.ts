/*
 * Measures how smoothly a pencil draws on a board that already holds 1,000 strokes, in the page
 * and in the editor alone. The bare editor is built first; then the page's board is filled through
 * a second person's socket and drawn on. Afterwards the same browser page loads the bare editor at
 * the same size, gets the same strokes through `window.lay`, and `draw` repeats the same hand
 * movements.
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from '@playwright/test'
import { io } from 'socket.io-client'
import { build } from 'vite'
import { framesWhile, type Row } from '../measuring'
import type { Place } from '../openPlace'

/**
 * Laid out 25 to a row, which gives 40 rows. Stroke 26, for example, starts at x = 40 + 42 × 1 =
 * 82 and y = 120 + 16 × 1 = 136.
 */
const count = 1_000
const points = 150
const pace = 8 // milliseconds between two moves of the hand

/** A wave drawn by hand, as the editor keeps it. */
const strokes = Array.from({ length: count }, (_, place) => ({
  id: `stroke_${place}`,
  type: 'freedraw',
  version: 1,
  versionNonce: place + 1,
  x: 40 + 42 * (place % 25),
  y: 120 + 16 * Math.floor(place / 25),
  width: 40,
  height: 12,
  strokeColor: '#e03131',
  strokeWidth: 1,
  opacity: 100,
  simulatePressure: true,
  pressures: [],
  points: Array.from({ length: points }, (_, at) => [(40 * at) / points, Math.round(300 * Math.sin(at / 8 + place)) / 100]),
}))

/** Somebody who has the board open too, and has drawn all that. */
async function fill(place: Place, channelId: string): Promise<void> {
  const socket = io(place.service.origin, { path: '/api/socket.io', transports: ['websocket'], auth: { token: place.writer.token } })
  await new Promise((connected) => socket.once('connect', () => connected(undefined)))
  // Ten messages of 100 strokes each.
  for (let at = 0; at < count; at += 100) {
    const payload = { elements: strokes.slice(at, at + 100) }
    socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'EXCALIDRAW_SYNC', payload })
  }
  // Asks for the whole state after sending. The listener below is added in the same turn of the
  // event loop, so the answer can't arrive before it.
  socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'EXCALIDRAW_QUERY_STATE' })
  await new Promise<void>((held) => {
    // Only an event that carries all 1,000 strokes ends the wait; a smaller part doesn't. Leaving
    // earlier could cut off what is still on its way.
    socket.on('COMMUNITY_CALL_ACTIVITY_EVENT', ({ payload }) => payload?.elements?.length === count && held())
  })
  socket.disconnect()
}

/**
 * The fallback keeps the arithmetic going when the canvas has no box.
 */
const boxOf = async (page: Page) => (await page.locator('canvas.interactive').boundingBox()) ?? { x: 0, y: 0, width: 1440, height: 900 }

/** On the board of the page, wherever that lies. */
async function draw(place: Place, page: Page) {
  const { x, y } = await boxOf(page)
  // Chooses the pencil. The key reaches the editor because the caller has clicked on the canvas
  // before.
  await page.keyboard.press('p')
  await page.waitForTimeout(1_500)
  return framesWhile(place.browser, page, async () => {
    for (let stroke = 0; stroke < 3; stroke++) {
      const [left, top] = [x + 300, y + 250 + 100 * stroke]
      await page.mouse.move(left, top)
      await page.mouse.down()
      const start = performance.now()
      // 200 moves, 8 ms apart, make a wave 400 pixels wide in about 1.6 seconds. Each is timed
      // from the start of its stroke, so a late move doesn't delay the rest.
      for (let move = 1; move <= 200; move++) {
        await page.mouse.move(left + 2 * move, top + 30 * Math.sin(move / 10))
        await page.waitForTimeout(Math.max(0, start + pace * move - performance.now()))
      }
      await page.mouse.up()
    }
  })
}

async function buildBareEditor(): Promise<void> {
  const outDir = join(process.env.QUORVANE_DIST ?? 'dist', 'page/bare')
  // `emptyOutDir: false` keeps the other bare files in this folder. The output names are fixed
  // because `board.html` refers to them. `define` replaces a variable that browsers don't have,
  // and selects React's production code.
  await build({
    configFile: false,
    logLevel: 'error',
    publicDir: false,
    base: '/bare/',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: {
      outDir,
      emptyOutDir: false,
      rollupOptions: { input: 'bench/bare/board.ts', output: { entryFileNames: 'board.js', assetFileNames: 'board[extname]' } },
    },
  })
  writeFileSync(
    join(outDir, 'board.html'),
    '<!doctype html><link rel="stylesheet" href="/bare/board.css"><body><script type="module" src="/bare/board.js"></script>',
  )
}

export async function drawing(place: Place): Promise<Row[]> {
  await buildBareEditor()
  const { context, page } = await place.newReader()
  await page.goto(`${place.addressOf('kecil')}?activity=whiteboard`)
  await page.locator('canvas.interactive').click({ position: { x: 20, y: 500 } })
  await fill(place, place.channelId('kecil'))
  const own = await draw(place, page)
  // Read before leaving the page: the canvas may be smaller than the window, and the bare editor
  // has to draw on an area of the same size.
  const { width, height } = await boxOf(page)

  await page.setViewportSize({ width, height })
  await page.goto(`${place.service.origin}/bare/board.html`)
  // Waits for the editor's canvas and gives it the keyboard, without which the `p` would go
  // nowhere.
  await page.locator('canvas.interactive').click({ position: { x: 20, y: 500 } })
  await page.evaluate((elements) => (window as unknown as { lay(elements: unknown): void }).lay(elements), strokes)
  const bare = await draw(place, page)
  await context.close()
  return [
    { measure: 'From frame to frame while one draws among 1,000 strokes', aim: 'as the bare editor', own: own.frames, bare: bare.frames },
    { measure: 'Work for one frame meanwhile', aim: 'as the bare editor', own: own.work, bare: bare.work },
  ]
}
