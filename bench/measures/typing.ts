/*
 * Measures 100 key presses in the text box, first in the app with its member list open, then on a
 * bare page saved from it. The members must be there before saveBare runs, or the two pages would
 * differ.
 */
import type { Page } from '@playwright/test'
import { composerOf, type Row, saveBare, workOfTurns } from '../measuring'
import type { Place } from '../openPlace'

async function press(page: Page): Promise<number[]> {
  await composerOf(page).focus()
  await page.waitForTimeout(1_000)
  return workOfTurns(page, 100, () => page.keyboard.press('a'))
}

export async function typing(place: Place): Promise<Row[]> {
  const { context, page } = await place.newReader()
  await page.goto(place.addressOf('ramai'))
  await composerOf(page).waitFor()
  await page.getByRole('button', { name: 'Tampilkan Daftar Anggota' }).click()
  // Being in the document is enough here, since this member may lie outside the visible part.
  await page.getByRole('button', { name: /Anggota 150/ }).waitFor({ state: 'attached' })
  const own = await press(page)

  await page.goto(`${place.service.origin}${await saveBare(page, 'typing')}?count=5000`)
  const bare = await press(page)
  await context.close()
  return [{ measure: 'A key pressed beside 5,000 messages and 200 members', aim: 'at most 1.3 × bare', own, bare }]
}
