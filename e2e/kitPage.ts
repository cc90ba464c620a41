import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { test as base, type Page } from '@playwright/test'
import { build, preview } from 'vite'
import { baseThemePalettes } from '../src/ui/theme/baseThemePalettes'
import { colorThemePresets } from '../src/ui/theme/colorThemePresets'
import { describeColors } from '../src/ui/theme/writeColors'
import { findFaintTexts } from './findFaintTexts'

export { expect } from '@playwright/test'

type Fixtures = { kit: Page }

/** Every control on one page. It is no part of what is shipped, so every worker builds its own. */
export const test = base.extend<Fixtures, { kitAddress: string }>({
  kitAddress: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixture's needs from this pattern
    async ({}, use) => {
      const outDir = mkdtempSync(join(tmpdir(), 'quorvane-kit-'))
      await build({ logLevel: 'error', build: { outDir, emptyOutDir: true, rolldownOptions: { input: 'kit.html' } } })
      const server = await preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } })
      await use(`${server.resolvedUrls?.local[0]}kit.html?theme=dark`)
      await server.close()
      rmSync(outDir, { recursive: true, force: true })
    },
    { scope: 'worker' },
  ],
  kit: async ({ page, kitAddress }, use) => {
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await page.goto(kitAddress)
    await page.evaluate(() => document.documentElement.setAttribute('data-motion', 'less')) // colours and places change at once
    await page.getByRole('heading', { name: 'Buttons' }).waitFor()
    await use(page)
  },
})

const themes = [
  ...Object.entries(baseThemePalettes),
  ...colorThemePresets.map(({ id, cssVars }) => [id, { ...baseThemePalettes.dark, ...cssVars }] as const),
]

/** What cannot be read on the page as it stands, in every theme and preset. */
export async function findFaintTextsByTheme(page: Page): Promise<Record<string, string[]>> {
  const faint: Record<string, string[]> = {}
  for (const [name, colors] of themes) {
    await page.evaluate(
      ({ colors, marks }) => {
        const root = document.documentElement
        for (const [variable, value] of Object.entries(colors)) root.style.setProperty(variable, value)
        Object.assign(root.dataset, marks)
      },
      { colors, marks: describeColors(colors) },
    )
    const texts = await page.evaluate(findFaintTexts)
    if (texts.length > 0) faint[name] = texts
  }
  return faint
}
