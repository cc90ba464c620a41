/*
 * Exercises the settings dialog through its buttons and checks which sections it reports, which
 * heading, submenu and pane it shows, and when it scrolls. A small owner component keeps the
 * active section as a real one would, and writes each report to a shared array that is emptied
 * before each test. The last table tests findVisibleSections by itself, on elements with made-up
 * positions.
 */
import { act, cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { I18nProvider } from '../translation/I18nProvider'
import { findVisibleSections } from './findVisibleSections'
import { SettingsDialogShell } from './SettingsDialogShell'
import type { SettingsDialogShellProps } from './SettingsDialogShellProps'

const groups = [
  {
    title: 'User Settings',
    items: [
      {
        id: 'account',
        label: 'Account',
        subItems: [
          { id: 'account-info', label: 'Account Info' },
          { id: 'account-status', label: 'Account Status' },
          { id: 'account-family', label: 'Family Center' },
        ],
      },
      { id: 'look', label: 'Appearance', subItems: [{ id: 'look-theme', label: 'Theme' }] },
      { id: 'leave', label: 'Leave', onClick: () => reports.push('left') },
    ],
  },
]
const reports: string[] = []
const scrolls = vi.fn()

/**
 * `start` only seeds the state, so a rerender with the same `start` keeps the section reached
 * meanwhile. The spread comes last and lets a test override any prop, such as `open`.
 */
function Owner({ start, ...props }: { start: string } & Partial<SettingsDialogShellProps>) {
  const [section, setSection] = useState(start)
  const report = (id: string) => {
    reports.push(id)
    setSection(id)
  }
  return (
    <I18nProvider>
      <SettingsDialogShell open onOpenChange={() => {}} groups={groups} activeSection={section} onSectionChange={report} {...props}>
        <div id="account-info" />
        <div id="account-status" />
      </SettingsDialogShell>
    </I18nProvider>
  )
}

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
/**
 * The dialog's own title is rendered before the panes, so the last heading of this level is the
 * one above the page.
 */
const heading = () => screen.getAllByRole('heading', { level: 2 }).at(-1)?.textContent
/**
 * A jump waits for a frame and then 80 ms, so 130 ms leaves some room; `act` lets the resulting
 * state updates settle.
 */
const afterJump = () => act(() => new Promise((resolve) => setTimeout(resolve, 130)))

beforeEach(() => {
  // Emptied in place, because the "Leave" item and Owner push to this very array.
  reports.length = 0
  scrolls.mockClear()
  Element.prototype.scrollTo = scrolls
  Element.prototype.scrollIntoView = () => {}
})
afterEach(cleanup)

// Columns: starting section, pressed label, reported ids, heading afterwards. A section on the
// page already showing reports nothing, one on another page reports its item, and "Family Center"
// reports its own id because it has a page to itself.
test.each([
  ['account', 'Family Center', ['account-family'], 'Family Center'],
  ['look', 'Family Center', ['account-family'], 'Family Center'],
  ['account-family', 'Account Info', ['account'], 'Account'],
  ['account', 'Account Status', [], 'Account'],
  ['account-info', 'Account Status', [], 'Account Info'],
  ['look', 'Account Status', ['account'], 'Account'],
  ['account', 'Appearance', ['look'], 'Appearance'],
  ['account', 'Leave', ['left'], 'Account'],
])('from %s, %s reports %j', async (start, label, reported, title) => {
  render(<Owner start={start} />)
  // Sub-items are rendered only under the expanded item. Starting from "look", the first closed
  // submenu is that of "Account", which has to be opened before its sections can be pressed.
  if (!screen.queryByRole('button', { name: label }))
    await userEvent.click(screen.getAllByRole('button', { name: 'Buka submenu' })[0] ?? document.body)
  await press(label)
  expect([reports, heading()]).toEqual([reported, title])
})

test('a section is scrolled to once its page stands', async () => {
  render(<Owner start="account" />)
  // Forgets scrolling done by the first render, so that the count below covers the press alone.
  scrolls.mockClear()
  await press('Account Status')
  expect(scrolls).not.toHaveBeenCalled()
  await afterJump()
  // Without layout all edges and the scroll offset are 0, and no scroll margin is found, so the
  // fallback of 20 applies: 0 + 0 - 20 = -20.
  expect(scrolls).toHaveBeenCalledExactlyOnceWith({ top: -20, behavior: 'smooth' })
  expect(screen.getByRole('button', { name: 'Account Status' }).getAttribute('aria-current')).toBe('true')
})

test('the active item opens by itself, and what a person closes stays closed', async () => {
  const { rerender } = render(<Owner start="account" />)
  await press('Tutup submenu')
  // The shell itself stays mounted while closed, and with it the remembered choice to keep the
  // submenu shut.
  rerender(<Owner start="account" open={false} />)
  rerender(<Owner start="account" open />)
  expect(screen.queryByRole('button', { name: 'Account Info' })).toBeNull()
  await press('Appearance')
  // `getByRole` throws when nothing matches, so this lookup is the assertion.
  screen.getByRole('button', { name: 'Theme' })
})

test('a narrow screen shows the list first, then the page, and starts again at the next opening', async () => {
  const { rerender } = render(<Owner start="account" />)
  const isListShown = () => screen.getByRole('navigation').closest('.hidden') === null
  expect(isListShown()).toBe(true)
  await press('Appearance')
  expect(isListShown()).toBe(false)
  await press('Menu')
  expect(isListShown()).toBe(true)
  // The earlier choice was made under the default "menu"; a different initial view overrides it
  // even without reopening.
  rerender(<Owner start="account" initialMobileView="detail" />)
  expect(isListShown()).toBe(false)
  await press('Menu')
  // Closing unmounts the panes and drops the choice of "Menu", so the next opening follows
  // `initialMobileView` again.
  rerender(<Owner start="account" initialMobileView="detail" open={false} />)
  rerender(<Owner start="account" initialMobileView="detail" open />)
  expect(isListShown()).toBe(false)
})

/** Each section as its top and bottom edge, in a container that reaches from 100 to 500. */
test.each([
  [{ a: [90, 300], b: [310, 600] }, ['a', 'b']],
  [{ a: [0, 130], b: [131, 600] }, ['b']],
  [{ a: [0, 300], b: [460, 900] }, ['a']],
  [{ a: [0, 50], b: [60, 120], c: [470, 900] }, ['b']],
  [{ a: [470, 600], b: [610, 900] }, ['a']],
  [{ b: [110, 300] }, ['b']],
  [{}, ['a']],
])('of sections at %j, %j are in view', (places, visible) => {
  // A section with only 30 or 40 pixels showing at an edge doesn't count beside a larger one. One
  // id is expected even where no section shows more than that, and the first id where there are no
  // sections at all.
  const frame = document.createElement('div')
  const place = (element: HTMLElement, [top = 0, bottom = 0]: number[]) => {
    element.getBoundingClientRect = () => DOMRect.fromRect({ y: top, height: bottom - top })
  }
  place(frame, [100, 500])
  for (const [id, edges] of Object.entries(places)) {
    const section = document.createElement('section')
    section.id = id
    place(section, edges)
    frame.append(section)
  }
  expect(findVisibleSections(frame, ['a', 'b', 'c'])).toEqual(visible)
})
