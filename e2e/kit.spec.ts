/*
 * Tries out the interface kit's menus, dialogs, tabs and controls on its own page, by keyboard, by
 * mouse and on a small touch screen. Each test starts from the `kit` page, finds controls by role
 * and name, and follows the focus from the opener into the component and often back. Keys go to
 * whatever has the focus at that moment, so the tests place the focus or wait for it before they
 * rely on a key.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './kitPage'

const press = async (page: Page, ...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key)
}

test('a menu is worked with the keyboard alone, and gives the focus back', async ({ kit }) => {
  const opener = kit.getByRole('button', { name: 'Pendaki Nusantara' })
  await opener.focus()
  await press(kit, 'Enter')
  await expect(kit.getByRole('menuitem', { name: 'Undang ke Colony' })).toBeFocused() // the first one is disabled
  // Letters typed in quick succession form one search, so `bis` finds `Bisukan`.
  await press(kit, 'b', 'i', 's')
  await expect(kit.getByRole('menuitem', { name: 'Bisukan' })).toBeFocused()
  // A timer set now runs after those that the letters have already set, so the arrow key meets the
  // item that was found and not one about to lose the focus.
  await kit.evaluate(() => new Promise((done) => setTimeout(done))) // each letter moves the focus a moment later
  await press(kit, 'ArrowRight')
  await expect(kit.getByRole('menuitem', { name: 'Selama 1 jam' })).toBeFocused()
  await press(kit, 'ArrowLeft')
  await expect(kit.getByRole('menuitem', { name: 'Bisukan' })).toBeFocused()
  await press(kit, 'Escape')
  await expect(kit.getByRole('menu')).toHaveCount(0)
  await expect(opener).toBeFocused()
})

test('a question that a menu asked gives the focus back to the menu, and the page to the pointer', async ({ kit }) => {
  const opener = kit.getByRole('button', { name: 'Pendaki Nusantara' })
  await opener.click()
  await kit.getByRole('menuitem', { name: 'Hapus Colony' }).click()
  await expect(kit.getByRole('dialog', { name: 'Hapus Colony' })).toBeVisible()
  await press(kit, 'Escape')
  await expect(kit.getByRole('dialog')).toHaveCount(0)
  // The menu item that asked is gone together with its menu, so the focus has to go to the button
  // that opened the menu.
  await expect(opener).toBeFocused()
  // Playwright clicks only what can receive the pointer, so this would fail if the closed dialog
  // had left the page blocked.
  await kit.getByRole('button', { name: 'Popover' }).click()
  await expect(kit.getByText('Pesan yang disematkan tampil di sini.')).toBeVisible()
})

test('a form dialog starts in its first field and keeps the focus inside', async ({ kit }) => {
  const opener = kit.getByRole('button', { name: 'DialogShell', exact: true })
  await opener.click()
  const dialog = kit.getByRole('dialog', { name: 'Buat Channel' })
  // The first field stands at the end again, which shows that Tab goes round the five stops
  // without leaving the dialog.
  const stops = [
    dialog.getByRole('textbox', { name: 'Nama channel' }),
    dialog.getByRole('combobox', { name: 'Jenis' }),
    dialog.getByRole('button', { name: 'Batal' }),
    dialog.getByRole('button', { name: 'Simpan' }),
    dialog.getByRole('button', { name: 'Tutup' }),
    dialog.getByRole('textbox', { name: 'Nama channel' }),
  ]
  // Tab is pressed after the last stop as well, six times in all, so the loop ends on the second
  // stop, the combobox. The Enter that follows depends on this.
  for (const stop of stops) {
    await expect(stop).toBeFocused()
    await press(kit, 'Tab')
  }
  await press(kit, 'Enter') // opens the list, which stands over the dialog and takes Escape first
  await kit.getByRole('option', { name: 'Suara' }).click()
  await expect(dialog.getByRole('combobox')).toHaveText('Suara')
  await expect(dialog.getByRole('combobox')).toBeFocused()
  // This Escape must close the list alone; the dialog goes only with the next one.
  await press(kit, 'Enter', 'Escape')
  await expect(kit.getByRole('listbox')).toHaveCount(0)
  await expect(dialog).toBeVisible()
  await press(kit, 'Escape')
  await expect(dialog).toHaveCount(0)
  await expect(opener).toBeFocused()
})

test('the submenu of a context menu can be clicked', async ({ kit }) => {
  await kit.getByText('Klik kanan di sini').click({ button: 'right' })
  // The pointer has to travel from this item to the submenu, which must stay open on the way.
  await kit.getByRole('menuitem', { name: 'Reaksi' }).hover()
  await kit.getByRole('menuitem', { name: 'Hore' }).click()
  await expect(kit.getByRole('menu')).toHaveCount(0)
})

test('tabs, switches and checkboxes answer to their keys', async ({ kit }) => {
  await kit.getByRole('tab', { name: 'Semua' }).focus()
  await press(kit, 'ArrowRight')
  await expect(kit.getByRole('tabpanel', { name: 'Online' })).toHaveText('3 teman')
  await press(kit, 'End') // the last one is disabled
  await expect(kit.getByRole('tab', { name: 'Tertunda' })).toBeFocused()
  // Both begin unchecked, so a single Space must turn them on.
  for (const control of [kit.getByRole('switch', { name: 'sm off' }), kit.getByRole('checkbox', { name: 'unchecked' })]) {
    await control.focus()
    await press(kit, 'Space')
    await expect(control).toBeChecked()
  }
})

test.describe('under a finger', () => {
  test.use({ hasTouch: true, isMobile: true, viewport: { width: 390, height: 844 } })

  test('the settings list and its pages hand the focus over', async ({ kit }) => {
    await kit.getByRole('button', { name: 'SettingsDialogShell' }).click()
    await kit.getByRole('button', { name: 'Appearance' }).focus()
    await press(kit, 'Enter')
    await expect(kit.getByRole('heading', { name: 'Appearance' })).toBeFocused()
    // Going back has to return to the entry that opened the page, not to the top of the list.
    await kit.getByRole('button', { name: 'Menu' }).focus()
    await press(kit, 'Enter')
    await expect(kit.getByRole('button', { name: 'Appearance' })).toBeFocused()
  })

  test('every control takes 44 px, and nothing is wider than the screen', async ({ kit }) => {
    const small = await kit.evaluate(() => {
      const controls = document.querySelectorAll<HTMLElement>('button, input, textarea, a[href]')
      const sizeOf = (control: HTMLElement) => {
        const { width, height } = control.getBoundingClientRect()
        // An `::after` may extend the area that answers to a finger beyond the visible box, so the
        // larger of the two counts: a 32 px button with one of 44 px passes. A size such as `auto`
        // gives no number and counts as 0.
        const after = getComputedStyle(control, '::after')
        return [Math.max(width, Number.parseFloat(after.width) || 0), Math.max(height, Number.parseFloat(after.height) || 0)] as const
      }
      // Either side being too short is enough to be listed, and hidden controls are left out. The
      // limit of 43.9 forgives rounding: 43.95 passes, 43.5 does not.
      return [...controls]
        .filter((control) => control.checkVisibility() && sizeOf(control).some((length) => length < 43.9))
        .map((control) => `${control.dataset.slot}: ${control.ariaLabel ?? control.textContent}`)
    })
    expect(small).toEqual([])
    // `scrollWidth` grows beyond the 390 px of the viewport as soon as something sticks out.
    expect(await kit.evaluate(() => document.documentElement.scrollWidth)).toBe(390)
  })
})
