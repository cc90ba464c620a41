/*
 * Measures how well texts stand out through findFaintTextsByTheme, first on the kit page as it
 * stands, then with one overlay open at a time. The second test gathers its findings under the
 * name of each overlay, so that one faint overlay doesn't hide the results of those after it.
 */
import { expect, findFaintTextsByTheme, test } from './kitPage'

test('every control can be read in every theme and preset', async ({ kit }) => {
  test.setTimeout(120_000)
  expect(await findFaintTextsByTheme(kit)).toEqual({})
})

test('what opens over the page can be read in every theme and preset', async ({ kit }) => {
  test.setTimeout(120_000)
  const faint: Record<string, unknown> = {}
  const measure = async (name: string, lit?: string) => {
    // The pointer lights this entry, so that its highlighted colours are measured too.
    if (lit) await kit.getByRole('menuitem', { name: lit }).hover()
    const texts = await findFaintTextsByTheme(kit)
    if (Object.keys(texts).length > 0) faint[name] = texts
    // Closes the overlay, since the next step clicks on the page beneath it.
    await kit.keyboard.press('Escape')
  }
  await kit.getByRole('button', { name: 'Pendaki Nusantara' }).click()
  await measure('menu', 'Undang ke Colony')
  await kit.getByRole('button', { name: 'Pendaki Nusantara' }).click()
  await measure('menu, about to delete', 'Hapus Colony')
  await kit.getByText('Klik kanan di sini').click({ button: 'right' })
  await measure('context menu', 'Hapus')
  await kit.getByRole('combobox', { name: 'Jenis channel' }).click()
  await measure('select')
  await kit.getByRole('button', { name: 'ConfirmDialog', exact: true }).click()
  await measure('question')
  await kit.getByRole('button', { name: 'DialogShell', exact: true }).click()
  await measure('form')
  expect(faint).toEqual({})
})
