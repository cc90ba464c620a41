import type { Page } from '@playwright/test'

/** Presses save on each page. All of them have read what the service holds before the first one changes it. */
export async function saveTogether(pages: Page[], path: RegExp): Promise<void> {
  let saving = 0
  let go = () => {}
  const all = new Promise<void>((resolve) => {
    go = resolve
  })
  for (const page of pages)
    await page.route(path, async (route) => {
      if (route.request().method() === 'PUT') {
        if (++saving === pages.length) go()
        await all
      }
      await route.continue()
    })
  await Promise.all(pages.map((page) => page.getByRole('button', { name: 'Simpan Perubahan' }).click()))
}
