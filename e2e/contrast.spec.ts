import { expect, test } from '@playwright/test'
import { createServer } from 'vite'
import { baseThemePalettes } from '../src/ui/theme/baseThemePalettes'
import { colorThemePresets } from '../src/ui/theme/colorThemePresets'
import { describeColors } from '../src/ui/theme/writeColors'
import { findFaintTexts } from './findFaintTexts'

const themes = [
  ...Object.entries(baseThemePalettes),
  ...colorThemePresets.map(({ id, cssVars }) => [id, { ...baseThemePalettes.dark, ...cssVars }] as const),
]

test('every control can be read in every theme and preset', async ({ page }) => {
  test.setTimeout(120_000)
  // The kit page is no part of what is shipped: only a development server has it.
  const server = await createServer({ logLevel: 'error', server: { port: 0, hmr: false, watch: null } })
  await server.listen()
  try {
    await page.emulateMedia({ reducedMotion: 'reduce' }) // colours change at once
    await page.goto(`${server.resolvedUrls?.local[0]}kit.html?theme=dark`)
    await page.getByRole('heading', { name: 'Avatars and presence' }).waitFor()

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
    expect(faint).toEqual({})
  } finally {
    await server.close()
  }
})
