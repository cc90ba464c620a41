// node scripts/draw-pictures.mjs: draws the pictures that `public/` serves, from `scripts/art/` and the logo's outline.
// Run it after changing a drawing, and commit both.
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { chromium } from '@playwright/test'
import { runnerImport } from 'vite'
import { root } from './prepare.mjs'

/**
 * The outline is a TypeScript module, so Vite's runner compiles and runs it; this script thus
 * shares one outline with the page.
 */
const { logoBox, logoPath } = (await runnerImport(join(root, 'src/ui/brand/logoPath.ts'))).module

const scenes = [
  'tovik-head',
  'tovik-standing',
  'tovik-mascot',
  'tovik-friends-empty',
  'tovik-friends-pending-empty',
  'tovik-message-requests-empty',
  'tovik-colony-empty',
  'tovik-calendar-empty',
  'tovik-tasks-empty',
]
/** Pixels of each side -> how much of it the logo takes: it needs more of a small icon, and masks cut the edge away. */
const icons = [
  ['icon-16', 16, 0.94],
  ['icon-32', 32, 0.86],
  ['icon-48', 48, 0.8],
  ['icon-96', 96, 0.74],
  ['icon-180', 180, 0.66],
  ['icon-192', 192, 0.7],
  ['icon-256', 256, 0.7],
  ['icon-512', 512, 0.7],
  ['icon-maskable-512', 512, 0.54],
]
const tile = 'background:radial-gradient(circle at 50% 42%, #0b2c5c, #060a12 72%)'
const wholeTiles = ['icon-180', 'icon-maskable-512'] // the system rounds them

const { width, height } = logoBox
/**
 * The view box and the size are both taken from `logoBox`, so one unit of the outline is one pixel
 * at natural size.
 */
const logo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
  <linearGradient id="brand" x1="0" y1="0" x2="0" y2="1">
    <stop offset="0" stop-color="#004AFF"/><stop offset=".35" stop-color="#0064FF"/><stop offset=".6" stop-color="#0392FF"/><stop offset=".85" stop-color="#00CFFF"/><stop offset="1" stop-color="#08FBFF"/>
  </linearGradient>
  <path fill="url(#brand)" fill-rule="evenodd" d="${logoPath}"/>
</svg>
`
const served = (name) => join(root, 'public', name)
writeFileSync(served('logo.svg'), logo)

const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' })

/**
 * Three device pixels for each CSS pixel: a drawing of 200 by 100 becomes a picture of 600 by 300.
 */
const scenePage = await browser.newPage({ deviceScaleFactor: 3 })
for (const name of scenes) {
  await scenePage.goto(pathToFileURL(join(root, 'scripts/art', `${name}.svg`)).href)
  // An SVG opened by itself is the document's root element, so its own width and height can be
  // read there, as plain numbers. The viewport then takes that size, which makes the screenshot
  // hold the drawing and nothing around it.
  const [sceneWidth, sceneHeight] = await scenePage.evaluate(() =>
    ['width', 'height'].map((side) => document.documentElement[side].baseVal.value),
  )
  await scenePage.setViewportSize({ width: sceneWidth, height: sceneHeight })
  await scenePage.screenshot({ path: served(`${name}.png`), omitBackground: true })
}

/**
 * A page of its own, at the normal scale: here an icon of 48 must come out 48 pixels wide, not
 * 144.
 */
const iconPage = await browser.newPage()
/**
 * Centres the logo on a square whose style is `ground`. The height is a share of the viewport:
 * size 512 with share 0.7 gives 70vh, about 358 pixels. What the ground leaves uncovered stays
 * transparent.
 */
async function drawIcon(name, size, share, ground) {
  await iconPage.setViewportSize({ width: size, height: size })
  // Base64 keeps the quotes and the `#` of the SVG from ending the attribute or the address early.
  const picture = `data:image/svg+xml;base64,${Buffer.from(logo).toString('base64')}`
  await iconPage.setContent(
    `<body style="margin:0"><div style="height:100vh;display:grid;place-items:center;${ground}"><img src="${picture}" style="height:${share * 100}vh">`,
  )
  await iconPage.screenshot({ path: served(`${name}.png`), omitBackground: true })
}
// The radius is a percentage, so corners grow with the icon: 22% of 48 is about 10.6 pixels. Icons
// in `wholeTiles` keep square corners.
for (const [name, size, share] of icons) {
  await drawIcon(name, size, share, `${tile};border-radius:${wholeTiles.includes(name) ? 0 : 22}%`)
}
// With no ground at all and a share of 1, the logo fills the height on a transparent square.
await drawIcon('logo', 512, 1, '')

await browser.close()
